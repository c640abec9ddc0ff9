import { isRecord } from '@/store/merge'

/** What the server writes into a course or a lesson about the user who has asked for it. */
const STUDY_MARKS = new Set([
  'payState',
  'userScore',
  'userWork',
  'userLearnedTotal',
  'completedDuration',
  'lastPlayedDuration',
  'lastPlayLessonId',
])

function strip(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(strip)
  if (!isRecord(value)) return value
  const kept = Object.entries(value).filter(([name]) => !STUDY_MARKS.has(name))
  return Object.fromEntries(kept.map(([name, member]) => [name, strip(member)]))
}

/** For a sign-out: the courses and lessons stay, without the user's purchases, progress, ratings and homework. */
export const withoutStudyMarks = <State>(state: State) => strip(state) as State
