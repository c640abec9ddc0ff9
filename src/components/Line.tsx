import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from './Color'
import { px, toUnits, type Length } from './StyleSheet'

type Percent = `${number}%`

interface Props {
  length?: Length | Percent
  style?: StyleProp<ViewStyle>
}

const isPercent = (length: Props['length']): length is Percent => String(length).endsWith('%')
const extent = (length: Props['length']) => (length === undefined || isPercent(length) ? length : toUnits(length))

/** A horizontal divider. */
export function LineHeng({ length, style }: Props) {
  return <View style={[{ width: extent(length), height: px(1), backgroundColor: Color.divider }, style]} />
}

/** A vertical divider. */
export function LineShu({ length, style }: Props) {
  return <View style={[{ width: px(1), height: extent(length), backgroundColor: Color.divider }, style]} />
}
