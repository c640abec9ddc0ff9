import { useEffect, useRef, useState, type ReactNode } from 'react'
import { Animated, View, type GestureResponderEvent, type StyleProp, type ViewStyle } from 'react-native'
import { useNativeDriver } from '@/platform/animation'
import { Color } from './Color'
import { Easings } from './Easings'
import { deviceWidth } from './screenMetrics'
import { StyleSheet } from './StyleSheet'

const STAY = 5000
/** A finger that moves further than this does not tap. */
const TAP_RANGE = 10
/** A swipe further than this turns the page. */
const TURN_RANGE = 40

interface Props {
  count: number
  renderPage(index: number, isShown: boolean): ReactNode
  dotColor?: string
  activeDotColor?: string
  style?: StyleProp<ViewStyle>
}

/** Pages that go round by themselves, and by a swipe. Only the current one and its two neighbours are built. */
export function Carousel({ count, renderPage, dotColor = '#ccc', activeDotColor = Color._ffc900, style }: Props) {
  // Places are counted on past the last page and back before the first, so the ring has no seam.
  const [place, setPlace] = useState(0)
  const [position] = useState(() => new Animated.Value(0))
  const [isHeld, setHeld] = useState(false)
  const [width, setWidth] = useState(deviceWidth)
  const start = useRef({ pageX: 0, pageY: 0 })
  const turns = count > 1

  useEffect(() => {
    if (isHeld) return
    const glide = { duration: 350, easing: Easings.easeOutCubic, useNativeDriver, isInteraction: false }
    Animated.timing(position, { toValue: place, ...glide }).start()
    const timer = turns ? setTimeout(() => setPlace(place + 1), STAY) : undefined
    return () => clearTimeout(timer)
  }, [isHeld, place, position, turns])

  const wayOf = ({ nativeEvent }: GestureResponderEvent) => ({
    x: nativeEvent.pageX - start.current.pageX,
    y: nativeEvent.pageY - start.current.pageY,
  })

  function grab(event: GestureResponderEvent) {
    const { x, y } = wayOf(event)
    const isSwipe = turns && Math.abs(x) > Math.abs(y)
    setHeld(isSwipe)
    // On Android, `true` keeps the page around the carousel from scrolling.
    return isSwipe
  }

  function letGo(event: GestureResponderEvent) {
    const { x } = wayOf(event)
    if (isHeld && Math.abs(x) > TURN_RANGE) setPlace(place - Math.sign(x))
    setHeld(false)
  }

  const indexAt = (at: number) => ((at % count) + count) % count
  const shiftOf = (at: number) => ({
    transform: [{ translateX: position.interpolate({ inputRange: [at, at + 1], outputRange: [0, -width] }) }],
  })

  return (
    <View
      style={[styles.box, style]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || width)}
      onStartShouldSetResponderCapture={({ nativeEvent: { pageX, pageY } }) => {
        start.current = { pageX, pageY }
        return false
      }}
      // Taking the touch from a page is what keeps that from being pressed.
      onMoveShouldSetResponder={(event) => Object.values(wayOf(event)).some((way) => Math.abs(way) > TAP_RANGE)}
      onResponderGrant={grab}
      onResponderMove={(event) => isHeld && position.setValue(place - wayOf(event).x / width)}
      onResponderTerminationRequest={() => !isHeld}
      onResponderRelease={letGo}
      onResponderTerminate={() => setHeld(false)}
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
