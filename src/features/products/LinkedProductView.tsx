/*
 * Lets the user pick a product of the shop and link it to a piece of content, on a page inside a
 * switch panel. The opener passes in a loaded type list, from which the tabs are made, and each
 * tab then pages its own products. Opening a product, the search or the shop page hides the panel
 * first or right after, and a will-focus listener brings it back. A link that succeeds is reported
 * through `onLinked` and closes the panel, whichever page it was started from.
 */
import { Image } from 'expo-image'
import { useEffect, useEffectEvent, useState, type ReactElement } from 'react'
import { View } from 'react-native'
import type { Id } from '@/api/answers/common'
import type { ShopAnswers, ShopProduct } from '@/api/answers/shop'
import emptyShop from '@/assets/noDataIcon/emptyShop.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { BaseListComponent, FIRST_LOAD } from '@/components/lists/BaseListComponent'
import { usePagedRows } from '@/components/lists/usePagedRows'
import type { PanelPageProps } from '@/components/popups/SwitchPanel'
import { SwitchPanelHeader } from '@/components/popups/SwitchPanelHeader'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { NavigationService } from '@/navigation/NavigationService'
import type { AddWillFocusListener } from '@/navigation/useWillFocus'
import { isBelowTotal, isSameId } from '@/slices/paging'
import { rowsOf } from '@/store/merge'
import { getProductList, getShopTypeList, recommendProduct, type LinkedArticleType } from './productLinks'
import { EShopOperateType } from './shopKinds'
import { ShopProductCell } from './ShopProductCell'
import { ShopTypeTabView } from './ShopTypeTabView'

export interface LinkRequest {
  linkedArticleType: LinkedArticleType
  articleId: Id
  /** The products that are linked to the content already. */
  linkedProductIds: readonly Id[]
  /** From `useWillFocus` of the content's screen. */
  addWillFocusListener: AddWillFocusListener
}

type TypeListResult = ShopAnswers['shop/shop_type_list']

interface Params extends LinkRequest {
  typeListResult: TypeListResult
  onLinked(): void
}

/**
 * The id -1 is a marker for this view only: `TypeProducts` recognises it and sends type 0 with the
 * recommend flag instead.
 */
const RECOMMEND_TAB = { typeId: -1, typeName: '推荐' }

/**
 * The extra tab comes first and needs at least one real type. Three types with `isShowRecommend`
 * give four tabs; no types give an empty array even with the flag, and that is what brings up
 * `EmptyShop`.
 */
function tabsOf({ list, isShowRecommend }: TypeListResult) {
  const types = rowsOf(list)
  return isShowRecommend && types.length > 0 ? [RECOMMEND_TAB, ...types] : types
}

/** The one page of `LinkedProductPopup`. */
export function LinkedProductView({ nav }: PanelPageProps<Params>) {
  const { linkedArticleType, articleId, linkedProductIds, addWillFocusListener, onLinked } = nav.params
  // The initializer runs on the first render only. A later `typeListResult` in the params would
  // not reach the tabs; they change through `refresh`.
  const [tabs, setTabs] = useState(() => tabsOf(nav.params.typeListResult))
  const [selectedTab, setSelectedTab] = useState(0)
  const [refreshCount, setRefreshCount] = useState(0)

  // Also handed to the search and product pages, which call it while the panel is hidden, so it
  // has to close the panel itself. The result tells such a page whether the link was made; after
  // `false` the panel stays open and `onLinked` is not called.
  async function link(productId: number) {
    if (!(await recommendProduct(linkedArticleType, articleId, productId))) return false
    onLinked()
    nav.close()
    return true
  }

  async function refresh() {
    const typeListResult = await getShopTypeList({ showLogin: false })
    // Without an answer the old tabs, their rows and the selection all stay.
    if (!typeListResult) return
    setTabs(tabsOf(typeListResult))
    // The old index could point to another type in the new list, or past its end.
    setSelectedTab(0)
    // The count is the `key` of the tab view, so a new value remounts it: the pages drop their
    // rows and the first tab loads from page 1 again.
    setRefreshCount((count) => count + 1)
  }

  function hideUntilReturn() {
    nav.hideToOutside()
    addWillFocusListener(nav.showFromOutside, nav.close)
  }

  // Unlike `search`, this adds a second listener, because products added on the shop page can
  // change both the types and the rows.
  function addProducts() {
    hideUntilReturn()
    addWillFocusListener(refresh)
    NavigationService.navigate('ShopManage', { showAddPop: true })
  }

  function search() {
    hideUntilReturn()
    const shop = { shopOperateType: EShopOperateType.link, callLinkProduct: link, linkedProductIds }
    NavigationService.navigate('Search', { currentPageKey: 'shop', shop })
  }

  function renderProduct(product: ShopProduct) {
    // The card calls `onItemPress` after it has asked for the product's page, so the panel gives
    // way to that page and returns with the content's screen.
    const card = { product, cellStyle: styles.card, onItemPress: hideUntilReturn }
    // A linked product gets no link callbacks, so neither its card nor its own page offers to link
    // it a second time.
    if (linkedProductIds.some((id) => isSameId(id, product.productId))) {
      return <ShopProductCell {...card} shopOperateType={EShopOperateType.unlink} />
    }
    const linkThis = () => link(product.productId)
    return (
      <ShopProductCell
        {...card}
        shopOperateType={EShopOperateType.link}
        onLinkPress={linkThis}
        onLinkProduct={linkThis}
      />
    )
  }

  if (tabs.length === 0) {
    return (
      <>
        <SwitchPanelHeader isFirst navOptions={{ title: '关联产品' }} leftBtn={nav.close} />
        <EmptyShop onAdd={addProducts} />
      </>
    )
  }

  return (
    <View style={styles.page}>
      <SwitchPanelHeader
        isFirst
        navOptions={{ title: '关联产品', rightBtn: { text: '+ 添加产品', onPress: addProducts } }}
        headerStyle={styles.header}
        leftBtn={nav.close}
      />
      <ShopTypeTabView
        key={refreshCount}
        typeList={tabs}
        selectedTab={selectedTab}
        bgColor={Color._f8f8f8}
        onChangeTab={setSelectedTab}
        onSearch={search}
        renderPageView={({ typeId }, index) => (
          <TypeProducts typeId={typeId} isSelected={index === selectedTab} renderProduct={renderProduct} />
        )}
      />
    </View>
  )
}

