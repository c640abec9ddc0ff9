/*
 * Draws the shop page from the store: a sample when `selectIsAdviser` is false, the list with its
 * tabs when the shop has types, and otherwise an empty shop, an error or a waiting state under the
 * same head. The shop is asked for on every focus, the list of all types once on mounting. In
 * `StockedShop` the chosen type's id decides both the selected tab and the products on show. One
 * scroll offset, written by the list, drives the floating headers, whose strip shares its tabs and
 * selection with the strip in the list.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react'
import { Animated, View } from 'react-native'
import type { Id } from '@/api/answers/common'
import type { Shop } from '@/api/answers/shop'
import { Color } from '@/components/Color'
import { PageHeader } from '@/components/headers/PageHeader'
import { BaseListComponent, type ListHandle } from '@/components/lists/BaseListComponent'
import { HEADER_HEIGHT } from '@/components/screenMetrics'
import { ErrorState } from '@/components/states/ErrorState'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { ShopProductCell } from '@/features/products/ShopProductCell'
import { ShopTypeStrip } from '@/features/products/ShopTypeTabView'
import { ShareActionBar } from '@/features/share/ShareActionBar'
import { NavigationService } from '@/navigation/NavigationService'
import { Loading } from '@/overlays/Loading'
import { useNativeDriver } from '@/platform/animation'
import { useScrollOffset } from '@/platform/scrollOffset'
import { selectIsAdviser } from '@/slices/roles'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { AddProductEntry, NoProducts, NoRecommendations } from './EmptyShop'
import { RECOMMEND_TAB, selectOwnShop } from './ownShop'
import { SampleShop } from './SampleShop'
import { ScrollingHeaders, ShopHead, STICKY_END } from './ShopHead'
import { shareShop } from './shopShare'
import { useShopProducts } from './useShopProducts'
import { useTabLoad } from './useTabLoad'

/** The signed-in adviser's own shop. */
export default function ShopDetail() {
  const isCertified = useStore(selectIsAdviser)
  const hasAllTypes = useStore((state) => state.shop.allTypeList.length > 0)
  const shop = useStore(selectOwnShop)
  const hasFailed = useStore((state) => state.shop.homepagePaging?.isError)
  const haveTypesFailed = useStore((state) => state.shop.allTypeListPaging?.isError)
  const dispatch = useDispatch()
  const { entrance, isEntering } = useEntrance()

  // An effect event, so that the empty dependency list below still reads the current
  // `hasAllTypes`. Types that are already in the store are not fetched again.
  const loadTypes = useEffectEvent(() => hasAllTypes || dispatch(Actions.shop.fetchProductTypeListForApp()))
  useEffect(() => void loadTypes(), [])

  // Memoised because `useFocusEffect` runs again for every new callback. As it stands, it runs on
  // focus and when `isCertified` changes, and it serves as the retry of the error state too.
  const loadShop = useCallback(() => {
    if (isCertified) dispatch(Actions.shop.fetchShopHomepage())
  }, [dispatch, isCertified])
  useFocusEffect(loadShop)

  // A failure counts only while there is no shop: one that is already in the store stays on show
  // when a later reload fails.
  function renderContent() {
    if (!isCertified) return <SampleShop />
    if (shop && rowsOf(shop.typeList).length > 0) return <StockedShop shop={shop} />
    return (
      <>
        <ShopHead />
        {shop && <NoProducts />}
        {shop && <AddProductEntry shop={shop} entrance={entrance} />}
        {!shop && (hasFailed ? <ErrorState onRetry={loadShop} /> : <Waiting />)}
        <PageHeader background="transparent" style={styles.header} />
      </>
    )
  }

  return (
    <View style={styles.page}>
      {renderContent()}
      {/* A failure ends it early, because it would lie on the toast. */}
      {isEntering && !hasFailed && !haveTypesFailed && <Loading />}
    </View>
  )
}

