import { useState, type ReactNode } from 'react'
import { View, type StyleProp, type TextStyle } from 'react-native'
import { Color } from './Color'
import { slop, StyleSheet } from './StyleSheet'
import { Text } from './Text'
import { Touchable } from './Touchable'

interface Props {
  numberOfLines: number
  style?: StyleProp<TextStyle>
  /** A press on the text itself. */
  onPress?(): void
  children: ReactNode
}

/** A text that is cut after some lines. Only one that has more gets "展开" and "收起". */
export function ExpandableText({ numberOfLines, style, onPress, children }: Props) {
  const [isExpanded, setExpanded] = useState(false)
  const [fullHeight, setFullHeight] = useState(0)
  const [clampedHeight, setClampedHeight] = useState(0)
  // Heights are rounded to pixels, and so can differ by one for the same lines.
  const isCut = clampedHeight > 0 && fullHeight > clampedHeight + 1

  const text = (
    <Text
      numberOfLines={isExpanded ? undefined : numberOfLines}
      style={style}
      // A browser measures a screen that lies beneath another as 0.
      onLayout={({ nativeEvent: { layout } }) => !isExpanded && layout.height > 0 && setClampedHeight(layout.height)}
    >
      {children}
    </Text>
  )

  return (
    <View>
      <View aria-hidden style={styles.measure}>
        <Text
          style={[style, styles.whole]}
          onLayout={({ nativeEvent: { layout } }) => layout.height > 0 && setFullHeight(layout.height)}
        >
          {children}
        </Text>
      </View>
      {onPress ? (
        <Touchable activeOpacity={0.8} onPress={() => onPress()}>
          {text}
        </Touchable>
      ) : (
        text
      )}
      {isCut && (
        <Touchable hitSlop={slop(12)} style={styles.toggle} onPress={() => setExpanded(!isExpanded)}>
          <Text style={styles.toggleText}>{isExpanded ? '收起' : '展开'}</Text>
        </Touchable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  measure: { ...StyleSheet.absoluteFill, opacity: 0, overflow: 'hidden', pointerEvents: 'none' },
  whole: { position: 'absolute', top: 0, right: 0, left: 0 },
  toggle: { alignSelf: 'flex-start', marginTop: '12px' },
  toggleText: { fontSize: '26px', color: Color.lightBlue },
})
