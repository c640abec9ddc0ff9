import { act, render } from '@testing-library/react-native'
import { createRef } from 'react'
import { os } from '@/platform/device'
import { phone } from '@/platform/phone.web'
import { callsOf, settle } from '@/testing/app'
import { endCall, forgetMedia, isOtherMusicPaused, lastMedium, startCall } from '@/testing/media'
import { AliyunPlayer } from './AliyunPlayer'
import { AliyunInlineVideoView, type VideoHandle } from './videoViews'

const credentialOf = (lessonId: number) => ({ vid: `lesson-${lessonId}`, playAuth: `auth-lesson-${lessonId}` })

const newCallbacks = () => ({
  onPrepared: jest.fn(),
  onStart: jest.fn(),
  onCompletion: jest.fn(),
  onError: jest.fn(),
  onBgPlay: jest.fn(),
  onBgPause: jest.fn(),
  onInterruptionBegan: jest.fn(),
})

async function playSound(credential = credentialOf(10101)) {
  const owner = newCallbacks()
  await AliyunPlayer.prepare(credential)
  Object.assign(AliyunPlayer, owner)
  await settle()
  return owner
}

async function playVideo() {
  const owner = { onCompletion: jest.fn(), onInterrupted: jest.fn() }
  const video = createRef<VideoHandle>()
  render(<AliyunInlineVideoView ref={video} {...owner} />)
  video.current?.prepare(credentialOf(201))
  await settle()
  return { ...owner, video }
}

beforeEach(forgetMedia)
afterEach(() => AliyunPlayer.release())

test('a prepared sound starts by itself, at the position and speed that were set while it loaded', async () => {
  const owner = newCallbacks()
  Object.assign(AliyunPlayer, owner)
  AliyunPlayer.prepare({ ...credentialOf(10101), audioData: { title: '第一讲', name: '周明远' } })
  AliyunPlayer.seekToTime(37)
  AliyunPlayer.setPlaySpeed(1.5)
  await settle()

  expect(owner.onPrepared.mock.calls).toEqual([[{ duration: 60 }]])
  expect(owner.onStart).toHaveBeenCalledTimes(1)
  expect(lastMedium()).toMatchObject({ paused: false, playbackRate: 1.5, lockScreen: { artist: '周明远' } })
  expect(await AliyunPlayer.getCurrentPosition()).toBeGreaterThanOrEqual(37)
})

test('of two quick prepares the last one plays, and the first owner is told', async () => {
  const onLoadEndListener = jest.fn()
  await AliyunPlayer.prepare(credentialOf(10101))
  AliyunPlayer.onLoadEndListener = onLoadEndListener
  const second = await playSound(credentialOf(10102))

  expect(onLoadEndListener.mock.calls).toEqual([[{ status: 'OK' }]])
  expect(lastMedium().uri).toContain('/10102/')
  expect(second.onStart).toHaveBeenCalledTimes(1)
})

test('a sound that is paused while it loads waits for its start', async () => {
  const owner = newCallbacks()
  Object.assign(AliyunPlayer, owner)
  AliyunPlayer.prepare(credentialOf(10101))
  AliyunPlayer.pause()
  await settle()
  expect(lastMedium().paused).toBe(true)
  expect(owner.onPrepared).not.toHaveBeenCalled()

  await AliyunPlayer.start()
  expect(owner.onStart).toHaveBeenCalledTimes(1)
})

test("the lock screen's pause and resume reach the owner, and the owner's own do not", async () => {
  const owner = await playSound()
  for (const step of [AliyunPlayer.pause, AliyunPlayer.start, () => lastMedium().pause(), () => lastMedium().play()]) {
    step()
    await settle()
  }
  expect(owner.onBgPause).toHaveBeenCalledTimes(1)
  expect(owner.onBgPlay).toHaveBeenCalledTimes(1)
})

test('the end is a completion, not a pause, and the next start plays from the beginning', async () => {
  const owner = await playSound()
  lastMedium().finish()
  await settle()
  expect(owner.onCompletion).toHaveBeenCalledTimes(1)
  expect(owner.onBgPause).not.toHaveBeenCalled()

  await AliyunPlayer.start()
  expect(await AliyunPlayer.getCurrentPosition()).toBeLessThan(30)
})

test('after the end other apps play on, until the next sound starts', async () => {
  jest.useFakeTimers()
  await playSound()
  lastMedium().finish()
  await jest.advanceTimersByTimeAsync(3000)
  expect(isOtherMusicPaused()).toBe(false)

  await playSound(credentialOf(10102))
  expect(lastMedium().paused).toBe(false)
  expect(isOtherMusicPaused()).toBe(true)
})

