/*
 * Loads the homepage of a shop, its types and its product lists, and saves changes to them.
 * `shopFlow` binds each action to a worker, which calls the API and puts the result into the shop
 * state, or into the search state for a search. Changes to the shop are submitted first and
 * followed by a reload, so the stored lists come from the back end and are not computed here.
 * Workers that others call store their own failures and return, while the rest leave a failure to
 * the `failed` action given in `shopFlow`.
 */
import { put } from 'typed-redux-saga'
import type { Id } from '@/api/answers/common'
import { execApiSaga, mainApi, submitApiSaga } from '@/api/client'
import {
  EListKey,
  isSearch,
  type Addition,
  type HomepageRequest,
  type ListRequest,
  type Move,
  type ProductRef,
  type ProductsRequest,
  type RemovedRequest,
} from '@/slices/shop'
import { Actions } from '@/store/actions'
import { failed, requestFailed } from '@/store/catalog'
import { rowsOf } from '@/store/merge'
import { isCurrentSearch } from './search'
import { every, latest, load, personal } from './workers'

/** Does not throw after a failure, because another worker calls it and goes on. */
function* fetchShopHomepage({ needFetchProduct = true, typeId, showLoading }: HomepageRequest = {}) {
  const shop = yield* execApiSaga(mainApi.shop.shop_homepage, { showLoading })
  if (!shop) return yield* put(Actions.shop.setShopHomepage(requestFailed))
  const { shopId } = shop
  yield* put(Actions.shop.setShopHomepage({ homepage: { [shopId]: shop } }))
  // A caller that needs only the homepage itself, such as `shopTypeSort`, stops here.
  if (!needFetchProduct) return

  // The requested type comes first, then the recommended products if the shop shows them, then the
  // first type. A shop with none of these gives undefined, and no products are loaded.
  const shown = typeId || (shop.isShowRecommend ? EListKey.recommend : rowsOf(shop.typeList)[0]?.typeId)
  if (shown !== undefined) yield* loadProducts({ shopId, typeId: shown })
  // A request for one type also renews the list of all products, so that both agree after a change
  // such as an added product. The second test keeps `all` from being loaded twice. Type 3 gives
  // two requests, one after the other; a type chosen by the fallback above gives one.
  if (typeId && typeId !== EListKey.all) yield* loadProducts({ shopId, typeId: EListKey.all })
}

function* fetchShopTypeList({ shopId }: { shopId: Id }) {
  const data = yield* load(mainApi.shop.shop_type_list, { params: { shopId } })
  yield* put(Actions.shop.setShopTypeList({ typeList: rowsOf(data.list) }))
}

/** How the endpoint wants a list to be named. */
function listParams(typeId: Id) {
  if (typeId === EListKey.recommend) return { isRecommend: true }
  if (typeId === EListKey.all) return { isAllType: true }
  return { typeId }
}

/**
 * Shared by lists and searches: a plain list simply has no keyword. The page and the excluded ids
 * get their defaults here, so they are sent even if the caller names neither.
 */
function requestProducts({ typeId, shopId, keyword, pageNo = 1, excludeIds = [], showLoading }: ProductsRequest) {
  const params = { ...listParams(typeId), shopId, keyword, pageNo, excludeIds }
  return execApiSaga(mainApi.shop.product_list, { params, showLoading })
}

/** Does not throw after a failure, because another worker calls it and goes on. */
function* loadProducts(request: ProductsRequest) {
  const { typeId, pageNo = 1 } = request
  const data = yield* requestProducts(request)
  if (!data) return yield* put(Actions.shop.setProductList(failed({ typeId })))
  yield* put(Actions.shop.setProductList({ typeId, list: data.list, total: data.total, pageNo }))
}

/**
 * Finds products for a search text and stores them with the search results, not in the product
 * lists of the shop.
 */
function* searchProducts(request: ProductsRequest) {
  const { keyword, pageNo = 1, reload } = request
  const data = yield* requestProducts(request)
  // This comes before the check for a failure, so an outdated search neither stores its rows nor
  // reports an error. If 定投 is entered while 保险 is loading, the response for 保险 is dropped.
  const isCurrent = yield* isCurrentSearch(keyword)
  if (!isCurrent) return
  if (!data) throw requestFailed
  yield* put(Actions.search.setSearchTabResult({ type: 'shop', curPage: pageNo, reload, data: rowsOf(data.list) }))
}

