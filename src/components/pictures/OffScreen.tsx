import type { ReactNode, Ref } from 'react'
import { View, type StyleProp, type ViewInstance, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { deviceWidth } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'

interface Props {
  /** The view to capture. */
  ref: Ref<ViewInstance>
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** A white off-screen view, as wide as the screen and as high as its content, rendered only to be captured. */
export function OffScreen({ ref, style, children }: Props) {
  return (
    <View aria-hidden style={styles.cover}>
      <View ref={ref} collapsable={false} style={[styles.sheet, style]}>
        {children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  // What lies beside a screen would come into sight while the screen slides in or out.
  cover: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  sheet: { position: 'absolute', top: 0, left: -deviceWidth, width: deviceWidth, backgroundColor: Color.card },
})
