import { isH5Origin } from '@/components/format/addresses'
import { device, getManufacturer, getUniqueId, isEmulator, os } from '@/platform/device'
import { getNetworkState } from '@/platform/network'
import { Push } from '@/platform/push'
import { callbackError, callbackOk, type BridgeHandler } from './BridgeHandler'
import { getSharePlatforms } from './sharing'

const networkTypes = ['2G', '3G', '4G', 'WIFI', 'NONE']

const notifications = async () => ({ notifyOpen: os === 'android' || (await Push.allowsAlerts()) })

async function networkType() {
  const { type, cellularGeneration } = await getNetworkState()
  const name = (type === 'cellular' ? cellularGeneration : type)?.toUpperCase()
  return { networkType: networkTypes.find((known) => known === name) ?? 'UNKNOWN' }
}

/** "UK" is what pages know as "unknown". */
const networkProvider = async () => ({ networkProvider: 'UK' })

const networkAvailable = async () => ({ networkAvailable: (await getNetworkState()).isConnected })

const facts = new Map<unknown, () => Promise<object>>([
  ['1001', notifications],
  ['2001', networkType],
  ['2002', networkProvider],
  ['2003', networkAvailable],
])

async function allFacts(origin: string) {
  const [sharePlat, ...singles] = await Promise.all([getSharePlatforms(), ...[...facts.values()].map((read) => read())])
  const phone = {
    UDID: isH5Origin(origin) ? await getUniqueId() : undefined,
    sharePlat,
    manufacturer: await getManufacturer(),
    model: device.model,
    isVertual: await isEmulator(),
  }
  return Object.assign(phone, ...singles)
}

export const deviceInfo: BridgeHandler = ({ infoType }, origin) =>
  (facts.get(infoType)?.() ?? allFacts(origin)).then(callbackOk, () => callbackError())
