/*
 * Drives the training camp's screens through the navigator against a simulated back end: homework,
 * punch card, calendar and certificate. A test opens a screen above Welcome, sets how the next
 * request will fare, runs user steps in order, and then checks the visible text, the requests sent
 * or the stack of open screens. A drop, hold or refusal has to be set before the step that sends
 * its request.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import * as posters from '@/features/posters/generateShareImg'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import * as deviceTraits from '@/platform/deviceTraits'
import { createSignal } from '@/platform/timing'
import { drop, hold, refuse, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { press, pressFirst, wait } from '@/testing/steps'
import { isAcceptedText } from './homework'

/** The lesson whose day is today. */
const ids = { courseId: 103, lessonId: 10305 }

const field = () => screen.getByPlaceholderText('请输入作业内容…')

/**
 * Puts Welcome at the bottom first, so that the opened screen has something to go back to and the
 * expected stacks have a known start.
 */
async function open(navigate: () => void, as: 'adviser' | 'expert' = 'adviser') {
  // Noon in China, so that the day does not change during a test.
  jest.useFakeTimers({ now: Date.UTC(2026, 0, 15, 4) })
  const app = await renderNavigator({ as })
  await app.run(() => NavigationService.reset('Welcome'), navigate)
  return app
}

// The accepted ➋ and ➒ sit at the two ends of the gap that the refused symbol range leaves, while
// ① falls inside that range. The digit 1 passes in the first sentence and is refused only as part
// of a keycap sequence.
test.each([
  ['今天学到了：先存钱，再花钱！（第1讲）', true],
  ['好➋➒', true],
  ['好😀', false],
  ['①', false],
  ['1\uFE0F\u20E3', false],
  ['©', false],
])('homework accepts %s: %s', (text, isAccepted) => {
  expect(isAcceptedText(text)).toBe(isAccepted)
})

// The punch date lies in 2020 and the faked today in 2026, so the success also has to show the
// toast that names the check-in day.
test('homework that gets no answer stays, and a double tap posts it once', async () => {
  const fetchData = jest.fn()
  const app = await open(() =>
    NavigationService.navigate('WriteAssignment', { ...ids, fetchData, punchDate: 1600000000 }),
  )
  drop('comment/comment_add')
  await app.run(() => fireEvent.changeText(field(), '我的收获'), press('提交'))
  expect(screen.getByText('网络不给力，请稍后再试')).toBeTruthy()
  expect(field().props.value).toBe('我的收获')

  // Holding the answer keeps the first post under way while the second tap arrives; without it the
  // double tap would not be tested.
  const release = hold('comment/comment_add')
  await app.run(press('提交'), press('提交'), release)
  // One post is the dropped attempt from before, so the double tap added just one.
  expect(sentTo('comment/comment_add')).toHaveLength(2)
  expect(screen.getByText('提交作业成功，2020-09-13才能打卡。')).toBeTruthy()
  expect(fetchData).toHaveBeenCalledWith(ids)
  expect(app.openScreens()).toBe('Welcome ClockIn')
})

test('homework that a link covers while it is being sent closes, so that it cannot be sent again', async () => {
  const app = await open(() => NavigationService.navigate('WriteAssignment', ids))
  // With a fixed height, a phone would show only the first lines.
  expect(field()).toHaveStyle({ height: 'auto' })

  // The link opens between the tap and the answer. By the time the post succeeds the homework
  // screen has lost focus, so it must remove itself from under Help instead of opening ClockIn.
  const release = hold('comment/comment_add')
  const openLink = () => NavigationService.navigateByName('Help')
  await app.run(() => fireEvent.changeText(field(), '我的收获'), press('提交'), openLink, release)
  expect(app.openScreens()).toBe('Welcome Help')
})

// Both outcomes end in the request for a screenshot; only a successful check-in puts its own
// sentence in front.
test.each([
  ['succeeds', () => {}, '打卡成功。因系统版本过低请截屏分享'],
  ['is refused', () => refuse('course/punch_in'), '因系统版本过低请截屏分享'],
])('an old Android whose check-in %s says so', async (_, prepare, dialog) => {
  jest.spyOn(deviceTraits, 'isLowVersionAndroid').mockReturnValue(true)
  // The clock counts milliseconds and punchDate seconds, hence the division. The date is today.
  const app = await open(() =>
    NavigationService.navigate('ClockIn', { ...ids, punchDate: Math.floor(Date.now() / 1000) }),
  )
  await app.run(prepare, press('分享给好友完成打卡'))
  expect(screen.getByText(dialog)).toBeTruthy()
})

