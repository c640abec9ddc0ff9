// For the tests of the course players, which run on fake timers.
import { act } from '@testing-library/react-native'
import type { PlayProgress } from '@/slices/course'
import { settle } from './app'
import { sentTo } from './backEnd'

/** Runs the step, waits for its requests, and lets the medium play for that long. */
export async function run(step: () => unknown, thenPlayMs = 0) {
  await act(async () => void step())
  await settle()
  await act(() => jest.advanceTimersByTimeAsync(thenPlayMs))
  await settle()
}

/** The progress reports so far, each as "10101 PAUSE 7". */
export const reports = () =>
  (sentTo('course/report_play_progress') as PlayProgress[]).map(
    ({ lessonId, playStatus, currentPlaySeconds }) => `${lessonId} ${playStatus} ${currentPlaySeconds}`,
  )
