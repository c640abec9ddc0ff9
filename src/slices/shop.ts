import type { Id } from '@/api/answers/common'
import type {
  Cover,
  CustomType,
  PlatformProductType,
  ProductTemplate,
  RecommendType,
  Shop,
  ShopProduct,
  ShopType,
} from '@/api/answers/shop'
import { Actions } from '@/store/actions'
import { deepMerge, merge, rowsOf } from '@/store/merge'
import { slice, type ById, type Keyed } from '@/store/slice'
import { addToCount } from './counts'
import {
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  isBelowTotal,
  isSameId,
  mergeById,
  PAGE_SIZE,
  replaceWith,
  type PageRequest,
  type Paging,
} from './paging'

/** The keys of the two product lists that are not categories. A category's list is keyed by its type's id. */
export const EListKey = { recommend: 'recommend', all: 'all' } as const

export interface ListRequest {
  /** A type's id, or one of `EListKey`. */
  readonly typeId: Id
  readonly shopId?: Id
  readonly showLoading?: boolean
}

export interface HomepageRequest extends Partial<ListRequest> {
  readonly needFetchProduct?: boolean
}

export interface ProductsRequest extends ListRequest {
  readonly keyword?: string
  readonly pageNo?: number
  readonly excludeIds?: readonly Id[]
  readonly refresh?: boolean
  /** The page replaces the results of a search. */
  readonly reload?: boolean
}

export interface RemovedRequest extends Partial<PageRequest> {
  readonly shopId: Id
}

export interface Page {
  readonly list?: readonly ShopProduct[]
  readonly total: number
  readonly pageNo: number
}

export type ProductsPage = Page & Pick<ListRequest, 'typeId'>
export type SortList = Pick<ProductsPage, 'typeId' | 'list'>

export interface ProductRef {
  readonly typeId: Id
  readonly productId: Id
}

export interface Recommendation extends ProductRef {
  readonly isRecommend: RecommendType
}

export interface Addition {
  /** The list to load again. */
  readonly typeId?: Id
  readonly list: readonly { readonly productType: PlatformProductType; readonly outerIdList: readonly Id[] }[]
  readonly successCallback?: () => void
}

export interface Move {
  readonly shopId: Id
  readonly typeId: Id
  readonly dragType: 'UP' | 'DOWN'
  /** By how many positions. */
  readonly dragValue: number
}

/** A product type in the shape that the custom product editor uses. */
export interface ProductConfig extends Pick<CustomType, 'typeId' | 'typeName' | 'mainIndexName' | 'isOverflow'> {
  readonly subIndexArray: readonly string[]
  /** Never empty: a type without key figures gets one unnamed figure. */
  readonly otherIndexArray: readonly string[]
}

export interface ConfigChoice {
  readonly typeId: Id
  readonly callback?: (config: ProductConfig | undefined) => void
}

export interface CoversRequest {
  readonly typeId: Id
  readonly productName?: string
  /** The first cover becomes `defaultCover`. */
  readonly isFirstFetch?: boolean
  /** Gets the first cover, if it suits the name. */
  readonly callback?: (cover: string) => void
}

export interface Covers extends Pick<CoversRequest, 'typeId' | 'isFirstFetch'> {
  readonly list: readonly Cover[]
}

export type Template = ProductTemplate & Partial<ShopType>

export interface TemplateSearch {
  readonly keyword: string
  readonly typeId?: Id
  readonly showLoading?: boolean
  /** Called once the typing has paused. Returning false skips the search. */
  readonly continueFunc?: () => boolean
  readonly successCallback?: (count: number) => void
}

export interface TemplatesRequest {
  readonly typeId: Id
  readonly showLoading?: boolean
  readonly callback?: (templates: readonly Template[]) => void
}

/** Each member is absent until a request or a response has set it. */
export interface ProductList extends Partial<Page>, Paging {}

interface CoverList extends Paging {
  readonly list?: readonly Cover[]
}