/**
 * One action serves both uses. `productListFailed` must make the same distinction, or the error of
 * a search would end up in a product list.
 */
const fetchProductList = (request: ProductsRequest) =>
  isSearch(request) ? searchProducts(request) : loadProducts(request)

const productListFailed = (request: ProductsRequest) =>
  isSearch(request)
    ? Actions.search.setSearchTabResult(failed({ type: 'shop' }))
    : Actions.shop.setProductList(failed(request))

function* fetchRemovedList({ shopId, pageNo = 1 }: RemovedRequest) {
  const data = yield* load(mainApi.shop.get_removed_list, { params: { shopId, pageNo } })
  yield* put(Actions.shop.setRemovedList({ list: data.list, total: data.total, pageNo }))
}

/**
 * Nothing is reloaded or called back unless the product was added. The callback runs after the
 * reload and can therefore read the new lists. A failed reload does not stop it, because
 * `fetchShopHomepage` returns normally in that case.
 */
function* addPlatformProduct({ typeId, list, successCallback }: Addition) {
  const isAdded = yield* submitApiSaga(mainApi.shop.add_platform_product, { params: { list } })
  if (!isAdded) return
  yield* fetchShopHomepage({ typeId })
  successCallback?.()
}

/** Does not throw after a failure, because another worker calls it and goes on. */
function* fetchProductSortList({ typeId, shopId, showLoading }: ListRequest) {
  // This endpoint calls the recommended list `recommendOnly`, while `listParams` and
  // `shopProductSort` send `isRecommend`.
  const params = { shopId, ...(typeId === EListKey.recommend ? { recommendOnly: true } : { typeId }) }
  const data = yield* execApiSaga(mainApi.shop.product_sort_list, { params, showLoading })
  if (!data) return yield* put(Actions.shop.setProductSortList(failed({ typeId })))
  yield* put(Actions.shop.setProductSortList({ typeId, list: data.list }))
}

/**
 * Returns whether the move was saved. The homepage carries the types in their order, so it alone
 * is reloaded; the products within a type do not change.
 */
function* shopTypeSort(params: Move) {
  const isSaved = yield* submitApiSaga(mainApi.shop.shop_type_sort, { params })
  if (!isSaved) return false
  yield* fetchShopHomepage({ needFetchProduct: false })
  return true
}

/**
 * `typeId` is split from the rest so that the key `recommend`, which is no real type, is sent as a
 * flag instead.
 */
function* shopProductSort({ typeId, ...move }: Move & ProductRef) {
  const params = { ...move, ...(typeId === EListKey.recommend ? { isRecommend: true } : { typeId }) }
  const isSaved = yield* submitApiSaga(mainApi.shop.shop_product_sort, { params })
  if (!isSaved) return false
  const list = { shopId: move.shopId, typeId }
  // The sorting view and the shop's own list are stored apart, so both must be reloaded to show
  // the new position. Neither call throws, so a failure of the first does not keep the second from
  // running, and the move still counts as saved.
  yield* fetchProductSortList(list)
  yield* loadProducts(list)
  return true
}

/**
 * With `latest`, a new action cancels the worker of an earlier one, and `per` limits that to
 * actions with the same key. With `every`, all of them run to their end.
 */
export function* shopFlow() {
  // Each request also loads the products of its type, which a request for another type must not cancel.
  yield* latest(Actions.shop.fetchShopHomepage, personal(fetchShopHomepage), {
    per: 'typeId',
    failed: Actions.shop.setShopHomepage,
  })
  yield* latest(Actions.shop.fetchShopTypeList, personal(fetchShopTypeList), { failed: Actions.shop.setShopTypeList })
  // Screens request two lists back to back, and both responses must be stored.
  yield* every(Actions.shop.fetchProductList, personal(fetchProductList), { failed: productListFailed })
  yield* latest(Actions.shop.fetchRemovedList, personal(fetchRemovedList), { failed: Actions.shop.setRemovedList })
  yield* latest(Actions.shop.addPlatformProduct, personal(addPlatformProduct))
  yield* latest(Actions.shop.fetchProductSortList, personal(fetchProductSortList), {
    per: 'typeId',
    failed: Actions.shop.setProductSortList,
  })
  yield* latest(Actions.shop.shopTypeSort, personal(shopTypeSort))
  // A move in list 3 does not cancel the reload after a move in the recommended list, but a second
  // move in list 3 does.
  yield* latest(Actions.shop.shopProductSort, personal(shopProductSort), { per: 'typeId' })
}
