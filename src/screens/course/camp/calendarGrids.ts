// A training camp's calendar as month grids. All days are China's.
import dayjs from 'dayjs'
import utc from 'dayjs/plugin/utc'
import type { CalendarEntry } from '@/api/answers/course'
import { lastViewTimeFormat } from '@/components/format/timeFormats'

dayjs.extend(utc)

export interface CalendarDay extends Partial<CalendarEntry> {
  /** "YYYY-MM-DD". */
  readonly time: string
}

export interface MonthGrid {
  /** "2021年1月". */
  readonly label: string
  /** The column of the first day; 0 is Sunday. */
  readonly firstColumn: number
  readonly days: readonly CalendarDay[]
}

/** "YYYY-MM-DD" of a time in seconds; without one, of today by the server's clock. */
export const dayKeyOf = (seconds?: number) => lastViewTimeFormat(seconds)

export const isLessonDay = ({ lessonId }: CalendarDay) => typeof lessonId === 'number'

const weekdayOf = ({ time }: CalendarDay) => dayjs.utc(time).day()

function fromFirstLessonsWeek(days: readonly CalendarDay[]) {
  const first = days.find(({ lessonId }) => lessonId)
  return first ? days.slice(Math.max(days.indexOf(first) - weekdayOf(first), 0)) : days
}

function untilLastLessonsWeek(days: readonly CalendarDay[]) {
  const last = days.findLast(isLessonDay)
  return last ? days.slice(0, days.indexOf(last) + 7 - weekdayOf(last)) : []
}

/** A grid for each month with an entry. The first begins, and the last of several ends, with a week that has a lesson. */
export function buildGrids(entries: readonly CalendarEntry[]): MonthGrid[] {
  const entryByDay = new Map(entries.map((entry) => [dayKeyOf(entry.date), entry]))
  const months = [...new Set([...entryByDay.keys()].map((day) => day.slice(0, 'YYYY-MM'.length)))]

  return months.flatMap((month, index) => {
    const start = dayjs.utc(`${month}-01`)
    let days: readonly CalendarDay[] = Array.from({ length: start.daysInMonth() }, (_, offset) => {
      const time = start.add(offset, 'day').format('YYYY-MM-DD')
      return { ...entryByDay.get(time), time }
    })
    if (index === 0) days = fromFirstLessonsWeek(days)
    else if (index === months.length - 1) days = untilLastLessonsWeek(days)

    const [firstDay] = days
    return firstDay ? { label: start.format('YYYY年M月'), firstColumn: weekdayOf(firstDay), days } : []
  })
}

/** The certificate can be claimed from the start of the camp's last day. */
export function hasReachedLastDay(entries: readonly CalendarEntry[]) {
  const last = entries.at(-1)
  return last !== undefined && dayKeyOf() >= dayKeyOf(last.date)
}
