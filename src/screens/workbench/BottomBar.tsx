/*
 * Lays out a row of action buttons on a card-coloured strip that keeps its content above the
 * bottom inset of the screen.
 */
import type { ComponentProps, ReactNode } from 'react'
import { View } from 'react-native'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'

/** What the adviser can do with an order, under its page. */
export const BottomBar = ({ children }: { children: ReactNode }) => <View style={styles.bar}>{children}</View>

/**
 * The two styles come after the spread, so a btnCellStyle or btnTextStyle from the caller is
 * overridden. outlined is taken out first and does not reach BlockButton.
 */
export function BarButton({ outlined, ...props }: ComponentProps<typeof BlockButton> & { outlined?: boolean }) {
  return (
    <BlockButton {...props} btnCellStyle={[styles.button, outlined && styles.outlined]} btnTextStyle={styles.text} />
  )
}

/**
 * flex: 1 on the button makes several of them share the row's width equally.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '20px',
    paddingTop: '16px',
    paddingBottom: px(16) + BOTTOM_INSET,
    paddingHorizontal: '30px',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    backgroundColor: Color.card,
  },
  button: { flex: 1 },
  outlined: { borderWidth: '1px', borderColor: Color.disabled, backgroundColor: Color.card },
  text: { fontSize: '30px' },
})
