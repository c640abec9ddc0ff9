/*
 * Drives the college screens through a rendered navigator with a scripted back end, phone and
 * media, and checks what is shown against what was sent. The start helper puts a screen on top of
 * Welcome, and app.run then takes a list of steps: presses, waits and faults such as refuse, drop
 * and hold, in the order in which they should happen. A fault has to be set up before the step
 * that sends the request it is meant for. Credential requests and playback reports are the record
 * of which lessons were played and how far.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { handleOpenURL } from '@/navigation/openLink'
import type { Routes } from '@/navigation/routes'
import { Loading } from '@/overlays/Loading'
import { phone } from '@/platform/phone.web'
import { addVodListener } from '@/platform/player/bus'
import { createSignal } from '@/platform/timing'
import { Actions } from '@/store/actions'
import { getStore } from '@/store/store'
import { callsOf } from '@/testing/app'
import { answer, drop, hold, refuse, script, sentTo } from '@/testing/backEnd'
import { lastMedium } from '@/testing/media'
import { nativeFaults } from '@/testing/nativeFaults'
import { renderNavigator } from '@/testing/navigator'
import { reports } from '@/testing/playback'
import { press, pressFirst, wait } from '@/testing/steps'
import { progressText } from './LessonRow'

/** Bought. Its first lesson has been watched for 30 seconds. */
const BOUGHT = 303
/** Its first two lessons are free to try. */
const FOR_SALE = 301
/**
 * Costs nothing but still has to be drawn: playing its first lesson sends course/draw_free_course.
 */
const FREE = 304

/**
 * Looks the medium up when the step runs. Two of these in one run therefore end two different
 * lessons, provided that a wait between them lets the second one start.
 */
const finishLesson = () => lastMedium().finish()
/**
 * Lists the credentials asked for, not those granted. A refused or dropped request counts as well,
 * so a retry shows up as the same id twice.
 */
const playedLessons = () => sentTo('course/get_play_auth').map((body) => (body as { outerId: number }).outerId)

/** The overlay's button, where there is one, comes before those of the catalog. */
const pressPlay = (index: number) => () => fireEvent.press(screen.getAllByRole('button', { name: '播放' })[index]!)

/**
 * Welcome goes in first, so that the screen under test has something to go back to and
 * openScreens() begins with a known name. The wait at the end lets the first load finish.
 */
async function start(open: () => void) {
  const app = await renderNavigator({ as: 'adviser' })
  await app.run(() => NavigationService.reset('Welcome'), open, wait)
  return app
}

const openPlayer = (params: Routes['KezCoursePlay']) => start(() => NavigationService.navigate('KezCoursePlay', params))

// The share is capped at 100 (130 of 100 seconds) and a lesson that was begun never reads 0%: 1 of
// 300 seconds is a third of a percent and shows as 1%. A completed duration wins over the last
// position, here 5 of 100. Without any position there is no text.
test.each([
  [{ duration: 100, completedDuration: 100, lastPlayedDuration: 5 }, '已学完'],
  [{ duration: 100, lastPlayedDuration: 7 }, '已学7%'],
  [{ duration: 300, lastPlayedDuration: 1 }, '已学1%'],
  [{ duration: 100, lastPlayedDuration: 130 }, '已学100%'],
  [{ duration: 100, lastPlayedDuration: 0 }, ''],
  [{}, ''],
])('the progress %j reads "%s"', (progress, text) => expect(progressText(progress)).toBe(text))

