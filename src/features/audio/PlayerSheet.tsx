/*
 * Holds what the two full players have in common: the sliding sheet, the progress row and the
 * control button. The sheet follows `isShown`, but its content is mounted for as long as
 * `isVisible` holds, so it can still be seen while sliding out. The players keep their state
 * outside, because everything inside the sheet is lost once it unmounts.
 */
import { useLayoutEffect, type ReactNode } from 'react'
import { Animated, View } from 'react-native'
import { Color } from '@/components/Color'
import { formatTime } from '@/components/format/durations'
import { Slider } from '@/components/inputs/Slider'
import { BOTTOM_INSET, deviceHeight, STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable, type TouchableProps } from '@/components/Touchable'
import { useSlide } from '@/components/useSlide'
import { useBackPress } from '@/overlays/backPress'
import { blockTaps } from '@/overlays/TapShield'
import { os } from '@/platform/device'

interface Props {
  isShown: boolean
  onBackPress(): void
  children: ReactNode
}

/** The sheet of a full player, which slides up over the whole screen. */
export function PlayerSheet({ isShown, onBackPress, children }: Props) {
  const { progress, isVisible } = useSlide(isShown)
  useBackPress(onBackPress, isShown)
  // Runs before the new frame is painted, when the sheet appears and again when it starts to
  // leave. `isShown` is not read in the effect, but without it in the list the second run would
  // not happen.
  useLayoutEffect(() => {
    if (isVisible) blockTaps()
  }, [isVisible, isShown])

  // This return has to stay below the hooks, which must run in the same order on every render.
  if (!isVisible) return null
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [deviceHeight, 0] })
  return (
    <Animated.View style={[styles.mask, { opacity: progress }]}>
      <Animated.View role="dialog" aria-label="播放器" style={[styles.sheet, { transform: [{ translateY }] }]}>
        {children}
      </Animated.View>
    </Animated.View>
  )
}

interface ProgressProps {
  position: number
  duration: number
  onSeek(position: number): void
}

/**
 * `onSeek` is called once, when the thumb is let go, and not for every step of the drag. The
 * position shows 00:00 where `formatTime` has no text for it.
 */
export const PlayerProgress = ({ position, duration, onSeek }: ProgressProps) => (
  <View style={styles.progress}>
    <Text style={styles.time}>{formatTime(position) ?? '00:00'}</Text>
    <Slider
      value={position}
      maximumValue={duration}
      maximumTrackTintColor="#DDF7FF"
      thumbTintColor={Color.brand}
      style={styles.slider}
      onSlidingComplete={onSeek}
    />
    <Text style={styles.time}>{formatTime(duration)}</Text>
  </View>
)

/**
 * Serves both as the button's size and as the size of the play icon, which thus fills its button.
 */
export const CONTROL_SIZE = { width: '118px', height: '118px' } as const

/**
 * `style` comes after the spread, so a style passed by the caller has no effect.
 */
export const PlayerControl = (props: TouchableProps) => <Touchable {...props} style={styles.control} />

/**
 * The sheet's bottom padding is a sum, so the 120 goes through `px` to become a number. The two
 * `time` texts share the width beside the 540px slider equally, which keeps it centred whatever
 * they say.
 */
const styles = StyleSheet.create({
  mask: {
    ...StyleSheet.absoluteFill,
    paddingTop: os === 'android' ? '40px' : STATUSBAR_HEIGHT,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  sheet: {
    flex: 1,
    paddingBottom: BOTTOM_INSET + px(120),
    borderTopLeftRadius: '12px',
    borderTopRightRadius: '12px',
    backgroundColor: Color.card,
  },
  progress: { flexDirection: 'row', alignItems: 'center' },
  slider: { width: '540px' },
  time: { flex: 1, fontSize: '22px', textAlign: 'center', color: Color.lightTextColor },
  control: { ...CONTROL_SIZE, alignItems: 'center', justifyContent: 'center' },
})
