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
import { isBelowTotal, isFullPage, replaceWith, restartAtFirstPage } from './paging'

export interface Request {
  readonly showLoading?: boolean
}

export interface InsureRequest extends Request {
  readonly insureType: InsureFilter
  /** Its keys are the types for which `INSURE_TYPE_DEFAULT` stands. */
  readonly insureTypeObj?: { readonly [Type in InsureFilter]?: unknown }
  readonly rejectInsureId?: readonly Id[]
  readonly pageNo: number
  readonly pageSize: number
  /** The page is for the comparison's chooser. */
  readonly choose?: boolean
  /** Called after a failure too. */
  readonly callback?: () => void
}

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
  readonly callback?: (recordId: number) => void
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

interface List<Row> {
  readonly list: readonly Row[]
  readonly pageNo: number
  readonly hasMore: boolean
}

/** A list for each key, and the key of the list that is shown. */
type Lists<Key extends string, Held> = { readonly [K in Key]?: Held } & { readonly insureType?: Key }

export interface ProductState {
  readonly insureListData: Lists<InsureFilter, List<InsureListItem>>
  readonly insureChooseListData: Partial<List<InsureListItem>> & { readonly insureType?: InsureFilter }
  /** One request runs at a time, so the lists share their `isRefreshing`. */
  readonly domesticInsure: Lists<DomesticKey, List<DomesticInsure> & { readonly total: number }> & {
    readonly isRefreshing?: boolean
  }
  readonly criticalIllnessDetailObj?: ById<CriticalIllnessDetail>
  readonly dividendDetailObj?: ById<DividendDetail>
  readonly hkDetailObj?: ById<HkDetail>
  readonly domesticDetail?: DomesticDetail | null
  /** The adviser's comparisons. */
  readonly recordList: readonly CompareRecord[]
  readonly recordFetched: boolean
  readonly domesticInsureManageList: Policies
  readonly smProductList: readonly PrivateFund[]
  readonly recommendList?: readonly (Omit<InsureListItem, 'insureType'> & { readonly insureType: InsureTypeMember })[]
}

export type Change<Member extends keyof ProductState> = Pick<ProductState, Member>

const nobodys = { recordList: [], recordFetched: false, domesticInsureManageList: [] }

const initial: ProductState = {
  insureListData: {},
  insureChooseListData: {},
  domesticInsure: {},
  smProductList: [],
  ...nobodys,
}

const withPage = (
  held: readonly InsureListItem[] | undefined,
  { insureList, pageNo, pageSize, total }: InsurePage,
) => ({
  list: restartAtFirstPage(held, insureList, pageNo),
  hasMore: isBelowTotal(total, pageNo, pageSize),
  pageNo,
})

export const product = slice(initial, (on) => [
  on(Actions.product.setInsureIndex, merge),
  on(Actions.product.setInsureList, (state, page) => {
    const { insureType } = page
    const list = withPage(state.insureListData[insureType]?.list, page)
    return deepMerge(state, { insureListData: { insureType, [insureType]: list } })
  }),
  on(Actions.product.setInsureChoose, (state, page) => {
    const chosen = page && { ...withPage(state.insureChooseListData.list, page), insureType: page.insureType }
    return merge(state, { insureChooseListData: chosen ?? {} })
  }),
  on(Actions.product.setCriticalIllnessDetail, deepMerge),
  on(Actions.product.setDividendDetail, deepMerge),
  on(Actions.product.setHkDetail, deepMerge),
  on(Actions.product.setCompareRecordList, (state, { recordList }) =>
    merge(state, { recordList: replaceWith(recordList), recordFetched: true }),
  ),

  on(Actions.product.fetchDomesticInsureList, (state, { pageNo }) =>
    deepMerge(state, { domesticInsure: { isRefreshing: pageNo === 1 } }),
  ),
  on(Actions.product.setDomesticInsureList, (state, { insureType = 'all', list: page, pageNo, total }) => {
    const list = restartAtFirstPage(state.domesticInsure[insureType]?.list, page, pageNo)
    const held = { list, hasMore: isFullPage(page), pageNo, total }
    return deepMerge(state, { domesticInsure: { insureType, [insureType]: held, isRefreshing: false } })
  }),
  on(Actions.product.setDomesticInsureType, (state, { insureType }) =>
    deepMerge(state, { domesticInsure: { insureType } }),
  ),
  on(Actions.product.setDomesticDetail, merge),
  on(Actions.product.setDomesticInsureManageList, (state, { list }) =>
    merge(state, { domesticInsureManageList: replaceWith(list) }),
  ),

  on(Actions.product.setSmProductList, merge),
  on(Actions.user.clear, (state) => merge(state, nobodys)),
])
