/** An outline without a colour, and the box around its ink in the outline's own coordinates. */
export interface Glyph {
  d: string
  /**
   * `stamp` scales by the longer of the two sides and `plain` makes them the view box, so they
   * have to match the ink.
   */
  width: number
  height: number
  /**
   * Missing means 0. `padded` makes it negative: a glyph 36 wide in a square of 60 gets 0 - (60 -
   * 36) / 2 = -12, and `plain` then moves the path 12 to the right.
   */
  left?: number
  top?: number
}

/** The glyph in the middle of a square, for boxes that are a touch area rather than the picture's size. */
export const padded = ({ d, width, height, left = 0, top = 0 }: Glyph, side: number): Glyph => ({
  d,
  width: side,
  height: side,
  left: left - (side - width) / 2,
  top: top - (side - height) / 2,
})

type Point = readonly [x: number, y: number]

/**
 * Two decimals keep the path strings short: 3.14159 becomes 3.14.
 */
const tidy = (...numbers: number[]) => numbers.map((number) => Math.round(number * 100) / 100).join(' ')

// A caller recolours an icon by its fill, so lines are drawn as filled shapes. These all wind
// anticlockwise: where they overlap, they join.

function segment([x1, y1]: Point, [x2, y2]: Point, radius: number) {
  // The points must differ, since a length of 0 would put NaN into the path.
  const scale = radius / Math.hypot(x2 - x1, y2 - y1)
  // The line's direction turned by a quarter and cut to the radius: from (0, 0) to (10, 0) with
  // radius 2 it is (0, 2), the step from the middle to one long side.
  const [dx, dy] = [(y1 - y2) * scale, (x2 - x1) * scale]
  // The last 0 is the sweep. It bends the half circle outwards at both ends and keeps the winding
  // anticlockwise.
  const cap = `A${radius} ${radius} 0 0 0 `
  // The example above gives `M0 2 10 2A2 2 0 0 0 10 -2L0 -2A2 2 0 0 0 0 2z`. The second pair after
  // `M` is already a line.
  return `M${tidy(x1 + dx, y1 + dy, x2 + dx, y2 + dy)}${cap}${tidy(x2 - dx, y2 - dy)}L${tidy(x1 - dx, y1 - dy)}${cap}${tidy(x1 + dx, y1 + dy)}z`
}

/** A line through the points, with round ends and corners. */
const pen = (weight: number, ...points: Point[]) =>
  points.map((to, index) => (index === 0 ? '' : segment(points[index - 1] ?? to, to, weight / 2))).join('')

/**
 * Starts at the leftmost point and goes round in two halves. A sweep of 0 winds like `segment`, 1
 * the other way.
 */
const round = (x: number, y: number, radius: number, sweep: 0 | 1 = 0) =>
  `M${tidy(x - radius, y)}a${radius} ${radius} 0 1 ${sweep} ${2 * radius} 0 ${radius} ${radius} 0 1 ${sweep} ${-2 * radius} 0z`

/**
 * The inner circle winds against the outer one, so the nonzero rule leaves a hole. The weight lies
 * inside the radius: 20 and 2.5 leave a hole of radius 17.5.
 */
const hoop = (x: number, y: number, radius: number, weight: number) =>
  round(x, y, radius) + round(x, y, radius - weight, 1)

/**
 * Joining needs no separator because each shape starts with its own `M`.
 */
const glyph = (width: number, height: number, ...shapes: string[]): Glyph => ({ width, height, d: shapes.join('') })

const times = (count: number, shape: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => shape(index)).join('')

/**
 * The points stand half a pen's weight inside the box, so that the round ends just touch its edge:
 * 20 + 2 = 22. A new weight needs new points.
 */
export const chevronLeft = glyph(22, 40, pen(4, [20, 2], [2, 20], [20, 38]))
export const chevronRight = glyph(22, 40, pen(5, [2.5, 2.5], [19.5, 20], [2.5, 37.5]))
export const chevronUp = glyph(40, 22, pen(5, [2.5, 19.5], [20, 2.5], [37.5, 19.5]))
export const chevronDown = glyph(40, 22, pen(5, [2.5, 2.5], [20, 19.5], [37.5, 2.5]))
export const arrowLeft = glyph(40, 36, pen(4, [18, 2], [2, 18], [18, 34]), pen(4, [2, 18], [38, 18]))

