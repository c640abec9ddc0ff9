import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'

/** The white bar at the foot of a screen. Its buttons stand side by side. */
export function BottomBar({ children }: { children: ReactNode }) {
  return <View style={styles.bar}>{children}</View>
}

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
})
