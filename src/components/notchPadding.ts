// Lengths in device units that grow on an iPhone with a notch.
import { isIPhoneX } from '@/platform/deviceTraits'
import { STATUSBAR_HEIGHT } from './screenMetrics'
import { toUnits, type Length } from './StyleSheet'

export const INSETTOP = 'top'
export const INSETBOTTOM = 'bottom'

const STATUSBAR_HEIGHT_WITHOUT_NOTCH = 20

const padded = (size: Length, extra: number) => toUnits(size) + (isIPhoneX() ? extra : 0)

/** For the bottom of the screen: clears the home indicator. */
export const addPadForiPhoneX = (size: Length = 0) => padded(size, 24)

/** For the top of the screen: adds the whole status bar. */
export const addPadForiPhoneX2 = (size: Length = 0) => padded(size, STATUSBAR_HEIGHT)

/** At the top, adds what the notch makes the status bar higher by. At the bottom, clears the home indicator. */
export function addPaddingInsetForiPhoneX(size: Length = 0, side?: string) {
  if (side === INSETTOP) return padded(size, STATUSBAR_HEIGHT - STATUSBAR_HEIGHT_WITHOUT_NOTCH)
  return padded(size, side === INSETBOTTOM ? 30 : 0)
}