LinkedProductView.navOptions = { header: false }

interface TypeProductsProps {
  typeId: number
  isSelected: boolean
  renderProduct(product: ShopProduct): ReactElement
}

function TypeProducts({ typeId, isSelected, renderProduct }: TypeProductsProps) {
  const products = usePagedRows(async ({ pageNo }) => {
    const isRecommend = typeId === RECOMMEND_TAB.typeId
    // The recommend tab asks with (0, true, pageNo), a type with id 7 with (7, false, pageNo).
    const page = await getProductList(isRecommend ? 0 : typeId, isRecommend, pageNo)
    // A missing answer is passed on as it is, so that it isn't taken for an empty last page.
    return page && { rows: page.list, hasMore: isBelowTotal(page.total, pageNo) }
  })

  // Each visit to a tab loads one more page of it.
  const loadNextPage = useEffectEvent(() => {
    // The defaults cover a tab that has loaded nothing: page 0 leads to `FIRST_LOAD`. Once page 1
    // is there, the next visit asks for page 2, until `hasMore` is false.
    const { isFetching, hasMore = true, pageNo = 0 } = products.paging
    if (isFetching || !hasMore) return
    const nextPage = { pageNo: pageNo + 1, isLoadMore: true, showLoading: false, refresh: false }
    products.fetchData(pageNo === 0 ? FIRST_LOAD : nextPage)
  })
  // Only a change of `isSelected` may trigger this. The effect event reads the latest paging
  // without being a dependency; if paging were one, each loaded page would start the next.
  useEffect(() => {
    if (isSelected) loadNextPage()
  }, [isSelected])

  // `autoLoad` is off because the effect above makes the first request, and only once the tab is
  // selected.
  return (
    <BaseListComponent
      {...products}
      autoLoad={false}
      pullToRefresh={false}
      onEndReachedThreshold={0.5}
      keyExtractor={({ productId }) => String(productId)}
      renderItem={({ item }) => renderProduct(item)}
      contentContainerStyle={styles.list}
      emptyText="暂无产品"
    />
  )
}

function EmptyShop({ onAdd }: { onAdd(): void }) {
  return (
    <View style={styles.empty}>
      <Image source={emptyShop} style={styles.emptyPicture} />
      <Text style={styles.emptyText}>店铺尚未添加产品</Text>
      <BlockButton
        text="添加产品"
        iconName="shop_add"
        iconSize="small"
        gColors={['#F0D0A3', '#E2BF97']}
        btnCellStyle={styles.add}
        onPress={onAdd}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color._f8f8f8 },
  header: { backgroundColor: Color._f8f8f8 },
  list: { paddingTop: '10px', paddingBottom: BOTTOM_INSET },
  card: { marginBottom: '20px' },
  empty: { alignItems: 'center', paddingTop: '200px' },
  emptyPicture: { width: '220px', height: '220px' },
  emptyText: { marginTop: '30px', fontSize: '26px', color: Color.lightTextColor },
  add: { width: '420px', marginTop: '80px' },
})