export interface ShopState {
  /** By the shop's id. Only the adviser's own shop is ever here. */
  readonly homepage: ById<Shop>
  readonly homepagePaging?: Paging
  readonly typeList?: readonly ShopType[]
  readonly typeListPaging?: Paging
  readonly productList: ById<ProductList>
  /** The same lists without paging, for the sorting screen. */
  readonly productSortList?: ById<ProductList>
  readonly removedList: ProductList
  readonly allTypeList: readonly ProductConfig[]
  readonly allTypeListPaging?: Paging
  /** At least one type holds its maximum of custom products. */
  readonly canShowTipsForChooseProductType?: boolean
  /** Templates are offered when a custom product is started. */
  readonly isShowRecommend?: boolean
  /** The type that is being edited, and its index in `allTypeList`. */
  readonly selectProductConfig?: Partial<ProductConfig> & { readonly index: number }
  /** By the type's id. */
  readonly coverMap: Keyed<{ readonly defaultCover?: string }, CoverList>
  /** Templates similar to the product that is being edited. */
  readonly templateList?: readonly Template[]
}

export type Change<Member extends keyof ShopState> = Pick<ShopState, Member>

/** Search results go to the `search` slice and do not affect the shop's own lists. */
export const isSearch = ({ typeId, keyword }: ProductsRequest) => typeId === EListKey.all && Boolean(keyword)

export const isRecommended = (product: ShopProduct) => product.isRecommend === 'IS_RECOMMEND'

/** How many products the shop recommends, as far as that list has been loaded. */
export const recommendCountOf = ({ productList }: ShopState) =>
  rowsOf(productList[EListKey.recommend]?.list).filter(isRecommended).length

const initial: ShopState = {
  homepage: {},
  productList: {},
  removedList: {},
  allTypeList: [],
  isShowRecommend: false,
  coverMap: {},
}

function withPage(stored: ProductList | undefined, { list: page, total, pageNo }: Page): ProductList {
  const list = pageNo === 1 ? replaceWith(page) : mergeById(stored?.list, page, 'productId')
  const hasMore = isBelowTotal(total, pageNo)
  return { ...fetchSucceeded, list, hasMore, total, pageNo }
}

const withList = (state: ShopState, typeId: Id, change: ProductList) =>
  deepMerge(state, { productList: { [typeId]: change } })

const withSortList = (state: ShopState, typeId: Id, change: ProductList) =>
  deepMerge(state, { productSortList: { [typeId]: change } })

const withCovers = (state: ShopState, typeId: Id, change: CoverList) =>
  deepMerge(state, { coverMap: { [typeId]: change } })

function withoutProduct(state: ShopState, { typeId, productId }: ProductRef) {
  const { list, total, hasMore, pageNo } = state.productList[typeId] ?? {}
  if (!list) return state
  const others = list.filter((product) => !isSameId(product.productId, productId))
  // The server's pages move up after a removal, so a page that is no longer complete here must be requested again.
  const completePages = hasMore ? Math.floor(others.length / PAGE_SIZE) : pageNo
  return withList(state, typeId, { list: others, total: addToCount(total, -1), pageNo: completePages })
}

/** The rows, with the saved product's new texts. */
export const withSaved = (rows: readonly ShopProduct[] | undefined, saved: Partial<ShopProduct>) =>
  rows?.map((row) => (row.productId === saved.productId ? merge(row, saved) : row))

