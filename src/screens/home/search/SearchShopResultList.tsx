/*
 * Lists the shop products that a search found and, depending on `shopOperateType`, lets them be
 * linked or managed. In link mode a row hands its product's id to the callback in `shop` and
 * closes the results on success. In other modes a row sends changes to the server and then starts
 * the loads that bring the store up to date. The rows come from the store, and the parent's
 * `fetchData` serves paging as well as the refresh after a change.
 */
import { useRoute } from '@react-navigation/native'
import { memo, useCallback } from 'react'
import type { ProductOperation, ShopProduct } from '@/api/answers/shop'
import { mainApi, submitApi } from '@/api/client'
import { FIRST_LOAD, type PageLoad } from '@/components/lists/BaseListComponent'
import { EmptyList } from '@/components/states/EmptyList'
import { StyleSheet } from '@/components/StyleSheet'
import { EShopOperateType } from '@/features/products/shopKinds'
import { ShopProductCell } from '@/features/products/ShopProductCell'
import { NavigationService } from '@/navigation/NavigationService'
import { functionParam } from '@/navigation/params'
import { EListKey, isRecommended, recommendCountOf } from '@/slices/shop'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { HitList } from './HitList'
import type { ShopOptions } from './searchTabs'

interface Props {
  shop?: ShopOptions
  fetchData(load: PageLoad): void
}

/** The products of the adviser's own shop that match, ready to be linked or managed. */
export function SearchShopResultList({ shop, fetchData }: Props) {
  const result = useStore((state) => state.search.result.shop)
  // Stays the same function for as long as `fetchData` does, since a new one would make each
  // memoised `ManageRow` render again.
  const reload = useCallback(() => fetchData(FIRST_LOAD), [fetchData])

  return (
    <HitList
      result={result}
      fetchData={fetchData}
      keyExtractor={({ productId }) => String(productId)}
      renderItem={({ item }) =>
        shop?.shopOperateType === EShopOperateType.link ? (
          <LinkRow product={item} shop={shop} />
        ) : (
          <ManageRow product={item} shop={shop} reload={reload} />
        )
      }
      contentContainerStyle={styles.content}
      ListEmptyComponent={<EmptyList desc="没有搜到结果" descTxtStyle={styles.empty} />}
    />
  )
}

interface Row {
  product: ShopProduct
  shop?: ShopOptions
}

const LinkRow = memo(function LinkRow({ product, shop }: Row) {
  const { productId } = product
  const screen = useRoute()

  // Resolves to whether the product was linked. If the options hold no usable callback, the result
  // is false and the screen stays open.
  async function link() {
    const isDone = (await functionParam(shop?.callLinkProduct)?.(productId)) ?? false
    // Close by key, because the product's page may be on top. That page closes itself.
    if (isDone) NavigationService.back(screen.key)
    return isDone
  }

  // Linked ids may arrive as strings, so they are compared as numbers: "1" matches product 1. A
  // product that is linked already gets a card without link handlers.
  return rowsOf(shop?.linkedProductIds).some((id) => Number(id) === productId) ? (
    <ShopProductCell product={product} shopOperateType={EShopOperateType.unlink} />
  ) : (
    <ShopProductCell
      product={product}
      shopOperateType={EShopOperateType.link}
      onLinkPress={link}
      onLinkProduct={link}
    />
  )
})

const ManageRow = memo(function ManageRow({ product, shop, reload }: Row & { reload(): void }) {
  const { productId, typeId } = product
  // Takes the shop's id from the first homepage in the store; it is `undefined` while none is
  // there.
  const shopId = useStore((state) => Object.values(state.shop.homepage)[0]?.shopId)
  const recommendCount = useStore((state) => recommendCountOf(state.shop))
  const dispatch = useDispatch()

  // Resolves to false if the server refuses, before anything is reloaded, which lets the card keep
  // its former state. On success it starts three loads: the search results, the homepage for the
  // product's type and the list of recommended products. None of them is awaited, so true is
  // returned before the store has the new data.
  async function operate(state: ProductOperation['state'], recommendType: ProductOperation['recommendType']) {
    if (!(await submitApi(mainApi.shop.product_operate, { params: { productId, state, recommendType } }))) return false
    reload()
    dispatch(Actions.shop.fetchShopHomepage({ typeId }))
    dispatch(Actions.shop.fetchProductList({ shopId, typeId: EListKey.recommend }))
    return true
  }

  // Changing a recommendation sends `ALL` as the state, while taking down and deleting send
  // `RECOMMEND_DEFAULT` as the recommendation. A successful edit bypasses `operate` and reloads
  // just the search results.
  return (
    <ShopProductCell
      product={product}
      shopOperateType={shop?.shopOperateType}
      initialChecked={isRecommended(product)}
      recommendCount={recommendCount}
      onRecStateChange={(recommend) => operate('ALL', recommend ? 'IS_RECOMMEND' : 'NOT_RECOMMEND')}
      onUnShelve={() => operate('OFFLINE', 'RECOMMEND_DEFAULT')}
      onDelete={() => operate('DELETE', 'RECOMMEND_DEFAULT')}
      onEditSuccess={reload}
    />
  )
})

const styles = StyleSheet.create({
  content: { paddingTop: '10px' },
  empty: { color: '#CCCCCC' },
})
