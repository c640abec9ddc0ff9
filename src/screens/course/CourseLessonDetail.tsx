/*
 * Shows one lesson of a course, as video or as audio, once there is a signed-in user and both ids
 * are usable. The lesson is read from the store by its id, while useLoad runs fetchLesson and
 * hands back only a refusal text, so content and load outcome arrive by separate ways.
 * renderContent then goes through the cases in order: no user, bad ids, no lesson yet, video,
 * audio.
 */
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { askToSignIn } from '@/api/feedback'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { ErrorState } from '@/components/states/ErrorState'
import { GoneState } from '@/components/states/GoneState'
import { SignInFirst } from '@/components/states/SignInFirst'
import { useLoad } from '@/components/states/useLoad'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { flagParam, numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { ECourseSourceType } from '@/slices/courseKinds'
import { useStore } from '@/store/hooks'
import { isLogin } from '@/store/session'
import { AudioLesson } from './lesson/AudioLesson'
import { CourseDetailLessonVideoScreen } from './lesson/CourseDetailLessonVideoScreen'
import { fetchLesson } from './lesson/fetchLesson'
import { homeworkButton } from './lesson/homeworkButton'

/** The audio lesson's web view waits for the page to have slid in. */
const AUDIO_DELAY = 1000

export default function CourseLessonDetail({ route: { params } }: ScreenProps<'CourseLessonDetail'>) {
  // An id that cannot be read becomes 0, which hasIds rejects: courseId 5 without a lessonId sends
  // no request and ends in GoneState.
  const courseId = numberParam(params.courseId) ?? 0
  const lessonId = numberParam(params.lessonId) ?? 0
  const fromCourseDetail = flagParam(params.fromCourseDetail)
  const uid = useStore(({ user }) => user.uid)
  const lesson = useStore(({ courseLessonObj }) => (uid ? courseLessonObj[lessonId] : undefined))
  const [isAudioShown, setAudioShown] = useState(false)

  const hasIds = courseId > 0 && lessonId > 0
  const isAudio = lesson?.sourceType === ECourseSourceType.audio
  // A lesson with no sourceType is neither audio nor video and counts as not loaded; each type
  // other than audio is played as video.
  const isVideo = Boolean(lesson?.sourceType) && !isAudio

  useEffect(() => {
    if (!isLogin()) askToSignIn()
  }, [])

  const load = () => fetchLesson({ courseId, lessonId })
  const {
    isLoading,
    result: refusal,
    retry,
  } = useLoad([uid, courseId, lessonId], load, { enabled: uid !== '' && hasIds })

  // Leaving the page within the delay clears the timer. isAudioShown does not go back to false, so
  // a later audio lesson on the same mounted screen appears without the wait.
  useEffect(() => {
    if (!isAudio) return
    const timer = setTimeout(() => setAudioShown(true), AUDIO_DELAY)
    return () => clearTimeout(timer)
  }, [isAudio])

  useHeader({ hidden: hasIds && isVideo, right: isAudio && homeworkButton(lesson.userWork, { courseId, lessonId }) })

  function renderContent() {
    if (!uid) return <SignInFirst />
    if (!hasIds) return <GoneState />
    // The stored lesson is tested before isLoading and refusal, so a reload or a failed one does
    // not take a lesson off the screen.
    if (!lesson?.sourceType) {
      if (isLoading) return <Waiting />
      return refusal === undefined ? <ErrorState onRetry={retry} /> : <GoneState text={refusal} />
    }

    const props = { courseId, lessonId, lessonData: lesson, fromCourseDetail }
    if (isVideo) return <CourseDetailLessonVideoScreen {...props} />
    if (!isAudioShown) return <Waiting />
    return (
      <AudioLesson
        key={lessonId}
        {...props}
        isAutoPlay={flagParam(params.isAutoPlay)}
        fromHomePage={flagParam(params.fromHomePage)}
      />
    )
  }

  return <View style={styles.page}>{renderContent()}</View>
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
})
