/*
 * Drives the course actions through a started store and a simulated back end, covering details,
 * lessons, purchases, play progress and sign-out. Several tests dispatch two actions at once or
 * hold back an answer, because the results depend on which request may displace another. The rest
 * mostly check that a partial answer is merged into the stored record and does not replace it.
 */
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import { answer, hold, refuse, sentTo } from '@/testing/backEnd'

const { fetchCourseDetail, fetchCourseLessonDetail, addInMyCourse, reportPlayProgress } = Actions.course
const { fetchMicroCourseDetail, courseScored, purchaseState } = Actions.courseObj

test('a detail is merged into the list’s record, and stores its lessons by id', async () => {
  const { state, dispatch } = await startStore()
  await dispatch(Actions.course.fetchCourse({}))
  // The pay state appears twice with different values, and the outer one, PAYING, must win. The
  // title is left out, so the one expected below can only come from the list loaded before.
  answer('course/course_detail', {
    baseCourse: { courseId: 101, payState: 'NO_PAY' },
    payState: 'PAYING',
    chapterLesson: [{ chapterTitle: '上', courseLesson: [{ lessonId: 5, title: '开篇' }] }, { chapterTitle: '下' }],
  })
  await dispatch(fetchCourseDetail({ courseId: '101', refresh: true }))
  // Chapters keep lesson ids in place of the lessons, and a chapter without lessons gets an empty
  // array. The string id '101' leads to the same record as the number.
  expect(state().courseObj[101]).toMatchObject({
    title: '家庭资产配置十二讲',
    payState: 'PAYING',
    refreshing: false,
    chapterLesson: [{ courseLesson: [5] }, { courseLesson: [] }],
  })
  expect(state().courseLessonObj[5]?.title).toBe('开篇')
})

test('no course is left refreshing after a failure, or after a change to another course', async () => {
  const { state, dispatch } = await startStore()
  // The second request displaces the first, whose course would stay marked as refreshing unless
  // the change resets it.
  await dispatch(fetchCourseDetail({ courseId: 101, refresh: true }), fetchCourseDetail({ courseId: 102 }))
  answer('course/course_detail', null)
  await dispatch(fetchCourseDetail({ courseId: 102, refresh: true }))
  // The lesson count comes from the first load of 102, so it also shows that the failure did not
  // wipe the record.
  expect(state().courseObj).toMatchObject({ 101: { refreshing: false }, 102: { refreshing: false, lessonCount: 9 } })
})

// The last column is the number of times the micro course homepage is requested again: once for a
// micro course that is gone, not at all for the others.
test.each([
  ['series', fetchCourseDetail({ courseId: 108 }), 'CourseDetail', '该课程已下架', 0],
  ['lesson', fetchCourseLessonDetail({ courseId: 101, lessonId: 1 }), 'CourseLessonDetail', '该课时已下架', 0],
  ['micro course', fetchMicroCourseDetail({ courseId: 299 }), 'MicroCourse', '该课程已下架', 1],
] as const)('a %s that is gone closes its page', async (_, action, name, toast, listReloads) => {
  const { dispatch, toasts } = await startStore()
  const leave = jest.spyOn(NavigationService, 'back').mockImplementation()
  // The current route carries the action's own parameters, so the page to be closed is the one
  // that asked for the course.
  jest.spyOn(NavigationService, 'currentRoute').mockReturnValue({ key: 'page', name, params: action.payload })
  await dispatch(action)
  expect(leave).toHaveBeenCalledTimes(1)
  expect(toasts()).toEqual([toast])
  expect(sentTo('course/micro_course_homepage')).toHaveLength(listReloads)
})

test('a lesson stores its course and its author; without an author it is not stored', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  // Used up by the first request; the second lesson gets the back end's normal answer, which has
  // an author.
  answer('course/course_lesson_detail', { lesson: { lessonId: 10301 } })
  await dispatch(fetchCourseLessonDetail({ courseId: 103, lessonId: 10301 }))
  expect(state().courseLessonObj).toEqual({})

  await dispatch(fetchCourseLessonDetail({ courseId: 103, lessonId: 10305 }))
  const lesson = state().courseLessonObj[10305]
  expect(lesson).toMatchObject({ courseTitle: '21 天理财训练营', userWork: { userWorkStatus: 'NOT_FINISH_WORK' } })
  // The author is stored apart from the lesson, under the uid, with a follow state that is a real
  // boolean.
  expect(state().followObject[lesson?.author?.uid ?? '']?.isFollow).toEqual(expect.any(Boolean))
})

test('two lessons load side by side', async () => {
  const { state, dispatch } = await startStore()
  // Both lessons belong to course 101, so a key made of the course alone would let the second
  // request displace the first.
  await dispatch(
    fetchCourseLessonDetail({ courseId: 101, lessonId: 10101 }),
    fetchCourseLessonDetail({ courseId: 101, lessonId: 10102 }),
  )
  expect(Object.keys(state().courseLessonObj)).toEqual(['10101', '10102'])
})

