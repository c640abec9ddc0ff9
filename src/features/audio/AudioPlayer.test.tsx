/*
 * Runs the audio player inside the rendered app, with a fake back end, fake media and fake time,
 * and checks what the user and the server would see. `start` prepares the app and the course,
 * `play` makes a request as a screen would, and `run` carries out an action and lets the given
 * milliseconds pass. The expected positions follow from these times: 7000 ms of playing is
 * position 7. The player lives in a module variable, so it is disposed after each test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { showActionSheet } from '@/components/popups/ActionSheet'
import { getCourseLessons } from '@/features/courses/lessons'
import { NavigationService } from '@/navigation/NavigationService'
import { hideModalLayers } from '@/overlays/FixedComponent'
import { phone } from '@/platform/phone.web'
import { emitVodState, EVodSceneType, EVodState } from '@/platform/player/bus'
import { Actions } from '@/store/actions'
import { setCurrentScreen } from '@/store/currentScreen'
import { getStore } from '@/store/store'
import { callsOf, renderInApp } from '@/testing/app'
import { hold, refuse, sentTo } from '@/testing/backEnd'
import { endCall, lastMedium, startCall } from '@/testing/media'
import { nativeFaults } from '@/testing/nativeFaults'
import { reports, run } from '@/testing/playback'
import type { AudioData } from './AudioPlayer'
import { AudioPlayerManager } from './AudioPlayerManager'

/** An audio series that is not bought. Its first two lessons are free to try. */
const SERIES = 101

/**
 * The fake timers go in first, so that the app creates its timers on them. The course must be in
 * the store before `play`, which takes the lessons from there.
 */
async function start() {
  jest.useFakeTimers()
  const app = await renderInApp(undefined, { as: 'adviser' })
  await app.dispatch(Actions.course.fetchCourseDetail({ courseId: SERIES }))
  return app
}

/**
 * `change` goes into a copy of the requested lesson. The list keeps the original, so a lesson
 * reached by sequence play has none of the changes.
 */
function play(index: number, change?: AudioData) {
  const courseLessons = getCourseLessons(SERIES)
  AudioPlayerManager.play({ audioData: { ...courseLessons[index], ...change }, courseLessons })
}

/**
 * These 500 ms count as playing time too: a lesson started 3000 ms before stands at 3.5 s
 * afterwards.
 */
const openFullPlayer = () => run(() => fireEvent(screen.getByLabelText('打开播放器'), 'accessibilityTap'), 500)

const press = (label: string) => run(() => fireEvent.press(screen.getByLabelText(label)))

// Brings back the foreground, which a test may have left, and closes the player, which would
// otherwise live on into the next test.
afterEach(() => {
  phone.foreground()
  return act(async () => AudioPlayerManager.dispose())
})

test('another lesson first reports where the old one stood, and never gets its position', async () => {
  await start()
  await run(() => play(0), 7000)
  // The second lesson's credential is held back for 6 s, in which neither lesson may send a
  // polling report. The old one gives `PAUSE 7` at the switch, and the new one counts its 5 s only
  // from the answer.
  const answer = hold('course/get_play_auth')
  await run(() => play(1), 6000)
  await run(answer, 5000)

  expect(reports()).toEqual(['10101 POLLING 5', '10101 PAUSE 7', '10102 POLLING 5'])
  expect(sentTo('course/update_play_amount')).toMatchObject([{ lessonId: 10101 }, { lessonId: 10102 }])
})

test('of two quick requests the last one plays, even if its credential comes first', async () => {
  await start()
  const answerFirst = hold('course/get_play_auth')
  await run(() => play(0))
  await run(() => play(1))
  // When this answer arrives, `pendingLesson` no longer holds the first lesson, so `changeLesson`
  // returns before it prepares anything. That leaves one `prepare` call.
  await run(answerFirst)

  expect(callsOf('RNAliyunPlayer.prepare')).toMatchObject([[{ vid: 'lesson-10102' }]])
  expect(AudioPlayerManager.getPlayStateInfo()).toEqual({ lessonId: 10102, isPlaying: true })
})

test('sequence play goes on to the next free lesson, and stops before one that must be bought', async () => {
  await start()
  // No playing time is asked for, yet the report says 61, because completion first sets the
  // position to the duration.
  await run(() => play(0, { duration: 61 }))
  await run(() => lastMedium().finish())
  expect(reports()).toEqual(['10101 END 61'])
  expect(AudioPlayerManager.getPlayStateInfo()).toEqual({ lessonId: 10102, isPlaying: true })

  // No free lesson follows, so the finished one stays current and merely stops playing.
  await run(() => lastMedium().finish())
  expect(AudioPlayerManager.getPlayStateInfo()).toEqual({ lessonId: 10102, isPlaying: false })
})

