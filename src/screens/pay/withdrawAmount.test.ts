/*
 * Checks how typed text is trimmed and capped, and where the range warnings begin.
 */
import { nextInput, rangeWarning } from './withdrawAmount'

// The previous text is "7", so a refused change is easy to tell. "900元" keeps 900, or 90,000
// hundredths, and is capped at 50,000, shown as "500".
test.each([
  ['a third decimal is dropped', '12.345', 50_000, '12.34'],
  ['a letter is dropped', '12a', 50_000, '12'],
  ['a trailing point stays', '10.', 50_000, '10.'],
  ['a zero alone is refused', '0', 50_000, '7'],
  ['a point alone is refused', '.', 50_000, '7'],
  ['more than the balance becomes the balance', '10', 990, '9.9'],
  ['a pasted amount with a unit is capped too', '900元', 50_000, '500'],
])('%s', (_, text, cashAmtE2, shown) => {
  expect(nextInput(text, '7', cashAmtE2)).toBe(shown)
})

// Tests each bound and its neighbour outside; the bounds themselves are allowed.
test.each([
  [999, '* 最低提现金额10元'],
  [1000, ''],
  [100_000, ''],
  [100_001, '* 最高提现金额1000元'],
])('the warning for %d hundredths is "%s"', (amountE2, warning) => {
  expect(rangeWarning(amountE2)).toBe(warning)
})
