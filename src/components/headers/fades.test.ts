/*
 * Moves a scroll value by hand under fake timers and checks where `useFadeSnap` leaves it.
 */
import { act, renderHook } from '@testing-library/react-native'
import { Animated } from 'react-native'
import { useFadeSnap } from './fades'

// Tests have no native side that would move the value.
jest.mock('@/platform/animation', () => ({ useNativeDriver: false }))

// In the range 100 to 200, 120 is 20 from the start and 80 from the end, so it goes to 100; 260
// lies outside and stays.
test.each([
  ['near the start of the fade, the bar goes', 120, 100],
  ['near its end, the bar comes', 180, 200],
  ['elsewhere, nothing changes', 260, 260],
])('when the page stops %s', (_, offset, rest) => {
  jest.useFakeTimers()
  const scrollY = new Animated.Value(0)
  const onChange = jest.fn()
  renderHook(() => useFadeSnap(scrollY, [100, 200]))
  scrollY.addListener(onChange)

  // The pause at 150 is shorter than the rest time, so the second move must cancel the first
  // timer. Otherwise that timer would fire within the next 100 ms and the value would leave
  // `offset`.
  act(() => {
    scrollY.setValue(150)
    jest.advanceTimersByTime(100)
    scrollY.setValue(offset)
    jest.advanceTimersByTime(100)
  })
  expect(onChange).toHaveBeenLastCalledWith({ value: offset })
  act(() => jest.advanceTimersByTime(1000))
  expect(onChange).toHaveBeenLastCalledWith({ value: rest })
})
