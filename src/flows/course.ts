/*
 * Loads single courses and lessons, and records what a person does with them: scoring, enrolling,
 * buying and playing. Results go into two slices: `course` takes details and lessons keyed by id,
 * while `courseObj` takes arrays of course records, often partial ones. The three detail workers
 * share one path: call, pass a refusal on, close the screen if its subject is gone, then store the
 * answer or report requestFailed. Scoring, enrolling and progress reports store something only
 * after the server has accepted them, whereas purchaseState writes before it asks. courseFlow ties
 * the workers to their actions.
 */
import { put } from 'typed-redux-saga'
import { callApiSaga, execApiSaga, mainApi, submitApiSaga, unseen } from '@/api/client'
import { mustSignInAgain } from '@/api/endedSession'
import type { DetailRequest, Enrolment, LessonRequest, Play, PlayProgress, Purchase, Score } from '@/slices/course'
import { ECoursePayStateData, ECourseType } from '@/slices/courseKinds'
import { Actions } from '@/store/actions'
import { requestFailed } from '@/store/catalog'
import { rowsOf } from '@/store/merge'
import { keyBy } from '@/store/slice'
import { closeIfOnTop } from './closeIfOnTop'
import { fetchMicroCourse } from './courseLists'
import { tellRefusal } from './records'
import { every, latest, personal } from './workers'

const COURSE_GONE = 9036006
const LESSON_GONE = 9036007

function* fetchCourseDetail({ courseId, showLoading, showToast = true, onRefused }: DetailRequest) {
  const result = yield* callApiSaga(mainApi.course.course_detail, { params: { courseId }, showLoading, showToast })
  // Comes before the throw below, which would otherwise keep onRefused from being told.
  tellRefusal(result, onRefused)

  const { data: body } = result
  // A code other than 0 leaves data null, so after closing the screen the worker still goes on to
  // throw.
  if (body?.code === COURSE_GONE) closeIfOnTop('CourseDetail', { courseId })
  const data = body?.code === 0 ? body.data : null
  if (!data?.baseCourse) throw requestFailed

  // canAuditionedPart is named only to keep it out of extras, and so out of the stored course.
  const { baseCourse, chapterLesson: chapters, canAuditionedPart, ...extras } = data
  // A chapter keeps just the ids of its lessons: lessons 4 and 5 become courseLesson [4, 5]. The
  // lessons themselves are stored once, by id, further down.
  const chapterLesson = rowsOf(chapters).map(({ chapterTitle, courseLesson }) => ({
    chapterTitle,
    courseLesson: rowsOf(courseLesson).map(({ lessonId }) => lessonId),
  }))
  // The order of the spreads matters: a field in extras wins over one of the same name in
  // baseCourse, and refreshing ends as false whatever the answer holds.
  const course = { ...baseCourse, chapterLesson, nowTimeStamp: body?.time, ...extras, refreshing: false }
  yield* put(Actions.course.setCourseDetail({ [baseCourse.courseId]: course }))

  const lessons = rowsOf(chapters).flatMap(({ courseLesson }) => rowsOf(courseLesson))
  yield* put(Actions.course.setCourseLessonObj(keyBy(lessons, 'lessonId')))
}

/** Does not throw after a failure, because another worker calls it and goes on. */
function* fetchMicroCourseDetail({ courseId, showLoading, showToast = true, refresh, onRefused }: DetailRequest) {
  const call = { params: { courseId }, showLoading, showToast }
  const result = yield* callApiSaga(mainApi.course.micro_course_detail, call)
  tellRefusal(result, onRefused)

  const { data: body } = result
  if (body?.code === COURSE_GONE) {
    // The reload is waited for, and it returns normally when no data comes, so the screen is
    // closed in that case too.
    yield* fetchMicroCourse({ pageNo: 1, refresh: true, showLoading: false, needClear: true })
    closeIfOnTop('MicroCourse', { courseId })
  }
  const data = body?.code === 0 ? body.data : null
  // courseFlow gives this worker no `failed` action, so it stores the failure itself. Returning
  // instead of throwing lets purchaseState reach its second write.
  if (!data?.microCourse) return yield* put(Actions.courseObj.setCourseDetail(requestFailed))

  const { sizeList, consultTitle, consultId, payState, userScore, lastPlayedDuration, inviteImageList } = data
  // Only these parts of the answer are kept beside the course. They are spread last, so one that
  // is undefined still replaces a field of the same name in microCourse.
  const extras = { sizeList, consultTitle, consultId, payState, userScore, lastPlayedDuration, inviteImageList }
  const course = { ...data.microCourse, ...extras, nowTime: body?.time }
  yield* put(Actions.courseObj.setCourseDetail({ course: [course], refresh }))
}

