// Stands for expo-audio and expo-video. A medium loads at once, is a minute long, and its position follows the clock.
// It ends only when the test says so: `lastMedium().finish()`, or `phone.emit('playCompletion')`.
import { View } from 'react-native'

const DURATION = 60

type Listener = (event: object) => void

let latest: FakeMedium | undefined

/** The sound or video that was opened last. */
export function lastMedium() {
  if (!latest) throw new Error('No medium has been opened')
  return latest
}

class FakeMedium {
  readonly duration = DURATION
  playbackRate = 1
  isReleased = false
  lockScreen?: object
  private listeners = new Map<string, Listener>()
  private position = 0
  private playingSince?: number

  constructor(readonly uri: string) {
    queueMicrotask(() => this.report({ isLoaded: true }, 'statusChange', { status: 'readyToPlay' }))
  }

  get paused() {
    return this.playingSince === undefined
  }

  get currentTime() {
    const played = (Date.now() - (this.playingSince ?? Date.now())) / 1000
    return Math.min(this.position + played * this.playbackRate, DURATION)
  }

  set currentTime(position: number) {
    this.position = position
    if (!this.paused) this.playingSince = Date.now()
  }

  /** Called by a test, these two are the buttons of the lock screen. */
  play = () => this.setPlayingSince(Date.now())
  pause = () => this.setPlayingSince(undefined)

  finish() {
    this.currentTime = DURATION
    this.report({ didJustFinish: true }, 'playToEnd')
  }

  fail = () => this.report({ error: 'Source error' }, 'statusChange', { status: 'error' })

  seekTo = (position: number) => void (this.currentTime = position)
  setPlaybackRate = (rate: number) => void (this.playbackRate = rate)
  setActiveForLockScreen = (_: boolean, metadata: object) => void (this.lockScreen = metadata)
  clearLockScreenControls = () => void (this.lockScreen = undefined)
  remove = () => {}
  release = () => void (this.isReleased = true)

  addListener(event: string, listener: Listener) {
    this.listeners.set(event, listener)
    return { remove: () => this.listeners.delete(event) }
  }

  private setPlayingSince(time: number | undefined) {
    this.position = this.currentTime
    this.playingSince = time
    queueMicrotask(() => this.report({}))
  }

  private report(soundStatus: object, videoEvent = '', videoPayload = {}) {
    this.listeners.get('playbackStatusUpdate')?.(soundStatus)
    this.listeners.get(videoEvent)?.(videoPayload)
  }
}

const open = ({ uri }: { uri: string }) => (latest = new FakeMedium(uri))

export const expoAudio = { createAudioPlayer: open, setAudioModeAsync: async () => {} }
export const expoVideo = { createVideoPlayer: open, VideoView: () => <View testID="video" /> }