describe('the play screen', () => {
  // The numbers fit one second of playback for each step: resumed at 30, the lesson is at 32 after
  // the press and the wait, and at 33 when the other lesson takes over. That one then stands at 1,
  // not at a remembered position.
  test('another lesson first reports the old one, starts at its beginning and silences the audio', async () => {
    const app = await openPlayer({ courseId: BOUGHT })
    await app.run(press('继续学习'), wait)
    expect(lastMedium().currentTime).toBe(32)
    expect(nativeFaults()).toEqual([])

    const audioPlayer = jest.fn()
    const subscription = addVodListener(audioPlayer)
    await app.run(press('收起'), pressPlay(1))
    // Removed before the expectations, since a failing one would end the test and leave the
    // listener registered.
    subscription.remove()
    expect(reports()).toEqual(['30301 PAUSE 33'])
    expect(lastMedium().currentTime).toBe(1)
    expect(audioPlayer).toHaveBeenCalled()
    expect(Loading.size).toBe(0)
  })

  // The refusal is used up by the first press, so the second gets a credential and plays. Had the
  // overlay stayed, its count would not be back at 0.
  test('a refused credential ends the loading overlay, and the button can be pressed again', async () => {
    const app = await openPlayer({ courseId: BOUGHT })
    refuse('course/get_play_auth')
    await app.run(press('继续学习'))
    expect(Loading.size).toBe(0)
    await app.run(press('继续学习'))
    expect(lastMedium().paused).toBe(false)
  })

  // The held answer is the refusal. Both presses are made before it arrives, yet one request goes
  // out, and after the release the button is offered again instead of being stuck in a loading
  // state.
  test('a second press while a credential is pending waits for it too', async () => {
    const app = await openPlayer({ courseId: BOUGHT })
    refuse('course/get_play_auth')
    const release = hold('course/get_play_auth')
    await app.run(pressPlay(0), pressPlay(0), release)
    expect(playedLessons()).toHaveLength(1)
    expect(screen.getByRole('button', { name: '继续学习' })).toBeTruthy()
  })

  // The five seconds count from playback, not from the press. Six waits pass while the credential
  // is held and the note is still there; it survives the first wait after the release too, and
  // goes within the next five.
  test('the note about mobile data stays until the video has played for five seconds', async () => {
    phone.answers['Network.getState'] = { type: 'cellular', isConnected: true }
    const app = await openPlayer({ courseId: BOUGHT })
    const note = () => screen.queryByText('正在使用非WIFI网络，播放可能耗费流量')
    const release = hold('course/get_play_auth')
    await app.run(press('继续学习'), ...Array(6).fill(wait))
    expect(note()).toBeTruthy()
    await app.run(release, wait)
    expect(note()).toBeTruthy()
    await app.run(...Array(5).fill(wait))
    expect(note()).toBeNull()
  })

  // Only the first two lessons are free, so the end of 30101 leads to 30102 by itself, and the end
  // of 30102 to the offer instead of a third lesson.
  test('a free try plays the lesson of the link, whatever was played last, and ends with the offer', async () => {
    const app = await openPlayer({ courseId: FOR_SALE, lessonId: 30101, freeTry: true })
    await app.run(press('播放'), finishLesson, wait, finishLesson)
    expect(playedLessons()).toEqual([30101, 30102])
    expect(screen.getByText('课程试看结束')).toBeTruthy()

    // The second visit names 30102, so the try has to begin there and not at the first free
    // lesson. The list of requests grows by exactly that id.
    const url = 'tesk://KezCoursePlay?courseId=301&lessonId=30102&freeTry=true'
    await app.run(press('返回'), () => handleOpenURL({ url }), wait, press('播放'))
    expect(playedLessons()).toEqual([30101, 30102, 30102])
  })

  // The session can end in two ways: the server turns down the next credential, or the store loses
  // the user. Either happens while the first lesson plays, so it is the request for the second
  // lesson that runs into it.
  test.each([
    ['and is refused', () => refuse('course/get_play_auth', 1000002)],
    ['after the session has ended', () => getStore()?.dispatch(Actions.user.clear())],
  ])('a lesson that follows by itself %s asks for the sign-in, and plays after it', async (_, endSession) => {
    // Replaced by a stub that resolves at once, which keeps the player on top. The sign-in itself
    // is played by the dispatch further down.
    const toSignIn = jest.spyOn(NavigationService, 'toSignIn').mockResolvedValue()
    const app = await openPlayer({ courseId: FOR_SALE, lessonId: 30101, freeTry: true })
    await app.run(press('播放'), endSession, finishLesson, wait)
    expect(toSignIn).toHaveBeenCalledTimes(1)

    // Signing in does not start the lesson here; the press after it does. It has to continue with
    // 30102, the lesson that was interrupted, and not with the one that had ended.
    await app.dispatch(Actions.user.signIn({ user: { uid: '10001' } }))
    await app.run(pressPlay(0))
    expect(playedLessons().at(-1)).toBe(30102)
    expect(lastMedium().paused).toBe(false)
  })

  // The medium already has its credential, so resuming needs no request and no session. A login
  // check on the play button would break this.
  test('a paused lesson plays on without a sign-in after the session has ended', async () => {
    const toSignIn = jest.spyOn(NavigationService, 'toSignIn').mockResolvedValue()
    const app = await openPlayer({ courseId: FOR_SALE, lessonId: 30101, freeTry: true })
    // After three waits the button that brings the controls back is there to be pressed; other
    // tests get to it by pressing 收起 first.
    await app.run(press('播放'), wait, wait, wait, press('显示播放控件'), press('暂停'))
    await app.run(() => getStore()?.dispatch(Actions.user.clear()), press('播放'))
    expect(lastMedium().paused).toBe(false)
    expect(toSignIn).not.toHaveBeenCalled()
  })

  // Resuming from the row must reuse the loaded medium: one credential request in total, and no
  // loading overlay left behind by either press.
  test('the button in its row resumes a paused lesson, and leaves a playing one alone', async () => {
    const app = await openPlayer({ courseId: BOUGHT })
    await app.run(press('继续学习'), press('收起'), press('显示播放控件'), press('暂停'))
    expect(lastMedium().paused).toBe(true)
    // The first is the player's own.
    await app.run(pressPlay(1))
    expect([lastMedium().paused, Loading.size]).toEqual([false, 0])
    // While the lesson plays, the player has no button named 播放, so index 0 is now the row of the
    // first lesson. Pressing it must not act as a pause.
    await app.run(pressPlay(0))
    expect([lastMedium().paused, Loading.size]).toEqual([false, 0])
    expect(playedLessons()).toHaveLength(1)
  })

  // The catalog is hidden during a free try, which makes it the sign of the mode. The link has no
  // freeTry parameter, and a value kept from the earlier course would leave the catalog hidden.
  test('another course does not inherit the free try', async () => {
    const app = await openPlayer({ courseId: FOR_SALE, lessonId: 30102, freeTry: true })
    expect(screen.queryByText('课程目录')).toBeNull()
    await app.run(() => handleOpenURL({ url: `tesk://KezCoursePlay?courseId=${FREE}` }), wait)
    expect(screen.getByText('课程目录')).toBeTruthy()
  })

  // In single mode the next lesson waits for a press. When its credential fails, the position must
  // stay on 30402: the list shows that id twice, where a skip would show 30403.
  test('in single mode a lesson ends with the offer of the next, which a failure does not skip', async () => {
    const app = await openPlayer({ courseId: FREE })
    await app.dispatch(Actions.college.setAutoWay({ autoWay: 'single' }))
    await app.run(pressPlay(0), wait)
    expect(sentTo('course/draw_free_course')).toEqual([{ courseId: FREE }])

    await app.run(press('收起'), finishLesson)
    // Dropped after the first lesson has ended, so it hits the request of 播放下一节. The press on play
    // that follows is the retry.
    drop('course/get_play_auth')
    await app.run(press('播放下一节'), pressPlay(0))
    expect(playedLessons()).toEqual([30401, 30402, 30402])
  })

  // The phone's back button is used up by full screen: the orientation returns to portrait and the
  // video plays on. Only the second way back leaves the screen, and leaving must not report the
  // pause twice.
  test('back leaves full screen first, and then the screen with one report', async () => {
    const app = await openPlayer({ courseId: BOUGHT })
    await app.run(press('继续学习'), press('收起'), wait, press('显示播放控件'), press('全屏'))
    expect(callsOf('Orientation.lockToLandscape')).toHaveLength(1)
    await app.run(phone.pressBack)
    expect(callsOf('Orientation.lockToPortrait')).toHaveLength(1)
    expect(lastMedium().paused).toBe(false)

    await app.run(press('返回'), wait)
    expect(app.openScreens()).toBe('Welcome')
    expect(reports().filter((report) => report.includes('PAUSE'))).toHaveLength(1)
  })

  // Lesson 30102 is the last free one, so finishing it brings up the offer while the screen is
  // still in landscape.
  test('the pay sheet opens from full screen too', async () => {
    const app = await openPlayer({ courseId: FOR_SALE, lessonId: 30102, freeTry: true })
    await app.run(press('播放'), wait, wait, wait, press('显示播放控件'), press('全屏'), finishLesson, wait)
    await app.run(press(/购买/))
    expect(screen.getByText('立即支付')).toBeTruthy()
  })

  // The first detail request is lost, and 重试 sends another. A lesson is then playing when the
  // screen turns to the other course.
  test('a failed load has a way back and a retry, and another course gets a fresh page', async () => {
    drop('course/agent_course_detail')
    const app = await openPlayer({ courseId: BOUGHT })
    expect(screen.getByRole('button', { name: '返回' })).toBeTruthy()
    await app.run(press('重试'), press('继续学习'))

    await app.run(() => NavigationService.navigate('KezCoursePlay', { courseId: FREE }), wait)
    // Nothing has been played in the new course, so the last medium is still that of the old one.
    // It must be released and its position reported, and no row of the new catalog may be marked
    // as playing.
    expect(lastMedium().isReleased).toBe(true)
    expect(reports()).toEqual([expect.stringMatching(/^30301 PAUSE/)])
    expect(screen.queryByText('播放中')).toBeNull()
  })
})

