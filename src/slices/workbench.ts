/*
 * Reduces an adviser's work to state: lists of questions and consultations, one open detail of
 * each kind, a buyer's earlier questions, and two records keyed by order id. For lists, details
 * and history, a fetch action prepares the state, and the matching set action stores the response
 * or, in its error form, the failure. The four lists share their handlers, because `queryType` is
 * both what an action carries and the name of the state member to change. The two details share
 * `refreshing`. Signing out returns all three slices to their initial values.
 */
import type { Id } from '@/api/answers/common'
import type {
  BuyerProfile,
  ConsultationOrder,
  ConsultationOrderDetail,
  Order,
  QuestionOrder,
  QuestionOrderDetail,
  WorkbenchExtras,
} from '@/api/answers/order'
import { Actions } from '@/store/actions'
import { deepMerge, merge } from '@/store/merge'
import { slice, type ById } from '@/store/slice'
import { addToCount } from './counts'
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
  type OrderRequest,
} from './orders'
import { appendOnce, endRefresh, fetchFailed, fetchStarted, fetchSucceeded, type Paging } from './paging'

/** The adviser's lists: questions and consultations, each waiting or done with. */
export const QUERY_TYPE = {
  ANSWER_TODO: 'answerTodo',
  SERVE_TODO: 'serveTodo',
  ANSWER_RECORD: 'answerRecord',
  SERVE_RECORD: 'serveRecord',
} as const

/**
 * Each value is also a member name in `WorkbenchState`. A new one that starts with `answer` or
 * `serve` becomes a required member there, so `initial` does not compile until it has that list.
 */
export type QueryType = (typeof QUERY_TYPE)[keyof typeof QUERY_TYPE]
/**
 * Selected by the ending, so it covers `answerTodo` and `serveTodo`. The two record lists have no
 * count.
 */
export type TodoType = Extract<QueryType, `${string}Todo`>
/**
 * A count is absent while it is being fetched without `refresh`, which is not the same as 0.
 */
export type TodoSize = { readonly [Type in TodoType]?: number }

export interface AnswerListRequest extends CursorRequest {
  readonly queryType: Extract<QueryType, `answer${string}`>
}

export interface ServeListRequest extends CursorRequest {
  readonly queryType: Extract<QueryType, `serve${string}`>
}

export interface ListPage extends CursorPage<Order>, WorkbenchExtras {
  readonly queryType: QueryType
}

export interface ListedOrder {
  readonly queryType: QueryType
  readonly orderId: Id
}

export interface OrderUpdate extends ListedOrder {
  /**
   * May hold members of either row type, since one action serves both kinds of list. The compiler
   * does not check that they fit the list in `queryType`.
   */
  readonly updateData: Partial<QuestionOrder & ConsultationOrder>
}

export interface DetailRequest extends OrderRequest {
  readonly refresh?: boolean
}

export interface HistoryRequest {
  readonly orderId: Id
  readonly lastId?: string
  readonly pageSize?: number
  readonly showLoading?: boolean
  readonly refresh?: boolean
  /** Reloads like `refresh`, without the refresh indicator. */
  readonly softRefresh?: boolean
  readonly isLoadMore?: boolean
}

/**
 * The set action has to repeat these flags of its request, because its handler decides by them
 * whether the stored rows are extended or dropped.
 */
export type HistoryStart = Pick<HistoryRequest, 'refresh' | 'softRefresh'>

export interface HistoryPage extends HistoryStart {
  readonly data: Pick<History, 'list' | 'lastId' | 'hasMore'>
}

/** The earlier questions of an order's buyer. The questions themselves are in `quotaDetail`. */
interface History extends Paging {
  readonly list?: readonly number[]
  readonly lastId?: string
}

type OrderList<Row> = CursorList<Row> & WorkbenchExtras

interface WorkbenchState
  extends
    Readonly<Record<AnswerListRequest['queryType'], OrderList<QuestionOrder>>>,
    Readonly<Record<ServeListRequest['queryType'], OrderList<ConsultationOrder>>> {
  /** Shared by the two details. */
  readonly refreshing: boolean
  readonly todoSize: TodoSize
  /**
   * An empty object stands for a detail that has not arrived yet.
   */
  readonly answerDetail: QuestionOrderDetail
  readonly serveDetail: ConsultationOrderDetail
  readonly qaHistory: History
}

/**
 * Also the state after a sign-out, so handlers must copy it and never write to it.
 */
const initial: WorkbenchState = {
  refreshing: false,
  todoSize: { answerTodo: 0, serveTodo: 0 },
  answerTodo: emptyList,
  serveTodo: { ...emptyList, masterDetail: {}, banner: {} },
  answerRecord: emptyList,
  serveRecord: emptyList,
  answerDetail: {},
  serveDetail: {},
  qaHistory: {},
}

/**
 * Replaces just the requested list: for `answerTodo` the patch has that single key, and the other
 * three lists keep their references.
 */
const startList = (state: WorkbenchState, { queryType, status }: AnswerListRequest | ServeListRequest) =>
  merge(state, { [queryType]: requested(state[queryType], status) })

