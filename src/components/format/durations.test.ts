/*
 * Compares three labels of one length: 65.9 is floored to 65, and only the voice label stops at 60
 * and prints zero.
 */
import { formatSeconds, formatTime, videoTime } from './durations'

test.each([
  [65.9, '01:05', '00:01:05', '60"'],
  [3725, '01:02:05', '01:02:05', '60"'],
  [8, '00:08', '00:00:08', '08"'],
  [0, null, null, '00"'],
  [NaN, null, null, '00"'],
])('%d seconds read %s, %s on a video and %s on a voice answer', (seconds, ...labels) =>
  expect([formatTime(seconds), videoTime(seconds), formatSeconds(seconds)]).toEqual(labels),
)
