import dayjs from 'dayjs'
import { getServerTime } from '@/api/client'
import type { StoredLesson } from '@/slices/course'

const DAY = 24 * 3600 * 1000

/** What the user's right to a course's lessons depends on. */
export interface CourseAccess {
  isPurchased: boolean
  isFree: boolean
  /** A training camp, whose lessons open day by day. */
  hasClass: boolean
}

/** In milliseconds. NaN for a lesson without a day, which makes every comparison false. */
const openingTime = ({ punchDate }: StoredLesson) => parseInt(String(punchDate), 10) * 1000

export const opensLater = (lesson: StoredLesson) => getServerTime() < openingTime(lesson)

export function canPunchToday(lesson: StoredLesson) {
  const sinceOpening = getServerTime() - openingTime(lesson)
  return sinceOpening > 0 && sinceOpening < DAY
}

/** What to tell a user who may not open or play the lesson; nothing for one who may. */
export function lessonRefusal(lesson: StoredLesson, access: CourseAccess, intent: 'open' | 'play') {
  const { isPurchased, isFree, hasClass } = access
  if (hasClass && isPurchased) {
    if (!lesson.punchDate && !lesson.canAuditioned) return 'Lumo正在擦黑板，稍后再来'
    if (opensLater(lesson)) return `${dayjs(openingTime(lesson)).format('MM月DD日')}开课当天可学习`
  }
  if (lesson.canAuditioned || isPurchased || isFree) return undefined
  return intent === 'open' ? '购买后才可以访问' : '购买后才可以听'
}
