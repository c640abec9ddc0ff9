/*
 * Runs a video outside React: startPlay asks for a credential, prepares the view with it and
 * seeks; handlePrepared then brings the duration and starts the timers, which move the position
 * and send reports. State goes out through onChange as a new object on each change. A duration of
 * 0 means not loaded, and both resume and report rest on it. Pause, completion and error stop the
 * timers.
 */
import { EOrderType, getPlayAuth } from '@/api/playAuth'
import type { PlayStatus } from '@/features/courses/playReports'
import { PlayTimers } from '@/features/courses/PlayTimers'
import { Toast } from '@/overlays/Toast'
import { emitVodState, EVodSceneType, EVodState } from '@/platform/player/bus'
import type { VideoHandle } from '@/platform/player/videoViews'
import { ECourseType } from '@/slices/courseKinds'
import { Actions } from '@/store/actions'
import { getStore } from '@/store/store'

interface MicroPlaybackState {
  /** Playback is wanted: it may still be loading. */
  readonly isPlay: boolean
  /** In whole seconds. The duration is 0 until the video has loaded. */
  readonly position: number
  readonly duration: number
}

export const NOT_STARTED: MicroPlaybackState = { isPlay: false, position: 0, duration: 0 }

/** How the reports name a micro course's only video. */
export const microPlay = (courseId: number) => ({ courseId, lessonId: 0, courseType: ECourseType.micro })

/** Plays the video of a micro course in a view, and reports the progress. */
export class MicroPlayback {
  /**
   * Null while no view is attached; the calls on it are then skipped.
   */
  private video: VideoHandle | null = null
  private state = NOT_STARTED
  private reportedPosition = 0
  private credentialRequest?: Promise<unknown>
  private readonly timers = new PlayTimers({
    getPosition: () => this.video?.getCurrentPosition(),
    onPosition: (position) => this.setState({ position }),
    onReportDue: () => this.report('POLLING'),
  })

  constructor(
    private readonly courseId: number,
    private readonly onChange: (state: MicroPlaybackState) => void,
  ) {}

  setView(video: VideoHandle | null) {
    this.video = video
  }

  /** Loads the video with a new credential. */
  async startPlay(position = 0) {
    emitVodState(EVodSceneType.video, EVodState.start)
    this.setState({ isPlay: true, position, duration: 0 })
    // The newest request is the valid one. Pause clears the field, so an answer that comes later
    // finds no match.
    const request = (this.credentialRequest = getPlayAuth(EOrderType.courseMicro, this.courseId))
    const credential = await request
    // A pause or another start has overtaken the request.
    if (this.credentialRequest !== request) return
    if (!credential) return this.stopRunning()

    this.video?.prepare({ vid: credential.vid, playAuth: credential.playAuth })
    if (position > 0) this.video?.seekToTime(position)
  }

  resume() {
    const { position, duration } = this.state
    // Not loaded yet, or given up after an error. After an error at 42 the position is kept, so
    // loading starts again from 42.
    if (duration === 0) return void this.startPlay(position)
    emitVodState(EVodSceneType.video, EVodState.start)
    this.setState({ isPlay: true })
    this.video?.start()
    this.timers.start()
  }

  /**
   * An arrow field, like the handlers that are passed on as bare functions, so that it keeps its
   * instance.
   */
  pause = () => {
    this.credentialRequest = undefined
    this.stopRunning()
    this.report('PAUSE')
    this.video?.pause()
  }

  seek = (position: number) => {
    this.setState({ position })
    this.video?.seekToTime(position)
  }

  handlePrepared = ({ duration }: { duration: number }) => {
    this.setState({ duration: Math.floor(duration) })
    this.timers.start()
  }

  handleCompletion() {
    this.stopRunning()
    if (this.state.position > 0) this.setState({ position: this.state.duration })
    // Lets the end go out even if its second has been sent: after a POLLING at 60, an END at 60
    // would otherwise be dropped as a repeat.
    this.reportedPosition = 0
    this.report('END')
  }

  handleError = ({ msg }: { msg: string }) => {
    Toast.show({ message: msg })
    this.stopRunning()
    this.setState({ duration: 0 })
  }

  private setState(change: Partial<MicroPlaybackState>) {
    this.state = { ...this.state, ...change }
    this.onChange(this.state)
  }

  private stopRunning() {
    this.setState({ isPlay: false })
    this.timers.stop()
  }

  /** A position is reported once, whatever the status. */
  private report(playStatus: PlayStatus) {
    // Before loading, the duration of 0 makes this 0, so a pause at a start position of 37 sends
    // nothing. With a duration of 60, a position of 61 is sent as 60.
    const currentPlaySeconds = Math.min(this.state.position, this.state.duration)
    if (currentPlaySeconds <= 0 || currentPlaySeconds === this.reportedPosition) return
    // Noted before the ownership test, so a position held back there isn't tried again.
    this.reportedPosition = currentPlaySeconds
    if (!this.timers.isOwnProgress()) return
    const progress = { ...microPlay(this.courseId), playStatus, currentPlaySeconds }
    getStore()?.dispatch(Actions.course.reportPlayProgress(progress))
  }
}
