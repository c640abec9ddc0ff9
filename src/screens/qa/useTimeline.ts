import { useEffect, useEffectEvent, useState } from 'react'
import { Animated } from 'react-native'
import { Easings } from '@/components/Easings'
import { useNativeDriver } from '@/platform/animation'

/** At that many milliseconds, that value. */
type Keyframe = readonly [ms: number, value: number]

/**
 * A clock that runs once, from the mount on. It returns `through`, which gives a value that moves through keyframes,
 * and rests before the first and after the last.
 */
export function useTimeline(duration: number, onEnd?: () => void) {
  const [clock] = useState(() => new Animated.Value(0))
  const end = useEffectEvent(() => onEnd?.())

  useEffect(() => {
    const run = Animated.timing(clock, { toValue: duration, duration, easing: Easings.linear, useNativeDriver })
    run.start(({ finished }) => finished && end())
    return () => run.stop()
  }, [clock, duration])

  return (...keyframes: Keyframe[]) =>
    clock.interpolate<number>({
      inputRange: keyframes.map(([ms]) => ms),
      outputRange: keyframes.map(([, value]) => value),
      extrapolate: 'clamp',
    })
}

export type Timeline = ReturnType<typeof useTimeline>
