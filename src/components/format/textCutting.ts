/** A name that is all digits may come from the server as a number. */
type Wording = string | number | null | undefined

/** A character, or an emoji together with all that zero-width joiners tie to it. */
const PIECE = /[\u{10000}-\u{10ffff}](?:\u200d.\ufe0f?)+|./gsu

const widthOf = (piece: string) =>
  [...piece].reduce((width, point) => width + (point.length > 1 ? 3 : point > '\xff' ? 2 : 1), 0)

/** As much of the text as fits the width `limit`, where a Latin letter counts 1, a Chinese character 2 and an emoji 3. */
export function substring(wording: Wording, limit: number, ellipsis = false) {
  const text = String(wording ?? '')
  let width = 0
  for (const { 0: piece, index } of text.matchAll(PIECE)) {
    width += widthOf(piece)
    if (width > limit) return text.slice(0, index) + (ellipsis ? '...' : '')
  }
  return text
}

export const nameFormat = (text: Wording, limit = 12, ellipsis = true) => substring(text, limit, ellipsis)

export const truncateText = (text: Wording, limit = 10) => substring(text, limit, true)

/** At most `length` UTF-16 units. An emoji that crosses the limit is dropped whole. */
export const cutToLength = (text: string, length: number) =>
  text.length > length ? text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '') : text

/** A pasted phone number that is too long first loses its blanks and dashes, and China's country code. */
export const cutPhoneNumber = (text: string, length = 11) =>
  cutToLength(text.length > length ? text.replace(/\D/g, '').replace(/^(00)?86/, '') : text, length)
