/*
 * Sorts the products of each type on one page and the types themselves on the other. Both pages
 * stay mounted and read the same shop from the store, so a reordering of types reaches the product
 * tabs too. The product page fetches the sorted list of its selected type, and `SortedProducts`
 * reads it from the store by type id. Both hand their rows to `SortableNameList`, and send each
 * move through `dispatchAndWait`, whose result decides whether the new order stays.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef, useState, type ReactNode } from 'react'
import { Animated, View } from 'react-native'
import type { Id } from '@/api/answers/common'
import type { Shop } from '@/api/answers/shop'
import { Color } from '@/components/Color'
import { PageHeader } from '@/components/headers/PageHeader'
import { deviceWidth } from '@/components/screenMetrics'
import { EmptyList } from '@/components/states/EmptyList'
import { ErrorState } from '@/components/states/ErrorState'
import { SignInFirst } from '@/components/states/SignInFirst'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { CustomTabBar } from '@/components/tabs/CustomTabBar'
import { ShopTypeTabView } from '@/features/products/ShopTypeTabView'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { isSameId } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { RECOMMEND_TAB, selectOwnShop } from './ownShop'
import { SortableNameList } from './SortableNameList'

/**
 * The places are the values of `shownPage`: 0 shows the products, 1 the types.
 */
const PAGES = ['产品排序', '分类排序']
/** The switch has no line that would follow it. */
const position = new Animated.Value(0)

const fetchShop = () => Actions.shop.fetchShopHomepage({ needFetchProduct: false })

export default function ShopSort({ route }: ScreenProps<'ShopSort'>) {
  const typeId = textParam(route.params.typeId) ?? ''
  const uid = useStore((state) => state.user.uid)
  const shop = useStore(selectOwnShop)
  const hasFailed = useStore((state) => state.shop.homepagePaging?.isError)
  const [shownPage, showPage] = useState(0)
  const dispatch = useDispatch()

  // Only after a link: the shop's management has loaded the shop.
  useEffect(() => {
    // A failed load changes none of the dependencies, so it is not repeated by itself; the error
    // state's retry sends the next request.
    if (uid && !shop) dispatch(fetchShop())
  }, [dispatch, uid, shop])

  function renderPages() {
    if (!uid) return <SignInFirst />
    if (!shop) return hasFailed ? <ErrorState onRetry={() => dispatch(fetchShop())} /> : <Waiting />
    return (
      <>
        <Page isShown={shownPage === 0}>
          <ProductSortTab shop={shop} initialTypeId={typeId} />
        </Page>
        <Page isShown={shownPage === 1}>
          <TypeSortTab shop={shop} />
        </Page>
      </>
    )
  }

  const pageSwitch = (
    <CustomTabBar
      hiddenIndicator
      tabs={PAGES}
      activeTab={shownPage}
      goToPage={showPage}
      scrollValue={position}
      style={styles.switch}
      tabStyle={styles.switchPart}
      activeTabStyle={styles.activePart}
    />
  )
  return (
    <View style={styles.screen}>
      <PageHeader title={pageSwitch} background={Color._f8f8f8} />
      {/* No `TabView`: only the switch turns these pages, and one of them holds the pager for the types. */}
      <View style={styles.pages}>{renderPages()}</View>
    </View>
  )
}

