/*
 * Shows the closed form of a player as a round icon that can be tapped or dragged, with moving
 * bars on it while sound plays. One view handles the whole touch, so whether it was a tap or a
 * drag is decided only on release. The parent controls visibility through `isShown` and hears
 * through `onHidden` when the icon has slid out.
 */
import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { Animated, View, type GestureResponderEvent } from 'react-native'
import audioIcon from '@/assets/audio/audioIcon.png'
import { Color } from '@/components/Color'
import { deviceWidth } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { useSlide } from '@/components/useSlide'
import { useNativeDriver } from '@/platform/animation'
import { useDocking } from './useDocking'

/**
 * The touch area is 30 + 102 + 30 = 162px wide. At a left offset of `rightEdge` it runs 5px past
 * the screen, and the disc itself ends 25px before the edge.
 */
const DOCK = { firstBottom: px(293), rightEdge: deviceWidth - px(157), middle: (deviceWidth - px(102)) / 2 }

interface Props {
  isShown: boolean
  isPlaying: boolean
  onPress(): void
  onHidden(): void
}

/** The floating icon. It can be dragged, and then snaps to the nearer side. */
export function MiniIcon({ isShown, isPlaying, onPress, onHidden }: Props) {
  const { progress } = useSlide(isShown, onHidden)
  const { position, grab, isDrag, move, drop, cancel } = useDocking(DOCK)

  // There is no button inside to receive a tap, so a touch that did not become a drag counts as
  // the press. `drop` follows in both cases, to end the touch that `grab` began.
  function letGo(event: GestureResponderEvent) {
    if (!isDrag(event)) onPress()
    drop(event)
  }

  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-px(200), 0] })
  // While the icon slides out, `isShown` is false and it takes no new touches. A screen reader's
  // tap does not go through the touch handlers, so it has its own path to `onPress`.
  return (
    <Animated.View
      accessible
      role="button"
      aria-label="打开播放器"
      style={[styles.touchArea, position, { opacity: progress, transform: [{ translateX }] }]}
      onAccessibilityTap={onPress}
      onStartShouldSetResponder={() => isShown}
      onResponderGrant={grab}
      onResponderMove={move}
      onResponderTerminationRequest={() => false}
      onResponderRelease={letGo}
      onResponderTerminate={cancel}
    >
      <View style={styles.disc}>
        <Image source={audioIcon} style={StyleSheet.absoluteFill} />
        {isPlaying && <PlayingMark />}
      </View>
    </Animated.View>
  )
}

/** How each bar's height changes during one beat. */
const bars = [
  [0.4, 1, 0.4],
  [1, 0.4, 1],
  [0.6, 0.9, 0.6],
]

/**
 * Mounted only while sound plays, so the animation needs no flag: it starts on mounting and stops
 * on unmounting.
 */
function PlayingMark() {
  // The initialiser runs once, so renders share one value and do not restart the beat.
  const [beat] = useState(() => new Animated.Value(0))

  useEffect(() => {
    // Each round starts again from 0. An endless animation that counted as an interaction would
    // hold up work that waits for interactions to finish, hence `isInteraction: false`.
    const beating = Animated.loop(
      Animated.timing(beat, { toValue: 1, duration: 900, useNativeDriver, isInteraction: false }),
    )
    beating.start()
    return () => beating.stop()
  }, [beat])

  // Each list in `bars` ends as it begins, so the loop shows no jump. The first bar goes from 0.4
  // × 14 = 5.6px to 14px and back. The height is scaled rather than set, since the native driver
  // cannot animate layout.
  return (
    <View style={styles.mark}>
      {bars.map((outputRange, index) => (
        <Animated.View
          key={index}
          style={[styles.bar, { transform: [{ scaleY: beat.interpolate({ inputRange: [0, 0.5, 1], outputRange }) }] }]}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  touchArea: { position: 'absolute', padding: '30px' },
  disc: {
    width: '102px',
    height: '102px',
    borderRadius: '51px',
    boxShadow: [{ offsetX: 0, offsetY: '4px', blurRadius: '16px', color: Color._000_20 }],
  },
  mark: {
    position: 'absolute',
    right: '4px',
    bottom: '4px',
    width: '26px',
    height: '26px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: '2px',
    borderRadius: '13px',
    backgroundColor: Color._323232,
  },
  bar: { width: '3px', height: '14px', borderRadius: '2px', backgroundColor: Color._fff },
})
