/*
 * Checks amounts in both directions: hundredths or thousandths to text, and typed text back to
 * hundredths. Anything that cannot be an exact integer must give the fallback or `undefined`, not
 * a wrong figure.
 */
import { formatMoney, formatMoneyShort, formatMoneyWhole, formatThousandths, parseMoney } from './money'

// Rounding works on the size without the sign, so -650 gives "-7", where `Math.round(-6.5)` would
// give -6. -30 rounds to "0" and then loses its minus.
test.each([
  [0, '0.00', '0', '0'],
  [5, '0.05', '0.05', '0'],
  [650, '6.50', '6.5', '7'],
  [1999, '19.99', '19.99', '20'],
  [10_000, '100.00', '100', '100'],
  ['123450', '1234.50', '1234.5', '1235'],
  [-30, '-0.30', '-0.3', '0'],
  [-650, '-6.50', '-6.5', '-7'],
])('%j hundredths are %s, short %s and whole %s', (amountE2, ...texts) => {
  expect([formatMoney(amountE2), formatMoneyShort(amountE2), formatMoneyWhole(amountE2)]).toEqual(texts)
})

// Commas come after rounding: 99,950 is 999.5, which becomes 1000 and then "1,000". Zero gets no
// "+" even when signed.
test.each([
  ['1,234,567.80', formatMoney(123_456_780, { grouped: true })],
  ['-123.45', formatMoney(-12_345, { grouped: true, signed: true })],
  ['+1,000.00', formatMoney(100_000, { grouped: true, signed: true })],
  ['0.00', formatMoney(0, { signed: true })],
  ['1,006.5', formatMoneyShort(100_650, { grouped: true })],
  ['1,000', formatMoneyWhole(99_950, { grouped: true })],
  ['999', formatMoneyWhole(99_999, { roundDown: true })],
  ['1.025', formatThousandths(1025)],
  ['20', formatThousandths(20_000)],
])('options give %s', (expected, text) => {
  expect(text).toBe(expected)
})

// `Number(' ')` is 0, so a blank text needs the check of its form; 1e30 passes that but is no safe
// integer.
test.each([undefined, null, '', ' ', 'abc', NaN, Infinity, 1e30])('%p gives the fallback', (amount) => {
  expect([formatMoney(amount), formatMoneyWhole(amount), formatMoneyShort(amount, { fallback: '' })]).toEqual([
    '--',
    '--',
    '',
  ])
})

// Three decimals are kept and the last one rounds: "1.005" becomes 1005, then 100.5, then 101,
// while "1.0049" is cut to 1004 and gives 100.
test.each([
  ['19.99', 1999],
  ['1.005', 101],
  ['1.0049', 100],
  [' 6. ', 600],
  ['.5', 50],
  ['0', 0],
  ['', undefined],
  ['.', undefined],
  ['900元', undefined],
  ['-1', undefined],
  ['1e3', undefined],
  ['9'.repeat(20), undefined],
])('the typed text %j is %p hundredths', (text, amountE2) => {
  expect(parseMoney(text)).toBe(amountE2)
})
