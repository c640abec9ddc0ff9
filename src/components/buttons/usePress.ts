import { useRef, useState } from 'react'

/** Work that ends sooner never shows as busy, so a failed form check does not flash a spinner. */
const BUSY_DELAY_MS = 150

const isPromise = (value: unknown): value is PromiseLike<unknown> =>
  typeof value === 'object' && value !== null && 'then' in value

/**
 * Ignores presses while the promise that `onPress` returned is pending, and for `throttleMs` after an accepted press.
 *
 * Every `Touchable` does this by itself. Call the hook only for a handler that has several triggers, or one that is
 * not a button. A handler whose promise may never settle (WeChat does not always answer) must not return it.
 */
export function usePress<Args extends unknown[]>(onPress?: ((...args: Args) => unknown) | null, throttleMs = 0) {
  const [isBusy, setBusy] = useState(false)
  const isPending = useRef(false)
  const lastPressTime = useRef(-Infinity)

  async function waitFor(work: PromiseLike<unknown>) {
    isPending.current = true
    let wasShown = false
    const timer = setTimeout(() => {
      wasShown = true
      setBusy(true)
    }, BUSY_DELAY_MS)
    try {
      await work
    } finally {
      clearTimeout(timer)
      isPending.current = false
      if (wasShown) setBusy(false)
    }
  }

  function press(...args: Args) {
    // The absolute value keeps a clock that was set back from locking the button.
    const isThrottled = Math.abs(Date.now() - lastPressTime.current) < throttleMs
    if (isPending.current || isThrottled) return undefined
    lastPressTime.current = Date.now()
    const result = onPress?.(...args)
    return isPromise(result) ? waitFor(result) : undefined
  }

  return { press, isBusy }
}
