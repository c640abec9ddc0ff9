import type { Course, CoursePage, Quote } from '@/api/answers/course'
import { Actions } from '@/store/actions'
import { deepMerge, rowsOf } from '@/store/merge'
import { slice } from '@/store/slice'
import {
  append,
  appendOnce,
  arrived,
  endRefresh,
  failedAfter,
  fetchStarted,
  isFullPage,
  replaceWith,
  startRefresh,
  succeeded,
  troubled,
  type LoadFlags,
  type PageRequest,
} from './paging'

export type SeriesList = LoadFlags & { course?: readonly Course[]; quotes?: Quote }

export type MicroRequest = PageRequest & { needClear?: boolean }
export type MicroPage = MicroRequest & { microCourse?: readonly Course[] }

/** `update`: a page that is shown already, asked for again. */
export type MyRequest = PageRequest & { update?: boolean }
export type MyPage = MyRequest & { myCourse?: readonly Course[] }

export type SalesPage = PageRequest & CoursePage & { hasMore: boolean }

interface Paged {
  readonly pageNo?: number
  readonly hasMore?: boolean
  readonly isFetching?: boolean
  readonly isFetched?: boolean
  readonly isError?: boolean
}

type SalesList = Paged & CoursePage & { readonly refreshing?: boolean }

export interface CourseState {
  /** Shared by the three lists of ids, whose records are in `courseObj`. */
  readonly refreshing: boolean
  readonly courseList?: readonly number[]
  readonly microCourse?: Paged & { readonly microCourseList?: readonly number[] }
  readonly myCourse?: Paged & { readonly myCourseList?: readonly number[] }
  readonly quotes?: Quote
  /** What an adviser can share for a commission, and the business school's courses. */
  readonly distributionCourse?: SalesList
  readonly kezCourse?: SalesList
}

const idsOf = (courses?: readonly Course[]) => rowsOf(courses).map(({ courseId }) => courseId)

/** A full page of ids has more. */
const pageOf = (pageNo: number, ids: readonly number[]) => ({
  pageNo,
  hasMore: isFullPage(ids),
  isFetched: true,
  ...arrived,
})

/** A refresh or a first load replaces, a further page is appended. Its number counts only now that it has come. */
const withSalesPage = (held: SalesList | undefined, { list, refresh, showLoading, ...page }: SalesPage) => ({
  ...page,
  list: refresh || showLoading ? replaceWith(list) : append(held?.list, list),
  ...succeeded,
})

const initial: CourseState = { refreshing: false }

export const course = slice(initial, (on) => [
  on(Actions.course.fetchCourse, startRefresh),
  on(Actions.course.setCourse, {
    next: (state, { course, quotes }) => deepMerge(state, { courseList: idsOf(course), quotes, refreshing: false }),
    throw: endRefresh,
  }),

  on(Actions.course.fetchMicroCourse, startRefresh),
  on(Actions.course.setMicroCourse, {
    next: (state, { microCourse, pageNo, refresh, showLoading, needClear }) => {
      const ids = idsOf(microCourse)
      const microCourseList =
        refresh || showLoading || needClear ? ids : append(state.microCourse?.microCourseList, ids)
      return deepMerge(state, { microCourse: { microCourseList, ...pageOf(pageNo, ids) }, refreshing: false })
    },
    throw: (state) => deepMerge(state, { microCourse: troubled, refreshing: false }),
  }),

  on(Actions.course.fetchMyCourse, startRefresh),
  on(Actions.course.setMyCourse, {
    next: (state, { myCourse, pageNo, refresh, showLoading, update }) => {
      const ids = idsOf(myCourse)
      const join = update ? appendOnce : append
      const myCourseList = refresh || showLoading ? ids : join(state.myCourse?.myCourseList, ids)
      return deepMerge(state, { myCourse: { myCourseList, ...pageOf(pageNo, ids) }, refreshing: false })
    },
    throw: (state) => deepMerge(state, { myCourse: troubled, refreshing: false }),
  }),
  // A refresh of the person's courses that is under way gets no answer any more.
  on(Actions.user.clear, ({ myCourse, ...shared }) => endRefresh(shared)),

  on(Actions.course.fetchDistributionCourse, (state, request) =>
    deepMerge(state, { distributionCourse: fetchStarted(request) }),
  ),
  on(Actions.course.setDistributionCourse, {
    next: (state, page) => deepMerge(state, { distributionCourse: withSalesPage(state.distributionCourse, page) }),
    throw: (state) => deepMerge(state, { distributionCourse: failedAfter(state.distributionCourse) }),
  }),
  on(Actions.course.setKezCourse, {
    next: (state, page) => deepMerge(state, { kezCourse: withSalesPage(state.kezCourse, page) }),
    throw: (state) => deepMerge(state, { kezCourse: failedAfter(state.kezCourse) }),
  }),
])
