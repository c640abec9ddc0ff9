import { EOrderType, getPlayAuth } from '@/api/playAuth'
import { Toast } from '@/overlays/Toast'
import { keepAwake } from '@/platform/keepAwake'
import { emitVodEvent, EVodEventType, EVodSceneType, EVodState } from '@/platform/player/bus'
import type { Credential } from '@/platform/player/mediaHost'
import type { VideoHandle } from '@/platform/player/videoViews'
import type { StoredLesson } from '@/slices/course'
import { getResumePosition } from './lessons'
import { reportLessonPlayed, reportLessonProgress, type PlayStatus } from './playReports'
import { PlayTimers } from './PlayTimers'

interface LessonPlaybackState {
  /** Playback is wanted: it may still be loading. */
  readonly isPlay: boolean
  /** It has loaded, and plays. */
  readonly isRunning: boolean
  /** In whole seconds. */
  readonly position: number
}

export const NOT_STARTED: LessonPlaybackState = { isPlay: false, isRunning: false, position: 0 }

/** Resolves to nothing when the lesson may not be played. */
type GetCredential = (lessonId: number) => Promise<Credential | null | undefined>

/** Plays the video lessons of a course in a view, counts the plays and reports the progress. */
export class LessonPlayback {
  private video: VideoHandle | null = null
  private state = NOT_STARTED
  private lesson: StoredLesson = {}
  /** The view holds the lesson's video, so playing on needs no new credential. */
  private canResume = false
  private credentialRequest?: Promise<unknown>
  /** What the last `prepare` resolves to. */
  private preparation = Promise.resolve(true)
  /** The position has changed since the last "PAUSE" or "END". */
  private hasUnreportedProgress = false
  private readonly timers = new PlayTimers({
    getPosition: () => this.video?.getCurrentPosition(),
    onPosition: (position) => this.moveTo(position),
    onReportDue: () => this.report('POLLING'),
  })

  constructor(
    private readonly onChange: (state: LessonPlaybackState) => void,
    private readonly getCredential: GetCredential = (lessonId) => getPlayAuth(EOrderType.courseSeries, lessonId),
  ) {}

  setView(video: VideoHandle | null) {
    this.video = video
  }

  /**
   * Resolves to whether the view has been told to play. `startPosition` is for another lesson than the current one,
   * which goes on where it stands.
   */
  async play(lesson: StoredLesson, startPosition = getResumePosition(lesson)) {
    const isSameLesson = lesson.lessonId === this.lesson.lessonId
    if (isSameLesson && this.state.isPlay) return this.preparation
    this.pause()
    this.lesson = lesson
    emitVodEvent(EVodSceneType.video, EVodEventType.onPlay, { lessonId: lesson.lessonId, vodState: EVodState.start })

    if (isSameLesson && this.canResume) {
      this.setState({ isPlay: true })
      this.video?.start()
      this.startRunning()
      return true
    }
    this.setState({ isPlay: true, position: isSameLesson ? this.state.position : startPosition })
    return (this.preparation = this.prepare())
  }

  pause = () => {
    this.credentialRequest = undefined
    if (this.state.isPlay) {
      this.video?.pause()
      this.stopRunning()
    }
    if (this.hasUnreportedProgress) this.report('PAUSE')
    this.hasUnreportedProgress = false
  }

  seek = (position: number) => {
    this.moveTo(position)
    this.video?.seekToTime(position)
  }

  setSpeed = (speed: number) => this.video?.setSpeed(speed)

  setQuality = (level: number) => this.video?.setPlayQuality(level)

  handlePrepared = () => {
    reportLessonPlayed(this.lesson)
    this.startRunning()
  }

  handleCompletion() {
    this.stopRunning()
    this.canResume = false
    this.hasUnreportedProgress = false
    this.report('END')
    this.setState({ position: 0 })
  }

  handleError = ({ msg }: { msg: string }) => {
    Toast.show({ message: msg })
    this.stopRunning()
    this.canResume = false
  }

  private setState(change: Partial<LessonPlaybackState>) {
    this.state = { ...this.state, ...change }
    this.onChange(this.state)
  }

  private report(status: PlayStatus) {
    if (this.timers.isOwnProgress()) reportLessonProgress(this.lesson, status, this.state.position)
  }

  private moveTo(position: number) {
    this.hasUnreportedProgress = true
    this.setState({ position })
  }

  private async prepare() {
    this.canResume = false
    const { lessonId } = this.lesson
    const request = (this.credentialRequest = lessonId ? this.getCredential(lessonId) : undefined)
    const credential = await request
    // A pause or another lesson has overtaken the request.
    if (this.credentialRequest !== request) return false
    if (!credential) {
      this.stopRunning()
      return false
    }

    this.canResume = true
    this.video?.prepare({ vid: credential.vid, playAuth: credential.playAuth })
    if (this.state.position > 0) this.video?.seekToTime(this.state.position)
    return true
  }

  private startRunning() {
    this.hasUnreportedProgress = true
    this.setState({ isRunning: true })
    keepAwake(true)
    this.timers.start()
  }

  private stopRunning() {
    this.setState({ isPlay: false, isRunning: false })
    keepAwake(false)
    this.timers.stop()
  }
}
