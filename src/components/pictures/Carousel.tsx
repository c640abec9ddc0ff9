import { useEffect, useState, type ReactNode } from 'react'
import { Animated, View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { Easings } from '@/components/Easings'
import { deviceWidth } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { useSwipe } from '@/components/useSwipe'
import { useNativeDriver } from '@/platform/animation'

const STAY = 5000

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
  const [place, setPlace] = useState(0)
  const [position] = useState(() => new Animated.Value(0))
  const [width, setWidth] = useState(deviceWidth)
  const turns = count > 1
  const { isHeld, handlers } = useSwipe({
    enabled: turns,
    onDrag: (way) => position.setValue(place - way / width),
    onLetGo: (step) => setPlace(place + step),
  })

  useEffect(() => {
    if (isHeld) return
    const glide = { duration: 350, easing: Easings.easeOutCubic, useNativeDriver, isInteraction: false }
    Animated.timing(position, { toValue: place, ...glide }).start()
    const timer = turns && autoPlay ? setTimeout(() => setPlace(place + 1), STAY) : undefined
    return () => clearTimeout(timer)
  }, [autoPlay, isHeld, place, position, turns])

  const indexAt = (at: number) => ((at % count) + count) % count
  const shiftOf = (at: number) => ({
    transform: [{ translateX: position.interpolate({ inputRange: [at, at + 1], outputRange: [0, -width] }) }],
  })

  return (
    <View
      style={[styles.box, style]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || width)}
      {...handlers}
    >
      {(turns ? [place - 1, place, place + 1] : [place]).map((at) => (
        <Animated.View key={at} aria-hidden={at !== place} style={[styles.page, shiftOf(at)]}>
          {renderPage(indexAt(at), at === place)}
        </Animated.View>
      ))}
      {turns && (
        <View style={styles.dots}>
          {Array.from({ length: count }, (_, index) => (
            <View
              key={index}
              style={[styles.dot, { backgroundColor: index === indexAt(place) ? activeDotColor : dotColor }]}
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
