import type { Animated } from 'react-native'

const LOOK_EVERY = 100
/** A list that moves no further than this between two looks is only creeping. */
const CREEP = 10

/**
 * Tells when a list is scrolled on beyond `depth`, and when back above it. A reader who creeps along the line sets
 * nothing flickering: that counts only at the very top. Gives the function that ends the watch.
 */
export function watchDepth(scrollY: Animated.Value, depth: number, onChange: (isBeyond: boolean) => void) {
  let y = 0
  let endY = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  function look() {
    const way = y - endY
    if (way > CREEP && y >= depth) onChange(true)
    else if ((way < -CREEP && y < depth) || y <= 0) onChange(false)
    endY = y
    timer = undefined
  }

  const listener = scrollY.addListener(({ value }) => {
    y = value
    timer ??= setTimeout(look, LOOK_EVERY)
  })
  return () => {
    scrollY.removeListener(listener)
    clearTimeout(timer)
  }
}
