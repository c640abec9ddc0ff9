import { useEffect, useRef, useState } from 'react'

const isPromise = (value: unknown): value is PromiseLike<unknown> =>
  typeof value === 'object' && value !== null && 'then' in value

/** Work that ends sooner never shows as busy, so a failed form check does not flash a spinner. */
const BUSY_DELAY_MS = 150

/**
 * Ignores presses while the promise that `onPress` returned is pending, and for `throttleMs` after an accepted press.
 *
 * Every `Touchable` does this by itself. Call the hook only for a handler that has several triggers, or one that is
 * not a button. A handler whose promise may never settle (WeChat does not always answer) must not return it.
 */
export function usePress<Args extends unknown[]>(onPress?: ((...args: Args) => unknown) | null, throttleMs = 0) {
  // A new object for each change, so that the end of a short run re-renders too.
  const [run, setRun] = useState({ isBusy: false })
  const isMounted = useRef(false)
  const isPending = useRef(false)
  const hasTouchBegunBusy = useRef(false)
  const lastPressTime = useRef(-Infinity)

  // The sheet or screen that the work closes is still there until the next render, and so would take a second press.
  useEffect(() => {
    if (!run.isBusy) isPending.current = false
  }, [run])

  useEffect(() => {
    isMounted.current = true
    return () => void (isMounted.current = false)
  }, [])

  async function waitFor(work: PromiseLike<unknown>) {
    isPending.current = true
    const timer = setTimeout(() => setRun({ isBusy: true }), BUSY_DELAY_MS)
    try {
      await work
    } finally {
      clearTimeout(timer)
      // A floating player may keep the handler when the screen has closed. Then no render follows.
      if (!isMounted.current) isPending.current = false
      setRun({ isBusy: false })
    }
  }

  /** Call it when a finger goes down. A touch that begins while the handler is busy is no press, whenever it ends. */
  function startTouch() {
    hasTouchBegunBusy.current = isPending.current
  }

  /** Call it when the touch is cancelled. Else the next press from a keyboard would count as its end. */
  function cancelTouch() {
    hasTouchBegunBusy.current = false
  }

  function press(...args: Args) {
    const isLateTouch = hasTouchBegunBusy.current
    hasTouchBegunBusy.current = false
    // The absolute value keeps a clock that was set back from locking the button.
    const isThrottled = Math.abs(Date.now() - lastPressTime.current) < throttleMs
    if (isPending.current || isLateTouch || isThrottled) return undefined
    lastPressTime.current = Date.now()
    const result = onPress?.(...args)
    return isPromise(result) ? waitFor(result) : undefined
  }

  return { press, startTouch, cancelTouch, isBusy: run.isBusy }
}
