// The HTML document on a bedtime lesson's poster.
import { px } from '@/components/StyleSheet'
import { hostedPicture } from './dailyKinds'
import type { LessonData } from './pageRecords'

/**
 * One pass over the text, so the `&` of a new entity is not escaped again: `<i>` becomes
 * `&#60;i&#62;`. Undefined gives an empty text.
 */
const escapeHtml = (text = '') => text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`)

/**
 * The title and category are text and get escaped, while the content is HTML and goes in as it is.
 * The class names must match those in `lessonStyle`.
 */
export const lessonDocument = (lesson: LessonData) => `<!doctype html>
<html lang="zh-CN">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1, minimum-scale=1, maximum-scale=1">
  </head>
  <body>
    <img class="background" src="${hostedPicture('/bedtimeShareBg%403x.png')}" alt="">
    <h1 class="title">${escapeHtml(lesson?.title)}</h1>
    <div class="category">${escapeHtml(lesson?.categoryName)}</div>
    <div class="lesson">${lesson?.content ?? ''}</div>
  </body>
</html>`

/** In design pixels. A title is short up to 5 characters, and medium up to 7. */
const shownSizes = {
  titles: { short: [72, 75], medium: [54, 75], long: [48, 66] },
  category: 42,
  text: [26, 42],
  margin: 36,
} as const

/**
 * Must keep the same keys as `shownSizes`, since `lessonStyle` reads either one.
 */
const capturedSizes = {
  titles: { short: [102, 126], medium: [90, 126], long: [78, 96] },
  category: 60,
  text: [32, 54],
  margin: 48,
} as const

function lengthOf(title: string) {
  // Spreading counts code points, so a rare character that takes two UTF-16 units counts once.
  const { length } = [...title]
  if (length <= 5) return 'short'
  return length <= 7 ? 'medium' : 'long'
}

const font = ([size, lineHeight]: readonly [number, number]) =>
  `font-size: ${px(size)}px; line-height: ${px(lineHeight)}px;`

/**
 * Returns CSS only, to be applied to the page from `lessonDocument`.
 */
export function lessonStyle(title = '', isViewShot = false) {
  // A title of 6 characters is medium: 54 on 75 on show, 90 on 126 in a capture. The top padding
  // is three margins, 108 or 144 design pixels.
  const { titles, category, text, margin } = isViewShot ? capturedSizes : shownSizes
  return `
    body { position: relative; padding: ${px(margin * 3)}px ${px(margin)}px ${px(margin)}px; color: #333; font-family: system-ui, sans-serif; }
    .background { position: absolute; z-index: -1; top: 0; left: 0; width: 100%; }
    .title { margin: 0; ${font(titles[lengthOf(title)])} text-align: center; overflow-wrap: anywhere; }
    .category { display: flex; align-items: center; justify-content: center; gap: 0.5em; margin: 0.4em 0 0.9em; font-size: ${px(category)}px; color: #947c6c; }
    .category::before, .category::after { content: ''; width: 1em; height: 2px; background: currentColor; }
    .lesson { ${font(text)} overflow-wrap: anywhere; }
    .lesson img { max-width: 100%; }`
}
