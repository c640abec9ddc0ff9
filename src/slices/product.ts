/*
 * Keeps the state of insurance products, private funds, comparison records and product details.
 * For the lists, a fetch action marks the list as loading, and the matching set action then stores
 * the rows through `next` or records the failure through `throw`. Lists browsed by type are stored
 * under that type, so a page reaches its own list even when another type is shown by then.
 * Clearing the user resets just the members of `UserData`; the product lists and details stay.
 */
import type { Id } from '@/api/answers/common'
import type {
  CompareRecord,
  CriticalIllnessDetail,
  DividendDetail,
  DomesticDetail,
  DomesticInsure,
  HkDetail,
  InsureListItem,
  Policy,
  PrivateFund,
} from '@/api/answers/product'
import { Actions } from '@/store/actions'
import { deepMerge, merge } from '@/store/merge'
import { slice, type ById } from '@/store/slice'
import type { InsureFilter, InsureType, InsureTypeMember } from './insureTypes'
import {
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  isBelowTotal,
  isFirstLoad,
  isFullPage,
  replaceWith,
  restartAtFirstPage,
  type LoadFlags,
  type PageRequest,
  type Paging,
} from './paging'

export type Request = LoadFlags

export interface InsureRequest extends Request {
  readonly insureType: InsureFilter
  /** Its keys are the types that `INSURE_TYPE_DEFAULT` includes. */
  readonly insureTypeObj?: { readonly [Type in InsureFilter]?: unknown }
  readonly rejectInsureId?: readonly Id[]
  readonly pageNo: number
  readonly pageSize: number
  /** The page is for the comparison's chooser. */
  readonly choose?: boolean
  /** Called after a failure too. */
  readonly callback?: () => void
}

/**
 * A page repeats the type, number and size of its request: the type tells under which key to store
 * it, and the number and size are needed, with `total`, for `hasMore`.
 */
export interface InsurePage extends Pick<InsureRequest, 'insureType' | 'pageNo' | 'pageSize'> {
  readonly insureList: readonly InsureListItem[]
  readonly total: number
}

export interface DomesticRequest extends Request {
  /** Without one, the list is `all`. */
  readonly insureType?: InsureType
  readonly exceptIdList?: readonly Id[]
  readonly pageNo: number
  readonly pageSize?: number
}

export type DomesticKey = InsureType | 'all'

/**
 * Stands in for a missing type when a fetch starts, succeeds or fails. The three cases must use
 * the same default, or the answer to a request without a type would be stored under another key
 * than its loading state.
 */
const ALL_TYPES: DomesticKey = 'all'

export interface DomesticPage {
  readonly insureType?: DomesticKey
  readonly list: readonly DomesticInsure[]
  readonly pageNo: number
  readonly total: number
}

export interface DetailsRequest extends Request {
  readonly insureIdList: readonly Id[]
}

export interface CompareReport extends DetailsRequest {
  /** The comparison to update. Without one, the server saves a new one. */
  readonly recordId?: Id
  readonly callback?: (recordId?: number) => void
}

export interface IntentionReport extends Request {
  readonly operateType: 'PLAN' | 'CONSULT'
  readonly companyId?: Id
  readonly insureId: Id
  readonly agencyCompany?: string
}

export interface FundsRequest extends Request {
  /** Called after a failure too. */
  readonly callback?: () => void
}

export type Policies = readonly Policy[]

/**
 * `list` is missing until a page has arrived, and again after a failed first load, so a reader
 * must allow for its absence.
 */
interface List<Row> extends Paging {
  readonly list?: readonly Row[]
  readonly total?: number
}

/** A list for each key, and the key of the list that is shown. */
type Lists<Key extends string, Value> = { readonly [K in Key]?: Value } & { readonly insureType?: Key }

/** What belongs to the signed-in user. */
interface UserData {
  /** The adviser's comparisons. */
  readonly recordList: readonly CompareRecord[]
  /**
   * Tells an adviser without comparisons from one whose comparisons have not been loaded, as
   * `recordList` is empty in both cases.
   */
  readonly recordFetched: boolean
  /**
   * Required although it may be undefined, so that `noUserData` has to name it and clearing the
   * user cannot forget it.
   */
  readonly recordListPaging: Paging | undefined
  readonly domesticInsureManageList: Policies
  readonly domesticInsureManageListPaging: Paging | undefined
}

