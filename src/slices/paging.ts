// What all lists share: their request flags, the ways to add a page to the rows, and the rules for `hasMore`.

import { deepMerge, rowsOf, type Patch } from '@/store/merge'

/** Rows may be missing: the list was never loaded, or the response has no such member. */
type MaybeRows<Row> = readonly Row[] | null | undefined

export interface LoadFlags {
  /** A pull to refresh. */
  readonly refresh?: boolean
  /** A first load, under the loading overlay. In most lists its page replaces the rows, as a refresh does. */
  readonly showLoading?: boolean
  /** A request for the next page. */
  readonly isLoadMore?: boolean
}

/** A request that may also be the reload after a save. */
export interface Reloadable {
  /** On when left out. Off after a save: it has succeeded, whatever becomes of the reload. */
  readonly showToast?: boolean
}

/** A request for one record, which may be gone. */
export interface Refusable {
  /** Gets the server's message, which may be empty. */
  readonly onRefused?: (message: string) => void
}

export interface PageRequest extends LoadFlags {
  readonly pageNo: number
  readonly pageSize?: number
}

/** The state of a list's last request. Every list has these; a flag that is absent is off. */
export interface RequestFlags {
  /** Any request is under way: first load, refresh or next page. */
  readonly isFetching?: boolean
  /** The request under way is a pull to refresh. */
  readonly refreshing?: boolean
  /** The request under way was sent with `isLoadMore`. */
  readonly isLoadMore?: boolean
  /** A response has arrived, so a list without rows is really empty. A failure does not set it. */
  readonly isFetched?: boolean
  /** The last request failed. The rows, `hasMore` and `pageNo` are as they were before it. */
  readonly isError?: boolean
}

/** What a list component needs to know beside the rows. */
export interface Paging extends RequestFlags {
  /** Absent until the first page has arrived, and in a list without pages. */
  readonly hasMore?: boolean
  /** The last page that has arrived. A list with a cursor has none (`lastId`), or the server's (`requestParameter`). */
  readonly pageNo?: number
}

/** Messages, wallet records, shares, posts, search results and orders name `hasMore` and `pageNo` differently. */
export interface AnyPaging extends Paging {
  readonly hasNext?: boolean
  readonly currentPage?: number
  readonly curPage?: number
}

/** A list's `Paging` under the usual names. It returns a new object, so call it outside the selector. */
export function pagingOf(list: AnyPaging = {}): Paging {
  const { isFetching, refreshing, isFetched, isError } = list
  const hasMore = list.hasMore ?? list.hasNext
  const pageNo = list.pageNo ?? list.currentPage ?? list.curPage
  return { isFetching, refreshing, isFetched, isError, hasMore, pageNo }
}

export const PAGE_SIZE = 10

// Request flags. A slice spreads one of these three into the list's record. A list that is a bare array has them beside
// it, under its name plus "Paging".

export const fetchStarted = ({ refresh = false, isLoadMore = false }: LoadFlags = {}) => ({
  isFetching: true,
  isError: false,
  refreshing: refresh,
  isLoadMore,
})

const fetchEnded = { isFetching: false, refreshing: false, isLoadMore: false }

export const fetchSucceeded = { ...fetchEnded, isFetched: true, isError: false }

export const fetchFailed = { ...fetchEnded, isError: true }

/** For a slice of details, whose records share one `refreshing`. */
export const startRefresh = <State extends { readonly refreshing?: boolean }>(
  state: State,
  { refresh = false }: LoadFlags = {},
): State => (state.refreshing === refresh ? state : { ...state, refreshing: refresh })

export const endRefresh = <State extends { readonly refreshing?: boolean }>(state: State) =>
  startRefresh(state, { refresh: false })

/**
 * For a list that keeps the rows of one filter at a time. When its first load fails, the stored rows may be those of
 * the previous filter and must go. A failed refresh or next page keeps them.
 */
export const isFirstLoad = ({ pageNo = 1, refresh }: Partial<PageRequest>) => pageNo === 1 && !refresh

// Ways to add a page to the stored rows.

/** The page replaces the stored rows. */
export const replaceWith = rowsOf

/** The page replaces the stored rows, unless it is empty. */
export const replaceUnlessEmpty = <Row>(stored: MaybeRows<Row>, page: MaybeRows<Row>) =>
  rowsOf(rowsOf(page).length > 0 ? page : stored)

