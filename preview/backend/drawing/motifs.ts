// Small finance illustrations, each on a square of 200, and their palettes.
import { box, circle, faint, line, oval, placed, shape } from './svg'

/**
 * The motifs below read only `deep`, `main` and `soft`; `ground` and `ink` are left to the code
 * that draws the background and the text around them.
 */
interface Palette {
  ground: readonly [string, string]
  /** For texts on the background. */
  ink: string
  deep: string
  main: string
  soft: string
}

// Seven palettes and twelve motifs: 84 seeds pass before a picture repeats.
export const palettes: readonly Palette[] = [
  { ground: ['#EAF3FF', '#BBD7FF'], ink: '#14356B', deep: '#1C4FA8', main: '#3F86F5', soft: '#9CC3FF' },
  { ground: ['#FFF6DC', '#FFDC9B'], ink: '#5C3A0B', deep: '#C4651A', main: '#F59436', soft: '#FFC787' },
  { ground: ['#1B2C54', '#33508F'], ink: '#FFF1CF', deep: '#3F66C0', main: '#6B97F0', soft: '#B4CCFF' },
  { ground: ['#E8F8F1', '#B0E5D1'], ink: '#0E4A3E', deep: '#0E7562', main: '#22AB8D', soft: '#8AD8C0' },
  { ground: ['#FFF0E9', '#FFCDBB'], ink: '#6B2A1C', deep: '#BD4A34', main: '#F2765A', soft: '#FFB39E' },
  { ground: ['#124A52', '#25787A'], ink: '#FFFFFF', deep: '#2A9490', main: '#4FC0B0', soft: '#A5E6D9' },
  { ground: ['#F1F0FF', '#CDCCF8'], ink: '#2E2C6E', deep: '#4743A8', main: '#7773E3', soft: '#B3B0F5' },
]

const white = '#FFF'
const gold = '#FFC93C'
const amber = '#F0A81E'
const cream = '#FFF1C2'

/**
 * Drawn once at a radius of 24 around the origin, then scaled, so the stroke of the sign grows
 * with the coin: a radius of 26 gives a scale of about 1.08 and turns the stroke of 3 into 3.25.
 */
const coin = (x: number, y: number, radius: number) =>
  placed(
    x,
    y,
    radius / 24,
    circle(0, 0, 24, amber),
    circle(0, 0, 20, gold),
    line('M-7-11l7 9 7-9M0-2v14M-7 0H7M-7 6H7', white, 3),
  )

/**
 * Builds upwards from a floor at y 180: boxes 14 high at a pitch of 15 leave a gap of 1, and six
 * of them reach y 91. The levels are joined into one string because a motif lists its parts as
 * strings.
 */
const stack = (x: number, count: number) =>
  Array.from({ length: count }, (_, level) => box(x, 166 - level * 15, 52, 14, 6, level % 2 ? gold : amber)).join('')

/**
 * The parts come in painting order: a later one covers an earlier one, and several motifs hide
 * rough ends that way.
 */
type Motif = (palette: Palette) => string[]

/**
 * The four columns stand on y 164, so a column's y and height have to change together, as in 132 +
 * 32 and 88 + 76.
 */
const chart: Motif = ({ deep, main, soft }) => [
  box(10, 42, 176, 138, 14, white),
  box(30, 132, 24, 32, 5, soft),
  box(67, 114, 24, 50, 5, soft),
  box(104, 120, 24, 44, 5, main),
  box(141, 88, 24, 76, 5, deep),
  line('M34 108l42-26 36 14 62-62M152 32h24v24', gold, 8),
]

/**
 * The stick comes first so that the canopy covers it, apart from the tip that shows above y 26.
 */
const umbrella: Motif = ({ deep, main, soft }) => [
  line('M100 20v142a15 15 0 0 1-30 0', deep, 7),
  shape('M12 106a88 80 0 0 1 176 0q-28-20-56 0-32-20-64 0-28-20-56 0z', main),
  shape('M100 26q-34 26-32 80 32-20 64 0 2-54-32-80z', white),
  faint(0.35, shape('M100 26q34 26 32 80 28-20 56 0a88 80 0 0 0-88-80z', soft)),
  coin(146, 154, 26),
]

const house: Motif = ({ deep, main, soft }) => [
  box(124, 36, 20, 44, 3, deep),
  shape('M28 96l64-58 64 58v84H28z', white),
  line('M16 102l76-68 76 68', main, 15),
  box(48, 120, 34, 60, 5, deep),
  box(100, 120, 34, 32, 5, gold),
  circle(92, 86, 11, soft),
  line('M174 178v-30', deep, 5),
  oval(174, 140, 18, 25, main),
]

/**
 * Stacks 52 wide at a pitch of 60 leave gaps of 8. The sprout's stem ends at y 88, just above the
 * tallest stack's top at 91.
 */
const savings: Motif = ({ deep, main }) => [
  stack(14, 2),
  stack(74, 4),
  stack(134, 6),
  line('M160 88V56', deep, 5),
  shape('M160 68q-36 2-38-32 36-2 38 32z', main),
  shape('M160 58q-2-36 34-38 2 36-34 38z', deep),
  coin(48, 98, 26),
]

