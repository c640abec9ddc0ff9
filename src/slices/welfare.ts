// The daily lottery (`welfare`), and what is free or reduced for a while (`benefit`).
import type { FreeContent, Lottery, Offer, Winning } from '@/api/answers/welfare'
import { Actions } from '@/store/actions'
import { deepMerge, merge } from '@/store/merge'
import { slice } from '@/store/slice'
import { append, fetchEnded, isFullPage, replaceWith, startRefresh, troubled, type PageRequest } from './paging'

export type RecordsRequest = PageRequest & { needClear?: boolean }

export type RecordsPage = RecordsRequest & { isLogin: boolean; userRecords?: readonly Winning[] }

export interface WelfareState extends Lottery {
  readonly refreshing: boolean
  readonly userRecords?: readonly Winning[]
  readonly pageNo?: number
  readonly hasMore?: boolean
  readonly isFetching?: boolean
  readonly isError?: boolean
}

/** A first page replaces, a further one is appended; a full page has more. A missing one keeps the records. */
function recordsAfter(held: WelfareState['userRecords'], page: RecordsPage) {
  const { isLogin, userRecords, refresh, showLoading, needClear } = page
  if (!isLogin) return { userRecords: [], hasMore: false }
  if (!userRecords) return { hasMore: false }
  return {
    userRecords: refresh || showLoading || needClear ? replaceWith(userRecords) : append(held, userRecords),
    hasMore: isFullPage(userRecords),
  }
}

const noLottery: WelfareState = { refreshing: false }

export const welfare = slice(noLottery, (on) => [
  on(Actions.welfare.setWelfare, deepMerge),
  on(Actions.welfare.fetchMyRecords, startRefresh),
  on(Actions.welfare.setMyRecords, {
    next: (state, page) =>
      merge(state, { ...recordsAfter(state.userRecords, page), pageNo: page.pageNo, isError: false, ...fetchEnded }),
    throw: (state) => merge(state, { ...troubled, refreshing: false }),
  }),
  on(Actions.user.clear, ({ userRecords, pageNo, hasMore, isError, ...lottery }) => ({ ...lottery, ...noLottery })),
])

export interface Free extends FreeContent {
  /** The ids of the free answers; their records are in `quotaDetail`. */
  readonly quotas?: readonly number[]
}

export interface Discounts {
  readonly courseInProgressList?: readonly Offer[]
  readonly courseWillBeginList?: readonly Offer[]
  /** The server's clock when it answered, in seconds. */
  readonly currentTime?: number
}

export interface BenefitState {
  readonly free: Free & { readonly refreshing?: boolean }
  readonly courseDiscount: Discounts & { readonly refreshing?: boolean }
}

const noBenefits: BenefitState = { free: {}, courseDiscount: {} }

export const benefit = slice(noBenefits, (on) => [
  on(Actions.benefit.fetchFree, (state, { refresh = false }) => deepMerge(state, { free: { refreshing: refresh } })),
  on(Actions.benefit.setFree, {
    next: (state, free) => deepMerge(state, { free: { ...free, refreshing: false } }),
    throw: (state) => deepMerge(state, { free: { refreshing: false } }),
  }),
  on(Actions.benefit.fetchCourseDiscount, (state, { refresh = false }) =>
    deepMerge(state, { courseDiscount: { refreshing: refresh } }),
  ),
  on(Actions.benefit.setCourseDiscount, {
    next: (state, discounts) => deepMerge(state, { courseDiscount: { ...discounts, refreshing: false } }),
    throw: (state) => deepMerge(state, { courseDiscount: { refreshing: false } }),
  }),
])