export const cross = glyph(36, 36, pen(4, [2, 2], [34, 34]), pen(4, [34, 2], [2, 34]))
export const boldCross = glyph(36, 36, pen(7, [3.5, 3.5], [32.5, 32.5]), pen(7, [32.5, 3.5], [3.5, 32.5]))
export const plus = glyph(36, 36, pen(5, [18, 2.5], [18, 33.5]), pen(5, [2.5, 18], [33.5, 18]))
export const minus = glyph(36, 6, pen(6, [3, 3], [33, 3]))
export const tick = glyph(36, 26, pen(5, [2.5, 13], [13, 23.5], [33.5, 2.5]))
export const exclamation = glyph(6, 36, pen(6, [3, 3], [3, 22]), round(3, 33, 3))
export const hash = glyph(
  36,
  36,
  pen(4, [14, 2], [9, 34]),
  pen(4, [27, 2], [22, 34]),
  pen(4, [4, 12], [34, 12]),
  pen(4, [2, 24], [32, 24]),
)

export const dot = glyph(20, 20, round(10, 10, 10))
export const ring = glyph(40, 40, hoop(20, 20, 20, 2.5))
export const ellipsis = glyph(44, 8, round(4, 4, 4), round(22, 4, 4), round(40, 4, 4))
/**
 * The last dot has its centre at 2 + 12 * 8 = 98 and ends at 100, the width.
 */
export const dotsAcross = glyph(
  100,
  4,
  times(9, (index) => round(2 + 12 * index, 2, 2)),
)
/**
 * The last dash runs from 3 + 14 * 10 = 143 to 151, which leaves 3 free below it, as above the
 * first.
 */
export const dashesDown = glyph(
  2,
  154,
  times(11, (index) => `M0 ${3 + 14 * index}v8h2v-8z`),
)
export const rule = glyph(2, 40, 'M0 0v40h2V0z')
/**
 * The last bar lies at 2 + 14 * 2 = 30, and half its weight brings it to 32, the height.
 */
export const bars = glyph(
  40,
  32,
  times(3, (index) => pen(4, [2, 2 + 14 * index], [38, 2 + 14 * index])),
)
export const drawer = glyph(40, 32, pen(4, [2, 2], [38, 2]), pen(4, [2, 16], [26, 16]), pen(4, [2, 30], [38, 30]))

export const lens = glyph(40, 40, hoop(17.5, 17.5, 17.5, 3.8), pen(3.8, [29.5, 29.5], [38, 38]))
export const shareOut = glyph(
  40,
  40,
  pen(3.6, [16, 4], [2, 4], [2, 38], [36, 38], [36, 24]),
  pen(3.6, [25, 2], [38, 2], [38, 15]),
  pen(3.6, [38, 2], [19, 21]),
)
export const closedEye = glyph(
  44,
  22,
  pen(4, [2, 2], [7, 7.5], [14, 11], [22, 12], [30, 11], [37, 7.5], [42, 2]),
  pen(4, [9, 9], [5, 16]),
  pen(4, [22, 12], [22, 20]),
  pen(4, [35, 9], [39, 16]),
)
export const sunrise = glyph(
  44,
  38,
  'M33 24a11 11 0 0 0-22 0z',
  pen(4, [22, 2], [22, 7]),
  pen(4, [6, 8], [9.5, 11.5]),
  pen(4, [38, 8], [34.5, 11.5]),
  pen(4, [2, 28], [42, 28]),
  pen(4, [12, 36], [32, 36]),
)

export const pointerUp = glyph(16, 10, 'M0 10L7 .6q1-1.2 2 0L16 10z')
export const pointerDown = glyph(16, 10, 'M0 0l7 9.4q1 1.2 2 0L16 0z')
export const pointerRight = glyph(10, 16, 'M0 0l9.4 7q1.2 1 0 2L0 16z')

export const play = glyph(22, 26, 'M0 2.5Q0-1 3 .7l17.5 10.5q3 1.8 0 3.6L3 25.3Q0 27 0 23.5z')
export const pause = glyph(20, 26, pen(6, [3, 3], [3, 23]), pen(6, [17, 3], [17, 23]))
export const soundBars = glyph(26, 26, pen(4, [3, 12], [3, 24]), pen(4, [13, 2], [13, 24]), pen(4, [23, 8], [23, 24]))

/**
 * `pen` knows straight pieces only, so the S is bent out of eight points whose round joints soften
 * the corners.
 */
export const versus = glyph(
  46,
  28,
  pen(5, [2.5, 2.5], [11, 25.5], [21, 2.5]),
  pen(5, [43, 2.5], [33, 2.5], [28, 7], [30, 12], [41, 16], [43, 21], [38, 25.5], [26, 25.5]),
)
