import { useCallback, useEffect, useRef, useState } from 'react'
import type { CollegeCourse } from '@/api/answers/college'
import type { Lesson } from '@/api/answers/course'
import { askToSignIn } from '@/api/feedback'
import { EOrderType, getPlayAuth } from '@/api/playAuth'
import { purchased } from '@/features/courses/course'
import { LessonPlayback, NOT_STARTED } from '@/features/courses/LessonPlayback'
import { getNextFreeTryLesson, getNextLesson, getResumePosition, isFinished } from '@/features/courses/lessons'
import { usePauseOnLeaving } from '@/features/courses/usePauseOnLeaving'
import { isFree } from '@/screens/college/courseLabels'
import { addFreeCourse } from '@/screens/college/buyCourse'
import { getDividerLessons, getLessons } from '@/slices/college'
import { useStore } from '@/store/hooks'
import { isLogin } from '@/store/session'
import { entry } from '@/store/slice'
import { getStore } from '@/store/store'
import { emitAction, PlayerAction, useActionListener, type PlayerEvent } from './actionBus'
import { PlayerMode } from './PlayerModeOverlay'

export const EAutoWayType = { Continuous: 'continuous', Single: 'single' } as const

export interface PlaybackOptions {
  courseId: number
  courseDetail: CollegeCourse
  /** The lesson to start with. */
  firstLesson: Lesson | undefined
  /** The user tries the free lessons of a course that is not bought. */
  freeTry: boolean
  onStart(lesson: Lesson): void
  /** Also when a play fails, or ends before it has begun. */
  onStop(): void
  onPause(): void
}

/** A free course must be one of the user's before its lessons can be played. */
async function getCredential(courseId: number, lessonId: number) {
  // Not asked in `play`: a lesson that has loaded goes on without a sign-in.
  if (!isLogin()) {
    askToSignIn()
    return null
  }
  const college = getStore()?.getState().college
  const { payState, baseCourse = {} } = (college && entry(college, courseId)?.courseDetail) ?? {}
  const mustAdd = !purchased(payState) && isFree(baseCourse)
  if (mustAdd && !(await addFreeCourse(courseId))) return null
  return getPlayAuth(EOrderType.courseSeries, lessonId, { showLoading: false })
}

/** Which lesson plays, and what comes after it. `mode` names the overlay, and is absent while the video shows. */
export function useCollegePlayback({ courseId, courseDetail, firstLesson, freeTry, ...listeners }: PlaybackOptions) {
  const autoWay = useStore(({ global }) => global.autoWay)
  const [{ isPlay, isRunning, position }, setState] = useState(NOT_STARTED)
  const [playback] = useState(() => new LessonPlayback(setState, (lessonId) => getCredential(courseId, lessonId)))
  const [chosenLesson, setChosenLesson] = useState<Lesson>()
  const [hasPlayed, setHasPlayed] = useState(false)
  const latestPlay = useRef(0)
  const lesson = chosenLesson ?? firstLesson

  const hasUnplayedLessons = getDividerLessons(courseId).unFinishedLessons.length > 0
  const canContinue = !freeTry && Boolean(courseDetail.lastPlayLessonId) && hasUnplayedLessons
  const startMode = canContinue ? PlayerMode.Continued : PlayerMode.Default
  const [mode, setMode] = useState<PlayerMode | undefined>(startMode)

  // The course has been loaded again: the server may know of other progress, or of a purchase.
  const [knownDetail, setKnownDetail] = useState(courseDetail)
  if (knownDetail !== courseDetail) {
    setKnownDetail(courseDetail)
    const isTryOver = !freeTry && (mode === PlayerMode.TryNext || mode === PlayerMode.TryFinished)
    if (mode && (canContinue || isTryOver || !hasPlayed)) setMode(startMode)
  }

  const { onPause } = listeners
  const pause = useCallback(() => {
    playback.pause()
    onPause()
  }, [playback, onPause])
  useEffect(() => playback.pause, [playback])
  usePauseOnLeaving(pause)

  async function play(target = lesson, startPosition = 0) {
    if (!target) return listeners.onStop()

    setChosenLesson(target)
    const thisPlay = ++latestPlay.current
    const isPlaying = await playback.play({ ...target, courseId }, startPosition)
    if (thisPlay !== latestPlay.current) return

    if (isPlaying) {
      setHasPlayed(true)
      setMode(undefined)
    } else {
      // The next lesson is the current one by now, so offering "next" again would skip it.
      if (mode === PlayerMode.Next || mode === PlayerMode.TryNext) setMode(PlayerMode.Default)
      listeners.onStop()
    }
  }

  function goOnWith(lastLesson: Lesson) {
    if (isFinished(lastLesson)) play(getNextLesson(courseId, lastLesson.lessonId))
    else play(lastLesson, getResumePosition(lastLesson))
  }

  useActionListener((event: PlayerEvent) => {
    switch (event.action) {
      case PlayerAction.Play:
        return event.lesson && event.goOn ? goOnWith(event.lesson) : play(event.lesson)
      case PlayerAction.PlayNext:
        return play(getNextLesson(courseId, lesson?.lessonId))
      case PlayerAction.PlayTryNext:
        return play(getNextFreeTryLesson(courseId, lesson?.lessonId))
      case PlayerAction.PlayRestart:
        return play(getLessons(courseId)[0])
    }
  })

  function handleCompletion() {
    playback.handleCompletion()
    listeners.onStop()

    const nextLesson = (freeTry ? getNextFreeTryLesson : getNextLesson)(courseId, lesson?.lessonId)
    if (!nextLesson) setMode(freeTry ? PlayerMode.TryFinished : PlayerMode.Finished)
    else if (autoWay === EAutoWayType.Single) setMode(freeTry ? PlayerMode.TryNext : PlayerMode.Next)
    else emitAction({ action: freeTry ? PlayerAction.PlayTryNext : PlayerAction.PlayNext })
  }

  function handleError(error: { msg: string }) {
    playback.handleError(error)
    listeners.onStop()
  }

  return {
    playback,
    lesson,
    isPlay,
    isRunning,
    position,
    hasPlayed,
    mode,
    toggle: () => (isPlay ? pause() : play()),
    videoEvents: {
      onPrepared: playback.handlePrepared,
      onStart: () => lesson && listeners.onStart(lesson),
      onCompletion: handleCompletion,
      onError: handleError,
      onInterrupted: pause,
    },
  }
}
