/*
 * Drives the course pages, the course list and the user's own courses through the navigator
 * against a simulated back end. Tests open a route above Welcome, run user steps, and compare what
 * is on screen with the requests that were sent and, where needed, the store. Failures are set up
 * between steps, since their place in the order decides which request they hit. Several tests open
 * the same route twice, to show that new params take effect and old ones do not linger.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { drop, hold, refuse, script, sentTo } from '@/testing/backEnd'
import { lastMedium } from '@/testing/media'
import { renderNavigator } from '@/testing/navigator'
import { press, pressFirst, wait } from '@/testing/steps'

/**
 * Resets to Welcome first, so that each test starts from the same stack and going back has a
 * target.
 */
async function open(navigate: () => void) {
  const app = await renderNavigator({ as: 'client' })
  await app.run(() => NavigationService.reset('Welcome'), navigate)
  return app
}

/**
 * getByRole throws unless exactly one element matches, so this also checks that a single tab is
 * selected.
 */
const selectedTab = () => screen.getByRole('tab', { selected: true })

test('another course id makes a fresh page, and a lesson id from a link is highlighted', async () => {
  const app = await open(() => NavigationService.navigate('CourseDetail', { courseId: 101 }))
  expect(selectedTab()).toHaveAccessibleName('讲堂介绍')

  // The ids are strings, as a link delivers them. The selected lesson makes the page start on the
  // outline tab, where the first visit started on the introduction.
  await app.run(() => NavigationService.navigate('CourseDetail', { courseId: '102', selectedLessonId: '10202' }))
  expect(selectedTab()).toHaveAccessibleName('讲堂大纲')
  expect(screen.getByRole('button', { selected: true })).toHaveTextContent(/先看全局，再谈细节.*上次看到37%/)
})

test('a series shows what has been answered to its selected comments', async () => {
  await open(() => NavigationService.navigate('CourseDetail', { courseId: 101 }))
  // Several comments may carry the same reply count, so more than one match is fine.
  expect(screen.getAllByText('查看4条全部回复')).not.toEqual([])
})

test('the last lesson is marked as finished, even while the course is slow to load', async () => {
  const app = await open(() => NavigationService.navigate('CourseDetail', { courseId: 101 }))
  await app.run(press('讲堂大纲', 'tab'), pressFirst('播放第2讲'))
  // Held before the medium ends, so that a request for the course made at that moment is still
  // pending when the lesson has to be marked. It is released only afterwards.
  const release = hold('course/course_detail')
  await app.run(() => lastMedium().finish(), release)
  expect(screen.getByText('已听完')).toBeTruthy()
})

test('a lesson that has ended is no longer marked as playing when the next one cannot start', async () => {
  const app = await open(() => NavigationService.navigate('CourseDetail', { courseId: 101 }))
  await app.run(press('讲堂大纲', 'tab'), pressFirst('播放第1讲'))
  expect(screen.getByRole('button', { selected: true })).toBeTruthy()
  // Refused only once the first lesson is playing, so that it is the start of the next one that
  // fails.
  refuse('course/get_play_auth')
  await app.run(() => lastMedium().finish())
  expect(screen.queryByRole('button', { selected: true })).toBeNull()
})

test('a link to the other tab of the open course list turns to it', async () => {
  const app = await open(() => NavigationService.navigate('CourseList', {}))
  // The list is already open, so this changes the params of a mounted screen. The page is counted
  // from 0, and '1' means the second tab.
  await app.run(() => NavigationService.navigate('CourseList', { initialPage: '1' }))
  expect(screen.getAllByRole('tab')[1]).toBeSelected()
})

test.each([
  ['CourseDetail', 104, 'course/course_detail'],
  ['MicroCourse', 202, 'course/micro_course_detail'],
] as const)(
  '%s has a way back after a failed load, and a free course is added without paying',
  async (route, courseId, path) => {
    // Hits the first load only; the retry further down gets its answer.
    drop(path)
    const app = await open(() => NavigationService.navigate(route, { courseId }))
    expect(screen.getByRole('button', { name: '返回' })).toBeTruthy()

    // Submitting without a rating must bring up the hint and send nothing: the request list below
    // holds a single score, the 3 stars that 满意 stands for.
    await app.run(press('重试'), press('加入我的讲堂'), press('可对讲堂打分，是否满意？'), press('提交'))
    expect(screen.getByText('请选择评价星级')).toBeTruthy()
    await app.run(press('满意'), press('提交'))
    expect(screen.getByLabelText('3星')).toBeTruthy()
    expect(sentTo('course/course_score')).toMatchObject([{ courseId, userScore: 3 }])
  },
)

test.each([
  ['CourseDetail', 'course/course_detail'],
  ['MicroCourse', 'course/micro_course_detail'],
] as const)('%s shows why the server refuses it', async (route, path) => {
  script(path, { body: { code: 1, message: '该讲堂仅限签约顾问' } })
  await open(() => NavigationService.navigate(route, { courseId: 104 }))
  expect(screen.getByText('返回上一页')).toBeTruthy()
  // In the toast, and on the page.
  expect(screen.getAllByText('该讲堂仅限签约顾问')).toHaveLength(2)
})

/**
 * Returns a step instead of pressing at once, because the radio buttons exist only after the
 * dialog has opened. A negative index counts from the end, so -1 is the last period.
 */
