import type { Id } from '@/api/answers/common'
import type { Activity } from '@/api/answers/receive'
import { Actions } from '@/store/actions'
import { merge, rowsOf } from '@/store/merge'
import { slice } from '@/store/slice'
import { append, fetchFailed, fetchStarted, fetchSucceeded, replaceWith, type Paging } from './paging'

export interface ActivitiesRequest {
  readonly pageNo: number
  readonly pageSize?: number
  /** A pull to refresh. */
  readonly refreshing?: boolean
  /** A first load. */
  readonly showLoading?: boolean
}

export interface ActivitiesPage extends ActivitiesRequest {
  readonly pageSize: number
  readonly list?: readonly Activity[]
  readonly total: number
}

export interface ActivityRequest {
  readonly activityId: Id
  readonly showLoading?: boolean
}

export interface Refusal {
  readonly activityId: Id
  readonly text: string
}

export interface ActivityFailure {
  readonly activityId: Id
  /** Null when the request failed without a refusal. */
  readonly text: string | null
}

export interface ReceiveVisitorsState extends Paging {
  readonly list: readonly Activity[]
  readonly total: number
  /** The activity that was fetched last, which may not yet be the one that a screen has asked for. */
  readonly detail: Partial<Activity>
  /** The server's message when it has refused the last activity that was asked for, usually because that has ended. */
  readonly refusal?: Refusal
}

const initial: ReceiveVisitorsState = { total: 0, list: [], detail: {} }

export const receiveVisitors = slice(initial, (on) => [
  on(Actions.receive.fetchActivityList, (state, { refreshing }) => merge(state, fetchStarted({ refresh: refreshing }))),
  on(Actions.receive.setActivityList, {
    next: (state, { list: page, total, pageNo, pageSize, refreshing, showLoading }) => {
      const isReload = refreshing || showLoading
      const list = isReload ? replaceWith(page) : append(state.list, page)
      // Counts the rows received, so a short page does not end this list.
      const hasMore = pageSize * (pageNo - 1) + rowsOf(page).length < total
      return merge(state, { ...fetchSucceeded, list, hasMore, pageNo, total })
    },
    throw: (state) => merge(state, fetchFailed),
  }),
  on(Actions.receive.fetchActivityDetail, (state) => merge(state, { refusal: undefined })),
  on(Actions.receive.setActivityDetail, {
    next: (state, { detail }) => merge(state, { detail }),
    throw: (state, { activityId, text }) => (text === null ? state : merge(state, { refusal: { activityId, text } })),
  }),
])
