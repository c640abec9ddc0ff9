import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Toast } from '@/overlays/Toast'

/** Shows that a sample's handler has run. */
export const say = (message: string) => void Toast.show({ message })

/** The page of one group of widgets. */
export function Sections({ children }: { children: ReactNode }) {
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.sections}>
      {children}
    </ScrollView>
  )
}

/** One widget, as wide as the screen. */
export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View role="region" aria-label={title} style={styles.section}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  )
}

interface SampleProps {
  note?: string
  /** Side by side, not one under the other. */
  row?: boolean
  /** From edge to edge, without the page's margins. */
  wide?: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A widget in one state, or in a few that belong together. */
export function Sample({ note, row, wide, style, children }: SampleProps) {
  return (
    <View style={styles.sample}>
      {Boolean(note) && <Text style={styles.note}>{note}</Text>}
      <View style={[!wide && styles.inset, row && styles.row, style]}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  sections: { gap: '20px', paddingBottom: '80px' },
  section: { gap: '28px', paddingVertical: '30px', backgroundColor: Color.card },
  title: { paddingHorizontal: '30px', fontSize: '30px', fontWeight: '600', color: Color._000_85 },
  sample: { gap: '14px' },
  note: { paddingHorizontal: '30px', fontSize: '22px', color: Color._000_45 },
  inset: { gap: '20px', paddingHorizontal: '30px' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
})
