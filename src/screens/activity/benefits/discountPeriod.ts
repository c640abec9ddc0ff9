import type { Offer } from '@/api/answers/welfare'
import { getServerTime } from '@/api/client'
import { dayTimeFormat, hourFormat, isSameDay, type Time } from '@/components/format/timeFormats'

const DAY_MS = 24 * 3600 * 1000

// The "今天" of `dayTimeFormat` is the phone's, which abroad is not the day that the hour belongs to.
function dayInChina(time: Time) {
  if (isSameDay(time)) return '今天'
  if (isSameDay(time, getServerTime() - DAY_MS)) return '昨天'
  return dayTimeFormat(time, false, 'YY年MM月DD日', 'MM月DD日')
}

const dayAndHour = (time: Time) => `${dayInChina(time)} ${hourFormat(time)}`

/** "今天 10:00~ 05月31日 22:00", in China's time. */
export const discountPeriod = ({
  discountStartTime,
  discountEndTime,
}: Pick<Offer, 'discountStartTime' | 'discountEndTime'>) =>
  `${dayAndHour(discountStartTime)}~ ${dayAndHour(discountEndTime)}`
