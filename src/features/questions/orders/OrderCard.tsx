import type { ReactNode } from 'react'
import { Pressable, View } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

interface Props {
  onPress(): void
  /** The bar at the foot. It stands outside the card's own button, so that a screen reader finds its buttons. */
  footer: ReactNode
  children: ReactNode
}

/** An order in a list. */
export function OrderCard({ onPress, footer, children }: Props) {
  return (
    <Pressable accessible={false} tabIndex={-1} style={styles.card} onPress={onPress}>
      <Touchable activeOpacity={1} onPress={onPress}>
        {children}
      </Touchable>
      {footer}
    </Pressable>
  )
}

/** A card's footer: a note at the left, and what else it holds at the right. */
export function ActionBar({ note, isUrgent, children }: { note?: string; isUrgent?: boolean; children?: ReactNode }) {
  return (
    <View style={styles.bar}>
      {Boolean(note) && <Text style={[styles.note, isUrgent && styles.urgent]}>{note}</Text>}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: '30px', backgroundColor: Color.card },
  bar: {
    minHeight: '100px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: '20px',
    paddingVertical: '20px',
  },
  note: { flex: 1, fontSize: '24px', lineHeight: '36px', color: Color.lightTextColor },
  urgent: { color: Color.priceColor },
})
