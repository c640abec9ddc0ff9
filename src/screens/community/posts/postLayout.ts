// How much room a post's text and picture take.

const SQUARE = { width: 360, height: 360 }

/** The box of a single picture, in design pixels. Its own size is the second and the third number in its link. */
export function getImgSize(url: string) {
  const [, width, height] = url.match(/\d+/g)?.map(Number) ?? []
  if (!width || !height) return SQUARE

  const ratio = Number((width / height).toFixed(2))
  if (ratio < 0.56) return { width: 202, height: 360 }
  if (ratio < 1) return { width: Math.round((360 * width) / height), height: 360 }
  if (ratio < 1.2) return SQUARE
  if (ratio < 1.78) return { width: 590, height: 330 }
  if (ratio < 2.95) return { width: 590, height: Math.round((590 * height) / width) }
  return { width: 590, height: 220 }
}

/** A text that breaks its lines early holds less in each, so a list shows more of them. */
export function lineLimitOf(content: string, numberOfLines?: number) {
  if (numberOfLines === undefined) return undefined
  return content.slice(0, 140).includes('\n') ? 7 : numberOfLines
}
