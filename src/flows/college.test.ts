/*
 * Tests the college sagas together with the slice that stores their answers: banners, categories,
 * course lists, details and lessons. Most of the risk lies in one course appearing in several
 * places, so the tests load a list and a detail in turn and check which of them shows. The last
 * test reads lessons through the slice's getters.
 */
import { getDividerLessons, getFreeTryLessons, getLessons } from '@/slices/college'
import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { answer, sentTo } from '@/testing/backEnd'

const { fetchCourseCategoryList, fetchCategoryCourseList, fetchAgentCourseDetail, fetchAgentLessonDetail } =
  Actions.college

test('the channel’s banners are stored in the carousel’s format', async () => {
  const { state, dispatch } = await startStore()
  await dispatch(Actions.college.fetchCourseChannel({ showLoading: true }))
  // `toEqual` allows no further fields, so the server's `image` and `link` must be renamed and not
  // just copied.
  expect(state().college.channelObj?.banners?.[0]).toEqual({
    imageUrl: expect.stringContaining('/pictures/tallBanner/'),
    jumpUrl: 'tesk://KezCourseDetail?courseId=301',
  })
})

// An id that is asked for is passed on as it is, here as text. The fallback is the first
// category's own id, the number 1.
test.each([
  ['the category that is asked for', '3', '3'],
  ['the first category when none is asked for', undefined, 1],
])('the categories go on to %s', async (_, asked, categoryId) => {
  const { state, dispatch } = await startStore()
  await dispatch(fetchCourseCategoryList({ fetchList: true, categoryId: asked, sortType: 'SORT', showLoading: true }))
  // The flags are expected in the body, because these endpoints get the whole payload.
  expect(sentTo('course/category_course_list')).toEqual([
    { categoryId, pageNo: 1, pageSize: 10, sortType: 'SORT', refreshing: true, showLoading: true },
  ])
  expect(state().college.categoryObj?.[categoryId]).toMatchObject({ isFetched: true, refreshing: false })
})

test('a page that is asked for again updates its courses in place, and a new order replaces them', async () => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  const page = { categoryId: 1, pageNo: 2, pageSize: 10 }
  await dispatch(fetchCategoryCourseList({ ...page, pageNo: 1 }))
  await dispatch(fetchCategoryCourseList(page))
  // Changes the course's pay state between two requests for the same page.
  await dispatch(Actions.course.addInMyCourse({ courseId: 314 }))
  // Page 2 again, with `update`: the length stays 20 and course 314 is still at index 13, now as
  // bought.
  await dispatch(fetchCategoryCourseList({ ...page, update: true }))
  expect(state().college.categoryObj?.[1]).toMatchObject({
    courseList: { length: 20, 13: { courseId: 314, payState: 'PAY_SUCCESS' } },
    hasMore: true,
  })

  // Has no `pageNo`, yet the state must show page 1 with 10 rows: the 20 rows of the old order are
  // gone.
  await dispatch(fetchCategoryCourseList({ categoryId: 1, pageSize: 10, sortType: 'RELATED_TIME', refreshing: true }))
  expect(state().college.categoryObj?.[1]).toMatchObject({
    courseList: { length: 10, 0: { courseId: 323 } },
    pageNo: 1,
  })
})

test('a detail tells the lists whether its course is bought, and changes no other row', async () => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  // The detail says that course 2 is not bought. The list that is loaded afterwards says it is,
  // and the newer answer must win.
  answer('course/agent_course_detail', { payState: 'NO_PAY' })
  await dispatch(fetchAgentCourseDetail({ courseId: 2 }))
  const courseList = [1, 2].map((courseId) => ({ courseId, title: '课程', payState: 'PAY_SUCCESS' }))
  answer('course/category_course_list', { courseList: [...courseList, { courseId: 3, payState: 'NO_PAY' }] })
  await dispatch(fetchCategoryCourseList({ categoryId: 1 }))
  // A detail that arrives after the list changes row 3 and leaves rows 1 and 2 as they were.
  await dispatch(Actions.college.setAgentCourseDetail({ 3: { courseDetail: { payState: 'PAY_SUCCESS' } } }))
  expect(state().college.categoryObj?.[1]?.courseList).toEqual([
    ...courseList,
    { courseId: 3, payState: 'PAY_SUCCESS' },
  ])
})

test('a lesson’s notes are stored before the callback runs, beside a course of the same id', async () => {
  const { state, dispatch } = await startStore()
  // Reads the state at the moment of the call, so its result shows what was stored before the
  // callback ran.
  const callback = jest.fn(() => entry(state().college, 30101))
  answer('course/agent_course_detail', { payState: 'NO_PAY' })
  // A course with the lesson's id. Both details share one entry, and the lesson must not push out
  // the course.
  await dispatch(fetchAgentCourseDetail({ courseId: 30101 }))
  await dispatch(fetchAgentLessonDetail({ lessonId: '30101', callback }))
  expect(callback.mock.results).toMatchObject([
    { value: { courseDetail: { payState: 'NO_PAY' }, lessonDetail: { lesson: { lessonId: 30101 } } } },
  ])
})

test('a course’s lessons are read from its detail, and a chapter that was all played is left out', async () => {
  const { dispatch } = await startStore({ as: 'adviser' })
  // Before the detail is loaded the getter gives an empty list.
  expect(getLessons(303)).toEqual([])
  for (const lessonId of [30302, 30303, 30304, 30306]) {
    const play = { courseType: 'EXCELLENT_SERIES', courseId: 303, lessonId } as const
    await dispatch(Actions.course.reportPlayProgress({ ...play, playStatus: 'PAUSE', currentPlaySeconds: 5 }))
  }
  await dispatch(fetchAgentCourseDetail({ courseId: 303 }))
  // The id is given as text here and as a number below; both find the course.
  expect(getFreeTryLessons('303').map(({ lessonId }) => lessonId)).toEqual([30301, 30302])
  // The two chapters that remain hold 3 + 4 = 7 lessons, as many as there are unfinished ones.
  expect(getDividerLessons(303)).toMatchObject({
    finishedLessons: { length: 5 },
    unFinishedLessons: { length: 7 },
    unFinishedChapterLesson: [{ courseLesson: { length: 3 } }, { courseLesson: { length: 4 } }],
  })
})
