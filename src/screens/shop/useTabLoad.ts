import { useEffect, useRef } from 'react'

const INTERVAL_MS = 500

/**
 * Limits the loads that tab changes cause to one per half second. The first of a burst runs at once, and the last one
 * at the end of the interval, so the tab that stays selected always gets its list.
 */
export function useTabLoad() {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const waiting = useRef<() => void>(undefined)

  useEffect(() => () => clearTimeout(timer.current), [])

  function runWaiting() {
    const load = waiting.current
    waiting.current = undefined
    timer.current = load && setTimeout(runWaiting, INTERVAL_MS)
    load?.()
  }

  return (load: () => void) => {
    waiting.current = load
    if (timer.current === undefined) runWaiting()
  }
}
