import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from './Color'
import { px, StyleSheet, toUnits, type Length } from './StyleSheet'

type Percent = `${number}%`

interface Props {
  length?: Length | Percent
  style?: StyleProp<ViewStyle>
}

// A browser drops a line that is thinner than its pixel and lies between two of them.
const THICKNESS = Math.max(px(1), StyleSheet.hairlineWidth)

const isPercent = (length: Props['length']): length is Percent => String(length).endsWith('%')
const extent = (length: Props['length']) => (length === undefined || isPercent(length) ? length : toUnits(length))

/** A horizontal divider. */
export function LineHeng({ length, style }: Props) {
  return <View style={[{ width: extent(length), height: THICKNESS, backgroundColor: Color.divider }, style]} />
}

/** A vertical divider. */
export function LineShu({ length, style }: Props) {
  return <View style={[{ width: THICKNESS, height: extent(length), backgroundColor: Color.divider }, style]} />
}
