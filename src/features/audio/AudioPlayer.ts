/*
 * Keeps the state of one floating player and drives the shared `AliyunPlayer` to match it. A
 * request for a new lesson pauses and reports the old one, fetches a credential and prepares the
 * audio; the callbacks then turn the player's events into state. A change replaces the state
 * object and tells the views, and a change of play state also goes out as a notice. `PlayTimers`
 * supplies the position and says when a report is due. Closing is final, as nothing here sets
 * `isClosed` back.
 */
import { explainFailure, mustSignInAgain } from '@/api/endedSession'
import { EOrderType, getPlayAuth } from '@/api/playAuth'
import { clamp } from '@/components/clamp'
import {
  getCourseLessons,
  getNextAudioData,
  getPreAudioData,
  getResumePosition,
  type PlayList,
  type PlayListLesson,
} from '@/features/courses/lessons'
import { reportLessonPlayed, reportLessonProgress, type PlayStatus } from '@/features/courses/playReports'
import { PlayTimers } from '@/features/courses/PlayTimers'
import { Toast } from '@/overlays/Toast'
import { createListeners } from '@/platform/listeners'
import { AliyunPlayer, type AudioCallbacks } from '@/platform/player/AliyunPlayer'
import { emitVodState, EPlayerState, EVodSceneType, EVodState, type PlayerState } from '@/platform/player/bus'
import { getCurrenSrceen } from '@/store/currentScreen'
import { AuditionEndPopup } from './AuditionEndPopup'
import { tellSessionEnded } from './sessionEnd'

export interface AudioData extends PlayListLesson {
  /** Started from the home page: its end offers the whole course. */
  readonly fromHomePage?: boolean
}

export interface PlayRequest {
  audioData: AudioData
  /** The result of `getCourseLessons`. */
  courseLessons: PlayList
}

export interface PlayStateNotice {
  lessonId?: number
  isPlaying: boolean
  isClosed: boolean
  /** Missing when the player has closed. */
  playerState?: PlayerState
}

export type Speed = 1 | 1.25 | 1.5 | 2

/**
 * Each press goes one step on: 1, 1.25, 1.5, 2 and back to 1.
 */
const speedAfter: Record<Speed, Speed> = { 1: 1.25, 1.25: 1.5, 1.5: 2, 2: 1 }
const SKIP_SECONDS = 10

export interface AudioState extends Readonly<PlayRequest> {
  readonly isPlaying: boolean
  /** In whole seconds. */
  readonly duration: number
  /**
   * In seconds. It equals `duration` after the end, which `resume` takes as the sign to begin at 0
   * again.
   */
  readonly position: number
  readonly speed: Speed
  /** Whether the end of a lesson starts the next one. */
  readonly isSequencePlay: boolean
  readonly isFullPlayerShown: boolean
  readonly isClosed: boolean
}

/** Plays the audio lessons of a series, from its first lesson until it is closed. Screens use `AudioPlayerManager`. */
export class AudioPlayer {
  /**
   * There is no lesson id yet, so the first request counts as a change of lesson.
   */
  private state: AudioState = {
    audioData: {},
    courseLessons: [],
    isPlaying: false,
    duration: 0,
    position: 0,
    speed: 1,
    isSequencePlay: true,
    isFullPlayerShown: false,
    isClosed: false,
  }
  private readonly changes = createListeners()
  /** The lesson whose credential is being requested. Until it arrives, `AliyunPlayer` does not hold this lesson. */
  private pendingLesson?: AudioData
  private readonly timers = new PlayTimers({
    getPosition: AliyunPlayer.getCurrentPosition,
    onPosition: (position) => this.setState({ position }),
    onReportDue: () => this.report('POLLING'),
  })

  constructor(private readonly onNotice: (notice: PlayStateNotice) => void) {}

  /**
   * Gives the same object until `setState` replaces it, as `useSyncExternalStore` requires. So the
   * state must never be changed in place.
   */
  getState = () => this.state

  subscribe = (listener: () => void) => this.changes.add(listener).remove

  /** Plays another lesson, or resumes the current one. `isAutomatic` when nobody has asked for that lesson. */
  play({ audioData, courseLessons }: PlayRequest, isAutomatic = false) {
    emitVodState(EVodSceneType.audio, EVodState.start)
    // The id decides, not the object. A request for the current lesson does nothing while it
    // plays, or while its credential is awaited and there is nothing to resume yet.
    if (audioData.lessonId !== this.state.audioData.lessonId)
      this.changeLesson({ audioData, courseLessons }, isAutomatic)
    else if (!this.state.isPlaying && !this.pendingLesson) this.resume()
  }

