// How a flow starts its workers. Each run stands alone: an exception ends that run, and the flow goes on listening.
import type { Task } from 'redux-saga'
import { call, cancel, fork, put, race, select, take, takeEvery, takeLeading } from 'typed-redux-saga'
import type { RootState } from '@/slices'
import { Actions } from '@/store/actions'
import { failed, type Action, type ActionKind } from '@/store/catalog'
import { trackRun } from '@/store/dispatchAndWait'

type Worker<Payload> = (payload: Payload) => unknown

interface Options<Payload, Key, About> {
  /** Which of the slice's lists a request is for: the payload's member that tells, or a function that does. */
  list?: Key | ((payload: Payload) => About)
  /** The set action whose error form ends the list's flags when a run ends without having done so. */
  failed?: (failure: Error & NoInfer<About>) => Action
}

type Member<Payload> = keyof NonNullable<Payload>

/** Reads from the store: `yield* read((state) => state.user.uid)`. */
export function* read<Value>(selector: (state: RootState) => Value) {
  return (yield* select(selector)) as Value
}

/** Takes a step, and gives whether it ended without an exception. */
function* attempt(step: () => unknown) {
  try {
    yield* call(step)
    return true
  } catch (error) {
    if (__DEV__) console.warn(error)
    return false
  }
}

function runner<Payload, Key extends Member<Payload>, About extends object>(
  worker: Worker<Payload>,
  { list, failed: setAction }: Options<Payload, Key, About>,
) {
  function listOf(payload: Payload) {
    if (typeof list === 'function') return list(payload)
    return (list === undefined ? {} : { [list]: payload?.[list] }) as About
  }

  function* endFlags(payload: Payload, why?: { cancelled: true }) {
    if (setAction) yield* put(setAction(failed({ ...listOf(payload), ...why })))
  }

  return {
    *run(action: Action<Payload>) {
      const { payload } = action
      const reportEnd = trackRun(action)
      let result: unknown
      try {
        result = yield* call(() => worker(payload))
      } catch (error) {
        if (__DEV__) console.warn(error)
        yield* attempt(() => endFlags(payload))
      } finally {
        reportEnd(result === true)
      }
    },
    *overtake(earlier: Payload, newer: Payload) {
      // Compared as texts: an id from a link names the same list as the number.
      const [was, is] = [earlier, newer].map((payload) => Object.values(listOf(payload)).join('/'))
      if (was !== is) yield* endFlags(earlier, { cancelled: true })
    },
  }
}

/**
 * A newer dispatch cancels the run that is under way. With `per`, only one with the same value of that member does.
 * A run that is cancelled for another list's sake ends its own list's flags; in the same list they now belong to the
 * newer run.
 */
export function* latest<
  Payload,
  Key extends Member<Payload> = never,
  About extends object = Pick<NonNullable<Payload>, Key>,
>(
  { type }: ActionKind<Payload>,
  worker: Worker<NoInfer<Payload>>,
  { per, ...options }: Options<NoInfer<Payload>, Key, About> & { per?: Member<NoInfer<Payload>> } = {},
) {
  const { run, overtake } = runner(worker, options)
  const runs = new Map<string, { task: Task; payload: Payload }>()

  yield* fork(function* () {
    while (true) {
      const action = yield* take<Action<Payload>>(type)
      const lane = per === undefined ? '' : String(action.payload?.[per])
      const earlier = runs.get(lane)
      if (earlier?.task.isRunning()) {
        yield* cancel(earlier.task)
        yield* fork(attempt, () => overtake(earlier.payload, action.payload))
      }
      runs.set(lane, { task: yield* fork(run, action), payload: action.payload })
    }
  })
}

/** Every dispatch gets a run of its own. */
export function* every<
  Payload,
  Key extends Member<Payload> = never,
  About extends object = Pick<NonNullable<Payload>, Key>,
>(
  { type }: ActionKind<Payload>,
  worker: Worker<NoInfer<Payload>>,
  options: Options<NoInfer<Payload>, Key, About> = {},
) {
  yield* takeEvery(type, runner(worker, options).run)
}

/** A dispatch that comes while a run is under way is dropped. */
export function* oneAtATime<
  Payload,
  Key extends Member<Payload> = never,
  About extends object = Pick<NonNullable<Payload>, Key>,
>(
  { type }: ActionKind<Payload>,
  worker: Worker<NoInfer<Payload>>,
  options: Options<NoInfer<Payload>, Key, About> = {},
) {
  yield* takeLeading(type, runner(worker, options).run)
}

/** A worker whose run the action calls off. */
export const until = <Payload>({ type }: ActionKind, worker: Worker<Payload>) =>
  function* (payload: Payload) {
    const { result } = yield* race({ stop: take(type), result: call(worker, payload) })
    return result
  }

/** A worker that fetches what belongs to the signed-in person: an answer that comes after they have left is dropped. */
export const personal = <Payload>(worker: Worker<Payload>) => until(Actions.user.clear, worker)
