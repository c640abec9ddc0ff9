/*
 * Assembles the personal centre and keeps its data fresh. `fetchData` is the single way to load:
 * it runs on mounting, on a drawer change, after a sign-in and on pull to refresh. User data
 * arrives through the store, while banners are kept in local state. Visitors get only a header,
 * but the listeners are registered for them too, so signing in fills the page.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { ScrollViewInstance } from 'react-native'
import { EEventId, stats } from '@/api/analytics'
import type { Banner } from '@/api/answers/home'
import { fetchBannerList } from '@/api/banners'
import imgRMBanner from '@/assets/product/imgRMBanner.png'
import { Color } from '@/components/Color'
import { RefreshControl } from '@/components/lists/RefreshControl'
import { BannerCarousel } from '@/components/pictures/BannerCarousel'
import { BOTTOM_INSET, STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { px, StyleSheet } from '@/components/StyleSheet'
import { LoggedInBanner } from '@/features/advisers/LoggedInBanner'
import { addDrawerChangeSuccess } from '@/navigation/drawer'
import { handleNotificationUri } from '@/navigation/openLink'
import { useDragEnd } from '@/platform/dragEnd'
import { removeAll } from '@/platform/listeners'
import { getRole } from '@/slices/roles'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { isAudit, isUserAudit } from '@/store/reviewMode'
import { addLoginSuccess, getUid } from '@/store/session'
import { getStore } from '@/store/store'
import { navigateTo } from './mineEvents'
import { MyAccountCard } from './MyAccountCard'
import { MyCourseSection } from './MyCourseSection'
import { MyHeader, VisitorHeader } from './MyHeader'
import { MyMenuRows } from './MyMenuRows'

/** The room above the avatar. A drag that ends inside it settles at either end. */
const TOP_SPACE = px(67) + STATUSBAR_HEIGHT

/**
 * A banner without a link does nothing when pressed, and that press is not recorded either.
 */
function openBanner(link: string, index: number) {
  if (!link) return
  stats(EEventId.Mine, { 'banner-jumpUrl': link, 'banner-index': String(index) })
  handleNotificationUri(link)
}

/** The personal centre: the content of the drawer. It is mounted when the drawer first opens, and then stays. */
export default function My() {
  const { uid, roleList, userMy } = useStore((state) => state.user)
  const dispatch = useDispatch()
  // With their owner, so that the next person to sign in does not see them.
  const [banners, setBanners] = useState<{ uid: string; list: readonly Banner[] }>()
  const scroller = useRef<ScrollViewInstance>(null)
  const { isUser, isRoleUser } = getRole(roleList)

  // The two user actions are dispatched even without a user; banners and identity status need one.
  // The default `uid` is read at each call, not at render, and the sign-in listener passes the new
  // user's id explicitly. The banner list is stored with the id the request began with, so a late
  // answer for the previous user fails the owner check at render and stays hidden.
  function fetchData({ refresh = false, uid = getUid() } = {}) {
    dispatch(Actions.user.my({ refresh, showLoading: false }))
    dispatch(Actions.user.refresh(refresh))
    if (!uid) return
    fetchBannerList('USER_CENTER_CAROUSEL_BANNER').then((list) => setBanners({ uid, list: rowsOf(list) }))
    // The home screen loads it, but that request may have failed.
    if (!getStore()?.getState().rmSign.authInfo) dispatch(Actions.rmSign.getIdAuthStatusByRm())
  }

  // As an effect event it can use current values while the effect keeps an empty dependency list
  // and subscribes once. What `removeAll` returns becomes the effect's cleanup. The drawer
  // listener is wrapped so that no event argument can arrive as `fetchData`'s options.
  const startLoading = useEffectEvent(() => {
    fetchData()
    return removeAll(
      addDrawerChangeSuccess(() => fetchData()),
      addLoginSuccess(({ user }) => fetchData({ uid: user.uid })),
    )
  })
  useEffect(() => startLoading(), [])

  // If `TOP_SPACE` were 100, a drag ending at 49 would go back to 0 and one ending at 50 on to
  // 100. Offsets of 0, or of 100 and more, are left alone.
  const dragHandlers = useDragEnd('y', (_, offset) => {
    // A negative offset is a pull to refresh.
    if (offset > 0 && offset < TOP_SPACE) scroller.current?.scrollTo({ y: offset < TOP_SPACE / 2 ? 0 : TOP_SPACE })
  })

  // Has to follow all the hooks, since `uid` can appear or vanish while this component stays
  // mounted.
  if (!uid) return <VisitorHeader />
  return (
    <ScrollView
      {...dragHandlers}
      ref={scroller}
      style={styles.page}
      contentContainerStyle={styles.content}
      refreshControl={<RefreshControl refreshing={userMy?.refreshing} onRefresh={() => fetchData({ refresh: true })} />}
    >
      <MyHeader />
      {!isAudit() && !isUserAudit() && <MyAccountCard totalAmtE2={userMy?.totalAmtE2} isRoleUser={isRoleUser} />}
      {isUser && <LoggedInBanner imgUrl={imgRMBanner} jumpUrl={() => navigateTo('ACNScreen')} />}
      {userMy?.course?.courseId ? <MyCourseSection course={userMy.course} /> : null}
      <BannerCarousel
        needLogin
        bannerList={banners?.uid === uid ? banners.list : null}
        bannerWidth={578}
        bannerHeight={150}
        activeDotColor={Color.gold}
        cellStyle={styles.carousel}
        navigateToWebview={openBanner}
      />
      <MyMenuRows />
    </ScrollView>
  )
}

/**
 * The content's top padding equals `TOP_SPACE`, so the upper resting position of a drag scrolls
 * exactly this padding out of view.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  content: { paddingTop: TOP_SPACE, paddingBottom: BOTTOM_INSET + px(40) },
  carousel: { width: '578px', height: '150px' },
})
