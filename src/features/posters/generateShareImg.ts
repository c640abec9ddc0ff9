import type { Command } from './canvas.page'
import { CanvasFactory } from './CanvasFactory'
import type { Canvas } from './CanvasHost'
import { WIDTH, type Step } from './shapes'
import { ShareCanvasConfig, type PosterParams, type PosterRequest, type Template } from './ShareCanvasConfig'

/** At one pixel per unit, texts would blur on a phone and the small QR codes could not be read. */
const SCALE = 3
/** The largest canvas that iOS paints. */
const MAX_PIXELS = 4096 * 4096

const layOut = <Name extends Template>(template: Name, params: PosterParams[Name]) =>
  ShareCanvasConfig[template](params)

/** A step as the page takes it; nothing for a picture that is left out. */
async function commandsOf(step: Step, canvas: Canvas): Promise<Command[]> {
  if (step.kind !== 'picture') return [step]
  const { load, ...command } = step
  const picture = await load(canvas)
  return picture === undefined ? [] : [{ ...command, picture }]
}

/** Draws a poster and gives the data URL of a PNG. Rejects when it cannot be drawn, and never hangs. */
export async function generateShareImg(request: PosterRequest) {
  const poster = layOut(request.template, request)
  const height = Math.floor(poster.height)
  const scale = Math.min(SCALE, Math.sqrt(MAX_PIXELS / (WIDTH * height)))

  return CanvasFactory.withCanvas(async (canvas) => {
    const commands = await Promise.all(poster.steps.map((step) => commandsOf(step, canvas)))
    return canvas.paint({ width: WIDTH, height, scale, commands: commands.flat() })
  })
}
