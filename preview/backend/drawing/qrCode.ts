/*
 * Turns a text into an SVG of its QR code, with the dark modules as unit squares in one path that
 * is scaled up by `DOT`.
 */
import { encodeQR } from 'qr'
import { box, placed, shape, svg } from './svg'

const DOT = 10

export function drawQrCode(text: string) {
  const rows = encodeQR(text, 'raw', { border: 2 })
  const dots = rows.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')))
  const side = rows.length * DOT
  return svg(side, side, box(0, 0, side, side, 0, '#FFF'), placed(0, 0, DOT, shape(dots.join(''), '#222')))
}
