// The sample pictures are drawn on request, from what their address says.
import { Hono } from 'hono'
import { drawAvatar } from './drawing/avatar'
import { layouts } from './drawing/layouts'
import { drawPrize } from './drawing/prizes'
import { drawQrCode } from './drawing/qrCode'
import { ORIGIN } from './samples'

type Shape = keyof typeof layouts

/** Even seeds are women. */
export const avatarUrl = (seed: number) => `${ORIGIN}/pictures/avatar/${seed}.svg`

/**
 * A picture for a cover, banner or poster. The seed chooses its colours and motif; the title is drawn on it, and what
 * follows a line break in the title stands smaller beneath.
 */
export const pictureUrl = (shape: Shape, seed: number, title = '') =>
  `${ORIGIN}/pictures/${shape}/${seed}${title && `/${encodeURIComponent(title)}`}.svg`

export const titleOn = (url: string) => decodeURIComponent(url.match(/\/\d+\/([^/]+)\.svg$/)?.[1] ?? '')

export const prizeIconUrl = (prizeType: string) => `${ORIGIN}/pictures/prize/0/${prizeType}.svg`

export const qrCodeUrl = (text: string) => `${ORIGIN}/pictures/qr/0/${encodeURIComponent(text)}.svg`

const drawings = new Map<string, (seed: number, text: string) => string>([
  ...Object.entries(layouts),
  ['avatar', drawAvatar],
  ['prize', (_, prizeType) => drawPrize(prizeType)],
  ['qr', (_, text) => drawQrCode(text)],
])

export const pictures = new Hono().get('/:shape/:rest{[^]+}', async (context) => {
  const { shape, rest } = context.req.param()
  const draw = drawings.get(shape)
  const [, seed, text = ''] = rest.match(/^(\d{1,15})(?:\/(.{0,500}))?\.svg$/s) ?? []
  if (!draw || !seed) return context.notFound()
  const svg = draw(Number(seed), text.replaceAll(ORIGIN, new URL(context.req.url).origin))
  const headers = { 'Cache-Control': 'public, max-age=86400' }

  if (context.req.header('Accept') === 'image/png') {
    const { pngOf } = await import('./drawing/png')
    return context.body(pngOf(svg, context.req.url), 200, { ...headers, 'Content-Type': 'image/png' })
  }
  return context.body(svg, 200, { ...headers, 'Content-Type': 'image/svg+xml; charset=utf-8' })
})
