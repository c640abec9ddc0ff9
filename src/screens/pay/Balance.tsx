import { ActivityIndicator, View } from 'react-native'
import { formatMoney } from '@/components/format/money'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { RequestFlags } from '@/slices/paging'

interface Props {
  amountE2: number
  /** The request for the balance. A failed one leaves the amount of an earlier one on show. */
  request: RequestFlags
  onRetry(): unknown
  color: string
  /** In design pixels. */
  fontSize: number
}

/** The large figures of an account. An unknown balance must not look like an empty purse. */
export function Balance({ amountE2, request: { isFetched, isError }, onRetry, color, fontSize }: Props) {
  function renderContent() {
    if (isFetched) {
      return (
        <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.amount, { color, fontSize: px(fontSize) }]}>
          {formatMoney(amountE2, { grouped: true })}
        </Text>
      )
    }
    if (!isError) return <ActivityIndicator aria-label="加载中" color={color} />
    return (
      <Touchable style={styles.retry} onPress={onRetry}>
        <Text style={[styles.retryText, { color }]}>加载失败，点击重试</Text>
      </Touchable>
    )
  }

  return <View style={styles.box}>{renderContent()}</View>
}

const styles = StyleSheet.create({
  box: { height: '112px', alignItems: 'flex-start', justifyContent: 'center' },
  amount: { fontWeight: '600' },
  retry: { height: '100%', justifyContent: 'center' },
  retryText: { fontSize: '32px', textDecorationLine: 'underline' },
})
