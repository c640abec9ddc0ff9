import { reloadAppAsync } from 'expo'
import {
  addOrientationChangeListener,
  lockAsync,
  Orientation,
  OrientationLock,
  unlockAsync,
} from 'expo-screen-orientation'
import { Accelerometer } from 'expo-sensors'
import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen'
import { AppState, BackHandler } from 'react-native'
import { os } from './device'
import type { Subscription } from './listeners'
import { quietly } from './quietly'
import { createSignal } from './timing'

export const onAppStateChange = (listener: (state: string) => void): Subscription =>
  AppState.addEventListener('change', listener)

/** False while another app or a system alert is in front of this one. */
export const isAppActive = () => AppState.currentState === 'active'

let hasFocus = true
if (os === 'android') {
  AppState.addEventListener('blur', () => (hasFocus = false))
  AppState.addEventListener('focus', () => (hasFocus = true))
}

/** Resolves once the user can touch the app. On Android, that is shortly after it has become active. */
export function whenFocused() {
  const { promise, emit } = createSignal()
  if (hasFocus) emit()
  else {
    const subscription = AppState.addEventListener('focus', () => {
      subscription.remove()
      emit()
    })
  }
  return promise
}

/** Android's back key. The default action is prevented: the listener decides what happens. */
export const onBackKey = (listener: () => void): Subscription =>
  BackHandler.addEventListener('hardwareBackPress', () => {
    listener()
    return true
  })

export const exitApp = () => BackHandler.exitApp()

/** Restarts the script runtime with the current bundle. */
export const restartApp = () => void quietly(() => reloadAppAsync())

let uprightWait: Subscription | undefined

function lock(orientation: OrientationLock) {
  uprightWait?.remove()
  quietly(() => lockAsync(orientation))
}

export const lockToPortrait = () => lock(OrientationLock.PORTRAIT_UP)

export const lockToLandscape = () => lock(OrientationLock.LANDSCAPE)

export const unlockOrientations = () => void quietly(unlockAsync)

/**
 * Unlocks the screen once the phone has been held upright for a second: while it is held sideways, the system would
 * turn an unlocked screen at once. The screen's own orientation does not tell how the phone is held.
 */
export function unlockOnceUpright() {
  let uprightReadings = 0
  uprightWait?.remove()
  Accelerometer.setUpdateInterval(250)
  uprightWait = Accelerometer.addListener(({ x, y }) => {
    const isUpright = Math.abs(y) > 0.5 && Math.abs(x) < Math.abs(y) / 3
    uprightReadings = isUpright ? uprightReadings + 1 : 0
    if (uprightReadings < 4) return
    uprightWait?.remove()
    unlockOrientations()
  })
}

/** The screen has turned, with the phone or by a lock. */
export const onOrientationChange = (listener: (orientation: 'LANDSCAPE' | 'PORTRAIT') => void): Subscription =>
  addOrientationChangeListener(({ orientationInfo: { orientation } }) => {
    const isLandscape = orientation === Orientation.LANDSCAPE_LEFT || orientation === Orientation.LANDSCAPE_RIGHT
    listener(isLandscape ? 'LANDSCAPE' : 'PORTRAIT')
  })

export const holdLaunchScreen = () => void quietly(preventAutoHideAsync)

export const hideLaunchScreen = () => void quietly(hideAsync)
