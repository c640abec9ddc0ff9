// The order of a course's lessons, read from the store at each call. Ids are compared strictly, so a link's text must
// be a number by now. The lists of a business-school course (`getLessons` and its kin) are in `slices/college`.
import type { Id } from '@/api/answers/common'
import type { Progress } from '@/api/answers/course'
import { getServerTime } from '@/api/client'
import { getFreeTryLessons, getLessons } from '@/slices/college'
import type { StoredLesson } from '@/slices/course'
import { rowsOf } from '@/store/merge'
import { getStore } from '@/store/store'
import { purchased } from './course'

/** A lesson with its course's picture, as the audio player takes it. */
export interface PlayListLesson extends StoredLesson {
  readonly bgPic?: string
}

export type PlayList = readonly PlayListLesson[]

/** The lessons of a series, chapter by chapter; none before its detail has come. */
export function getCourseLessons(courseId: Id): PlayList {
  const state = getStore()?.getState()
  const { chapterLesson, author, bgPic } = state?.courseObj[courseId] ?? {}
  return rowsOf(chapterLesson)
    .flatMap(({ courseLesson }) => rowsOf(courseLesson))
    .map((lessonId) => ({ ...state?.courseLessonObj[lessonId], author, bgPic }))
}

/** The lesson, if it has opened and is bought or free to try. One without a day never opens. */
function ifPlayable(courseId: Id, lesson: PlayListLesson | undefined) {
  const isBought = purchased(getStore()?.getState().courseObj[courseId]?.payState)
  const hasOpened = getServerTime() > parseInt(String(lesson?.punchDate), 10) * 1000
  return hasOpened && (isBought || lesson?.canAuditioned) ? lesson : undefined
}

const indexOf = (lessons: readonly { lessonId?: number }[], lessonId: number | undefined) =>
  lessons.findIndex((lesson) => lesson.lessonId === lessonId)

export const getPreAudioData = (courseId: Id, lessonId: number, playList: PlayList) =>
  ifPlayable(courseId, playList[indexOf(playList, lessonId) - 1])

/** A lesson that is not in the list is followed by the first one. */
export const getNextAudioData = (courseId: Id, lessonId: number, playList: PlayList) =>
  ifPlayable(courseId, playList[indexOf(playList, lessonId) + 1])

function lessonAfter<Lesson extends { lessonId?: number }>(lessons: readonly Lesson[], lessonId: number | undefined) {
  const index = indexOf(lessons, lessonId)
  return index < 0 ? undefined : lessons[index + 1]
}

/** In a business-school course. */
export const getNextLesson = (courseId: Id, lessonId: number | undefined) => lessonAfter(getLessons(courseId), lessonId)

export const getNextFreeTryLesson = (courseId: Id, lessonId: number | undefined) =>
  lessonAfter(getFreeTryLessons(courseId), lessonId)

/** Whether the lesson has been played to its end. */
export const isFinished = ({ duration, completedDuration }: Progress) =>
  Boolean(duration) && completedDuration === duration

/** Where a lesson goes on, in seconds: a finished one starts over. */
export const getResumePosition = (progress: Progress) =>
  isFinished(progress) ? 0 : Math.max(progress.lastPlayedDuration ?? 0, 0)
