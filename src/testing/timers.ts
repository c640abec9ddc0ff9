// The real timers of a test: those of held requests, polls, toasts and animations. Fake timers stand over them.
import { act } from 'react'

declare const IS_REACT_ACT_ENVIRONMENT: boolean | undefined

const start = globalThis.setTimeout
const running = new Set<ReturnType<typeof start>>()

/** A test cannot foresee when a timer redraws something, a toast that fades say, so each timer is an `act` of its own. */
function startTimer(run: (...args: unknown[]) => void, ms?: number, ...args: unknown[]) {
  const timer = start(() => {
    running.delete(timer)
    if (typeof IS_REACT_ACT_ENVIRONMENT !== 'undefined' && IS_REACT_ACT_ENVIRONMENT) act(() => void run(...args))
    else run(...args)
  }, ms)
  running.add(timer)
  return timer
}

export const watchTimers = () => Object.assign(globalThis, { setTimeout: startTimer })

/** A timer that outlives its test would act in the next one, and keep the worker process alive after the last. */
export function stopTimers() {
  running.forEach((timer) => clearTimeout(timer))
  running.clear()
}
