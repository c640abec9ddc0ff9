import { getAndroidId } from 'expo-application'
import { getPermissionsAsync } from 'expo-notifications'
import { os } from '@/platform/device'

/** `AppCommon` on a real phone. It has no IMEI: since Android 10 no app may read it. */
export const appCommon = {
  channel: process.env.EXPO_PUBLIC_CHANNEL ?? '',
  get androidid() {
    return os === 'android' ? getAndroidId() : ''
  },
  notificationEnabled: async () => (await getPermissionsAsync()).granted,
}
