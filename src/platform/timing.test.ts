/*
 * Checks debounceImmediate to the millisecond, on fake timers.
 */
import { debounceImmediate } from './timing'

test('in a burst, the first call runs at once and the last after the delay; the next burst starts over', () => {
  jest.useFakeTimers()
  const received: string[] = []
  const call = debounceImmediate((word: string) => received.push(word), 300)
  // 'a' runs at once; 'b' sets a timer that 'c' clears, so 'b' is never received.
  for (const word of ['a', 'b', 'c']) call(word)
  jest.advanceTimersByTime(299)
  expect(received).toEqual(['a'])

  jest.advanceTimersByTime(1)
  call('d')
  expect(received).toEqual(['a', 'c', 'd'])
})
