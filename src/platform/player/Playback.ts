import { timeout } from '@/platform/timing'

/** One loaded sound or video. Times are in seconds. */
export interface Medium {
  play(): void
  pause(): void
  seek(position: number): void
  setSpeed(speed: number): void
  getPosition(): number
  getDuration(): number
  release(): void
  /** A released sound keeps its player for the next one. This frees it, and lets other apps' music go on. */
  free?(): void
}

export interface MediumEvents {
  onLoaded(): void
  onEnded(): void
  onFailed(): void
  /** The system lets no app play now, as during a phone call. Only sounds report it: a video is paused. */
  onRefused(): void
  /** Also for a change that was asked for. `wasInterrupted` when the system has paused it, as for a call. */
  onPlayingChange(isPlaying: boolean, wasInterrupted?: boolean): void
  /** About once a second while a sound plays, also in the background. */
  onProgress(): void
}

export interface Source {
  getAddress(): string | Promise<string>
  /** `former` is the playback's last medium, if its player has not been freed. */
  open(address: string, events: MediumEvents, former?: Medium): Medium
}

export interface PlaybackEvents {
  /** The medium has loaded. `onStart` follows at once; neither comes again after a pause. */
  onPrepared?(event: { duration: number }): void
  onStart?(): void
  onCompletion?(): void
  /** `msg` is for the user. When `isRefused`, the system lets no app play now, and the medium stays loaded. */
  onError?(event: { msg: string; isRefused?: boolean }): void
  /** About once a second while a sound plays. Android runs no script timers in the background, but this comes. */
  onProgress?(): void
  /** Paused or resumed from the lock screen or a headset, or by the system: then it `wasInterrupted`, as by a call. */
  onRemotePause?(): void
  onRemoteResume?(event: { wasInterrupted: boolean }): void
  /** Paused because another of the app's players has started. */
  onInterrupted?(): void
}

const FAILURE_TEXT = '播放失败，请检查网络后重试'
/** A position this near the end counts as the end. */
const END_RANGE = 1

/** The playback that has started last. Only one is heard at a time. */
let audible: Playback | undefined

/** Resolves when none of the app's players plays or is about to, after a second at the earliest. */
export async function whenQuiet() {
  do await timeout(1000)
  while (audible?.getStatus() === 'playing')
}

/**
 * Plays one medium after another, and takes commands at any time: those that come while the medium loads are carried
 * out when it is there. Of two quick loads the last one plays. Every player of the app stands on this. To play by
 * address:
 *
 *     const playback = new Playback({ onPrepared, onCompletion, onError, onRemotePause, onInterrupted })
 *     playback.load(soundSource(() => mediaUri, { title, artworkUrl }))
 */
export class Playback {
  private source?: Source
  private medium?: Medium
  /** The last medium, already released. */
  private former?: Medium
  /** Stands for the current load: what an earlier one still reports is dropped. */
  private attempt?: object
  private isLoaded = false
  private hasStarted = false
  private isPlaying = false
  private startPosition = 0
  private speed = 1

  constructor(private readonly events: PlaybackEvents) {}

  /** Plays the source as soon as it has loaded, at the speed set so far. */
  load(source: Source) {
    this.reset()
    this.source = source
    this.start()
  }

  /** Goes on at the same position from another source of the same medium. */
  replaceSource(source: Source) {
    if (!this.source) return
    this.source = source
    this.unload()
    if (this.isPlaying) this.open(source)
  }

  /** Resumes. After the end it plays from the beginning, and after an error it loads the medium again. */
  start() {
    if (!this.source) return
    this.setPlaying(true)
    if (!this.attempt) this.open(this.source)
    else if (this.isLoaded) this.play()
  }

  pause() {
    // A sound that the system has paused for a call would not play on after it.
    if (!this.isPlaying && this.medium?.free) return
    this.isPlaying = false
    if (this.isLoaded) this.medium?.pause()
  }

  /** Ends the playback and frees its player. */
  stop() {
    this.reset()
    this.free()
  }

  /**
   * Ends the playback before another `load`. A sound keeps its player until then: in the background, iOS lets no new
   * one play, and Android takes none onto the lock screen.
   */
  reset() {
    this.unload()
    this.source = undefined
    this.isPlaying = false
    this.hasStarted = false
    this.startPosition = 0
  }

