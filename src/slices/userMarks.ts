// The server writes into shared records what the user who asked has done with them. A sign-out keeps the records,
// and removes these members.
import { isRecord } from '@/store/merge'

const STUDY_MARKS = new Set([
  'payState',
  'userScore',
  'userWork',
  'userLearnedTotal',
  'completedDuration',
  'lastPlayedDuration',
  'lastPlayLessonId',
])

const REACTION_MARKS = new Set([
  'isLike',
  // A vote, and the experts who voted the same.
  'isSelected',
  'optionId',
  'agreedMasterNum',
  'avatarUrls',
  // A paid answer.
  'canEavesdrop',
  'isPaying',
])

function strip(value: unknown, marks: ReadonlySet<string>): unknown {
  if (Array.isArray(value)) return value.map((item) => strip(item, marks))
  if (!isRecord(value)) return value
  const kept = Object.entries(value).filter(([name]) => !marks.has(name))
  return Object.fromEntries(kept.map(([name, member]) => [name, strip(member, marks)]))
}

/** Courses and lessons without the user's purchases, progress, ratings and homework. */
export const withoutStudyMarks = <State>(state: State) => strip(state, STUDY_MARKS) as State

/** Articles, comments, topics and answers without the user's likes, votes and right to listen. */
export const withoutReactions = <State>(state: State) => strip(state, REACTION_MARKS) as State
