/*
 * Drives the lesson page through a real navigator with a simulated back end, media player and
 * clock, and checks what the user sees, what was requested and which positions were reported. A
 * typical test arranges failures with `drop`, `refuse` or `hold`, opens a lesson, and hands
 * `app.run` a list of steps that it carries out in order. The assertions lean on exact lists of
 * requests and reports, so a surplus one fails a test just as a missing one does. Lessons 101xx
 * and 103xx are played as audio, those of `VIDEO_SERIES` as video.
 */
import { screen } from '@testing-library/react-native'
import { AudioPlayerManager } from '@/features/audio/AudioPlayerManager'
import { NavigationService } from '@/navigation/NavigationService'
import { phone } from '@/platform/phone.web'
import { Actions } from '@/store/actions'
import { callsOf } from '@/testing/app'
import { answer, drop, hold, refuse, sentTo } from '@/testing/backEnd'
import { lastMedium } from '@/testing/media'
import { nativeFaults, nativeViews } from '@/testing/nativeFaults'
import { renderNavigator } from '@/testing/navigator'
import { reports } from '@/testing/playback'
import { press, wait } from '@/testing/steps'

/**
 * In seconds, like the punch dates that it is subtracted from.
 */
const DAY = 24 * 3600

/** Bought. Its second lesson has been watched for 35 seconds, and its fourth not at all. */
const VIDEO_SERIES = 102

/**
 * Returns a function instead of navigating at once, so that it can stand among the steps of
 * `app.run` and take its turn.
 */
const openLesson = (courseId: number, lessonId: number) => () =>
  NavigationService.navigate('CourseLessonDetail', { courseId, lessonId })

/**
 * The test renderer computes no layout, so this reports a size of 375 by 667 to each native view
 * that listens for one. It reaches just the views mounted at that moment, which is why tests
 * repeat it after opening a further video.
 */
function layOut() {
  const nativeEvent = { layout: { x: 0, y: 0, width: 375, height: 667 } }
  for (const view of nativeViews()) view.props.onLayout?.({ nativeEvent, persist() {} })
}

/**
 * Starting from `Welcome` puts a screen beneath the lesson, so that going back has somewhere to
 * lead.
 */
async function open(courseId: number, lessonId: number) {
  const app = await renderNavigator({ as: 'adviser' })
  await app.run(() => NavigationService.reset('Welcome'), openLesson(courseId, lessonId), layOut)
  return app
}

// The dropped connection affects the first request, and the retry then gets the lesson. The way
// back is checked before that, while the error is still showing.
test('a failed load has a way back and a retry', async () => {
  drop('course/course_lesson_detail')
  const app = await open(101, 10101)
  expect(screen.getByRole('button', { name: '返回' })).toBeTruthy()
  await app.run(press('重试'), wait)
  expect(screen.getByText('本节内容')).toBeTruthy()
})

// Unlike a lost connection, a refusal cannot be cured by asking again, so the page has to show the
// server's message without a retry.
test('a lesson of a course that is off sale says so, with a way back in place of a retry', async () => {
  refuse('course/course_lesson_detail', 9036006, '该课程已下架')
  const app = await open(101, 10101)
  expect([screen.queryAllByText('该课程已下架').length > 0, screen.queryByText('重试')]).toEqual([true, null])
  await app.run(press('返回上一页'))
  expect(app.openScreens()).toBe('Welcome')
})

