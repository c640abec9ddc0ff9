import type { Animated } from 'react-native'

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
