/*
 * Checks the printed times against a faked clock. Relative wording follows the phone's own days,
 * while dates are printed in China's time, so each test builds its moments with the helper for the
 * clock it is about.
 */
import * as formats from './timeFormats'

/** A time by the clock in China, and one by the phone's own. */
const china = (time: string) => Date.parse(`${time}+08:00`)
/**
 * A date and time without an offset is read in the phone's own zone.
 */
const local = (time: string) => Date.parse(time)

// Up to six hours the time passed decides, so 40 minutes across midnight is still "30分钟前". After
// that calendar days count: 11 March 23:00 to 20 March 01:00 is nine days, though only eight full
// ones have passed. A time ahead of the clock reads "刚刚".
test.each([
  ['2024-03-20T12:00', '2024-03-20T13:00', '刚刚'],
  ['2024-03-20T12:00', '2024-03-20T11:30', '刚刚'],
  ['2024-03-20T00:30', '2024-03-19T23:50', '30分钟前'],
  ['2024-03-20T12:00', '2024-03-20T10:59', '1小时前'],
  ['2024-03-20T12:00', '2024-03-20T06:00', '6小时前'],
  ['2024-03-20T12:00', '2024-03-20T05:00', '今天'],
  ['2024-03-20T08:00', '2024-03-19T23:50', '昨天'],
  ['2024-01-01T12:00', '2023-12-31T12:00', '昨天'],
  ['2024-03-20T01:00', '2024-03-11T23:00', '9天前'],
  ['2024-03-20T12:00', '2024-03-10T06:00', '03-10'],
  ['2024-01-05T12:00', '2023-12-24T06:00', '2023-12-24'],
])('at %s a comment of %s is of "%s"', (now, time, text) => {
  jest.useFakeTimers({ now: local(now) })
  expect(formats.commentTimeFormat(local(time))).toBe(text)
})

// "昨天" wins over the custom patterns; otherwise the year of the time picks one of the two.
test.each([
  ['2024-03-19T06:00', '昨天'],
  ['2024-02-20T06:00', '02月20日'],
  ['2023-03-20T06:00', '23年03月20日'],
])('the day of %s reads "%s"', (time, text) => {
  jest.useFakeTimers({ now: local('2024-03-20T12:00') })
  expect(formats.dayTimeFormat(local(time), true, 'YY年MM月DD日', 'MM月DD日')).toBe(text)
})

// Half past midnight in China is still 4 March in UTC, so a formatter that forgot the shift would
// print the wrong day.
test.each([
  ['orderTimeFormat', '2024-03-05 00:30', ''],
  ['qaTimeFormat', '03-05', ''],
  ['courseTimeFormat', '03月05日', ''],
  ['hourFormat', '00:30', ''],
  ['paperTimeFormat', '3月5日 星期二', ''],
  ['lastViewTimeFormat', '2024-03-05', '2025-06-01'],
  ['auditTimeFormat', '2024-03-05 00:30:09', '2025-06-01 07:00:00'],
] as const)("%s prints China's time, from seconds and from milliseconds", (name, text, withoutTime) => {
  jest.useFakeTimers({ now: china('2025-06-01T07:00:00') })
  const time = china('2024-03-05T00:30:09')
  const format = formats[name]
  // The seconds have ten digits, which is how they are told from milliseconds. 0 means no time:
  // most formatters then print nothing, but the last two fall back to the server's present time.
  expect([format(time), format(String(time / 1000)), format(0)]).toEqual([text, text, withoutTime])
})

// The second moment is only two minutes after the clock but on the next date. A missing time
// counts as 0, which falls in 1970.
test('a day ends at midnight in China', () => {
  jest.useFakeTimers({ now: china('2024-03-05T23:59:00') })
  expect(formats.isSameDay(china('2024-03-05T00:01:00') / 1000)).toBe(true)
  expect(formats.isSameDay(china('2024-03-06T00:01:00'))).toBe(false)
  expect(formats.isSameDay(undefined)).toBe(false)
})

// The first label drops leading units that are zero, so 65 loses "00时"; the second drops the
// seconds once there are hours.
test.each([
  [0, '0秒', '0秒'],
  [5, '05秒', '5秒'],
  [65, '01分05秒', '1分5秒'],
  [3605, '01时00分05秒', '1时0分'],
])('%d seconds read "%s" and "%s"', (seconds, ...texts) =>
  expect([formats.formatSeconds(seconds), formats.formatDuration(seconds)]).toEqual(texts),
)