test.each([
  ['NOT_FINISH_WORK', 1, '写作业'],
  ['FINISH_WORK_NOT_PUNCH', 0, '去打卡'],
  ['FINISH_WORK_NOT_PUNCH', 1, undefined],
  ['FINISH_WORK_PUNCH', 1, '查看卡片'],
])('homework %s, %i days after the lesson, has the button %s', async (userWorkStatus, daysAgo, title) => {
  // 04:00 UTC is noon at UTC+8. Half a day from midnight on either side, subtracting one `DAY`
  // lands squarely on the day before.
  const noon = Date.UTC(2026, 0, 15, 4) / 1000
  const app = await renderNavigator({ as: 'adviser' })
  // The clock is set to the same noon that the punch date is counted from, so 0 and 1 days after
  // the lesson mean today and yesterday.
  jest.setSystemTime(noon * 1000)
  answer('course/course_lesson_detail', {
    lesson: { lessonId: 10301, courseId: 103, sourceType: 'SOURCE_AUDIO' },
    author: { uid: '1', name: '周明远' },
    courseForm: 'CLASS',
    userWork: { userWorkStatus, punchDate: noon - daysAgo * DAY },
  })
  await app.run(() => NavigationService.reset('Welcome'), openLesson(103, 10301), wait)

  // The pattern matches any of the three button titles, so a wrong button fails as well as a
  // missing one. With no button, the optional chaining gives undefined, which is what the third
  // case expects.
  expect(screen.queryByText(/写作业|去打卡|查看卡片/)?.props.children).toBe(title)
  expect(screen.getByText('本节内容')).toBeTruthy()
  expect(screen.queryByText('说说我的感受')).toBeNull()
})

test('once the course has been opened from its lesson, the player shows its picture and goes on to its next lesson', async () => {
  const app = await open(101, 10101)
  // The visit to the course page is what puts the course in the store. Playback starts after the
  // return, and finishing the medium should move on to the next lesson.
  await app.run(wait, press('进入讲堂'), wait, press('返回'), press('播放本节'), () => lastMedium().finish())

  const { bgPic } = app.state().courseObj[101] ?? {}
  // Guards the check below: if the picture were undefined, the comparison would be of undefined
  // with itself and prove nothing.
  expect(bgPic).toBeTruthy()
  expect(callsOf('RNAliyunPlayer.prepare')).toMatchObject([[{ audioData: { bgPic } }], [{ audioData: { bgPic } }]])
  expect(sentTo('course/get_play_auth')).toMatchObject([{ outerId: 10101 }, { outerId: 10102 }])
})

test.each([
  ['has never been opened', false],
  ['was last opened before a sign-out', true],
])('a resumed lesson is followed by the next one, even if its course %s', async (_, isKnown) => {
  const app = await renderNavigator({ as: 'adviser' })
  if (isKnown) {
    await app.dispatch(Actions.course.fetchCourseDetail({ courseId: 103 }))
    // Recreates what a sign-out leaves behind: the course is still stored, but its payment state
    // is gone. The player must not take that for complete knowledge of the course.
    await app.dispatch(Actions.course.setCourseDetail({ 103: { payState: undefined } }))
  }
  const lesson = { courseId: 103, lessonId: 10302, isAutoPlay: true }
  await app.run(
    () => NavigationService.reset('Welcome'),
    () => NavigationService.navigate('CourseLessonDetail', lesson),
  )
  await app.run(wait, () => lastMedium().finish())
  // The second request shows that the following lesson was found in both cases, although the
  // course page was never opened.
  expect(sentTo('course/get_play_auth')).toMatchObject([{ outerId: 10302 }, { outerId: 10303 }])
})

test('an audio lesson says nothing of a course that fails to load', async () => {
  drop('course/course_detail')
  const app = await open(101, 10101)
  // The request is checked together with the toasts, because silence would mean nothing if the
  // course had never been asked for.
  expect([sentTo('course/course_detail'), app.toasts()]).toEqual([[{ courseId: 101 }], []])
})

// The lesson had been watched up to 35 seconds, so a report of 37 shows that it resumed there
// instead of at 0. The exact list also rules out a second report when the page unmounts, and the
// last call has to let the screen sleep again.
test('a video goes on where it was left, and leaving reports its position once', async () => {
  const app = await open(VIDEO_SERIES, 10202)
  expect(nativeFaults()).toEqual([])
  await app.run(wait, press('返回'), wait)

  expect(reports()).toEqual(['10202 PAUSE 37'])
  expect(lastMedium().isReleased).toBe(true)
  expect(callsOf('KeepAwake.set').at(-1)).toEqual([false])
})

