import type { Homework } from '@/api/answers/course'
import { isSameDay } from '@/components/format/timeFormats'
import type { HeaderItem } from '@/components/headers/PageHeader'
import { NavigationService } from '@/navigation/NavigationService'
import { fetchLesson, type LessonIds } from './fetchLesson'

const buttons = {
  NOT_FINISH_WORK: { title: '写作业', icon: 'writeAssignment', route: 'WriteAssignment' },
  FINISH_WORK_NOT_PUNCH: { title: '去打卡', icon: 'clockIn', route: 'ClockIn' },
  FINISH_WORK_PUNCH: { title: '查看卡片', icon: 'clockIn', route: 'ClockIn' },
} as const

/** The header button that leads a training camp's student to the next step of the lesson's homework. */
export function homeworkButton(userWork: Homework | undefined, ids: LessonIds): HeaderItem {
  const { userWorkStatus, workTitle, workContent, punchDate } = userWork ?? {}
  const button = userWorkStatus && buttons[userWorkStatus]
  if (!button) return null
  // A lesson can be punched only on its own day.
  if (userWorkStatus === 'FINISH_WORK_NOT_PUNCH' && !isSameDay(punchDate)) return null

  const params = { ...ids, workTitle, workContent, punchDate, fetchData: fetchLesson }
  return {
    title: button.title,
    icon: button.icon,
    iconSize: 'small',
    onPress: () => NavigationService.push(button.route, params),
  }
}
