// The ways in which a flow starts a worker for an action. An exception ends only that run: the flow keeps listening.
// A worker that loads something for the store always ends with its set action: the data, or the error form.
import type { Task } from 'redux-saga'
import { call, cancel, fork, put, race, select, take, takeEvery } from 'typed-redux-saga'
import { execApiSaga, type Call, type Endpoint } from '@/api/client'
import type { RootState } from '@/slices'
import { Actions } from '@/store/actions'
import { failed, requestFailed, type Action, type ActionKind } from '@/store/catalog'
import { trackRun } from '@/store/dispatchAndWait'

type Worker<Payload> = (payload: Payload) => unknown

interface Options<Payload> {
  /** The set action. If the worker throws, its error form is dispatched with the payload, so the list shows an error. */
  failed?: (failure: NoInfer<Error & NonNullable<Payload>>) => Action
}

interface KeyedOptions<Payload> extends Options<Payload> {
  /**
   * The payload's member that tells the requests apart, such as a tab's id, or a function that returns that key.
   * Requests with different keys run side by side.
   */
  per?: keyof NonNullable<Payload> | ((payload: NoInfer<Payload>) => unknown)
}

/** Reads from the store: `yield* read((state) => state.user.uid)`. */
export function* read<Value>(selector: (state: RootState) => Value) {
  return (yield* select(selector)) as Value
}

/**
 * Returns the data of a request, or throws if it fails. That ends the worker, and `failed` is dispatched. A worker that
 * goes on after a failure uses `execApiSaga`.
 */
export function* load<E extends Endpoint>(endpoint: E, call?: Call) {
  const data = yield* execApiSaga(endpoint, call)
  if (!data) throw requestFailed
  return data
}

function* putFailure<Payload>(payload: Payload, { failed: setAction }: Options<Payload>) {
  try {
    if (setAction) yield* put(setAction(failed(payload ?? {}) as Error & NonNullable<Payload>))
  } catch (error) {
    // The request that broke the worker may break the reducer too, and must not end the flow.
    if (__DEV__) console.warn(error)
  }
}

function* runSafely<Payload>(worker: Worker<Payload>, action: Action<Payload>, options: Options<Payload>) {
  const reportEnd = trackRun(action)
  let result: unknown
  try {
    result = yield* call(() => worker(action.payload))
  } catch (error) {
    // A failed request is not a bug, and the user has been told.
    if (__DEV__ && error !== requestFailed) console.warn(error)
    yield* putFailure(action.payload, options)
  } finally {
    reportEnd(result === true)
  }
}

/** A string, because an id from a link must give the same key as the number. */
function keyOf<Payload>(payload: Payload, { per }: KeyedOptions<Payload>) {
  if (per === undefined || payload === undefined) return ''
  return String(typeof per === 'function' ? per(payload) : payload?.[per])
}

/** Keeps at most one run for each key. `whenBusy` decides between a running request and a new one. */
function* oneRunPerKey<Payload>(
  { type }: ActionKind<Payload>,
  worker: Worker<Payload>,
  options: KeyedOptions<Payload>,
  whenBusy: 'cancelRunning' | 'ignoreNew',
) {
  const tasks = new Map<string, Task>()
  while (true) {
    const action = yield* take<Action<Payload>>(type)
    const key = keyOf(action.payload, options)
    const previous = tasks.get(key)
    if (previous?.isRunning()) {
      if (whenBusy === 'ignoreNew') continue
      yield* cancel(previous)
    }
    tasks.set(key, yield* fork(() => runSafely(worker, action, options)))
  }
}

/** The usual way: a new dispatch cancels the run that is under way. */
export function* latest<Payload>(
  action: ActionKind<Payload>,
  worker: Worker<NoInfer<Payload>>,
  options: KeyedOptions<Payload> = {},
) {
  yield* fork(() => oneRunPerKey(action, worker, options, 'cancelRunning'))
}

/** A dispatch is ignored while a run is under way. */
export function* oneAtATime<Payload>(
  action: ActionKind<Payload>,
  worker: Worker<NoInfer<Payload>>,
  options: KeyedOptions<Payload> = {},
) {
  yield* fork(() => oneRunPerKey(action, worker, options, 'ignoreNew'))
}

/** Every dispatch starts a run, and none is cancelled. */
export function* every<Payload>(
  { type }: ActionKind<Payload>,
  worker: Worker<NoInfer<Payload>>,
  options: Options<Payload> = {},
) {
  yield* takeEvery(type, (action: Action<Payload>) => runSafely(worker, action, options))
}

/** Wraps a worker so that the given action cancels it. */
export const until = <Payload>({ type }: ActionKind, worker: Worker<Payload>) =>
  function* (payload: Payload) {
    const { result } = yield* race({ stop: take(type), result: call(worker, payload) })
    return result
  }

/** Wraps a worker for the signed-in user's data, so that a response after their sign-out is dropped. */
export const personal = <Payload>(worker: Worker<Payload>) => until(Actions.user.clear, worker)
