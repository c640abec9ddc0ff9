/*
 * Covers the edges of the format check: letter case, month and day ranges, and length, but not the
 * days of a particular month.
 */
import { isIdCardNumber } from './idCardNumber'

test.each([
  ['a small check letter', '31010419900101123x', true],
  ['the 31st of any month', '310104199002311234', true],
  ['month 13', '310104199013011234', false],
  ['day 00', '310104199001001234', false],
  ['day 32', '310104199001321234', false],
  ['17 characters', '31010419900101123', false],
])('%s', (_, text, isValid) => expect(isIdCardNumber(text)).toBe(isValid))
