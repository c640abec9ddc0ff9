/*
 * Checks the number labels at the points where they change form, and the two tests that decide
 * whether a text is a number.
 */
import { formatNum, isIntNum, isRealNum, returnUnit, thousandBitSeparator } from './numberLabels'

// The threshold itself is shown. 99,999 rounds up to "10万" without the plus, which begins at
// exactly 100,000.
test.each([
  [49, undefined, ''],
  [50, undefined, '50'],
  [5, 0, '5'],
  [0, 0, ''],
  [10_000, undefined, '1万'],
  [12_345, undefined, '1.2万'],
  [99_999, undefined, '10万'],
  [100_000, undefined, '10万+'],
])('a count of %d above the threshold %s reads "%s"', (count, threshold, label) =>
  expect(formatNum(count, threshold)).toBe(label),
)

// Groups of three are counted back from the end of the text, so a value with two decimals gets no
// commas.
test.each([
  [1_234_567, false, '1,234,567'],
  ['100000', true, '100,000万'],
  ['1234.56', false, '1234.56'],
  [0, true, '--'],
])('%s in groups (unit: %s) reads "%s"', (value, withUnit, label) =>
  expect(thousandBitSeparator(value, withUnit)).toBe(label),
)

// The last case guards the rounding to fifteen digits, which hides the floating-point noise a
// division can leave.
test.each([
  [0, ''],
  [9999, '9999元'],
  [12_345, '1.2345万元'],
  [10_000.1, '1.00001万元'],
])('%d yuan read "%s"', (yuan, label) => expect(returnUnit(yuan)).toBe(label))

// Leading zeros are allowed in a whole number, but a sign, an exponent or blanks around it are
// not.
test.each([
  ['007', true, true],
  ['0', true, false],
  [' -1.5e3 ', true, false],
  ['1.2.3', false, false],
  [' ', false, false],
  ['', false, false],
])('"%s" is a number: %s, and a whole one above 0: %s', (text, isReal, isWhole) =>
  expect([isRealNum(text), isIntNum(text)]).toEqual([isReal, isWhole]),
)
