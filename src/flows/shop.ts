import { put } from 'typed-redux-saga'
import type { Id } from '@/api/answers/common'
import { execApiSaga, mainApi } from '@/api/client'
import {
  EListKey,
  isSearch,
  type Addition,
  type HomepageRequest,
  type ListRequest,
  type Move,
  type ProductRef,
  type ProductsRequest,
} from '@/slices/shop'
import { Actions } from '@/store/actions'
import { failed } from '@/store/catalog'
import { rowsOf } from '@/store/merge'
import { answerFor } from './search'
import { every, latest, personal } from './workers'

function* fetchShopHomepage({ needFetchProduct = true, typeId, showLoading }: HomepageRequest = {}) {
  const shop = yield* execApiSaga(mainApi.shop.shop_homepage, { showLoading })
  if (!shop) return
  const { shopId } = shop
  yield* put(Actions.shop.setShopHomepage({ homepage: { [shopId]: shop } }))
  if (!needFetchProduct) return

  const shown = typeId || (shop.isShowRecommend ? EListKey.recommend : rowsOf(shop.typeList)[0]?.typeId)
  if (shown !== undefined) yield* loadProducts({ shopId, typeId: shown })
  if (typeId && typeId !== EListKey.all) yield* loadProducts({ shopId, typeId: EListKey.all })
}

function* fetchShopTypeList({ shopId }: { shopId: Id }) {
  const data = yield* execApiSaga(mainApi.shop.shop_type_list, { params: { shopId } })
  if (data) yield* put(Actions.shop.setShopTypeList({ typeList: rowsOf(data.list) }))
}

function askForProducts({ typeId, shopId, keyword, pageNo = 1, excludeIds = [], showLoading }: ProductsRequest) {
  const list =
    typeId === EListKey.recommend ? { isRecommend: true } : typeId === EListKey.all ? { isAllType: true } : { typeId }
  const params = { ...list, shopId, keyword, pageNo, excludeIds }
  return execApiSaga(mainApi.shop.product_list, { params, showLoading })
}

/** Gives whether the page came. */
function* loadProducts(request: ProductsRequest) {
  const { typeId, pageNo = 1 } = request
  const data = yield* askForProducts(request)
  if (data) yield* put(Actions.shop.setProductList({ typeId, list: data.list, total: data.total, pageNo }))
  return data !== null
}

function* searchProducts(request: ProductsRequest) {
  const { keyword, pageNo = 1, reload } = request
  const data = yield* answerFor('shop', keyword, askForProducts(request))
  if (!data) return
  yield* put(Actions.search.setSearchTabResult({ type: 'shop', curPage: pageNo, reload, data: rowsOf(data.list) }))
}

function* fetchProductList(request: ProductsRequest) {
  if (isSearch(request)) return yield* searchProducts(request)
  if (!(yield* loadProducts(request))) yield* put(Actions.shop.setProductList(failed({ typeId: request.typeId })))
}

function* fetchRemovedList({ shopId, pageNo = 1 }: { shopId: Id; pageNo?: number }) {
  const data = yield* execApiSaga(mainApi.shop.get_removed_list, { params: { shopId, pageNo } })
  if (data) yield* put(Actions.shop.setRemovedList({ list: data.list, total: data.total, pageNo }))
}

function* addPlatformProduct({ typeId, list, successCallback }: Addition) {
  if (!(yield* execApiSaga(mainApi.shop.add_platform_product, { params: { list } }))) return
  yield* fetchShopHomepage({ typeId })
  successCallback?.()
}

function* fetchProductSortList({ typeId, shopId, showLoading }: ListRequest) {
  const params = { shopId, ...(typeId === EListKey.recommend ? { recommendOnly: true } : { typeId }) }
  const data = yield* execApiSaga(mainApi.shop.product_sort_list, { params, showLoading })
  if (data) yield* put(Actions.shop.setProductSortList({ typeId, list: data.list }))
}

function* shopTypeSort(params: Move) {
  if (yield* execApiSaga(mainApi.shop.shop_type_sort, { params })) yield* fetchShopHomepage({ needFetchProduct: false })
}

function* shopProductSort({ typeId, ...move }: Move & ProductRef) {
  const params = { ...move, ...(typeId === EListKey.recommend ? { isRecommend: true } : { typeId }) }
  if (!(yield* execApiSaga(mainApi.shop.shop_product_sort, { params }))) return
  const list = { shopId: move.shopId, typeId }
  yield* fetchProductSortList(list)
  yield* loadProducts(list)
}

export function* shopFlow() {
  yield* latest(Actions.shop.fetchShopHomepage, personal(fetchShopHomepage))
  yield* latest(Actions.shop.fetchShopTypeList, personal(fetchShopTypeList))
  // Screens ask for two lists back to back, and both answers must land.
  yield* every(Actions.shop.fetchProductList, personal(fetchProductList), {
    list: 'typeId',
    failed: Actions.shop.setProductList,
  })
  yield* latest(Actions.shop.fetchRemovedList, personal(fetchRemovedList))
  yield* latest(Actions.shop.addPlatformProduct, personal(addPlatformProduct))
  yield* latest(Actions.shop.fetchProductSortList, personal(fetchProductSortList))
  yield* latest(Actions.shop.shopTypeSort, personal(shopTypeSort))
  yield* latest(Actions.shop.shopProductSort, personal(shopProductSort))
}
