/*
 * Keeps the order and the paging of the course lists. Series, micro courses and the user's own
 * courses are held as ids, so their records must reach `courseObj` separately, while the two sales
 * lists hold whole rows. A fetch action marks its list as loading, and the set action files the
 * page or marks the failure. Flags that come with the page decide whether it replaces the list or
 * extends it, so they have to be passed on from the request. Clearing the user drops the user's
 * own list and strips the study marks from the rest.
 */
import type { Course, CoursePage, Quote } from '@/api/answers/course'
import { Actions } from '@/store/actions'
import { deepMerge, rowsOf } from '@/store/merge'
import { slice } from '@/store/slice'
import {
  appendOnce,
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  isFullPage,
  mergeById,
  replaceWith,
  type LoadFlags,
  type PageRequest,
  type Paging,
} from './paging'
import { withoutStudyMarks } from './userMarks'

export type SeriesList = LoadFlags & { course?: readonly Course[]; quotes?: Quote }

export type MicroRequest = PageRequest & { needClear?: boolean }
export type MicroPage = MicroRequest & { microCourse?: readonly Course[] }

export type MyRequest = PageRequest
export type MyPage = MyRequest & { myCourse?: readonly Course[] }

/**
 * Here `hasMore` arrives with the page, whereas the micro and own lists work it out from the
 * page's length.
 */
export type SalesPage = PageRequest & CoursePage & { hasMore: boolean }

type SalesList = Paging & CoursePage

/**
 * Each list has its own paging, so loading or failing in one leaves the others as they are. The
 * series keep theirs in a separate member because their list is a bare array.
 */
interface CourseState {
  /** The first three lists hold ids. The courses themselves are in `courseObj`. */
  readonly courseList?: readonly number[]
  readonly courseListPaging?: Paging
  readonly microCourse?: Paging & { readonly microCourseList?: readonly number[] }
  readonly myCourse?: Paging & { readonly myCourseList?: readonly number[] }
  readonly quotes?: Quote
  /** What an adviser can share for a commission, and the business school's courses. */
  readonly distributionCourse?: SalesList
  readonly kezCourse?: SalesList
}

/**
 * A course without an id is left out, because flatMap drops the empty array: rows with the ids 5,
 * none and 7 give 5 and 7. An id of 0 would be kept.
 */
const idsOf = (courses?: readonly Course[]) => rowsOf(courses).flatMap(({ courseId }) => courseId ?? [])

/** A refresh or a first load replaces. A further page is appended, without the courses that have slid onto it. */
function withSalesPage(stored: SalesList | undefined, { refresh, showLoading, ...page }: SalesPage): SalesList {
  const isReload = refresh || showLoading
  const list = isReload ? replaceWith(page.list) : mergeById(stored?.list, page.list, 'courseId')
  // The request's flags were taken out above, so they are not stored with the list. `list` comes
  // last, or the page's own rows would replace the joined ones.
  return { ...page, ...fetchSucceeded, list }
}

const initial: CourseState = {}

export const course = slice(initial, (on) => [
  on(Actions.course.fetchCourse, (state, request) => deepMerge(state, { courseListPaging: fetchStarted(request) })),
  on(Actions.course.setCourse, {
    next: (state, { course, quotes }) =>
      deepMerge(state, { courseList: idsOf(course), quotes, courseListPaging: fetchSucceeded }),
    throw: (state) => deepMerge(state, { courseListPaging: fetchFailed }),
  }),

  on(Actions.course.fetchMicroCourse, (state, request) => deepMerge(state, { microCourse: fetchStarted(request) })),
  on(Actions.course.setMicroCourse, {
    next: (state, { microCourse, pageNo, refresh, showLoading, needClear }) => {
      const ids = idsOf(microCourse)
      const isReload = refresh || showLoading || needClear
      // With 4 and 5 stored, a further page of 5 and 6 gives 4, 5, 6; a reload gives 5, 6.
      const microCourseList = isReload ? ids : appendOnce(state.microCourse?.microCourseList, ids)
      // Judged by the page that has just arrived, not by the joined list, whose length says
      // nothing about whether the last answer was full.
      const hasMore = isFullPage(ids)
      return deepMerge(state, { microCourse: { ...fetchSucceeded, microCourseList, pageNo, hasMore } })
    },
    throw: (state) => deepMerge(state, { microCourse: fetchFailed }),
  }),

  on(Actions.course.fetchMyCourse, (state, request) => deepMerge(state, { myCourse: fetchStarted(request) })),
  on(Actions.course.setMyCourse, {
    next: (state, { myCourse, pageNo, refresh, showLoading }) => {
      const ids = idsOf(myCourse)
      const isReload = refresh || showLoading
      // A purchase moves every course down, and a return to the list asks for a page again.
      const myCourseList = isReload ? ids : appendOnce(state.myCourse?.myCourseList, ids)
      const hasMore = isFullPage(ids)
      return deepMerge(state, { myCourse: { ...fetchSucceeded, myCourseList, pageNo, hasMore } })
    },
    throw: (state) => deepMerge(state, { myCourse: fetchFailed }),
  }),
  on(Actions.user.clear, ({ myCourse, ...shared }) => withoutStudyMarks(shared)),

  on(Actions.course.fetchDistributionCourse, (state, request) =>
    deepMerge(state, { distributionCourse: fetchStarted(request) }),
  ),
  on(Actions.course.setDistributionCourse, {
    next: (state, page) => deepMerge(state, { distributionCourse: withSalesPage(state.distributionCourse, page) }),
    throw: (state) => deepMerge(state, { distributionCourse: fetchFailed }),
  }),

  on(Actions.course.fetchCourseForAgent, (state, request) => deepMerge(state, { kezCourse: fetchStarted(request) })),
  on(Actions.course.setKezCourse, {
    next: (state, page) => deepMerge(state, { kezCourse: withSalesPage(state.kezCourse, page) }),
    throw: (state) => deepMerge(state, { kezCourse: fetchFailed }),
  }),
])
