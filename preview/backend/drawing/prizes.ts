// The icons of the lottery's prizes, on a square of 160 whose lower part stays free for the prize's name.
import type { PrizeType } from '@/api/answers/welfare'
import { box, circle, line, shape, svg, words } from './svg'

const white = '#FFF'
const gold = '#FFC93C'

/**
 * A ticket with a round notch in each side and a dashed tear line at x 104. The sign is real text,
 * so a renderer without fonts, like the one in png.ts, leaves it out.
 */
const coupon = (colour: string, sign: string) => [
  shape('M36 42h88q8 0 8 8v14a10 10 0 0 0 0 20v14q0 8-8 8H36q-8 0-8-8V84a10 10 0 0 0 0-20V50q0-8 8-8z', colour),
  line('M104 52v8M104 70v8M104 88v8', white, 3),
  words(sign, { x: 70, y: 86, fill: white, 'font-size': 32, 'font-weight': 700, 'text-anchor': 'middle' }),
]

/**
 * The record type makes the compiler ask for an icon for each prize type. No icon reaches below y
 * 116, which keeps the space for the name free.
 */
const icons: Record<PrizeType, string[]> = {
  BONUS: [
    box(46, 26, 68, 90, 9, '#F2654A'),
    shape('M55 26h50q9 0 9 9v18q-34 22-68 0V35q0-9 9-9z', '#FF8A6B'),
    circle(80, 64, 13, gold),
    line('M75 57l5 6 5-6M80 63v9M75 66h10', white, 2),
  ],
  ASK_COUPON: coupon('#3F86F5', '问'),
  LISTEN_COUPON: coupon('#22AB8D', '听'),
  GIFT: [
    line('M80 48q-26-4-22-17t22 17q18-30 22-17T80 48', gold, 6),
    box(46, 64, 68, 50, 6, '#7773E3'),
    box(40, 48, 80, 20, 5, '#9C99F0'),
    box(73, 48, 14, 66, 0, gold),
  ],
  EMPTY: [
    circle(80, 72, 40, '#FFD96B'),
    circle(66, 65, 4, '#9A5B12'),
    circle(94, 65, 4, '#9A5B12'),
    line('M65 83q15 14 30 0', '#9A5B12', 4),
  ],
}

/**
 * Looks the icon up in a `Map` because any text may come in: an unknown type gives an empty
 * picture, and a name such as "constructor" finds nothing inherited.
 */
export const drawPrize = (prizeType: string) => svg(160, 160, ...(new Map(Object.entries(icons)).get(prizeType) ?? []))
