// The daily lottery (`welfare`), and what is free or reduced for a while (`benefit`).
import type { FreeContent, Lottery, Offer, Winning } from '@/api/answers/welfare'
import { Actions } from '@/store/actions'
import { deepMerge, merge } from '@/store/merge'
import { slice } from '@/store/slice'
import {
  append,
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  isFullPage,
  replaceWith,
  type PageRequest,
  type Paging,
} from './paging'

export type RecordsRequest = PageRequest & { needClear?: boolean }

export type RecordsPage = RecordsRequest & { isLogin: boolean; userRecords?: readonly Winning[] }

interface WelfareState extends Lottery, Paging {
  /** The slice's own flags and page number are those of this list. */
  readonly userRecords?: readonly Winning[]
}

const noRecords = { ...fetchSucceeded, isFetched: false, userRecords: undefined, pageNo: undefined, hasMore: false }

export const welfare = slice<WelfareState>({}, (on) => [
  on(Actions.welfare.setWelfare, deepMerge),
  on(Actions.welfare.fetchMyRecords, (state, request) => merge(state, fetchStarted(request))),
  on(Actions.welfare.setMyRecords, {
    next: (state, { isLogin, userRecords: page, pageNo, refresh, showLoading, needClear }) => {
      if (!isLogin) return merge(state, { ...fetchSucceeded, userRecords: [], hasMore: false, pageNo })
      if (!page) return merge(state, { ...fetchSucceeded, hasMore: false, pageNo })
      const isReload = refresh || showLoading || needClear
      const userRecords = isReload ? replaceWith(page) : append(state.userRecords, page)
      return merge(state, { ...fetchSucceeded, userRecords, hasMore: isFullPage(page), pageNo })
    },
    throw: (state) => merge(state, fetchFailed),
  }),
  on(Actions.user.clear, (state) => merge(state, { ...noRecords, availableNumber: undefined })),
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

interface BenefitState {
  readonly free: Free & Paging
  readonly courseDiscount: Discounts & Paging
}

const noBenefits: BenefitState = { free: {}, courseDiscount: {} }

export const benefit = slice(noBenefits, (on) => [
  on(Actions.benefit.fetchFree, (state, request) => deepMerge(state, { free: fetchStarted(request) })),
  on(Actions.benefit.setFree, {
    next: (state, free) => deepMerge(state, { free: { ...free, ...fetchSucceeded } }),
    throw: (state) => deepMerge(state, { free: fetchFailed }),
  }),
  on(Actions.benefit.fetchCourseDiscount, (state, request) =>
    deepMerge(state, { courseDiscount: fetchStarted(request) }),
  ),
  on(Actions.benefit.setCourseDiscount, {
    next: (state, discounts) => deepMerge(state, { courseDiscount: { ...discounts, ...fetchSucceeded } }),
    throw: (state) => deepMerge(state, { courseDiscount: fetchFailed }),
  }),
])
