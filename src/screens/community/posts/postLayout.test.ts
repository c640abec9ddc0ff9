/*
 * Pins the limits at which the two layout helpers change their answer, with values on and around
 * them.
 */
import { getImgSize, lineLimitOf } from './postLayout'

// 500x893 has a ratio of 0.5599, which is rounded to 0.56 and so just reaches the scaled branch:
// 360 * 500 / 893 gives 202.
test.each([
  ['400x1000', 202, 360],
  ['500x893', 202, 360],
  ['750x1000', 270, 360],
  ['1100x1000', 360, 360],
  ['1200x1000', 590, 330],
  ['1780x1000', 590, 331],
  ['3000x1000', 590, 220],
  ['0x0', 360, 360],
  ['unknown', 360, 360],
])('a single picture of the size %s is shown %d by %d', (size, width, height) => {
  // The date in the path supplies the first number of the link, so the size becomes the second and
  // third.
  expect(getImgSize(`https://images.example/20240101/${size}.jpg`)).toEqual({ width, height })
})

test.each([
  ['an early line break gives a list 7 lines', 139, 5, 7],
  ['a late line break keeps the limit', 140, 5, 5],
  ['without a limit the text is whole', 0, undefined, undefined],
])('%s', (_, breakIndex, limit, lines) => {
  // breakIndex characters precede the break: after 139 it is the 140th character, the last one
  // examined, and after 140 it lies just outside.
  expect(lineLimitOf(`${'字'.repeat(breakIndex)}\n字`, limit)).toBe(lines)
})
