import { useEffect, useEffectEvent, useState } from 'react'
import { View } from 'react-native'
import { askToSignIn } from '@/api/feedback'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import type { PlayStateNotice } from '@/features/audio/AudioPlayer'
import { AudioPlayerManager } from '@/features/audio/AudioPlayerManager'
import { Accordion } from '@/features/courses/Accordion'
import { purchased } from '@/features/courses/course'
import { getCourseLessons } from '@/features/courses/lessons'
import { showCourseUpgradeDialog } from '@/features/updates/upgrade'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import { removeAll } from '@/platform/listeners'
import { addVodListener, EPlayerState, EVodEventType, EVodSceneType, EVodState } from '@/platform/player/bus'
import type { StoredCourse, StoredLesson } from '@/slices/course'
import { ECourseSourceType } from '@/slices/courseKinds'
import { rowsOf } from '@/store/merge'
import { isLogin } from '@/store/session'
import { lessonRefusal } from './lessonAccess'
import { LessonRow } from './LessonRow'

interface Props {
  courseId: number
  course: StoredCourse
  /** Whether the course is a training camp with a period. */
  hasClass: boolean
  /** The lesson to highlight until a player reports one. */
  selectedLessonId?: number
  /** Fetches the course again, for the lessons' progress. */
  refreshData(): void
}

/** The syllabus of a series. The lesson that is playing is highlighted. */
export function ChapterList({ courseId, course, hasClass, refreshData, ...props }: Props) {
  const { author, bgPic } = course
  const access = { isPurchased: purchased(course.payState), isFree: course.priceE2 === 0, hasClass }
  const [selectedLessonId, setSelectedLessonId] = useState(() => {
    const { lessonId, isPlaying } = AudioPlayerManager.getPlayStateInfo()
    return isPlaying && course.sourceType === ECourseSourceType.audio ? lessonId : props.selectedLessonId
  })

  function isAudioLesson(id: number | undefined) {
    const lesson = getCourseLessons(courseId).find(({ lessonId }) => lessonId === id)
    return lesson?.sourceType === ECourseSourceType.audio
  }

  const followAudio = useEffectEvent(({ lessonId, isPlaying, isClosed, playerState }: PlayStateNotice) => {
    // The player also closes for a video, whose row is highlighted by then.
    if (isClosed) setSelectedLessonId((selectedId) => (isAudioLesson(selectedId) ? undefined : selectedId))
    else if (isPlaying) setSelectedLessonId(lessonId)
    // Not at the end of a lesson: the response may be older than the report of it, and would remove the mark "已听完".
    if (playerState === EPlayerState.started) refreshData()
  })
  useEffect(
    () =>
      removeAll(
        AudioPlayerManager.addPlayerStateListener((notice) => followAudio(notice)),
        addVodListener((scene, event, data) => {
          const isVideoNews = scene === EVodSceneType.video && event === EVodEventType.onPlay
          if (isVideoNews && data?.vodState === EVodState.start) setSelectedLessonId(data.lessonId)
        }),
      ),
    [],
  )

  /** Opens the sign-in, or says why not, where the user may not go on. */
  function checkAccess(lesson: StoredLesson, intent: 'open' | 'play') {
    if (!isLogin()) {
      askToSignIn()
      return false
    }
    const message = lessonRefusal(lesson, access, intent)
    if (message) Toast.show({ message })
    return !message
  }

  function open(lesson: StoredLesson) {
    if (!lesson.lessonId || !checkAccess(lesson, 'open')) return
    const ids = { courseId: lesson.courseId ?? courseId, lessonId: lesson.lessonId }
    NavigationService.push('CourseLessonDetail', { ...ids, fromCourseDetail: true })
  }

  async function play(lesson: StoredLesson) {
    if (!checkAccess(lesson, 'play') || !(await showCourseUpgradeDialog())) return
    const player = AudioPlayerManager.getPlayStateInfo()
    setSelectedLessonId(lesson.lessonId)
    if (player.isPlaying && player.lessonId === lesson.lessonId) return
    AudioPlayerManager.play({ audioData: { ...lesson, author, bgPic }, courseLessons: getCourseLessons(courseId) })
  }

  return (
    <View style={styles.list}>
      {rowsOf(course.chapterLesson).map(({ chapterTitle, courseLesson }, chapterIndex) => (
        <Accordion
          key={chapterIndex}
          isCollapsed={false}
          withArrow
          accordionHdStyle={styles.chapter}
          header={
            chapterTitle && (
              <Text numberOfLines={2} style={styles.chapterTitle}>
                {chapterTitle}
              </Text>
            )
          }
          content={rowsOf(courseLesson).map((lessonId, index) => (
            <LessonRow
              key={lessonId}
              lessonId={lessonId}
              number={index + 1}
              isSelected={lessonId === selectedLessonId}
              access={access}
              onOpen={open}
              onPlay={play}
            />
          ))}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: '30px' },
  chapter: { height: '120px' },
  chapterTitle: { fontSize: '30px', fontWeight: 'bold', color: Color.defaultTextColor },
})