/** A value that goes from 0 to 1 a second after the page has opened. */
function useEntrance() {
  const [entrance] = useState(() => new Animated.Value(0))
  const [isEntering, setEntering] = useState(true)

  useEffect(() => {
    const animation = Animated.timing(entrance, { toValue: 1, delay: 1000, duration: 300, useNativeDriver })
    // `finished` is false when the cleanup stops the animation, so leaving early sets no state.
    // Undisturbed, `isEntering` ends after 1000 + 300 ms.
    animation.start(({ finished }) => finished && setEntering(false))
    return () => animation.stop()
  }, [entrance])

  return { entrance, isEntering }
}

/**
 * Expects at least one type, which `renderContent` checks; otherwise the initial tab 1 would have
 * no entry in `tabs`.
 */
function StockedShop({ shop }: { shop: Shop }) {
  const { shopId } = shop
  const user = useStore((state) => state.user)
  const dispatch = useDispatch()
  const loadTab = useTabLoad()
  const [scrollY, onScroll] = useScrollOffset(STICKY_END)
  const list = useRef<ListHandle>(null)

  // The initial tab's list comes with the shop. The choice is kept by id, because types can be moved and removed.
  const initialTab = shop.isShowRecommend ? 0 : 1
  const [choice, setChoice] = useState<{ initialTab: number; typeId?: Id }>({ initialTab })
  // Setting state while rendering makes React render again at once. When `isShowRecommend`
  // changes, the user's choice is dropped; the next pass finds equal values, so it does not loop.
  if (choice.initialTab !== initialTab) setChoice({ initialTab })

  // The recommendations are at index 0 even when `isShowRecommend` is false, so the first type is
  // at 1. With types A and B and no recommendations, `initialTab` is 1 and A opens.
  const tabs = [RECOMMEND_TAB, ...rowsOf(shop.typeList)]
  // Without a choice, or when the chosen type has been removed, this is -1 and the initial tab is
  // taken.
  const chosenTab = tabs.findIndex((tab) => tab.typeId === choice.typeId)
  const selectedTab = chosenTab < 0 ? initialTab : chosenTab
  const { typeId } = tabs[selectedTab] ?? RECOMMEND_TAB
  const products = useShopProducts(shopId, typeId)

  // The strip follows the press at once, while the request goes through `loadTab`, which may skip
  // it in a quick run of changes.
  function changeTab(index: number) {
    const tab = tabs[index] ?? RECOMMEND_TAB
    setChoice({ initialTab, typeId: tab.typeId })
    loadTab(() => dispatch(Actions.shop.fetchProductList({ shopId, typeId: tab.typeId })))
  }

  // The floating strip is pressed with the list scrolled down, so the new tab's list has to start
  // from its top.
  function changeTabFromFloatingStrip(index: number) {
    changeTab(index)
    list.current?.scrollToOffset(0, false)
  }

  const share = () => shareShop(shop, user)
  const strip = { typeList: tabs, selectedTab, onChangeTab: changeTab }

  return (
    <>
      <BaseListComponent
        ref={list}
        {...products}
        progressViewOffset={HEADER_HEIGHT}
        onScroll={onScroll}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <ShopProductCell product={item} />}
        ListHeaderComponent={
          <ShopHead>
            <ShopTypeStrip {...strip} bgColor="transparent" />
          </ShopHead>
        }
        ListEmptyComponent={typeId === RECOMMEND_TAB.typeId ? <NoRecommendations /> : <NoProducts />}
      />
      <ScrollingHeaders scrollY={scrollY} onShare={share}>
        <ShopTypeStrip {...strip} onChangeTab={changeTabFromFloatingStrip} />
      </ScrollingHeaders>
      <ShareActionBar
        btnList={[
          {
            btnTxt: '管理/添加产品',
            btnCellStyle: styles.manage,
            btnContainer: styles.manageSlot,
            btnPress: () => NavigationService.navigate('ShopManage'),
          },
        ]}
        btnPress={share}
      />
    </>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Color.page },
  header: { position: 'absolute', top: 0, right: 0, left: 0 },
  manage: { backgroundColor: Color._ffc900_25 },
  manageSlot: { paddingRight: 0 },
})
