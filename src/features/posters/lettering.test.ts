/*
 * Pins down the estimated widths by which poster texts are broken and cut.
 */
import { drawText, wrap } from './lettering'

const wide = (count: number) => '财'.repeat(count)

// At size 16, 17 wide characters measure 272, within 285, so an 18th is still taken.
test.each([
  ['an empty text has no line', '', []],
  ['18 characters fill a line', wide(18), [wide(18)]],
  ['the 19th starts the next', wide(19), [wide(18), '财']],
  ['Latin letters are narrower', 'a'.repeat(34), ['a'.repeat(33), 'a']],
  ...['📈', '👍🏻', '🇨🇳', '👨‍👩‍👧‍👦', '1️⃣', '𠮷'].map((piece): [string, string, string[]] => [
    `${piece} at the end of a line stays whole`,
    `${wide(17)}${piece}富`,
    [wide(17) + piece, '富'],
  ]),
])('%s', (_, text, lines) => {
  expect(wrap(text, 16)).toEqual(lines)
})

// At size 20, six characters measure 120; cutting wraps at 100 − 40 = 60, which takes four.
test.each([
  ['a text that just fits stays as it is', wide(5), wide(5)],
  ['a longer one is cut', wide(6), `${wide(4)}…`],
  ['a missing one is not printed as "undefined"', undefined, ''],
])('on one line, %s', (_, text, shown) => {
  expect(drawText(text, 0, 0, { size: 20, color: '#000' }, 100).text).toBe(shown)
})