function* fetchCourseLessonDetail({ courseId, lessonId, showLoading, onRefused }: LessonRequest) {
  const params = { courseId, lessonId }
  const result = yield* callApiSaga(mainApi.course.course_lesson_detail, { params, showLoading })
  tellRefusal(result, onRefused)

  const { data: body } = result
  if (body?.code === LESSON_GONE) closeIfOnTop('CourseLessonDetail', params)
  const data = body?.code === 0 ? body.data : null
  // The author is required as well as the lesson, because uid is read from it next.
  if (!data?.lesson || !data.author) throw requestFailed

  const { lesson, author, authorType, userWork, courseForm, lessonCount, score, title, subTitle } = data
  const { uid, isFollow } = author
  // Whether the author is followed goes into the shared records under the uid, where other screens
  // can read and change it.
  yield* put(Actions.followObject.setMasterFollow({ [uid]: { uid, isFollow } }))
  // title and subTitle are renamed because this object is spread over the lesson, where they would
  // replace fields of the same name.
  const course = { author, authorType, courseForm, lessonCount, score, courseTitle: title, courseSubTitle: subTitle }
  yield* put(Actions.course.setCourseLessonObj({ [lessonId]: { ...lesson, ...course, userWork } }))
}

function* courseScored({ courseId, userScore, courseType }: Score) {
  const params = { courseId, userScore, courseType }
  const isSaved = yield* submitApiSaga(mainApi.course.course_score, { params })
  // A partial record: just the id and the new score.
  if (isSaved) yield* put(Actions.courseObj.setCourseDetail({ course: [{ courseId, userScore }] }))
}

function* addInMyCourse({ courseId, courseType, showLoading = true, callback }: Enrolment) {
  const isEnrolled = yield* submitApiSaga(mainApi.course.draw_free_course, { params: { courseId }, showLoading })
  // Without the server's consent the store stays as it was, the callback is not called and the
  // result is undefined instead of true.
  if (!isEnrolled) return
  const payState = ECoursePayStateData.paySuccess
  // A series keeps its state in `course`, a micro course in `courseObj`. Any other type changes
  // neither, yet the callback still runs and the result is true.
  if (courseType === ECourseType.series) yield* put(Actions.course.setCourseDetail({ [courseId]: { payState } }))
  if (courseType === ECourseType.micro)
    yield* put(Actions.courseObj.setCourseDetail({ course: [{ courseId, payState }] }))
  callback?.()
  return true
}

/** Written at once, so that nobody can buy twice; after a reload again, as the server may not know of the payment yet. */
function* purchaseState(purchase: Purchase) {
  yield* put(Actions.courseObj.setPurchaseState(purchase))
  // Only a micro course is reloaded; for any other purchase the single write above is enough.
  if (!purchase.isMicroCourse) return
  yield* fetchMicroCourseDetail({ courseId: purchase.courseId, showLoading: false, refresh: false })
  yield* put(Actions.courseObj.setPurchaseState(purchase))
}

function* reportPlayProgress({ courseType, courseId, lessonId, playStatus, currentPlaySeconds }: PlayProgress) {
  // The server would refuse the report.
  if (mustSignInAgain()) return
  const params = { courseType, courseId, lessonId, playStatus, currentPlaySeconds }
  const isSaved = yield* submitApiSaga(mainApi.course.report_play_progress, { params, ...unseen })
  // A POLLING report reaches the server but leaves the store alone, so regular reports during play
  // do not change the records.
  if (!isSaved || playStatus === 'POLLING') return

  const completed = { completedDuration: currentPlaySeconds }
  const lastPlayed = { lastPlayedDuration: currentPlaySeconds }
  // An END at 90 seconds gives the lesson completedDuration 90 and no lastPlayedDuration; any
  // other status that gets here gives it lastPlayedDuration 90 alone. The course record below gets
  // both.
  yield* put(Actions.course.setCourseLessonObj({ [lessonId]: playStatus === 'END' ? completed : lastPlayed }))
  yield* put(Actions.courseObj.setCourseDetail({ course: [{ courseId, ...completed, ...lastPlayed }] }))
}

function* reportPlayCount({ courseType, courseId, lessonId }: Play) {
  yield* execApiSaga(mainApi.course.update_play_amount, { params: { courseType, courseId, lessonId }, ...unseen })
}

export function* courseFlow() {
  const { course, courseObj } = Actions
  yield* latest(course.fetchCourseDetail, fetchCourseDetail, { per: 'courseId', failed: course.setCourseDetail })
  yield* latest(courseObj.fetchMicroCourseDetail, fetchMicroCourseDetail)
  // `as const` keeps 'lessonId' a literal type instead of widening it to string.
  const perLesson = { per: 'lessonId', failed: course.setCourseLessonObj } as const
  yield* latest(course.fetchCourseLessonDetail, fetchCourseLessonDetail, perLesson)
  yield* latest(courseObj.courseScored, personal(courseScored))
  yield* latest(course.addInMyCourse, personal(addInMyCourse))
  yield* latest(courseObj.purchaseState, personal(purchaseState))
  // Uses every, not latest, so that a report does not displace one still on its way, such as a
  // POLLING followed closely by an END.
  yield* every(course.reportPlayProgress, personal(reportPlayProgress))
  yield* latest(course.reportPlayCount, reportPlayCount)
}
