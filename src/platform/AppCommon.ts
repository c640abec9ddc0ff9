import { nativeModule } from './native'

const native = nativeModule<{
  channel: string
  imei: string
  androidid: string
  getIMEI(): Promise<string>
  hasNotch(): Promise<boolean>
  notificationEnabled(): Promise<boolean>
}>('AppCommon')

export const AppCommon = {
  getChannel: () => native.channel ?? '',
  getAndroidId: () => native.androidid ?? '',
  getIMEI: async () => (await native.getIMEI?.()) ?? native.imei ?? '',
  hasNotch: async () => (await native.hasNotch?.()) ?? false,
  notificationEnabled: async () => (await native.notificationEnabled?.()) ?? false,
  checkPhotoLibraryLimited: async () => false,
}