describe('the course page', () => {
  const openPage = (courseId: number) => start(() => NavigationService.navigate('KezCourseDetail', { courseId }))

  // The untitled chapter would have no heading to press, so closing it would put its lesson out of
  // reach. Numbers restart in each chapter, which is why lessons 2 and 3 would both be listed as
  // 01.
  test('a later chapter starts closed, unless it has no title to open it by', async () => {
    const chapter = (chapterTitle: string, lessonId: number) => ({
      chapterTitle,
      courseLesson: [{ courseId: FOR_SALE, lessonId, title: `课${lessonId}` }],
    })
    // Prices are in hundredths: 990 has to read 9.9 on the buy button.
    answer('course/agent_course_detail', {
      baseCourse: { title: '配置', priceE2: 990 },
      chapterLesson: [chapter('开篇', 1), chapter('进阶', 2), chapter('', 3)],
    })
    const app = await openPage(FOR_SALE)
    expect(screen.queryByRole('button', { name: '01 | 课2' })).toBeNull()

    await app.run(press('01 | 课3'))
    expect(screen.getByText('购买课程后才可查看哦~')).toBeTruthy()
    expect(screen.getByText('9.9Varno币购买')).toBeTruthy()
  })

  // Going back from the new player must lead to the course page, with the older player still
  // beneath it. If the open player were reused instead, the list of screens would differ.
  test.each([
    ['a free try', FOR_SALE, pressFirst('试看')],
    ['a free course that is added', FREE, press('加入我的课程')],
  ])('%s opens a player over it, though another is open beneath', async (_, courseId, open) => {
    const app = await start(() => NavigationService.navigate('KezCoursePlay', { courseId: BOUGHT }))
    await app.run(() => NavigationService.navigate('KezCourseDetail', { courseId }), wait, open, press('返回'))
    expect(app.openScreens()).toBe('Welcome KezCoursePlay KezCourseDetail')
  })

  // Opens the notes without a purchase or a sign-in step in between; the row's title and its play
  // button lead to different screens.
  test("the title of a free course's lesson opens its notes", async () => {
    const app = await openPage(FREE)
    await app.run(press(/^03 \| /))
    expect(app.openScreens()).toBe('Welcome KezCourseDetail KezLessonDetail')
  })

  // WeChat's reply is held back by the signal until the user has closed the sheet and left the
  // page. The late success may then show its toast, but the course page's callback must not
  // replace Welcome with a player.
  test('a payment that WeChat confirms late replaces no other screen', async () => {
    const reply = createSignal<object>()
    phone.answers['WeChatAPI.pay'] = () => reply.promise
    const app = await openPage(FOR_SALE)
    await app.run(press(/^99.9Varno币购买/), press('立即支付'), press('关闭'), press('返回'))
    expect(app.openScreens()).toBe('Welcome')
    answer('pay/pay_result', { payState: 'SUCCESS' })
    await app.run(() => reply.emit({ errCode: 0 }), wait, wait)
    expect(app.toasts()).toEqual(['支付成功'])
    expect(app.openScreens()).toBe('Welcome')
  })

  // SUCCESS stores the paid state at once. OPEN leads to the result screen, whose 完成 button runs
  // completeTo; the course has to stay in its paying state there, since a return to unpaid would
  // bring the offer back.
  test.each([
    ['SUCCESS', []],
    ['OPEN', [press('完成')]],
  ])('a course whose payment is %s is not for sale again when the refresh fails', async (payState, steps) => {
    const offer = /^99.9Varno币购买/
    const app = await openPage(FOR_SALE)
    // Scripted after the page has loaded, so the first detail request still succeeds and the
    // failure hits the refresh that follows the payment.
    script('pay/pay_result', { body: { code: 0, data: { payState } }, times: 0 })
    script('course/agent_course_detail', { status: 502, times: 0 })
    await app.run(
      press(offer),
      press(/Varno币支付/, 'radio'),
      press('立即支付'),
      ...Array(6).fill(wait),
      ...steps,
      wait,
    )
    // A successful payment has replaced the page with the player, so the page is opened anew. Its
    // load fails as well, and what it shows comes from the stored record.
    await app.run(() => NavigationService.navigate('KezCourseDetail', { courseId: FOR_SALE }), wait)
    expect(app.currentRoute()?.name).toBe('KezCourseDetail')
    expect(screen.queryByRole('button', { name: offer })).toBeNull()
  })

  // The invitation's values contain characters with a meaning in a query. Unencoded, the & in a&b
  // would cut the inviter short and start a new parameter; encoded it becomes a%26b, and c+d=
  // becomes c%2Bd%3D.
  test('the shared link holds the invitation, encoded', async () => {
    const app = await openPage(FOR_SALE)
    await app.dispatch(Actions.user.set({ user: { ...app.state().user, invite: { inviter: 'a&b', sign: 'c+d=' } } }))
    await app.run(press('分享'), press('微信好友'))
    expect(callsOf('WeChatAPI.shareToSession')[0]?.[0]).toMatchObject({
      title: expect.stringMatching(/ \| vizora$/),
      webpageUrl: expect.stringContaining('?courseId=301&s=course&&s2=301&&inviter=a%26b&sign=c%2Bd%3D&hideHeader='),
    })
  })
})

