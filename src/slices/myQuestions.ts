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
  indexOfOrder,
  requested,
  withError,
  withoutOrder,
  withPage,
  type CursorList,
  type CursorPage,
  type CursorRequest,
} from './orders'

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
  const { orderDetail, consultState, state, prompt, step, stepMap } = detail
  const index = indexOfOrder(list, orderDetail?.orderId ?? '')
  if (index < 0 || !consultState) return list
  const progress = { consultState, state, prompt, step, stepMap }
  return {
    ...list,
    dataList: list.dataList.map((order, position) => (position === index ? merge(order, progress) : order)),
  }
}

export const myQuestions = slice(initial, (on) => [
  on(Actions.myQuestions.fetchMyQuestions, (state, { queryType, status }) => {
    const { total, ...list } = state[queryType]
    return merge(state, { [queryType]: requested(list, status) })
  }),
  on(Actions.myQuestions.setMyQuestions, {
    next: (state, { queryType, total, ...page }) =>
      merge(state, { [queryType]: { ...withPage(state[queryType], page), total } }),
    throw: (state, { queryType }) => merge(state, { [queryType]: withError(state[queryType]) }),
  }),
  on(Actions.myQuestions.deleteQuestionByOrderId, (state, { orderId }) => {
    const rest = withoutOrder(state.unanswered, orderId)
    if (rest === state.unanswered) return state
    return merge(state, { unanswered: { ...rest, total: rest.total && rest.total - 1 } })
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
  on(Actions.myQuestions.setMyConsultDetail, (state, { consultDetail }) =>
    merge(state, { consultDetail, consultList: withProgress(state.consultList, consultDetail) }),
  ),
  on(Actions.myQuestions.setCommentTags, (state, { tags }) => merge(state, { commentTags: tags })),

  // The consultations and an order's detail may be on screens that are still open.
  on(Actions.myQuestions.clearData, (state) => merge(state, { answered: emptyList, unanswered: emptyList })),
  on(Actions.user.clear, () => initial),
])