/** Keeps its layout and scroll offset while it is hidden. */
function Page({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  // Hidden pages become transparent and move one screen width to the left, out of reach of
  // touches. Unmounting them instead would lose the chosen tab and the order on show.
  return (
    <View collapsable={false} aria-hidden={!isShown} style={[StyleSheet.absoluteFill, !isShown && styles.hidden]}>
      {children}
    </View>
  )
}

function ProductSortTab({ shop, initialTypeId }: { shop: Shop; initialTypeId: Id }) {
  const { shopId } = shop
  const dispatch = useDispatch()
  // By id, because the other page moves the types.
  const [chosenId, setChosenId] = useState(initialTypeId)
  // The type that was last asked for. It is a ref because changing it need not render anything.
  const loadedId = useRef<Id>(undefined)

  const types = rowsOf(shop.typeList)
  // Unlike the shop page, the recommendations have a tab here just when the shop shows them, so
  // index 0 can be an ordinary type.
  const tabs = shop.isShowRecommend ? [RECOMMEND_TAB, ...types] : types
  // The route gives the id as text, while a type's id can be a number, hence `isSameId` instead of
  // `===`.
  const chosenTab = tabs.findIndex((tab) => isSameId(tab.typeId, chosenId))
  // An id that no tab has gives -1, which becomes the first tab.
  const selectedTab = Math.max(0, chosenTab)
  const typeId = tabs[selectedTab]?.typeId

  // Runs on focus and whenever the selected type changes, so `onChangeTab` just sets the id and
  // the request follows from here.
  useFocusEffect(
    useCallback(() => {
      if (typeId === undefined) return
      // Loading shows for a type other than the last one. Opening type 1, then 3, shows it twice;
      // coming back to the screen on 3 refreshes the list quietly.
      dispatch(Actions.shop.fetchProductSortList({ shopId, typeId, showLoading: typeId !== loadedId.current }))
      loadedId.current = typeId
    }, [dispatch, shopId, typeId]),
  )

  // Has to stay below the hooks. Without tabs `typeId` is undefined, and the effect above sends
  // nothing.
  if (tabs.length === 0) return <EmptyList desc="暂无数据" />
  return (
    <ShopTypeTabView
      typeList={tabs}
      selectedTab={selectedTab}
      bgColor="transparent"
      onChangeTab={(index) => setChosenId(tabs[index]?.typeId ?? '')}
      renderPageView={(tab) => <SortedProducts shopId={shopId} typeId={tab.typeId} />}
    />
  )
}

/**
 * Each type has its own entry in `productSortList`, so a tab without one waits by itself. A list
 * that is already there stays on show even if its reload fails.
 */
function SortedProducts({ shopId, typeId }: { shopId: Id; typeId: Id }) {
  const { list, isError } = useStore((state) => state.shop.productSortList?.[typeId]) ?? {}
  const dispatch = useDispatch()
  const retry = () => dispatch(Actions.shop.fetchProductSortList({ shopId, typeId, showLoading: true }))

  if (!list) return isError ? <ErrorState onRetry={retry} /> : <Waiting />
  return (
    <View style={styles.products}>
      <SortableNameList
        dataList={list}
        headerTitle="产品名称"
        idOf={({ productId }) => productId}
        nameOf={({ productName }) => productName}
        onMove={({ productId }, move) =>
          dispatchAndWait(Actions.shop.shopProductSort({ typeId, shopId, ...move, productId }))
        }
      />
    </View>
  )
}

/**
 * `typeList` goes on as the store holds it. A copy made on each render would be a new reference
 * and would discard the order on show.
 */
function TypeSortTab({ shop: { shopId, typeList } }: { shop: Shop }) {
  return (
    <SortableNameList
      dataList={typeList}
      headerTitle="分类名称"
      idOf={({ typeId }) => typeId}
      nameOf={({ typeName }) => typeName}
      onMove={({ typeId }, move) => dispatchAndWait(Actions.shop.shopTypeSort({ typeId, shopId, ...move }))}
    />
  )
}

/**
 * `hidden` must shift by the full device width, as the pages lie on top of each other and the
 * second would otherwise cover the first.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Color._f8f8f8 },
  pages: { flex: 1 },
  hidden: { opacity: 0, transform: [{ translateX: -deviceWidth }] },
  products: { flex: 1, paddingTop: '10px' },
  switch: { width: '363px', height: '62px', padding: '2px', borderRadius: '31px', backgroundColor: '#EAEAEA' },
  switchPart: { borderRadius: '29px' },
  activePart: { backgroundColor: Color.card },
})
