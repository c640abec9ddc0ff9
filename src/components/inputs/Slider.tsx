/*
 * Turns touches on a bar into a number from 0 to `maximumValue`. A grab notes where the slider
 * lies on the page, moves change just the local `heldValue`, and the release clears it and hands
 * the final number to the owner. The filled part and the thumb are both placed by `share`, so they
 * cannot drift apart.
 */
import { useRef, useState } from 'react'
import { View, type GestureResponderEvent, type StyleProp, type ViewStyle } from 'react-native'
import { clamp } from '@/components/clamp'
import { Color } from '@/components/Color'
import { px, StyleSheet } from '@/components/StyleSheet'

const THUMB_SIZE = px(28)
/** How far a screen reader moves the thumb in one step. */
const READER_STEP = 10

interface Props {
  value: number
  /**
   * At 0, as before a length is known, the slider refuses touches and the thumb rests at the left.
   */
  maximumValue: number
  /**
   * Need not be followed by `onSlidingComplete`: when the system takes the touch away, the hold
   * just ends.
   */
  onSlidingStart?(): void
  /** When the finger is lifted, with a whole number. */
  onSlidingComplete(value: number): void
  minimumTrackTintColor?: string
  maximumTrackTintColor?: string
  thumbTintColor?: string
  'aria-label'?: string
  style?: StyleProp<ViewStyle>
}

/** A player's progress bar, from 0. While it is held, the thumb follows the finger and not `value`. */
export function Slider({ value, maximumValue, onSlidingComplete, style, ...props }: Props) {
  const { minimumTrackTintColor = Color.brand, maximumTrackTintColor = Color._fff_45 } = props
  const [width, setWidth] = useState(0)
  // Undefined means that nobody holds the thumb; 0 is a held value like others, hence the `??`
  // below.
  const [heldValue, setHeldValue] = useState<number>()
  // A ref, because `valueAt` reads it within the same event that sets it.
  const leftEdge = useRef(0)

  // The thumb's centre stays half a thumb away from both ends. The 1 avoids a division by 0 before
  // the first layout.
  const trackLength = Math.max(width - THUMB_SIZE, 1)
  const share = maximumValue > 0 ? clamp((heldValue ?? value) / maximumValue, 0, 1) : 0

  function valueAt({ nativeEvent }: GestureResponderEvent) {
    // Puts the thumb's centre under the finger. With the edge at 16, a thumb of 20 and a touch at
    // 126, the offset is 100; on a track of 200 with a maximum of 60 that gives 30.
    const offset = nativeEvent.pageX - leftEdge.current - THUMB_SIZE / 2
    return Math.round(clamp(offset / trackLength, 0, 1) * maximumValue)
  }

  function grab(event: GestureResponderEvent) {
    // Has to run before `valueAt`, which counts from this edge. Later moves then need `pageX`
    // alone.
    leftEdge.current = event.nativeEvent.pageX - event.nativeEvent.locationX
    setHeldValue(valueAt(event))
    props.onSlidingStart?.()
    // On Android, `true` keeps the screen around it from scrolling.
    return true
  }

  function letGo(event: GestureResponderEvent) {
    setHeldValue(undefined)
    // Computed anew from the event, so clearing `heldValue` first loses nothing.
    onSlidingComplete(valueAt(event))
  }

  return (
    <View
      accessible
      role="slider"
      aria-label={props['aria-label'] ?? '播放进度'}
      aria-valuemin={0}
      aria-valuemax={maximumValue}
      aria-valuenow={value}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => {
        const step = nativeEvent.actionName === 'increment' ? READER_STEP : -READER_STEP
        // Starts from the owner's `value` and stops at the ends: 55 of 60 goes up to 60, not 65.
        onSlidingComplete(clamp(value + step, 0, maximumValue))
      }}
      style={[styles.slider, style]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => maximumValue > 0}
      onResponderGrant={grab}
      onResponderMove={(event) => setHeldValue(valueAt(event))}
      onResponderTerminationRequest={() => false}
      onResponderRelease={letGo}
      onResponderTerminate={() => setHeldValue(undefined)}
    >
      <View style={[styles.track, { backgroundColor: maximumTrackTintColor }]}>
        <View style={{ width: share * trackLength, backgroundColor: minimumTrackTintColor }} />
      </View>
      <View
        style={[styles.thumb, { left: share * trackLength, backgroundColor: props.thumbTintColor ?? Color._fff }]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  slider: { height: '64px', justifyContent: 'center' },
  // Touches pass through both, so that `locationX` is always counted from the slider's own edge.
  track: {
    flexDirection: 'row',
    height: '6px',
    marginHorizontal: THUMB_SIZE / 2,
    borderRadius: '3px',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  thumb: {
    position: 'absolute',
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    borderRadius: THUMB_SIZE / 2,
    boxShadow: [{ offsetX: 0, offsetY: '2px', blurRadius: '6px', color: Color._000_25 }],
    pointerEvents: 'none',
  },
})