const summit: Motif = ({ deep, main, soft }) => [
  circle(42, 64, 22, gold),
  shape('M2 180l52-80 52 80z', soft),
  shape('M44 180l76-126 78 126z', main),
  shape('M120 54l78 126h-62z', deep),
  shape('M120 54l26 42-15-5-10 13-11-13-15 5z', white),
  line('M120 56V16', deep, 4),
  shape('M122 14l34 12-34 12z', gold),
]

const book: Motif = ({ deep, main, soft }) => [
  box(6, 74, 188, 106, 10, deep),
  shape('M100 72q-36-20-82-12v104q46-8 82 10 36-18 82-10V60q-46-8-82 12z', white),
  line('M100 74v98', soft, 2),
  line('M34 88q26-2 50 8M34 110q26-2 50 8M34 132q16-1 30 3', soft, 6),
  line('M122 146v-16M142 142v-30M162 140V94', main, 10),
  shape('M100 14l6 14 14 6-14 6-6 14-6-14-14-6 14-6z', gold),
]

/**
 * The dark half repeats the right-hand outline of the shape before it and is cut at x 96, so both
 * paths must change together.
 */
const shield: Motif = ({ deep, main }) => [
  shape('M96 14q34 22 72 22v58q0 62-72 90-72-28-72-90V36q38 0 72-22z', white),
  shape('M96 30q27 16 58 19v45q0 50-58 74-58-24-58-74V49q31-3 58-19z', main),
  shape('M96 30q27 16 58 19v45q0 50-58 74z', deep),
  line('M70 98l19 19 35-38', white, 11),
  coin(162, 156, 24),
]

/**
 * Three sectors of radius 64 around (94, 106) share their end points and leave the upper right
 * quarter open. The gold quarter is shifted outwards by 12 and drawn after the white hub, which
 * would otherwise cut off its corner.
 */
const shares: Motif = ({ deep, main, soft }) => [
  circle(94, 106, 76, white),
  shape('M94 106V42a64 64 0 0 0-45 109z', main),
  shape('M94 106l-45 45a64 64 0 0 0 77 10z', deep),
  shape('M94 106l32 55a64 64 0 0 0 32-55z', soft),
  circle(94, 106, 24, white),
  shape('M106 94V16a78 78 0 0 1 78 78z', gold),
]

const wallet: Motif = ({ deep, main, soft }) => [
  coin(134, 50, 28),
  shape('M30 78l76-44 28 48z', soft),
  shape('M48 80l74-22 8 26z', white),
  box(18, 74, 160, 106, 16, main),
  box(128, 108, 60, 38, 14, deep),
  circle(148, 127, 7, gold),
  faint(0.6, line('M38 158h44', white, 6)),
]

const plan: Motif = ({ deep, main, soft }) => [
  box(28, 26, 128, 154, 14, white),
  box(62, 16, 60, 22, 8, deep),
  line('M46 70l8 8 13-15M46 106l8 8 13-15M46 142l8 8 13-15', main, 6),
  line('M82 71h54M82 107h54M82 143h30', soft, 8),
  coin(158, 152, 28),
]

const sailing: Motif = ({ deep, main, soft }) => [
  circle(164, 46, 20, gold),
  shape('M104 14q52 56 58 120h-58z', white),
  shape('M94 42v92H36q40-36 58-92z', main),
  shape('M22 142h156l-24 32H46z', deep),
  line('M10 176q15-12 30 0t30 0 30 0 30 0 30 0 30 0', soft, 8),
]

/**
 * The columns are thick lines whose round caps reach from y 73 to 163. The roof and the step,
 * drawn later, cover these caps and leave straight columns.
 */
const bank: Motif = ({ deep, main, soft }) => [
  box(34, 76, 132, 86, 0, soft),
  line('M44 82v72M81 82v72M119 82v72M156 82v72', white, 18),
  shape('M14 72l86-52 86 52v12H14z', main),
  box(22, 154, 156, 14, 4, main),
  box(10, 166, 180, 14, 4, deep),
  circle(100, 56, 14, cream),
  circle(100, 56, 10, gold),
]

/**
 * The order here fixes the index of each motif and so the picture that a seed stands for; a new
 * entry also changes the divisor in `showing`.
 */
const byName = { chart, umbrella, book, house, savings, shield, summit, shares, plan, sailing, wallet, bank }

export const motifs = Object.values(byName)

export type MotifName = keyof typeof byName

/** A seed that chooses this motif, in the colours that `seed` chooses. Every motif comes in every palette. */
export function showing(name: MotifName, seed: number) {
  // Steps of 7 leave the remainder by 7, and with it the palette, unchanged, while the remainder
  // by 12 runs through all motifs. For `bank`, index 11, seed 3 goes 3, 10, 17 and on to 59: 59 %
  // 12 is 11 and 59 % 7 is still 3. The search ends only for a whole number, and only while the
  // two counts share no factor: with 14 motifs it could run for ever.
  let chosen = seed
  while (motifs[chosen % motifs.length] !== byName[name]) chosen += palettes.length
  return chosen
}
