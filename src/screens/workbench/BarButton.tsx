import type { ComponentProps } from 'react'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'

/** What the adviser can do with an order, in the bar under its page. */
export function BarButton({ outlined, ...props }: ComponentProps<typeof BlockButton> & { outlined?: boolean }) {
  return (
    <BlockButton {...props} btnCellStyle={[styles.button, outlined && styles.outlined]} btnTextStyle={styles.text} />
  )
}

const styles = StyleSheet.create({
  button: { flex: 1 },
  outlined: { borderWidth: '1px', borderColor: Color.disabled, backgroundColor: Color.card },
  text: { fontSize: '30px' },
})
