// Part of start-up's first download: the canvas itself comes by `import()`.
import { os } from '@/platform/device'
import { preview } from '@/platform/preview'
import type { Canvas } from './CanvasHost'

/** How long a single-use canvas stays open after its drawing. */
const CLOSE_DELAY_MS = 1000

type Drawing<Result> = (canvas: Canvas) => Promise<Result>

let instance: Canvas | undefined
let queue: Promise<unknown> = Promise.resolve()

const openCanvas = async () => (await import('./CanvasHost')).openCanvas()

/** The shared canvas. iOS silently kills the pages of a background app, so it may have to be recreated. */
async function getCanvas() {
  if (instance && (await instance.isAlive())) return instance
  instance?.close()
  instance = undefined
  return (instance = await openCanvas())
}

function onSharedCanvas<Result>(draw: Drawing<Result>) {
  const drawing = queue.then(getCanvas).then(draw)
  queue = drawing.catch(() => {})
  return drawing
}

async function onOwnCanvas<Result>(draw: Drawing<Result>) {
  const canvas = await openCanvas()
  return draw(canvas).finally(() => setTimeout(canvas.close, CLOSE_DELAY_MS))
}

export const CanvasFactory = {
  /** Prepares an iPhone's canvas for the first poster. The browser downloads it only when a poster is asked for. */
  init() {
    if (os === 'ios' && !preview) void onSharedCanvas(async () => {})
  },

  /** On iOS drawings take turns on one canvas; on Android each gets its own. */
  withCanvas: <Result>(draw: Drawing<Result>) => (os === 'ios' ? onSharedCanvas(draw) : onOwnCanvas(draw)),
}
