/*
 * Checks the quick question path: choosing a category, matching an adviser to it, and showing the
 * result page. Each case also lets a request fail or come back with less, to show that callbacks
 * still get a value and that data of an earlier adviser does not remain.
 */
import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { answer, drop } from '@/testing/backEnd'

const { fetchFastQuotaCategory, getFastQuotaCategoryMasterId } = Actions.quickQuestion
const { fastQuotaResultPage } = Actions.questionResult

test('the categories reach the callback, which gets an empty list after a failure', async () => {
  const { state, dispatch } = await startStore()
  const callback = jest.fn()
  await dispatch(fetchFastQuotaCategory({ showLoading: true, callback }))
  expect(state().quickQuestion.quickQuestion.categoryList).toHaveLength(8)
  drop('tag/get_fast_quota_category')
  await dispatch(fetchFastQuotaCategory({ showLoading: true, callback }))
  expect(state().quickQuestion.quickQuestion).toMatchObject({ showLoading: false })
  // One call for each dispatch: 8 categories after the success, and an empty list after the
  // failure.
  expect(callback.mock.calls.map(([list]) => list.length)).toEqual([8, 0])
})

test('only the later of two categories is matched, and a failure matches nobody', async () => {
  const { dispatch } = await startStore({ as: 'client' })
  const callBack = jest.fn()
  const match = (categoryId: number) => getFastQuotaCategoryMasterId({ categoryId, callBack })
  // Both matches start together and the later one replaces the first, which never calls back.
  // Three matches therefore give two calls.
  await dispatch(match(1), match(4))
  drop('tag/get_fast_quota_category_master_id')
  await dispatch(match(1))
  expect(callBack.mock.calls).toEqual([['10003'], ['']])
})

test('a failed result page shows no earlier adviser, and leaves the follow state alone', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  const masterId = '20001'
  // The same action is sent twice, so the dropped response is the only difference between the two
  // loads.
  const fetch = fastQuotaResultPage({ masterId, categoryId: 1, showLoading: true })
  await dispatch(fetch)
  const { masterDetail, quotaList: [question] = [] } = state().questionResult
  expect(masterDetail?.masterId).toBe(masterId)
  // The questions of the result are also stored by id in quotaDetail, where this one can be found.
  expect(entry(state().quotaDetail, question?.quotaId ?? '')?.masterId).toBe(masterId)

  drop('quota/fast_quota_result_page')
  await dispatch(fetch)
  expect(state().questionResult.masterDetail).toBeUndefined()
  expect(state().questionResult).toMatchObject({
    masterId,
    isError: true,
    showLoading: false,
    isFollow: false,
    consultList: [],
    quotaList: [],
  })
  // The failed page resets its own isFollow to false, but a failure says nothing about whether the
  // adviser is followed, so the shared entry stays true.
  expect(state().followObject[masterId]?.isFollow).toBe(true)
})

test('an adviser without an introduction does not get the one of the last result', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  await dispatch(fastQuotaResultPage({ masterId: '20001' }))
  answer('quota/fast_quota_result_page', { masterDetail: { name: '何若兰' } })
  await dispatch(fastQuotaResultPage({ masterId: '20002' }))
  // The second answer holds a name only. Strict equality fails if any other field of adviser 20001
  // is merged into it.
  expect(state().questionResult.masterDetail).toEqual({ name: '何若兰' })
})