export interface ProductState extends UserData {
  readonly insureListData: Lists<InsureFilter, List<InsureListItem>>
  /**
   * A single list, not one for each type. Its `insureType` is set when a page arrives, not when
   * one is requested.
   */
  readonly insureChooseListData: List<InsureListItem> & { readonly insureType?: InsureFilter }
  readonly domesticInsure: Lists<DomesticKey, List<DomesticInsure>>
  readonly criticalIllnessDetailObj?: ById<CriticalIllnessDetail>
  readonly dividendDetailObj?: ById<DividendDetail>
  readonly hkDetailObj?: ById<HkDetail>
  /**
   * Null from the start of a fetch until a detail is set, so that the previous product is not
   * shown while the next one loads.
   */
  readonly domesticDetail?: DomesticDetail | null
  readonly smProductList: readonly PrivateFund[]
  readonly smProductListPaging?: Paging
  /**
   * `insureType` is omitted before it is declared again, because a plain intersection would have
   * to satisfy both types of the member at once.
   */
  readonly recommendList?: readonly (Omit<InsureListItem, 'insureType'> & { readonly insureType: InsureTypeMember })[]
  readonly recommendListPaging?: Paging
}

export type Change<Member extends keyof ProductState> = Pick<ProductState, Member>

/**
 * Serves both as part of the initial state and as the patch for clearing the user, so the two
 * cannot drift apart.
 */
const noUserData: UserData = {
  recordList: [],
  recordFetched: false,
  recordListPaging: undefined,
  domesticInsureManageList: [],
  domesticInsureManageListPaging: undefined,
}

const initial: ProductState = {
  insureListData: {},
  insureChooseListData: {},
  domesticInsure: {},
  smProductList: [],
  ...noUserData,
}

/**
 * Builds the whole list anew from the stored rows and the page. The page number decides whether
 * the stored rows are kept, and `total` is used for `hasMore` but not stored.
 */
function withPage(stored: List<InsureListItem> | undefined, { insureList, pageNo, pageSize, total }: InsurePage) {
  const list = restartAtFirstPage(stored?.list, insureList, pageNo)
  const hasMore = isBelowTotal(total, pageNo, pageSize)
  return { ...fetchSucceeded, list, hasMore, pageNo }
}

/** These lists leave out the products that the request names, so another first load may have another filter. */
const withError = <Row>(stored: List<Row> | undefined, request: PageRequest): List<Row> =>
  isFirstLoad(request) ? fetchFailed : { ...stored, ...fetchFailed }

