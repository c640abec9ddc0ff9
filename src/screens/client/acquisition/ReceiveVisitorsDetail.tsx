/*
 * Loads one activity into the store, shows it, and shares it through the bar at the bottom. The
 * screen decides what to show from the id in the route, the detail in the store and a refusal
 * recorded for that id. `ActivityPage` is mounted only with a detail that matches, so it needs no
 * loading or empty state of its own. A press in the bar prepares the share and then sends it
 * straight to that channel.
 */
import { Image } from 'expo-image'
import { Animated, View } from 'react-native'
import type { Activity } from '@/api/answers/receive'
import { Color } from '@/components/Color'
import { processImgUrls } from '@/components/format/imageLinks'
import { PageHeader } from '@/components/headers/PageHeader'
import { scrollDefaults } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { GoneState } from '@/components/states/GoneState'
import { useLoad } from '@/components/states/useLoad'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { FitContentWebView } from '@/components/webViews/FitContentWebView'
import { articlePage } from '@/components/webViews/RichTextWebView'
import type { ShareChannel } from '@/features/share/channels'
import { ShareService } from '@/features/share/ShareService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useScrollOffset } from '@/platform/scrollOffset'
import { FADE_DISTANCE, RoundBackHeader } from '@/screens/client/RoundBackHeader'
import { isSameId } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { contentFor } from './activityShare'
import { ShareChannelBar } from './ShareChannelBar'
import { useActivityShare } from './useActivityShare'

/**
 * Styles the `content-box` wrapper that `ActivityPage` puts round the intro. Paragraphs and spans
 * get their size and spacing set directly, as a rule on the box alone would not reach values set
 * on them, and wide pictures shrink to the page.
 */
const introStyle = `
  * { font-family: PingFangSC-Regular, sans-serif; }
  #content-box { margin: 0; padding: 20px 0; color: #333333; font-size: 14px; line-height: 24px; text-align: justify; }
  #content-box p, #content-box span { margin: 0; padding: 0; font-size: 14px; line-height: 24px; text-align: justify; }
  img { display: block; max-width: 100%; margin: 15px 0; }`

/** The store holds one detail, which may still be that of the activity before. */
const isActivity = (detail: Partial<Activity>, id: number | string): detail is Activity =>
  detail.activityId !== undefined && isSameId(detail.activityId, id)

/** One activity, with the channels to share it to. */
export default function ReceiveVisitorsDetail({ route }: ScreenProps<'ReceiveVisitorsDetail'>) {
  // An id that `textParam` turns down becomes '', which switches the load off below and leads to
  // `GoneState`.
  const activityId = textParam(route.params.activityId) ? route.params.activityId : ''
  const { detail, refusal } = useStore((state) => state.receiveVisitors)
  const uid = useStore((state) => state.user.uid)

  const load = () => dispatchAndWait(Actions.receive.fetchActivityDetail({ activityId }))
  // The uid is part of the key beside the id, so a change of account counts as a different load.
  const { isLoading, retry } = useLoad([activityId, uid], load, { enabled: Boolean(activityId) })

  // A refusal left over from another activity has another id and does not count.
  const isRefused = refusal?.activityId === activityId
  // The refusal is tested first, so an activity that has ended is not shown from a detail still in
  // the store. A matching detail is shown whether or not a load is running.
  if (!isRefused && isActivity(detail, activityId)) return <ActivityPage activity={detail} />

  // A refusal brings its own text and no retry, since asking again is not offered for it; a
  // missing id passes no text. What is left is a load that is running or one that ended without a
  // matching detail, and that can be tried again.
  function renderState() {
    if (!activityId || isRefused) return <GoneState text={isRefused ? refusal.text : undefined} />
    return isLoading ? <Waiting /> : <ErrorState onRetry={retry} />
  }

  return (
    <>
      <PageHeader />
      {renderState()}
    </>
  )
}

function ActivityPage({ activity }: { activity: Activity }) {
  const [scrollY, onScroll] = useScrollOffset(FADE_DISTANCE)
  const { prepareShare, offScreenPoster } = useActivityShare()
  // The fallback keeps a missing intro from being handled as undefined; the wrapper is there in
  // either case.
  const introPage = articlePage(`<div id="content-box">${processImgUrls(activity.activityIntro ?? '')}</div>`)

  async function share(channel: ShareChannel) {
    const prepared = await prepareShare(activity)
    // Not awaited: WeChat does not always answer.
    if (prepared) ShareService.shareTo(channel, contentFor(channel, prepared))
  }

  // The header follows the scroll view and is positioned absolutely, so it lies over the banner.
  // It fades over the same FADE_DISTANCE that is given to `useScrollOffset`. The web view has its
  // own scrolling off, which leaves the gesture to the page.
  return (
    <>
      <Animated.ScrollView {...scrollDefaults} directionalLockEnabled scrollEventThrottle={16} onScroll={onScroll}>
        <Image source={activity.frontImg} alt="" style={styles.banner} />
        <View style={styles.titleBlock}>
          <Text role="heading" numberOfLines={2} style={styles.title}>
            {activity.title}
          </Text>
          <Text style={styles.participants}>{activity.takeNum ?? 0}人已参与</Text>
        </View>
        <View style={styles.intro}>
          <Text style={styles.heading}>活动简介</Text>
          <FitContentWebView source={{ html: introPage }} customStyle={introStyle} scrollEnabled={false} />
        </View>
      </Animated.ScrollView>
      <RoundBackHeader title={activity.title} scrollY={scrollY} />
      <ShareChannelBar handleShare={share} />
      {offScreenPoster}
    </>
  )
}

const styles = StyleSheet.create({
  banner: { height: '324px', backgroundColor: Color._ededed },
  titleBlock: {
    height: '168px',
    justifyContent: 'center',
    gap: '14px',
    marginBottom: '30px',
    paddingHorizontal: '30px',
    backgroundColor: Color.card,
  },
  title: { fontSize: '30px', fontWeight: 'bold', color: Color.defaultTextColor },
  participants: { fontSize: '22px', color: Color.descTextColor },
  intro: { padding: '42px', backgroundColor: Color.card },
  heading: { fontSize: '32px', fontWeight: 'bold', color: Color.defaultTextColor },
})
