import { isBlank } from '@/components/format/blank'

export const INTRO_LIMIT = 1000

/** Emoji, keycaps and pictographs. Unlike `removeEmojis`, it also takes arrows, stars and circled digits. */
const SYMBOLS =
  /[\u{1F000}-\u{1FBFF}](?:\u200D|\uFE0F)?|[\d*#]\uFE0F\u20E3|[\d#]\u20E3|[\u203C-\u3299]\uFE0F\u200D?|[\u2122-\u2B55\u303D\u00A9\u00AE\u3030]/gu

/** The text to send for what was typed, or why it cannot be saved. */
export function checkIntro(typed: string): { resume: string } | { refusal: string } {
  const resume = typed.replace(SYMBOLS, '')
  // A joined emoji can leave its variation selector behind.
  if (isBlank(resume.replaceAll('\uFE0F', ''))) return { refusal: '还没有输入，不能保存' }
  if (typed.length > INTRO_LIMIT) return { refusal: '不能保存,做多输入1000字' }
  return { resume }
}
