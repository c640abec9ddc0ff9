import { getUid } from '@/store/session'

const SAMPLE_INTERVAL = 1000
const REPORT_INTERVAL = 5000
/** No clock ticks exactly. */
const TOLERANCE = 100

interface Options {
  getPosition(): Promise<number> | undefined
  /** In whole seconds. */
  onPosition(position: number): void
  /** It is time for a "POLLING" report. */
  onReportDue(): void
}

const isDue = (lastTime: number, interval: number) => Math.abs(Date.now() - lastTime) >= interval - TOLERANCE

/** Reads the position every second while a course plays, and has it reported every five seconds. */
export class PlayTimers {
  private timer?: ReturnType<typeof setInterval>
  private sampledAt = 0
  private reportedAt = 0
  private uid = getUid()

  constructor(private readonly options: Options) {}

  start() {
    this.stop()
    this.uid = getUid()
    this.sampledAt = this.reportedAt = Date.now()
    this.timer = setInterval(this.tick, SAMPLE_INTERVAL)
  }

  stop() {
    clearInterval(this.timer)
    this.timer = undefined
  }

  /** Nobody inherits the progress of a user who has left. A visitor who has signed in since keeps theirs. */
  isOwnProgress = () => this.uid === '' || this.uid === getUid()

  /** Does what is due. A player that goes on in the background calls it too: there, Android runs no script timers. */
  readonly tick = async () => {
    const { timer } = this
    if (!timer || !isDue(this.sampledAt, SAMPLE_INTERVAL)) return
    this.sampledAt = Date.now()
    const position = await this.options.getPosition()
    // An answer that comes after a stop may belong to another lesson.
    if (this.timer !== timer) return
    if (position !== undefined) this.options.onPosition(Math.floor(position))
    if (!isDue(this.reportedAt, REPORT_INTERVAL)) return
    this.reportedAt = Date.now()
    this.options.onReportDue()
  }
}
