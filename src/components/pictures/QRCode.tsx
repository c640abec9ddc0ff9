import { encodeQR } from 'qr'
import { memo } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet, toUnits, type Length } from '@/components/StyleSheet'
import { Path, Svg } from '@/platform/svg'

/** The rows of a text's code, with its white margin; true is a dark dot. Null for no text, or one that is too long. */
function qrDotsOf(text: string) {
  try {
    return text ? encodeQR(text, 'raw', { border: 2 }) : null
  } catch {
    return null
  }
}

const pathOf = (rows: boolean[][]) =>
  rows.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : ''))).join('')

/** The code as a data URI, for where a view cannot go. Null where there is no code. */
export function qrPictureOf(text: string, pixels: number) {
  const rows = qrDotsOf(text)
  if (!rows) return null

  const side = rows.length
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${pixels}" height="${pixels}" viewBox="0 0 ${side} ${side}">
    <rect width="${side}" height="${side}" fill="#fff"/><path d="${pathOf(rows)}"/>
  </svg>`
  return `data:image/svg+xml;base64,${btoa(svg)}`
}

/** Rendered as SVG, not loaded as an image: it is sharp at any size, and can be captured from the first frame. */
export const QRCode = memo(function QRCode({ text, size }: { text: string; size: Length }) {
  const rows = qrDotsOf(text)
  if (!rows) return null

  const side = toUnits(size)
  return (
    <View role="img" aria-label="二维码" style={styles.background}>
      <Svg width={side} height={side} viewBox={`0 0 ${rows.length} ${rows.length}`}>
        <Path d={pathOf(rows)} fill={Color.black} />
      </Svg>
    </View>
  )
})

const styles = StyleSheet.create({
  background: { backgroundColor: Color.card },
})
