/*
 * Turns one red-packet record into a card of labelled rows. The record's type is looked at first
 * and settles withdrawals, activities and fines; what remains is laid out by serviceType. The
 * kinds share a frame, a few ready-made rows and one way of printing amounts, and differ in which
 * rows they use and in what order. Some also get a breakdown of what was deducted from the
 * payment.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { BonusRecord } from '@/api/answers/wallet'
import { Color } from '@/components/Color'
import { formatMoney } from '@/components/format/money'
import { truncateText } from '@/components/format/textCutting'
import { localTimeFormat } from '@/components/format/timeFormats'
import Icon from '@/components/icons/Icon'
import { Avatar } from '@/components/pictures/Avatar'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { BusinessType } from '@/features/pay/payTypes'
import { NavigationService } from '@/navigation/NavigationService'
import { Dialog } from '@/overlays/Dialog'
import { DetailRow } from './DetailRow'

/**
 * WithdrawalCard and Breakdown take the same props, so they receive the whole record and choose
 * their own fields from it.
 */
interface Props {
  record: BonusRecord
}

/**
 * The sign is dropped and a missing amount counts as 0, so -1234 becomes 12.34. A row that shows a
 * deduction has to write the minus itself.
 */
const priceFormat = (amountE2?: number) => formatMoney(Math.abs(amountE2 ?? 0), { grouped: true })

/** The details of a red-packet record. Each kind has its own rows; an unknown kind shows nothing. */
export function CashCard({ record }: Props) {
  // The rows below are built before the kind is known. They are plain elements, so a kind that
  // leaves one out simply doesn't render it.
  const { type, serviceType, serviceTypeName, amtE2 } = record
  const name = truncateText(record.title, 10)
  const time = localTimeFormat(record.createTime)
  const orderRow = <DetailRow label="交易订单号：" value={record.orderSerialNo} />
  const timeRow = <DetailRow label="获得时间：" value={time} />
  const amountRow = <AmountRow label="红包⾦额(元)：" amtE2={amtE2} />

  // The type must be tested before serviceType, since a record can carry both. A fine with
  // serviceType 1 belongs on the fine card, but the switch would give it the card of a question.
  if (type === 'WITHDRAW') return <WithdrawalCard record={record} />
  // An activity has no order row, and its title comes from typeDesc instead of the service name.
  if (type === 'ACTIVITY') {
    return (
      <Card title={record.typeDesc}>
        <DetailRow label="活动名称：" value={name} />
        {timeRow}
        <AmountRow label="红包金额(元)：" amtE2={amtE2} />
      </Card>
    )
  }
  // The creation time appears here as the time of the fine, so the shared timeRow with its other
  // label can't be used.
  if (type === 'REFUND') {
    return (
      <Card title={serviceTypeName}>
        {orderRow}
        <DetailRow label="服务名称：" value={name} />
        <DetailRow label="罚款时间：" value={time} />
        <AmountRow label="罚款金额(元)：" amtE2={amtE2} color={Color.green} />
      </Card>
    )
  }

  // These three kinds share a layout. The breakdown depends on the type here: a share of type
  // MASTER_DIVISION has one, other income from the same services does not.
  switch (serviceType) {
    case BusinessType.question:
    case BusinessType.interest:
    case BusinessType.service:
      return (
        <Card title={serviceTypeName}>
          {orderRow}
          <DetailRow label="服务名称：" value={name} />
          {timeRow}
          {type === 'MASTER_DIVISION' && <Breakdown record={record} />}
          {amountRow}
        </Card>
      )
    // A reward gets its breakdown whatever its type is, and names the giver as well as the
    // article.
    case BusinessType.reward:
      return (
        <Card title={serviceTypeName}>
          {orderRow}
          <DetailRow label="打赏人：" value={record.userName} />
          <DetailRow label="打赏文章：" value={name} />
          {timeRow}
          <Breakdown record={record} />
          {amountRow}
        </Card>
      )
    case BusinessType.course:
      return (
        <Card title={serviceTypeName}>
          <DetailRow label="讲堂名称：" value={name} />
          {orderRow}
          {timeRow}
          {amountRow}
        </Card>
      )
    // A missing serviceType ends here too, so the caller gets an empty place and no error.
    default:
      return null
  }
}

/**
 * The state tag and the link to the reason go beside the title, each only if it has a text. The
 * times below it depend on each other: the grant time sits inside the box that needs an
 * application time, so a record with just a grant time shows neither.
 */
