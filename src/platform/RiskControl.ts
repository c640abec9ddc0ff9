import { nativeModule } from './native'

const native = nativeModule<{
  getDeviceToken(): Promise<string | null | undefined>
}>('RNQVRiskControl')

export const RiskControl = {
  /** Empty while the module has none yet. */
  getDeviceToken: async () => (await native.getDeviceToken?.()) ?? '',
}
