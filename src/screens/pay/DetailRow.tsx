/*
 * Lays out one label and its value, with an optional picture between them. The value can be
 * selected, so a user can copy an order number.
 */
import type { ReactNode } from 'react'
import { View, type StyleProp, type TextStyle } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

interface Props {
  label: string
  /** Stands before the value. */
  picture?: ReactNode
  /**
   * With no value the row still stands, showing its label alone.
   */
  value?: string
  /**
   * Applied last, so it wins over the row's own value style.
   */
  valueStyle?: StyleProp<TextStyle>
}

/** A line of a record's details: the label on the left, the value on the right. */
export function DetailRow({ label, picture, value, valueStyle }: Props) {
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      {picture}
      <Text selectable style={[styles.value, valueStyle]}>
        {value}
      </Text>
    </View>
  )
}

/**
 * The label takes the free space and never shrinks, so a long value wraps and the row grows beyond
 * its minimum height.
 */
const styles = StyleSheet.create({
  row: { minHeight: '70px', flexDirection: 'row', alignItems: 'center', gap: '12px' },
  label: { flexGrow: 1, flexShrink: 0, fontSize: '28px', lineHeight: '40px', color: Color.lightTextColor },
  value: {
    minWidth: 0,
    flexShrink: 1,
    fontSize: '28px',
    lineHeight: '40px',
    textAlign: 'right',
    color: Color.descTextColor,
  },
})
