/*
 * Checks the client's own lists of eavesdropped questions, follows and coupons through the store,
 * from request to merged state. The tests script overlapping, repeated and empty answers to show
 * that paging neither duplicates nor loses rows. They also check what the lists share with other
 * parts of the state: question details, follow marks and the counts in the user state. Most of
 * them begin by loading the same three first pages.
 */
import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { answer, sentTo } from '@/testing/backEnd'

const { fetchMyEavesdrop, fetchMyFollow, fetchMyCoupon } = Actions.my

/**
 * These are plain action objects, so the tests can dispatch the same three again without building
 * them anew.
 */
const firstPages = [
  fetchMyEavesdrop({ pageNo: 1, softRefresh: true }),
  fetchMyFollow({ page: 1, softRefresh: true }),
  fetchMyCoupon({ pageNum: 1, state: 'VALID', softRefresh: true }),
]

test('an answer that slid onto the next page shows once', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  answer('quota/get_my_eavesdrop', { getFrontList: [{ quotaId: 5 }, { quotaId: 6 }], total: 3 })
  // Question 6 was the last row of page 1 and comes again as the first of page 2, as happens when
  // a new row pushes the others down between two requests.
  answer('quota/get_my_eavesdrop', { getFrontList: [{ quotaId: 6 }, { quotaId: 7, title: '问' }], total: 3 })
  await dispatch(fetchMyEavesdrop({ pageNo: 1, softRefresh: true, showLoading: false }))
  await dispatch(fetchMyEavesdrop({ pageNo: 2, isLoadMore: true }))
  // The list holds ids, while the rows themselves are kept in quotaDetail. The total of 3 is
  // reached by the distinct ids 5, 6 and 7, so hasMore is false although four rows arrived.
  expect(state().myEavesdrop).toMatchObject({ getFrontList: [5, 6, 7], total: 3, hasMore: false })
  expect(entry(state().quotaDetail, 7)?.title).toBe('问')
  // softRefresh and showLoading steer the client and are not sent, whereas isLoadMore does travel
  // with the request.
  expect(sentTo('quota/get_my_eavesdrop')).toEqual([{ pageNo: 1 }, { pageNo: 2, isLoadMore: true }])
})

test('a further page of follows updates the listed advisers, and marks all of them as followed', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  await dispatch(...firstPages)
  const uid = state().myFollow.masters?.[0]?.uid ?? ''
  // One row repeats an adviser from page 1 under a new name and the other is new. The list
  // therefore grows by one, to 11, and the known adviser is updated in place at index 0.
  answer('follow/my_follow', { masters: [{ uid, name: '新名字' }, { uid: '1' }], hasNext: false })
  await dispatch(fetchMyFollow({ page: 2, isLoadMore: true }))
  expect(state().myFollow).toMatchObject({ masters: { length: 11, 0: { name: '新名字' } }, hasNext: false })
  expect(state().followObject).toMatchObject({ [uid]: { isFollow: true }, 1: { isFollow: true } })
})

test('each state of coupon pages in its own group', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  await dispatch(...firstPages)
  // Page 2 is asked for twice on purpose: the repeat must leave the expired group at 12 rows. The
  // 5 unused coupons from the first pages must not change either.
  for (const pageNum of [1, 2, 2]) await dispatch(fetchMyCoupon({ pageNum, state: 'EXPIRE' }))
  expect(state().myCoupon).toMatchObject({
    unUsed: { userCouponList: { length: 5 } },
    expired: { userCouponList: { length: 12 }, total: 12 },
  })
})

test('a refresh that brings an empty data part keeps the rows', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  await dispatch(...firstPages)
  const { myFollow, myCoupon } = state()
  // These answers succeed but carry neither rows nor totals, so the state saved above has to
  // survive the refresh unchanged.
  answer('follow/my_follow', {})
  answer('coupon/get_user_coupon', {})
  await dispatch(
    fetchMyFollow({ page: 1, refresh: true }),
    fetchMyCoupon({ pageNum: 1, state: 'VALID', refresh: true }),
  )
  expect(state()).toMatchObject({ myFollow, myCoupon })
})

test('the lists are cleared on sign-out, also when the server ends the session', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  const lists = () => [state().myEavesdrop, state().myFollow, state().myCoupon]
  // Taken before anything is loaded, so the comparison at the end is with the initial state of the
  // three lists.
  const before = lists()
  await dispatch(...firstPages)
  await dispatch(Actions.user.clear())
  expect(lists()).toEqual(before)
})

test('the personal centre’s counts match the lists', async () => {
  const { state, dispatch } = await startStore({ as: 'expert' })
  await dispatch(...firstPages, Actions.course.addInMyCourse({ courseId: 104 }))
  // Dispatched after the lists and the added course have settled, so the counts are fetched from a
  // back end that already includes that course.
  await dispatch(Actions.user.my(), Actions.user.fetchUserCouponCount('ASK', 'VALID'))
  expect(state().user).toMatchObject({
    userMy: {
      eavesdropCount: state().myEavesdrop.total,
      couponCount: state().myCoupon.unUsed.total,
      courseCount: 13,
      course: { courseId: 303, lessonId: 30301 },
    },
    userCoupon: { ask: { valid: 2 } },
  })
})
