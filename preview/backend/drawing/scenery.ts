// Landscapes at daybreak, for posters of 750 by 1334.
import { pick, scatter, times } from '../samples'
import { box, circle, faint, gradient, line, oval, placed, shape } from './svg'

interface Light {
  /**
   * Colours from the top down. At least two are needed, since `gradient` divides by their number
   * less one.
   */
  sky: readonly string[]
  sun: string
  /** From the horizon to the foreground. */
  land: readonly [string, string, string, string]
  ink: string
}

const lights: readonly Light[] = [
  {
    sky: ['#FFF8EA', '#FFE6BF', '#FFBE94'],
    sun: '#FF8A5B',
    land: ['#F0A98C', '#D08379', '#8F5C6E', '#4F3D5A'],
    ink: '#54384A',
  },
  {
    sky: ['#CFE5FB', '#EDF4FA', '#FFEBCB'],
    sun: '#FFC24D',
    land: ['#A9C7E6', '#76A2D4', '#4777B5', '#244A85'],
    ink: '#1D3D70',
  },
  {
    sky: ['#F6F5E9', '#EAF1E0', '#FBEBC4'],
    sun: '#F2784B',
    land: ['#B0D2BC', '#79B39F', '#418A7E', '#1E5A57'],
    ink: '#1B4A47',
  },
  {
    sky: ['#1D2B57', '#585A96', '#F6B490'],
    sun: '#FFE7B3',
    land: ['#A283A6', '#6E6396', '#43467A', '#222A52'],
    ink: '#FFF3DA',
  },
  {
    sky: ['#E7E4F8', '#FBE8EC', '#FFDCC2'],
    sun: '#FFFBF0',
    land: ['#D3B7D6', '#A897C9', '#7872B0', '#474A86'],
    ink: '#3D3F78',
  },
]

/**
 * The water line of the lake. The sun's disc reaches down to y 918, so the scene, drawn after it,
 * hides its foot.
 */
const HORIZON = 900

/** The crest of a range of hills, closed along the poster's lower edge. */
function ridge(seed: number, base: number, rise: number, peaks: number) {
  // The distance between two turning points of the crest: six peaks give 125.
  const step = 750 / peaks
  // Alternate points are lifted by `rise`, and each by a scattered amount on top. Two points more
  // than `peaks` let the crest run past both edges: with six peaks it goes from x -37.5 to 837.5.
  const heights = times(
    peaks + 2,
    (index) => base - ((index + seed) % 2) * rise - scatter(seed * 7 + index * 3, 0, rise) / 2,
  )
  // `S` mirrors the previous control point, and each control point lies level with its end point,
  // so the curve is flat there and joins without a corner.
  const curves = heights.slice(1).map((y, index) => `S${(index + 0.28) * step} ${y} ${(index + 0.7) * step} ${y}`)
  return `M${-0.3 * step} ${heights[0]}${curves.join('')}V1334H0z`
}

/**
 * `y` is near the lowest branches, not at the foot: at 1230 and a scale of 1.5 the tree spans 1050
 * to 1296.
 */
const pine = (x: number, y: number, scale: number, fill: string) =>
  placed(x, y, scale, shape('M0-120l22 44h-11l23 40H19l25 40H4v40h-8V4h-40l25-40h-15l23-40h-11z', fill))

const boat = (x: number, y: number, scale: number, hull: string) =>
  placed(
    x,
    y,
    scale,
    shape('M4-124q46 50 52 112H4zM-4-96v84h-46q32-34 46-84z', '#FFF'),
    shape('M-60-5H66L46 18h-88z', hull),
  )

/**
 * The sun's reflection: seven strokes that narrow unevenly and fade from 0.75 to 0.21 towards the
 * viewer.
 */
const ripples = (x: number, top: number, colour: string) =>
  times(7, (row) => {
    // Odd rows are 22 wider on each side, which gives half widths of 104, 114, 80, 90, 56, 66 and
    // 32.
    const half = 104 - row * 12 + (row % 2) * 22
    return faint(0.75 - row * 0.09, line(`M${x - half} ${top + 22 + row * 26}h${half * 2}`, colour, 6))
  }).join('')

/**
 * Paints over the sky and sun and has to fill the poster below them. Fills such as `url(#land0)`
 * work only beside the gradients that `scenery` defines.
 */
type Scene = (light: Light, seed: number, sunX: number) => string[]

/**
 * Painted from far to near: each range starts 116 lower, with fewer and flatter peaks. Adding
 * `depth` to the seed also swaps high and low points between neighbouring ranges.
 */
const mountains: Scene = ({ land }, seed) => [
  ...times(4, (depth) =>
    shape(ridge(seed + depth, 930 + depth * 116, 84 - depth * 12, 6 - depth), `url(#land${depth})`),
  ),
  pine(84, 1230, 1.5, land[3]),
  pine(168, 1250, 1.1, land[3]),
  pine(672, 1250, 1.2, land[3]),
]

