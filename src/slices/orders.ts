// What the buyer's and the adviser's lists of orders share: their enumerations, and paging by cursor.
import type { Id } from '@/api/answers/common'
import type { Cursor, Order } from '@/api/answers/order'
import { merge, rowsOf } from '@/store/merge'
import {
  append,
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  isSameId,
  replaceWith,
  type Refusable,
  type RequestFlags,
} from './paging'

/** `Loading` is a first load: it empties the list and shows the loading overlay. */
export const LIST_STATUS = { IDLE: 0, LoadMore: 1, Refreshing: 2, Loading: 3 } as const
export type ListStatus = (typeof LIST_STATUS)[keyof typeof LIST_STATUS]

export const ANSWER_STATUS = { TODO: 1, FAIL: 2, PAY: 3, SUCCESS: 4 } as const

/** Not yet served, in service, ended on the adviser's side, served, and cancelled. */
export const SERVE_STATUS = { TODO: 1, MASTER_PROCESS: 2, USER_PROCESS: 3, SUCCESS: 4, CANCEL: 5 } as const
export type ServeStatus = (typeof SERVE_STATUS)[keyof typeof SERVE_STATUS]

export interface CursorRequest {
  readonly lastId?: string
  readonly pageSize?: number
  /** `Loading` when left out. */
  readonly status?: ListStatus
}

export interface CursorPage<Row> extends Cursor, Pick<CursorRequest, 'status'> {
  readonly dataList?: readonly Row[]
}

export interface CursorList<Row> extends Required<Cursor>, RequestFlags {
  readonly dataList: readonly Row[]
  readonly status: ListStatus
}

export interface OrderRequest extends Refusable {
  readonly orderId: Id
  /** On when left out, like `showToast`. */
  readonly showLoading?: boolean
  readonly showToast?: boolean
  /** Keeps the order on the screen meanwhile, without the refresh indicator. */
  readonly softRefresh?: boolean
}

/** Finishing or deleting an order: under the loading overlay, unless that is switched off. */
export interface OrderCommand extends OrderRequest {
  /** Leave the screen once it is done. */
  readonly needPop?: boolean
}

export const emptyList: CursorList<never> = { dataList: [], lastId: '', hasNext: false, status: LIST_STATUS.IDLE }

/** A first load empties the list; any other request keeps the rows. */
export function requested<List extends CursorList<unknown>>(list: List, status: ListStatus = LIST_STATUS.Loading) {
  const kept = status === LIST_STATUS.Loading ? emptyList : list
  const refresh = status === LIST_STATUS.Refreshing
  const isLoadMore = status === LIST_STATUS.LoadMore
  return { ...kept, ...fetchStarted({ refresh, isLoadMore }), status }
}

/** A next page is appended and any other replaces the list. An empty page is the last, whatever the server says. */
export function withPage<Row>(list: CursorList<Row>, page: CursorPage<Row>): CursorList<Row> {
  const isNextPage = page.status === LIST_STATUS.LoadMore
  const dataList = isNextPage ? append(list.dataList, page.dataList) : replaceWith(page.dataList)
  const hasNext = Boolean(page.hasNext) && rowsOf(page.dataList).length > 0
  return { ...fetchSucceeded, dataList, lastId: page.lastId ?? '', hasNext, status: LIST_STATUS.IDLE }
}

export const withError = <List extends CursorList<unknown>>(list: List) => ({
  ...list,
  ...fetchFailed,
  status: LIST_STATUS.IDLE,
})

const findOrder = ({ dataList }: CursorList<Order>, orderId: Id) =>
  dataList.find((order) => isSameId(order.orderId, orderId))

/** Returns the same list when it does not contain the order. */
export function withoutOrder<List extends CursorList<Order>>(list: List, orderId: Id): List {
  const gone = findOrder(list, orderId)
  if (!gone) return list
  const dataList = list.dataList.filter((order) => order !== gone)
  return { ...list, dataList }
}

/** Returns the same list when it does not contain the order. */
export function withUpdatedOrder<Row extends Order>(list: CursorList<Row>, orderId: Id, update: Partial<Row>) {
  const stored = findOrder(list, orderId)
  if (!stored) return list
  const dataList = list.dataList.map((order) => (order === stored ? merge(order, update) : order))
  return { ...list, dataList }
}
