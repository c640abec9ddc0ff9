export const timeout = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms))

/** What the promise gives, or nothing when that takes longer than `ms`. */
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

/** A promise together with the means to fulfil it. */
export function createSignal<Value = void>() {
  let emit: (value: Value) => void = () => {}
  const promise = new Promise<Value>((resolve) => (emit = resolve))
  return { promise, emit }
}
