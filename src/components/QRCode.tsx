import { encodeQR } from 'qr'
import { memo } from 'react'
import { View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { Color } from './Color'
import { StyleSheet, toUnits, type Length } from './StyleSheet'

/** The rows of a text's code, with its white margin; true is a dark dot. Null for no text, or one that is too long. */
export function qrDotsOf(text: string) {
  try {
    return text ? encodeQR(text, 'raw', { border: 2 }) : null
  } catch {
    return null
  }
}

/** Drawn, not loaded: it is sharp at any size, and in a captured view from the first frame. */
export const QRCode = memo(function QRCode({ text, size }: { text: string; size: Length }) {
  const rows = qrDotsOf(text)
  if (!rows) return null

  const side = toUnits(size)
  const dots = rows.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')))
  return (
    <View role="img" aria-label="二维码" style={styles.ground}>
      <Svg width={side} height={side} viewBox={`0 0 ${rows.length} ${rows.length}`}>
        <Path d={dots.join('')} fill={Color.black} />
      </Svg>
    </View>
  )
})

const styles = StyleSheet.create({
  ground: { backgroundColor: Color._fff },
})
