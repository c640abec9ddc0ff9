/** White space of any width, and the zero-width characters that come with pasted text. */
const BLANK = /^[\s\u200B-\u200D\u2060]*$/
const BLANK_ENTITIES = /&(nbsp|ensp|emsp|thinsp|#160|#12288|#xa0|#x3000);/gi
const MEDIA_TAG = /<(img|iframe|video|audio)\b/i

/** Whether a text has nothing to read. */
export const isBlank = (text: string) => BLANK.test(text)

/** Whether an HTML fragment has neither text to read nor a picture or other media. */
export function isBlankHtml(html: string) {
  if (MEDIA_TAG.test(html)) return false
  return isBlank(html.replace(/<[^>]*>/g, '').replace(BLANK_ENTITIES, ''))
}
