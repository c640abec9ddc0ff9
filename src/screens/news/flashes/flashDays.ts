import dayjs from 'dayjs'
import type { NewsFlash } from '@/api/answers/news'
import { localTimeFormat } from '@/components/format/timeFormats'

const DATE = 'YYYY-MM-DD'

/** A day's title, or a flash. */
export type TimelineRow = string | NewsFlash

/** The flashes by the phone's local date, each day after its title: "今天", "昨天" or the date. */
export function withDayTitles(flashes: readonly NewsFlash[] = []): TimelineRow[] {
  const days = new Map<string, NewsFlash[]>()
  for (const flash of flashes) {
    const date = localTimeFormat(flash.time, DATE)
    if (!days.has(date)) days.set(date, [])
    days.get(date)?.push(flash)
  }
  const nearDays = { [dayjs().format(DATE)]: '今天', [dayjs().subtract(1, 'day').format(DATE)]: '昨天' }
  return [...days].flatMap(([date, rows]) => [nearDays[date] ?? date, ...rows])
}

export const isImportant = (flash: NewsFlash) => flash.Score === 2
