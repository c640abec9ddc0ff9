// Every course and lesson that has been loaded, each stored once under its id.
import type { Id } from '@/api/answers/common'
import type { Chapter, CourseExtras, FullCourse, Lesson, LessonExtras, StudiedCourse } from '@/api/answers/course'
import { Actions } from '@/store/actions'
import { deepMerge, rowsOf } from '@/store/merge'
import { keyBy, slice, type ById } from '@/store/slice'
import { ECoursePayStateData, type CourseType, type PayState } from './courseKinds'
import { fetchFailed, fetchStarted, fetchSucceeded, withoutId, type Paging, type Refusable } from './paging'
import { withoutStudyMarks } from './userMarks'

/** The fields of a course that have been loaded so far, from lists and details. */
export interface StoredCourse extends Partial<FullCourse>, Partial<StudiedCourse>, CourseExtras {
  /** With the ids of the lessons; their records are in `courseLessonObj`. */
  readonly chapterLesson?: readonly Chapter<number>[]
  /** The ids of the selected comments. */
  readonly commentList?: readonly number[]
  readonly commentListPaging?: Paging
  /** The server's clock, in seconds, when the detail of a series or of a micro course arrived. */
  readonly nowTimeStamp?: number
  readonly nowTime?: number
  readonly refreshing?: boolean
}

export interface StoredLesson extends Partial<Lesson>, LessonExtras {
  readonly courseTitle?: string
  readonly courseSubTitle?: string
}

export type Courses = ById<StoredCourse>
export type Lessons = ById<StoredLesson>

export interface CourseChanges {
  course?: readonly (Omit<StoredCourse, 'courseId'> & { courseId: Id })[]
  refresh?: boolean
}

export type DetailRequest = Refusable & {
  courseId: Id
  showLoading?: boolean
  /** On when left out. */
  showToast?: boolean
  refresh?: boolean
}

export type LessonRequest = Refusable & { courseId: Id; lessonId: Id; showLoading?: boolean }

export type Score = { courseId: Id; courseType: CourseType; userScore: number }

export type Enrolment = { courseId: Id; courseType?: CourseType; showLoading?: boolean; callback?: () => void }

/** `classId` is the period of a training camp. */
export type Purchase = { courseId: Id; payState: PayState; classId?: number; isMicroCourse?: boolean }

/** A micro course's only video is lesson 0. */
export type Play = { courseType: CourseType; courseId: Id; lessonId: Id }

export type PlayProgress = Play & { playStatus: 'POLLING' | 'PAUSE' | 'END'; currentPlaySeconds: number }

const withCourse = (state: Courses, courseId: Id, change: StoredCourse) => deepMerge(state, { [courseId]: change })

export const courseObj = slice<Courses>({}, (on) => [
  on(Actions.course.fetchCourseDetail, (state, { courseId, refresh = false }) =>
    withCourse(state, courseId, { refreshing: refresh }),
  ),
  on(Actions.course.setCourseDetail, {
    next: deepMerge,
    throw: (state, { courseId }) => withCourse(state, courseId, { refreshing: false }),
  }),
  on(Actions.course.setCourseObj, deepMerge),
  on(Actions.courseObj.setCourseDetail, (state, { course }) => {
    const courses = rowsOf(course).map((row) => ({ ...row, courseId: Number(row.courseId) }))
    return deepMerge(state, keyBy(courses, 'courseId'))
  }),
  on(Actions.courseObj.setPurchaseState, (state, { courseId, payState, classId }) => {
    if (payState !== ECoursePayStateData.paySuccess) return withCourse(state, courseId, { payState })
    // A buyer sees only their own period, as in the server's answer.
    const courseClass = rowsOf(state[courseId]?.courseClass).filter((period) => period.classId === classId)
    if (courseClass.length === 0) return withCourse(state, courseId, { payState })
    return withCourse(state, courseId, { payState, courseClass })
  }),
  on(Actions.comment.fetchCourseSelectionCommentList, (state, { courseId }) =>
    withCourse(state, courseId, { commentListPaging: fetchStarted() }),
  ),
  on(Actions.course.setCourseSelectionCommentList, {
    next: (state, { courseId, commentListKeys }) =>
      withCourse(state, courseId, { commentList: commentListKeys, commentListPaging: fetchSucceeded }),
    throw: (state, { courseId }) => withCourse(state, courseId, { commentListPaging: fetchFailed }),
  }),
  on(Actions.comment.commentListDelete, (state, { commentType, outerId, commentId }) => {
    if (commentType !== 'LESSON') return state
    const commentList = withoutId(state[outerId]?.commentList, commentId)
    return withCourse(state, outerId, { commentList })
  }),
  on(Actions.user.clear, withoutStudyMarks),
])

export const courseLessonObj = slice<Lessons>({}, (on) => [
  on(Actions.course.setCourseLessonObj, deepMerge),
  on(Actions.user.clear, withoutStudyMarks),
])
