// Stands for expo-audio and expo-video. A medium loads at once, is a minute long, and its position follows the clock.
// It ends only when the test says so: `lastMedium().finish()`, or `phone.emit('playCompletion')`.
import { View } from 'react-native'
import { isAppActive } from '@/platform/lifecycle'

const DURATION = 60

type Listener = (event: object) => void

interface Address {
  uri: string
}

/** The player of each sound or video so far. */
const opened: FakeMedium[] = []

/** The player of the sound or video that was opened last. */
export function lastMedium() {
  const latest = opened.at(-1)
  if (!latest) throw new Error('No medium has been opened')
  return latest
}

/** The system lets no app play, as during a phone call on iOS. */
let isPlaybackRefused = false
export const refusePlayback = (isRefused: boolean) => void (isPlaybackRefused = isRefused)

let isSessionActive = false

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

  protected load({ uri }: Address) {
    opened.push(this)
    Object.assign(this, { uri, position: 0, duration: 0, isLoaded: false })
    queueMicrotask(() => {
      Object.assign(this, { duration: DURATION, isLoaded: true })
      this.report({}, 'statusChange', { status: 'readyToPlay' })
    })
  }

  private setPlayingSince(time: number | undefined) {
    this.position = this.currentTime
    this.playingSince = time
    queueMicrotask(() => this.report({}, 'playingChange'))
  }

  private report(soundStatus: object, videoEvent = '', videoPayload = {}) {
    this.listeners.get('playbackStatusUpdate')?.({ isLoaded: this.isLoaded, ...soundStatus })
    this.listeners.get(videoEvent)?.(videoPayload)
  }
}

/**
 * In the background, iOS activates no audio session, and Android starts no service for the lock screen's controls.
 * A player whose options do not keep the session active gives it up with each pause.
 */
class FakeSound extends FakeMedium {
  constructor(
    source: Address | null,
    private readonly options: { keepAudioSessionActive?: boolean },
  ) {
    super()
    if (source) this.load(source)
  }

  play() {
    if (isPlaybackRefused || !(isSessionActive || isAppActive())) throw new Error('Session activation failed')
    isSessionActive = true
    super.play()
  }

  pause() {
    super.pause()
    this.giveUpSession()
  }

  finish() {
    super.finish()
    this.giveUpSession()
  }

  replace = (source: Address) => this.load(source)
  seekTo = (position: number) => void (this.currentTime = position)
  setPlaybackRate = (rate: number) => void (this.playbackRate = rate)
  remove = () => {}

  setActiveForLockScreen = (_: boolean, metadata: object) => {
    if (!isAppActive()) throw new Error('Not allowed to start service')
    this.lockScreen = metadata
  }

  updateLockScreenMetadata = (metadata: object) => {
    if (this.lockScreen) this.lockScreen = metadata
  }

  clearLockScreenControls = () => void (this.lockScreen = undefined)

  private giveUpSession() {
    if (!this.options.keepAudioSessionActive) isSessionActive = false
  }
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

export const expoAudio = {
  createAudioPlayer: (source: Address | null, options = {}) => new FakeSound(source, options),
  setAudioModeAsync: async () => {},
  setIsAudioActiveAsync: async (isActive: boolean) => void (isSessionActive = isActive),
}

export const expoVideo = {
  createVideoPlayer: (source: Address) => new FakeVideo(source),
  VideoView: () => <View testID="video" />,
}
