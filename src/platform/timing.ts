/** The app's window opens faster than that. What has come a shorter while before may have opened it. */
export const WINDOW_OPENING_MS = 10_000

export const timeout = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms))

/** The promise's result, or undefined when it takes longer than `ms`. */
export function within<Value>(ms: number, promise: Promise<Value>) {
  return new Promise<Value | undefined>((resolve, reject) => {
    const timer = setTimeout(() => resolve(undefined), ms)
    promise.then(resolve, reject).finally(() => clearTimeout(timer))
  })
}

/** Runs the first call at once and drops those of the next `ms`. */
export function throttle<Args extends unknown[]>(run: (...args: Args) => unknown, ms: number) {
  let lastRun = -Infinity
  return (...args: Args) => {
    // A clock that was set back must not lock the function until it has caught up.
    if (Math.abs(Date.now() - lastRun) < ms) return
    lastRun = Date.now()
    run(...args)
  }
}

/** Runs a call at once; of those that follow it, only the last runs, `ms` later. Then it starts over. */
export function debounceImmediate<Args extends unknown[]>(run: (...args: Args) => unknown, ms: number) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let hasRun = false
  return (...args: Args) => {
    clearTimeout(timer)
    if (!hasRun) {
      hasRun = true
      return void run(...args)
    }
    timer = setTimeout(() => {
      hasRun = false
      run(...args)
    }, ms)
  }
}

/** A promise together with its `resolve` function. */
export function createSignal<Value = void>() {
  let emit: (value: Value) => void = () => {}
  const promise = new Promise<Value>((resolve) => (emit = resolve))
  return { promise, emit }
}
