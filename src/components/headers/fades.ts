import { useEffect } from 'react'
import { Animated } from 'react-native'
import { useNativeDriver } from '@/platform/animation'

/** The scroll offsets at which a fade starts and ends. */
export type FadeRange = [from: number, to: number]

const fade = (scrollY: Animated.Value, inputRange: FadeRange, outputRange: number[]) => ({
  opacity: scrollY.interpolate({ inputRange, outputRange, extrapolate: 'clamp' }),
})

/** The style of a view that appears as the page scrolls. */
export const fadeIn = (scrollY: Animated.Value, range: FadeRange) => fade(scrollY, range, [0, 1])

/** The style of a view that disappears as the page scrolls. */
export const fadeOut = (scrollY: Animated.Value, range: FadeRange, lastOpacity = 0) =>
  fade(scrollY, range, [1, lastOpacity])

/** A page that has not moved for so long has stopped scrolling. */
const REST_MS = 150
const SNAP = { duration: 150, useNativeDriver, isInteraction: false }

/**
 * Keeps a bar from staying half faded. When the page stops between the two offsets, `scrollY` goes on to the nearer
 * one, although the page does not. The next scroll event brings the page's own offset back.
 */
export function useFadeSnap(scrollY: Animated.Value | undefined, [from, to]: FadeRange) {
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const listener = scrollY?.addListener(({ value }) => {
      clearTimeout(timer)
      if (value <= from || value >= to) return
      const toValue = value - from < to - value ? from : to
      timer = setTimeout(() => Animated.timing(scrollY, { ...SNAP, toValue }).start(), REST_MS)
    })
    return () => {
      clearTimeout(timer)
      if (listener) scrollY?.removeListener(listener)
    }
  }, [scrollY, from, to])
}