test.each([
  ['calendar', 'course/course_calendar', () => NavigationService.navigate('Calendar', { courseId: 103 })],
  ['punch card', 'course/punch_share', () => NavigationService.navigate('ClockIn', ids)],
] as const)('the %s of a camp that the user has not joined says so, without a retry', async (_, path, navigate) => {
  refuse(path, 9000402, '报名训练营后可查看')
  const app = await open(navigate)
  expect(screen.queryByText('重试')).toBeNull()
  await app.run(press('返回上一页'))
  expect(app.openScreens()).toBe('Welcome')
})

// The lesson must appear in the stack twice. Reusing the one that is already open would take the
// user away from the calendar.
test('a day of the calendar opens its lesson above it, even if another lesson led there', async () => {
  const app = await open(() => NavigationService.navigate('CourseLessonDetail', ids))
  await app.run(wait, press('进入讲堂'), press('打卡日历'), pressFirst(/未打卡$/))
  expect(app.openScreens()).toBe('Welcome CourseLessonDetail CourseDetail Calendar CourseLessonDetail')
})

test("a lesson's homework opens above that of another lesson, which keeps its text", async () => {
  const app = await open(() => NavigationService.navigate('CourseLessonDetail', ids))
  await app.run(wait, press('写作业'), () => fireEvent.changeText(field(), '我的收获'))
  await app.run(() => NavigationService.navigateByName('Calendar', { courseId: 103 }), pressFirst(/未打卡$/))
  await app.run(wait, press('写作业'))
  // Anchored only at the end, because what lies beneath the first homework screen does not matter
  // here.
  expect(app.openScreens()).toMatch(/WriteAssignment Calendar CourseLessonDetail WriteAssignment$/)
})

// The test finishes the poster itself, after goOn, so in the second case the user has already left
// when the picture arrives. The channel label 朋友圈 stands for an open sheet.
test.each([
  ['opens with its poster', () => {}, 1],
  ['stays away from a screen that the user has gone to', () => NavigationService.navigateByName('Help'), 0],
])("the punch card's share sheet %s", async (_, goOn, sheets) => {
  const poster = createSignal<string>()
  jest.spyOn(posters, 'generateShareImg').mockReturnValue(poster.promise)
  const app = await open(() => NavigationService.navigate('ClockIn', ids))
  await app.run(press('分享'), goOn, () => poster.emit('data:image/png;base64,'))
  expect(screen.queryAllByText('朋友圈')).toHaveLength(sheets)
})

// While the answer is held the sentence must be absent, so that the card does not show it with
// gaps or defaults.
test('the punch card names course and days only once it knows them', async () => {
  const release = hold('course/punch_share')
  const app = await open(() => NavigationService.navigate('ClockIn', ids))
  expect(screen.queryByText('我正在学习')).toBeNull()
  await app.run(release)
  expect(screen.getByText('我正在学习')).toBeOnTheScreen()
})

test('a calendar that failed to load has a way back and a retry; a claim without a response says so', async () => {
  drop('course/course_calendar')
  const app = await open(() => NavigationService.navigate('Calendar', { courseId: 103, classId: 4 }), 'expert')
  expect(screen.getByRole('button', { name: '返回' })).toBeTruthy()

  // Set before the retry, so that the calendar loads this time and the first claim is what fails.
  // The toasts are cleared in between, so the message found below comes from the claim and not
  // from the failed load.
  drop('course/draw_course_diploma')
  await app.run(press('重试'), () => Toast.clear(), press('领取'))
  expect(screen.getByText('网络不给力，请稍后再试')).toBeTruthy()

  await app.run(press('领取'))
  expect(app.openScreens()).toBe('Welcome Calendar Graduate')
  // After the claim the button reads 打开 and leads to the certificate directly.
  await app.run(() => NavigationService.back(), press('打开'))
  expect(app.openScreens()).toBe('Welcome Calendar Graduate')
  // One entry for the dropped claim and one for the successful one: opening the certificate again
  // did not claim it a second time.
  expect(sentTo('course/draw_course_diploma')).toEqual([{ courseId: 103 }, { courseId: 103 }])
})
