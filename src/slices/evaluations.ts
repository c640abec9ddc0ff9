import type { Id } from '@/api/answers/common'
import type { EvaluationPage, EvaluationRow } from '@/api/answers/consultation'
import { Actions } from '@/store/actions'
import { merge } from '@/store/merge'
import { entry, mergeEntries, slice, type Keyed } from '@/store/slice'
import { append, arrived, fetching, isFullPage, replaceWith, troubled, type PageRequest } from './paging'

/** What is evaluated: an adviser, or else one consultation service. */
export interface Owner {
  masterId?: Id
  consultId?: Id
}

export type ListRequest = Owner & PageRequest
export type ListPage = ListRequest & { comments?: EvaluationPage }

export interface EvaluationList extends Omit<EvaluationPage, 'getCommentList'> {
  readonly commentsList?: readonly EvaluationRow[]
  readonly hasMore?: boolean
  readonly pageNo?: number
  readonly pageSize?: number
  readonly isFetching?: boolean
  readonly isError?: boolean
}

type Lists = Keyed<{ readonly refreshing: boolean }, EvaluationList>

const keyOf = ({ masterId, consultId }: Owner) => masterId || (consultId ?? '')

const change = (state: Lists, owner: Owner, patch: EvaluationList, refreshing = false) =>
  merge(mergeEntries(state, { [keyOf(owner)]: patch }), { refreshing })

export const commentsList = slice<Lists>({ refreshing: false }, (on) => [
  on(Actions.commentsList.fetchCommentList, (state, request) => change(state, request, fetching, request.refresh)),
  // A refresh or a first load replaces, a further page is appended. There is more after a full page, and after a failure.
  on(Actions.commentsList.setCommentList, {
    next: (state, { comments, pageNo, pageSize, refresh, showLoading, ...owner }) => {
      const { getCommentList: page, ...summary } = comments ?? {}
      const held = entry(state, keyOf(owner))?.commentsList
      return change(state, owner, {
        ...(page && { ...summary, commentsList: refresh || showLoading ? replaceWith(page) : append(held, page) }),
        hasMore: isFullPage(page, pageSize),
        pageNo,
        pageSize,
        ...arrived,
      })
    },
    // `refreshing` is shared by the lists: after a cancel it belongs to the newer request.
    throw: (state, failure) =>
      failure.cancelled
        ? change(state, failure, { isFetching: false }, state.refreshing)
        : change(state, failure, troubled),
  }),
])
