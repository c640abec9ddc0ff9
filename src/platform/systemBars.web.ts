import { os } from './device'
import type * as Phone from './systemBars'

export const androidStatusBarHeight: typeof Phone.androidStatusBarHeight = os === 'android' ? 24 : 0
