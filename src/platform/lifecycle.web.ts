import type * as Phone from './lifecycle'
import { onPhoneEvent, tellPhone } from './phone.web'

/**
 * Counts as active until the phone reports something else.
 */
let appState = 'active'
onPhoneEvent<string>('appState', (state) => (appState = state))

export const isAppActive: typeof Phone.isAppActive = () => appState === 'active'
export const onAppStateChange: typeof Phone.onAppStateChange = (listener) => onPhoneEvent('appState', listener)
export const onBackKey: typeof Phone.onBackKey = (listener) => onPhoneEvent('backPress', listener)
export const exitApp: typeof Phone.exitApp = () => tellPhone('Device.exitApp')
export const restartApp: typeof Phone.restartApp = () => tellPhone('Restart.restart')
export const lockToPortrait: typeof Phone.lockToPortrait = () => tellPhone('Orientation.lockToPortrait')
export const lockToLandscape: typeof Phone.lockToLandscape = () => tellPhone('Orientation.lockToLandscape')
export const onOrientationChange: typeof Phone.onOrientationChange = (listener) => onPhoneEvent('orientation', listener)
export const unlockOrientations: typeof Phone.unlockOrientations = () => tellPhone('Orientation.unlockAllOrientations')
/**
 * Unlocks at once: no accelerometer is read here, so there is no second of holding upright to wait
 * for.
 */
export const unlockOnceUpright: typeof Phone.unlockOnceUpright = unlockOrientations
/**
 * Does nothing, as the phone is told only when the launch screen goes.
 */
export const holdLaunchScreen: typeof Phone.holdLaunchScreen = () => {}
export const hideLaunchScreen: typeof Phone.hideLaunchScreen = () => tellPhone('Device.hideLaunchScreen')
