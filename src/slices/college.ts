import type { CollegeChannel, CollegeCourse, CollegeLesson, CourseCategory } from '@/api/answers/college'
import type { Id } from '@/api/answers/common'
import type { Course } from '@/api/answers/course'
import { Actions } from '@/store/actions'
import { deepMerge, rowsOf } from '@/store/merge'
import { entry, mergeEntries, slice, type ById, type Keyed } from '@/store/slice'
import { getStore } from '@/store/store'
import {
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  isBelowTotal,
  mergeById,
  replaceWith,
  type Paging,
  type Refusable,
} from './paging'
import { withoutStudyMarks } from './userMarks'

/** Newest first, or in the editors' order. */
export type SortType = 'RELATED_TIME' | 'SORT'

export interface CategoriesRequest {
  /** Go on to the first page of this category, or of the first one. */
  fetchList?: boolean
  categoryId?: Id
  sortType?: SortType
  showLoading?: boolean
}

export interface ListRequest {
  categoryId: Id
  pageNo?: number
  pageSize?: number
  sortType?: SortType
  refreshing?: boolean
  showLoading?: boolean
  /** Reloads a page that is already shown. */
  update?: boolean
}

export type ListPage = ListRequest & { courseList?: readonly Course[]; total?: number }

export type CourseRequest = Refusable & { courseId: Id; showLoading?: boolean }

export type LessonRequest = Refusable & {
  lessonId: Id
  showLoading?: boolean
  callback?: (lesson: CollegeLesson) => void
}

export interface Channel extends Omit<CollegeChannel, 'banners'> {
  readonly banners?: readonly { readonly imageUrl: string; readonly jumpUrl?: string }[]
}

export interface Categories {
  readonly categoryList?: readonly CourseCategory[]
}

interface CategoryCourses extends Paging {
  readonly courseList?: readonly Course[]
  readonly sortType?: SortType
  readonly update?: boolean
}

/** A course and a lesson with the same id share one entry. */
interface Entry {
  readonly courseDetail?: CollegeCourse
  readonly lessonDetail?: CollegeLesson
}

export type Entries = ById<Entry>

interface Shelves extends Required<Categories> {
  readonly categoryListPaging?: Paging
  readonly channelObj?: Channel
  readonly categoryObj?: ById<CategoryCourses>
}

const initial: Keyed<Shelves, Entry> = { categoryList: [] }

const withCategory = (state: typeof initial, categoryId: Id, change: CategoryCourses) =>
  deepMerge(state, { categoryObj: { [categoryId]: change } })

/** Updates the rows of courses whose details have just come. Other stored details may be older than their rows. */
function withPayStates(state: typeof initial, entries: Entries) {
  let updated = state
  for (const [categoryId, courses] of Object.entries(state.categoryObj ?? {})) {
    const rows = rowsOf(courses?.courseList).flatMap((course) => {
      const payState = entries[course.courseId]?.courseDetail?.payState
      return payState ? { ...course, payState } : []
    })
    const courseList = mergeById(courses?.courseList, rows, 'courseId')
    if (rows.length > 0) updated = withCategory(updated, categoryId, { courseList })
  }
  return updated
}

/** A refresh or a first load replaces a category's list, any other page is merged by id; the total sets `hasMore`. */
export const college = slice(initial, (on) => [
  on(Actions.college.setCourseChannel, deepMerge),
  on(Actions.college.fetchCourseCategoryList, (state) => deepMerge(state, { categoryListPaging: fetchStarted() })),
  on(Actions.college.setCourseCategoryList, {
    next: (state, { categoryList }) =>
      deepMerge(state, { categoryList: replaceWith(categoryList), categoryListPaging: fetchSucceeded }),
    throw: (state) => deepMerge(state, { categoryListPaging: fetchFailed }),
  }),
  on(Actions.college.fetchCategoryCourseList, (state, { categoryId, refreshing }) =>
    withCategory(state, categoryId, fetchStarted({ refresh: refreshing })),
  ),
  on(Actions.college.setCourseList, {
    next: (state, page) => {
      const { categoryId, total, pageNo = 1, pageSize, refreshing, showLoading, ...request } = page
      const stored = state.categoryObj?.[categoryId]?.courseList
      const isReload = refreshing || showLoading
      const courseList = isReload ? replaceWith(page.courseList) : mergeById(stored, page.courseList, 'courseId')
      const hasMore = isBelowTotal(total, pageNo, pageSize)
      return withCategory(state, categoryId, { ...request, ...fetchSucceeded, courseList, hasMore, pageNo })
    },
    throw: (state, { categoryId }) => withCategory(state, categoryId, fetchFailed),
  }),
  on(Actions.college.setAgentCourseDetail, (state, entries) => withPayStates(mergeEntries(state, entries), entries)),
  on(Actions.college.setAgentLessonDetail, (state, entries) => mergeEntries(state, entries)),
  on(Actions.user.clear, withoutStudyMarks),
])

function chaptersOf(courseId: Id) {
  const stored = getStore()?.getState().college ?? initial
  return rowsOf(entry(stored, courseId)?.courseDetail?.chapterLesson)
}

/** The lessons of a business-school course, chapter by chapter; empty until its detail has loaded. */
export const getLessons = (courseId: Id) => chaptersOf(courseId).flatMap(({ courseLesson }) => rowsOf(courseLesson))

export const getFreeTryLessons = (courseId: Id) => getLessons(courseId).filter(({ canAuditioned }) => canAuditioned)

/** Divides a course's lessons into those that have been played and the others. */
export function getDividerLessons(courseId: Id) {
  const unFinishedChapterLesson = chaptersOf(courseId)
    .map(({ chapterTitle, courseLesson }) => ({
      chapterTitle,
      courseLesson: rowsOf(courseLesson).filter(({ lastPlayedDuration }) => !lastPlayedDuration),
    }))
    .filter(({ courseLesson }) => courseLesson.length > 0)
  return {
    finishedLessons: getLessons(courseId).filter(({ lastPlayedDuration }) => lastPlayedDuration),
    unFinishedLessons: unFinishedChapterLesson.flatMap(({ courseLesson }) => courseLesson),
    unFinishedChapterLesson,
  }
}