test('a video that is open when another person signs in is not reported as theirs', async () => {
  const app = await open(VIDEO_SERIES, 10202)
  // The new user signs in while the video is still running. An empty list means that the old
  // position was not sent under the new id.
  await app.run(wait, () => app.store.dispatch(Actions.user.signIn({ user: { uid: '7' } })), wait)
  expect(app.openScreens()).toBe('Home')
  expect(reports()).toEqual([])
})

test('another lesson first reports where the old one stood, and the background pauses it', async () => {
  const app = await open(VIDEO_SERIES, 10204)
  await app.dispatch(Actions.course.fetchCourseDetail({ courseId: VIDEO_SERIES }))
  // Changing lessons has to report 10204 under its own id before 10205 takes over the player.
  // Going to the background pauses and reports the second one, and coming back does not start it
  // again.
  await app.run(wait, openLesson(VIDEO_SERIES, 10205), phone.background, phone.foreground)

  expect(reports()).toEqual(['10204 PAUSE 2', '10205 PAUSE 1'])
  expect(lastMedium().paused).toBe(true)
})

// Opening the lesson uses up the refused request, and the first press on play makes the second.
// Pausing and playing again has to reuse that credential, so the count stays at 2.
test('after a refused credential the play button asks again; after a pause it does not', async () => {
  refuse('course/get_play_auth')
  const app = await open(VIDEO_SERIES, 10204)
  await app.run(press('播放'), press('暂停'), press('播放'))

  expect(sentTo('course/get_play_auth')).toHaveLength(2)
  expect(lastMedium().paused).toBe(false)
})

test('the finish layer follows the lecturer only when the server agrees, and replays from the start', async () => {
  const app = await open(VIDEO_SERIES, 10202)
  const lecturer = app.state().courseLessonObj[10202]?.author?.uid ?? ''
  // Sets the lecturer as not followed, so that the finish layer has a follow button to press.
  await app.dispatch(Actions.followObject.setMasterFollow({ [lecturer]: { isFollow: false } }))
  await app.run(() => lastMedium().finish())
  expect(reports()).toEqual(['10202 END 96'])

  // Refuses the first attempt alone. The label must not change until the second press has been
  // accepted.
  refuse('follow/follow')
  await app.run(press('关注'))
  expect(screen.queryByText('已关注')).toBeNull()
  await app.run(press('关注'))
  expect(screen.getByText('已关注')).toBeTruthy()

  await app.run(press('重播'))
  expect(screen.queryByText('重播')).toBeNull()
  // A position of 1 instead of 96 shows that the replay began again from the start. It also counts
  // as a play of its own, hence two updates of the play amount.
  expect(lastMedium().currentTime).toBe(1)
  expect(sentTo('course/update_play_amount')).toHaveLength(2)
})

test('a lesson of the course that was opened from another lesson leaves both open, and replays alone', async () => {
  const app = await open(VIDEO_SERIES, 10202)
  // The path runs from the lesson to its course and from there to a second lesson, so two video
  // pages are mounted at once.
  await app.run(press('查看完整内容'), wait, press(/把目标写成数字/), layOut)
  expect(app.openScreens()).toBe('Welcome CourseLessonDetail CourseDetail CourseLessonDetail')

  await app.run(() => lastMedium().finish(), press('重播'))
  // The third request is the replay of 10204. If the lesson beneath reacted too, 10202 would
  // appear a second time.
  expect(sentTo('course/get_play_auth')).toMatchObject([{ outerId: 10202 }, { outerId: 10204 }, { outerId: 10204 }])
})

