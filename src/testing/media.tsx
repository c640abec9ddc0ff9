// Stands for expo-audio and expo-video. A medium loads at once, is a minute long, and its position follows the clock.
// It ends only when the test says so: `lastMedium().finish()`, or `phone.emit('playCompletion')`.
import { View } from 'react-native'
import { os } from '@/platform/device'
import { isAppActive } from '@/platform/lifecycle'

const DURATION = 60

type Listener = (event: object) => void

interface Address {
  uri: string
}

/** The player of each sound or video so far. */
let opened: FakeMedium[] = []

/** The player of the sound or video that was opened last. */
export function lastMedium() {
  const latest = opened.at(-1)
  if (!latest) throw new Error('No medium has been opened')
  return latest
}

/** iOS's audio session, or Android's audio focus: the app has one for all its sounds, and other apps' music pauses. */
let isSessionActive = false
export const isOtherMusicPaused = () => isSessionActive

let isCallActive = false

/** The phone is being called: what plays is paused, and nothing can start. */
export function startCall() {
  isCallActive = true
  opened.forEach((medium) => medium.interrupt())
}

/** The system lets the sounds play on. */
export function endCall() {
  isCallActive = false
  opened.forEach((medium) => medium.endInterruption())
}

export function forgetMedia() {
  opened = []
  isSessionActive = isCallActive = false
}

class FakeMedium {
  uri = ''
  duration = 0
  playbackRate = 1
  isLoaded = false
  isReleased = false
  lockScreen?: object
  private listeners = new Map<string, Listener>()
  private position = 0
  private playingSince?: number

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

  /** Called by a test, these two are the buttons of the lock screen, or the system. */
  play() {
    this.setPlayingSince(Date.now())
  }

  pause() {
    this.setPlayingSince(undefined)
  }

  finish() {
    this.currentTime = DURATION
    this.report({ didJustFinish: true }, 'playToEnd')
  }

  fail = () => this.report({ error: 'Source error' }, 'statusChange', { status: 'error' })

  /** A video reports when it runs out of data, and when it can play on. */
  setStatus(status: 'loading' | 'readyToPlay') {
    Object.assign(this, { status })
    this.report({}, 'statusChange', { status })
  }

  /** What a sound reports every second while it plays. */
  tick = () => this.report({})

  release = () => void (this.isReleased = true)

  addListener(event: string, listener: Listener) {
    this.listeners.set(event, listener)
    return { remove: () => this.listeners.delete(event) }
  }

  interrupt() {
    if (!this.paused) this.setPlayingSince(undefined)
  }

  endInterruption() {}

  protected load({ uri }: Address) {
    opened.push(this)
    Object.assign(this, { uri, position: 0, duration: 0, isLoaded: false })
    queueMicrotask(() => {
      Object.assign(this, { duration: DURATION, isLoaded: true })
      this.report({}, 'statusChange', { status: 'readyToPlay' })
    })
  }

  protected setPlayingSince(time: number | undefined) {
    this.position = this.currentTime
    this.playingSince = time
    queueMicrotask(() => this.report({}, 'playingChange'))
  }

  protected report(soundStatus: object, videoEvent = '', videoPayload = {}) {
    this.listeners.get('playbackStatusUpdate')?.({ isLoaded: this.isLoaded, ...soundStatus })
    this.listeners.get(videoEvent)?.(videoPayload)
  }
}

/**
 * A sound that may not play stays paused, and reports nothing. In the background, iOS activates no audio session, and
 * Android starts no service for the lock screen's controls.
 */
class FakeSound extends FakeMedium {
  keepsSession = false
  private isInterrupted = false

  constructor(
    source: Address | null,
    private readonly options: { keepAudioSessionActive?: boolean },
  ) {
    super()
    if (source) this.load(source)
  }

  play() {
    // Android starts it after the call.
    if (isCallActive) this.isInterrupted = os === 'android'
    if (isCallActive || !(isSessionActive || isAppActive())) return
    isSessionActive = true
    this.keepsSession = Boolean(this.options.keepAudioSessionActive)
    super.play()
  }

  pause() {
    if (os === 'android') this.isInterrupted = false
    super.pause()
    endSessionIfUnused()
  }

  interrupt() {
    if (this.paused) return
    this.isInterrupted = true
    super.interrupt()
    if (os === 'android') this.report({ isInterrupted: true })
  }

  endInterruption() {
    if (!this.isInterrupted) return
    this.isInterrupted = false
    this.play()
    if (os === 'ios') this.report({ isInterrupted: true })
  }

  finish() {
    super.finish()
    endSessionIfUnused()
  }

  replace = (source: Address) => this.load(source)
  seekTo = (position: number) => void (this.currentTime = position)
  setPlaybackRate = (rate: number) => void (this.playbackRate = rate)

  remove = () => {
    this.keepsSession = false
    endSessionIfUnused()
  }

  setActiveForLockScreen = (_: boolean, metadata: object) => {
    if (!isAppActive()) throw new Error('Not allowed to start service')
    this.lockScreen = metadata
  }

  updateLockScreenMetadata = (metadata: object) => {
    if (this.lockScreen) this.lockScreen = metadata
  }

  clearLockScreenControls = () => void (this.lockScreen = undefined)
}

class FakeVideo extends FakeMedium {
  status = 'readyToPlay'

  constructor(source: Address) {
    super()
    this.load(source)
  }

  get playing() {
    return !this.paused
  }
}

/** expo-audio ends the session without regard to videos, which stop with it on iOS. */
function endSessionIfUnused() {
  setTimeout(() => {
    const isInUse = opened.some((medium) => medium instanceof FakeSound && (medium.keepsSession || !medium.paused))
    if (isInUse) return
    isSessionActive = false
    if (os === 'ios') opened.forEach((medium) => medium instanceof FakeVideo && medium.interrupt())
  }, 100)
}

export const expoAudio = {
  createAudioPlayer: (source: Address | null, options = {}) => new FakeSound(source, options),
  setAudioModeAsync: async () => {},
}

export const expoVideo = {
  createVideoPlayer: (source: Address) => new FakeVideo(source),
  VideoView: () => <View testID="video" />,
}
