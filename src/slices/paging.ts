// The rules that the lists share. A slice picks from them, and so shows at a glance where it differs from the next.
import { deepMerge, rowsOf, type Patch } from '@/store/merge'

type Rows<Row> = readonly Row[]
/** A list that may not be there: one that was never loaded, or a page that the server left out. */
type Maybe<Row> = Rows<Row> | null | undefined

export interface LoadFlags {
  /** A pull to refresh. */
  readonly refresh?: boolean
  /** A first load, under the loading overlay. */
  readonly showLoading?: boolean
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
  /** A response has arrived, so a list without rows is really empty. A failure does not set it. */
  readonly isFetched?: boolean
  /** The last request failed. The rows, `hasMore` and `pageNo` are as they were before it. */
  readonly isError?: boolean
}

/** What a list component needs to know beside the rows. */
export interface Paging extends RequestFlags {
  /** Absent until the first page has arrived, and in a list without pages. */
  readonly hasMore?: boolean
  /** The last page that has arrived. Absent in a list that pages by a cursor, such as `lastId`. */
  readonly pageNo?: number
}

/** Messages, wallet records, shares, search results and orders have other names for `hasMore` and `pageNo`. */
interface OtherPaging extends RequestFlags {
  readonly hasNext?: boolean
  readonly currentPage?: number
  readonly curPage?: number
}

/** The `Paging` of a list that has `hasNext`. It returns a new object, so call it outside the selector. */
export function pagingOf(list: OtherPaging = {}): Paging {
  const { isFetching, refreshing, isFetched, isError } = list
  return { isFetching, refreshing, isFetched, isError, hasMore: list.hasNext, pageNo: list.currentPage ?? list.curPage }
}

export const PAGE_SIZE = 10

// How a page joins the rows that are held.

/** The page stands in place of the held rows. */
export const replaceWith = rowsOf

/** The same, but an empty page leaves the held rows. */
export const replaceUnlessEmpty = <Row>(held: Maybe<Row>, page: Maybe<Row>) =>
  rowsOf(rowsOf(page).length > 0 ? page : held)

/** The page goes to the end. */
export function append<Row>(held: Maybe<Row>, page: Maybe<Row>): Rows<Row> {
  const rows = rowsOf(page)
  return held && rows.length === 0 ? held : (held ?? []).concat(rows)
}

/** Page 1 stands in place of the held rows, and a later one goes to the end. */
export const restartAtFirstPage = <Row>(held: Maybe<Row>, page: Maybe<Row>, pageNo: number | undefined) =>
  pageNo === 1 ? replaceWith(page) : append(held, page)

/** Each row once: one that is held already is `settle`d in its place, the others go to the end. */
function joinOnce<Row>(
  held: Maybe<Row>,
  page: Maybe<Row>,
  idOf: (row: Row) => unknown,
  settle: (held: Row, incoming: Row) => Row,
) {
  // A row without an id is like no other.
  const incoming = new Map<unknown, Row>(rowsOf(page).map((row) => [idOf(row) ?? {}, row]))
  let rows: Row[] | undefined
  held?.forEach((row, index) => {
    const id = idOf(row)
    const again = incoming.get(id)
    if (again === undefined) return
    incoming.delete(id)
    const settled = settle(row, again)
    if (settled !== row) (rows ??= [...held])[index] = settled
  })
  return append(rows ?? held, [...incoming.values()])
}

/** A row that is held already takes the page's members and keeps its place. */
export const mergeById = <Row extends object>(held: Maybe<Row>, page: Maybe<Row>, id: keyof Row) =>
  joinOnce(
    held,
    page,
    (row) => row[id],
    (row, incoming) => deepMerge(row, incoming as Patch<Row>),
  )

/** A row that is held already stays as it is. */
export const keepHeldById = <Row extends object>(held: Maybe<Row>, page: Maybe<Row>, id: keyof Row) =>
  joinOnce(
    held,
    page,
    (row) => row[id],
    (row) => row,
  )

/** For lists of ids: each id once. */
export const appendOnce = <Id extends number | string>(held: Maybe<Id>, page: Maybe<Id>) =>
  joinOnce(
    held,
    page,
    (id) => id,
    (id) => id,
  )

// How a row comes or goes without a request.

/** An id from a link is a text, and names the same row as the number. */
export const isSameId = (one: number | string, other: number | string) => String(one) === String(other)

/** For lists of ids: the id stands first, and once. */
export const putFirst = <Id extends number | string>(held: Maybe<Id>, id: Id) => [id, ...withoutId(held, id)]

/** For lists of ids. */
export const withoutId = <Id extends number | string>(held: Maybe<Id>, id: number | string) =>
  rowsOf(held).filter((other) => !isSameId(other, id))

// When there is more. A list that follows the server's flag or a cursor just keeps what came.

/** The page came, and is full. */
export const isFullPage = (page: Maybe<unknown>, pageSize = PAGE_SIZE) => rowsOf(page).length >= pageSize

/** Only a page that came and is not full ends the list; a missing one does not. */
export const isNotShortPage = (page: Maybe<unknown>, pageSize = PAGE_SIZE) => !page || isFullPage(page, pageSize)

/** The pages so far do not reach the server's total. */
export const isBelowTotal = (total: number | undefined, pageNo: number, pageSize = PAGE_SIZE) =>
  (total ?? 0) > pageNo * pageSize

// How a request starts and ends. Whatever else a failure does, it ends the flags that its fetch set.

/** For a slice whose records share one `refreshing`. */
export const startRefresh = <State extends PageFlags>(state: State, { refresh = false }: LoadFlags = {}): State =>
  state.refreshing === refresh ? state : { ...state, refreshing: refresh }

export const endRefresh = <State extends PageFlags>(state: State) => startRefresh(state, { refresh: false })

/** For a list that marks a pull to refresh, and the way to its next page. */
export interface PageFlags {
  readonly refreshing?: boolean
  readonly isLoadMore?: boolean
}

export const pageAsked = ({ refresh = false, isLoadMore = false }: { refresh?: boolean; isLoadMore?: boolean }) => ({
  refreshing: refresh,
  isLoadMore,
})

export const pageEnded = { refreshing: false, isLoadMore: false } as const

/** What a list keeps beside those flags, so that a page that failed is asked for again and never skipped. */
export interface Progress {
  /** The last page that has come. */
  readonly lastPageNo?: number
  readonly isError?: boolean
}

/** For a list that marks a pull to refresh, and every request. */
export const fetchStarted = ({ refresh = false }: LoadFlags = {}) => ({ refreshing: refresh, isFetching: true })

export const fetchEnded = { refreshing: false, isFetching: false } as const

/** For a list that does both. */
export const idle = { ...pageEnded, ...fetchEnded } as const

/** For a list that shows its trouble, until it is asked for again. */
export const fetching = { isFetching: true, isError: false } as const

export const arrived = { isFetching: false, isError: false } as const

export const succeeded = { ...arrived, refreshing: false, isFetched: true } as const

/** The list shows its trouble, and has more so that the page can be asked for again. */
export const troubled = { isFetching: false, isError: true, hasMore: true } as const

/** The same, for a list that counts as fetched also after a failure. */
export const failedWithRetry = { ...succeeded, ...troubled } as const

/** A page number counts only once its page has come, so the next one to ask for is the one that failed. */
export const failedAfter = ({ pageNo = 0 }: { readonly pageNo?: number } = {}) => ({ ...failedWithRetry, pageNo })
