/*
 * Plays the lessons of a course, with the tried lesson or the course's progress under the player.
 * The outer component parses the route and waits for the course, while the inner one holds the
 * state of playing. The player reports starts, stops and pauses through callbacks; play, buy and
 * next-trial requests come in over an action bus. Full screen is kept in the chrome object that
 * page and player share, and buying or sharing leaves it first.
 */
import { useCallback, useEffect, useRef, useState } from 'react'
import { StatusBar, View } from 'react-native'
import type { CollegeCourse } from '@/api/answers/college'
import type { Course, Lesson } from '@/api/answers/course'
import { askToSignIn } from '@/api/feedback'
import { PageHeader } from '@/components/headers/PageHeader'
import { HEADER_HEIGHT, STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { px, StyleSheet } from '@/components/StyleSheet'
import { purchased } from '@/features/courses/course'
import { getNextFreeTryLesson } from '@/features/courses/lessons'
import { NavigationService } from '@/navigation/NavigationService'
import { flagParam, numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useBackPress } from '@/overlays/backPress'
import { Loading } from '@/overlays/Loading'
import { getFreeTryLessons, getLessons } from '@/slices/college'
import { ECoursePayStateData } from '@/slices/courseKinds'
import { useStore } from '@/store/hooks'
import { isLogin } from '@/store/session'
import { DiscButton } from './DiscButton'
import { buyCourse } from './buyCourse'
import { PlayerAction, useActionListener } from './player/actionBus'
import { CollegeNotesPopup } from './player/CollegeNotesPopup'
import { CollegeVideoPlayer } from './player/CollegeVideoPlayer'
import { CourseProgress, TriedLesson } from './player/PlayContent'
import { usePlayerChrome } from './player/usePlayerChrome'
import { shareCourse } from './shareCourse'
import { refreshCourse, useCourseDetail } from './useCourseDetail'

/** A video that stalls must not keep the user under the loading overlay. */
const MAX_LOADING_MS = 10_000

export default function KezCoursePlay({ route }: ScreenProps<'KezCoursePlay'>) {
  const courseId = numberParam(route.params.courseId)
  const lessonId = numberParam(route.params.lessonId)
  const freeTry = flagParam(route.params.freeTry)
  const { courseDetail, placeholder } = useCourseDetail(courseId)

  if (courseId === undefined || !courseDetail?.baseCourse) {
    return (
      <>
        <PageHeader />
        {placeholder}
      </>
    )
  }
  // The key uses the route's own `freeTry`, while the prop also looks at the purchase. A course
  // bought during a trial therefore turns the prop false without a remount, and the page keeps its
  // state. Another course or lesson in the route, say "12/5/true" becoming "12/6/true", starts
  // afresh.
  return (
    <PlayPage
      key={`${courseId}/${lessonId}/${freeTry}`}
      courseId={courseId}
      courseDetail={courseDetail}
      course={courseDetail.baseCourse}
      lessonId={lessonId}
      freeTry={freeTry && !purchased(courseDetail.payState)}
    />
  )
}

interface Props {
  courseId: number
  courseDetail: CollegeCourse
  course: Course
  lessonId: number | undefined
  freeTry: boolean
}

function PlayPage({ courseId, courseDetail, course, lessonId, freeTry }: Props) {
  const uid = useStore(({ user }) => user.uid)
  const chrome = usePlayerChrome()
  const { isFullScreen } = chrome
  // Starts with the route's lesson and is moved on by the next-trial action.
  const [currentLessonId, setCurrentLessonId] = useState(lessonId)
  // Set when a lesson starts and cleared when it stops. A pause leaves it alone, so a paused
  // lesson still counts as loaded.
  const [playingId, setPlayingId] = useState<number>()
  const [notesLessonId, setNotesLessonId] = useState<number>()
  const [isStarting, setStarting] = useState(false)
  // A ref changes at once, so a second press sees it even before the next render, and nothing
  // drawn depends on it.
  const isBuying = useRef(false)

  // An id that the course does not contain, or none, falls back to the first lesson: of the trial
  // lessons during a trial, of all lessons otherwise. That list may be empty, so `lesson` can be
  // undefined.
  const namedLesson = getLessons(courseId).find((other) => other.lessonId === currentLessonId)
  const lesson = namedLesson ?? (freeTry ? getFreeTryLessons : getLessons)(courseId)[0]
  // Kept stable because the effect below depends on it; a new function on each render would
  // restart the timer each time.
  const hideLoading = useCallback(() => setStarting(false), [])

  // A video that starts after 2 seconds hides the overlay, and the cleanup cancels the timer.
  // Without a start, stop or pause the overlay goes after 10 seconds.
  useEffect(() => {
    if (!isStarting) return
    const timer = setTimeout(hideLoading, MAX_LOADING_MS)
    return () => clearTimeout(timer)
  }, [isStarting, hideLoading])

  // The notes open by themselves only if the lesson has content, no trial is on and the player is
  // not in full screen.
  function handleStart(started: Lesson) {
    setPlayingId(started.lessonId)
    hideLoading()
    if (started.content && !freeTry && !isFullScreen) setNotesLessonId(started.lessonId)
  }

  function handleStop() {
    setPlayingId(undefined)
    hideLoading()
  }

  async function buy() {
    // The ref stops a second press while a purchase is pending, and the pay state stops a new one
    // while the course is already being paid for.
    if (isBuying.current || courseDetail.payState === ECoursePayStateData.paying) return
    // The pay sheet is laid out for an upright phone.
    chrome.setFullScreen(false)
    isBuying.current = true
    await buyCourse(courseId, () => refreshCourse(courseId))
    isBuying.current = false
  }

  // An action that names no lesson is taken to mean the current one.
  useActionListener(({ action, lesson: target = lesson }) => {
    // Signed out, the player opens the sign-in and starts nothing. A lesson that has loaded needs no overlay.
    if (action === PlayerAction.Play && isLogin() && target && target.lessonId !== playingId) setStarting(true)
    if (action === PlayerAction.Buy) buy()
    if (action === PlayerAction.PlayTryNext) {
      // If there is no further trial lesson, the id stays as it is. Setting undefined would make
      // the fallback above jump to the first trial lesson.
      setCurrentLessonId(getNextFreeTryLesson(courseId, lesson?.lessonId)?.lessonId ?? currentLessonId)
    }
  })

  // In full screen, back only returns to the upright page; it takes another press to leave the
  // screen.
  const goBack = () => (isFullScreen ? chrome.setFullScreen(false) : NavigationService.back())
  useBackPress(goBack, isFullScreen)

  function share() {
    chrome.setFullScreen(false)
    return shareCourse(courseId, course)
  }

  // Open settings hide the buttons in both layouts. Otherwise they stay in view on the upright
  // page, and come and go with the player's controls in full screen.
  const showTitle = !chrome.showSettings && (!isFullScreen || chrome.showControls)
  // In full screen the content under the player is hidden by style and stays mounted, so its state
  // survives the switch. The tried lesson is keyed by the user's id and mounts anew when the
  // account changes.
  return (
    <View style={styles.page}>
      <StatusBar hidden={isFullScreen} barStyle="light-content" />
      <CollegeVideoPlayer
        courseId={courseId}
        courseDetail={courseDetail}
        firstLesson={lesson}
        freeTry={freeTry}
        chrome={chrome}
        onStart={handleStart}
        onStop={handleStop}
        onPause={hideLoading}
      />
      <ScrollView aria-hidden={notesLessonId !== undefined} style={isFullScreen && styles.hidden}>
        {freeTry ? (
          <TriedLesson key={uid} lessonId={lesson?.lessonId} course={course} />
        ) : (
          <CourseProgress
            courseId={courseId}
            courseDetail={courseDetail}
            playingId={playingId}
            onNotesPress={(id) => (isLogin() ? setNotesLessonId(id) : askToSignIn())}
          />
        )}
      </ScrollView>
      {notesLessonId !== undefined && (
        <CollegeNotesPopup key={notesLessonId} lessonId={notesLessonId} onClosed={() => setNotesLessonId(undefined)} />
      )}
      {showTitle && (
        <View style={[styles.header, isFullScreen && styles.fullScreenHeader]}>
          <DiscButton icon="back" onPress={goBack} />
          <DiscButton icon="share" onPress={share} />
        </View>
      )}
      {isStarting && <Loading />}
    </View>
  )
}

/**
 * With 'box-none' the header itself takes no touches, so those between its two buttons reach the
 * player underneath. In full screen the horizontal margin adds to the 30px on either side, while
 * `top` is replaced.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  hidden: { display: 'none' },
  header: {
    position: 'absolute',
    top: STATUSBAR_HEIGHT,
    right: '30px',
    left: '30px',
    height: HEADER_HEIGHT - STATUSBAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  fullScreenHeader: { top: px(16), marginHorizontal: STATUSBAR_HEIGHT },
})
