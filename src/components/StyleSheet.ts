import {
  Dimensions,
  StyleSheet as NativeStyleSheet,
  type ImageStyle,
  type TextStyle,
  type ViewStyle,
} from 'react-native'

/** A length in the design's pixels, of which the screen is 750 wide. */
export type Px = `${number}px`

/** A design length, or a number of device units. */
export type Length = Px | number

const screen = Dimensions.get('window')
const unitsPerPx = Math.min(screen.width, screen.height) / 750

/** Design pixels in device units, for lengths outside a style sheet. */
export const px = (designPixels: number) => designPixels * unitsPerPx

/**
 * For the height of a list's rows: they then keep their exact place while others come and go, and a browser need not
 * paint them again.
 */
export const wholePx = (designPixels: number) => Math.round(px(designPixels))

export const toUnits = (length: Length) => (typeof length === 'number' ? length : px(parseFloat(length)))

type WithPx<Value> = Value extends number
  ? Value | Px
  : Value extends string | ((...args: never[]) => unknown)
    ? Value
    : { [Key in keyof Value]: WithPx<Value[Key]> }

type InUnits<Value> = Value extends Px
  ? number
  : Value extends object
    ? { -readonly [Key in keyof Value]: InUnits<Value[Key]> }
    : Value

type DesignStyle = WithPx<ViewStyle> | WithPx<TextStyle> | WithPx<ImageStyle>

const isPx = (value: unknown): value is Px => typeof value === 'string' && /^-?[\d.]+px$/.test(value)

function convert(value: unknown): unknown {
  if (isPx(value)) return toUnits(value)
  if (Array.isArray(value)) return value.map(convert)
  if (typeof value !== 'object' || value === null) return value
  return Object.fromEntries(Object.entries(value).map(([key, member]) => [key, convert(member)]))
}

export const StyleSheet = {
  /** As react-native's, and a length may be the design's own (`'30px'`): it is converted here, once. */
  create: <const Styles extends Record<string, DesignStyle>>(styles: Styles) =>
    NativeStyleSheet.create(convert(styles) as Record<string, ViewStyle>) as InUnits<Styles>,
  flatten: NativeStyleSheet.flatten,
  hairlineWidth: NativeStyleSheet.hairlineWidth,
  absoluteFill: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const,
}

/** A `hitSlop` that reaches equally far on every side. */
export function slop(designPixels: number) {
  const inset = px(designPixels)
  return { top: inset, right: inset, bottom: inset, left: inset }
}
