/*
 * Turns label and value pairs into a card with a heading, a perforated divider and one line per
 * pair. The caller passes its full list of rows with whatever values it has, and the empty ones
 * are dropped here. Labels found in TOTALS get a rule above them and larger type, so the wording
 * of a label decides how its row looks. Children follow the rows inside the same body and keep the
 * card alive even when no row is left.
 */
import type { ReactNode } from 'react'
import { View, type ViewProps } from 'react-native'
import { Color } from '@/components/Color'
import { LineHeng } from '@/components/Line'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

export interface OrderRow {
  /** The label, with its colon. */
  readonly k: string
  /** A row without a value is left out. */
  readonly v: string | undefined
}

/**
 * Compared with the whole label, full-width colon and brackets included. A label that differs by
 * one character still shows, but as a plain row.
 */
const TOTALS = ['实付(Varno币)：', '实付(元)：', '退款(元)：', '退款(Varno币)：']

interface Props extends Pick<ViewProps, 'style' | 'onLayout'> {
  title: string
  /**
   * The label is also the React key of its row, so labels must differ within one list.
   */
  items?: readonly OrderRow[]
  /** Stands after the rows. */
  children?: ReactNode
}

/** A titled block of an order, drawn like a ticket. With nothing to show, it is left out. */
export function OrderInfo({ title, items = [], children, style, onLayout }: Props) {
  // Drops empty strings as well as undefined. The string '0' is truthy and stays, so a zero amount
  // is shown.
  const rows = items.filter(({ v }) => v)
  // An element counts as children even if it renders nothing itself, and the card is then drawn
  // around it.
  if (rows.length === 0 && !children) return null

  return (
    <View style={[styles.card, style]} onLayout={onLayout}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <View style={styles.tearLine}>
        <View style={styles.notch} />
        <LineHeng style={styles.line} />
        <View style={styles.notch} />
      </View>
      <View style={styles.body}>
        {rows.map(({ k, v }) => (
          <View key={k} style={[styles.row, TOTALS.includes(k) && styles.totalRow]}>
            <Text style={styles.label}>{k}</Text>
            <Text selectable numberOfLines={1} style={[styles.value, TOTALS.includes(k) ? styles.total : styles.plain]}>
              {v}
            </Text>
          </View>
        ))}
        {children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    marginTop: '24px',
    marginHorizontal: '30px',
    borderRadius: '12px',
    backgroundColor: Color.card,
    overflow: 'hidden',
  },
  title: {
    padding: '30px',
    paddingBottom: '16px',
    fontSize: '36px',
    fontWeight: 'bold',
    color: Color.defaultTextColor,
  },
  tearLine: { flexDirection: 'row', alignItems: 'center', gap: '16px', marginHorizontal: '-14px' },
  notch: { width: '28px', height: '28px', borderRadius: '14px', backgroundColor: Color.page },
  line: { flex: 1 },
  body: { gap: '18px', padding: '30px', paddingTop: '16px' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  totalRow: {
    marginTop: '6px',
    paddingTop: '24px',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  label: { fontSize: '24px', color: Color.lightTextColor },
  value: { textAlign: 'right', color: Color.defaultTextColor },
  plain: { width: '400px', fontSize: '24px' },
  total: { flex: 1, fontSize: '30px', fontWeight: '600' },
})
