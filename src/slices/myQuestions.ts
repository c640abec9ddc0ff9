/*
 * Holds the user's question orders, split into answered and unanswered, the consultation orders
 * under one filter, and the details and comment tags that belong to them. Paging is delegated to
 * the helpers for cursor lists: a request goes through `requested`, its page through `withPage`
 * and its failure through `withError`. The question lists add a `total`, which those helpers do
 * not know, so the cases here carry it themselves. Deletions and a changed consultation are
 * applied to the stored rows without a new request.
 */
import type { TagGroup } from '@/api/answers/consultation'
import type {
  ConsultationOrder,
  ConsultationOrderDetail,
  QuestionOrder,
  QuestionOrderDetail,
} from '@/api/answers/order'
import { Actions } from '@/store/actions'
import { merge } from '@/store/merge'
import { slice } from '@/store/slice'
import {
  emptyList,
  requested,
  withError,
  withoutOrder,
  withPage,
  withUpdatedOrder,
  type CursorList,
  type CursorPage,
  type CursorRequest,
} from './orders'

/**
 * The values are also the keys of the two lists in the state, so an action's `queryType` selects
 * its list directly.
 */
export type QueryType = 'answered' | 'unanswered'

export interface QuestionsRequest extends CursorRequest {
  readonly queryType: QueryType
}

export interface QuestionsPage extends CursorPage<QuestionOrder> {
  readonly queryType: QueryType
  readonly total?: number
}

export interface ConsultationsRequest extends CursorRequest {
  /** The filter: 0 all, 1 to be served, 2 to be confirmed, 3 finished, 4 cancelled. */
  readonly type: number
}

export type ConsultationsPage = CursorPage<ConsultationOrder> & Pick<ConsultationsRequest, 'type'>

export interface CommentTags {
  readonly tag?: readonly TagGroup[]
}

interface QuestionList extends CursorList<QuestionOrder> {
  /** Absent from the start of a request until its page arrives. */
  readonly total?: number
}

interface MyQuestionsState extends Readonly<Record<QueryType, QuestionList>> {
  /** Belongs to the filter that was requested last. */
  readonly consultList: CursorList<ConsultationOrder>
  readonly questionDetail: QuestionOrderDetail
  readonly consultDetail: ConsultationOrderDetail
  readonly commentTags: CommentTags
}

const initial: MyQuestionsState = {
  answered: emptyList,
  unanswered: emptyList,
  consultList: emptyList,
  questionDetail: {},
  consultDetail: {},
  commentTags: {},
}

/** When an order changes, for example by an evaluation on its detail screen, its card in the list is updated too. */
function withProgress(list: MyQuestionsState['consultList'], detail: ConsultationOrderDetail) {
  // Without the order or its state there is nothing to copy, and the list is returned as it is.
  const { orderDetail, consultState, state, prompt, step, stepMap } = detail
  if (!orderDetail || !consultState) return list
  // The order is matched by id, as a string or a number. If the list does not contain it, the same
  // list comes back.
  return withUpdatedOrder(list, orderDetail.orderId, { consultState, state, prompt, step, stepMap })
}

export const myQuestions = slice(initial, (on) => [
  on(Actions.myQuestions.fetchMyQuestions, (state, { queryType, status }) => {
    // `requested` copies the members of the list it is given, so `total` has to be taken out first
    // to be absent during a refresh or a next page.
    const { total, ...list } = state[queryType]
    // Without a `status` this counts as a first load and empties the list.
    return merge(state, { [queryType]: requested(list, status) })
  }),
  on(Actions.myQuestions.setMyQuestions, {
    next: (state, { queryType, total, ...page }) => {
      const list = withPage(state[queryType], page)
      // `withPage` builds a new record without `total`, so it is added here. A page that brings
      // none leaves it undefined instead of restoring the earlier number.
      return { ...state, [queryType]: { ...list, total } }
    },
    throw: (state, { queryType }) => merge(state, { [queryType]: withError(state[queryType]) }),
  }),
  on(Actions.myQuestions.deleteQuestionByOrderId, (state, { orderId }) => {
    const list = withoutOrder(state.unanswered, orderId)
    // `withoutOrder` returns the very same list when the order is not in it. Without this check
    // the total would drop although no row was removed.
    if (list === state.unanswered) return state
    // A total of 3 becomes 2, while 0 and an absent total stay as they are, so it never turns
    // negative or NaN from here.
    const total = list.total && list.total - 1
    return { ...state, unanswered: { ...list, total } }
  }),
  on(Actions.myQuestions.setMyQuestionsDetail, (state, { questionDetail }) => merge(state, { questionDetail })),

  on(Actions.myQuestions.fetchMyConsult, (state, { status }) =>
    merge(state, { consultList: requested(state.consultList, status) }),
  ),
  on(Actions.myQuestions.setMyConsult, {
    next: (state, page) => merge(state, { consultList: withPage(state.consultList, page) }),
    throw: (state) => merge(state, { consultList: withError(state.consultList) }),
  }),
  on(Actions.myQuestions.deleteConsultByOrderId, (state, { orderId }) =>
    merge(state, { consultList: withoutOrder(state.consultList, orderId) }),
  ),
  on(Actions.myQuestions.setMyConsultDetail, (state, { consultDetail }) => {
    // The card and the detail change in one action, so no state in between shows them with
    // different progress.
    const consultList = withProgress(state.consultList, consultDetail)
    return merge(state, { consultDetail, consultList })
  }),
  on(Actions.myQuestions.setCommentTags, (state, { tags }) => merge(state, { commentTags: tags })),

  // The consultations and an order's detail may be on screens that are still open.
  on(Actions.myQuestions.clearData, (state) => merge(state, { answered: emptyList, unanswered: emptyList })),
  on(Actions.user.clear, () => initial),
])
