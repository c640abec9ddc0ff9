/*
 * Checks that DateWheelPicker remembers the chosen month while the selected year is too short to
 * contain it, by turning its wheels through accessibility actions.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { DateWheelPicker } from './DateWheelPicker'
import type { YearMonth } from './months'

/**
 * The picker keeps no value of its own, so this wrapper stores each change and passes it back.
 */
function Wheels({ start }: { start: YearMonth }) {
  const [value, setValue] = useState(start)
  return <DateWheelPicker value={value} onDateChange={setValue} />
}

const turn = (wheel: string, actionName: 'increment' | 'decrement') =>
  fireEvent(screen.getByLabelText(wheel), 'accessibilityAction', { nativeEvent: { actionName } })
const shown = () => ['年', '月'].map((wheel) => screen.getByLabelText(wheel).props['aria-valuetext'])

test('a month that this year does not have yet is back in the year before', () => {
  // Date counts months from 0, so today is 20 May 2024 and that year offers January to May.
  // October therefore shows as January in 2024 and returns in 2023.
  jest.useFakeTimers({ now: new Date(2024, 4, 20) })
  render(<Wheels start={{ year: 2023, month: 11 }} />)
  turn('月', 'decrement')
  turn('年', 'increment')
  expect(shown()).toEqual(['2024年', '1月'])
  turn('年', 'decrement')
  expect(shown()).toEqual(['2023年', '10月'])
})
