import NetInfo from '@react-native-community/netinfo'
import type { Subscription } from './listeners'

export interface NetworkState {
  /** "wifi", "cellular", "none", or a rarer kind. */
  readonly type: string
  /** "2g" to "5g", on a cellular network that reports it. */
  readonly cellularGeneration?: string | null
  readonly isConnected: boolean
}

/**
 * Call this at the start: it drops all listeners. Without it, the package asks a probe URL that cannot be reached from
 * China.
 */
export const configureNetwork = (reachabilityUrl: string) =>
  NetInfo.configure({
    reachabilityUrl,
    reachabilityTest: async ({ status }) => status === 204,
    reachabilityLongTimeout: 60_000,
    reachabilityShortTimeout: 5000,
    reachabilityRequestTimeout: 15_000,
  })

export async function getNetworkState(): Promise<NetworkState> {
  const { type, details, isConnected } = await NetInfo.fetch()
  return {
    type,
    cellularGeneration: type === 'cellular' ? details.cellularGeneration : null,
    isConnected: Boolean(isConnected),
  }
}

export const onNetworkChange = (listener: (state: Pick<NetworkState, 'type'>) => void): Subscription => ({
  remove: NetInfo.addEventListener(({ type }) => listener({ type })),
})
