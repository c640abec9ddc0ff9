/*
 * Draws the bar that ConsultationDetail and ConsultOrder put below their scroll views, with the
 * price on the left and one button on the right. The caller supplies the button's title, disabled
 * state and action, so the same bar can lead to the order form or start the payment.
 */
import { View } from 'react-native'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { formatMoneyShort } from '@/components/format/money'
import { useKeyboardHeight } from '@/components/KeyboardAvoider'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

interface Props {
  priceE2: number | undefined
  /** The time that the price buys. */
  serveTimeDesc?: string
  btnTitle: string
  isBtnDisabled?: boolean
  submitFunc(): unknown
}

/** The bar with a consultation's price and the button that books it. */
export function ConsultButton({ priceE2, serveTimeDesc, btnTitle, isBtnDisabled, submitFunc }: Props) {
  // An open keyboard covers the strip that the bottom inset keeps free, so the inset is dropped
  // while it is up.
  const isOnKeyboard = useKeyboardHeight() > 0

  // A price of 0 reaches the formatter as undefined, just as a missing price does. The slash
  // depends on serveTimeDesc: "30分钟" ends the line with "/30分钟", and without it the line ends at
  // the unit.
  return (
    <View style={[styles.bar, !isOnKeyboard && styles.aboveHomeIndicator]}>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.unit}>
          <Text style={styles.price}>{formatMoneyShort(priceE2 || undefined, { grouped: true })}</Text> Varno币
          {serveTimeDesc ? `/${serveTimeDesc}` : ''}
        </Text>
        <Text numberOfLines={1} style={styles.promise}>
          平台担保，如不满意，全额退款
        </Text>
      </View>
      <ThemeButton text={btnTitle} disabled={isBtnDisabled} buttonWrapStyle={styles.button} onPress={submitFunc} />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: '30px',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    backgroundColor: Color.card,
  },
  aboveHomeIndicator: { paddingBottom: BOTTOM_INSET },
  texts: { height: '120px', flex: 1, justifyContent: 'center' },
  price: { fontSize: '48px', fontWeight: '600' },
  unit: { fontSize: '24px', lineHeight: '58px', color: Color.priceColor },
  promise: { fontSize: '20px', color: Color.lightTextColor },
  button: { width: '335px', height: '80px', marginVertical: 0, marginHorizontal: 0 },
})
