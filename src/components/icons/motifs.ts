// What many icons have in common, so that they look like one family.
import { boldCross, pause, play, plus, ring, tick, type Glyph } from './glyphs'
import { cream, dark, grey, shade, silver, white, yellow } from './palette'
import { box, circle, line, picture, plain, shape, stamp, words } from './parts'

export const onDisc = (glyph: Glyph, background: string, ink = white, size = 26) =>
  picture(48, 48, circle(24, 24, 24, background), stamp(glyph, 24, 24, size, ink))

export const onTile = (glyph: Glyph, background: string, ink = white) =>
  picture(48, 48, box(0, 0, 48, 48, 13, background), stamp(glyph, 24, 24, 27, ink))

export const inRing = (glyph: Glyph, ink: string, size = 20) =>
  picture(48, 48, stamp(ring, 24, 24, 48, ink), stamp(glyph, 24, 24, size, ink))

/** A dark outline with a spot of the brand's yellow behind it. */
export const spotted = (glyph: Glyph) => picture(48, 48, circle(34, 34, 13, yellow), stamp(glyph, 23, 23, 42, dark))

/** A small disc with a white rim, to lie on the edge of an avatar. */
export const badge = (glyph: Glyph, background: string, ink = white) =>
  picture(48, 48, circle(24, 24, 22, background, { stroke: white, strokeWidth: 4 }), stamp(glyph, 24, 24, 24, ink))

/** A short text on a rounded background. */
export const tag = (text: string, width: number, background: string, ink = white, corner = 6) =>
  picture(width, 30, box(0, 0, width, 30, corner, background), words(text, width / 2, 15, 20, ink))

/** The top right corner of a chosen card. */
export const cornerMark = (background: string, ink = white) =>
  picture(48, 44, shape('M0 0h48v44z', background), stamp(tick, 33, 13, 18, ink))

export const ticked = (background: string, ink = white) => onDisc(tick, background, ink, 24)
export const unticked = plain(ring, silver)
export const yellowTick = ticked(yellow, dark)
export const removeButton = onDisc(boldCross, shade, white, 18)
export const clearButton = onDisc(boldCross, silver, white, 18)
export const addButton = onDisc(plus, yellow, dark, 24)

// A triangle looks centred when it stands a little to the right.
export const playButton = (background: string, ink = white) =>
  picture(48, 48, circle(24, 24, 24, background), stamp(play, 26, 24, 20, ink))
export const playRing = (ink: string) => picture(48, 48, stamp(ring, 24, 24, 48, ink), stamp(play, 26.5, 24, 20, ink))
export const pauseButton = (background: string, ink = white) => onDisc(pause, background, ink, 18)

/** Varnolo's mark on a square of 48: a V that rises towards the morning sun. */
export const varnoloMark = (ink: string) => [line('M13 16l10 19 7.2-13.5', ink, 6), circle(34.5, 13.5, 3.8, ink)]

export const varnoCoin = picture(
  48,
  48,
  circle(24, 24, 24, yellow),
  circle(24, 24, 18, 'none', { stroke: cream, strokeWidth: 2.5 }),
  line('M16.5 17L24 32l7.5-15', dark, 4.5),
)

/** The two states of a tab's icon: dark and yellow while active, a grey outline otherwise. */
export function tabIcon(body: string, detail: string) {
  const face = (ink: string, fill: string) => picture(40, 40, line(body, ink, 3, fill), line(detail, ink))
  return { open: face(dark, yellow), idle: face(grey, 'none') }
}

/** A clock, for something that is under review. */
export const waiting = (background: string, ink = white) =>
  picture(48, 48, circle(24, 24, 24, background), line('M24 12v13l8 6', ink, 3.5))
