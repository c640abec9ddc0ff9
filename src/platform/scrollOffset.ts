import { useState } from 'react'
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native'

type OnScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => void

/**
 * A value that follows an animated list's offset, at least as far as `maxOffset`, and the list's `onScroll`. The phone
 * itself moves what depends on the value, however busy the script is.
 */
export function useScrollOffset(_maxOffset: number): [scrollY: Animated.Value, onScroll: OnScroll] {
  const [scrollY] = useState(() => new Animated.Value(0))
  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], { useNativeDriver: true }),
  )
  return [scrollY, onScroll]
}
