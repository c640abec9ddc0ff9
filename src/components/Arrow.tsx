import { memo } from 'react'
import { View } from 'react-native'
import { Color } from './Color'
import Icon, { type IconSize } from './icons/Icon'
import { StyleSheet } from './StyleSheet'

interface Props {
  size?: IconSize
  fillColor?: string
}

/** The arrow at the end of a pressable row. The row handles the press. */
export const Arrow = memo(function Arrow({ size = styles.arrow, fillColor = Color.lightTextColor }: Props) {
  return (
    <View style={styles.box}>
      <Icon name="arrow" size={size} fill={fillColor} />
    </View>
  )
})

const styles = StyleSheet.create({
  box: { width: '48px', height: '48px', alignItems: 'center', justifyContent: 'center' },
  arrow: { width: '11px', height: '20px' },
})