/**
 * `merge` swaps a whole member, so its patches must hold the complete list, detail or history.
 * `deepMerge` serves where the neighbours have to stay: subtracting from `answerTodo` leaves the
 * count of `serveTodo` as it is.
 */
export const masterHandler = slice(initial, (on) => [
  // A refresh shows the old counts until the new ones arrive.
  on(Actions.masterHandler.fetchTodoSize, (state, { refresh } = {}) => (refresh ? state : { ...state, todoSize: {} })),
  on(Actions.masterHandler.setTodoSize, (state, todoSize) => merge(state, { todoSize })),
  on(Actions.masterHandler.subtractTodoSize, (state, { queryType }) =>
    deepMerge(state, { todoSize: { [queryType]: addToCount(state.todoSize[queryType], -1) } }),
  ),

  on(Actions.masterHandler.fetchAnswerList, startList),
  on(Actions.masterHandler.fetchServeList, startList),
  on(Actions.masterHandler.setList, {
    // The extras are split off so that `withPage` receives only the page itself. They are then set
    // beside the rows as the latest response gave them, not merged with earlier ones.
    next: (state, { queryType, masterDetail, banner, ...page }) => {
      const list = withPage<Order>(state[queryType], page)
      return { ...state, [queryType]: { ...list, masterDetail, banner } }
    },
    // The error carries `queryType`, without which a failure could not be matched to one of the
    // four lists.
    throw: (state, { queryType }) => merge(state, { [queryType]: withError(state[queryType]) }),
  }),
  on(Actions.masterHandler.closeBanner, (state) => merge(state, { serveTodo: { ...state.serveTodo, banner: {} } })),
  on(Actions.masterHandler.deleteItemByOrderId, (state, { queryType, orderId }) =>
    merge(state, { [queryType]: withoutOrder(state[queryType], orderId) }),
  ),
  on(Actions.masterHandler.updateItemByOrderId, (state, { queryType, orderId, updateData }) =>
    merge(state, { [queryType]: withUpdatedOrder<Order>(state[queryType], orderId, updateData) }),
  ),

  on(Actions.masterHandler.fetchAnswerDetail, (state, { refresh = false }) => {
    // Without a refresh the old detail goes at once, so that one order's data is not shown while
    // another's loads. This needs `merge`: with `deepMerge` the empty object would change nothing.
    const answerDetail = refresh ? state.answerDetail : {}
    return merge(state, { answerDetail, refreshing: refresh })
  }),
  on(Actions.masterHandler.setAnswerDetail, {
    // The response replaces the detail whole, so a member that it lacks does not survive from the
    // earlier one.
    next: (state, { data }) => merge(state, { answerDetail: data, refreshing: false }),
    throw: endRefresh,
  }),
  on(Actions.masterHandler.fetchServeDetail, (state, { refresh = false, softRefresh }) => {
    // Either flag keeps the old detail in view, but `refreshing` follows `refresh` alone, so a
    // soft refresh shows no indicator.
    const serveDetail = refresh || softRefresh ? state.serveDetail : {}
    return merge(state, { serveDetail, refreshing: refresh })
  }),
  on(Actions.masterHandler.setServeDetail, {
    next: (state, { data }) => merge(state, { serveDetail: data, refreshing: false }),
    throw: endRefresh,
  }),

  // The history holds each id once. When its first load fails, the stored rows go: they may be another buyer's.
  on(Actions.masterHandler.fetchQaHistory, (state, request) => deepMerge(state, { qaHistory: fetchStarted(request) })),
  on(Actions.masterHandler.setQaHistory, {
    next: (state, { data, refresh, softRefresh }) => {
      const isReload = refresh || softRefresh
      // A reload starts from an empty list: with 7 and 5 stored, a page of 9 and 7 leaves just 9
      // and 7. Otherwise the page is added to the stored ids.
      const list = appendOnce(isReload ? [] : state.qaHistory.list, data.list)
      // `list` comes last because `data` has a `list` too, which holds only the new page.
      return merge(state, { qaHistory: { ...data, ...fetchSucceeded, list } })
    },
    throw: (state, { softRefresh }) => {
      const kept = softRefresh ? { list: [] } : state.qaHistory
      return merge(state, { qaHistory: { ...kept, ...fetchFailed } })
    },
  }),

  on(Actions.user.clear, () => initial),
])

export interface Memo {
  readonly orderId: Id
  readonly remark?: string
}

export interface Purchaser extends BuyerProfile {
  readonly orderId: Id
}

const noMemos: ById<Memo> = {}

/** The adviser's private note on each order. */
export const memoireTip = slice(noMemos, (on) => [
  on(Actions.memoireTip.setMemoireTip, (state, memo) => deepMerge(state, { [memo.orderId]: memo })),
  on(Actions.user.clear, () => noMemos),
])

const noPurchasers: ById<Purchaser> = {}

/**
 * Buyer profiles by order id, so a buyer with two orders has two entries. The deep merge keeps
 * members that a later, smaller answer leaves out.
 */
export const purchaserInfo = slice(noPurchasers, (on) => [
  on(Actions.purchaserInfo.setInvestInfo, (state, purchaser) => deepMerge(state, { [purchaser.orderId]: purchaser })),
  on(Actions.user.clear, () => noPurchasers),
])
