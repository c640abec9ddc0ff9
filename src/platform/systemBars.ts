import Constants from 'expo-constants'
import { Dimensions } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import { os } from './device'

// Android has no insets yet when the app starts faster than its window, but knows the usual height of its status bar.
const { top, bottom } = initialWindowMetrics?.insets ?? { top: Constants.statusBarHeight, bottom: 0 }

/** An iPhone without a notch reports no top inset while its status bar is hidden, as it may be at launch. */
const MIN_IOS_STATUS_BAR_HEIGHT = 20

/**
 * How far the status bar and the home indicator reach into the app in portrait, in device units.
 * On Android the app ends above the system's navigation bar, so there is no bottom inset.
 */
export const safeAreaInsets =
  os === 'ios' ? { top: Math.max(top, MIN_IOS_STATUS_BAR_HEIGHT), bottom } : { top, bottom: 0 }

/** Android only: a cut-out makes the status bar higher than its plain 24 units. */
export const hasDisplayCutout = async () => safeAreaInsets.top > 24

const { height: rootHeight } = initialWindowMetrics?.frame ?? Dimensions.get('window')

/** From the top of the screen to where the app ends. */
export const appHeight = os === 'ios' ? rootHeight : rootHeight - bottom