// The first visit is closed and the list opened again, which counts as opening and sends no
// update. Coming back from a course does, and asks for page 1, the last one loaded so far.
test('the course list updates its last page when the user comes back to it, not when it opens', async () => {
  const openList = () => NavigationService.navigate('KezCourseList', { categoryId: 2 })
  const updates = () => sentTo('course/category_course_list').filter((body) => Object(body).update)

  const app = await start(openList)
  await app.run(press('返回'), openList, wait)
  expect(updates()).toEqual([])

  await app.run(press(/个人品牌从零到一/), press('返回'), wait)
  expect(updates()).toMatchObject([{ pageNo: 1 }])
})

// The change of order fails on its first page. The retry has to repeat that very request, with
// page 1 and the new sort type, and not go on from the pages of the old order.
test('after a failed change of the order, the course list starts over in the new one', async () => {
  const app = await start(() => NavigationService.navigate('KezCourseList', {}))
  drop('course/category_course_list')
  await app.run(press('排序'), press('最新上架', 'radio'), wait, press('加载失败，点击重试'))
  // The skipped first entry is the load from opening the list, in the old order.
  const [, refused, retried] = sentTo('course/category_course_list')
  expect(retried).toEqual(refused)
  expect(retried).toMatchObject({ pageNo: 1, sortType: 'RELATED_TIME' })
})

// The pattern is anchored at both ends: the copied text starts with the link and has nothing after
// it but one space, so no title or slogan may be added.
test('without WeChat, an invitation card copies the link of its code and nothing else', async () => {
  const data = { courseId: 101, eCourseType: 'MICRO_LESSON', inviteImageList: ['https://example.com/a.png'] }
  const app = await start(() => NavigationService.navigate('InvitationCard', { data }))
  phone.answers['WeChatAPI.isWXAppInstalled'] = false
  await app.run(press('分享'), press('复制链接'))
  expect(callsOf('Clipboard.setString')[0]?.[0]).toMatch(
    /^http\S+\/pages\/course\/index\?courseId=101&type=MICRO_LESSON&inviter=\w+&sign=\w+&s=course&s2=101\S* $/,
  )
})
