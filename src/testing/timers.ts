// The real timers of a test: those of held requests, polls, toasts and animations. Fake timers replace them.
import { act } from 'react'

declare const IS_REACT_ACT_ENVIRONMENT: boolean | undefined

const start = globalThis.setTimeout
const startInterval = globalThis.setInterval
const running = new Set<ReturnType<typeof start>>()

/** A test cannot foresee when a timer re-renders something, such as a fading toast, so each runs in its own `act`. */
function startTimer(run: (...args: unknown[]) => void, ms?: number, ...args: unknown[]) {
  const timer = start(() => {
    running.delete(timer)
    if (typeof IS_REACT_ACT_ENVIRONMENT !== 'undefined' && IS_REACT_ACT_ENVIRONMENT) act(() => void run(...args))
    else run(...args)
  }, ms)
  running.add(timer)
  return timer
}

function startRepeatingTimer(...args: Parameters<typeof startInterval>) {
  const timer = startInterval(...args)
  running.add(timer)
  return timer
}

export const watchTimers = () => Object.assign(globalThis, { setTimeout: startTimer, setInterval: startRepeatingTimer })

/** A timer that outlives its test would act in the next one, and keep the worker process alive after the last. */
export function stopTimers() {
  running.forEach((timer) => clearTimeout(timer))
  running.clear()
}
