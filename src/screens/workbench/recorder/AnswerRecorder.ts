/*
 * Runs one answer from countdown to playback as a state machine behind a single button. State
 * leaves through update, which hands a new object to onChange, and updateStatus adds the side
 * effects of a change of status. One timer field serves first the countdown and then the recording
 * progress. Every await may be overtaken by close, so the code after it checks isClosed or ends in
 * a method that does.
 */
import { PermissionCheck } from '@/overlays/PermissionCheck'
import { Toast } from '@/overlays/Toast'
import { keepAwake } from '@/platform/keepAwake'
import { emitVodState, EVodSceneType, EVodState } from '@/platform/player/bus'
import { Playback } from '@/platform/player/Playback'
import { soundSource } from '@/platform/player/sound'
import { prepareRecorder, type Recorder } from '@/platform/recorder'

/** `PREPARE` is the countdown. From `RECORD_FINISH` on there is a take. */
export const EAudioStatus = {
  INIT: 1,
  PREPARE: 2,
  RECORDING: 3,
  RECORD_FINISH: 4,
  PLAYING: 5,
  PLAY_PAUSE: 6,
  PLAY_FINISH: 7,
} as const
export type AudioStatus = (typeof EAudioStatus)[keyof typeof EAudioStatus]

export const MAX_SECONDS = 120
const COUNTDOWN_SECONDS = 3
const PROGRESS_MS = 250
/**
 * A paused take still counts as in use.
 */
const KEEPS_AWAKE: readonly AudioStatus[] = [EAudioStatus.RECORDING, EAudioStatus.PLAYING, EAudioStatus.PLAY_PAUSE]

export interface RecorderState {
  readonly audioStatus: AudioStatus
  readonly countDownSecond: number
  /** The take's length in whole seconds. */
  readonly recordTime: number
  /** The take's file, once there is one. */
  readonly uri?: string
}

export const NO_TAKE: RecorderState = {
  audioStatus: EAudioStatus.INIT,
  countDownSecond: COUNTDOWN_SECONDS,
  recordTime: 0,
}

/** Counts down, records an answer and plays it back. */
export class AnswerRecorder {
  private state = NO_TAKE
  private recorder?: Recorder
  private permission?: Promise<boolean>
  private timer?: ReturnType<typeof setInterval>
  private isClosed = false
  /**
   * A refused start, such as during a phone call, keeps the take and shows it as paused. Any other
   * playback error drops it through fail.
   */
  private readonly playback = new Playback({
    onCompletion: () => this.stopPlaying(),
    onError: ({ msg, isRefused }) => {
      if (!isRefused) return this.fail('录音无法播放，请重新录制')
      this.updateStatus(EAudioStatus.PLAY_PAUSE)
      Toast.show({ message: msg })
    },
    onRemotePause: () => this.updateStatus(EAudioStatus.PLAY_PAUSE),
    onRemoteResume: () => this.updateStatus(EAudioStatus.PLAYING),
  })

  constructor(
    private readonly quotaId: number,
    private readonly onChange: (state: RecorderState) => void,
  ) {}

  /** Whether the microphone may be used. After a refusal it asks again. */
  async requestAuth() {
    if (this.isClosed) return false
    // Calls made while the question is pending share one promise, so the user is asked once.
    // Closing in between skips the microphone question. Only a grant is remembered.
    this.permission ??= PermissionCheck.checkAndroidWriteStorage().then(
      (canStore) => canStore && !this.isClosed && PermissionCheck.checkMicrophone(),
    )
    const isGranted = await this.permission
    if (!isGranted) this.permission = undefined
    return isGranted
  }

  /** The centre button. */
  async recordOrPlay() {
    switch (this.state.audioStatus) {
      case EAudioStatus.INIT:
        if (await this.requestAuth()) this.startCountDown()
        return
      case EAudioStatus.PREPARE:
        return
      case EAudioStatus.RECORDING:
        return this.stopRecording()
      case EAudioStatus.PLAYING:
        this.playback.pause()
        return this.updateStatus(EAudioStatus.PLAY_PAUSE)
      case EAudioStatus.PLAY_PAUSE:
        this.updateStatus(EAudioStatus.PLAYING)
        return this.playback.start()
      // RECORD_FINISH and PLAY_FINISH: the take is loaded anew, whereas a paused one goes on
      // through start.
      default:
        this.playback.load(soundSource(() => this.state.uri ?? ''))
        return this.updateStatus(EAudioStatus.PLAYING)
    }
  }

