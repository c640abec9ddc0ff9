/*
 * Loads the course lists page by page. The homepage, the micro courses and a person's own courses
 * are stored in two steps: the records go to `courseObj`, then the same array goes to the list's
 * own action together with the request. The two sales lists come from one factory and hand over
 * their whole answer in a single step. fetchMicroCourse is exported because the detail worker
 * reloads that list when a course is gone.
 */
import { put } from 'typed-redux-saga'
import type { CoursePage } from '@/api/answers/course'
import { execApiSaga, mainApi, type MainEndpoint } from '@/api/client'
import type { MicroRequest, MyRequest } from '@/slices/courseLists'
import { isBelowTotal, PAGE_SIZE, type LoadFlags, type PageRequest } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { requestFailed } from '@/store/catalog'
import { latest, load, personal } from './workers'

function* fetchCourse(request: LoadFlags) {
  const data = yield* load(mainApi.course.course_homepage, { showLoading: request.showLoading })
  // The records go in before the list, so that a course the list names already has its record.
  yield* put(Actions.courseObj.setCourseDetail({ course: data.course }))
  // The request's flags travel along with the courses, so the reducer knows what kind of load this
  // was.
  yield* put(Actions.course.setCourse({ ...request, course: data.course, quotes: data.quotes }))
}

/** Does not throw after a failure, because another worker calls it and goes on. */
export function* fetchMicroCourse(request: MicroRequest) {
  const { pageNo, showLoading } = request
  const data = yield* execApiSaga(mainApi.course.micro_course_homepage, { params: { pageNo }, showLoading })
  if (!data) return yield* put(Actions.course.setMicroCourse(requestFailed))
  yield* put(Actions.courseObj.setCourseDetail({ course: data.microCourse }))
  yield* put(Actions.course.setMicroCourse({ ...request, microCourse: data.microCourse }))
}

function* fetchMyCourse(request: MyRequest) {
  const { pageNo, pageSize = PAGE_SIZE, showLoading } = request
  const data = yield* load(mainApi.course.get_user_courses, { params: { pageNo, pageSize }, showLoading })
  yield* put(Actions.courseObj.setCourseDetail({ course: data.userCourses }))
  yield* put(Actions.course.setMyCourse({ ...request, myCourse: data.userCourses }))
}

/** The worker of a list that keeps its courses itself. */
const fetchSales = (endpoint: MainEndpoint<CoursePage>, setList: typeof Actions.course.setKezCourse) =>
  function* ({ pageNo, pageSize = PAGE_SIZE, refresh, showLoading }: PageRequest) {
    const data = yield* load(endpoint, { params: { pageNo, pageSize }, showLoading })
    // hasMore is worked out from the server's total, not from how short the page is. The request's
    // own values come after the spread, so they win over fields of the same name in the answer.
    yield* put(setList({ ...data, pageNo, refresh, showLoading, hasMore: isBelowTotal(data.total, pageNo, pageSize) }))
  }

const fetchDistributionCourse = fetchSales(mainApi.course.distribution_list, Actions.course.setDistributionCourse)
const fetchCourseForAgent = fetchSales(mainApi.course.course_list_for_agent, Actions.course.setKezCourse)

export function* courseListsFlow() {
  const { course } = Actions
  yield* latest(course.fetchCourse, fetchCourse, { failed: course.setCourse })
  // The worker itself stores requestFailed when no data comes, which leaves `failed` for an error
  // that is thrown.
  yield* latest(course.fetchMicroCourse, fetchMicroCourse, { failed: course.setMicroCourse })
  // The one list here that belongs to the person signed in, hence personal; the others are not
  // tied to an account.
  yield* latest(course.fetchMyCourse, personal(fetchMyCourse), { failed: course.setMyCourse })
  yield* latest(course.fetchDistributionCourse, fetchDistributionCourse, { failed: course.setDistributionCourse })
  yield* latest(course.fetchCourseForAgent, fetchCourseForAgent, { failed: course.setKezCourse })
}