test('in the background the next lesson plays in the same player, and the end of the series frees the lock screen', async () => {
  await start()
  await run(() => play(0))
  // Kept to compare by identity: the next lesson must be loaded into this same medium and begin at
  // 0.
  const player = lastMedium()
  phone.background()
  await run(() => player.finish())
  expect(lastMedium()).toBe(player)
  expect(player).toMatchObject({ uri: expect.stringContaining('10102'), paused: false, currentTime: 0 })
  expect(player.lockScreen).toMatchObject({ title: getCourseLessons(SERIES)[1]?.title })

  await run(() => player.finish())
  expect(player.lockScreen).toBeUndefined()
})

test('after a call the lesson plays on, and only the lock screen opens the full player', async () => {
  await start()
  await run(() => play(0))
  await run(startCall)
  expect(AudioPlayerManager.getPlayStateInfo()).toEqual({ lessonId: 10101, isPlaying: false })
  // The end of the call arrives as `onBgPlay` with `wasInterrupted`, which resumes the lesson but
  // leaves the full player hidden.
  await run(endCall, 500)
  expect(AudioPlayerManager.getPlayStateInfo()).toEqual({ lessonId: 10101, isPlaying: true })
  expect(screen.queryByLabelText('收起')).toBeNull()

  // Here the medium is paused and played directly, as the lock screen does it. This `onBgPlay`
  // follows no interruption, so it opens the full player.
  await run(() => lastMedium().pause())
  await run(() => lastMedium().play(), 500)
  expect(screen.getByLabelText('收起')).toBeTruthy()
})

test('the sign-in makes the full player small, and the lesson plays on', async () => {
  await start()
  await run(() => play(0))
  await openFullPlayer()
  await run(hideModalLayers, 500)
  expect(screen.queryByLabelText('播放器')).toBeNull()
  // A closed player would give an empty object here, so this shows that only the large view has
  // gone.
  expect(AudioPlayerManager.getPlayStateInfo()).toMatchObject({ isPlaying: true })
})

test('in the background, where Android runs no script timers, the place in a lesson is still reported', async () => {
  await start()
  await run(() => play(0))
  // With the timers gone and the clock 40 s on, the medium's own progress event has to trigger the
  // polling report, through `onProgress`.
  jest.clearAllTimers()
  jest.setSystemTime(Date.now() + 40_000)
  await run(() => lastMedium().tick())
  await run(() => lastMedium().pause())
  expect(reports()).toEqual(['10101 POLLING 40', '10101 PAUSE 40'])
})

test('without sequence play a lesson goes on where it was left, at the chosen speed', async () => {
  const app = await start()
  await run(() => play(0))
  await openFullPlayer()
  // The label names the current mode, so this press turns sequence play off. Only then does
  // `changeLesson` take the resume position, 40, instead of 0.
  await press('顺序播放')
  await press('1倍速')
  await run(() => play(1, { lastPlayedDuration: 40 }))

  expect(app.toasts()).toEqual(['已切换到单节播放'])
  expect(lastMedium()).toMatchObject({ currentTime: 40, playbackRate: 1.25 })
  expect(nativeFaults()).toEqual([])
})

test('the skips stop at both ends, and do nothing in a pause', async () => {
  await start()
  await run(() => play(0), 7000)
  await openFullPlayer()
  await press('后退10秒')
  await run(() => phone.emit('bgSeekToTime', { currentTime: 55.7 }))
  await press('前进10秒')
  await press('暂停')
  await press('后退10秒')
  // The first 0 is the seek that follows `prepare`. Then 7 − 10 is held at 0, 55.7 is cut to 55,
  // and 55 + 10 is held at the duration, 60. The last press comes in a pause and adds nothing.
  expect(callsOf('RNAliyunPlayer.seekToTime').flat()).toEqual([0, 0, 55, 60])
})

test.each([
  ['another scene starts', () => emitVodState(EVodSceneType.freeAudio, EVodState.start), ['10101 PAUSE 3']],
  ['the notification is closed', () => phone.emit('bgNoticeClose'), ['10101 PAUSE 3']],
  ['the user signs out', () => getStore()?.dispatch(Actions.user.signOut()), []],
  ['another person signs in', () => getStore()?.dispatch(Actions.user.signIn({ user: { uid: '7' } })), []],
])('the player closes when %s, and reports its position unless its user has left', async (_, event, reported) => {
  await start()
  await run(() => play(0), 3000)
  const listener = jest.fn()
  const subscription = AudioPlayerManager.addPlayerStateListener(listener)
  await run(event, 500)
  subscription.remove()

  // Exactly one notice, because `close` sends its own and no separate one for the pause.
  expect(listener.mock.calls).toEqual([[{ lessonId: 10101, isPlaying: false, isClosed: true }]])
  expect(reports()).toEqual(reported)
  expect(lastMedium().paused).toBe(true)
  expect(screen.queryByLabelText('打开播放器')).toBeNull()
})

