/** What the forms keep from the server. Unlike `removeEmojis`, it also takes in arrows, circled digits and the like. */
export const EMOJI_PATTERN = new RegExp(
  [
    '[\\uD83C-\\uD83E][\\uDC00-\\uDFFF][\\u200D\\uFE0F]?',
    '[\\d*#]\\uFE0F\\u20E3|[\\d#]\\u20E3',
    '[\\u203C-\\u3299]\\uFE0F\\u200D?',
    '[\\u2122-\\u2B55\\u303D\\u00A9\\u00AE\\u3030]',
  ].join('|'),
  'g',
)

/** While pinyin is typed on an iPhone's keyboard with nine keys, the text holds these digits. */
const PINYIN_DIGITS = /[➋-➒]/g

export const hasEmoji = (text: string) => text.replace(PINYIN_DIGITS, '').search(EMOJI_PATTERN) >= 0
