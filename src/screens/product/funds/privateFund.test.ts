/*
 * Pins down the texts that a private fund's figures, reservation state and name turn into,
 * including rounding and fallbacks.
 */
import { displayNameOf, formatMinimum, formatNetValue, formatYield, reservationOf } from './privateFund'

const fund = { productId: 'SM1', reserveId: 'R1', productName: 'Lirra-澜舟Nolt-1号' }

// The size is rounded before the sign returns, so halves move away from zero: -1.005 becomes
// 100.5, then 101, then -1.01. Text that is not a number passes through, except for the minimum,
// which gives undefined.
test.each([
  [formatYield, 8.1, '8.10%'],
  [formatYield, '8.075', '8.08%'],
  [formatYield, -1.005, '-1.01%'],
  [formatYield, -0.001, '0.00%'],
  [formatYield, '8.1%', '8.1%'],
  [formatYield, '浮动', '浮动'],
  [formatYield, undefined, '--'],
  [formatNetValue, '1.2', '1.2000'],
  [formatNetValue, '1.00105', '1.0011'],
  [formatNetValue, '', '--'],
  [formatMinimum, 100.4, '100'],
  [formatMinimum, '面议', undefined],
])('%p gives %p as %p', (format, value, text) => {
  expect(format(value)).toBe(text)
})

// Status 9 matches no known code and so reads as ended.
test.each([
  ['1', '开放预约', '2026-03-15 18:00  结束预约'],
  ['2', '即将开放', '2026-03-01 09:30 开始预约'],
  ['9', '已结束', '2026-03-15 18:00 结束预约'],
])('status %s reads %s, with "%s"', (reserveStatus, label, dateLine) => {
  // One time is a text and the other is in milliseconds, which covers both branches of formatTime.
  // The expected 18:00 needs the +08:00 zone.
  const times = { reserveStartTime: '2026-03-01 09:30:00', reserveEndTime: Date.parse('2026-03-15T18:00+08:00') }
  expect(reservationOf({ ...fund, ...times, reserveStatus })).toMatchObject({ label, dateLine })
})

test("the name is shown without its issuer's prefix", () => {
  expect(displayNameOf(fund)).toBe('澜舟1号')
})
