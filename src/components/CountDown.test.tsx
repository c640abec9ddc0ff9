/*
 * Checks the countdown on Jest's fake clock, which moves both its interval and `Date.now()`.
 * `draw` renders a three-second one and hands back its ref and end callback; `wait` then advances
 * time inside `act`, so the ticks' state updates are rendered before the next expectation.
 */
import { act, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { CountDown } from './CountDown'
import { Text } from './Text'

const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000))

function draw(autoStart = true) {
  jest.useFakeTimers()
  const [ref, onEnd] = [createRef<CountDown>(), jest.fn()]
  render(
    <CountDown ref={ref} second={3} autoStart={autoStart} endState={<Text>重发</Text>} onEnd={onEnd}>
      {(seconds) => <Text>{seconds}秒</Text>}
    </CountDown>,
  )
  return { ref, onEnd }
}

test('it counts down, calls back once, and shows its end text', () => {
  const { onEnd } = draw()
  wait(2)
  expect(screen.getByText('1秒')).toBeOnTheScreen()
  // Runs well past the end, so a tick that came after it would show up as a second call.
  wait(5)
  expect(screen.getByText('重发')).toBeOnTheScreen()
  expect(onEnd).toHaveBeenCalledTimes(1)
})

test('it does not count before it is started, and a second start replaces the first', () => {
  const { ref } = draw(false)
  wait(2)
  expect(screen.getByText('3秒')).toBeOnTheScreen()
  act(() => ref.current?.start(5))
  wait(1)
  act(() => ref.current?.start(10))
  // Four seconds into the second start: 10 - 4 = 6.
  wait(4)
  expect(screen.getByText('6秒')).toBeOnTheScreen()
})

test('an unmounted countdown never calls back', () => {
  const { onEnd } = draw()
  screen.unmount()
  wait(5)
  expect(onEnd).not.toHaveBeenCalled()
})

test('the time in the background counts too', () => {
  const { onEnd } = draw()
  // Moves the clock without firing the interval, as a suspended app would see it. The next tick
  // finds 61 seconds gone and ends at once.
  jest.setSystemTime(Date.now() + 60_000)
  wait(1)
  expect(screen.getByText('重发')).toBeOnTheScreen()
  expect(onEnd).toHaveBeenCalledTimes(1)
})
