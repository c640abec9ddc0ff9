/*
 * Draws a portrait as SVG from a seed, without randomness of its own. The seed's parity chooses
 * between two sets of hair and clothing, and the seed then picks colours and details from short
 * lists. The parts are painted from back to front, so their order in the final call decides what
 * covers what.
 */
import { pick } from '../samples'
import { box, circle, faint, gradient, line, oval, shape, svg } from './svg'

// The lists differ in length, so their combinations seldom repeat.
const grounds = [
  ['#E6F0FF', '#B9D4FB'],
  ['#FFF4D6', '#FFDB94'],
  ['#E3F6EE', '#AEE0CE'],
  ['#FFECE4', '#FFC6B3'],
  ['#EEEDFF', '#C9C7F5'],
  ['#EEF2F6', '#C8D3E0'],
  ['#F8F0E6', '#E6CFAE'],
]
const jackets = ['#27406E', '#3D4654', '#2C7268', '#B5654A', '#4775C4']
const hairs = ['#2B2630', '#47332C', '#33303D']
const skins = ['#FBD9BF', '#F5CBA9', '#FDE0CB']

/** The hair behind the head, and the hair on top of it. */
const women = [
  ['M54 92c0-76 92-76 92 0l6 62q-52 18-104 0z', 'M62 92c-4-66 80-66 76 0q-18-10-26-32-18 24-50 32z'],
  ['M54 90c0-72 92-72 92 0q8 42-16 44H70q-24-2-16-44z', 'M62 88c-2-60 78-60 76 0l-6-14q-32-8-64 0z'],
  ['M82 34a18 18 0 1 1 36 0q26 14 22 58H60q-4-44 22-58z', 'M62 92c-4-66 80-66 76 0q-26-10-38-32-12 22-38 32z'],
  ['M56 90c0-72 88-72 88 0q20 44 2 74-26-8-24-44H68q-14-8-12-30z', 'M62 92c-4-66 80-66 76 0q-34-6-52-30-6 20-24 30z'],
] as const
const men = [
  ['', 'M63 92q-12-42 14-50 26-18 52 0 18 10 8 50l-7-22q-26 2-46-9-14 8-16 20z'],
  ['', 'M63 92c-14-72 88-72 74 0l-7-24q-30-12-60 0z'],
  ['', 'M63 92q-10-34 6-46 24-22 62-14-1 8-4 11 18 14 10 49l-8-26q-30 6-58 0z'],
  ['', 'M63 92c-16-74 90-74 74 0l-5-16q-16-2-24-14-16 14-40 14z'],
] as const

const ink = '#3A3038'
/**
 * Made once, as it doesn't depend on the seed. The lenses surround the eyes at x 85 and 115, and
 * the bridge spans 94 to 106, so moving the eyes means moving these too.
 */
const glasses = line('M73 87h21v10q0 6-7 6h-7q-7 0-7-6zM106 87h21v10q0 6-7 6h-7q-7 0-7-6zM94 92h12', ink, 2)

export function drawAvatar(seed: number) {
  const isWoman = seed % 2 === 0
  // Halving turns seeds 6 and 7 both into 3. Even seeds are women, so the seed itself would give
  // them only even indexes and some hairstyles would never appear.
  const [behind, onTop] = pick<readonly [string, string]>(isWoman ? women : men, Math.floor(seed / 2))
  const [hair, skin] = [pick(hairs, seed), pick(skins, seed)]
  const shoulders = isWoman ? 'M32 200q2-44 50-52h36q48 8 50 52z' : 'M22 200q2-46 58-54h40q56 8 58 54z'
  // The neck must follow the jacket and shirt, the face must cover the inner halves of the ears,
  // and the top hair must come after the face to form the hairline. Seeds whose remainder by 11 is
  // 0, 1 or 2, such as 11, 12 and 13, wear glasses; the others get eyebrows in their hair colour
  // instead.
  return svg(
    200,
    200,
    gradient('ground', pick(grounds, seed), 1),
    box(0, 0, 200, 200, 0, 'url(#ground)'),
    shape(behind, hair),
    shape(shoulders, pick(jackets, seed)),
    shape('M80 146h40l-20 54z', '#FFF'),
    shape('M88 120h24v28l-12 13-12-13z', skin),
    faint(0.1, shape('M88 124h24v12q-12 8-24 0z', '#8A3C14')),
    faint(0.22, line('M76 149l-5 18 11 4 8 29M124 149l5 18-11 4-8 29', '#FFF', 2)),
    isWoman ? '' : shape('M100 161l6 6-3 5 3 14-6 14-6-14 3-14-3-5z', pick(['#F0A81E', '#6B97F0', '#D9604C'], seed)),
    circle(64, 96, 7, skin),
    circle(136, 96, 7, skin),
    oval(100, 91, 36, 42, skin),
    shape(onTop, hair),
    oval(85, 95, 3, 3.6, ink),
    oval(115, 95, 3, 3.6, ink),
    faint(isWoman ? 0.3 : 0.14, oval(78, 108, 7, 4, '#F2765A'), oval(122, 108, 7, 4, '#F2765A')),
    line('M91 113q9 8 18 0', isWoman ? '#D9604C' : '#B5654A', 2.6),
    seed % 11 < 3 ? glasses : line('M79 85q6-3 12-1M109 84q6-2 12 1', hair, isWoman ? 1.6 : 2.6),
    isWoman ? circle(63, 106, 3, '#FFC93C') + circle(137, 106, 3, '#FFC93C') : '',
  )
}
