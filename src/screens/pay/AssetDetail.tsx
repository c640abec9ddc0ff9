/*
 * Shows one coin record, found by the serial number in the route. useOwnRecord gives the data and,
 * if something went wrong, an element to show for it. The amount card is there from the start with
 * a placeholder, and the rows follow once a record has come. The record type decides between the
 * rows for spending and those for income.
 */
import { View } from 'react-native'
import type { CoinRecord } from '@/api/answers/wallet'
import { mainApi } from '@/api/client'
import { Color } from '@/components/Color'
import { formatMoney } from '@/components/format/money'
import { truncateText } from '@/components/format/textCutting'
import { localTimeFormat } from '@/components/format/timeFormats'
import { TipsPhoneCall } from '@/components/lists/TipsPhoneCall'
import { ScrollView } from '@/components/ScrollView'
import { useOwnRecord } from '@/components/states/useOwnRecord'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { BusinessType } from '@/features/pay/payTypes'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { DetailRow } from './DetailRow'

export default function AssetDetail({ route }: ScreenProps<'AssetDetail'>) {
  const { data, failure } = useOwnRecord(mainApi.coin.coin_record, 'coinSerialNo', textParam(route.params.coinSerialNo))
  // An answer without a recordType counts as no record. The amount then stays at '--.--' and no
  // rows appear.
  const record = data?.recordType ? data : undefined

  // The amount has the default colour until there is a record. After that, anything above zero
  // gets the gained colour, and zero or less the spent one.
  return (
    <ScrollView>
      <View style={styles.amountCard}>
        <Text style={styles.caption}>Varno币 (元)</Text>
        <Text style={[styles.amount, record && (record.coinAmtE2 > 0 ? styles.gained : styles.spent)]}>
          {formatMoney(record?.coinAmtE2, { grouped: true, signed: true, fallback: '--.--' })}
        </Text>
      </View>
      {record && (
        <>
          <View style={styles.rows}>
            {record.recordType === 'CONSUME' ? <SpendingRows record={record} /> : <IncomeRows record={record} />}
          </View>
          <TipsPhoneCall />
        </>
      )}
      {failure}
    </ScrollView>
  )
}

/**
 * A reward names the adviser who received it. Any other order names its service, cut by
 * truncateText with a limit of 18.
 */
function SpendingRows({ record }: { record: CoinRecord }) {
  return (
    <>
      <DetailRow label="交易时间：" value={localTimeFormat(record.createTime)} />
      <DetailRow label="服务订单号：" value={record.orderSerialNo} />
      <DetailRow label="服务类型：" value={record.orderTypeDesc} />
      {record.orderType === BusinessType.reward ? (
        <DetailRow label="打赏金牌理财师：" value={record.masterName} />
      ) : (
        <DetailRow label="服务名称：" value={truncateText(record.serviceName, 18)} />
      )}
    </>
  )
}

/**
 * This also serves any record type other than CONSUME. Only a RECHARGE has a payment to show. Its
 * amount goes through Math.abs and is formatted without the signed option, so 600 and -600 read
 * the same.
 */
function IncomeRows({ record }: { record: CoinRecord }) {
  return (
    <>
      <DetailRow label="交易方式：" value={record.recordTypeDesc} />
      <DetailRow label="交易时间：" value={localTimeFormat(record.createTime)} />
      <DetailRow label="流水号：" value={record.coinSerialNo} />
      {record.recordType === 'RECHARGE' && (
        <>
          <DetailRow label="支付方式：" value={record.paymentDesc} />
          <DetailRow label="实付金额 (元)：" value={formatMoney(Math.abs(record.coinAmtE2), { grouped: true })} />
        </>
      )}
    </>
  )
}

/**
 * gained and spent set only the colour. They override the one in amount because they come after it
 * in the style array.
 */
const styles = StyleSheet.create({
  amountCard: { alignItems: 'center', gap: '12px', paddingVertical: '60px', backgroundColor: Color.card },
  caption: { fontSize: '26px', color: Color.lightTextColor },
  amount: { fontSize: '72px', fontWeight: '600', color: Color.defaultTextColor },
  gained: { color: '#FF7200' },
  spent: { color: Color.green },
  rows: { marginVertical: '20px', paddingHorizontal: '30px', paddingVertical: '20px', backgroundColor: Color.card },
})
