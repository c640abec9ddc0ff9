/*
 * Checks which days the month grids cover and when a camp reaches its last day. Each grid is
 * condensed to its first day, last day and first column.
 */
import { buildGrids, hasReachedLastDay } from './calendarGrids'

/** At one in the morning in China, which is still the day before in UTC. */
const entry = (day: string, lessonId = 1) => ({ date: Date.parse(`${day}T01:00+08:00`) / 1000, lessonId })

// In the second case March 3 is a Wednesday at index 2, and 2 - 3 is clamped to 0, so the grid
// starts on Monday the 1st. In the fourth, January 5 is a Tuesday at index 4, and 4 + 7 - 2 keeps
// 9 days.
test.each([
  ['one month runs from the first week to its end', [entry('2021-03-10'), entry('2021-03-12')], ['03-07 03-31 0']],
  ['a first week that began last month starts on the 1st', [entry('2021-03-03')], ['03-01 03-31 1']],
  ['a closed lesson does not start the grid', [entry('2021-03-03', 0), entry('2021-03-17')], ['03-14 03-31 0']],
  [
    'a second month ends with its last lesson’s week',
    [entry('2020-12-30'), entry('2021-01-05', 0)],
    ['12-27 12-31 0', '01-01 01-09 5'],
  ],
  [
    'a month in between is whole',
    [entry('2021-01-31'), entry('2021-02-10'), entry('2021-03-02')],
    ['01-31 01-31 0', '02-01 02-28 1', '03-01 03-06 1'],
  ],
  ['no entries give no grid', [], []],
])('%s', (_, entries, grids) => {
  const spans = buildGrids(entries).map(
    ({ days, firstColumn }) => `${days[0]?.time.slice(5)} ${days.at(-1)?.time.slice(5)} ${firstColumn}`,
  )
  expect(spans).toEqual(grids)
})

// The last entry is at 01:00, yet 00:01 already counts, because days are compared and not times.
test.each([
  ['2021-03-11T23:59+08:00', false],
  ['2021-03-12T00:01+08:00', true],
])('at %s, a camp that ends on March 12 has reached its last day: %s', (now, hasReached) => {
  jest.useFakeTimers({ now: new Date(now) })
  expect(hasReachedLastDay([entry('2021-03-10'), entry('2021-03-12')])).toBe(hasReached)
})
