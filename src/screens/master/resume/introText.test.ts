/*
 * Pins what `checkIntro` returns for typed text: symbols go but plain digits stay, the limit
 * counts the symbols too, and emptiness is judged without them.
 */
import { checkIntro } from './introText'

test.each([
  ['emoji, keycaps, arrows and circled digits are removed', '稳健👍🏻→①1️⃣❤️©，ok 12', { resume: '稳健，ok 12' }],
  ['a text at the limit is saved', '字'.repeat(1000), { resume: '字'.repeat(1000) }],
  ['the limit counts the text as typed', `${'字'.repeat(999)}😀`, { refusal: '不能保存,做多输入1000字' }],
  ['a text of emoji only is refused', '😀👨‍👩‍👧', { refusal: '还没有输入，不能保存' }],
  ['a text of blanks only is refused', ' \n', { refusal: '还没有输入，不能保存' }],
])('%s', (_, typed, result) => {
  expect(checkIntro(typed)).toEqual(result)
})
