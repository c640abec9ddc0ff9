// What a template is made of. Units are those of a poster 375 wide.
import { Color } from '@/components/Color'
import type { PictureCommand, RectCommand, TextCommand } from './canvas.page'
import type { Canvas } from './CanvasHost'

export const WIDTH = 375

export interface PictureStep extends Omit<PictureCommand, 'picture'> {
  /** Loads the picture into the canvas. Resolves to undefined when the picture is left out. */
  readonly load: (canvas: Canvas) => Promise<number | undefined>
}

export type Step = RectCommand | TextCommand | PictureStep

export interface Poster {
  readonly height: number
  /** From the lowest to the topmost. */
  readonly steps: readonly Step[]
}

/** A poster of these steps. Those that a condition has turned off are dropped. */
export const poster = (height: number, steps: readonly (Step | readonly Step[] | false | '' | null | undefined)[]) => ({
  height,
  steps: steps.flatMap((step) => step || []),
})

export const rect = (x: number, y: number, width: number, height: number, color: string): RectCommand => ({
  kind: 'rect',
  x,
  y,
  width,
  height,
  color,
})

export const background = (height: number, color: string = Color._fff) => rect(0, 0, WIDTH, height, color)

const card = (y: number, height: number) => rect(15, y, 345, height, Color._fff)

export const shadowedCard = (y: number, height: number): RectCommand => ({
  ...card(y, height),
  shadow: { blur: 15, color: '#D7D7D7' },
})

export const outlinedCard = (y: number, height: number): RectCommand => ({
  ...card(y, height),
  outline: { width: 0.5, color: Color._eee },
})
