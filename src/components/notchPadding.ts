// Lengths in device units that grow on an iPhone with a notch.
import { isIPhoneX } from '@/platform/deviceTraits'
import { toUnits, type Length } from './StyleSheet'

export const INSETTOP = 'top'
export const INSETBOTTOM = 'bottom'

const padded = (size: Length, extra: number) => toUnits(size) + (isIPhoneX() ? extra : 0)

export const addPadForiPhoneX = (size: Length = 0) => padded(size, 24)

export const addPadForiPhoneX2 = (size: Length = 0) => padded(size, 44)

export const addPaddingInsetForiPhoneX = (size: Length = 0, side?: string) =>
  padded(size, side === INSETTOP ? 24 : side === INSETBOTTOM ? 30 : 0)
