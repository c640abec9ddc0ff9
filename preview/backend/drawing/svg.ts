// The SVG helpers that the sample pictures are built from.

type Attributes = Record<string, string | number>

/**
 * Control characters become spaces because XML forbids most of them. The rest is replaced in a
 * single pass, so the `&` of a new reference is not escaped again: `<` becomes `&#60;`.
 */
const escape = (text: string) =>
  text.replace(/\p{Cc}/gu, ' ').replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`)

/**
 * Attribute values are escaped here, but children go in as they are: they must be finished markup,
 * and plain text has to pass through `words`.
 */
function element(name: string, attributes: Attributes, ...children: string[]) {
  const pairs = Object.entries(attributes).map(([key, value]) => ` ${key}="${escape(String(value))}"`)
  return `<${name}${pairs.join('')}>${children.join('')}</${name}>`
}

/** A canvas draws only a picture that states its width and height. */
export const svg = (width: number, height: number, ...parts: string[]) =>
  element('svg', { xmlns: 'http://www.w3.org/2000/svg', width, height, viewBox: `0 0 ${width} ${height}` }, ...parts)

export const box = (x: number, y: number, width: number, height: number, rx: number, fill: string) =>
  element('rect', { x, y, width, height, rx, fill })

export const circle = (cx: number, cy: number, r: number, fill: string) => element('circle', { cx, cy, r, fill })

export const oval = (cx: number, cy: number, rx: number, ry: number, fill: string) =>
  element('ellipse', { cx, cy, rx, ry, fill })

export const shape = (d: string, fill: string) => element('path', { d, fill })

/**
 * Without `fill: 'none'` SVG would fill the path in black.
 */
export const line = (d: string, stroke: string, width: number) =>
  element('path', {
    d,
    stroke,
    fill: 'none',
    'stroke-width': width,
    'stroke-linecap': 'round',
    'stroke-linejoin': 'round',
  })

export const words = (text: string, attributes: Attributes) => element('text', attributes, escape(text))

/**
 * The opacity applies to the group as a whole, so parts that overlap inside it do not show through
 * one another.
 */
export const faint = (opacity: number, ...parts: string[]) => element('g', { opacity }, ...parts)

/**
 * The scale works around the parts' own origin and the shift comes after it, so `x` and `y` are in
 * the units of the parent. Stroke widths are scaled too.
 */
export const placed = (x: number, y: number, scale: number, ...parts: string[]) =>
  element('g', { transform: `translate(${x} ${y}) scale(${scale})` }, ...parts)

/** Defines the fill `url(#id)`, which runs downwards or, with a `slant` of 1, from corner to corner. */
export const gradient = (id: string, colours: readonly string[], slant = 0) =>
  element(
    'linearGradient',
    { id, x2: slant, y2: 1 },
    ...colours.map((colour, index) => element('stop', { offset: index / (colours.length - 1), 'stop-color': colour })),
  )