/** The page is added at the end. */
export function append<Row>(stored: MaybeRows<Row>, page: MaybeRows<Row>): readonly Row[] {
  const rows = rowsOf(page)
  return stored && rows.length === 0 ? stored : (stored ?? []).concat(rows)
}

/** Page 1 replaces the stored rows, and a later page is added at the end. */
export const restartAtFirstPage = <Row>(stored: MaybeRows<Row>, page: MaybeRows<Row>, pageNo: number | undefined) =>
  pageNo === 1 ? replaceWith(page) : append(stored, page)

/** Appends the new rows. A row that is stored already keeps its position and becomes what `resolve` returns. */
function appendUnique<Row>(
  stored: MaybeRows<Row>,
  page: MaybeRows<Row>,
  idOf: (row: Row) => unknown,
  resolve: (stored: Row, incoming: Row) => Row,
) {
  // A row without an id gets a key of its own, so that it is never taken for a duplicate.
  const newRows = new Map<unknown, Row>(rowsOf(page).map((row) => [idOf(row) ?? {}, row]))
  let updated: Row[] | undefined
  stored?.forEach((row, index) => {
    const id = idOf(row)
    const duplicate = newRows.get(id)
    if (duplicate === undefined) return
    newRows.delete(id)
    const resolved = resolve(row, duplicate)
    if (resolved === row) return
    updated ??= [...stored]
    updated[index] = resolved
  })
  return append(updated ?? stored, [...newRows.values()])
}

/** Appends the new rows, and updates those that are stored already. */
export const mergeById = <Row extends object>(stored: MaybeRows<Row>, page: MaybeRows<Row>, id: keyof Row) =>
  appendUnique(
    stored,
    page,
    (row) => row[id],
    (row, incoming) => deepMerge(row, incoming as Patch<Row>),
  )

/** `mergeById` for rows of several kinds, each of which has ids of its own. */
export function mergeByKind<Row extends { readonly type: string }>(
  stored: MaybeRows<Row>,
  page: MaybeRows<Row>,
  idOf: (row: Row) => unknown,
) {
  const pageIds = new Set(rowsOf(page).map(idOf))
  // To build a key for every stored row would take too long.
  const keyOf = (row: Row) => {
    const id = idOf(row)
    return id != null && pageIds.has(id) ? `${row.type}/${id}` : undefined
  }
  return appendUnique(stored, page, keyOf, (row, incoming) => deepMerge(row, incoming as Patch<Row>))
}

/** Appends the new rows, and leaves those that are stored already as they are. */
export const appendNewById = <Row extends object>(stored: MaybeRows<Row>, page: MaybeRows<Row>, id: keyof Row) =>
  appendUnique(
    stored,
    page,
    (row) => row[id],
    (row) => row,
  )

/** For lists of ids: appends those that are new. */
export const appendOnce = <Id extends number | string>(stored: MaybeRows<Id>, page: MaybeRows<Id>) =>
  appendUnique(
    stored,
    page,
    (id) => id,
    (id) => id,
  )

// Adding and removing a row without a request.

/** An id from a link is a string, and equals the same id as a number. */
export const isSameId = (one: number | string, other: number | string) => String(one) === String(other)

/** For lists of ids: adds the id at the front, or moves it there. */
export const putFirst = <Id extends number | string>(stored: MaybeRows<Id>, id: Id) => [id, ...withoutId(stored, id)]

/** For lists of ids. */
export const withoutId = <Id extends number | string>(stored: MaybeRows<Id>, id: number | string) =>
  rowsOf(stored).filter((other) => !isSameId(other, id))

// Rules for `hasMore`, where the server sends no flag for it.

/** There is more after a full page. */
export const isFullPage = (page: MaybeRows<unknown>, pageSize = PAGE_SIZE) => rowsOf(page).length >= pageSize

/** There is more after a full page, and after a response without a list. */
export const isNotShortPage = (page: MaybeRows<unknown>, pageSize = PAGE_SIZE) => !page || isFullPage(page, pageSize)

/** There is more while the pages so far cannot hold the server's total. */
export const isBelowTotal = (total: number | undefined, pageNo: number, pageSize = PAGE_SIZE) =>
  (total ?? 0) > pageNo * pageSize

/** There is more while the list has fewer rows than the total. An empty page ends it, in case the total is too high. */
export const hasFewerRows = (rows: readonly unknown[], total: number | undefined, page: MaybeRows<unknown>) =>
  rowsOf(page).length > 0 && rows.length < (total ?? 0)
