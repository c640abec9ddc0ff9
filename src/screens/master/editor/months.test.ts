/*
 * Checks the conversions between stored seconds and months, with the clock fixed so that the
 * current year is known.
 */
import { monthAt, monthText, secondsOf, withYear } from './months'

// Date counts months from 0, so this is May 2024: "now" moved to 2020 therefore becomes month 5.
beforeEach(() => void jest.useFakeTimers({ now: new Date(2024, 4, 20) }))

test.each([
  ['a month stays in an earlier year', 11, 2020, 11],
  ['a month that is still to come gives way to January', 11, 2024, 1],
  ['"up to now" becomes a real month in an earlier year', 'now', 2020, 5],
  ['"up to now" stays in the current year', 'now', 2024, 'now'],
] as const)('%s', (_, month, year, expected) => {
  expect(withYear({ year: 2024, month }, year)).toEqual({ year, month: expected })
})

test('a stored time is shown as its month, and saved as the first day of it', () => {
  const month = monthAt(String(new Date(1999, 6, 18, 9).getTime() / 1000))
  expect(monthText(month)).toBe('1999年07月')
  expect(secondsOf(month)).toBe(String(new Date(1999, 6, 1).getTime() / 1000))
  // '0' stands for "up to now" and must survive the round trip.
  expect([monthText(monthAt('0')), secondsOf(monthAt('0'))]).toEqual(['至今', '0'])
})
