/*
 * Checks the types, covers and templates that the editor of custom products asks for. The tests
 * dispatch the actions in a started store and compare the callbacks with the state. Some hold or
 * drop the response for covers, and the search for templates runs on fake timers so that its pause
 * can be measured exactly.
 */
import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { settle, startStore } from '@/testing/app'
import { answer, drop, hold, sentTo } from '@/testing/backEnd'

const { shop } = Actions
const COVERS = 'shop/get_cover_list'

// Fake timers would otherwise stay on for the next test if one fails halfway.
afterEach(() => jest.useRealTimers())

// The index is the position in the loaded list, or -1 for an unknown type, whose callback gets
// undefined. The string `5` must find the numeric id. A type without other figures still gets one
// empty entry.
test.each([
  [1, 0, { subIndexArray: ['保障期限', '参考保费/年'], otherIndexArray: ['投保年龄'] }],
  ['5', 4, { subIndexArray: ['服务方式'], otherIndexArray: [''] }],
  [99, -1, undefined],
])('the type %s is chosen at once, with its figures', async (typeId, index, config) => {
  const { dispatch, store, state } = await startStore({ as: 'adviser' })
  const callback = jest.fn()
  await dispatch(shop.fetchProductTypeListForApp())
  // The store is used directly, without waiting, because the callback must have run by the time
  // this line is done.
  store.dispatch(shop.setCurrentProductConfig({ typeId, callback }))

  expect(callback.mock.calls).toMatchObject([[config]])
  expect(state().shop.selectProductConfig).toMatchObject({ ...config, index })
})

test.each([
  ['without a name', undefined, 1],
  ['for a name with its keyword', '稳健固收组合', 1],
  ['for no other name', '随便写写', 0],
])('the first cover is offered %s', async (_, productName, offers) => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  const callback = jest.fn()
  await dispatch(shop.fetchCoverList({ typeId: 3, productName, callback }))

  const first = entry(state().shop.coverMap, 3)?.list?.[0]?.cover
  // One offer makes this a single call with the first cover; zero offers make it an empty array,
  // so the callback must not have run.
  expect(callback.mock.calls).toEqual(Array(offers).fill([first]))
})

test('only a first fetch sets the default cover', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  answer(COVERS, { list: [{ coverId: 1, cover: 'first.png' }] })
  await dispatch(shop.fetchCoverList({ typeId: 1, isFirstFetch: true }))
  await dispatch(shop.fetchCoverList({ typeId: 2 }))
  expect(state().shop.coverMap.defaultCover).toBe('first.png')

  // An answer without a list must clear the old default on a first fetch, not leave `first.png` in
  // place.
  answer(COVERS, {})
  await dispatch(shop.fetchCoverList({ typeId: 2, isFirstFetch: true }))
  expect(state().shop.coverMap.defaultCover).toBeUndefined()
})

test('the default cover arrives although a cover for the name is requested meanwhile', async () => {
  const { dispatch } = await startStore({ as: 'adviser' })
  const callback = jest.fn()
  const release = hold(COVERS)
  // Only the first request has a callback, so its single call shows that the request with a name
  // did not cancel it.
  await dispatch(shop.fetchCoverList({ typeId: 3, callback }), shop.fetchCoverList({ typeId: 3, productName: '定投' }))
  await release()
  expect(callback).toHaveBeenCalledTimes(1)
})

test('covers stop loading when their request is cancelled or fails', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  const release = hold(COVERS)
  // The request for type 1 is still waiting when the one for type 2 cancels it. Its loading flag
  // must end all the same, and without an error, because a cancelled request has not failed.
  await dispatch(shop.fetchCoverList({ typeId: 1 }))
  drop(COVERS)
  await dispatch(shop.fetchCoverList({ typeId: 2 }))
  await release()

  expect(state().shop.coverMap).toMatchObject({
    1: { isFetching: false, refreshing: false, isError: false },
    2: { refreshing: false, isError: true },
  })
})

test('templates are looked for once the typing pauses, and only while the editor wants them', async () => {
  jest.useFakeTimers()
  const { dispatch, state } = await startStore({ as: 'adviser' })
  const successCallback = jest.fn()
  // Waits out the given pause after each text, then lets a request that has started finish.
  const type = async (keyword: string, pause: number, isWanted = true) => {
    await dispatch(shop.fetchTemplateList({ keyword, typeId: 3, successCallback, continueFunc: () => isWanted }))
    await jest.advanceTimersByTimeAsync(pause)
    await settle()
  }
  // 499 ms is just short of the pause, so the next text replaces this one. The second text waits
  // the full 500 ms and is sent. The third does too, but the editor no longer wants it.
  await type('定', 499)
  await type('定投', 500)
  await type('定投组', 500, false)

  expect(sentTo('shop/template_list')).toEqual([{ keyword: '定投', max: 5, typeId: 3 }])
  expect(successCallback.mock.calls).toEqual([[1]])
  expect(state().shop.templateList).toMatchObject([{ templateId: 1, typeId: 3, typeName: '基金' }])
})

test('recommended templates go to the caller with their type', async () => {
  const { dispatch } = await startStore({ as: 'adviser' })
  const callback = jest.fn()
  await dispatch(shop.fetchTemplateRecommend({ typeId: 4, callback }))

  // The type name must stand on the template itself, where the editor reads it.
  expect(callback.mock.calls).toMatchObject([[[{ typeName: '信托' }, { typeName: '信托' }]]])
})
