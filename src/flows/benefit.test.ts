/*
 * Tests how course discounts are sorted by time, and that free answers and discounted courses come
 * back as usable records. The requests go through a started store to the scripted back end.
 */
import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { script } from '@/testing/backEnd'

const { fetchFree, fetchCourseDiscount } = Actions.benefit

// The period includes its start and excludes its end: at 100 the discount already runs, at 200 it
// is in neither list.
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
  // `free.quotas` holds ids, so the record itself is looked up in `quotaDetail`.
  expect(entry(state().quotaDetail, benefit.free.quotas?.[0] ?? 0)?.isFree).toBe(true)
  expect(benefit.courseDiscount.courseInProgressList?.[0]?.isDiscount).toBe(true)
})
