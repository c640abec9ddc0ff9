// The daily lottery.
import type { Lottery, Winning } from '@/api/answers/welfare'
import { Actions } from '@/store/actions'
import { deepMerge, merge } from '@/store/merge'
import { slice } from '@/store/slice'
import {
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  isFullPage,
  restartAtFirstPage,
  type PageRequest,
  type Paging,
} from './paging'

export type RecordsPage = PageRequest & { isLogin: boolean; userRecords?: readonly Winning[] }

interface WelfareState extends Lottery, Paging {
  /** What the user has won. The slice's own flags and page number are those of this list. */
  readonly userRecords?: readonly Winning[]
}

const initial: WelfareState = {}

export const welfare = slice(initial, (on) => [
  on(Actions.welfare.setWelfare, deepMerge),
  on(Actions.welfare.fetchMyRecords, (state, request) => merge(state, fetchStarted(request))),
  on(Actions.welfare.setMyRecords, {
    next: (state, { isLogin, userRecords: page, pageNo }) => {
      const paging = { ...fetchSucceeded, hasMore: isFullPage(page), pageNo }
      // The session may have ended since the last page.
      if (!isLogin) return merge(state, { ...paging, userRecords: [] })
      // A response without a list says nothing about the rows, so they stay.
      if (!page) return merge(state, paging)
      const userRecords = restartAtFirstPage(state.userRecords, page, pageNo)
      return merge(state, { ...paging, userRecords })
    },
    throw: (state) => merge(state, fetchFailed),
  }),
  // Only the prizes and the latest winners are the same for everybody.
  on(Actions.user.clear, ({ prizes, lastRecords }) => ({ ...initial, prizes, lastRecords })),
])
