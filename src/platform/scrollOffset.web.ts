// In the browser each change of an animated value re-renders the views that use it, so the value is clamped.
import { useRef, useState } from 'react'
import { Animated } from 'react-native'
import type * as Phone from './scrollOffset'

export const useScrollOffset: typeof Phone.useScrollOffset = (maxOffset) => {
  const [scrollY] = useState(() => new Animated.Value(0))
  const last = useRef(0)

  return [
    scrollY,
    ({ nativeEvent }) => {
      // A list that another screen has just covered measures nothing, and reports the offset 0.
      if (nativeEvent.layoutMeasurement.height === 0) return
      const y = Math.min(nativeEvent.contentOffset.y, maxOffset)
      if (y !== last.current) scrollY.setValue((last.current = y))
    },
  ]
}