  /** Drops the take, if there is one, and records another. */
  startCountDown() {
    if (this.isClosed) return
    this.playback.stop()
    // The microphone would record whatever else the app is playing.
    emitVodState(EVodSceneType.interest, EVodState.start)
    // Set directly, without update, so that onChange first hears of the new take together with
    // PREPARE.
    this.state = NO_TAKE
    this.updateStatus(EAudioStatus.PREPARE)
    this.timer = setInterval(() => {
      // Goes 3, 2, 1 at one-second steps; the third tick starts the recording, so 0 is never
      // reported. It uses update because updateStatus would clear this very timer.
      const countDownSecond = this.state.countDownSecond - 1
      if (countDownSecond > 0) this.update({ countDownSecond })
      else this.startRecording()
    }, 1000)
  }

  stopPlaying() {
    // Without this, stopping when nothing plays would turn a fresh or empty state into
    // PLAY_FINISH.
    if (this.playback.getStatus() === 'idle') return
    this.playback.stop()
    this.updateStatus(EAudioStatus.PLAY_FINISH)
  }

  /** For good: whatever is still under way comes to nothing. */
  close() {
    if (this.isClosed) return
    this.isClosed = true
    this.release()
    // In the other states updateStatus has already released the screen, and it can no longer do so
    // once isClosed is set.
    if (KEEPS_AWAKE.includes(this.state.audioStatus)) keepAwake(false)
  }

  private async startRecording() {
    // Must come before the await: the count is still 1, so another tick would start a second
    // recording.
    clearInterval(this.timer)
    try {
      const recorder = await prepareRecorder(`audio_${this.quotaId}.aac`)
      // close could not discard this recorder, as the field was not set yet.
      if (this.isClosed) return recorder.discard()
      // Stored before start, so that release can discard it if start throws.
      this.recorder = recorder
      recorder.start()
      this.updateStatus(EAudioStatus.RECORDING)
      // Set after updateStatus, which clears the timer.
      this.timer = setInterval(() => this.followRecording(recorder), PROGRESS_MS)
    } catch {
      this.fail('录音失败，请重试')
    }
  }

  private followRecording(recorder: Recorder) {
    // Whole seconds, capped: 12.9 gives 12, 120.2 gives 120 and ends the take. Four checks a
    // second cause at most one update for each new second.
    const recordTime = Math.min(Math.floor(recorder.getSeconds()), MAX_SECONDS)
    if (recordTime > this.state.recordTime) this.update({ recordTime })
    if (recordTime === MAX_SECONDS) this.stopRecording()
  }

  private async stopRecording() {
    const { recorder } = this
    if (!recorder) return
    // Emptied before the await, so a second press or the limit finds no recorder and returns.
    this.recorder = undefined
    clearInterval(this.timer)
    try {
      // The file goes in before the status, so RECORD_FINISH is never reported without a take.
      this.update({ uri: await recorder.stop() })
      this.updateStatus(EAudioStatus.RECORD_FINISH)
    } catch {
      this.fail('录音失败，请重试')
    }
  }

  private fail(message: string) {
    // After closing, a late failure stays silent.
    if (this.isClosed) return
    this.release()
    this.state = NO_TAKE
    this.updateStatus(EAudioStatus.INIT)
    Toast.show({ message })
  }

  private release() {
    clearInterval(this.timer)
    this.playback.stop()
    this.recorder?.discard()
    this.recorder = undefined
  }

  private updateStatus(audioStatus: AudioStatus) {
    if (this.isClosed) return
    // Every change of status ends the running timer, so a new one has to be set afterwards.
    clearInterval(this.timer)
    keepAwake(KEEPS_AWAKE.includes(audioStatus))
    this.update({ audioStatus })
  }

  private update(change: Partial<RecorderState>) {
    if (this.isClosed) return
    this.state = { ...this.state, ...change }
    this.onChange(this.state)
  }
}
