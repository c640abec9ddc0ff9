import { AppCommon } from './AppCommon'
import { device, getManufacturer, os } from './device'
import { hasDisplayCutout, safeAreaInsets } from './systemBars'
import { within } from './timing'

/** An iPhone with a notch and a home indicator. The safe area tells, so no list of models can fall out of date. */
export const isIPhoneX = () => os === 'ios' && safeAreaInsets.bottom > 0

/** A check that fails or times out counts as "no notch", because start-up waits for it. */
const yesOrNo = (question: () => Promise<boolean>) => within(2000, question()).then(Boolean, () => false)

let androidNotch = false

export const isAndroidXReady = Promise.all([yesOrNo(AppCommon.hasNotch), yesOrNo(hasDisplayCutout)]).then(
  (answers) => (androidNotch = os === 'android' && answers.includes(true)),
)

/** False until `isAndroidXReady` has settled, which it has for every screen after start-up. */
export const isAndroidX = () => androidNotch

export const isLowVersionAndroid = () => os === 'android' && device.apiLevel <= 22

export async function getDeviceDesc() {
  const manufacturer = await getManufacturer().catch(() => '')
  return `MODEL:${device.model},VERSION.RELEASE:${device.systemVersion},BRAND:${device.brand},MANUFACTURER:${manufacturer}`
}

/** Whether the installed app is `version` or newer, compared number by number. */
export function isAppVersionAtLeast(version: string) {
  const installed = device.appVersion.split('.').map((part) => parseInt(part))
  const gaps = version.split('.').map((part, index) => (installed[index] || 0) - Number(part))
  return (gaps.find((gap) => gap !== 0) ?? 0) >= 0
}
