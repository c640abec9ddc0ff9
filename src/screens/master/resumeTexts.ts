import dayjs from 'dayjs'
import type { Education, WorkExperience } from '@/api/answers/adviser'

/** The `endTime` of a job that goes on. */
export const UP_TO_NOW = '0'

const monthOf = (seconds: string) => dayjs.unix(Number(seconds)).format('YYYY.MM')

/** "2019.05 - 至今 理财经理", by the phone's own calendar. */
export function periodAndJob({ startTime, endTime, job }: WorkExperience) {
  const end = String(endTime) === UP_TO_NOW ? '至今' : monthOf(endTime)
  return `${monthOf(startTime)} - ${end} ${job ?? ''}`
}

export const schoolAndDegree = ({ schoolName, certificate }: Education) =>
  [schoolName, certificate].filter(Boolean).join(' ')
