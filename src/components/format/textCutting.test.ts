/*
 * Checks the cutting of texts by display width, of phone numbers by length, and the removal of
 * emoji. The names and titles go through the same `substring`, with different limits.
 */
import { removeEmojis } from './removeEmojis'
import { cutPhoneNumber, nameFormat, substring, truncateText } from './textCutting'

/**
 * Three emoji and two joiners: its width is 3 × 3 + 2 × 2 = 13, as a joiner counts 2. With the "a"
 * in front it needs 14, so a limit of 13 drops it whole.
 */
const family = '👨‍👩‍👧'

test.each([
  ['a Latin letter counts 1', 'abc', 2, 'ab...'],
  ['a text that fits exactly is not cut', '一二三四五', 10, '一二三四五'],
  ['a Chinese character counts 2', '一二三四五六', 11, '一二三四五...'],
  ['an emoji counts 3, and is never halved', 'a😀b', 3, 'a...'],
  ['a joined emoji is dropped whole', `a${family}`, 13, 'a...'],
  ['what follows a joined emoji counts by itself', `${family}王小明`, 15, `${family}王...`],
  ['the text after a joined emoji that ends with a symbol counts by itself', '🤷‍♀️王小明理财', 12, '🤷‍♀️王...'],
  ['a limit of zero leaves only the ellipsis', '王', 0, '...'],
  ['a missing text returns an empty string', null, 5, ''],
])('%s', (_, text, limit, shown) => expect(substring(text, limit, true)).toBe(shown))

// Only a text over 11 characters is stripped, so the last number keeps its dash. The one with 12
// digits has no country code to lose and is cut at the end.
test.each([
  ['138 0013 8000', '13800138000'],
  ['+86 138-0013-8000', '13800138000'],
  ['0086 13800138000', '13800138000'],
  ['138001380001', '13800138000'],
  ['400-8208820', '400-8208820'],
])('the phone number %s becomes %s', (text, number) => expect(cutPhoneNumber(text)).toBe(number))

// The seven characters are 14 wide: a limit of 12 holds six, 10 holds five and 4 holds two.
test('names are cut at 12 and titles at 10, with an ellipsis unless it is turned off', () => {
  const text = '一二三四五六七'
  expect([nameFormat(text), nameFormat(text, 4, false), truncateText(text)]).toEqual([
    '一二三四五六...',
    '一二',
    '一二三四五...',
  ])
})

test('removeEmojis removes emoji and keeps digits', () =>
  expect(removeEmojis(`1号${family}客户❤️#2`)).toBe('1号客户#2'))

test('a name that comes as a number is cut like its digits', () =>
  expect(nameFormat(13800138000, 8)).toBe('13800138...'))
