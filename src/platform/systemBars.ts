import { Dimensions, StatusBar } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import { os } from './device'

const { top = 0, bottom = 0 } = initialWindowMetrics?.insets ?? {}

/** An iPhone without a notch reports no top inset while its status bar is hidden, as it may be at launch. */
const MIN_IOS_STATUS_BAR_HEIGHT = 20

/**
 * How far the status bar and the home indicator reach into the app in portrait, in device units.
 * On Android the app ends above the system's navigation bar, so there is no bottom inset.
 */
export const safeAreaInsets =
  os === 'ios'
    ? { top: Math.max(top, MIN_IOS_STATUS_BAR_HEIGHT), bottom }
    : { top: StatusBar.currentHeight ?? top, bottom: 0 }

const { height: rootHeight } = initialWindowMetrics?.frame ?? Dimensions.get('window')

/** From the top of the screen to where the app ends. */
export const appHeight = os === 'ios' ? rootHeight : rootHeight - bottom
