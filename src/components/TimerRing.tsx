/*
 * Draws a coloured circle over a track and uncovers it by animating the offset of its dash.
 * `filled` holds the share from 0 to 1 and outlives each run, so a pause can stop the animation
 * and the next run goes on from there. A change of `seconds` or `state` ends the current run
 * before the effect decides on the next.
 */
import { useEffect, useState, type ReactNode } from 'react'
import { Animated, View } from 'react-native'
import { Circle, Svg } from '@/platform/svg'
import { Easings } from './Easings'
import { StyleSheet, toUnits, type Length } from './StyleSheet'

const AnimatedCircle = Animated.createAnimatedComponent(Circle)

interface Props {
  size: Length
  thickness: Length
  color: string
  trackColor: string
  /** How long it takes to fill. With 0 it stays empty. */
  seconds: number
  /** `paused` keeps what is filled, and `idle` empties it. */
  state: 'idle' | 'running' | 'paused'
  children?: ReactNode
}

/** A ring around its content, which fills clockwise from the top as time passes. */
export function TimerRing({ color, trackColor, seconds, state, children, ...lengths }: Props) {
  const [filled] = useState(() => new Animated.Value(0))

  useEffect(() => {
    if (state === 'idle') filled.setValue(0)
    // Written this way round, the test also turns away `NaN`.
    if (state !== 'running' || !(seconds > 0)) return
    filled.stopAnimation((share) => {
      // Only the rest of the time is left to run: a quarter filled of 20 seconds gives 0.75 * 20 *
      // 1000 = 15000 ms.
      const duration = (1 - share) * seconds * 1000
      Animated.timing(filled, { toValue: 1, duration, easing: Easings.linear, useNativeDriver: false }).start()
    })
    return () => filled.stopAnimation()
  }, [filled, seconds, state])

  const size = toUnits(lengths.size)
  const strokeWidth = toUnits(lengths.thickness)
  // The stroke lies half outside the radius. Size 100 and thickness 10 give a radius of 45, so the
  // outer edge just reaches 50.
  const circle = { cx: size / 2, cy: size / 2, r: (size - strokeWidth) / 2, strokeWidth, fill: 'none' }
  // Dash and gap are both one circumference long, so an offset of `length` shows only the gap, and
  // 0 the full ring.
  const length = 2 * Math.PI * circle.r

  return (
    <View style={[styles.box, { width: size, height: size }]}>
      <View style={styles.ring}>
        <Svg width={size} height={size}>
          <Circle {...circle} stroke={trackColor} />
          <AnimatedCircle
            {...circle}
            stroke={color}
            strokeDasharray={[length, length]}
            strokeDashoffset={filled.interpolate({ inputRange: [0, 1], outputRange: [length, 0] })}
          />
        </Svg>
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  ring: { ...StyleSheet.absoluteFill, transform: [{ rotate: '-90deg' }] },
})
