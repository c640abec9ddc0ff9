// The positions of motif and title in each shape of picture.
import { pick } from '../samples'
import { lettering, type Setting } from './lettering'
import { motifs, palettes } from './motifs'
import { scenery } from './scenery'
import { box, circle, faint, gradient, line, oval, placed, shape, svg } from './svg'

interface Layout {
  width: number
  height: number
  /** The motif's middle and size beside a title. Without one it is centred in the picture. */
  motif: readonly [x: number, y: number, size: number]
  title: Omit<Setting, 'ink'>
}

const card =
  ({ width, height, ...layout }: Layout) =>
  (seed: number, title: string) => {
    const palette = pick(palettes, seed)
    const [x, y, size] = title ? layout.motif : [width / 2, height / 2, Math.min(width, height) * 0.64]
    const wave = `M0 ${height * 0.82}q${width / 4} ${-height / 9} ${width / 2} 0t${width / 2} ${-height / 16}V${height}H0z`
    return svg(
      width,
      height,
      gradient('ground', palette.ground, 1),
      box(0, 0, width, height, 0, 'url(#ground)'),
      faint(0.14, shape(wave, palette.main), circle(width * 0.04, 0, Math.min(width, height) * 0.3, palette.soft)),
      faint(0.2, circle(x, y, size * 0.64, palette.soft)),
      placed(
        x - size / 2,
        y - size / 2,
        size / 200,
        faint(0.18, oval(100, 182, 92, 7, palette.deep)),
        line('M-4 28v14M-11 35H3M206 84v10M201 89h10', palette.main, 3),
        ...pick(motifs, seed)(palette),
      ),
      lettering(title, { ...layout.title, ink: palette.ink }),
    )
  }

const ornament = (y: number, ink: string) =>
  faint(0.5, line(`M295 ${y}h60M395 ${y}h60`, ink, 2), shape(`M375 ${y - 8}l8 8-8 8-8-8z`, ink))

function poster(seed: number, title: string) {
  const { picture, ink } = scenery(seed)
  const setting: Setting = { x: 375, y: 330, width: 600, size: 104, lines: 3, ink, anchor: 'middle', family: 'serif' }
  return svg(750, 1334, ...picture, title && ornament(120, ink), lettering(title, setting))
}

/** A word at the corner of a menu entry. */
const marker = (_: number, title: string) =>
  svg(
    72,
    28,
    box(0, 0, 72, 28, 14, '#FF7A2F'),
    lettering(title, { x: 36, y: 14, width: 60, size: 18, lines: 1, ink: '#FFFFFF', anchor: 'middle' }),
  )

/** The gallery's poster, which leaves room beneath it for the adviser's card: the same landscape under less sky. */
function greeting(seed: number, title: string) {
  const { picture, ink } = scenery(seed)
  const setting: Setting = { x: 375, y: 166, width: 640, size: 72, lines: 2, ink, anchor: 'middle', family: 'serif' }
  return svg(750, 878, placed(0, -340, 1, ...picture), ornament(58, ink), lettering(title, setting))
}

/** A framed diploma with a seal. */
function certificate(seed: number, title: string) {
  const ink = pick(['#27406E', '#8A6A2B', '#2C7268', '#8C3B32', '#3D4654'], seed)
  return svg(
    496,
    372,
    box(0, 0, 496, 372, 0, ink),
    box(14, 14, 468, 344, 4, '#FDFAF1'),
    line('M30 30h436v312H30z', '#D9C28C', 2),
    line('M168 72h60M268 72h60', '#CAA85D', 2),
    shape('M248 62l10 10-10 10-10-10z', '#CAA85D'),
    lettering(title, { x: 248, y: 152, width: 390, size: 48, lines: 1, ink, anchor: 'middle', family: 'serif' }),
    faint(0.16, line('M76 248h220M76 274h170M76 300h110', ink, 7)),
    shape('M366 284l-12 48 20-10 12 14 6-46zM406 284l12 48-20-10-12 14-6-46z', ink),
    circle(386, 268, 36, '#CAA85D'),
    circle(386, 268, 28, '#E6CF9A'),
    line('M373 268l9 10 18-20', '#8A6A2B', 5),
  )
}

export const layouts = {
  cover: card({
    width: 690,
    height: 418,
    motif: [530, 216, 220],
    title: { x: 60, y: 200, width: 336, size: 48, lines: 3 },
  }),
  square: card({
    width: 400,
    height: 400,
    motif: [200, 272, 180],
    title: { x: 200, y: 94, width: 320, size: 44, lines: 2, anchor: 'middle' },
  }),
  // The course lists lay a price badge over its upper left corner, and the course home a white strip over its bottom.
  courseCover: card({
    width: 400,
    height: 400,
    motif: [200, 246, 124],
    title: { x: 200, y: 122, width: 330, size: 40, lines: 2, anchor: 'middle' },
  }),
  portrait: card({
    width: 360,
    height: 480,
    motif: [180, 332, 200],
    title: { x: 180, y: 114, width: 296, size: 42, lines: 3, anchor: 'middle' },
  }),
  banner: card({
    width: 690,
    height: 200,
    motif: [574, 102, 150],
    title: { x: 44, y: 100, width: 430, size: 40, lines: 2 },
  }),
  tallBanner: card({
    width: 690,
    height: 248,
    motif: [564, 126, 176],
    title: { x: 44, y: 124, width: 410, size: 42, lines: 2 },
  }),
  // The inviter's card lies over its top, and a QR code in its lower right corner.
  groupBuy: card({
    width: 750,
    height: 1076,
    motif: [300, 730, 340],
    title: { x: 375, y: 370, width: 620, size: 72, lines: 2, anchor: 'middle' },
  }),
  strip: card({
    width: 750,
    height: 72,
    motif: [690, 36, 52],
    title: { x: 30, y: 36, width: 600, size: 26, lines: 1 },
  }),
  // The status bar and the drawer button lie over its top.
  keyVisual: card({
    width: 750,
    height: 558,
    motif: [580, 350, 240],
    title: { x: 50, y: 330, width: 400, size: 58, lines: 2 },
  }),
  popUp: card({
    width: 630,
    height: 840,
    motif: [315, 560, 350],
    title: { x: 315, y: 190, width: 520, size: 68, lines: 2, anchor: 'middle' },
  }),
  // A page's cards lie over its lower third.
  campaignHead: card({
    width: 1125,
    height: 1980,
    motif: [562, 920, 500],
    title: { x: 562, y: 440, width: 900, size: 110, lines: 2, anchor: 'middle' },
  }),
  poster,
  greeting,
  marker,
  certificate,
}
