// Dates are printed in China's time, wherever the phone is. "Today" and "this year" are the phone's own.
import dayjs from 'dayjs'
import utc from 'dayjs/plugin/utc'
import { getServerTime } from '@/api/client'
import { splitSeconds, twoDigits } from './durations'

dayjs.extend(utc)

/** Seconds (ten digits) or milliseconds since 1970. Anything that is not above 0 is no time. */
export type Time = number | string | null | undefined

const MINUTE = 60_000
const HOUR = 60 * MINUTE

function millisecondsOf(time: Time) {
  const value = Number(time)
  if (!(value > 0)) return 0
  return String(time).length === 10 ? value * 1000 : value
}

// Not `utcOffset`, which is an hour off around the days on which the phone's own zone changes its clocks.
const inChina = (ms: number) => dayjs.utc(ms + 8 * HOUR)

const print = (ms: number, pattern: string) => (ms ? inChina(ms).format(pattern) : '')

const daysAgo = (ms: number) => dayjs().startOf('day').diff(dayjs(ms).startOf('day'), 'day')
const nearDays = ['今天', '昨天']

/** "刚刚", "3小时前", "昨天", "5天前", and from ten days on the date. */
export function commentTimeFormat(time: Time) {
  const ms = millisecondsOf(time)
  if (!ms) return ''
  const passed = Date.now() - ms
  if (passed <= 30 * MINUTE) return '刚刚'
  if (passed <= HOUR) return '30分钟前'
  if (passed <= 6 * HOUR) return `${Math.floor(passed / HOUR)}小时前`
  const days = daysAgo(ms)
  return days < 10 ? (nearDays[days] ?? `${days}天前`) : dayTimeFormat(time)
}

/** The date, with the year unless it is the current one. Custom patterns apply only when both are given. */
export function dayTimeFormat(time: Time, relative = false, otherYear?: string, thisYear?: string) {
  const ms = millisecondsOf(time)
  const nearDay = relative && nearDays[daysAgo(ms)]
  if (nearDay) return nearDay
  const isThisYear = dayjs().isSame(ms, 'year')
  if (otherYear && thisYear) return print(ms, isThisYear ? thisYear : otherYear)
  return print(ms, isThisYear ? 'MM-DD' : 'YYYY-MM-DD')
}

export const orderTimeFormat = (time: Time) => print(millisecondsOf(time), 'YYYY-MM-DD HH:mm')
export const qaTimeFormat = (time: Time) => print(millisecondsOf(time), 'MM-DD')
export const courseTimeFormat = (time: Time) => print(millisecondsOf(time), 'MM月DD日')
export const hourFormat = (time: Time) => print(millisecondsOf(time), 'HH:mm')

/** In the phone's own zone. */
export function localTimeFormat(time: Time, pattern = 'YYYY-MM-DD HH:mm') {
  const ms = millisecondsOf(time)
  return ms ? dayjs(ms).format(pattern) : ''
}

const weekdayOf = (date: dayjs.Dayjs) => `星期${'日一二三四五六'[date.day()]}`

/** "星期二", in the phone's own zone. */
export function localWeekday(time: Time) {
  const ms = millisecondsOf(time)
  return ms ? weekdayOf(dayjs(ms)) : ''
}

const orNow = (time: Time) => millisecondsOf(time) || getServerTime()

export const lastViewTimeFormat = (time?: Time) => print(orNow(time), 'YYYY-MM-DD')
export const auditTimeFormat = (time?: Time) => print(orNow(time), 'YYYY-MM-DD HH:mm:ss')

/** "3月5日 星期二". */
export function paperTimeFormat(time: Time, withWeekday = true, separator = ' ') {
  const ms = millisecondsOf(time)
  const date = print(ms, 'M月D日')
  return date && withWeekday ? `${date}${separator}${weekdayOf(inChina(ms))}` : date
}

/** Whether both fall on one date in China. Without `other`: whether the time is today's, by the server's clock. */
export const isSameDay = (time: Time, other?: Time) =>
  inChina(millisecondsOf(time)).isSame(inChina(orNow(other)), 'day')

/** "01时00分05秒", "01分05秒", "05秒". */
export function formatSeconds(total: number | null | undefined) {
  if (!total) return '0秒'
  const { hours, minutes, seconds } = splitSeconds(total)
  return `${twoDigits(hours)}时${twoDigits(minutes)}分${twoDigits(seconds)}秒`.replace(/^00时(00分)?/, '')
}

/** "1时0分", "1分5秒", "5秒". */
export function formatDuration(total: number | null | undefined) {
  const { hours, minutes, seconds } = splitSeconds(total)
  if (hours > 0) return `${hours}时${minutes}分`
  return minutes > 0 ? `${minutes}分${seconds}秒` : `${seconds}秒`
}
