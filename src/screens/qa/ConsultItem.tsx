/*
 * Draws one consultation service as a pressable card with its title, a tag and its price per
 * serving time. It keeps no state and does not navigate by itself: a press goes to the caller's
 * handler.
 */
import { View } from 'react-native'
import type { Consultation } from '@/api/answers/consultation'
import { Color } from '@/components/Color'
import { formatMoneyShort } from '@/components/format/money'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

interface Props {
  consultData: Consultation
  /** It is the only card of its row, and takes the whole width. */
  only: boolean
  /**
   * The handler is declared without arguments, so the caller has to bind the service that the card
   * stands for.
   */
  goConsultationDetail(): void
}

/** A consultation service, as a card in a row that scrolls sideways. */
export function ConsultItem({ consultData: { title, priceE2, serveTimeDesc }, only, goConsultationDetail }: Props) {
  return (
    <Touchable activeOpacity={0.8} style={[styles.card, only && styles.wide]} onPress={goConsultationDetail}>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <View style={styles.row}>
        <Text style={styles.tag}>1V1语音咨询</Text>
        <Text style={styles.unit}>
          <Text style={styles.price}>{formatMoneyShort(priceE2)}</Text>Varno币/{serveTimeDesc}
        </Text>
      </View>
    </Touchable>
  )
}

/**
 * When the card is taller than its contents, space-between keeps the title at the top and the
 * price row at the bottom, and the gap is the least distance between them. The wide style comes
 * later in the style array, so its 690px replaces the 584px.
 */
const styles = StyleSheet.create({
  card: {
    width: '584px',
    justifyContent: 'space-between',
    gap: '28px',
    padding: '30px',
    borderRadius: '12px',
    backgroundColor: Color.card,
  },
  wide: { width: '690px' },
  title: { fontSize: '30px', lineHeight: '44px', fontWeight: '500', color: Color.defaultTextColor },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  tag: {
    paddingHorizontal: '12px',
    fontSize: '22px',
    lineHeight: '38px',
    color: Color.themeColor,
    backgroundColor: Color._207be4_10,
  },
  price: { fontSize: '36px', fontWeight: '600', color: Color.priceColor },
  unit: { fontSize: '22px', color: Color.lightTextColor },
})
