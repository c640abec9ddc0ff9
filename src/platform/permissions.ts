import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio'
import * as ImagePicker from 'expo-image-picker'
import { getTrackingPermissionsAsync, requestTrackingPermissionsAsync } from 'expo-tracking-transparency'
import { PermissionsAndroid } from 'react-native'
import { os } from './device'
import { requestInTurn } from './permissionQueue'

/** "denied" can still be asked for; "blocked" only the system's settings can change. */
export type PermissionStatus = 'unavailable' | 'denied' | 'limited' | 'granted' | 'blocked'

interface Facility {
  check(): Promise<PermissionStatus>
  request(): Promise<PermissionStatus>
}

type ExpoQuestion = () => Promise<{ granted: boolean; canAskAgain: boolean; accessPrivileges?: string }>

async function statusOf(question: ExpoQuestion): Promise<PermissionStatus> {
  const { granted, canAskAgain, accessPrivileges } = await question()
  if (accessPrivileges === 'limited') return 'limited'
  return granted ? 'granted' : canAskAgain ? 'denied' : 'blocked'
}

const expo = (check: ExpoQuestion, request: ExpoQuestion): Facility => ({
  async check() {
    const status = await statusOf(check)
    // Android's check repeats the last request's answer, even if the user has only dismissed the question.
    return os === 'android' && status === 'blocked' ? 'denied' : status
  },
  request: () => statusOf(request),
})

const android = (name: 'READ_PHONE_STATE' | 'WRITE_EXTERNAL_STORAGE'): Facility => ({
  check: async () => ((await PermissionsAndroid.check(`android.permission.${name}`)) ? 'granted' : 'denied'),
  async request() {
    const result = await PermissionsAndroid.request(`android.permission.${name}`)
    return result === 'never_ask_again' ? 'blocked' : result
  },
})

const microphone = expo(getRecordingPermissionsAsync, requestRecordingPermissionsAsync)

const facilities = {
  APP_TRACKING_TRANSPARENCY: expo(getTrackingPermissionsAsync, requestTrackingPermissionsAsync),
  CAMERA: expo(ImagePicker.getCameraPermissionsAsync, ImagePicker.requestCameraPermissionsAsync),
  MICROPHONE: microphone,
  PHOTO_LIBRARY: expo(ImagePicker.getMediaLibraryPermissionsAsync, ImagePicker.requestMediaLibraryPermissionsAsync),
  READ_PHONE_STATE: android('READ_PHONE_STATE'),
  RECORD_AUDIO: microphone,
  WRITE_EXTERNAL_STORAGE: android('WRITE_EXTERNAL_STORAGE'),
}

export type Permission = keyof typeof facilities

export const checkPermission = (permission: Permission) => facilities[permission].check()

export const requestPermission = (permission: Permission) => requestInTurn(facilities[permission].request)
