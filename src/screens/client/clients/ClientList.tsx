/*
 * Shows bound clients and visitors in a single list, whose rows, paging and fetch are switched by
 * `tabIndex`. Requests go out as store actions and the answers come back through `state.client`,
 * where each tab has its own data, so both counts can be shown at once. The tab strip is drawn
 * twice, in the list's header and as a floating copy that follows the scroll offset, and both
 * copies share the one `tabIndex`.
 */
import { Image } from 'expo-image'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { View } from 'react-native'
import type { VisitorSort } from '@/api/answers/ifa'
import bindBanner from '@/assets/client/bindBanner.png'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { BaseListComponent, type ListHandle } from '@/components/lists/BaseListComponent'
import { STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { signedInOnly } from '@/components/states/signedInOnly'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { useScrollOffset } from '@/platform/scrollOffset'
import { SortSelector } from '@/screens/client/SortSelector'
import { ESort } from '@/screens/client/visitorOrders'
import { getInvestorChannelId } from '@/slices/channels'
import { EBindState } from '@/slices/client'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { EBindChannel } from './bindChannels'
import { ClientRow } from './ClientRow'
import { ClientTabStrip, FloatingTabStrip } from './ClientTabStrip'

/**
 * The order is part of the meaning: `isVisitorTab` tests for index 1, and `counts` is matched to
 * the tabs by index. Moving or adding a tab means changing both.
 */
export const EClientTabs = [
  { title: '绑定客户', key: 'binded' },
  { title: '我的访客', key: 'visitor' },
] as const

/**
 * The entries above the list's own strip take 20 + 82 + 30 + 148 + 30 = 310px by their styles.
 * Changing those heights moves the strip but not this offset, so adjust the two together.
 */
const STRIP_FLOATS_AT = STATUSBAR_HEIGHT + px(316)

/**
 * Read once when the module loads, not on each render. Both requests send this value.
 */
const investorChannelId = getInvestorChannelId()

/** A promoter's bound clients and visitors, under one strip of tabs. */
export const ClientList = signedInOnly(function ClientList() {
  // The bound clients keep rows, paging and total in one object, which may be absent. For the
  // visitors these are three separate fields.
  const { HARD_BIND: bound, visitorList, visitorListPaging, pageDTO } = useStore((state) => state.client)
  const dispatch = useDispatch()
  const [tabIndex, setTabIndex] = useState(0)
  const [sort, setSort] = useState<VisitorSort>('VIEW_TIME')
  const [scrollY, onScroll] = useScrollOffset(STRIP_FLOATS_AT)
  const list = useRef<ListHandle>(null)

  // The loading indicator is asked for with the first page only, so further pages are added
  // without it.
  function fetchBound(pageNo: number) {
    const request = { pageNo, investorChannelId, bindState: EBindState.hardBind }
    dispatch(Actions.client.fetchCrmUserList({ ...request, showLoading: pageNo === 1 }))
  }

  // Takes `sort` from the current render, so a changed order applies from the next request on.
  function fetchVisitors(pageNo: number) {
    dispatch(Actions.client.fetchVisitorList({ pageNo, sort, investorChannelId }))
  }

  // The list loads the tab that it shows. The other tab's label needs its count too.
  const fetchVisitorCount = useEffectEvent(() => fetchVisitors(1))
  // Runs once on mount. The effect event lets it call `fetchVisitors` without depending on it, so
  // a later change of `sort` does not fire this request again.
  useEffect(() => fetchVisitorCount(), [])

  const isVisitorTab = tabIndex === 1
  const rows = isVisitorTab ? visitorList : bound?.list
  // A count that is 0 or not yet loaded leaves the title bare: a total of 12 gives `绑定客户(12)`, a
  // total of 0 just `绑定客户`.
  const counts = [bound?.total, pageDTO?.totalRow]
  const tabList = EClientTabs.map(({ title, key }, index) => ({
    key,
    title: counts[index] ? `${title}(${counts[index]})` : title,
  }))

  // The floating strip is used when the list is scrolled down, so the list returns to its top and
  // the new tab is read from its first row. The strip in the header sits near the top already and
  // only sets the index.
  function changeTabFromFloatingStrip(index: number) {
    setTabIndex(index)
    list.current?.scrollToOffset(0, false)
  }

  // On the visitors' tab the sort selector carries the card's rounded top, so no row there counts
  // as first. The last row is found by position: of 3 rows, index 2 gives 2 + 1 = 3.
  return (
    <View style={styles.page}>
      <BaseListComponent
        ref={list}
        dataList={rows}
        paging={isVisitorTab ? visitorListPaging : bound}
        fetchData={({ pageNo }) => (isVisitorTab ? fetchVisitors(pageNo) : fetchBound(pageNo))}
        reloadKey={`${tabIndex}/${sort}`}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item, index }) => (
          <ClientRow client={item} isFirst={index === 0 && !isVisitorTab} isLast={index + 1 === rows?.length} />
        )}
        ItemSeparatorComponent={Separator}
        ListHeaderComponent={
          <>
            <Entries />
            <ClientTabStrip tabList={tabList} page={tabIndex} onChangeTab={setTabIndex} />
            {isVisitorTab && (
              <View style={styles.sort}>
                <SortSelector variant="plain" options={ESort} sort={sort} onChange={setSort} />
              </View>
            )}
          </>
        }
        emptyText={isVisitorTab ? '暂无访客' : '你还没绑定客户'}
        contentContainerStyle={styles.list}
        onScroll={onScroll}
      />
      <FloatingTabStrip
        tabList={tabList}
        page={tabIndex}
        onChangeTab={changeTabFromFloatingStrip}
        scrollY={scrollY}
        shownAt={STRIP_FLOATS_AT}
      />
    </View>
  )
})

/**
 * Rendered inside the list's header, so both entries scroll away with the rows. The banner passes
 * the `brio` channel, which selects the invitation on the binding screen.
 */
function Entries() {
  return (
    <>
      <Touchable style={styles.search} onPress={() => NavigationService.navigate('ClientSearch')}>
        <Icon name="searchGray" size={styles.searchIcon} />
        <Text style={styles.searchText}>客户姓名/微信昵称</Text>
      </Touchable>
      <Touchable
        aria-label="邀请客户绑定"
        activeOpacity={0.8}
        onPress={() => NavigationService.navigate('bindRelationship', { channel: EBindChannel.brio })}
      >
        <Image source={bindBanner} alt="" style={styles.banner} />
      </Touchable>
    </>
  )
}

/**
 * The outer view paints the card's colour behind the indented line; without it the page would show
 * through between two rows.
 */
const Separator = () => (
  <View style={styles.separator}>
    <View style={styles.line} />
  </View>
)

/**
 * `overflow: 'hidden'` on the page clips the floating strip while it waits to the left of the
 * screen.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  list: { paddingHorizontal: '30px' },
  search: {
    height: '82px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '16px',
    marginTop: '20px',
    paddingHorizontal: '30px',
    borderRadius: '8px',
    backgroundColor: Color.card,
  },
  searchIcon: { width: '32px', height: '32px' },
  searchText: { fontSize: '28px', color: Color.lightTextColor },
  banner: { height: '148px', marginVertical: '30px', borderRadius: '8px' },
  sort: {
    paddingVertical: '12px',
    paddingLeft: '30px',
    borderTopLeftRadius: '8px',
    borderTopRightRadius: '8px',
    backgroundColor: Color.card,
  },
  separator: { paddingLeft: '176px', paddingRight: '30px', backgroundColor: Color.card },
  line: { borderTopWidth: '1px', borderColor: Color.divider },
})
