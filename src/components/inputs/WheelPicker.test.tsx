/*
 * Drives the wheel with raw responder events and checks two things: a scroll view around it stands
 * still during a touch, and a drag ends on the right row. The rows' positions follow from the
 * distance, speed and pause of the simulated finger. `YearWheel` feeds each reported year back as
 * the selection, as a real parent would.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { ScrollView } from '@/components/ScrollView'
import { os } from '@/platform/device'
import { WheelPicker } from './WheelPicker'

// The native driver's stand-in moves nothing.
jest.mock('@/platform/animation', () => ({ useNativeDriver: false }))

const items = [{ value: 1, label: '1月' }]
const touch = { nativeEvent: { pageY: 0, locationY: 0 } }
const form = (hasWheel = true) => (
  <ScrollView testID="form">{hasWheel && <WheelPicker items={items} selectedValue={1} />}</ScrollView>
)

// An unmounted wheel gets no release event, and the form still has to scroll again.
test.each([
  ['released', () => fireEvent(screen.getByRole('spinbutton'), 'responderRelease', touch)],
  ['taken away under the finger', () => screen.rerender(form(false))],
])('the form around a wheel does not scroll while it is held, until it is %s', (_, letGo) => {
  render(form())
  fireEvent(screen.getByRole('spinbutton'), 'responderGrant', touch)
  expect(screen.getByTestId('form').props.scrollEnabled).toBe(false)
  letGo()
  expect(screen.getByTestId('form').props.scrollEnabled).toBe(true)
})

/**
 * Values equal row indexes, so the year that is read back is also the row.
 */
const years = Array.from({ length: 50 }, (_, value) => ({ value, label: String(value) }))

function YearWheel() {
  const [year, setYear] = useState(40)
  return <WheelPicker items={years} selectedValue={year} onValueChange={setYear} />
}

const selectedYear = () => Number(screen.getByRole('spinbutton').props['aria-valuetext'])

/** Moves a finger from 0 to each of these positions, 10 ms apart, and takes it away after `pause`. */
function drag(positions: readonly number[], pause = 10) {
  const wheel = screen.getByRole('spinbutton')
  // Two rows below the middle one.
  const at = (pageY: number, timestamp: number) => ({ nativeEvent: { pageY, locationY: 60, timestamp } })
  fireEvent(wheel, 'responderGrant', at(0, 0))
  positions.forEach((pageY, index) => fireEvent(wheel, 'responderMove', at(pageY, (index + 1) * 10)))
  fireEvent(wheel, 'responderRelease', at(positions.at(-1) ?? 0, positions.length * 10 + pause))
}

const flick = [20, 40, 60, 80]
/**
 * Only the last move sets the speed: 1 unit in 10 ms is 0.1, below the 0.2 of a flick.
 */
const slowDrag = [78, 79, 80]

// The flick moves 80 units, so 40 becomes 38. At 2 units a millisecond it spins on by 2 * 900 / 3
// / 40 = 15 rows, to 23.
test.each([
  // Two rows under the finger, and 15 after it.
  ['a flick makes an iPhone’s wheel spin on', flick, 10, os === 'ios' ? 23 : 38],
  ['a wheel that the finger has stopped stays', flick, 60, 38],
  ['a slow drag ends under the finger', slowDrag, 10, 38],
])('%s', (_, positions, pause, year) => {
  render(<YearWheel />)
  drag(positions, pause)
  expect(selectedYear()).toBe(year)
})

if (os === 'ios') {
  test.each([
    ['a tap stops a spinning wheel on the nearest row', [], 27],
    ['a drag goes on from where a spinning wheel is', slowDrag, 25],
  ])('%s', (_, positions, year) => {
    jest.useFakeTimers()
    render(<YearWheel />)
    drag(flick)
    // After 320 of its 900 ms the eased spin has covered about 11 of 15 rows, from 38 to 27. The
    // slow drag then takes off two more.
    act(() => jest.advanceTimersByTime(320))
    drag(positions)
    expect(selectedYear()).toBe(year)
  })
}
