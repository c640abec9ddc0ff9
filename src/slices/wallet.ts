// The two balances: coins (`asset`), which pay inside the app, and red packets (`cash`), which can be withdrawn.
import type { BonusRecord, CoinRecord } from '@/api/answers/wallet'
import { Actions } from '@/store/actions'
import { deepMerge, merge } from '@/store/merge'
import { slice } from '@/store/slice'
import {
  appendNewById,
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  isNotShortPage,
  replaceWith,
  type RequestFlags,
} from './paging'

/**
 * Translates a query type into the member that holds its list: `Q_PAY` reads and writes `pay`. The
 * query types are derived from these keys, so a new entry also needs a member of that name in the
 * state.
 */
const coinLists = { Q_GET: 'income', Q_PAY: 'pay' } as const
const cashLists = { Q_GET: 'income', Q_WITHDRAW: 'withdraw' } as const

export type CoinQuery = keyof typeof coinLists
export type CashQuery = keyof typeof cashLists

interface Query<QueryType> {
  queryType: QueryType
  refresh?: boolean
  /** The first page of a list that has just opened. */
  reload?: boolean
}

export type CoinRequest = Query<CoinQuery> & { pageNo: number; pageSize?: number }
export type CashRequest = Query<CashQuery> & { pageNo: number; pageSize?: number; hideRedDot?: boolean }

type Page<QueryType, Row> = Query<QueryType> & { dataList?: readonly Row[]; currentPage: number }

export type CoinPage = Page<CoinQuery, CoinRecord>
export type CashPage = Page<CashQuery, BonusRecord>

/**
 * Has its own flags, apart from those of the balance, so one list can load or fail without
 * affecting the other or the amount.
 */
interface Records<Row> extends RequestFlags {
  readonly dataList: readonly Row[]
  readonly currentPage: number
  readonly hasNext: boolean
}

/** The flags are those of the balance. Until `isFetched` is set, its 0 means nothing. */
interface AssetState extends RequestFlags {
  readonly coinAmtE2: number
  readonly income: Records<CoinRecord>
  readonly pay: Records<CoinRecord>
}

/** As in `AssetState`. */
interface CashState extends RequestFlags {
  /** What can be withdrawn, and all that was ever received. */
  readonly cashAmtE2: number
  readonly totalAmtE2?: number
  readonly income: Records<BonusRecord>
  readonly withdraw: Records<BonusRecord>
}

/** A refresh or a reload replaces, a further page adds each record once; only a short page ends the list. */
function withPage<Row extends object>(stored: Records<Row>, page: Page<unknown, Row>, id: keyof Row): Records<Row> {
  // Without either flag the page is added, whatever its number. A first page that should replace
  // the list must therefore carry one of them.
  const isReload = page.refresh || page.reload
  const dataList = isReload ? replaceWith(page.dataList) : appendNewById(stored.dataList, page.dataList, id)
  // Counts the rows as they arrived. If a full page repeats some stored records, the list grows by
  // less than a page, but there is still a next one.
  const hasNext = isNotShortPage(page.dataList)
  return { ...fetchSucceeded, dataList, hasNext, currentPage: page.currentPage }
}

/**
 * The lists of both balances start from this one object, so reducers must build new records and
 * not change it in place.
 */
const empty = { dataList: [], currentPage: 0, hasNext: false }

const noCoins: AssetState = { coinAmtE2: 0, income: empty, pay: empty }

/**
 * The balance and the records load independently: `setUserCoin` writes the flags of the slice,
 * `setRecords` those of the list that its `queryType` names.
 */
export const asset = slice(noCoins, (on) => [
  on(Actions.asset.fetchUserCoin, (state) => merge(state, fetchStarted())),
  on(Actions.asset.setUserCoin, {
    next: (state, { coinAmtE2 }) => merge(state, { coinAmtE2, ...fetchSucceeded }),
    throw: (state) => merge(state, fetchFailed),
  }),
  on(Actions.asset.fetchCoinRecords, (state, request) => {
    const name = coinLists[request.queryType]
    // Merges the flags into the list's record, so the rows already loaded stay while the next page
    // is under way.
    return deepMerge(state, { [name]: fetchStarted(request) })
  }),
  on(Actions.asset.setRecords, {
    next: (state, page) => {
      const name = coinLists[page.queryType]
      const records = withPage(state[name], page, 'coinSerialNo')
      // `withPage` returns a complete record, so the list is replaced whole and the other members
      // are carried over.
      return { ...state, [name]: records }
    },
    throw: (state, { queryType }) => {
      const name = coinLists[queryType]
      // Only the flags change on a failure. Rows and `currentPage` stay, so the same page can be
      // requested again.
      return deepMerge(state, { [name]: fetchFailed })
    },
  }),
  on(Actions.user.clear, () => noCoins),
])

const noCash: CashState = { cashAmtE2: 0, totalAmtE2: 0, income: empty, withdraw: empty }

/**
 * Follows the same steps as `asset`, with a second amount and with withdrawals in place of
 * payments.
 */
export const cash = slice(noCash, (on) => [
  on(Actions.cash.fetchUserCash, (state) => merge(state, fetchStarted())),
  on(Actions.cash.setUserCash, {
    next: (state, { cashAmtE2, totalAmtE2 }) => merge(state, { cashAmtE2, totalAmtE2, ...fetchSucceeded }),
    throw: (state) => merge(state, fetchFailed),
  }),
  on(Actions.cash.fetchCashRecords, (state, request) => {
    const name = cashLists[request.queryType]
    return deepMerge(state, { [name]: fetchStarted(request) })
  }),
  on(Actions.cash.setRecords, {
    next: (state, page) => {
      const name = cashLists[page.queryType]
      // The records of this balance are told apart by `bonusSerialNo`, so one that moved to a
      // later page between two requests is not listed twice.
      const records = withPage(state[name], page, 'bonusSerialNo')
      return { ...state, [name]: records }
    },
    throw: (state, { queryType }) => {
      const name = cashLists[queryType]
      return deepMerge(state, { [name]: fetchFailed })
    },
  }),
  on(Actions.user.clear, () => noCash),
])
