// Changes to one product of the shop: the request, and then whatever in the store it has made stale.
import type { Id } from '@/api/answers/common'
import type { ProductOperation, ShopProduct } from '@/api/answers/shop'
import { callApiBase, mainApi, submitApi } from '@/api/client'
import { toastFailure } from '@/api/feedback'
import { isKickedOut, refusalOf } from '@/api/refusal'
import { ESource } from '@/features/products/shopKinds'
import { showAlert } from '@/overlays/Dialog'
import { Toast } from '@/overlays/Toast'
import { EListKey, isRecommended } from '@/slices/shop'
import { Actions } from '@/store/actions'
import type { Action } from '@/store/catalog'
import { getStore } from '@/store/store'

/**
 * Without a store this does nothing, so the operations below need not check for one.
 */
const dispatch = (action: Action) => getStore()?.dispatch(action)

/**
 * A list that has not been loaded counts as 0.
 */
const totalOf = (typeId: Id) => getStore()?.getState().shop.productList[typeId]?.total ?? 0

const reloadList = (shopId: Id, typeId: Id) => dispatch(Actions.shop.fetchProductList({ shopId, typeId, pageNo: 1 }))

const operate = (params: ProductOperation) => submitApi(mainApi.shop.product_operate, { params })

/**
 * Used for changes that are not about recommending. `setRecommended` builds its own params, with
 * the state `ALL`.
 */
const stateChange = ({ productId }: ShopProduct, state: ProductOperation['state']): ProductOperation => ({
  productId,
  state,
  recommendType: 'RECOMMEND_DEFAULT',
})

/** Gives whether the server has accepted the change. */
export async function setRecommended(shopId: Id, { productId, typeId }: ShopProduct, isOn: boolean) {
  const recommendType = isOn ? 'IS_RECOMMEND' : 'NOT_RECOMMEND'
  // Has to be read before the request and the reloads, which change the total. Adding to 0
  // recommended products makes the first one, and taking away from 1 removes the last.
  const isFirstOrLast = totalOf(EListKey.recommend) === (isOn ? 0 : 1)
  if (!(await operate({ productId, state: 'ALL', recommendType }))) return false

  // The lists that are already loaded are corrected at once. The reloads then bring the
  // recommended list and the full list in line with the server.
  dispatch(Actions.shop.updateProductListById({ productId, typeId, isRecommend: recommendType }))
  reloadList(shopId, EListKey.recommend)
  reloadList(shopId, EListKey.all)
  // The shop gains or loses its tab of recommended products.
  if (isFirstOrLast) dispatch(Actions.shop.fetchShopHomepage())
  if (isOn) Toast.show({ message: '已成功加入推荐' })
  return true
}

/** Takes a custom product down, or deletes a platform product. */
export async function removeFromShop(shopId: Id, product: ShopProduct) {
  const { productId, typeId } = product
  // Decides between the two ways out of the shop: a custom product goes `OFFLINE`, from where
  // `restoreProduct` can bring it back, and any other is deleted.
  const isCustom = product.source === ESource.custom
  // Worked out before the product leaves the lists. With `<= 1`, a recommended list that was never
  // loaded also counts as the last one.
  const isLastRecommended = isRecommended(product) && totalOf(EListKey.recommend) <= 1
  if (!(await operate(stateChange(product, isCustom ? 'OFFLINE' : 'DELETE')))) return

  // This was the last product of its type, or the type's list is not loaded. The shop's record is
  // then fetched with the full list as its type, not with the one that has just become empty. The
  // total must be read before the removal below.
  if (totalOf(typeId) <= 1) {
    dispatch(Actions.shop.fetchShopHomepage({ typeId: EListKey.all }))
  } else if (!isCustom || isLastRecommended) {
    // The shop's record names the platform products that the picker leaves out, and tells whether any is recommended.
    dispatch(Actions.shop.fetchShopHomepage({ needFetchProduct: false }))
  }
  dispatch(Actions.shop.removeProductListById({ productId, typeId }))
  if (isRecommended(product)) reloadList(shopId, EListKey.recommend)
}

/**
 * Restoring and deleting both change the list of removed products, so they share this reload of
 * that list and of the shop's record for the product's type.
 */
function reloadRemoved(shopId: Id, { typeId }: ShopProduct) {
  dispatch(Actions.shop.fetchRemovedList({ shopId }))
  dispatch(Actions.shop.fetchShopHomepage({ shopId, typeId }))
}

export async function restoreProduct(shopId: Id, product: ShopProduct) {
  const params = stateChange(product, 'ONLINE')
  // Calls the API directly instead of through `operate`, because the whole result is needed to
  // tell the kinds of failure apart.
  const result = await callApiBase(mainApi.shop.product_operate, { params, showLoading: true, showLogin: true })

  if (result.data?.code === 0) {
    reloadRemoved(shopId, product)
  } else if (refusalOf(result) === null) {
    // A user who has been kicked out gets no toast from here.
    if (!isKickedOut(result.data?.code)) toastFailure(result.data?.message)
  } else {
    // A refusal is shown as the limit of 20 custom products for the type, in an alert that stays
    // until it is answered.
    showAlert(`抱歉，店铺中${product.typeName}类型的自定义产品数量已达上限20个`, '知道了', '重新加入店铺失败')
  }
}

export async function deleteRemovedProduct(shopId: Id, product: ShopProduct) {
  if (await operate(stateChange(product, 'DELETE'))) reloadRemoved(shopId, product)
}