export const shop = slice(initial, (on) => [
  on(Actions.shop.fetchShopHomepage, (state) => deepMerge(state, { homepagePaging: fetchStarted() })),
  on(Actions.shop.setShopHomepage, {
    next: (state, { homepage }) => deepMerge(state, { homepage, homepagePaging: fetchSucceeded }),
    throw: (state) => deepMerge(state, { homepagePaging: fetchFailed }),
  }),
  on(Actions.shop.fetchShopTypeList, (state) => deepMerge(state, { typeListPaging: fetchStarted() })),
  on(Actions.shop.setShopTypeList, {
    next: (state, { typeList }) => deepMerge(state, { typeList, typeListPaging: fetchSucceeded }),
    throw: (state) => deepMerge(state, { typeListPaging: fetchFailed }),
  }),

  on(Actions.shop.fetchProductList, (state, request) =>
    isSearch(request) ? state : withList(state, request.typeId, fetchStarted(request)),
  ),
  on(Actions.shop.setProductList, {
    next: (state, { typeId, ...page }) => {
      const list = withPage(state.productList[typeId], page)
      return withList(state, typeId, list)
    },
    throw: (state, { typeId }) => withList(state, typeId, fetchFailed),
  }),
  on(Actions.shop.removeProductListById, (state, { typeId, productId }) => {
    const rest = withoutProduct(state, { typeId: EListKey.all, productId })
    return typeId === EListKey.all ? rest : withoutProduct(rest, { typeId, productId })
  }),
  on(Actions.shop.updateProductListById, (state, { typeId, productId, isRecommend }) => {
    const list = state.productList[typeId]?.list?.map((product) =>
      isSameId(product.productId, productId) ? merge(product, { isRecommend }) : product,
    )
    return list ? withList(state, typeId, { list }) : state
  }),
  // The lists load again, but the next edit may start before that, and must not bring the former texts back.
  on(Actions.shop.setSavedProduct, (state, saved) => {
    const lists = Object.entries(state.productList).map(([typeId, products]) => [
      typeId,
      { list: withSaved(products?.list, saved) },
    ])
    const removedList = { list: withSaved(state.removedList.list, saved) }
    return deepMerge(state, { productList: Object.fromEntries(lists), removedList })
  }),

  on(Actions.shop.fetchProductSortList, (state, { typeId }) => withSortList(state, typeId, fetchStarted())),
  on(Actions.shop.setProductSortList, {
    next: (state, { typeId, list }) => withSortList(state, typeId, { list: replaceWith(list), ...fetchSucceeded }),
    throw: (state, { typeId }) => withSortList(state, typeId, fetchFailed),
  }),

  on(Actions.shop.fetchRemovedList, (state, request) => deepMerge(state, { removedList: fetchStarted(request) })),
  on(Actions.shop.setRemovedList, {
    next: (state, page) => merge(state, { removedList: withPage(state.removedList, page) }),
    throw: (state) => deepMerge(state, { removedList: fetchFailed }),
  }),

  on(Actions.shop.fetchProductTypeListForApp, (state) => deepMerge(state, { allTypeListPaging: fetchStarted() })),
  on(Actions.shop.setProductTypeListForApp, {
    next: (state, types) => deepMerge(state, { ...types, allTypeListPaging: fetchSucceeded }),
    throw: (state) => deepMerge(state, { allTypeListPaging: fetchFailed }),
  }),
  on(Actions.shop.setCurrentProductConfig, (state, { typeId }) => {
    const index = state.allTypeList.findIndex((config) => isSameId(config.typeId, typeId))
    return merge(state, { selectProductConfig: { ...state.allTypeList[index], index } })
  }),
  on(Actions.shop.setCoverListLoading, (state, { typeId, refreshing }) => {
    const flags = refreshing ? fetchStarted({ refresh: true }) : { isFetching: false, refreshing: false }
    return withCovers(state, typeId, flags)
  }),
  on(Actions.shop.setCoverList, {
    next: (state, { typeId, list, isFirstFetch }) => {
      const defaultCover = isFirstFetch ? list[0]?.cover : state.coverMap.defaultCover
      const covers = { ...fetchSucceeded, list }
      return deepMerge(state, { coverMap: { defaultCover, [typeId]: covers } })
    },
    throw: (state, { typeId }) => withCovers(state, typeId, fetchFailed),
  }),
  on(Actions.shop.setTemplateList, merge),

  on(Actions.shop.clearShopHomepage, () => initial),
  on(Actions.user.clear, () => initial),
])
