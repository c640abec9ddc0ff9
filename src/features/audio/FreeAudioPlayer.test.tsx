/*
 * Drives the audio player through `FreeAudioPlayerManager` and the rendered app, then checks the
 * last medium, the reported status and what is on the screen. The clock is fake, so `play` and
 * `press` also say how many milliseconds pass after the action. Calling `play` twice with one pid
 * is a toggle, not a restart, and several tests use it as the pause button. The manager keeps its
 * player in module state, so each test has to end with `dispose`.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Loading } from '@/overlays/Loading'
import { os } from '@/platform/device'
import * as lifecycle from '@/platform/lifecycle'
import { emitVodState, EVodSceneType, EVodState } from '@/platform/player/bus'
import * as sound from '@/platform/player/sound'
import { createSignal } from '@/platform/timing'
import { Actions } from '@/store/actions'
import { getStore } from '@/store/store'
import { renderInApp } from '@/testing/app'
import { lastMedium } from '@/testing/media'
import { run } from '@/testing/playback'
import { FreeAudioPlayerManager } from './FreeAudioPlayerManager'

const { getPlayStatus } = FreeAudioPlayerManager
const nothingPlays = { pid: '', isPlaying: false }

function play(pid: string, thenPlayMs = 0) {
  const request = { pid, mediaUri: `https://a.example/${pid}`, contentImgUri: 'https://a.example/p.png' }
  return run(() => FreeAudioPlayerManager.play({ ...request, onShareClick() {}, onImgClick() {} }), thenPlayMs)
}

/**
 * The 500 ms that pass after the press count as playing time, so a sound that is running moves on
 * by half a second.
 */
const press = (name: string) => run(() => fireEvent.press(screen.getByRole('button', { name })), 500)

/** The next audio does not load until `emit` is called. */
function holdLoad() {
  const address = createSignal<string>()
  // The source is built before the spy is set, and the spy replaces one call only, so later loads
  // get a real source again.
  const source = sound.soundSource(() => address.promise)
  jest.spyOn(sound, 'soundSource').mockReturnValueOnce(source)
  return address
}

beforeEach(async () => {
  // The fake clock comes first, so that timers set while the app renders are already under its
  // control.
  jest.useFakeTimers()
  await renderInApp(undefined, { as: 'adviser' })
})

// Without this, the player of one test would still be open in the next, and a `play` with the same
// pid would pause it.
afterEach(() => act(async () => FreeAudioPlayerManager.dispose()))

test('the same audio pauses and resumes, and another takes its place', async () => {
  await play('a')
  const received: string[] = []
  const listener = FreeAudioPlayerManager.addPlayStatusListener(({ pid, isPlaying }) =>
    received.push(`${pid} ${isPlaying}`),
  )
  // The first "a" pauses and the second resumes. Loading "b" first reports "a false", because the
  // pid changes only once the new audio is prepared.
  for (const pid of ['a', 'a', 'b']) await play(pid)
  listener.remove()
  expect(received).toEqual(['a false', 'a true', 'a false', 'b true'])
})

test('a skip stays within the audio, and does nothing during a pause', async () => {
  // About six seconds in, going back ten is clamped to 0. The half second that `press` lets pass
  // then gives 0.5. The next `play('a')` pauses, so the skip forward leaves 0.5 as it is.
  await play('a', 6500)
  await press('打开播放器')
  await press('后退10秒')
  expect(lastMedium().currentTime).toBe(0.5)
  await play('a')
  await press('前进10秒')
  expect(lastMedium().currentTime).toBe(0.5)
})

test('the chosen speed holds for the next audio, and starts over after the fastest', async () => {
  await play('a')
  await press('打开播放器')
  // The button is named after the current speed: pressing 1X gives 1.25, and pressing 1.25X gives
  // 1.5. A load does not reset the speed, so "b" starts at 1.5.
  for (const label of ['1X倍速', '1.25X倍速']) await press(label)
  await play('b')
  expect(lastMedium().playbackRate).toBe(1.5)
  for (const label of ['1.5X倍速', '2X倍速']) await press(label)
  expect(lastMedium().playbackRate).toBe(1)
})

// The close button calls `close` on the player and the bar slides out before `dispose` runs. The
// other two reach `dispose` through the manager's own listeners.
test.each([
  ['its close button', () => press('关闭播放器')],
  ['another player', () => run(() => emitVodState(EVodSceneType.video, EVodState.start))],
  ['a sign-out', () => run(() => getStore()?.dispatch(Actions.user.signOut()))],
])('%s ends the sound and removes the bar', async (_, close) => {
  await play('a', 500)
  await close()
  expect(getPlayStatus()).toEqual(nothingPlays)
  expect(lastMedium().paused).toBe(true)
  expect(screen.queryByLabelText('打开播放器')).toBeNull()
})

test('a load that hangs blocks the screen for 20 seconds', async () => {
  holdLoad()
  // One millisecond short of the 20,000 ms limit. Reaching the limit takes away only the overlay;
  // the load itself is not cancelled.
  await play('a', 19_999)
  expect(Loading.size).toBe(1)
  await run(() => {}, 1)
  expect(Loading.size).toBe(0)
})

test('a load that ends after the player has closed plays nothing', async () => {
  const address = holdLoad()
  await play('a')
  await run(FreeAudioPlayerManager.dispose)
  expect(Loading.size).toBe(0)
  await run(() => address.emit('https://a.example/late'))
  expect(getPlayStatus()).toEqual(nothingPlays)
  expect(lastMedium().uri).not.toBe('https://a.example/late')
})

test('after an audio has failed to load, the former one is loaded again', async () => {
  await play('a')
  jest.spyOn(sound, 'soundSource').mockReturnValueOnce(sound.soundSource(() => Promise.reject(new Error('offline'))))
  await play('b')
  // The pid is still "a", since "b" was never prepared. The next `play('a')` therefore goes to
  // `toggle`, which finds nothing loaded and loads again.
  expect([Loading.size, getPlayStatus()]).toEqual([0, { pid: 'a', isPlaying: false }])
  await play('a')
  expect(lastMedium()).toMatchObject({ uri: 'https://a.example/a', paused: false })
})

// The limit is 1000 ms of inactivity: 2000 ms exceeds it, while 500 ms ends before the timer
// fires, and the next state clears that timer.
test.each([
  ['the control centre pauses it on iOS, until the app is back', 2000, 'active', os === 'ios'],
  ['a glance at the control centre does not pause it', 500, 'active', false],
  ['leaving the app does not pause it', 500, 'background', false],
])('%s', async (_, inactiveMs, nextState, pauses) => {
  // The spy has to be set before `play`, because the player subscribes when it is constructed. Off
  // iOS it does not subscribe, hence the optional call below.
  const listen = jest.spyOn(lifecycle, 'onAppStateChange')
  await play('a')
  const setAppState = (state: string) => listen.mock.lastCall?.[0](state)
  await run(() => setAppState('inactive'), inactiveMs)
  expect(lastMedium().paused).toBe(pauses)
  await run(() => setAppState(nextState), 2000)
  expect(lastMedium().paused).toBe(false)
})
