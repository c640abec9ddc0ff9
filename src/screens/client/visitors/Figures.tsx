import type { ReactNode } from 'react'
import { View, type StyleProp, type TextStyle } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

interface Props {
  label: string
  /** A missing count shows as 0. */
  value: number | string | undefined
  unit?: string
  /** Takes a fixed width, so that the figures after it align from line to line. */
  isColumn?: boolean
  valueStyle?: StyleProp<TextStyle>
}

/** A grey label and its value: "浏览 12 次". */
export function Figure({ label, value, unit, isColumn, valueStyle }: Props) {
  return (
    <Text numberOfLines={1} style={[styles.label, isColumn && styles.column]}>
      {label} <Text style={[styles.value, valueStyle]}>{value ?? 0}</Text>
      {unit && ` ${unit}`}
    </Text>
  )
}

export const FigureLine = ({ children }: { children: ReactNode }) => <View style={styles.line}>{children}</View>

/** A large count over its label. It shares the width of its row with its siblings. */
export function Total({ label, value, valueStyle }: Pick<Props, 'label' | 'value' | 'valueStyle'>) {
  return (
    <View style={styles.total}>
      <Text numberOfLines={1} style={[styles.totalValue, valueStyle]}>
        {value ?? 0}
      </Text>
      <Text style={styles.totalLabel}>{label}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '36px' },
  label: { fontSize: '24px', lineHeight: '36px', color: Color._000_45 },
  column: { minWidth: '190px' },
  value: { color: Color._000_85 },
  total: { flexGrow: 1, flexBasis: 0, alignItems: 'center', gap: '6px' },
  totalValue: { fontSize: '40px', lineHeight: '56px', fontWeight: '600', color: Color._000_85 },
  totalLabel: { fontSize: '24px', lineHeight: '34px', color: Color._000_65 },
})
