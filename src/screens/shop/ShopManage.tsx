/*
 * Lets the user manage the shop's products by type, with a bottom bar for adding and sorting. A
 * signed-in user id starts the loading of the shop; its id then starts the loading of the
 * recommendations and, if the route asks for it, opens the popup for adding. The selected tab is
 * kept by place, so a change in the types checks whether the type now in that place has a list.
 * Until the shop is there, a waiting or error state shows, and after it the guide if that is still
 * due.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { EmptyList } from '@/components/states/EmptyList'
import { ErrorState } from '@/components/states/ErrorState'
import { SignInFirst } from '@/components/states/SignInFirst'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { EShopOperateType } from '@/features/products/shopKinds'
import { ShopTypeTabView } from '@/features/products/ShopTypeTabView'
import { ShareActionBar } from '@/features/share/ShareActionBar'
import { NavigationService } from '@/navigation/NavigationService'
import { flagParam, numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useVisit } from '@/navigation/useVisit'
import { useWillFocus } from '@/navigation/useWillFocus'
import { Toast } from '@/overlays/Toast'
import { EListKey } from '@/slices/shop'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { AddShopProductPopup } from './addProduct/AddShopProductPopup'
import { ManagedProducts } from './ManagedProducts'
import { ALL_TAB, selectOwnShop } from './ownShop'
import { GUIDE_HEADER, ShopGuide } from './ShopGuide'
import { useTabLoad } from './useTabLoad'

export default function ShopManageScreen({ route: { params } }: ScreenProps<'ShopManage'>) {
  // Makes a whole index of at least 0: 2.7 becomes 2, while -3 or no value becomes 0. The upper
  // end is checked in `ShopManage`, once the tabs are known.
  const initialPage = Math.max(0, Math.floor(numberParam(params.initialPage) ?? 0))
  // A changed key mounts `ShopManage` afresh, so that another visit's `initialPage` and
  // `showAddPop` take effect; its state reads the initial page just on mounting.
  return <ShopManage key={useVisit(params)} initialPage={initialPage} showAddPop={flagParam(params.showAddPop)} />
}

function ShopManage({ initialPage, showAddPop }: { initialPage: number; showAddPop: boolean }) {
  const uid = useStore((state) => state.user.uid)
  const shop = useStore(selectOwnShop)
  const hasFailed = useStore((state) => state.shop.homepagePaging?.isError)
  const productList = useStore((state) => state.shop.productList)
  const isGuideDue = useStore((state) => !state.global.hideShopGuide)
  const dispatch = useDispatch()
  const addWillFocusListener = useWillFocus()
  const loadTab = useTabLoad()

  const shopId = shop?.shopId
  const tabs = [ALL_TAB, ...rowsOf(shop?.typeList)]
  const [selectedTab, setSelectedTab] = useState(initialPage)
  // Waits for the shop: before that there is one tab, and any initial page would be cut to 0. With
  // five tabs, 99 becomes 4.
  if (shop && selectedTab >= tabs.length) setSelectedTab(tabs.length - 1)
  // The fallback is needed while the shop is loading, when the initial page can point past the
  // single tab.
  const { typeId } = tabs[selectedTab] ?? ALL_TAB
  const isEmpty = tabs.length === 1 && !productList[EListKey.all]?.list?.length

  const loadShop = () => dispatch(Actions.shop.fetchShopHomepage({ typeId, showLoading: true }))

  function changeTab(index: number) {
    const tab = tabs[index] ?? ALL_TAB
    setSelectedTab(index)
    loadTab(() => dispatch(Actions.shop.fetchProductList({ shopId, typeId: tab.typeId, showLoading: true })))
  }

  function addProducts() {
    if (!shop) return
    const { hasAllPlatformProduct } = shop
    AddShopProductPopup.show({
      shopId: shop.shopId,
      hasAllPlatformProduct,
      currentTypeId: typeId,
      addWillFocusListener,
    })
  }

  function sort() {
    if (isEmpty) Toast.show({ message: '请先添加产品' })
    else NavigationService.navigate('ShopSort', { shopId, typeId })
  }

  // The effect event reads the tab selected at that moment, without making a change of tab reload
  // the shop. Signing in on this page changes `uid` and so starts the load.
  const onSignedIn = useEffectEvent(loadShop)
  useEffect(() => {
    if (uid) onSignedIn()
  }, [uid])

  // The count and the limit of recommendations come from this list. The search screen can change it too.
  useFocusEffect(
    useCallback(() => {
      if (shopId !== undefined) dispatch(Actions.shop.fetchProductList({ shopId, typeId: EListKey.recommend }))
    }, [dispatch, shopId]),
  )

  // Depends on the shop's id and not on the shop, because a reload that brings a new object must
  // not open the popup again.
  const onShopKnown = useEffectEvent(addProducts)
  useEffect(() => {
    if (showAddPop && shopId !== undefined) onShopKnown()
  }, [showAddPop, shopId])

  // When types come, go or move, the selected place holds another type, whose list may never have been loaded.
  const onTabsChange = useEffectEvent(() => {
    // A list with rows is kept as it is; an empty one is asked for again.
    if (typeId === EListKey.all || productList[typeId]?.list?.length) return
    dispatch(Actions.shop.fetchProductList({ shopId, typeId, pageNo: 1, showLoading: true }))
  })
  // `tabs` is a new array on each render. The joined ids compare by value, so the effect runs when
  // a type comes, goes or moves.
  const tabIds = tabs.map((tab) => tab.typeId).join()
  useEffect(() => onTabsChange(), [tabIds])

  // The guide and its dark header wait for the shop, so that neither covers the waiting or the
  // error state.
  const showsGuide = isGuideDue && shop !== undefined
  const removedLink = { title: '移除记录', onPress: () => NavigationService.navigate('UnShelve', { shopId }) }
  useHeader(showsGuide ? GUIDE_HEADER : { right: shop && removedLink })

  const bottomBar = (
    <ShareActionBar
      tabList={[{ title: '调整顺序', iconName: 'shop_exchange', onPress: sort }]}
      btnTxt="添加产品"
      iconName="shop_add"
      iconSize="small"
      btnPress={addProducts}
    />
  )

  // These returns have to stay below all the hooks, which must run in the same order on every
  // render.
  if (!uid) return <SignInFirst />
  if (!shop) return hasFailed ? <ErrorState onRetry={loadShop} /> : <Waiting />
  if (showsGuide) return <ShopGuide bottomBar={bottomBar} />
  return (
    <View style={styles.page}>
      {isEmpty ? (
        <EmptyList desc="暂无产品" emptyViewStyle={styles.page} />
      ) : (
        <ShopTypeTabView
          typeList={tabs}
          selectedTab={selectedTab}
          bgColor={Color.page}
          onChangeTab={changeTab}
          onSearch={search}
          renderPageView={(tab) => <ManagedProducts shopId={shop.shopId} typeId={tab.typeId} />}
        />
      )}
      {bottomBar}
    </View>
  )
}

function search() {
  NavigationService.navigate('Search', { currentPageKey: 'shop', shop: { shopOperateType: EShopOperateType.edit } })
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.page },
})
