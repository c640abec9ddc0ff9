import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'

interface Props {
  text: string
  /** A grey outline in place of the orange fill, for the lesser action. */
  outlined?: boolean
  onPress(): unknown
}

/** An action on an order's card. */
export function PillButton({ text, outlined, onPress }: Props) {
  return (
    <BlockButton
      text={text}
      btnCellStyle={[styles.pill, outlined && styles.outlined]}
      btnTextStyle={[styles.text, outlined && styles.outlinedText]}
      onPress={onPress}
    />
  )
}

const styles = StyleSheet.create({
  pill: { height: '60px', paddingHorizontal: '28px', borderRadius: '30px', backgroundColor: Color.priceColor },
  outlined: { borderWidth: '1px', borderColor: Color.disabled, backgroundColor: Color.card },
  text: { fontSize: '26px', color: Color._fff },
  outlinedText: { fontWeight: 'normal', color: Color.descTextColor },
})