function WithdrawalCard({ record }: Props) {
  const { stateDesc, applyTime, grantTime } = record
  // The reason counts only for a failed withdrawal. In any other state it becomes empty, which
  // also removes the link.
  const reason = record.state === 'FAILED' ? record.failReason : ''
  // Boolean() matters here: with a bare && an empty string would itself become a child of the
  // title row, and React Native wants text inside a Text.
  const state = (
    <>
      {Boolean(stateDesc) && <Text style={styles.stateTag}>{stateDesc}</Text>}
      {Boolean(reason) && (
        <Touchable
          hitSlop={slop(20)}
          style={styles.reasonLink}
          onPress={() => NavigationService.navigate('NoPassReason', { reason })}
        >
          <Text style={styles.reasonText}>查看原因</Text>
          <Icon name="arrow" size={styles.arrow} fill={Color.lightBlue} />
        </Touchable>
      )}
    </>
  )

  // Number() makes NaN of an undefined time, and NaN > 0 is false, so a missing time is hidden
  // just like a 0.
  return (
    <Card title="提现至微信" afterTitle={state}>
      <DetailRow label="提现流水号：" value={record.withdrawSerialNo} />
      <DetailRow
        label="微信账号："
        picture={<Avatar imgUri={record.wechatAvatar} avatarSize="36px" />}
        value={record.wechatNickName}
      />
      {Number(applyTime) > 0 && (
        <View style={styles.box}>
          <SmallRow label="申请时间：" value={localTimeFormat(applyTime)} />
          {Number(grantTime) > 0 && <SmallRow label="发放时间：" value={localTimeFormat(grantTime)} />}
        </View>
      )}
      <AmountRow label="提现金额(元)：" amtE2={record.amtE2} />
    </Card>
  )
}

function showQudaoDialog() {
  Dialog.show({
    subTitle: '渠道费由用户使用的支付渠道方收取。使用Varno币支付时，将根据Varno币充值时使用的支付渠道扣减。',
    buttons: [{ text: '知道了' }],
  })
}

/** What the buyer paid, and what was deducted from it. */
function Breakdown({ record }: Props) {
  // The amounts are printed as the record gives them, without adding them up or comparing them
  // with the total. The asker's part belongs to the interest kind alone. A missing deduction still
  // has its row and reads -0.00.
  return (
    <>
      <View style={styles.caption}>
        <View style={styles.captionLine} />
        <Text style={styles.small}>红包组成明细</Text>
        <View style={styles.captionLine} />
      </View>
      <View style={styles.box}>
        <SmallRow label="用户支付" value={priceFormat(record.payAmtE2)} />
        <View style={styles.smallRow}>
          <Touchable hitSlop={slop(12)} style={styles.feeLabel} onPress={showQudaoDialog}>
            <Text style={styles.small}>渠道费 </Text>
            <Icon name="alarm" size="tiny" />
          </Touchable>
          <Text style={styles.small}>-{priceFormat(record.channelFeeAmtE2)}</Text>
        </View>
        {record.serviceType === BusinessType.interest && (
          <SmallRow label="提问人分成" value={`-${priceFormat(record.userDivisionAmtE2)}`} />
        )}
        <SmallRow label="平台服务费" value={`-${priceFormat(record.platformDivisionAmtE2)}`} />
      </View>
    </>
  )
}

/**
 * What comes after the title shares its row. The title may shrink to make room, and the reason
 * link moves to the far right by its automatic left margin.
 */
function Card({ title, afterTitle, children }: { title?: string; afterTitle?: ReactNode; children: ReactNode }) {
  return (
    <View style={styles.card}>
      <View style={styles.titleRow}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {afterTitle}
      </View>
      {children}
    </View>
  )
}

/**
 * The amount style and the colour reach DetailRow as valueStyle, which is applied after the row's
 * own style and so replaces its size and colour. A fine passes green in place of the default.
 */
function AmountRow({ label, amtE2, color = '#FF7200' }: { label: string; amtE2: number; color?: string }) {
  return <DetailRow label={label} value={priceFormat(amtE2)} valueStyle={[styles.amount, { color }]} />
}

function SmallRow({ label, value }: { label: string; value: string }) {
  return (
    <View style={styles.smallRow}>
      <Text style={styles.small}>{label}</Text>
      <Text style={styles.small}>{value}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: '30px', paddingBottom: '30px', backgroundColor: Color.card },
  titleRow: {
    minHeight: '120px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '16px',
    marginBottom: '20px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  title: { flexShrink: 1, fontSize: '36px', fontWeight: '700', color: Color.defaultTextColor },
  stateTag: {
    paddingHorizontal: '10px',
    borderWidth: 1,
    borderRadius: '6px',
    borderColor: '#FB5F5F',
    fontSize: '22px',
    lineHeight: '32px',
    color: '#FB5F5F',
  },
  reasonLink: { flexDirection: 'row', alignItems: 'center', gap: '6px', marginLeft: 'auto' },
  reasonText: { fontSize: '26px', color: Color.lightBlue },
  arrow: { width: '20px', height: '20px' },
  caption: { flexDirection: 'row', alignItems: 'center', gap: '20px', marginTop: '24px' },
  captionLine: { flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: Color._ddd },
  box: {
    marginVertical: '20px',
    paddingHorizontal: '24px',
    paddingVertical: '14px',
    borderRadius: '8px',
    backgroundColor: Color._f8f8f8,
  },
  smallRow: { height: '52px', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  small: { fontSize: '24px', color: Color.lightTextColor },
  feeLabel: { flexDirection: 'row', alignItems: 'center' },
  amount: { fontSize: '42px', lineHeight: '56px', fontWeight: '600' },
})
