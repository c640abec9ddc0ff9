/*
 * Runs the activity list and detail requests against a fake back end and checks what the store
 * holds afterwards.
 */
import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import { answer } from '@/testing/backEnd'

const { fetchActivityList, fetchActivityDetail } = Actions.receive
const LIST = 'act/visitor_activity_list_for_app'

test('the activities page up to their total, and reset on a refresh', async () => {
  const { dispatch, state } = await startStore()
  // The request gives no page size, so the default of 5 applies: 12 activities make pages of 5, 5
  // and 2, and only the third ends the list.
  for (const pageNo of [1, 2, 3]) {
    await dispatch(fetchActivityList({ pageNo }))
    expect(state().receiveVisitors.hasMore).toBe(pageNo < 3)
  }
  expect(state().receiveVisitors.list).toHaveLength(12)

  // One row out of a total of 2 leaves more to load, and the length of 1 shows that the refresh
  // replaced the twelve old rows.
  answer(LIST, { list: [{ activityId: 1 }], total: 2 })
  await dispatch(fetchActivityList({ pageNo: 1, refreshing: true }))
  expect(state().receiveVisitors).toMatchObject({ list: { length: 1 }, hasMore: true, refreshing: false })
})

test('an activity keeps no field of the previous activity', async () => {
  const { dispatch, state } = await startStore()
  await dispatch(fetchActivityDetail({ activityId: '1' }))
  await dispatch(fetchActivityDetail({ activityId: 404 }))
  expect(state().receiveVisitors.detail).toMatchObject({ activityId: 1, title: '家庭财务健康体检' })

  answer('act/visitor_activity_detail_for_app', { detail: { activityId: 2, title: '没有海报' } })
  await dispatch(fetchActivityDetail({ activityId: 2 }))
  // toEqual, unlike toMatchObject, also fails on a field left over from activity 1.
  expect(state().receiveVisitors.detail).toEqual({ activityId: 2, title: '没有海报' })
})
