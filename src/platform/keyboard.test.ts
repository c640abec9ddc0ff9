/*
 * Checks what part of a reported keyboard height reaches the page's listener, by handing a made-up
 * event to the handler that `onKeyboard` registers.
 */
import { Keyboard, type KeyboardEvent } from 'react-native'
import { onKeyboard } from './keyboard'

// The phone's own file, where other tests get the browser's.
jest.unmock('./keyboard')

test.each([
  ['a keyboard', 300, 300],
  ['a floating keyboard, as Android reports it,', -48, 0],
])('%s of height %d takes %d from the page', (_, height, taken) => {
  const addListener = jest.spyOn(Keyboard, 'addListener')
  const listener = jest.fn()
  onKeyboard('show', listener)
  const [, emit] = addListener.mock.lastCall ?? []
  // 300 arrives unchanged only while the display scale is 1. -48 is raised to 0 before the
  // division.
  emit?.({ endCoordinates: { height } } as KeyboardEvent)
  expect(listener).toHaveBeenCalledWith(taken)
})
