/*
 * Checks the course lists by dispatching their fetch actions to a started store and then reading
 * its state and the requests that were sent. The cases cover where a list ends, courses that come
 * twice, and what a sign-out removes.
 */
import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import { answer, sentTo } from '@/testing/backEnd'

const { fetchCourse, fetchMicroCourse, fetchMyCourse } = Actions.course

test('micro courses are added until a short page comes, each with its record', async () => {
  const { state, dispatch } = await startStore()
  for (const pageNo of [1, 2]) await dispatch(fetchMicroCourse({ pageNo }))
  expect(state().course.microCourse?.hasMore).toBe(true)
  await dispatch(fetchMicroCourse({ pageNo: 3 }))
  expect(state().course.microCourse).toMatchObject({ microCourseList: { length: 24 }, hasMore: false })
  expect(state().courseObj[223]?.title).toBe('留学家庭的换汇安排')
  // The third request. Micro courses are asked for by pageNo alone, without a pageSize.
  expect(sentTo('course/micro_course_homepage')[2]).toEqual({ pageNo: 3 })
})

test('a repeated page of my courses shows once, and a sign-out clears them', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  await dispatch(fetchCourse({}), fetchMyCourse({ pageNo: 1, showLoading: true }))
  await dispatch(fetchMyCourse({ pageNo: 2 }))
  // The same page again: its courses must not be added a second time, so the list stays at 12.
  await dispatch(fetchMyCourse({ pageNo: 2 }))
  expect(state().course.myCourse).toMatchObject({ myCourseList: { length: 12 }, hasMore: false })

  await dispatch(Actions.user.clear())
  expect(state().course.myCourse).toBeUndefined()
  // The public list belongs to nobody, so it outlives the sign-out.
  expect(state().course.courseList).toHaveLength(9)
})

test.each([
  ['courses to share', 'course/distribution_list', Actions.course.fetchDistributionCourse, 'distributionCourse'],
  ['courses for advisers', 'course/course_list_for_agent', Actions.course.fetchCourseForAgent, 'kezCourse'],
] as const)('%s: one that has slid onto the next page shows once', async (_, path, fetchPage, name) => {
  const { state, dispatch } = await startStore()
  // Course 2 ends the first page and begins the second, as happens when the list shifts between
  // two requests. The pages [1, 2] and [2, 3] must show as [1, 2, 3].
  answer(path, { list: [{ courseId: 1 }, { courseId: 2 }], total: 20 })
  await dispatch(fetchPage({ pageNo: 1, showLoading: true }))
  answer(path, { list: [{ courseId: 2 }, { courseId: 3 }], total: 20 })
  await dispatch(fetchPage({ pageNo: 2 }))
  expect(state().course[name]?.list?.map(({ courseId }) => courseId)).toEqual([1, 2, 3])
})
