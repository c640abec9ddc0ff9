import { device, os } from '@/platform/device'
import { isAppVersionAtLeast } from '@/platform/deviceTraits'

export const has1KeyAblity = () => isAppVersionAtLeast('1.2.0')

export const hasAppleSignAbility = () => os === 'ios' && parseInt(device.systemVersion) > 13
