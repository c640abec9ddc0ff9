/*
 * Holds `value` at false and checks that a second press is dropped while the first one's promise
 * is pending, and let through afterwards.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createSignal } from '@/platform/timing'
import { Switch } from './Switch'

test('the switch moves only with its value, and ignores presses until its promise settles', async () => {
  jest.useFakeTimers()
  const answer = createSignal()
  const onValueChange = jest.fn(() => answer.promise)
  // The query itself fails if a press alone has checked the switch.
  const press = () => fireEvent.press(screen.getByRole('switch', { checked: false }))
  render(<Switch value={false} onValueChange={onValueChange} />)

  press()
  press()
  expect(onValueChange.mock.calls).toEqual([[true]])
  await act(async () => answer.emit())
  await act(async () => press())
  expect(onValueChange).toHaveBeenCalledTimes(2)
})
