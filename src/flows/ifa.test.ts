/*
 * Checks an adviser's shares, the posters and the count of new events through a started store. The
 * cases follow paging to its end, then look at what a failure, a refresh or a sign-out leaves
 * behind. Posters are kept by type, so one type's failure must not show in another.
 */
import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import { answer, drop, hold, sentTo } from '@/testing/backEnd'

const { fetchMyShare, fetchPosterList, fetchNewNum, clearNewNum } = Actions.ifa
/**
 * The state of both spinners once a load has ended, well or badly.
 */
const idle = { isFetching: false, refreshing: false }

test('the shares page until a short page, survive a failure, and reset on a refresh', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  for (const pageNo of [1, 2]) await dispatch(fetchMyShare({ pageNo }))
  drop('ifa/my_share')
  await dispatch(fetchMyShare({ refresh: true }))
  // The failed refresh leaves both pages and the page number in place, so paging can go on with
  // page 3.
  expect(state().ifa).toMatchObject({ ...idle, currentPage: 2, hasNext: true, shares: { length: 20 } })

  await dispatch(fetchMyShare({ pageNo: 3 }))
  // The third page brings 6 shares after two pages of 10, and being short it ends the list.
  expect(state().ifa).toMatchObject({ hasNext: false, shares: { length: 26 }, visitorTotal: 72 })

  await dispatch(fetchMyShare({ refresh: true }))
  expect(state().ifa).toMatchObject({ ...idle, currentPage: 1, hasNext: true, shares: { length: 10 } })
})

test('a first page without a count of leads says that there are none, and a further page keeps the count', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  answer('ifa/my_share', { clueNum: 3 })
  await dispatch(fetchMyShare())
  // No clueNum in the answer: on page 2 this means "unchanged", on a first page it means 0.
  answer('ifa/my_share', {})
  await dispatch(fetchMyShare({ pageNo: 2 }))
  expect(state().ifa.clueNum).toBe(3)

  answer('ifa/my_share', {})
  await dispatch(fetchMyShare({ refresh: true }))
  expect(state().ifa.clueNum).toBe(0)
})

test('a sign-out clears the shares, and a late response is dropped', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  // The state before any load, which the sign-out has to restore completely.
  const before = state().ifa
  await dispatch(fetchMyShare())
  const release = hold('ifa/my_share')
  await dispatch(fetchMyShare({ pageNo: 2 }))
  // The sign-out comes while page 2 is still held back. Its answer is released afterwards and must
  // not bring any shares back.
  await dispatch(Actions.user.clear())
  await release()

  expect(state().ifa).toEqual(before)
})

test('the types of poster load side by side, each with its own pages and failures', async () => {
  const { dispatch, state } = await startStore()
  const posterType = 'POSTER_TYPE_INVESTMENT'
  // Both types are requested at once, and neither may displace the other.
  await dispatch(
    fetchPosterList({ posterType, pageNo: 1, showLoading: true }),
    fetchPosterList({ posterType: 'POSTER_TYPE_CONGRATULATIONS', pageNo: 1, showLoading: true }),
  )
  // The failure hits one request only: the same page is asked for again below and arrives.
  drop('ifa/poster_list_for_app')
  await dispatch(fetchPosterList({ posterType, pageNo: 2 }))
  // After the failure the investment posters stay on page 1 with their 30 entries, and isError is
  // set for that type alone.
  expect(state().ifa.posterObj).toMatchObject({
    [posterType]: { ...idle, pageNo: 1, hasMore: true, isError: true, list: { length: 30 } },
    POSTER_TYPE_CONGRATULATIONS: { ...idle, hasMore: false, isError: false, list: { length: 8 } },
  })

  await dispatch(fetchPosterList({ posterType, pageNo: 2 }))
  expect(sentTo('ifa/poster_list_for_app').at(-1)).toEqual({ posterType, pageNo: 2, pageSize: 30 })
  // The 6 posters of page 2 join the 30 of page 1; a page shorter than 30 ends the list.
  expect(state().ifa.posterObj[posterType]).toMatchObject({ hasMore: false, list: { length: 36 } })
})

// The count is 6 after the first fetch. A failed clearing keeps it, since the events are still
// unread on the server, whereas a failed fetch falls back to 0.
test.each([
  ['is 0 once it is cleared', () => {}, clearNewNum(), 0],
  ['stays when the clearing fails', () => drop('ifa/clear_new_num'), clearNewNum(), 6],
  ['is 0 when it cannot be fetched', () => drop('ifa/new_num'), fetchNewNum(), 0],
  ['is 0 when the server gives none', () => answer('ifa/new_num', {}), fetchNewNum(), 0],
])('the count of new events %s', async (_, prepare, action, num) => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  await dispatch(fetchNewNum())
  prepare()
  await dispatch(action)

  expect(state().ifa.num).toBe(num)
})
