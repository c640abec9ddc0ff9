// What the players of a series' lessons tell the server.
import type { StoredLesson, PlayProgress } from '@/slices/course'
import { ECourseType } from '@/slices/courseKinds'
import { Actions } from '@/store/actions'
import { getStore } from '@/store/store'

export type PlayStatus = PlayProgress['playStatus']

const courseType = ECourseType.series

export function reportLessonPlayed({ courseId, lessonId }: StoredLesson) {
  if (courseId && lessonId) getStore()?.dispatch(Actions.course.reportPlayCount({ courseId, lessonId, courseType }))
}

/** "END" is reported with the lesson's length. A position of 0 is not reported. */
export function reportLessonProgress(lesson: StoredLesson, playStatus: PlayStatus, position: number) {
  const { courseId, lessonId, duration } = lesson
  const currentPlaySeconds = playStatus === 'END' ? (duration ?? 0) : Math.min(position, duration ?? position)
  if (!courseId || !lessonId || currentPlaySeconds <= 0) return
  getStore()?.dispatch(
    Actions.course.reportPlayProgress({ courseId, lessonId, courseType, playStatus, currentPlaySeconds }),
  )
}
