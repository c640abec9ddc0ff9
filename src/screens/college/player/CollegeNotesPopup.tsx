/*
 * Slides a lesson's notes in over the part of the screen below the video. The lesson is read from
 * the store; if it is not there, an effect dispatches the fetch, and a waiting or error state
 * fills the panel until the stored lesson turns up. The close button, a press on the video area
 * and the back press share one `close`, which flips `isOpen` for the slide to follow.
 */
import { useEffect, useState } from 'react'
import { Animated, Pressable, View } from 'react-native'
import type { CollegeLesson } from '@/api/answers/college'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { Waiting } from '@/components/states/Waiting'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useSlide } from '@/components/useSlide'
import { useBackPress } from '@/overlays/backPress'
import { CourseText } from '@/screens/college/CourseText'
import { useStoredLesson } from '@/screens/college/useLessonDetail'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { PLAYER_HEIGHT } from './CollegeVideoPlayer'

interface Props {
  lessonId: number
  onClosed(): void
}

/** A lesson's notes, under the video. It is part of the screen, so a page that the notes link to opens above it. */
export function CollegeNotesPopup({ lessonId, onClosed }: Props) {
  const lessonDetail = useStoredLesson(lessonId)
  const [hasFailed, setFailed] = useState(false)
  // `onClosed` is not called here on a press. It goes to `useSlide` along with this flag, so
  // closing has to go through `setIsOpen(false)` for the panel to slide out.
  const [isOpen, setIsOpen] = useState(true)
  const { progress } = useSlide(isOpen, onClosed, { showMs: 450, hideMs: 300 })
  const close = () => setIsOpen(false)
  useBackPress(close)

  useEffect(() => {
    // `hasFailed` belongs in this guard: a failure sets it and so runs the effect again, which
    // without the check would send request after request. A retry sets it back to false, and that
    // change is what starts the next fetch. After a success the flag stays false, and the notes
    // appear through `lessonDetail`.
    if (lessonDetail || hasFailed) return
    const request = Actions.college.fetchAgentLessonDetail({ showLoading: false, lessonId })
    dispatchAndWait(request).then((isLoaded) => setFailed(!isLoaded))
  }, [lessonId, lessonDetail, hasFailed])

  function renderContent() {
    // The stored lesson is checked first, so it is shown even if the request from here failed.
    if (lessonDetail) return <Notes {...lessonDetail} />
    return hasFailed ? <ErrorState onRetry={() => setFailed(false)} /> : <Waiting />
  }

  // The same progress drives shift and fade: at 0.5 the panel stands 50 points below its place and
  // the shade has half its opacity.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [100, 0] })
  return (
    <View style={styles.layer}>
      <Pressable testID="overlay" accessible={false} tabIndex={-1} style={styles.videoArea} onPress={close} />
      <Animated.View style={[styles.shade, { opacity: progress }]}>
        <Animated.View role="dialog" aria-label="课程讲义" style={[styles.panel, { transform: [{ translateY }] }]}>
          <View style={styles.header}>
            <View style={styles.titles}>{lessonDetail && <Titles {...lessonDetail} />}</View>
            <Touchable hitSlop={slop(30)} style={styles.close} onPress={close}>
              <Text style={styles.closeText}>收起</Text>
              <Icon name="arrowDown2" size={styles.closeIcon} fill={Color.lightTextColor} />
            </Touchable>
          </View>
          {renderContent()}
        </Animated.View>
      </Animated.View>
    </View>
  )
}

/**
 * `title` and `lessonCount` are the course's, while the lesson's own title sits in `lesson`, which
 * may be absent.
 */
function Titles({ lesson, title, lessonCount }: CollegeLesson) {
  return (
    <>
      <Text numberOfLines={2} style={styles.title}>
        {lesson?.title}
      </Text>
      <Text numberOfLines={1} style={styles.course}>
        《{title}》共{lessonCount}讲
      </Text>
    </>
  )
}

/**
 * An empty `content` counts as no notes, just like a missing lesson, and gives the line that says
 * so.
 */
function Notes({ lesson }: CollegeLesson) {
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Text role="heading" style={styles.heading}>
        课程讲义
      </Text>
      {lesson?.content ? <CourseText html={lesson.content} /> : <Text style={styles.noNotes}>本课程无讲义</Text>}
    </ScrollView>
  )
}

/**
 * `videoArea` is as tall as the player, so the panel begins right under the video and a press on
 * the video closes the notes. `overflow: 'hidden'` cuts off what the shifted panel would show
 * below the layer.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  videoArea: { height: PLAYER_HEIGHT, cursor: 'auto' },
  shade: { flex: 1, backgroundColor: Color._000_20 },
  panel: { flex: 1, backgroundColor: Color.card },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '30px',
    paddingHorizontal: 21,
    paddingVertical: '30px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  titles: { flex: 1, gap: '10px' },
  title: { fontSize: '32px', fontWeight: 'bold', color: Color.defaultTextColor },
  course: { fontSize: '24px', color: Color.lightTextColor },
  close: { flexDirection: 'row', alignItems: 'center', gap: '8px' },
  closeText: { fontSize: '26px', color: Color.lightTextColor },
  closeIcon: { width: '22px', height: '13px' },
  content: { paddingTop: '30px', paddingBottom: BOTTOM_INSET + px(60) },
  heading: { marginHorizontal: 21, fontSize: '34px', fontWeight: 'bold', color: Color.defaultTextColor },
  noNotes: { marginTop: '100px', fontSize: '28px', textAlign: 'center', color: Color.lightTextColor },
})
