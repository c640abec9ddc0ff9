import { useEffect, useState } from 'react'
import { Animated, Easing } from 'react-native'
import { useNativeDriver } from '@/platform/animation'

/** A value that runs evenly from 0 to 1 in `duration`, again and again. */
export function useLoop(duration: number) {
  const [progress] = useState(() => new Animated.Value(0))

  useEffect(() => {
    const round = { toValue: 1, duration, easing: Easing.linear, useNativeDriver, isInteraction: false }
    const loop = Animated.loop(Animated.timing(progress, round))
    loop.start()
    return loop.stop
  }, [duration, progress])

  return progress
}

/** The style of a view that turns once as `progress` runs from 0 to 1. */
export const turning = (progress: Animated.Value) => ({
  transform: [{ rotate: progress.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] }) }],
})
