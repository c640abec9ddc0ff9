// These endpoints get the whole payload as their body, flags included.
import { put } from 'typed-redux-saga'
import { mainApi } from '@/api/client'
import type { CategoriesRequest, CourseRequest, LessonRequest, ListRequest } from '@/slices/college'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { rowsOf } from '@/store/merge'
import { loadRecord } from './records'
import { latest, load } from './workers'

/**
 * The flag goes out twice: in the body with the rest of the payload, and as an option of the call.
 */
const callOf = (params: { showLoading?: boolean }) => ({ params, showLoading: params.showLoading })

function* fetchCourseChannel(request: { showLoading?: boolean }) {
  const data = yield* load(mainApi.course.course_channel, callOf(request))
  // Renames the fields to those that the carousel reads. In the next line `banners` follows the
  // spread, so it replaces the server's rows.
  const banners = rowsOf(data.banners).map(({ image, link }) => ({ imageUrl: image, jumpUrl: link }))
  yield* put(Actions.college.setCourseChannel({ channelObj: { ...data, banners } }))
}

/**
 * Stores the categories and, with `fetchList`, goes on to the first page of one of them.
 */
function* fetchCourseCategoryList(request: CategoriesRequest) {
  const data = yield* load(mainApi.course.get_course_category_list, callOf(request))
  yield* put(Actions.college.setCourseCategoryList(data))

  const { fetchList, categoryId, sortType, showLoading } = request
  const [first] = rowsOf(data.categoryList)
  // Without a category there is no id to fall back on, so no list is requested.
  if (!fetchList || !first) return
  const firstPage = { pageSize: PAGE_SIZE, pageNo: 1, sortType, refreshing: true, showLoading }
  // Dispatched as an action, not called, so the request runs under its own `latest` entry with its
  // own failure setter. With `||` an empty id also falls back: undefined gives the first category,
  // '3' stays '3'.
  yield* put(Actions.college.fetchCategoryCourseList({ categoryId: categoryId || first.categoryId, ...firstPage }))
}

function* fetchCategoryCourseList(request: ListRequest) {
  const data = yield* load(mainApi.course.category_course_list, callOf(request))
  // The request is spread along, since the setter needs its page, order and flags to tell whether
  // to add, update or replace rows.
  yield* put(Actions.college.setCourseList({ ...request, courseList: data.courseList, total: data.total }))
}

/**
 * `onRefused` is split off because the remaining request is sent as the body.
 */
function* fetchAgentCourseDetail({ onRefused, ...request }: CourseRequest) {
  const courseDetail = yield* loadRecord(mainApi.course.agent_course_detail, callOf(request), onRefused)
  yield* put(Actions.college.setAgentCourseDetail({ [request.courseId]: { courseDetail } }))
}

function* fetchAgentLessonDetail({ callback, onRefused, ...params }: LessonRequest) {
  // The default reaches only the call's option: `params` keeps the payload as it came, so an
  // omitted flag is not sent.
  const { lessonId, showLoading = true } = params
  const lessonDetail = yield* loadRecord(mainApi.course.agent_lesson_detail, { params, showLoading }, onRefused)
  yield* put(Actions.college.setAgentLessonDetail({ [lessonId]: { lessonDetail } }))
  // Runs after the `put`, so the callback can read the lesson from the store. It is called
  // directly, and a promise it returns is not awaited.
  callback?.(lessonDetail)
  return true
}

export function* collegeFlow() {
  yield* latest(Actions.college.fetchCourseChannel, fetchCourseChannel, { failed: Actions.college.setCourseChannel })
  yield* latest(Actions.college.fetchCourseCategoryList, fetchCourseCategoryList, {
    failed: Actions.college.setCourseCategoryList,
  })
  yield* latest(Actions.college.fetchCategoryCourseList, fetchCategoryCourseList, {
    per: 'categoryId',
    failed: Actions.college.setCourseList,
  })
  // Course and lesson details are told apart by their own id fields, so each has its own `per`.
  yield* latest(Actions.college.fetchAgentCourseDetail, fetchAgentCourseDetail, {
    per: 'courseId',
    failed: Actions.college.setAgentCourseDetail,
  })
  yield* latest(Actions.college.fetchAgentLessonDetail, fetchAgentLessonDetail, {
    per: 'lessonId',
    failed: Actions.college.setAgentLessonDetail,
  })
}
