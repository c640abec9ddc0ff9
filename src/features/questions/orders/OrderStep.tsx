/*
 * Draws each entry of a step map as an equal column with a title, a dot and a text, coloured by
 * how far the order has come. The connecting line is not one element: every column paints the half
 * to the left and the half to the right of its own dot, and neighbouring halves meet.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native'
import type { ConsultationOrder } from '@/api/answers/order'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { rowsOf } from '@/store/merge'

interface Props {
  /**
   * The order of the rows that rowsOf makes from this is the order on screen, and the position in
   * it is what currentStep is measured against.
   */
  steps: ConsultationOrder['stepMap']
  /** Counted from 1. It and the steps before it are finished. */
  currentStep?: number
  style?: StyleProp<ViewStyle>
}

/** A consultation's progress, as dots on a line. */
export function OrderStep({ steps, currentStep = 0, style }: Props) {
  const allSteps = rowsOf(steps)
  // The default of 0 ends here too, so an order without a current step shows no progress at all.
  if (allSteps.length === 0 || currentStep < 1) return null

  return (
    <View style={[styles.steps, style]}>
      {allSteps.map(({ k: title, v: text }, index) => {
        // The index starts at 0 and currentStep at 1. With currentStep 2 of 4, indexes 0 and 1 are
        // green and 2 and 3 grey, and the link between the second and third dots is half green,
        // half grey. The outermost halves get no colour but keep their width, which holds the
        // first and last dots in the middle of their columns.
        const isFinished = index < currentStep
        const color = { backgroundColor: isFinished ? Color.green : Color.divider }
        return (
          <View key={index} style={styles.step}>
            <Text numberOfLines={1} style={[styles.title, isFinished && styles.finishedTitle]}>
              {title}
            </Text>
            <View style={styles.track}>
              <View style={[styles.line, index > 0 && color]} />
              <View style={[styles.dot, color]} />
              <View style={[styles.line, index < allSteps.length - 1 && color]} />
            </View>
            <Text style={styles.text}>{text}</Text>
          </View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  steps: { flexDirection: 'row' },
  step: { flex: 1, gap: '12px' },
  title: { fontSize: '24px', textAlign: 'center', color: Color.lightTextColor },
  finishedTitle: { fontWeight: '500', color: Color.green },
  track: { flexDirection: 'row', alignItems: 'center' },
  line: { flex: 1, height: '4px' },
  dot: { width: '18px', height: '18px', borderRadius: '9px' },
  text: { fontSize: '20px', textAlign: 'center', color: Color.lightTextColor },
})