test.each([
  ['in the middle of a lesson', 'user/my', () => getStore()?.dispatch(Actions.user.my())],
  ['before the next lesson', 'course/get_play_auth', () => lastMedium().finish()],
] as const)(
  'a session that ends %s closes the player, which is told when the user is back, and opens no sign-in',
  async (_, path, event) => {
    const app = await start()
    const toSignIn = jest.spyOn(NavigationService, 'toSignIn').mockResolvedValue()
    await run(() => play(0))
    refuse(path, 1000002)
    await run(phone.background)
    await run(event)
    expect(AudioPlayerManager.getPlayStateInfo()).toEqual({})
    expect(app.toasts()).toEqual([])
    await run(phone.foreground)
    expect(app.toasts()).toEqual(['登录已失效，音频已停止播放'])
    // In the second case nobody has asked for the next lesson, so its credential is requested with
    // `showLogin` false, and the refusal must not lead to the sign-in.
    expect(toSignIn).not.toHaveBeenCalled()
  },
)

test('a refused credential closes the player, and a request during its slide-out gets a new one', async () => {
  await start()
  refuse('course/get_play_auth')
  await run(() => play(0))
  // The icon is still sliding out, but `getPlayStateInfo` already answers as if there were no
  // player, and the next request creates a new one.
  expect(AudioPlayerManager.getPlayStateInfo()).toEqual({})

  await run(() => play(0), 1000)
  expect(AudioPlayerManager.getPlayStateInfo()).toEqual({ lessonId: 10101, isPlaying: true })
})

// The number is how many credentials are fetched in total. An error costs a second one, while a
// start that fails during a call can go on with the first.
test.each([
  ['an error one press plays on, with a new credential', 2, () => run(() => lastMedium().fail())],
  [
    'a start during a phone call one press plays on',
    1,
    async () => {
      await press('暂停')
      startCall()
      await run(() => fireEvent.press(screen.getByLabelText('播放')), 1000)
      endCall()
    },
  ],
])('after %s', async (_, credentials, fail) => {
  const app = await start()
  await run(() => play(0), 3000)
  await openFullPlayer()
  await fail()
  await press('播放')

  expect(app.toasts()).toEqual(['播放失败，请检查网络后重试'])
  // 3000 ms plus the 500 ms of opening the full player; the failure loses none of it.
  expect(lastMedium()).toMatchObject({ paused: false, currentTime: 3.5 })
  expect(sentTo('course/get_play_auth')).toHaveLength(credentials)
})

test.each([
  ['offers the course', 'MyCourse', 1, 10101],
  ['goes on to the next one on the course page', 'CourseDetail', 0, 10102],
])(
  'the end of a lesson from the home page, whose course has loaded meanwhile, %s',
  async (_, route, offers, lessonId) => {
    await start()
    const audioData = { ...getCourseLessons(SERIES)[0], fromHomePage: true }
    // The empty list is that of a course that had not loaded at the start. On `MyCourse` the end
    // offers the course, so the list is not looked up and 10101 stays. On `CourseDetail` nothing
    // is offered, so `playNeighbour` looks up the list and finds 10102.
    await run(() => AudioPlayerManager.play({ audioData, courseLessons: [] }))
    setCurrentScreen(route)
    await run(() => lastMedium().finish(), 500)
    setCurrentScreen()
    expect(screen.queryAllByText('查看完整讲堂')).toHaveLength(offers)
    expect(AudioPlayerManager.getPlayStateInfo()).toMatchObject({ lessonId })
  },
)

test('the end of a lesson from the home page offers the course, unless another lesson follows', async () => {
  await start()
  // A free lesson follows this one and takes its place before the offer is considered, so no popup
  // appears.
  await run(() => play(0, { fromHomePage: true }))
  await run(() => lastMedium().finish())
  expect(screen.queryByText('查看完整讲堂')).toBeNull()

  await run(AudioPlayerManager.dispose)
  // The lesson after this one must be bought, so nothing follows and the offer appears.
  await run(() => play(1, { fromHomePage: true, lessonCount: 12, score: '' }))
  await run(() => lastMedium().finish(), 500)
  expect(screen.getByText(/12讲\s+暂无评分$/)).toBeTruthy()
  await run(() => showActionSheet({ options: ['相册'] }), 500)
  await run(() => fireEvent.press(screen.getByText('查看完整讲堂')), 500)
  expect(screen.queryByText('相册')).toBeNull()
  // The popup's callback is the player's `close`, so going on to the course ends the player.
  expect(AudioPlayerManager.getPlayStateInfo()).toEqual({})
})
