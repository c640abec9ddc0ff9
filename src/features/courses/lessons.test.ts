/*
 * Checks the order of lessons, which of them may be played, and where one resumes. The series
 * tests fill a store through actions, fix the server's time and pass the resulting play list back
 * to the functions that look for a neighbour. The business-school test loads its course through a
 * fetch action instead.
 */
import * as client from '@/api/client'
import type { PayState } from '@/slices/courseKinds'
import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import {
  getCourseLessons,
  getNextAudioData,
  getNextFreeTryLesson,
  getNextLesson,
  getPreAudioData,
  getResumePosition,
} from './lessons'

/**
 * In seconds, the unit of `punchDate`; the server's time is in milliseconds, hence the factor
 * below.
 */
const NOW = 1_700_000_000

/**
 * Lessons 11 and 12 have opened, one with its day as text, and only 11 is free to try. The second
 * chapter has no lessons, and 15 has no record. The list is read last because it is a snapshot of
 * the store.
 */
async function startWithSeries(payState: PayState) {
  const app = await startStore()
  jest.spyOn(client, 'getServerTime').mockReturnValue(NOW * 1000)
  await app.dispatch(
    Actions.course.setCourseDetail({
      1: { payState, bgPic: 'cover', chapterLesson: [{ courseLesson: [11, 12] }, {}, { courseLesson: [13, 14, 15] }] },
    }),
    Actions.course.setCourseLessonObj({
      11: { lessonId: 11, canAuditioned: true, punchDate: String(NOW - 1) },
      12: { lessonId: 12, punchDate: NOW - 1 },
      13: { lessonId: 13, punchDate: NOW },
      14: { lessonId: 14 },
    }),
  )
  return getCourseLessons(1)
}

test("the play list has an entry for every lesson id, with the course's picture", async () => {
  const playList = await startWithSeries('NO_PAY')
  expect(playList.map(({ lessonId }) => lessonId)).toEqual([11, 12, 13, 14, undefined])
  // Lesson 15 adds no fields of its own, and `toEqual` ignores the undefined `author`.
  expect(playList.at(-1)).toEqual({ bgPic: 'cover' })
})

// The server's time must be past the day, so lesson 13, due at exactly `NOW`, is closed. The
// missing day of 14 parses to NaN, which fails the comparison. An unknown id has index -1, and
// adding 1 gives the first lesson.
test.each([
  ['a bought course goes on', 'PAY_SUCCESS', getNextAudioData, 11, 12],
  ['a payment under way does not open the next lesson', 'PAYING', getNextAudioData, 11, undefined],
  ['a lesson that is free to try needs no purchase', 'NO_PAY', getPreAudioData, 12, 11],
  ['a lesson that opens this very moment is still closed', 'PAY_SUCCESS', getNextAudioData, 12, undefined],
  ['a lesson without a day never opens', 'PAY_SUCCESS', getNextAudioData, 13, undefined],
  ['nothing comes before the first lesson', 'PAY_SUCCESS', getPreAudioData, 11, undefined],
  ['an unknown lesson is followed by the first', 'PAY_SUCCESS', getNextAudioData, 99, 11],
] as const)('%s', async (_, payState, getNeighbour, lessonId, expected) => {
  const playList = await startWithSeries(payState)
  expect(getNeighbour(1, lessonId, playList)?.lessonId).toBe(expected)
})

// In the last row both durations are missing and thus equal, so only the check for a known length
// keeps it from counting as finished.
test.each([
  ['a lesson goes on where it was left', { duration: 100, lastPlayedDuration: 30 }, 30],
  ['a finished lesson starts over', { duration: 100, completedDuration: 100, lastPlayedDuration: 30 }, 0],
  ['a lesson whose length is unknown is not finished', { lastPlayedDuration: 30 }, 30],
])('%s', (_, progress, position) => expect(getResumePosition(progress)).toBe(position))

// Here an unknown id, such as 1, is followed by nothing, unlike in the play list.
test('in the business school, the free lessons end before the course does', async () => {
  const app = await startStore({ as: 'adviser' })
  await app.dispatch(Actions.college.fetchAgentCourseDetail({ courseId: 303 }))
  expect(getNextLesson(303, 30302)?.lessonId).toBe(30303)
  expect(getNextFreeTryLesson(303, 30302)).toBeUndefined()
  expect(getNextLesson(303, 1)).toBeUndefined()
})
