// The lists of the personal centre: the answers listened to, who is followed, and the coupons.
import type { CouponPage, FollowPage } from '@/api/answers/my'
import { Actions } from '@/store/actions'
import { isEmpty, merge } from '@/store/merge'
import { slice } from '@/store/slice'
import { ECouponState, type CouponState } from './coupons'
import {
  appendOnce,
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  hasFewerRows,
  mergeById,
  replaceWith,
  type Paging,
} from './paging'

interface Reload {
  refresh?: boolean
  /** A first page that replaces the list without the spinner. */
  softRefresh?: boolean
}

type Request = Reload & { pageSize?: number; showLoading?: boolean; isLoadMore?: boolean }

export type EavesdropRequest = Request & { pageNo: number }
export type FollowRequest = Request & { page: number }
export type CouponRequest = Request & { pageNum: number; state: CouponState }

interface Listened {
  /** The ids of the answers; their records are in `quotaDetail`. */
  readonly getFrontList?: readonly number[]
  readonly total?: number
}

export type EavesdropResult = Reload & { data: Listened; pageNo: number }
export type FollowResult = Reload & { data: FollowPage; pageNo: number }
export type CouponResult = Reload & { data: CouponPage; state: CouponState; pageNo: number }

const noAnswers: Paging & Listened = {}

/** A refresh of either kind replaces, a further page adds each id once. */
export const myEavesdrop = slice(noAnswers, (on) => [
  on(Actions.my.fetchMyEavesdrop, (state, request) => merge(state, fetchStarted(request))),
  on(Actions.my.setMyEavesdrop, {
    next: (state, { data: { getFrontList: ids, total }, pageNo, refresh, softRefresh }) => {
      const isReload = refresh || softRefresh
      const getFrontList = isReload ? replaceWith(ids) : appendOnce(state.getFrontList, ids)
      const hasMore = hasFewerRows(getFrontList, total, ids)
      return { ...fetchSucceeded, getFrontList, total, pageNo, hasMore }
    },
    throw: (state) => merge(state, fetchFailed),
  }),
  on(Actions.my.clearMyEavesdrop, () => noAnswers),
  on(Actions.user.clear, () => noAnswers),
])

const noFollows: Paging & FollowPage = {}

/** A refresh of either kind replaces, a further page is merged by `uid`. */
export const myFollow = slice(noFollows, (on) => [
  on(Actions.my.fetchMyFollow, (state, request) => merge(state, fetchStarted(request))),
  on(Actions.my.setMyFollow, {
    next: (state, { data, pageNo, refresh, softRefresh }) => {
      // A response without any member says nothing about the list, so the rows stay.
      if (isEmpty(data)) return merge(state, fetchSucceeded)
      const isReload = refresh || softRefresh
      const masters = isReload ? replaceWith(data.masters) : mergeById(state.masters, data.masters, 'uid')
      const hasMore = Boolean(data.hasNext)
      return merge(state, { ...data, ...fetchSucceeded, masters, pageNo, hasMore })
    },
    throw: (state) => merge(state, fetchFailed),
  }),
  on(Actions.my.clearMyFollow, () => noFollows),
  on(Actions.user.clear, () => noFollows),
])

type CouponGroup = 'unUsed' | 'expired'

export const groupOf = ({ state }: { state: CouponState }): CouponGroup =>
  state === ECouponState.valid ? 'unUsed' : 'expired'

const noCoupons: Readonly<Record<CouponGroup, Paging & CouponPage>> = { unUsed: {}, expired: {} }

const withGroup = (state: typeof noCoupons, group: CouponGroup, change: Partial<Paging & CouponPage>) =>
  merge(state, { [group]: merge(state[group], change) })

/** A refresh of either kind replaces, a further page is merged by `couponSerialNo`. */
export const myCoupon = slice(noCoupons, (on) => [
  on(Actions.my.fetchMyCoupon, (state, request) => withGroup(state, groupOf(request), fetchStarted(request))),
  on(Actions.my.setMyCoupon, {
    next: (state, result) => {
      const { data, pageNo, refresh, softRefresh } = result
      const group = groupOf(result)
      if (isEmpty(data)) return withGroup(state, group, fetchSucceeded)
      const isReload = refresh || softRefresh
      const stored: CouponPage = isReload ? {} : state[group]
      const userCouponList = mergeById(stored.userCouponList, data.userCouponList, 'couponSerialNo')
      const hasMore = hasFewerRows(userCouponList, data.total, data.userCouponList)
      const coupons = { ...stored, ...data, ...fetchSucceeded, userCouponList, pageNo, hasMore }
      return { ...state, [group]: coupons }
    },
    throw: (state, request) => withGroup(state, groupOf(request), fetchFailed),
  }),
  on(Actions.my.clearMyCoupon, () => noCoupons),
  on(Actions.user.clear, () => noCoupons),
])
