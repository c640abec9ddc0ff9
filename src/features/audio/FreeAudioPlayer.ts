import { clamp } from '@/components/clamp'
import type { LayerHandle } from '@/overlays/FixedComponent'
import { Loading } from '@/overlays/Loading'
import { Toast } from '@/overlays/Toast'
import { os } from '@/platform/device'
import { onAppStateChange } from '@/platform/lifecycle'
import { createListeners } from '@/platform/listeners'
import { emitVodState, EPlayerState, EVodSceneType, EVodState, type PlayerState } from '@/platform/player/bus'
import { Playback } from '@/platform/player/Playback'
import { soundSource } from '@/platform/player/sound'

const SPEEDS = [1, 1.25, 1.5, 2]
const SKIP_SECONDS = 10
const MAX_LOADING_MS = 20_000
/** An app that is inactive for longer has been interrupted. One that is being left reaches the background sooner. */
const INTERRUPTION_MS = 1000

export interface FreeAudioRequest {
  /** Names the audio: "morningPaper_12". */
  pid: string
  mediaUri: string
  title?: string
  contentImgUri: string
  onShareClick(): unknown
  /** A tap on the title or the picture of the full player. */
  onImgClick(): void
}

export interface PlayStatus {
  /** Of the audio that has loaded last; empty before the first. */
  readonly pid: string
  readonly isPlaying: boolean
}

export interface FreeAudioState {
  readonly audioData?: FreeAudioRequest
  readonly playerState: PlayerState
  /** In whole seconds, as is `position`. */
  readonly duration: number
  readonly position: number
  readonly speed: number
  readonly isPlayerFull: boolean
  readonly isClosed: boolean
}

/** Plays the audio of the daily pages, and holds what its two views show. `FreeAudioPlayerManager` owns it. */
export class FreeAudioPlayer {
  private state: FreeAudioState = {
    playerState: EPlayerState.loading,
    duration: 0,
    position: 0,
    speed: 1,
    isPlayerFull: false,
    isClosed: false,
  }
  private pid = ''
  private readonly changes = createListeners()
  private loadingOverlay?: LayerHandle
  private loadingTimer?: ReturnType<typeof setTimeout>
  private positionTimer?: ReturnType<typeof setInterval>

  private appState = 'active'
  private pauseTimer?: ReturnType<typeof setTimeout>
  private isPausedBySystem = false
  private readonly appStateChanges = os === 'ios' ? onAppStateChange((next) => this.followAppState(next)) : undefined

  private readonly playback = new Playback({
    onPrepared: ({ duration }) => this.handlePrepared(duration),
    onCompletion: () => this.setPlayerState(EPlayerState.completed),
    onError: ({ msg, isRefused }) => {
      if (isRefused) Toast.show({ message: msg })
      this.handleStopped()
    },
    onInterrupted: () => this.handleStopped(),
    onRemotePause: () => this.handleStopped(),
    // After a call, iOS resumes it at the normal speed. A start sets the chosen one.
    onRemoteResume: () => this.resume(),
  })

  constructor(private readonly onPlayStatusChange: (status: PlayStatus) => void) {}

  getState = () => this.state

  subscribe = (listener: () => void) => this.changes.add(listener).remove

  getPlayStatus = (): PlayStatus => ({ pid: this.pid, isPlaying: this.isPlaying() })

  /** A request for the audio that is loaded pauses or resumes it. */
  play(request: FreeAudioRequest) {
    this.setState({ audioData: request })
    if (request.pid === this.pid) this.toggle()
    else this.load()
  }

  /** While no audio is loaded, as after a failure, it loads the requested one again. */
  toggle = () => {
    if (!this.isLoaded()) this.load()
    else if (this.isPlaying()) this.pause()
    else this.resume()
  }

  seek = (position: number) => {
    if (!this.isLoaded()) return
    this.playback.seek(position)
    this.setState({ position })
  }

  skipBack = () => this.skip(-SKIP_SECONDS)

  skipForward = () => this.skip(SKIP_SECONDS)

  nextSpeed = () => {
    const speed = SPEEDS[SPEEDS.indexOf(this.state.speed) + 1] ?? 1
    this.playback.setSpeed(speed)
    this.setState({ speed })
  }

  showFullPlayer = () => this.setState({ isPlayerFull: !this.state.isClosed })

  hideFullPlayer = () => this.setState({ isPlayerFull: false })

  /** For good: the next request needs a new player. */
  close = () => {
    if (this.state.isClosed) return
    this.appStateChanges?.remove()
    clearTimeout(this.pauseTimer)
    this.setState({ isClosed: true, isPlayerFull: false })
    this.reset()
    this.playback.stop()
  }

  private isLoaded = () => this.state.playerState !== EPlayerState.loading

  private isPlaying = () => this.state.playerState === EPlayerState.started

  private load() {
    const { audioData, isClosed } = this.state
    if (!audioData || isClosed) return
    emitVodState(EVodSceneType.freeAudio, EVodState.start)
    this.reset()
    this.loadingOverlay = Loading.show()
    this.loadingTimer = setTimeout(() => this.hideLoading(), MAX_LOADING_MS)
    const { mediaUri, title, contentImgUri } = audioData
    this.playback.load(soundSource(() => mediaUri, { title, artworkUrl: contentImgUri }))
  }

  private reset() {
    this.hideLoading()
    this.playback.reset()
    this.setState({ duration: 0 })
    this.setPlayerState(EPlayerState.loading)
  }

  private hideLoading() {
    clearTimeout(this.loadingTimer)
    Loading.hide(this.loadingOverlay)
  }

  private pause() {
    this.playback.pause()
    this.setPlayerState(EPlayerState.paused)
  }

  private resume() {
    this.playback.start()
    this.setPlayerState(EPlayerState.started)
  }

  private skip(seconds: number) {
    if (this.isPlaying()) this.seek(clamp(this.state.position + seconds, 0, this.state.duration))
  }

  private handlePrepared(duration: number) {
    this.hideLoading()
    this.pid = this.state.audioData?.pid ?? ''
    this.setState({ duration: Math.floor(duration) })
    this.setPlayerState(EPlayerState.started)
  }

  /** The sound has stopped, or will not come, without a press in the app. */
  private handleStopped() {
    this.hideLoading()
    if (this.isPlaying()) this.setPlayerState(EPlayerState.paused)
  }

  /** On iOS a call or the control centre pauses the audio until the app is active again. Leaving the app does not. */
  private followAppState(next: string) {
    const previous = this.appState
    this.appState = next
    clearTimeout(this.pauseTimer)
    if (previous === 'inactive' && next === 'active' && this.isPausedBySystem) this.resume()
    if (previous !== 'active' || next !== 'inactive' || !this.isPlaying()) return

    this.pauseTimer = setTimeout(() => {
      if (!this.isPlaying()) return
      this.pause()
      this.isPausedBySystem = true
    }, INTERRUPTION_MS)
  }

  private setPlayerState(playerState: PlayerState) {
    const readPosition = () => this.setState({ position: Math.floor(this.playback.getPosition()) })
    this.isPausedBySystem = false
    this.setState({ playerState })
    readPosition()
    clearInterval(this.positionTimer)
    if (this.isPlaying()) this.positionTimer = setInterval(readPosition, 1000)
    this.onPlayStatusChange(this.getPlayStatus())
  }

  private setState(change: Partial<FreeAudioState>) {
    this.state = { ...this.state, ...change }
    this.changes.emit()
  }
}
