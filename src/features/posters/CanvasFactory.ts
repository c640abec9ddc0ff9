// Part of start-up's first download: the canvas itself comes by `import()`.
import { os } from '@/platform/device'
import { preview } from '@/platform/preview'
import type { Canvas } from './CanvasHost'

/** How long a canvas that served one drawing outlives it. */
const LINGER = 1000

type Drawing<Result> = (canvas: Canvas) => Promise<Result>

let instance: Canvas | undefined
let lastTurn: Promise<unknown> = Promise.resolve()

const openCanvas = async () => (await import('./CanvasHost')).openCanvas()

/** The shared canvas. iOS ends the pages of an app in the background without a word, so it may have to be made anew. */
async function getCanvas() {
  if (instance && (await instance.isAlive())) return instance
  instance?.close()
  instance = undefined
  return (instance = await openCanvas())
}

function onSharedCanvas<Result>(draw: Drawing<Result>) {
  const turn = lastTurn.then(getCanvas).then(draw)
  lastTurn = turn.catch(() => {})
  return turn
}

async function onOwnCanvas<Result>(draw: Drawing<Result>) {
  const canvas = await openCanvas()
  return draw(canvas).finally(() => setTimeout(canvas.close, LINGER))
}

export const CanvasFactory = {
  /** Has an iPhone's canvas ready for the first poster. The browser downloads it only when a poster is asked for. */
  init() {
    if (os === 'ios' && !preview) void onSharedCanvas(async () => {})
  },

  /** On iOS drawings take turns on one canvas; on Android each gets its own. */
  withCanvas: <Result>(draw: Drawing<Result>) => (os === 'ios' ? onSharedCanvas(draw) : onOwnCanvas(draw)),
}
