import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import { drop, refuse, sentTo } from '@/testing/backEnd'

const { fetchCourse, fetchMicroCourse, fetchMyCourse, fetchDistributionCourse, fetchCourseForAgent } = Actions.course

test('micro courses are added until a short page comes, each with its record', async () => {
  const { state, dispatch } = await startStore()
  for (const pageNo of [1, 2]) await dispatch(fetchMicroCourse({ pageNo }))
  expect(state().course.microCourse?.hasMore).toBe(true)
  await dispatch(fetchMicroCourse({ pageNo: 3 }))
  expect(state().course.microCourse).toMatchObject({ microCourseList: { length: 23 }, hasMore: false })
  expect(state().courseObj[223]?.title).toBe('留学家庭的换汇安排')
  expect(sentTo('course/micro_course_homepage')[2]).toEqual({ pageNo: 3 })
})

test('a page of my courses that is asked for again shows once, and they leave with the person', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  await dispatch(fetchCourse({}), fetchMyCourse({ pageNo: 1, showLoading: true }))
  await dispatch(fetchMyCourse({ pageNo: 2 }))
  await dispatch(fetchMyCourse({ pageNo: 2, update: true }))
  expect(state().course.myCourse).toMatchObject({ myCourseList: { length: 12 }, hasMore: false })

  await dispatch(Actions.user.clear())
  expect(state().course.myCourse).toBeUndefined()
  expect(state().course.courseList).toHaveLength(7)
})

test.each([
  ['course/course_homepage', fetchCourse({ refresh: true })],
  ['course/micro_course_homepage', fetchMicroCourse({ pageNo: 1, refresh: true })],
  ['course/get_user_courses', fetchMyCourse({ pageNo: 1, refresh: true })],
] as const)('a failed refresh of %s ends the spinner', async (path, action) => {
  const { state, dispatch } = await startStore({ as: 'client' })
  drop(path)
  await dispatch(action)
  expect(state().course.refreshing).toBe(false)
})

test('a session that ends during a refresh of my courses leaves no spinner on the other lists', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  refuse('course/get_user_courses', 1000002)
  await dispatch(fetchMyCourse({ pageNo: 1, refresh: true }))
  expect(state().course.refreshing).toBe(false)
})

test.each([
  ['distributionCourse', fetchDistributionCourse, 'course/distribution_list'],
  ['kezCourse', fetchCourseForAgent, 'course/course_list_for_agent'],
] as const)('a failed page of %s is not skipped', async (list, fetch, path) => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  drop(path)
  await dispatch(fetch({ pageNo: 1, showLoading: true }))
  expect(state().course[list]).toMatchObject({ pageNo: 0, hasMore: true })

  await dispatch(fetch({ pageNo: 1 }))
  drop(path)
  await dispatch(fetch({ pageNo: 2 }))
  expect(state().course[list]).toMatchObject({ pageNo: 1, isFetching: false, isError: true, hasMore: true })

  await dispatch(fetch({ pageNo: 2, pageSize: 15 }))
  expect(state().course[list]).toMatchObject({ pageNo: 2, isError: false, hasMore: false })
  expect(state().course[list]?.list?.length).toBeGreaterThan(10)
})
