/*
 * Checks what `latest`, `oneAtATime` and `every` do with an action that arrives during a run, and
 * that a failed run does not end the listening. The table runs each flow in a small store whose
 * reducer logs the outcomes in order. The last test uses the app's own store.
 */
import { applyMiddleware, legacy_createStore as createStore } from 'redux'
import createSagaMiddleware from 'redux-saga'
import { call, put } from 'typed-redux-saga'
import { Actions } from '@/store/actions'
import { catalog, of } from '@/store/catalog'
import { startStore } from '@/testing/app'
import { refuse, settled } from '@/testing/backEnd'
import { every, latest, oneAtATime } from './workers'

interface Request {
  tag: string
  page: number
}

const { list } = catalog({ list: { fetch: of<Request>(), set: of<Request, { tag: string }>() } })

function* worker(request: Request) {
  // The wait keeps the run open while the test dispatches its remaining actions. Without it, no
  // runs would overlap.
  yield* call(() => Promise.resolve())
  if (request.page < 0) throw new Error('a bug')
  yield* put(list.set(request))
}

const options = { per: 'tag', failed: list.set } as const

test.each([
  ['a new request cancels the running one', () => latest(list.fetch, worker), 'a1 b1', ['b1']],
  ['by key, only the same key cancels', () => latest(list.fetch, worker, { per: 'tag' }), 'a1 b1 a2', ['b1', 'a2']],
  [
    'an exception ends its own run only',
    () => every(list.fetch, worker, { failed: list.set }),
    'a-1 b1',
    ['a failed', 'b1'],
  ],
  ['oneAtATime drops an action that arrives meanwhile', () => oneAtATime(list.fetch, worker), 'a1 a2', ['a1']],
  [
    'oneAtATime with a key drops only actions of the same key',
    () => oneAtATime(list.fetch, worker, options),
    'a1 b1 a2',
    ['a1', 'b1'],
  ],
])('%s, and the flow goes on listening', async (_, flow, requests, results) => {
  jest.spyOn(console, 'warn').mockImplementation()
  const workers = createSagaMiddleware()
  function record(seen: string[] = [], action: { type: string; payload?: Request; error?: boolean }) {
    if (action.type !== list.set.type) return seen
    return [...seen, `${action.payload?.tag}${action.error ? ' failed' : action.payload?.page}`]
  }
  const store = createStore(record, applyMiddleware(workers))
  workers.run(flow)

  // `a-1` becomes tag `a` and page -1, which makes the worker throw. The loop never waits, so the
  // later actions land while the first run is still open.
  for (const text of requests.split(' '))
    store.dispatch(list.fetch({ tag: text.charAt(0), page: Number(text.slice(1)) }))
  await settled()
  // Shows that the listener outlived the steps above: `z9` must follow, whatever was cancelled,
  // dropped or thrown.
  store.dispatch(list.fetch({ tag: 'z', page: 9 }))
  await settled()
  expect(store.getState()).toEqual([...results, 'z9'])
})

test('a failed request marks its list as failed, and is not reported as a bug', async () => {
  const warn = jest.spyOn(console, 'warn')
  const { state, dispatch } = await startStore()
  refuse('course/course_homepage')
  await dispatch(Actions.course.fetchCourse({}))
  expect(state().course.courseListPaging?.isError).toBe(true)
  expect(warn).not.toHaveBeenCalled()
})
