/*
 * Lists a shop's removed products page by page from the store and lets the adviser restore, delete
 * or edit them. The list asks for pages through `fetchRemovedList` and shows what `removedList`
 * holds; each row passes its own product and the shop's id to the operations. Without a user or a
 * shop id, a placeholder replaces the list.
 */
import { memo } from 'react'
import type { Id } from '@/api/answers/common'
import type { ShopProduct } from '@/api/answers/shop'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { EmptyList } from '@/components/states/EmptyList'
import { SignInFirst } from '@/components/states/SignInFirst'
import { StyleSheet } from '@/components/StyleSheet'
import { EShopOperateType } from '@/features/products/shopKinds'
import { ShopProductCell } from '@/features/products/ShopProductCell'
import { numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { deleteRemovedProduct, restoreProduct } from './productOperations'

/** The custom products that the adviser has taken out of the shop. */
export default function UnShelve({ route }: ScreenProps<'UnShelve'>) {
  const shopId = numberParam(route.params.shopId)
  const uid = useStore((state) => state.user.uid)
  const removed = useStore((state) => state.shop.removedList)
  const dispatch = useDispatch()

  // The hooks above run before these returns, because React needs the same hooks in the same order
  // on each render.
  if (!uid) return <SignInFirst />
  if (shopId === undefined) return <EmptyList desc="暂无记录" />
  // `removed` serves twice: its `list` gives the rows, and the object itself gives the paging
  // state.
  return (
    <BaseListComponent
      dataList={removed.list}
      paging={removed}
      fetchData={({ pageNo, refresh }) => dispatch(Actions.shop.fetchRemovedList({ shopId, pageNo, refresh }))}
      reloadKey={uid}
      onEndReachedThreshold={0.5}
      keyExtractor={({ productId }) => String(productId)}
      renderItem={({ item }) => <RemovedProduct shopId={shopId} product={item} />}
      contentContainerStyle={styles.content}
      emptyText="暂无记录"
    />
  )
}

/**
 * The callbacks are made in here, so the props are just the id and the product, and `memo` can
 * skip a row while both stay the same.
 */
const RemovedProduct = memo(function RemovedProduct({ shopId, product }: { shopId: Id; product: ShopProduct }) {
  const dispatch = useDispatch()

  return (
    <ShopProductCell
      product={product}
      shopOperateType={EShopOperateType.unShelve}
      onRestore={() => restoreProduct(shopId, product)}
      onDelete={() => deleteRemovedProduct(shopId, product)}
      onEditSuccess={() => dispatch(Actions.shop.fetchRemovedList({ shopId, pageNo: 1 }))}
    />
  )
})

const styles = StyleSheet.create({
  content: { paddingTop: '30px', paddingBottom: BOTTOM_INSET },
})
