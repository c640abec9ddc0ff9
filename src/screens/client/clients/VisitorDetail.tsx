/*
 * Shows one client's or visitor's page: a header card, and below it one list that switches between
 * the person's views and the share trail. The screen turns the route's ids into a store key, loads
 * the basic information under that key and requests both activity lists by unionId. The results
 * arrive through the store, where the screen reads the card's data and Activity reads the rows and
 * their paging state. The card is built by the screen and handed to Activity, so that it scrolls
 * as the list's header, or it is returned alone for the partner channel. Retrying goes back up
 * from the list to the screen, which knows what is still absent.
 */
import { Image } from 'expo-image'
import { useCallback, useLayoutEffect, useRef, useState, type ReactElement } from 'react'
import { View } from 'react-native'
import type { ClientInfo } from '@/api/answers/client'
import type { TrackEntry, ViewRow } from '@/api/answers/ifa'
import clientHeaderBg from '@/assets/client/clientHeaderBg.png'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { BaseListComponent, type ListHandle } from '@/components/lists/BaseListComponent'
import { Avatar } from '@/components/pictures/Avatar'
import { BOTTOM_INSET, STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { GoneState } from '@/components/states/GoneState'
import { signedInOnly } from '@/components/states/signedInOnly'
import { useLoad } from '@/components/states/useLoad'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { ShareActionBar } from '@/features/share/ShareActionBar'
import { NavigationService } from '@/navigation/NavigationService'
import { numberParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useVisit } from '@/navigation/useVisit'
import { useScrollOffset } from '@/platform/scrollOffset'
import { clientKey } from '@/slices/client'
import { fetchSucceeded } from '@/slices/paging'
import { getRole } from '@/slices/roles'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { entry } from '@/store/slice'
import { EBindChannel } from './bindChannels'
import { cardEnds } from './cardEnds'
import { ClientDynamicCell } from './ClientDynamicCell'
import { ClientTabStrip, FloatingTabStrip } from './ClientTabStrip'
import { TrackCell } from './TrackCell'

/**
 * The position in this array is the page number: 0 for the views, 1 for the trail. Activity tests
 * for page 1 and the route may ask for it, so the order must not change alone.
 */
const tabList = [
  { title: '客户动态', key: 'dynamic' },
  { title: '人脉轨迹', key: 'track' },
]

/**
 * The status bar plus 250 scaled units, the height of the header card. The scroll hook and the
 * floating strip must get the same value, or the strip would appear at an offset that the hook
 * does not watch for.
 */
const STRIP_FLOATS_AT = STATUSBAR_HEIGHT + px(250)

/** One person who has reached the adviser, whether a visitor or a bound client. */
export default signedInOnly(function VisitorDetail({ route: { params } }: ScreenProps<'VisitorDetail'>) {
  // Part of Activity's key, so a new visit value remounts it, and the tab starts again from the
  // route's initial page.
  const visit = useVisit(params)
  // The names on the left must keep the order of the params on the right, because map returns the
  // texts by position.
  const [uid, unionId, openId] = [params.uid, params.unionId, params.openId].map(textParam)
  const key = clientKey({ uid, unionId })
  const info = useStore((state) => state.client.clientObj?.[key])
  const isPromoter = useStore((state) => getRole(state.user.roleList).isRM)
  const dispatch = useDispatch()

  const loadInfo = () => dispatchAndWait(Actions.client.fetchCustomerBasicInfo({ uid, unionId, showLoading: true }))
  // The load is tied to the key, so another person means another load. An empty key names nobody:
  // the request stays disabled, and GoneState is returned below.
  const { isLoading, retry: reloadInfo } = useLoad([key], loadInfo, { enabled: key !== '' })

  // The identity of this callback changes with the ids, and that is what makes the layout effect
  // below request again for another person. Without a unionId neither request is sent.
  const loadActivity = useCallback(() => {
    if (!unionId) return
    dispatch(Actions.ifaDetail.fetchVisitorDetail({ unionId, openId, showLoading: false }))
    dispatch(Actions.ifaDetail.fetchTrackList({ unionId, showLoading: false }))
  }, [dispatch, openId, unionId])
  // The list in Activity has autoLoad switched off, so the first request for its rows comes from
  // here. A layout effect dispatches it before the screen is painted.
  useLayoutEffect(loadActivity, [loadActivity])

  // Handed to the list as its fetchData. The basic information is requested again just when it is
  // absent, while both activity lists are requested again whichever tab is open.
  function retry() {
    if (!info) reloadInfo()
    loadActivity()
  }

  // This return has to stay below the hooks, since React needs them to run in the same order on
  // every render.
  if (!key) return <GoneState />

  // Just the number 1 opens the trail; a missing or different value, such as 2, falls back to page
  // 0.
  const initialPage = numberParam(params.initialPage) === 1 ? 1 : 0
  // While the information is loading, HeaderCard stands there without data. The failure card needs
  // both conditions, no information and no running load, so a person already in the store keeps
  // the normal card even if a later load fails.
  const card =
    info || isLoading ? (
      <HeaderCard info={info} onPress={() => NavigationService.navigate('ClientInfo', { uid, unionId })} />
    ) : (
      <FailedCard onPress={reloadInfo} />
    )
  // The partner channel keeps its clients' activity to itself.
  if (info?.channel === 'FERRO') return card

  // The binding bar needs a promoter and a client who is NOT_BOUND. While the information is
  // absent, or for BOUND_WITH_OTHER, it stays away.
  return (
    <>
      <Activity
        key={`${key}/${visit}`}
        unionId={unionId}
        openId={openId}
        initialPage={initialPage}
        card={card}
        onRetry={retry}
      />
      {isPromoter && info?.bind === 'NOT_BOUND' && (
        <ShareActionBar
          btnTxt="绑定客户关系"
          btnPress={() => NavigationService.navigate('bindRelationship', { channel: EBindChannel.brio })}
        />
      )}
    </>
  )
})

function HeaderCard({ info, onPress }: { info?: ClientInfo; onPress(): void }) {
  // Without a bind state, as while info is still undefined, the card cannot be pressed and has no
  // arrow.
  const hasRecord = Boolean(info?.bind)
  return (
    <Touchable disabled={!hasRecord} activeOpacity={0.8} style={styles.card} onPress={onPress}>
      <Image source={clientHeaderBg} alt="" style={styles.cardTop} />
      <Avatar imgUri={info?.avatar} avatarSize="120px" />
      <View style={styles.nameLine}>
        <Text numberOfLines={1} style={styles.name}>
          {info?.remarkName || info?.name || info?.wechatNickName}
        </Text>
        {hasRecord && <Icon name="rightArrow" size={styles.arrow} />}
      </View>
    </Touchable>
  )
}

/**
 * Shares the card style with HeaderCard and so its height of 250px, which keeps the tabs below
 * from moving when one replaces the other.
 */
const FailedCard = ({ onPress }: { onPress(): void }) => (
  <Touchable style={[styles.card, styles.failedCard]} onPress={onPress}>
    <Text style={styles.failure}>客户信息加载失败，点击重试</Text>
  </Touchable>
)

interface ActivityProps {
  /** Without one the person has no WeChat, and so no activity. */
  unionId?: string
  /**
   * Not used for any lookup here; it is passed on to the BrowseDetail route.
   */
  openId?: string
  /**
   * Read once, as the initial state. A later change has no effect until the key given by the
   * screen changes.
   */
  initialPage: number
  card: ReactElement
  onRetry(): void
}

/**
 * The empty default lets the store lookups run without a unionId. The list then gets
 * fetchSucceeded as its paging state, since no request was sent whose state it could follow.
 */
function Activity({ unionId = '', openId, initialPage, card, onRetry }: ActivityProps) {
  // There may be no entry for this person yet, and the empty object keeps the destructuring from
  // throwing.
  const { visitorDetail, visitorDetailPaging } = useStore((state) => entry(state.ifaDetail, unionId)) ?? {}
  const track = useStore((state) => state.ifaDetail.trackList[unionId])
  const [page, setPage] = useState(initialPage)
  const [scrollY, onScroll] = useScrollOffset(STRIP_FLOATS_AT)
  const list = useRef<ListHandle>(null)

  const isTrack = page === 1
  const views = rowsOf(visitorDetail?.views)
  const entries = rowsOf(track?.list)
  // Both tabs share one list component; the rows and the paging state must be switched together,
  // or one tab would show the loading state of the other.
  const rows: readonly (ViewRow | TrackEntry)[] = isTrack ? entries : views
  const paging = isTrack ? track : visitorDetailPaging

  function openFootprints(view: ViewRow) {
    const { shareId, contentId, contentType, title, articleType, isDeleted } = view
    const share = { shareId, contentId, contentType, title, articleType, isDeleted }
    // A view may come without its own visitor, and then the one from the visitor detail fills in,
    // so that the next page can still name the person.
    const visitorInfo = { ...view, visitor: view.visitor ?? visitorDetail?.visitor?.visitor }
    NavigationService.navigate('BrowseDetail', { unionId, openId, ...share, visitorInfo })
  }

  // Takes the row by index from the separately typed arrays instead of using the list's mixed
  // item, which spares a type check on the union. A single row is both first and last and so gets
  // all four rounded corners.
  function renderRow({ index }: { index: number }) {
    const [view, trackEntry] = [views[index], entries[index]]
    return (
      <View style={[styles.row, index === 0 && cardEnds.top, index === rows.length - 1 && cardEnds.bottom]}>
        {isTrack
          ? trackEntry && <TrackCell entry={trackEntry} isFirst={index === 0} />
          : view && <ClientDynamicCell view={view} onPress={openFootprints} />}
      </View>
    )
  }

  // The floating strip appears when the list is scrolled down, so the change of tab also returns
  // to offset 0. The strip in the header just sets the page.
  function changeTabFromFloatingStrip(index: number) {
    setPage(index)
    list.current?.scrollToOffset(0, false)
  }

  // The row keys contain the page, as in "0/3" and "1/3", so that React does not reuse a view's
  // row for a trail entry at the same index.
  return (
    <View style={styles.page}>
      <BaseListComponent
        ref={list}
        dataList={rows}
        paging={unionId ? paging : fetchSucceeded}
        fetchData={onRetry}
        autoLoad={false}
        pullToRefresh={false}
        keyExtractor={(_, index) => `${page}/${index}`}
        renderItem={renderRow}
        ListHeaderComponent={
          <>
            {card}
            <ClientTabStrip tabList={tabList} page={page} onChangeTab={setPage} style={styles.tabs} />
          </>
        }
        emptyText="暂无记录"
        ListFooterComponent={<View style={styles.footer} />}
        contentContainerStyle={styles.list}
        onScroll={onScroll}
      />
      <FloatingTabStrip
        tabList={tabList}
        page={page}
        onChangeTab={changeTabFromFloatingStrip}
        scrollY={scrollY}
        shownAt={STRIP_FLOATS_AT}
      />
    </View>
  )
}

/**
 * The card's height is the 250 that STRIP_FLOATS_AT counts with, so the two have to change
 * together. Its hidden overflow clips the absolutely placed picture to the rounded corners.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  list: { paddingHorizontal: '30px' },
  card: {
    height: '250px',
    marginTop: '30px',
    padding: '30px',
    borderRadius: '8px',
    backgroundColor: Color.card,
    overflow: 'hidden',
  },
  cardTop: { position: 'absolute', top: 0, right: 0, left: 0, height: '70px' },
  failedCard: { alignItems: 'center', justifyContent: 'center' },
  failure: { fontSize: '28px', color: Color.lightTextColor },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: '20px', marginTop: '22px' },
  name: { flex: 1, fontSize: '40px', lineHeight: '52px', fontWeight: '600', color: Color._000_85 },
  arrow: { width: '13px', height: '23px' },
  tabs: { marginTop: '12px' },
  row: { backgroundColor: Color.card },
  footer: { height: BOTTOM_INSET + px(30) },
})
