/*
 * A press on this right-aligned text button resets navigation to Main, so the user cannot step
 * back into the signing; the larger hit area makes the small label easier to press.
 */
import { Color } from '@/components/Color'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'

/** Ends the signing, and leaves none of its screens open. */
export function FinishButton() {
  return (
    <Touchable hitSlop={slop(24)} style={styles.button} onPress={() => NavigationService.reset('Main')}>
      <Text style={styles.text}>完成</Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-end', marginRight: '30px' },
  text: { fontSize: '28px', lineHeight: '40px', color: Color._000_65 },
})
