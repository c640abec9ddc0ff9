/*
 * Shows the results for the keyword in the store, in tabs or, for some scopes, as a single list.
 * `Results` requests the first page when the keyword changes and again whenever a tab is chosen;
 * the answers arrive through the store, where the summary and the shop's list read them. The
 * header leads back to the search page with the same scope, either keeping the keyword or asking
 * for an empty field. When the screen unmounts, it dispatches the removal of both the keyword and
 * the search data, so that they do not outlive it.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { FIRST_LOAD, type PageLoad } from '@/components/lists/BaseListComponent'
import { STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { EmptyList } from '@/components/states/EmptyList'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { CustomTabBar } from '@/components/tabs/CustomTabBar'
import { TabView } from '@/components/tabs/TabView'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useOwnProfile } from '@/features/share/lcsShareInfo'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import { selectIsAdviser } from '@/slices/roles'
import { EListKey } from '@/slices/shop'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { SearchAllResult } from './SearchAllResult'
import { SearchEmptyView } from './SearchEmptyView'
import { record } from './searching'
import { SearchShopResultList } from './SearchShopResultList'
import { SearchTabResultList } from './SearchTabResultList'
import { SearchTabKey, searchTabList, tabAt, tabIndexOf, type SearchScope } from './searchTabs'

/**
 * Keeps the order of `searchTabList`, because the tab view works with positions and `tabAt` turns
 * a position back into its tab.
 */
const labels = searchTabList.map(({ txt }) => txt)

/** A search for only one of these shows its hits without the tabs. */
const untabbed: readonly SearchTabKey[] = [SearchTabKey.Article, SearchTabKey.News, SearchTabKey.Shop]

export default function SearchResult({ route }: ScreenProps<'SearchResult'>) {
  const { currentPageKey, shop } = route.params
  const scope = { currentPageKey, shop }
  const keyword = useStore((state) => state.search.searchInputValue)
  const dispatch = useDispatch()

  useOwnProfile()
  useEffect(
    () => () => {
      dispatch(Actions.search.removeSearchInputValue())
      dispatch(Actions.search.removeSearchStore())
    },
    [dispatch],
  )

  // `Results` has `currentPageKey` as its key, so another scope mounts it anew. It works out its
  // selected tab once, on mounting, and would otherwise stay on the tab of the former scope.
  return (
    <View style={styles.page}>
      <Header keyword={keyword} scope={scope} />
      {/* A link brings no keyword. */}
      {keyword ? <Results key={currentPageKey} keyword={keyword} scope={scope} /> : <SearchEmptyView />}
    </View>
  )
}

interface Props {
  keyword: string
  scope: SearchScope
}

function Header({ keyword, scope }: Props) {
  function editKeyword() {
    record({ Click: '搜索结果页' })
    NavigationService.navigate('Search', scope)
  }

  return (
    <View style={styles.header}>
      <Touchable aria-label="返回" hitSlop={slop(40)} onPress={() => NavigationService.back()}>
        <Icon name="back" fill={Color.descTextColor} />
      </Touchable>
      <View style={styles.box}>
        <Touchable aria-label={`搜索：${keyword}`} style={styles.field} onPress={editKeyword}>
          <Icon name="searchIcon" size="small" />
          <Text numberOfLines={1} style={styles.keyword}>
            {keyword}
          </Text>
        </Touchable>
        <Touchable
          aria-label="重新搜索"
          style={styles.clear}
          onPress={() => NavigationService.navigate('Search', { ...scope, hideValue: true })}
        >
          <Icon name="inputClear" size="small" />
        </Touchable>
      </View>
    </View>
  )
}

function Results({ keyword, scope: { currentPageKey, shop } }: Props) {
  // Other users have no shop to search.
  const hasShop = useStore(selectIsAdviser) || currentPageKey === SearchTabKey.Shop
  const dispatch = useDispatch()
  const [selected, select] = useState(() => tabIndexOf(currentPageKey))

  // The single way to load a page, for the tabs as well as for the screen itself. Shop products
  // come from another action, which takes `typeId` and `pageNo` where the search takes `type` and
  // `page`. For a user without a shop the request is dropped, and `pageOf` shows an empty list in
  // its place.
  function fetchPage(key: SearchTabKey, pageNo: number, flags?: { reload: boolean; showLoading?: boolean }) {
    const request = { ...flags, keyword }
    if (key !== SearchTabKey.Shop) dispatch(Actions.search.fetchSearchResult({ ...request, type: key, page: pageNo }))
    else if (hasShop) dispatch(Actions.shop.fetchProductList({ ...request, typeId: EListKey.all, pageNo }))
  }

  // As an effect event this sees the tab that is selected when the keyword changes, without the
  // effect depending on it. If `selected` were a dependency, each change of tab would remove all
  // results and load a second time on top of `goToPage`. The removal comes first, so that hits of
  // the old keyword do not stand under the new one.
  const startSearch = useEffectEvent(() => {
    dispatch(Actions.search.removeSearchResult())
    fetchPage(tabAt(selected).key, 1, { reload: true, showLoading: true })
  })
  useEffect(() => startSearch(), [keyword])

  // Serves both the tab bar and the buttons of the summary. It requests page 1 even for a tab that
  // was open before, without asking for the loading state.
  function goToPage(index: number) {
    record({ Click: `tab-${index}` })
    fetchPage(tabAt(index).key, 1, { reload: true })
    select(index)
  }

  function pageOf(key: SearchTabKey) {
    // A tab can load its next page while another one is in front.
    const fetchData = ({ pageNo, showLoading }: PageLoad) =>
      fetchPage(key, pageNo, { reload: showLoading, showLoading })

    // The summary has no paging of its own, so its retry asks for the first load explicitly, while
    // the lists receive `fetchData` and ask for pages themselves.
    if (key === SearchTabKey.All) return <SearchAllResult goToPage={goToPage} onRetry={() => fetchData(FIRST_LOAD)} />
    if (key !== SearchTabKey.Shop) return <SearchTabResultList tabKey={key} fetchData={fetchData} />
    return hasShop ? <SearchShopResultList shop={shop} fetchData={fetchData} /> : <EmptyList desc="暂无内容" />
  }

  // `selected` matters here too, although no tab bar is shown: for an article search it starts at
  // the index of the article tab, so `startSearch` requests articles. A scope outside `untabbed`,
  // or none, gets the tabs.
  if (currentPageKey && untabbed.includes(currentPageKey)) return pageOf(currentPageKey)
  return (
    <TabView
      tabs={labels}
      page={selected}
      renderTabBar={(bar) => <CustomTabBar {...bar} style={styles.tabs} line={styles.underline} />}
      renderPage={(index) => pageOf(tabAt(index).key)}
      onChangeTab={goToPage}
    />
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: STATUSBAR_HEIGHT, backgroundColor: Color._f8f8f8 },
  header: {
    height: '110px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: '22px',
    paddingRight: '30px',
  },
  box: { width: '640px', height: '60px', flexDirection: 'row', borderRadius: '30px', backgroundColor: Color.card },
  field: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: '14px', paddingLeft: '24px' },
  keyword: { flex: 1, fontSize: '28px', color: Color.defaultTextColor },
  clear: { width: '70px', alignItems: 'center', justifyContent: 'center' },
  tabs: { height: '78px', borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Color.divider },
  underline: { width: '36px', height: '6px', borderRadius: '3px', backgroundColor: Color.gold },
})
