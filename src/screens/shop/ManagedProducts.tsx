/*
 * Lists the shop's products of one type, with controls to recommend or remove each.
 * useShopProducts supplies the rows together with what the list needs for paging. On the tab of
 * all products the recommended rows are drawn in the list's header and left out further down. The
 * cells hand their actions to setRecommended and removeFromShop and take the number of
 * recommendations from the store.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { memo } from 'react'
import { View } from 'react-native'
import type { Id } from '@/api/answers/common'
import type { ShopProduct } from '@/api/answers/shop'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { EShopOperateType, MOST_RECOMMENDED } from '@/features/products/shopKinds'
import { ShopProductCell } from '@/features/products/ShopProductCell'
import { EListKey, isRecommended, recommendCountOf } from '@/slices/shop'
import { useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { removeFromShop, setRecommended } from './productOperations'
import { useShopProducts } from './useShopProducts'

/** One tab of the shop's management. On "全部" the recommended products stand in a block at the top. */
export function ManagedProducts({ shopId, typeId }: { shopId: Id; typeId: Id }) {
  const products = useShopProducts(shopId, typeId)
  // Taken from the rows loaded so far, so a recommended product of a later page joins the block
  // when that page arrives. Of the rows A, B and C with B recommended, the block shows B and the
  // list A and C. On other tabs nothing is lifted out.
  const atTop = typeId === EListKey.all ? rowsOf(products.dataList).filter(isRecommended) : []

  return (
    <BaseListComponent
      // The block's rows stay in the list's data: they count for the empty state and for paging.
      {...products}
      keyExtractor={({ productId }) => String(productId)}
      renderItem={({ item }) => (atTop.includes(item) ? null : <ManagedProduct shopId={shopId} product={item} />)}
      ListHeaderComponent={
        atTop.length > 0 ? <RecommendedBlock shopId={shopId} products={atTop} /> : <View style={styles.spacer} />
      }
      emptyText="暂无产品"
    />
  )
}

function RecommendedBlock({ shopId, products }: { shopId: Id; products: readonly ShopProduct[] }) {
  // Comes from the list of recommendations in the store and not from the rows passed in, which may
  // be fewer. While that list is absent the total is 0, and the count is hidden although the
  // products are shown.
  const total = useStore((state) => state.shop.productList[EListKey.recommend]?.total ?? 0)

  return (
    <LinearGradient colors={[Color._fff5e3, Color._f5f5f5]} style={styles.block}>
      {total > 0 && (
        <View style={styles.countLine}>
          <Icon name="shop_goldenStar" size={{ width: '33px', height: '31px' }} />
          <Text style={styles.count}>{`已推荐${total}/${MOST_RECOMMENDED} 款`}</Text>
        </View>
      )}
      {products.map((product) => (
        <ManagedProduct key={product.productId} shopId={shopId} product={product} />
      ))}
    </LinearGradient>
  )
}

/**
 * memo spares a row whose shopId and product are unchanged when the list renders again. A new
 * recommendCount still reaches each mounted row, because it comes from the store and not through
 * the props.
 */
const ManagedProduct = memo(function ManagedProduct({ shopId, product }: { shopId: Id; product: ShopProduct }) {
  const recommendCount = useStore((state) => recommendCountOf(state.shop))
  // Serves both onUnShelve and onDelete, so any difference between the two can come only from the
  // product itself.
  const remove = () => removeFromShop(shopId, product)

  return (
    <ShopProductCell
      product={product}
      shopOperateType={EShopOperateType.edit}
      initialChecked={isRecommended(product)}
      recommendCount={recommendCount}
      onRecStateChange={(isOn) => setRecommended(shopId, product, isOn)}
      onUnShelve={remove}
      onDelete={remove}
    />
  )
})

/**
 * The spacer is as high as the block's upper padding, so the content starts 30px down with or
 * without recommended products.
 */
const styles = StyleSheet.create({
  spacer: { height: '30px' },
  block: { paddingTop: '30px' },
  countLine: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '10px',
    marginHorizontal: '30px',
    marginBottom: '24px',
  },
  count: { fontSize: '26px', fontWeight: '500', color: Color._000_85 },
})
