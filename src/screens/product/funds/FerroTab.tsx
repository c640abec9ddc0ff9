/*
 * Lists the private funds in the store page by page, each as a card. Signing in decides whether
 * the list loads by itself and can be pulled to refresh; the fetched pages reach it through the
 * store.
 */
import { View } from 'react-native'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { EmptyList } from '@/components/states/EmptyList'
import { SignInFirst } from '@/components/states/SignInFirst'
import { StyleSheet } from '@/components/StyleSheet'
import { ProductFooter } from '@/screens/product/ProductNotices'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { SMProductCard } from './SMProductCard'

/** All private funds of our investor channel. */
export default function FerroTab() {
  const isSignedIn = useStore((state) => Boolean(state.user.uid))
  const funds = useStore((state) => state.product.smProductList)
  const paging = useStore((state) => state.product.smProductListPaging)
  const dispatch = useDispatch()

  // The request to sign in replaces the list only while the store has no funds. Funds that are
  // already there stay visible without a user, but are not refreshed.
  if (!isSignedIn && funds.length === 0) return <SignInFirst />

  const footer = <ProductFooter pageName="pageFund" />
  return (
    <BaseListComponent
      dataList={funds}
      paging={paging}
      autoLoad={isSignedIn}
      pullToRefresh={isSignedIn}
      fetchData={({ refresh }) => dispatch(Actions.product.fetchSmProductList({ refresh, showLoading: false }))}
      keyExtractor={({ productId, reserveId }) => `${productId}/${reserveId}`}
      renderItem={({ item }) => <SMProductCard fund={item} />}
      contentContainerStyle={styles.list}
      ListFooterComponent={footer}
      ListEmptyComponent={
        <View>
          <EmptyList desc="暂无产品" />
          {footer}
        </View>
      }
    />
  )
}

/**
 * `||` also replaces an inset of 0, so the last card keeps 30px below it.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: BOTTOM_INSET || '30px' },
})
