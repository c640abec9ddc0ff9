import type { Id } from '@/api/answers/common'
import type { EvaluationPage, EvaluationRow } from '@/api/answers/consultation'
import { Actions } from '@/store/actions'
import { deepMerge } from '@/store/merge'
import { slice, type ById } from '@/store/slice'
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

/** What is evaluated: an adviser, or else one consultation service. */
export interface Owner {
  masterId?: Id
  consultId?: Id
}

export type ListRequest = Owner & PageRequest
export type ListPage = ListRequest & { comments?: EvaluationPage }

interface EvaluationList extends Omit<EvaluationPage, 'getCommentList'>, Paging {
  readonly commentsList?: readonly EvaluationRow[]
  readonly pageSize?: number
}

/** By `ownerKey`. */
type Lists = ById<EvaluationList>

export const ownerKey = ({ masterId, consultId }: Owner) => masterId || (consultId ?? '')

const withList = (state: Lists, owner: Owner, patch: EvaluationList) => deepMerge(state, { [ownerKey(owner)]: patch })

export const commentsList = slice<Lists>({}, (on) => [
  on(Actions.commentsList.fetchCommentList, (state, request) => withList(state, request, fetchStarted(request))),
  // A refresh or a first load replaces, a further page is appended. There is more after a full page.
  on(Actions.commentsList.setCommentList, {
    next: (state, { comments, pageNo, pageSize, refresh, showLoading, ...owner }) => {
      const { getCommentList: page, ...summary } = comments ?? {}
      const paging = { ...fetchSucceeded, hasMore: isFullPage(page, pageSize), pageNo, pageSize }
      // A response without a list says nothing about the rows, so they stay.
      if (!page) return withList(state, owner, paging)
      const stored = state[ownerKey(owner)]?.commentsList
      const isReload = refresh || showLoading
      const commentsList = isReload ? replaceWith(page) : append(stored, page)
      return withList(state, owner, { ...summary, ...paging, commentsList })
    },
    throw: (state, owner) => withList(state, owner, fetchFailed),
  }),
])
