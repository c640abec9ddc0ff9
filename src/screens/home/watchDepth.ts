import type { Animated } from 'react-native'

const CHECK_INTERVAL_MS = 100
/** A scroll of no more than this between two checks counts as slow. */
const SLOW_DISTANCE = 10

/**
 * Reports when a list scrolls down past `depth`, and when back above it. A slow scroll counts only at the very top,
 * so that nothing flickers around the limit. Returns the function that stops watching.
 */
export function watchDepth(scrollY: Animated.Value, depth: number, onChange: (isBeyond: boolean) => void) {
  let y = 0
  let endY = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  function check() {
    const distance = y - endY
    if (distance > SLOW_DISTANCE && y >= depth) onChange(true)
    else if ((distance < -SLOW_DISTANCE && y < depth) || y <= 0) onChange(false)
    endY = y
    timer = undefined
  }

  const listener = scrollY.addListener(({ value }) => {
    y = value
    timer ??= setTimeout(check, CHECK_INTERVAL_MS)
  })
  return () => {
    scrollY.removeListener(listener)
    clearTimeout(timer)
  }
}
