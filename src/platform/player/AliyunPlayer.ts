import { os } from '@/platform/device'
import type { Subscription } from '@/platform/listeners'
import { getMediaAddress, type Credential } from './mediaHost'
import { Playback } from './Playback'
import { soundSource } from './sound'
import { onSimulatedEvents, recordCommand } from './standIn'

/** What the lock screen and the notification show. Times are in seconds. */
interface AudioData {
  title?: string
  subTitle?: string
  /** The lecturer. */
  name?: string
  bgPic?: string
  lastPlayTime?: number
  totalTime?: number
}

export interface AudioCallbacks {
  onPrepared?(event: { duration: number }): void
  onStart?(): void
  onCompletion?(): void
  onStop?(): void
  /** `msg` is for the user. */
  onError?(event: { msg: string }): void
  /** It has been resumed or paused from the lock screen or a headset, or by the system for a call. */
  onBgPlay?(event: { wasInterrupted?: boolean }): void
  onBgPause?(): void
  /** It has been paused because another of the app's players started. */
  onInterruptionBegan?(): void
  /** About once a second while it plays, also in the background, where Android runs no script timers. */
  onProgress?(): void
  /** For another try after an error: by then, the credential of `prepare` may have expired. */
  renewCredential?(): Promise<Credential | null>
  // expo-audio does not report these five yet. Only the preview's `phone.emit` sends them.
  onBgTogglePlayPause?(): void
  onBgNextTrack?(): void
  onBgPreviousTrack?(): void
  onBgSeekToTime?(event: { currentTime?: number }): void
  onBgNoticeClose?(): void
}

const callbackOfEvent = {
  playPrepared: 'onPrepared',
  playStart: 'onStart',
  playCompletion: 'onCompletion',
  playStop: 'onStop',
  playError: 'onError',
  bgPlay: 'onBgPlay',
  bgPause: 'onBgPause',
  bgTogglePlayPause: 'onBgTogglePlayPause',
  bgNextTrack: 'onBgNextTrack',
  bgPreviousTrack: 'onBgPreviousTrack',
  bgSeekToTime: 'onBgSeekToTime',
  bgNoticeClose: 'onBgNoticeClose',
  interruptionBegan: 'onInterruptionBegan',
} as const satisfies Record<string, keyof AudioCallbacks>

const callbacks: AudioCallbacks & {
  /** Called at the start of every `prepare`: another owner takes the player. `release` leaves it set. */
  onLoadEndListener?(event: { status: 'OK' }): void
} = {}

const playback = new Playback({
  onPrepared: (event) => callbacks.onPrepared?.(event),
  onStart: () => callbacks.onStart?.(),
  onCompletion: () => callbacks.onCompletion?.(),
  onError: (event) => callbacks.onError?.(event),
  onRemotePause: () => callbacks.onBgPause?.(),
  onRemoteResume: (event) => callbacks.onBgPlay?.(event),
  onInterrupted: () => callbacks.onInterruptionBegan?.(),
  onProgress: () => callbacks.onProgress?.(),
})

const simulatedEvents = Object.fromEntries(
  Object.entries(callbackOfEvent).map(([event, name]) => [event, (payload: never) => callbacks[name]?.(payload)]),
)
let simulation: Subscription | undefined

/** A command takes effect at once, so commands that are not awaited keep their order. */
function command<Args extends unknown[], Result>(name: string, run: (...args: Args) => Result) {
  return async (...args: Args) => {
    recordCommand(`RNAliyunPlayer.${name}`, ...args)
    return run(...args)
  }
}

/** The notification and the lock screen's controls come and go with the sound, so these have nothing left to do. */
const noticeCommand = (name: string) => () => {
  if (os === 'android') recordCommand(`RNAliyunPlayer.${name}`)
}

const setSpeed = command('setPlaySpeed', (speed: number) => playback.setSpeed(speed))

/**
 * The app's one player for sounds that need a credential: audio lessons and paid answers. Whoever has set its
 * callbacks last gets its events, none of which comes before the promise of `prepare` has been fulfilled.
 *
 *     emitVodState(EVodSceneType.interest, EVodState.start) // closes the floating players
 *     await AliyunPlayer.prepare({ vid, playAuth })         // it starts by itself
 *     Object.assign(AliyunPlayer, { onLoadEndListener, onPrepared, onStart, onCompletion, onError })
 *
 * `stop` and `release` end whatever is playing, so call them only while the player is yours.
 */
export const AliyunPlayer = Object.assign(callbacks, {
  prepare: command('prepare', ({ audioData, ...credential }: Credential & { audioData?: AudioData }) => {
    callbacks.onLoadEndListener?.({ status: 'OK' })
    simulation = onSimulatedEvents(simulatedEvents)
    const lockScreen = audioData && {
      title: audioData.title,
      artist: audioData.name,
      albumTitle: audioData.subTitle,
      artworkUrl: audioData.bgPic || undefined,
    }
    let isFirstTry = true
    async function getAddress() {
      const current = isFirstTry || !callbacks.renewCredential ? credential : await callbacks.renewCredential()
      isFirstTry = false
      if (!current) throw new Error(`No new credential for ${credential.vid}`)
      return getMediaAddress(current)
    }
    playback.load(soundSource(getAddress, lockScreen))
  }),
  /** Resumes. After the end it plays from the beginning, and after an error it tries again. */
  start: command('start', () => playback.start()),
  replay: command('replay', () => {
    playback.seek(0)
    playback.start()
  }),
  pause: command('pause', () => playback.pause()),
  stop: command('stop', () => {
    if (playback.getStatus() === 'idle') return
    playback.stop()
    callbacks.onStop?.()
  }),
  /** Ends the sound, but leaves the lock screen's controls to the next one, which a series needs in the background. */
  reset: command('reset', () => playback.reset()),
  /** Also forgets the callbacks and the speed. */
  release: command('releasePlayer', () => {
    simulation?.remove()
    for (const name of Object.values(callbackOfEvent)) callbacks[name] = undefined
    callbacks.onProgress = callbacks.renewCredential = undefined
    playback.stop()
    playback.setSpeed(1)
  }),
  getPlayStatus: command('getPlayStatus', () => playback.getStatus()),
  seekToTime: command('seekToTime', (position: number) => playback.seek(position)),
  setPlaySpeed: (speed: number) =>
    speed >= 0.5 && speed <= 2 ? setSpeed(speed) : Promise.reject<void>('speed 只能在0.5-2之间'),
  getDuration: command('getDuration', playback.getDuration),
  getCurrentPosition: command('getCurrentPosition', playback.getPosition),
  hideNotice: noticeCommand('hideNotice'),
  showLockScreen: noticeCommand('showLockScreen'),
  hideLockScreen: noticeCommand('hideLockScreen'),
})
