/*
 * Checks which HTML counts as blank: `&amp;nbsp;` does not, because it shows as the literal text
 * `&nbsp;`.
 */
import { isBlankHtml } from './blank'

test.each([
  ['', true],
  [' \n\u3000\u00A0\u200B', true],
  ['<p>&nbsp;</p><div><br></div><ul><li>&#12288;</li></ul>', true],
  ['<p><img src="a.png"></p>', false],
  ['<p>&nbsp;文</p>', false],
  ['<p>&amp;nbsp;</p>', false],
])('%j is blank: %s', (html, expected) => {
  expect(isBlankHtml(html)).toBe(expected)
})
