import { LinearGradient } from 'expo-linear-gradient'
import { useState, type ReactNode } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { px, slop, StyleSheet, toUnits, type Px } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

const FADE = ['rgba(255, 255, 255, 0)', Color._fff] as const

interface Props {
  /** Content of this height or more is cut a little below it. */
  foldsFrom: Px
  /** The cut content fades to white. */
  fades?: boolean
  children: ReactNode
}

export function Foldable({ foldsFrom, fades, children }: Props) {
  const [fullHeight, setFullHeight] = useState(0)
  const [isExpanded, setExpanded] = useState(false)
  const isLong = fullHeight >= toUnits(foldsFrom)
  const isFolded = isLong && !isExpanded

  return (
    <View>
      <View style={isFolded && [styles.folded, { height: toUnits(foldsFrom) + px(10) }]}>
        <View
          style={isFolded && styles.whole}
          // A browser measures a screen that lies beneath another as 0.
          onLayout={({ nativeEvent: { layout } }) => layout.height > 0 && setFullHeight(layout.height)}
        >
          {children}
        </View>
        {isFolded && fades && <LinearGradient colors={FADE} style={styles.fade} />}
      </View>
      {isLong && (
        <Touchable hitSlop={slop(16)} style={styles.toggle} onPress={() => setExpanded(!isExpanded)}>
          <Text style={styles.toggleText}>{isExpanded ? '收起' : '展开全部'}</Text>
        </Touchable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  folded: { overflow: 'hidden' },
  // Out of the flow, it keeps its own height in a box that is too low for it.
  whole: { position: 'absolute', top: 0, right: 0, left: 0 },
  fade: { position: 'absolute', right: 0, bottom: 0, left: 0, height: '60px', pointerEvents: 'none' },
  toggle: { alignSelf: 'center', marginTop: '16px' },
  toggleText: { fontSize: '24px', color: Color.lightBlue },
})