  /** Pauses. */
  stop = () => {
    if (!this.state.isPlaying) return
    AliyunPlayer.pause()
    this.handlePaused()
  }

  audioController = () => (this.state.isPlaying ? this.stop() : this.play(this.state))

  close = () => {
    // Closing can come twice, for example from the notification and again when the layer is
    // removed. The second call must not send another notice or report.
    if (this.state.isClosed) return
    // A credential still on its way then finds that its lesson is no longer pending, and
    // `changeLesson` gives up.
    this.pendingLesson = undefined
    AliyunPlayer.stop()
    AliyunPlayer.release()
    AliyunPlayer.hideNotice()
    this.setState({ isClosed: true, isPlaying: false, isFullPlayerShown: false })
    this.onNotice({ lessonId: this.state.audioData.lessonId, isPlaying: false, isClosed: true })
    this.timers.stop()
    this.report('PAUSE')
  }

  progressBack = () => this.skip(-SKIP_SECONDS)

  progressForward = () => this.skip(SKIP_SECONDS)

  onSlidingComplete = (position: number) => {
    // The state moves at once, so the views need not wait for the next reading.
    this.setState({ position })
    AliyunPlayer.seekToTime(position)
  }

  selectSpeed = () => {
    // Takes effect at once, so the call below already sends the new speed: after 1.5 it sends 2.
    this.setState({ speed: speedAfter[this.state.speed] })
    AliyunPlayer.setPlaySpeed(this.state.speed)
  }

  sequencePlay = () => {
    const isSequencePlay = !this.state.isSequencePlay
    Toast.show({ message: isSequencePlay ? '已切换到顺序播放' : '已切换到单节播放' })
    this.setState({ isSequencePlay })
  }

  showFullPlayer = () => this.setState({ isFullPlayerShown: true })

  hideFullPlayer = () => this.setState({ isFullPlayerShown: false })

  private setState(change: Partial<AudioState>) {
    this.state = { ...this.state, ...change }
    this.changes.emit()
  }

  /**
   * Only `started` counts as playing. Paused and completed both give false, and `playerState`
   * tells them apart in the notice.
   */
  private setPlayerState(playerState: PlayerState) {
    const isPlaying = playerState === EPlayerState.started
    this.setState({ isPlaying })
    this.onNotice({ lessonId: this.state.audioData.lessonId, isPlaying, isClosed: false, playerState })
  }

  private report(status: PlayStatus) {
    if (this.timers.isOwnProgress()) reportLessonProgress(this.state.audioData, status, this.state.position)
  }

  private resume() {
    // A lesson that has ended, say at 61 of 61 s, starts over.
    if (this.state.position >= this.state.duration) this.setState({ position: 0 })
    // Set before the player starts, so that an error from the start has the last word and puts the
    // state back to paused.
    this.setPlayerState(EPlayerState.started)
    this.timers.start()
    AliyunPlayer.start()
  }

  private async changeLesson({ audioData, courseLessons }: PlayRequest, isAutomatic: boolean) {
    // Must come before the state changes: the pause report reads the lesson and position from
    // there, and they are still the old ones, as in `10101 PAUSE 7`.
    this.stop()
    const position = this.state.isSequencePlay ? 0 : getResumePosition(audioData)
    this.setState({ audioData, courseLessons, duration: audioData.duration ?? 0, position })
    // The previous lesson may still be loading, and must not start playing under this one's title.
    AliyunPlayer.reset()

    this.pendingLesson = audioData
    // A lesson that follows by itself must not bring up the sign-in, since nobody has asked for
    // it.
    const call = { showLogin: !isAutomatic }
    const credential = await getPlayAuth(EOrderType.courseSeries, audioData.lessonId, call)
    // During the wait another lesson may have been requested, or the player closed. Only the
    // request that is still pending goes on, whatever order the answers come in.
    if (this.pendingLesson !== audioData) return
    this.pendingLesson = undefined
    if (!credential && isAutomatic && mustSignInAgain()) tellSessionEnded()
    if (!credential) return this.close()

    const { title, courseSubTitle: subTitle, author, bgPic, lastPlayedDuration, duration } = audioData
    // `AliyunPlayer` is shared with other scenes, so this player's callbacks go in before
    // `prepare` can lead to any of them.
    Object.assign(AliyunPlayer, this.callbacks)
    AliyunPlayer.prepare({
      vid: credential.vid,
      playAuth: credential.playAuth,
      audioData: { title, subTitle, name: author?.name, bgPic, lastPlayTime: lastPlayedDuration, totalTime: duration },
    })
    // Read from the state again, not from `position` above, because the slider may have been moved
    // during the request. The same holds for the speed.
    AliyunPlayer.seekToTime(this.state.position)
    AliyunPlayer.setPlaySpeed(this.state.speed)
  }

