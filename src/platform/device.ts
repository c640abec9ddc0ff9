/*
 * Gathers what the system tells about the phone and the installed app. Fixed facts are read once
 * on load, identifiers and the user agent on request, and most missing answers are replaced by an
 * empty text.
 */
import { getAndroidId, getIosIdForVendorAsync, nativeApplicationVersion } from 'expo-application'
import Constants from 'expo-constants'
import * as Device from 'expo-device'
import { getAdvertisingId } from 'expo-tracking-transparency'
import { Platform } from 'react-native'

/**
 * Any platform other than iOS counts as Android.
 */
export const os: 'android' | 'ios' = Platform.OS === 'ios' ? 'ios' : 'android'

export const device = {
  appVersion: nativeApplicationVersion ?? '0.0.0',
  systemVersion: Device.osVersion ?? '',
  /** 0 on iOS. */
  apiLevel: Device.platformApiLevel ?? 0,
  model: Device.modelName ?? '',
  brand: Device.brand ?? '',
}

/**
 * iOS may have no identifier to give, and then the result is an empty text.
 */
export const getUniqueId = async () => (os === 'ios' ? ((await getIosIdForVendorAsync()) ?? '') : getAndroidId())

export const getManufacturer = async () => Device.manufacturer ?? ''

export const isEmulator = async () => !Device.isDevice

/** Both systems give every app this one address in place of the real one. */
export const getMacAddress = async () => '02:00:00:00:00:00'

export const getUserAgent = async () => (await Constants.getWebViewUserAgentAsync()) ?? ''

export const getIDFA = async () => getAdvertisingId() ?? ''
