import { Hono } from 'hono'
import { ORIGIN, pick } from './samples'

// The sample pictures are drawn on request, from what their address says.

export const avatarUrl = (seed: number) => `${ORIGIN}/pictures/avatar/${seed}.svg`

export type Shape = keyof typeof shapes

/** A picture for a cover, banner or poster. The seed chooses its colours and motif; the title is drawn on it. */
export const pictureUrl = (shape: Shape, seed: number, title = '') =>
  `${ORIGIN}/pictures/${shape}/${seed}${title && `/${encodeURIComponent(title)}`}.svg`

const shapes = {
  cover: [690, 418],
  square: [400, 400],
  portrait: [360, 480],
  banner: [690, 200],
  popUp: [630, 840],
  poster: [750, 1334],
} as const

const gradients = [
  ['#FFC900', '#FF9A3D'],
  ['#1672FA', '#6CB4FF'],
  ['#00A588', '#6FD9B8'],
] as const

function draw([width, height]: readonly [number, number], seed: number) {
  const [from, to] = pick(gradients, seed)
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
    <linearGradient id="g" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>
    <rect width="${width}" height="${height}" fill="url(#g)"/></svg>`
}

export const pictures = new Hono().get('/:shape/:rest{.+}', (context) => {
  const { shape, rest } = context.req.param()
  const size = Object.hasOwn(shapes, shape) ? shapes[shape as Shape] : shapes.square
  return context.body(draw(size, parseInt(rest) || 0), 200, { 'Content-Type': 'image/svg+xml' })
})