  seek(position: number) {
    if (this.isLoaded) this.medium?.seek(position)
    else this.startPosition = position
  }

  setSpeed(speed: number) {
    this.speed = speed
    if (this.isLoaded && this.isPlaying) this.medium?.setSpeed(speed)
  }

  getPosition = () => (this.medium && this.isLoaded ? this.medium.getPosition() : this.startPosition)

  getDuration = () => (this.medium && this.isLoaded ? this.medium.getDuration() : 0)

  getStatus() {
    if (!this.source) return 'idle'
    return this.isPlaying ? 'playing' : 'paused'
  }

  private async open(source: Source) {
    const attempt = (this.attempt = {})
    const isCurrent = () => this.attempt === attempt
    try {
      const address = await source.getAddress()
      if (!isCurrent()) return
      const events: MediumEvents = {
        onLoaded: () => isCurrent() && this.handleLoaded(),
        onEnded: () => isCurrent() && this.handleEnded(),
        onFailed: () => isCurrent() && this.handleFailed(),
        onRefused: () => isCurrent() && this.handleRefused(),
        onPlayingChange: (...change) => isCurrent() && this.handlePlayingChange(...change),
        onProgress: () => isCurrent() && this.events.onProgress?.(),
      }
      this.medium = source.open(address, events, this.former)
      this.former = undefined
    } catch {
      if (isCurrent()) this.handleFailed()
    }
  }

  private unload() {
    this.startPosition = this.getPosition()
    this.medium?.release()
    this.former = this.medium ?? this.former
    this.medium = undefined
    this.attempt = undefined
    this.isLoaded = false
  }

  private free() {
    this.former?.free?.()
    this.former = undefined
  }

  private setPlaying(isPlaying: boolean) {
    this.isPlaying = isPlaying
    if (isPlaying) Playback.makeAudible(this)
  }

  private static makeAudible(playback: Playback) {
    const previous = audible
    audible = playback
    if (previous === playback || !previous?.isPlaying) return
    previous.pause()
    previous.events.onInterrupted?.()
  }

  private isAtEnd = (position: number) => this.getDuration() > 0 && position > this.getDuration() - END_RANGE

  private play() {
    if (this.isAtEnd(this.getPosition())) this.medium?.seek(0)
    // Only now: on iOS, a paused video that is given a speed starts to play.
    this.medium?.setSpeed(this.speed)
    this.medium?.play()
    if (this.hasStarted) return
    this.hasStarted = true
    this.events.onPrepared?.({ duration: this.getDuration() })
    // The owner may have stopped it in `onPrepared`.
    if (this.hasStarted) this.events.onStart?.()
  }

  private handleLoaded() {
    if (this.isLoaded) return
    this.isLoaded = true
    if (this.startPosition > 0 && !this.isAtEnd(this.startPosition)) this.medium?.seek(this.startPosition)
    if (this.isPlaying) this.play()
  }

  private handleEnded() {
    if (!this.isPlaying) return
    // Android's players would otherwise run on by themselves after a seek.
    this.pause()
    this.events.onCompletion?.()
    // The owner may have started it again, or something else. A video keeps its last picture.
    if (!this.isLoaded || this.isPlaying || !this.medium?.free) return
    this.unload()
    this.free()
    this.startPosition = 0
  }

  private handleFailed() {
    this.unload()
    this.free()
    this.isPlaying = false
    this.events.onError?.({ msg: FAILURE_TEXT })
  }

  private handleRefused() {
    if (!this.isPlaying) return
    // Android would start it by itself once the call has ended.
    this.pause()
    this.events.onError?.({ msg: FAILURE_TEXT, isRefused: true })
  }

  private handlePlayingChange(isPlaying: boolean, wasInterrupted = false) {
    if (isPlaying === this.isPlaying) return
    // The pause at the end is announced as the completion.
    if (!isPlaying && this.isAtEnd(this.getPosition())) return
    this.setPlaying(isPlaying)
    if (isPlaying) this.events.onRemoteResume?.({ wasInterrupted })
    else this.events.onRemotePause?.()
  }
}
