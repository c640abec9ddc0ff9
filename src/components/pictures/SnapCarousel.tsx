/*
 * Moves a row of equally wide cards with one animated position, counted in cards. The parent owns
 * `index`: a swipe or a tap only calls onSnap, and the row slides once the new index comes back as
 * a prop. During a drag the position follows the finger, and the effect takes over when the drag
 * ends.
 */
import { useEffect, useState, type ReactNode } from 'react'
import { Animated, Pressable, View } from 'react-native'
import { Easings } from '@/components/Easings'
import { deviceWidth } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { useSwipe } from '@/components/useSwipe'
import { useNativeDriver } from '@/platform/animation'

interface Props {
  children: readonly ReactNode[]
  /** The card in the middle. */
  index: number
  onSnap(index: number): void
  /** In device units. */
  itemWidth: number
  inactiveOpacity?: number
}

/** Cards across the screen, one in the middle and its neighbours peeping in. A swipe, or a tap on one, brings it there. */
export function SnapCarousel({ children, index, onSnap, itemWidth, inactiveOpacity = 1 }: Props) {
  const [position] = useState(() => new Animated.Value(index))
  const { isDragging, handlers } = useSwipe({
    // With cards 300 wide, a drag of -150 from card 1 puts the position at 1.5, halfway to card 2.
    onDrag: (distance) => position.setValue(index - distance / itemWidth),
    // The sum is taken before `in`, which tests for an existing array index, so a swipe beyond the
    // first or last card reports nothing.
    onRelease: (step) => step !== 0 && index + step in children && onSnap(index + step),
  })

  useEffect(() => {
    // An animation would fight the finger. When the drag ends this runs again, and slides the row
    // back if the index has stayed the same.
    if (isDragging) return
    Animated.timing(position, { toValue: index, duration: 300, easing: Easings.easeOutCubic, useNativeDriver }).start()
  }, [index, isDragging, position])

  // On a screen 400 wide with cards of 300 the margin is 50, so the row stands at 50 for card 0
  // and at -250 for card 1.
  const margin = (deviceWidth - itemWidth) / 2
  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [margin, margin - itemWidth] })
  // The clamp holds cards further away at inactiveOpacity; without it their opacity would go on
  // falling with the distance.
  const opacityAt = (at: number) =>
    position.interpolate({
      inputRange: [at - 1, at, at + 1],
      outputRange: [inactiveOpacity, 1, inactiveOpacity],
      extrapolate: 'clamp',
    })

  return (
    <View {...handlers} style={styles.window}>
      <Animated.View style={[styles.row, { width: children.length * itemWidth, transform: [{ translateX }] }]}>
        {children.map((card, at) => (
          <Animated.View key={at} style={{ width: itemWidth, opacity: opacityAt(at) }}>
            <View aria-hidden={at !== index} style={styles.card}>
              {card}
            </View>
            {at !== index && (
              <Pressable
                role="button"
                aria-label={`第${at + 1}张`}
                style={StyleSheet.absoluteFill}
                onPress={() => onSnap(at)}
              />
            )}
          </Animated.View>
        ))}
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  row: { flexDirection: 'row' },
  card: { flexGrow: 1 },
})