test.each([
  ['EXCELLENT_SERIES', 104],
  ['MICRO_LESSON', 202],
] as const)('a free %s is mine before the callback runs, and first among my courses', async (courseType, courseId) => {
  const { state, dispatch } = await startStore({ as: 'client' })
  // Returns the pay state at the moment it is called, so the recorded result shows whether the
  // store was updated before the callback ran.
  const callback = jest.fn(() => state().courseObj[courseId]?.payState)
  // Only the first of the two attempts is refused. The single recorded result below shows that the
  // callback skipped that one.
  refuse('course/draw_free_course')
  await dispatch(addInMyCourse({ courseId, courseType, callback }))
  await dispatch(addInMyCourse({ courseId, courseType, callback }))
  expect(callback.mock.results).toMatchObject([{ value: 'PAY_SUCCESS' }])

  await dispatch(Actions.course.fetchMyCourse({ pageNo: 1 }))
  expect(state().course.myCourse?.myCourseList?.[0]).toBe(courseId)
})

test('the purchase state overrides that of the reloaded detail, and a score is merged in', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  // The state is set by hand and must outlast the detail loaded afterwards, which may still give
  // an older one.
  await dispatch(purchaseState({ courseId: 201, payState: 'PAYING', isMicroCourse: true }))
  await dispatch(courseScored({ courseId: '201', courseType: 'MICRO_LESSON', userScore: 4 }))
  // Neither action carries nowTime, so its presence shows that the detail was really reloaded. The
  // score, sent with the id '201', landed in the same record.
  expect(state().courseObj[201]).toMatchObject({
    courseId: 201,
    payState: 'PAYING',
    userScore: 4,
    nowTime: expect.any(Number),
  })
})

// The last two columns are the lesson's and the course's records at second 90. POLLING stores
// nothing, PAUSE gives the lesson a last position, END a completed one, and the course gets both
// fields in either case.
test.each([
  ['POLLING', undefined, undefined],
  ['PAUSE', { lastPlayedDuration: 90 }, { courseId: 102, lastPlayedDuration: 90, completedDuration: 90 }],
  ['END', { completedDuration: 90 }, { courseId: 102, lastPlayedDuration: 90, completedDuration: 90 }],
] as const)('what a %s report keeps of the position', async (playStatus, lesson, course) => {
  const { state, dispatch } = await startStore({ as: 'client' })
  const play = { courseType: 'EXCELLENT_SERIES', courseId: 102, lessonId: 10203 } as const
  const report = { ...play, playStatus, currentPlaySeconds: 90 }
  await dispatch(Actions.course.reportPlayCount(play), reportPlayProgress(report))
  // POLLING is sent to the server like the others, even though it leaves no trace in the store.
  expect([...sentTo('course/update_play_amount'), ...sentTo('course/report_play_progress')]).toEqual([play, report])
  expect([state().courseLessonObj[10203], state().courseObj[102]]).toEqual([lesson, course])
})

test('the end of a lesson is kept, even if the next one reports before the server has answered', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  // Keeps the END report unanswered while the next lesson reports. If the newer report cancelled
  // the older one, the completed position of lesson 10203 would be lost.
  const release = hold('course/report_play_progress')
  const play = { courseType: 'EXCELLENT_SERIES', courseId: 102, currentPlaySeconds: 90 } as const
  await dispatch(reportPlayProgress({ ...play, lessonId: 10203, playStatus: 'END' }))
  await dispatch(reportPlayProgress({ ...play, lessonId: 10204, playStatus: 'POLLING' }))
  await release()
  expect(state().courseLessonObj[10203]).toEqual({ completedDuration: 90 })
})

test('a deleted comment leaves the course’s selection only when it is a lesson’s', async () => {
  const { state, dispatch } = await startStore()
  // Both deletions carry 101 as outer id, the same number as the course. Comment 1 must stay
  // because its type is TOPIC, while comment 2 goes.
  await dispatch(
    Actions.course.setCourseSelectionCommentList({ courseId: 101, commentListKeys: [1, 2, 3] }),
    Actions.comment.commentListDelete({ commentType: 'TOPIC', outerId: 101, commentId: 1 }),
    Actions.comment.commentListDelete({ commentType: 'LESSON', outerId: 101, commentId: 2 }),
  )
  expect(state().courseObj[101]?.commentList).toEqual([1, 3])
})

test('a sign-out keeps the courses, without the purchase and the progress', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  await dispatch(fetchCourseDetail({ courseId: 102 }), Actions.college.fetchAgentCourseDetail({ courseId: 303 }))
  // A function, so that each loop below serializes the state as it is at that time.
  const stored = () => [state().courseObj, state().courseLessonObj, state().college].map((json) => JSON.stringify(json))
  const marks = /PAY_SUCCESS|lastPlayedDuration/
  // Makes sure that every one of the three parts holds a mark beforehand; without this the check
  // after the sign-out could pass on data that never had any.
  for (const json of stored()) expect(json).toMatch(marks)

  await dispatch(Actions.user.clear())
  for (const json of stored()) expect(json).not.toMatch(marks)
  // The title is still there, so the records were stripped and not dropped.
  expect(state().courseObj[102]?.title).toBe('基金投资从入门到进阶')
})
