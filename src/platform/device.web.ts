/*
 * Describes the preview's phone in the same shape as a real one. Some facts come from the `phone`
 * object, others are asked for by message or made up from the system's name.
 */
import type * as Phone from './device'
import { askPhone, phone } from './phone.web'

export const os: typeof Phone.os = phone.os

/** API levels of Android 5 and later, by version. */
const apiLevels = [21, 23, 24, 26, 28, 29, 30, 31, 33, 34, 35, 36]

/**
 * The getters read `phone` at each access, so a changed model or version shows up at once; `os`
 * and `brand` stay as they were on load.
 */
export const device: typeof Phone.device = {
  get appVersion() {
    return phone.appVersion
  },
  get systemVersion() {
    return phone.systemVersion
  },
  get apiLevel() {
    // Version "12" gives index 7, so level 31. Versions below 5 count as 5, and those past the
    // list give 37.
    return os === 'ios' ? 0 : (apiLevels[Math.max(0, parseInt(phone.systemVersion) - 5)] ?? 37)
  },
  get model() {
    return phone.model
  },
  brand: os === 'ios' ? 'Apple' : 'Preview',
}

export const getUniqueId: typeof Phone.getUniqueId = async () => `preview-${os}-device`
export const getManufacturer: typeof Phone.getManufacturer = () => askPhone('Device.getManufacturer')
export const isEmulator: typeof Phone.isEmulator = () => askPhone('Device.isEmulator')
export const getMacAddress: typeof Phone.getMacAddress = () => askPhone('Device.getMacAddress')
export const getUserAgent: typeof Phone.getUserAgent = () => askPhone('Device.getUserAgent')
export const getIDFA: typeof Phone.getIDFA = () => askPhone('Device.getIDFA')