export const product = slice(initial, (on) => [
  on(Actions.product.fetchInsureIndex, (state) => deepMerge(state, { recommendListPaging: fetchStarted() })),
  on(Actions.product.setInsureIndex, {
    next: (state, { recommendList }) => deepMerge(state, { recommendList, recommendListPaging: fetchSucceeded }),
    // Touches the paging alone, so recommendations from an earlier load remain after a failure.
    throw: (state) => deepMerge(state, { recommendListPaging: fetchFailed }),
  }),

  // The list that was requested last is the one shown, in whatever order the responses arrive.
  on(Actions.product.fetchInsureList, (state, request) => {
    const { insureType, choose } = request
    // Returns before the shown type is set, so loading products for the chooser does not switch
    // the list behind it.
    if (choose) return deepMerge(state, { insureChooseListData: fetchStarted(request) })
    return deepMerge(state, { insureListData: { insureType, [insureType]: fetchStarted(request) } })
  }),
  on(Actions.product.setInsureList, {
    next: (state, page) => {
      const { insureType } = page
      // Reads the stored rows under the page's own type, not the shown one. If type A is requested
      // and then B, a late page of A extends A's list while B stays shown.
      const list = withPage(state.insureListData[insureType], page)
      return deepMerge(state, { insureListData: { [insureType]: list } })
    },
    throw: (state, request) => {
      const { insureType } = request
      const list = withError(state.insureListData[insureType], request)
      // `merge` replaces the member, so the other types are spread in by hand. A deep merge would
      // keep the old rows that `withError` has dropped after a failed first load.
      return merge(state, { insureListData: { ...state.insureListData, [insureType]: list } })
    },
  }),
  on(Actions.product.setInsureChoose, {
    next: (state, page) => {
      // The chooser empties its list when it opens and when it closes.
      if (!page) return merge(state, { insureChooseListData: {} })
      const list = withPage(state.insureChooseListData, page)
      // Replaces the chooser's data as a whole, which is why the type has to be added again beside
      // the new list.
      return merge(state, { insureChooseListData: { ...list, insureType: page.insureType } })
    },
    throw: (state, request) => merge(state, { insureChooseListData: withError(state.insureChooseListData, request) }),
  }),
  on(Actions.product.setCriticalIllnessDetail, deepMerge),
  on(Actions.product.setDividendDetail, deepMerge),
  on(Actions.product.setHkDetail, deepMerge),
  on(Actions.product.fetchCompareRecordList, (state, request) =>
    deepMerge(state, { recordListPaging: fetchStarted(request) }),
  ),
  on(Actions.product.setCompareRecordList, {
    next: (state, { recordList }) =>
      deepMerge(state, { recordList: replaceWith(recordList), recordFetched: true, recordListPaging: fetchSucceeded }),
    // `recordFetched` is left as it was: after a failed first load it is still false, and after a
    // failed reload the earlier records still count.
    throw: (state) => deepMerge(state, { recordListPaging: fetchFailed }),
  }),

  on(Actions.product.fetchDomesticInsureList, (state, { insureType = ALL_TYPES, ...request }) =>
    deepMerge(state, { domesticInsure: { insureType, [insureType]: fetchStarted(request) } }),
  ),
  on(Actions.product.setDomesticInsureList, {
    next: (state, { insureType = ALL_TYPES, list: page, pageNo, total }) => {
      const list = restartAtFirstPage(state.domesticInsure[insureType]?.list, page, pageNo)
      // Whether there is more is judged by the length of the page here, not by `total`, which is
      // merely stored.
      const products = { ...fetchSucceeded, list, hasMore: isFullPage(page), pageNo, total }
      return deepMerge(state, { domesticInsure: { [insureType]: products } })
    },
    throw: (state, { insureType = ALL_TYPES, pageNo, refresh }) => {
      // Passes on just the page number and the refresh flag, which decide whether the rows are
      // dropped or kept for another try at a further page.
      const list = withError(state.domesticInsure[insureType], { pageNo, refresh })
      return merge(state, { domesticInsure: { ...state.domesticInsure, [insureType]: list } })
    },
  }),
  on(Actions.product.setDomesticInsureType, (state, { insureType }) =>
    deepMerge(state, { domesticInsure: { insureType } }),
  ),
  on(Actions.product.fetchDomesticDetail, (state) => merge(state, { domesticDetail: null })),
  on(Actions.product.setDomesticDetail, merge),
  on(Actions.product.fetchDomesticInsureManageList, (state, request) =>
    deepMerge(state, { domesticInsureManageListPaging: fetchStarted(request) }),
  ),
  on(Actions.product.setDomesticInsureManageList, {
    next: (state, { list }) =>
      deepMerge(state, { domesticInsureManageList: replaceWith(list), domesticInsureManageListPaging: fetchSucceeded }),
    // The policies loaded before stay in place; just their paging shows the failure.
    throw: (state) => deepMerge(state, { domesticInsureManageListPaging: fetchFailed }),
  }),

  on(Actions.product.fetchSmProductList, (state, request) =>
    deepMerge(state, { smProductListPaging: fetchStarted(request) }),
  ),
  on(Actions.product.setSmProductList, {
    next: (state, { smProductList }) => deepMerge(state, { smProductList, smProductListPaging: fetchSucceeded }),
    throw: (state) => deepMerge(state, { smProductListPaging: fetchFailed }),
  }),
  on(Actions.user.clear, (state) => merge(state, noUserData)),
])
