/*
 * Shows one page at a time from an endless row of numbered slots, and maps each slot back to a
 * page index. `current` is the slot to rest on, while `position` is the animated value that
 * follows the finger or glides towards `current`. A swipe or the timer only changes `current`; a
 * single effect then starts the glide and the next timer.
 */
import { useContext, useEffect, useState, type ReactNode } from 'react'
import { Animated, View, type StyleProp, type ViewStyle } from 'react-native'
import { AutoPlayContext } from '@/components/AutoPlayContext'
import { Color } from '@/components/Color'
import { Easings } from '@/components/Easings'
import { deviceWidth } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { useSwipe } from '@/components/useSwipe'
import { useNativeDriver } from '@/platform/animation'

const AUTOPLAY_MS = 5000

interface Props {
  count: number
  renderPage(index: number, isShown: boolean): ReactNode
  /** `false`: the pages turn only by a swipe. */
  autoPlay?: boolean
  dotColor?: string
  activeDotColor?: string
  style?: StyleProp<ViewStyle>
}

/** Pages that loop automatically and by a swipe. Only the current page and its two neighbours are rendered. */
export function Carousel({ count, renderPage, autoPlay = true, style, ...dots }: Props) {
  const { dotColor = '#ccc', activeDotColor = Color.brand } = dots
  // The position keeps counting past the last page and before the first, so the loop never jumps back.
  const [current, setCurrent] = useState(0)
  const [position] = useState(() => new Animated.Value(0))
  // The device width serves until the first layout. A layout that reports 0 keeps the former
  // width, because drags are divided by it.
  const [width, setWidth] = useState(deviceWidth)
  const hasManyPages = count > 1
  const turns = useContext(AutoPlayContext) && autoPlay && hasManyPages
  const { isDragging, handlers } = useSwipe({
    enabled: hasManyPages,
    // The position is counted in pages. At slot 2 and a width of 300, a drag of 75 to the left
    // (-75) gives 2.25.
    onDrag: (distance) => position.setValue(current - distance / width),
    onRelease: (step) => setCurrent(current + step),
  })

  useEffect(() => {
    // During a drag the finger owns `position`, and the cleanup has already cleared the timer. On
    // release the effect runs again and glides from wherever the finger left it, back to the same
    // slot if the swipe did not count.
    if (isDragging) return
    const glide = { duration: 350, easing: Easings.easeOutCubic, useNativeDriver, isInteraction: false }
    Animated.timing(position, { toValue: current, ...glide }).start()
    // A single timeout, not an interval: the turn changes `current`, which reruns the effect and
    // sets the next one. A swipe therefore also restarts the full wait.
    const timer = turns ? setTimeout(() => setCurrent(current + 1), AUTOPLAY_MS) : undefined
    return () => clearTimeout(timer)
  }, [isDragging, current, position, turns])

  // The remainder of a negative number is negative in JavaScript, hence the second step. With
  // three pages, slot -1 gives -1, then 2, so the last page; slot 4 gives 1.
  const indexAt = (slot: number) => ((slot % count) + count) % count
  // A slot is in place when the position equals its number and one width to the left when the
  // position is one further. Interpolation extends past its range, so the next slot waits one
  // width to the right.
  const shiftOf = (slot: number) => ({
    transform: [{ translateX: position.interpolate({ inputRange: [slot, slot + 1], outputRange: [0, -width] }) }],
  })

  // The slot number is the key, so a neighbour that becomes current keeps its view and its loaded
  // picture. With two pages, both neighbours show the same page, and page indexes as keys would
  // collide.
  return (
    <View
      style={[styles.box, style]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || width)}
      {...handlers}
    >
      {(hasManyPages ? [current - 1, current, current + 1] : [current]).map((slot) => (
        <Animated.View key={slot} aria-hidden={slot !== current} style={[styles.page, shiftOf(slot)]}>
          {renderPage(indexAt(slot), slot === current)}
        </Animated.View>
      ))}
      {hasManyPages && (
        <View style={styles.dots}>
          {Array.from({ length: count }, (_, index) => (
            <View
              key={index}
              style={[styles.dot, { backgroundColor: index === indexAt(current) ? activeDotColor : dotColor }]}
            />
          ))}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  page: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  dots: { position: 'absolute', bottom: '20px', flexDirection: 'row', alignSelf: 'center', pointerEvents: 'none' },
  dot: { width: '8px', height: '8px', marginLeft: '8px', borderRadius: '4px' },
})
