// A browser draws SVG itself: `react-native-svg` would only add to the first download, and to the work for each icon.
import type { TextProps } from 'react-native-svg'
import { unstable_createElement as createElement } from 'react-native-web'

interface Props {
  /** As in SVG, or the numbers of a matrix. */
  transform?: string | readonly number[]
}

const element = (tag: string) => (props: Props) =>
  createElement(tag, Array.isArray(props.transform) ? { ...props, transform: `matrix(${props.transform})` } : props)

export const Circle = element('circle')
export const Defs = element('defs')
export const G = element('g')
export const LinearGradient = element('linearGradient')
export const Mask = element('mask')
export const Path = element('path')
export const Rect = element('rect')
export const Stop = element('stop')
export const Svg = element('svg')

/** As a style, the name of the system's font is understood. */
export const Text = ({ fontFamily, fontSize, fontWeight, ...props }: TextProps) =>
  createElement('text', { ...props, style: { fontFamily, fontSize, fontWeight } })
