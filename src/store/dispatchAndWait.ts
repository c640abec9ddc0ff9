import { createSignal } from '@/platform/timing'
import type { Action } from './catalog'
import { getStore } from './store'

/** The worker runs that each awaited action has started. */
const runsByAction = new WeakMap<Action, Promise<boolean>[]>()

/**
 * Dispatches an action and resolves when its worker has ended: by success, failure, exception or cancellation. Return
 * it from `onPress` to keep the button busy. The result is true only if the worker returned true, so a worker whose
 * caller needs to know of its success must return that.
 */
export async function dispatchAndWait(action: Action) {
  const runs: Promise<boolean>[] = []
  runsByAction.set(action, runs)
  getStore()?.dispatch(action)
  // An action that is dispatched from inside a worker starts its own worker only after that one's current step.
  await Promise.resolve()
  return (await Promise.all(runs)).includes(true)
}

/** Registers a worker's run for `dispatchAndWait`. Returns the function to call when the run has ended. */
export function trackRun(action: Action) {
  const end = createSignal<boolean>()
  runsByAction.get(action)?.push(end.promise)
  return end.emit
}
