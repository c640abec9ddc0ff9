import { Animated, View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'

export interface TabLineStyleProps {
  /** For the slot that moves. */
  underlineStyle?: StyleProp<ViewStyle>
  /** For the line in its middle. */
  line?: StyleProp<ViewStyle>
}

interface Props extends TabLineStyleProps {
  width: number
  left: Animated.AnimatedInterpolation<number>
}

/** The short line under the active tab of a tab bar. */
export function TabLine({ width, left, underlineStyle, line }: Props) {
  return (
    <Animated.View style={[styles.slot, { width, transform: [{ translateX: left }] }, underlineStyle]}>
      <View testID="tab-line" style={[styles.line, line]} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  slot: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    height: '8px',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  line: { width: '60px', height: '8px', borderRadius: '1px', backgroundColor: Color.brand },
})
