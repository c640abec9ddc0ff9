/*
 * Lays out its children in a row, with a hairline above and room for the bottom inset below.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'

/** The white bar under a comparison screen. Its buttons stand side by side. */
export function BottomBar({ children }: { children: ReactNode }) {
  return <View style={styles.bar}>{children}</View>
}

/**
 * The inset replaces the bottom padding and is not added to it; only an inset of 0 falls back to
 * 20px.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: '30px',
    paddingTop: '20px',
    paddingBottom: BOTTOM_INSET || '20px',
    paddingHorizontal: '30px',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    backgroundColor: Color.card,
  },
})