/**
 * The far ridge is closed at the poster's lower edge, so the water must follow it to cover its
 * body. The boat mirrors the sun's place, as 500 gives 250, and stays clear of the reflection.
 */
const lake: Scene = ({ land, sun }, seed, sunX) => [
  shape(ridge(seed, HORIZON + 4, 44, 6), land[0]),
  shape('M0 770q70-26 130 50t150 82H0zM750 800q-60-10-110 44t-130 58h240z', land[1]),
  box(0, HORIZON, 750, 434, 0, 'url(#water)'),
  ripples(sunX, HORIZON, sun),
  boat(750 - sunX, 1070, 1.15, land[3]),
  shape(ridge(seed + 1, 1300, 34, 3), land[3]),
]

/**
 * Eleven towers, 66 wide at a pitch of 72. Without a colour for `windows` the panes stay empty.
 */
function skyline(seed: number, base: number, tallest: number, fill: string, windows?: string) {
  return times(11, (index) => {
    // The shift depends on the seed alone, so the whole row moves together. A shift of 36 still
    // brings the last tower's right edge to exactly 750.
    const x = index * 72 - scatter(seed, 0, 36)
    const height = 70 + (scatter(seed + index * index, 0, 99) * tallest) / 100
    // A height of 150 gives three rows of panes, and the lowest height, 70, gives one. A scattered
    // 0 leaves a pane dark.
    const panes = times(Math.floor(height / 34) - 1, (floor) =>
      windows && scatter(seed + index * 5 + floor, 0, 2)
        ? box(x + 14, base - height + 22 + floor * 30, 18 + (floor % 2) * 18, 6, 3, windows)
        : '',
    )
    // Whatever the base and height, the tower ends at y 1110, so the ground that `city` draws from
    // 1100 hides its rounded foot.
    return box(x, base - height, 66, 1110 - base + height, 4, fill) + faint(0.7, ...panes)
  }).join('')
}

const city: Scene = ({ land, sun }, seed, sunX) => [
  box(0, 960, 750, 150, 0, land[1]),
  skyline(seed, 1000, 130, land[0]),
  skyline(seed + 3, 1050, 140, land[1]),
  skyline(seed + 8, 1100, 120, land[2], '#FFF1C2'),
  box(0, 1100, 750, 234, 0, land[3]),
  faint(0.7, ripples(sunX, 1104, sun)),
]

const balloon = (x: number, y: number, scale: number, fill: string) =>
  placed(
    x,
    y,
    scale,
    shape('M-14 62C-30 40-50 24-50 0a50 50 0 0 1 100 0c0 24-20 40-36 62z', fill),
    shape('M-6 62C-26 10-28-50 0-50S26 10 6 62z', '#FFF8EA'),
    line('M-11 62l4 16M11 62L7 78', fill, 2),
    box(-10, 76, 20, 14, 4, fill),
  )

/**
 * Both balloons keep to the side away from the sun: with the sun at 500 they hang at 250 and 110,
 * with the sun at 250 at 500 and 640.
 */
const fields: Scene = ({ land }, seed, sunX) => [
  balloon(750 - sunX, 690, 1.15, land[2]),
  balloon(sunX > 375 ? 110 : 640, 800, 0.5, land[1]),
  ...times(4, (depth) => shape(ridge(seed + depth, 940 + depth * 110, 56, 2), `url(#land${depth})`)),
  ...[560, 626, 676].map(
    (x, index) =>
      line(`M${x} 1290v-110`, land[3], 6) + oval(x, 1150 + index * 18, 28 - index * 4, 46 - index * 6, land[3]),
  ),
]

const scenes = [mountains, lake, fields, city]

/** The landscape, and the colour in which to write on its sky. */
export function scenery(seed: number) {
  const light = pick(lights, seed)
  const { sky, sun, land, ink } = light
  const sunX = pick([500, 250, 480], seed)
  // The ids of these gradients are what the scenes refer to, so two landscapes in one SVG would
  // clash. Each land colour runs into the next nearer one; the last has no successor and stays
  // flat.
  const picture = [
    gradient('sky', sky),
    gradient('water', [land[0], land[2]]),
    ...land.map((colour, depth) => gradient(`land${depth}`, [colour, land[depth + 1] ?? colour])),
    box(0, 0, 750, 1100, 0, 'url(#sky)'),
    faint(0.1, circle(sunX, 810, 210, sun)),
    faint(0.16, circle(sunX, 810, 156, sun)),
    circle(sunX, 810, 108, sun),
    faint(0.4, line('M40 720h110M80 746h100M600 676h110M630 700h90', '#FFF', 12)),
    faint(
      0.6,
      placed(
        sunX - 40,
        630,
        1,
        line('M0 0q12-8 20 5 8-13 20-5M56-30q9-6 15 4 6-10 15-4M70 16q7-5 12 3 5-8 12-3', ink, 3),
      ),
    ),
    ...pick(scenes, seed)(light, seed, sunX),
  ]
  return { picture, ink }
}