  /**
   * `getNeighbour` decides the direction. When it finds no lesson, the current one stays as it is.
   */
  private playNeighbour(getNeighbour: typeof getNextAudioData, isAutomatic = false) {
    const { courseId = 0, lessonId = 0 } = this.state.audioData
    // The lesson may have started before its course had loaded. If its end offers the course, no other one follows.
    const isListMissing = this.state.courseLessons.length === 0 && !(isAutomatic && this.offersCourse())
    const courseLessons = isListMissing ? getCourseLessons(courseId) : this.state.courseLessons
    const neighbour = getNeighbour(courseId, lessonId, courseLessons)
    if (neighbour) this.play({ audioData: neighbour, courseLessons }, isAutomatic)
  }

  /** The end of a lesson from the home page offers its course, except on the course's own page. */
  private offersCourse() {
    return this.state.audioData.fromHomePage && getCurrenSrceen() !== 'CourseDetail'
  }

  private skip(seconds: number) {
    if (!this.state.isPlaying) return
    // At 7 s a step back gives 0, not −3; at 55 of 60 s a step forward gives 60.
    this.onSlidingComplete(clamp(this.state.position + seconds, 0, this.state.duration))
    // Restart the timers, so that the old position is not read back before the seek has ended.
    this.timers.start()
  }

  /**
   * Shared by `stop`, which has paused `AliyunPlayer` itself, and by interruptions, which are not
   * paused from here. It brings the state, timers and report in line.
   */
  private handlePaused() {
    this.setPlayerState(EPlayerState.paused)
    this.timers.stop()
    this.report('PAUSE')
  }

  private handleCompletion() {
    // The last reading may lie before the end, but the `END` report must give the full duration.
    this.setState({ position: this.state.duration })
    this.setPlayerState(EPlayerState.completed)
    this.timers.stop()
    this.report('END')
    if (this.state.isSequencePlay) this.playNeighbour(getNextAudioData, true)

    // Read only now: if a next lesson was found, `changeLesson` has put it into the state before
    // its first wait. Coming from the list, it has no `fromHomePage`, so the offer appears only
    // when nothing follows.
    const { courseId, courseTitle, title, author, lessonCount, score } = this.state.audioData
    if (!courseId || !this.offersCourse()) return
    AuditionEndPopup.clear()
    AuditionEndPopup.show({
      courseId,
      courseTitle,
      title,
      name: author?.name,
      lessonCount,
      score,
      callback: this.close,
    })
  }

  /**
   * Has to stand below `timers`, `stop`, `audioController` and `close`. Fields are initialised in
   * order, and this one reads those four at once, so further up they would still be undefined.
   */
  private readonly callbacks: AudioCallbacks = {
    onPrepared: ({ duration }) => {
      // A length of 0 or NaN from the player keeps the lesson's own; 61.8 becomes 61.
      this.setState({ duration: Math.floor(duration) || this.state.duration })
      reportLessonPlayed(this.state.audioData)
      this.timers.start()
    },
    onStart: () => this.setPlayerState(EPlayerState.started),
    onCompletion: () => this.handleCompletion(),
    onError: ({ msg }) => {
      explainFailure(msg)
      this.timers.stop()
      // The play button then tries again.
      this.setPlayerState(EPlayerState.paused)
    },
    onBgPlay: ({ wasInterrupted }) => {
      if (!wasInterrupted) this.showFullPlayer()
      this.play(this.state)
    },
    onBgPause: this.stop,
    onBgTogglePlayPause: this.audioController,
    onBgNextTrack: () => this.playNeighbour(getNextAudioData),
    onBgPreviousTrack: () => this.playNeighbour(getPreAudioData),
    onBgSeekToTime: ({ currentTime = 0 }) => this.onSlidingComplete(Math.floor(currentTime)),
    onBgNoticeClose: this.close,
    onInterruptionBegan: () => this.handlePaused(),
    onProgress: this.timers.tick,
    // Reads the id when it is called, so the credential is for the lesson that is current then.
    renewCredential: () => getPlayAuth(EOrderType.courseSeries, this.state.audioData.lessonId),
  }
}
