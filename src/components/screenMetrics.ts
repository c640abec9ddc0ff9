// All in device units, and fixed for the app's life: it is locked to portrait.
import { Dimensions } from 'react-native'
import { os } from '@/platform/device'
import { safeAreaInsets } from '@/platform/systemBars'

const sides = (of: 'window' | 'screen') => [Dimensions.get(of).width, Dimensions.get(of).height]

/** The shorter and the longer side of the window, however the phone is held. */
export const getScreenWidth = () => Math.min(...sides('window'))
export const getScreenHeight = () => Math.max(...sides('window'))

export const deviceWidth = getScreenWidth()
export const deviceHeight = getScreenHeight()

export const STATUSBAR_HEIGHT = safeAreaInsets.top
/** Only meaningful where `isIPhoneX()`. `BOTTOM_INSET` needs no such check. */
export const HOME_HEIGHT = os === 'android' ? STATUSBAR_HEIGHT : safeAreaInsets.bottom
export const NAVIGATION_BAR_HEIGHT = os === 'android' ? Math.max(...sides('screen')) - deviceHeight : 0
export const HEADER_HEIGHT = STATUSBAR_HEIGHT + 44

/** What a bar at the bottom of the screen leaves free for the home indicator. */
export const BOTTOM_INSET = safeAreaInsets.bottom

export const StatusBarStyle = { paddingTop: os === 'android' ? STATUSBAR_HEIGHT : 0 }
