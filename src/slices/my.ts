// The lists of the personal centre: the answers listened to, who is followed, and the coupons.
import type { CouponPage, FollowPage } from '@/api/answers/my'
import { Actions } from '@/store/actions'
import { merge } from '@/store/merge'
import { slice } from '@/store/slice'
import { ECouponState, type CouponState } from './coupons'
import { appendOnce, mergeById, pageAsked, pageEnded, replaceWith, type PageFlags } from './paging'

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

export type EavesdropResult = Reload & { data: Listened }
export type FollowResult = Reload & { data: FollowPage }
export type CouponResult = Reload & { data: CouponPage; state: CouponState }

type Flags = Required<PageFlags>

const noAnswers: Flags & Listened = pageEnded

/** A refresh of either kind replaces, a further page adds each id once. */
export const myEavesdrop = slice(noAnswers, (on) => [
  on(Actions.my.fetchMyEavesdrop, (state, request) => merge(state, pageAsked(request))),
  on(Actions.my.setMyEavesdrop, {
    next: (state, { data: { getFrontList: ids, total }, refresh, softRefresh }) => ({
      getFrontList: refresh || softRefresh ? replaceWith(ids) : appendOnce(state.getFrontList, ids),
      total,
      ...pageEnded,
    }),
    throw: (state) => merge(state, pageEnded),
  }),
  on(Actions.my.clearMyEavesdrop, () => noAnswers),
  on(Actions.user.clear, () => noAnswers),
])

const noFollows: Flags & FollowPage = pageEnded

/** A refresh of either kind replaces, a further page is merged by `uid`. */
export const myFollow = slice(noFollows, (on) => [
  on(Actions.my.fetchMyFollow, (state, request) => merge(state, pageAsked(request))),
  on(Actions.my.setMyFollow, {
    next: (state, { data, refresh, softRefresh }) => {
      const masters = refresh || softRefresh ? replaceWith(data.masters) : mergeById(state.masters, data.masters, 'uid')
      return merge(state, { ...data, masters, ...pageEnded })
    },
    throw: (state) => merge(state, pageEnded),
  }),
  on(Actions.my.clearMyFollow, () => noFollows),
  on(Actions.user.clear, () => noFollows),
])

export type CouponGroup = 'unUsed' | 'expired'

export const groupOf = ({ state }: { state: CouponState }): CouponGroup =>
  state === ECouponState.valid ? 'unUsed' : 'expired'

const noCoupons: Readonly<Record<CouponGroup, Flags & CouponPage>> = { unUsed: pageEnded, expired: pageEnded }

const withGroup = (state: typeof noCoupons, group: CouponGroup, change: Partial<Flags & CouponPage>) =>
  merge(state, { [group]: merge(state[group], change) })

/** A refresh of either kind replaces, a further page is merged by `couponSerialNo`. */
export const myCoupon = slice(noCoupons, (on) => [
  on(Actions.my.fetchMyCoupon, (state, request) => withGroup(state, groupOf(request), pageAsked(request))),
  on(Actions.my.setMyCoupon, {
    next: (state, result) => {
      const { data, refresh, softRefresh } = result
      const group = groupOf(result)
      const held: CouponPage = refresh || softRefresh ? {} : state[group]
      const userCouponList = mergeById(held.userCouponList, data.userCouponList, 'couponSerialNo')
      return merge(state, { [group]: { ...held, ...data, userCouponList, ...pageEnded } })
    },
    throw: (state, { group }) => withGroup(state, group, pageEnded),
  }),
  on(Actions.my.clearMyCoupon, () => noCoupons),
  on(Actions.user.clear, () => noCoupons),
])