test('after a new sign-in, no video starts beneath the open lesson', async () => {
  const app = await open(VIDEO_SERIES, 10202)
  await app.run(press('查看完整内容'), wait, press(/把目标写成数字/), layOut)
  const { user } = app.state()
  // Signing out and in again are separate runs, so that the screens render in the signed-out state
  // in between. The same user returns, which keeps the lessons open.
  await app.run(() => app.store.dispatch(Actions.user.clear()))
  await app.run(() => app.store.dispatch(Actions.user.signIn({ user })), layOut)
  expect(sentTo('course/get_play_auth')).toMatchObject([{ outerId: 10202 }, { outerId: 10204 }, { outerId: 10204 }])
})

test('after a new sign-in, no audio lesson starts beneath the open one', async () => {
  const app = await renderNavigator({ as: 'adviser' })
  // `push` stacks a second lesson page, where `navigate` could reuse the open one. The lower page
  // is the one with `isAutoPlay`, so it is the one that might start by mistake.
  const pushLesson = (lessonId: number, isAutoPlay: boolean) => () =>
    NavigationService.push('CourseLessonDetail', { courseId: 101, lessonId, isAutoPlay })
  await app.run(pushLesson(10101, true), wait, pushLesson(10102, false), wait)
  const { user } = app.state()
  await app.run(() => app.store.dispatch(Actions.user.clear()))
  await app.run(() => app.store.dispatch(Actions.user.signIn({ user })), wait, wait)
  // `toMatchObject` also compares the length of an array, so a further request after the sign-in
  // would fail here.
  expect(sentTo('course/get_play_auth')).toMatchObject([{ outerId: 10101 }])
})

test("a video's row keeps its highlight when the audio player closes for it", async () => {
  const app = await open(VIDEO_SERIES, 10202)
  const playAudio = () => AudioPlayerManager.play({ audioData: { lessonId: 10101 }, courseLessons: [] })
  // The audio has to be playing before the video's row is pressed, because opening the video is
  // what closes the audio player. Back on the course page, the highlight must belong to the
  // video's row.
  await app.run(press('查看完整内容'), wait, playAudio, press(/把目标写成数字/), layOut, press('返回'))
  expect(screen.getByRole('button', { selected: true })).toHaveTextContent(/把目标写成数字/)
})

test('another lesson does not inherit the options that the open one came with', async () => {
  const app = await open(101, 10101)
  const options = { isAutoPlay: true, fromCourseDetail: true }
  // The page is already open, so this changes its parameters. `fromCourseDetail` hides the button
  // to the course, and `isAutoPlay` accounts for the one credential request.
  await app.run(() => NavigationService.navigate('CourseLessonDetail', { courseId: 101, lessonId: 10102, ...options }))
  await app.run(wait)
  expect(screen.queryByText('进入讲堂')).toBeNull()

  // Opened without options, the next lesson must show the button again and must not start by
  // itself. If the old parameters were merged in, both checks would fail.
  await app.run(openLesson(101, 10101), wait)
  expect(screen.getByText('进入讲堂')).toBeTruthy()
  expect(sentTo('course/get_play_auth')).toMatchObject([{ outerId: 10102 }])
})

test('a lesson that is gone closes its page, but no other once the user has left', async () => {
  const app = await open(101, 10101)
  refuse('course/course_lesson_detail', 9036007)
  // The page is open when the refusal arrives, so it closes and leaves `Welcome`.
  await app.run(openLesson(101, 10102))
  expect(app.openScreens()).toBe('Welcome')

  refuse('course/course_lesson_detail', 9036007)
  // Holding the answer lets the user go back to `MyCourse` first. `release`, as the last step,
  // then delivers the refusal to a page that has been left, and it must not close the screen now
  // on top.
  const release = hold('course/course_lesson_detail')
  await app.run(() => NavigationService.navigate('MyCourse'), openLesson(101, 10102), press('返回'), release)
  expect(app.openScreens()).toBe('Welcome MyCourse')
})
