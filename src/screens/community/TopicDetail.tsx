import { useEffect, useRef, useState } from 'react'
import { Animated, View, type ScrollViewInstance } from 'react-native'
import { BannerStatusBar } from '@/components/headers/BannerStatusBar'
import { HeaderOpacity } from '@/components/headers/HeaderOpacity'
import { PageHeader } from '@/components/headers/PageHeader'
import { RefreshControl } from '@/components/lists/RefreshControl'
import { BOTTOM_INSET, HEADER_HEIGHT } from '@/components/screenMetrics'
import { scrollDefaults } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { GoneState } from '@/components/states/GoneState'
import { useLoad } from '@/components/states/useLoad'
import { Waiting } from '@/components/states/Waiting'
import { px, StyleSheet } from '@/components/StyleSheet'
import { flagParam, numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useScrollOffset } from '@/platform/scrollOffset'
import { ECouponState, ECouponType } from '@/slices/coupons'
import type { StoredTopic } from '@/slices/topic'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useDispatch, useStore } from '@/store/hooks'
import { entry } from '@/store/slice'
import { HotComment } from './topics/HotComment'
import { RelativeRecommend } from './topics/RelativeRecommend'
import { SayMyTopic } from './topics/SayMyTopic'
import { shareTopic } from './topics/shareTopic'
import { TopicIntro } from './topics/TopicIntro'

const TITLE = '话题详情'
const BANNER_HEIGHT = px(240)
const SCROLL_DELAY_MS = 100

export default function TopicDetail({ route }: ScreenProps<'TopicDetail'>) {
  const topicId = numberParam(route.params.topicId) ?? 0
  const topic = useStore((state) => entry(state.topicObj, topicId))
  const uid = useStore(({ user }) => user.uid)
  const dispatch = useDispatch()
  const isFirstRequest = useRef(true)

  function load() {
    const showLoading = isFirstRequest.current
    isFirstRequest.current = false
    return dispatchAndWait(Actions.topicObj.fetchTopicDetail({ topicId, refresh: false, showLoading }))
  }
  // The vote and the right to comment are the user's, so another user needs another request.
  const { isLoading, retry } = useLoad([topicId, uid], load, { enabled: topicId !== 0 })

  // For the listen buttons of the related questions.
  useEffect(() => {
    dispatch(Actions.user.fetchUserCouponCount(ECouponType.listen, ECouponState.valid))
  }, [dispatch])

  if (topic?.fetched) {
    return <TopicPage key={topicId} topic={topic} startsAtDiscussion={flagParam(route.params.stickHotCmtSec)} />
  }

  function renderState() {
    if (!topicId) return <GoneState />
    return isLoading ? <Waiting /> : <ErrorState onRetry={retry} />
  }

  return (
    <>
      <PageHeader title={TITLE} largeTitle />
      {renderState()}
    </>
  )
}

function TopicPage({ topic, startsAtDiscussion }: { topic: StoredTopic; startsAtDiscussion: boolean }) {
  const { topicId } = topic
  const refreshing = useStore((state) => state.topicObj.refreshing)
  const dispatch = useDispatch()
  const scroller = useRef<ScrollViewInstance>(null)
  const [scrollY, onScroll] = useScrollOffset(BANNER_HEIGHT)
  const [discussionTop, setDiscussionTop] = useState(0)
  const hasScrolledToDiscussion = useRef(false)

  useEffect(() => {
    if (!startsAtDiscussion || discussionTop === 0 || hasScrolledToDiscussion.current) return
    const timer = setTimeout(() => {
      hasScrolledToDiscussion.current = true
      scroller.current?.scrollTo({ y: discussionTop - HEADER_HEIGHT })
    }, SCROLL_DELAY_MS)
    return () => clearTimeout(timer)
  }, [startsAtDiscussion, discussionTop])

  const refresh = () => dispatch(Actions.topicObj.fetchTopicDetail({ topicId, refresh: true, showLoading: false }))

  return (
    <>
      <Animated.ScrollView
        {...scrollDefaults}
        ref={scroller}
        contentContainerStyle={styles.content}
        refreshControl={
          <RefreshControl refreshing={refreshing} progressViewOffset={HEADER_HEIGHT} onRefresh={refresh} />
        }
        scrollEventThrottle={16}
        onScroll={onScroll}
      >
        <TopicIntro topic={topic} />
        <View style={styles.discussion} onLayout={({ nativeEvent }) => setDiscussionTop(nativeEvent.layout.y)}>
          <HotComment topic={topic} />
        </View>
        <RelativeRecommend topic={topic} />
      </Animated.ScrollView>
      <BannerStatusBar scrollY={scrollY} bannerHeight={BANNER_HEIGHT} />
      <HeaderOpacity
        yOffset={scrollY}
        imageH={BANNER_HEIGHT}
        title={TITLE}
        needShare
        handleShare={() => shareTopic(topic)}
      />
      {topic.canComment === true && <SayMyTopic topicId={topicId} />}
    </>
  )
}

const styles = StyleSheet.create({
  // Lets the last row scroll clear of the floating button.
  content: { paddingBottom: px(200) + BOTTOM_INSET },
  discussion: { marginTop: '30px' },
})
