import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { answer, drop, script } from '@/testing/backEnd'

const { fetchWelfare, fetchMyRecords } = Actions.welfare
const { fetchFree, fetchCourseDiscount } = Actions.benefit

const RECORDS = 'act/user_winning_records'

test.each([
  ['a short page ends them', () => {}, { pageNo: 2 }, 13, { hasMore: false }],
  ['`needClear` starts them anew', () => {}, { pageNo: 1, needClear: true }, 10, { hasMore: true }],
  ['a missing page ends and keeps them', () => answer(RECORDS, {}), { pageNo: 2 }, 10, { hasMore: false }],
  ['a lost refresh keeps them', () => drop(RECORDS), { pageNo: 1, refresh: true }, 10, { isError: true }],
])('my winnings: %s', async (_, arrange, request, length, flags) => {
  const { state, dispatch } = await startStore({ as: 'client' })
  await dispatch(fetchMyRecords({ pageNo: 1, showLoading: true }))
  arrange()
  await dispatch(fetchMyRecords(request))
  expect(state().welfare).toMatchObject({ userRecords: { length }, refreshing: false, ...flags })
})

test('a sign-out clears the winnings and keeps the prizes', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  await dispatch(fetchWelfare({}), fetchMyRecords({ pageNo: 1 }))
  await dispatch(Actions.user.clear())
  expect(state().welfare.userRecords).toBeUndefined()
  expect(state().welfare.prizes).toHaveLength(8)
})

test.each([
  [99, 0, 1],
  [100, 1, 0],
  [199, 1, 0],
  [200, 0, 0],
])('at %i, of a discount from 100 to 200, %i runs and %i is to come', async (time, running, upcoming) => {
  const { state, dispatch } = await startStore()
  const courses = [{ courseId: 1, discountStartTime: 100, discountEndTime: 200 }]
  script('recommend/time_limit_discount', { body: { code: 0, time, data: { courses } } })
  await dispatch(fetchCourseDiscount({}))
  expect(state().benefit.courseDiscount).toMatchObject({
    courseInProgressList: { length: running },
    courseWillBeginList: { length: upcoming },
    currentTime: time,
  })
})

test('the free answers are shared records', async () => {
  const { state, dispatch } = await startStore()
  await dispatch(fetchFree({}), fetchCourseDiscount({}))
  const { benefit } = state()
  expect(entry(state().quotaDetail, benefit.free.quotas?.[0] ?? 0)?.isFree).toBe(true)
  expect(benefit.courseDiscount.courseInProgressList?.[0]?.isDiscount).toBe(true)
})