const choosePeriod = (index: number) => () => fireEvent.press(screen.getAllByRole('radio').at(index)!)

test('a camp that was bought leads to the chosen period, even if the refresh fails', async () => {
  const app = await open(() => NavigationService.navigate('CourseDetail', { courseId: 112 }))
  // Set after the page has loaded, so that the failure hits the refresh and not the first load.
  script('course/course_detail', { status: 502, times: 0 })
  await app.run(press(/^修改班期/), choosePeriod(-1), press('确定'))
  await app.run(press(/Varno币购买/), press('立即支付'), wait, wait, press('稍后再说'), press('打卡日历'))
  expect(sentTo('course/buy')).toMatchObject([{ courseId: 112, classId: 3 }])
  // The purchase and the calendar must carry the same classId. As the refresh failed, it has to
  // come from the choice and not from newly loaded data.
  expect(app.currentRoute()).toMatchObject({ name: 'Calendar', params: { courseId: 112, classId: 3 } })
})

// Each row places the end of the first period before or after the confirming tap.
test.each([
  ['during the choice', (endFirst: () => void) => [endFirst, press('确定')]],
  ['after the choice', (endFirst: () => void) => [press('确定'), endFirst]],
])('the chosen period of a camp is bought, even if an earlier one ends %s', async (_, confirm) => {
  const app = await open(() => NavigationService.navigate('CourseDetail', { courseId: 112 }))
  // Skips the first period and keeps the rest; storing this list is how the test lets that period
  // end.
  const [, ...courseClass] = app.state().courseObj[112]?.courseClass ?? []
  const endFirst = () => app.store.dispatch(Actions.course.setCourseDetail({ 112: { courseClass } }))
  await app.run(press(/^修改班期/), choosePeriod(1), ...confirm(endFirst))
  await app.run(press(/Varno币购买/), press('立即支付'), wait, wait)
  // Index 1 was pressed while the list was complete. With the first period gone, the same index
  // would point to the one after it, so classId 2 shows that the choice does not follow the
  // position.
  expect(sentTo('course/buy')).toMatchObject([{ classId: 2 }])
})

test('while a micro course reloads after its payment, it is not for sale', async () => {
  const app = await open(() => NavigationService.navigate('MicroCourse', { courseId: 201 }))
  // Not released in this test, so the check below sees the page between the payment and the fresh
  // data, when the old data could still offer the course for sale.
  hold('course/micro_course_detail')
  await app.run(press(/Varno币购买/), press('立即支付'), wait, wait)
  expect(screen.queryByRole('button', { name: /Varno币购买/ })).toBeNull()
})

test.each([
  ['CourseDetail', 101, '分享', 'EXCELLENT_SERIES'],
  ['MicroCourse', 203, '分享给好友', 'MICRO_COURSE'],
] as const)('%s shares a link with the encoded invitation', async (route, courseId, button, type) => {
  const share = jest.spyOn(ShareService, 'share')
  const app = await open(() => NavigationService.navigate(route, { courseId }))
  // Both values contain characters with a meaning in a query. Unencoded, the & in a&b would end
  // the parameter early, and the + in c+d= could be read as a space.
  await app.dispatch(Actions.user.set({ invite: { inviter: 'a&b', sign: 'c+d=' } }))
  await app.run(press(button))

  const query = `?courseId=${courseId}&s=course&&s2=${courseId}&type=${type}&inviter=a%26b&sign=c%2Bd%3D`
  expect(share).toHaveBeenCalledWith(expect.objectContaining({ webpageUrl: expect.stringContaining(query) }), {
    showCard: true,
  })
})

test('my courses start at page 1, and a return asks for the last page again', async () => {
  const app = await open(() => NavigationService.navigate('MyCourse'))
  // Loads the second page directly, in place of scrolling down to it.
  await app.dispatch(Actions.course.fetchMyCourse({ pageNo: 2 }))
  await app.run(press(/共9讲 · 已学2讲/), () => NavigationService.back())
  await app.run(
    () => NavigationService.back(),
    () => NavigationService.navigate('MyCourse'),
  )
  // Page 1 on opening, 2 from the dispatch, 2 again on the return from the course, and 1 once the
  // list has been left and opened anew.
  expect(sentTo('course/get_user_courses')).toMatchObject([1, 2, 2, 1].map((pageNo) => ({ pageNo })))
})

test('a micro course does not inherit the campaign and the autoplay of the one that was open', async () => {
  const app = await open(() => NavigationService.navigate('MicroCourse', { courseId: 202, from: 'putinmarket' }))
  expect(screen.getByRole('button', { name: '立即收看' })).toBeTruthy()

  await app.run(() => NavigationService.navigate('MicroCourse', { courseId: 201, isAutoPlay: true }))
  expect(screen.getByText('购买后可查看')).toBeTruthy()
  // The same course as at first, now without the campaign, and after one that had autoplay. It
  // must offer to be joined again, and the empty request list shows that nothing was claimed on
  // the user's behalf.
  await app.run(() => NavigationService.navigate('MicroCourse', { courseId: 202 }))
  expect(screen.getByRole('button', { name: '加入我的讲堂' })).toBeTruthy()
  expect(sentTo('course/draw_free_course')).toEqual([])
})
