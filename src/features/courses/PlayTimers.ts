import { getUid } from '@/store/session'

const SAMPLE_INTERVAL = 1000
const REPORT_INTERVAL = 5000

interface Options {
  getPosition(): Promise<number> | undefined
  /** In whole seconds. */
  onPosition(position: number): void
  /** It is time for a "POLLING" report. */
  onReportDue(): void
}

/** The two timers that run while a course plays: one reads the position, the other has it reported. */
export class PlayTimers {
  private timers?: ReturnType<typeof setInterval>[]
  private uid = getUid()

  constructor(private readonly options: Options) {}

  start() {
    this.stop()
    this.uid = getUid()
    this.timers = [
      setInterval(() => this.sample(), SAMPLE_INTERVAL),
      setInterval(() => this.options.onReportDue(), REPORT_INTERVAL),
    ]
  }

  stop() {
    this.timers?.forEach((timer) => clearInterval(timer))
    this.timers = undefined
  }

  /** Nobody inherits the progress of a user who has left. A visitor who has signed in since keeps theirs. */
  isOwnProgress = () => this.uid === '' || this.uid === getUid()

  private async sample() {
    const { timers } = this
    const position = await this.options.getPosition()
    // An answer that comes after a stop may belong to another lesson.
    if (position !== undefined && this.timers === timers) this.options.onPosition(Math.floor(position))
  }
}
