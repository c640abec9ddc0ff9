import dayjs from 'dayjs'
import { twoDigits } from '@/components/format/durations'
import { UP_TO_NOW } from '@/screens/master/resumeTexts'

/** By the phone's own calendar. `month` runs from 1 to 12; "now" stands for "up to now", in the current year only. */
export interface YearMonth {
  readonly year: number
  readonly month: number | 'now'
}

export function currentMonth() {
  const today = dayjs()
  return { year: today.year(), month: today.month() + 1 }
}

/** The month of a stored time. */
export function monthAt(seconds: string): YearMonth {
  if (String(seconds) === UP_TO_NOW) return { ...currentMonth(), month: 'now' }
  const date = dayjs.unix(Number(seconds))
  return { year: date.year(), month: date.month() + 1 }
}

/** The time to store for a month: when its first day begins. */
export const secondsOf = ({ year, month }: YearMonth) =>
  month === 'now' ? UP_TO_NOW : String(new Date(year, month - 1).getTime() / 1000)

export const monthText = ({ year, month }: YearMonth) => (month === 'now' ? '至今' : `${year}年${twoDigits(month)}月`)

/** The same month in another year, or a month that this year has in its place. */
export function withYear({ month }: YearMonth, year: number): YearMonth {
  const today = currentMonth()
  if (month === 'now') return { year, month: year === today.year ? month : today.month }
  const isInFuture = year === today.year && month > today.month
  return { year, month: isInFuture ? 1 : month }
}