test('during a pause other apps play on only on Android, where a sound can start again in the background', async () => {
  jest.useFakeTimers()
  await playSound()
  await AliyunPlayer.pause()
  await jest.advanceTimersByTimeAsync(3000)
  expect(isOtherMusicPaused()).toBe(os === 'ios')
})

test('a video plays on when the sound before it closes', async () => {
  jest.useFakeTimers()
  await playSound()
  await playVideo()
  await AliyunPlayer.release()
  await jest.advanceTimersByTimeAsync(3000)
  expect(lastMedium().paused).toBe(false)
})

test('a credential that the media host refuses is an error', async () => {
  const owner = await playSound({ vid: 'lesson-10101', playAuth: 'expired' })
  expect(owner.onError.mock.calls).toEqual([[{ msg: '播放失败，请检查网络后重试' }]])
})

test('a start during a phone call is an error, and after the call it plays on', async () => {
  jest.useFakeTimers()
  const owner = await playSound()
  await AliyunPlayer.pause()
  startCall()
  await AliyunPlayer.start()
  await jest.advanceTimersByTimeAsync(1000)
  endCall()
  expect(owner.onError.mock.calls).toMatchObject([[{ msg: '播放失败，请检查网络后重试' }]])
  expect(await AliyunPlayer.getPlayStatus()).toBe('paused')

  await AliyunPlayer.start()
  expect(lastMedium().paused).toBe(false)
})

test('after an error, a start loads the sound again and goes on where it broke off', async () => {
  await playSound()
  await AliyunPlayer.seekToTime(20)
  lastMedium().fail()
  await AliyunPlayer.start()
  await settle()

  expect(lastMedium().paused).toBe(false)
  expect(lastMedium().currentTime).toBeGreaterThanOrEqual(20)
})

test('after a release no event reaches the owner', async () => {
  const owner = await playSound()
  await AliyunPlayer.release()
  phone.emit('playCompletion')
  await AliyunPlayer.prepare(credentialOf(10102))
  phone.emit('interruptionBegan')
  expect(owner.onCompletion).not.toHaveBeenCalled()
  expect(owner.onInterruptionBegan).not.toHaveBeenCalled()
})

test.each([0.49, 2.01])('the speed %s is refused', async (speed) => {
  await expect(AliyunPlayer.setPlaySpeed(speed)).rejects.toBe('speed 只能在0.5-2之间')
  expect(callsOf('RNAliyunPlayer.setPlaySpeed')).toEqual([])
})

test('only Android has a notice to hide', () => {
  AliyunPlayer.hideNotice()
  expect(callsOf('RNAliyunPlayer.hideNotice')).toHaveLength(os === 'android' ? 1 : 0)
})

test("a sound pauses the video, and its end does not finish the video's course", async () => {
  const videoOwner = await playVideo()
  const video = lastMedium()
  const soundOwner = await playSound()
  phone.emit('playCompletion')

  expect(video.paused).toBe(true)
  expect(videoOwner.onInterrupted).toHaveBeenCalledTimes(1)
  expect(soundOwner.onCompletion).toHaveBeenCalledTimes(1)
  expect(videoOwner.onCompletion).not.toHaveBeenCalled()
})

test.each([
  ['while it plays', 'readyToPlay', 1],
  ['while it buffers', 'loading', 0],
] as const)('a video that the system pauses %s tells its owner once it could play on', async (_, status, times) => {
  jest.useFakeTimers()
  const { onInterrupted } = await playVideo()
  lastMedium().setStatus(status)
  lastMedium().pause()
  await jest.advanceTimersByTimeAsync(2000)
  expect(onInterrupted).toHaveBeenCalledTimes(times)

  lastMedium().setStatus('readyToPlay')
  await jest.advanceTimersByTimeAsync(2000)
  expect(onInterrupted).toHaveBeenCalledTimes(1)
})

test('a video that the system has paused is paused by its owner too', async () => {
  jest.useFakeTimers()
  const { video } = await playVideo()
  lastMedium().pause()
  await jest.advanceTimersByTimeAsync(2000)
  const pause = jest.spyOn(lastMedium(), 'pause')
  // The system plays on what it has paused, unless the app pauses it too.
  video.current?.pause()
  expect(pause).toHaveBeenCalled()
})

test('a change of quality keeps the position', async () => {
  const { video } = await playVideo()
  const first = lastMedium()
  video.current?.seekToTime(25)
  act(() => video.current?.setPlayQuality(3))
  await settle()

  expect(lastMedium()).not.toBe(first)
  expect(lastMedium().paused).toBe(false)
  expect(lastMedium().currentTime).toBeGreaterThanOrEqual(25)
})
