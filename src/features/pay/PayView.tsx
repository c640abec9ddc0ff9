import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { EEventId, stats } from '@/api/analytics'
import type { PayConfig, PayOption } from '@/api/answers/pay'
import { unseen } from '@/api/client'
import { usePress } from '@/components/buttons/usePress'
import { Color } from '@/components/Color'
import { formatMoney } from '@/components/format/money'
import Icon from '@/components/icons/Icon'
import { showAssistantDialog } from '@/components/popups/assistantDialog'
import type { PanelNav, PanelPageProps } from '@/components/popups/SwitchPanel'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { Toast } from '@/overlays/Toast'
import { createListeners } from '@/platform/listeners'
import { within } from '@/platform/timing'
import { useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { isUserAudit } from '@/store/reviewMode'
import { emitCouponEvent } from './coupons'
import { findEarlierPayment } from './earlierOrders'
import type { PayBusiness } from './payBusinessTable'
import { PayButton } from './PayButton'
import type { CouponParams } from './PayCouponView'
import type { RechargeParams } from './PayRechargeView'
import { getPayConfig, getRechargeList, getUserCoin } from './payRequests'
import type { Payment, PayService } from './PayService'
import { payResultTexts, PayResultType, PayType } from './payTypes'
import { Selected, SelectedMark } from './Selected'

/** Until then, the sheet accepts no other payment. */
const UPDATE_TIMEOUT_MS = 3000

interface PayParams {
  business: PayBusiness
  payConfig: PayConfig & { selectedPayType: PayType }
  payService: PayService
  onSuccess(payment: Payment): void
}

interface NextPages {
  Coupon: CouponParams
  Recharge: RechargeParams
}

/**
 * Names a purchase that needs no sheet any more. It may have one beside the sheet that was paid in: the user can close
 * that one while WeChat is silent, and start again.
 */
const settledPurchases = createListeners<[purchase: string]>()

const track = (label: string) => stats(EEventId.Payment, { 'payView-click': label })

/** The first page of the pay sheet: the price, the coupon and the ways to pay. */
export function PayView({ nav }: PanelPageProps<PayParams, NextPages>) {
  const { business, payService, onSuccess } = nav.params
  const { selectedPayType, ...firstConfig } = nav.params.payConfig
  const [payConfig, setPayConfig] = useState<PayConfig>(firstConfig)
  const { priceE2 } = payConfig
  const allowsCoupon = Boolean(payConfig.canUseCoupon) && business.takesCoupon && !isUserAudit()
  const couponList = allowsCoupon ? rowsOf(payConfig.couponList) : []

  const [couponId, setCouponId] = useState(couponList[0]?.couponSerialNo ?? '')
  const [payType, setPayType] = useState<number>(selectedPayType)
  const [coinAmtE2, setCoinAmtE2] = useState(payConfig.coinPriceE2)
  // One lock for the whole sheet: the recharge page pays through it too.
  const { press: payOnce, isBusy: isPaying } = usePress((payment: () => Promise<void>) => payment())

  // The coins and coupons on the sheet are those of a session, which the server may end at any request.
  const isBuyerHere = useStore(({ user }) => user.uid === payService.buyer)
  useEffect(() => {
    if (!isBuyerHere) nav.close()
  }, [isBuyerHere, nav])

  useEffect(() => {
    const listener = settledPurchases.add((purchase) => purchase === payService.purchase && nav.close())
    return listener.remove
  }, [payService, nav])

  const usesCoupon = couponList.some(({ couponSerialNo }) => couponSerialNo === couponId)
  const needsRecharge = !usesCoupon && payType === PayType.shell && coinAmtE2 < priceE2

  function openCoupons() {
    nav.navigate('Coupon', { couponId, couponList, onSelect: selectCoupon })
    track('⽀付界面-优惠券⼊口')
  }

  function selectCoupon(couponSerialNo: string) {
    setCouponId(couponSerialNo)
    setPayType(selectedPayType)
  }

  async function loadBalance() {
    const balanceE2 = await getUserCoin()
    setCoinAmtE2(balanceE2)
    return balanceE2
  }

  async function openRecharge() {
    // The missing coins may have paid for this very purchase.
    const earlier = await findEarlierPayment(payService, 'recharge').catch(() => null)
    if (earlier) report(earlier)
    if (earlier !== undefined) return

    const balanceE2 = await loadBalance().catch(() => null)
    if (balanceE2 === null || balanceE2 >= priceE2) return
    const offers = await getRechargeList().catch(() => null)
    if (!offers) return
    nav.navigate('Recharge', { priceE2, coinAmtE2: balanceE2, offers, loadBalance, payOnce })
    track('立即支付-余额不足')
  }

  /** The balance, the price or the coupons may be why a payment has failed. */
  async function updateFigures() {
    const { relationId, businessType } = payService
    const latest = await within(UPDATE_TIMEOUT_MS, getPayConfig(relationId, businessType, unseen)).catch(
      () => undefined,
    )
    if (!latest) return
    // Only the user may drop the coupon: without it, the next press would take money.
    setPayConfig(usesCoupon ? { ...latest, canUseCoupon: true, couponList } : latest)
    setCoinAmtE2(latest.coinPriceE2)
  }

  /** Returns undefined for a failed payment: the service has shown the reason, and the sheet stays open. */
  async function finish(paying: Promise<Payment>) {
    const payment = await paying.catch(() => null)
    return payment ? report(payment) : updateFigures()
  }

  function report(payment: Payment) {
    const { payResult } = payment
    onSuccess(payment)
    if (usesCoupon) emitCouponEvent({ payResult })
    settledPurchases.emit(payService.purchase)
    if (!business.hideToast && payResult !== PayResultType.isFreeChange) {
      Toast.show({ message: payResultTexts[payResult] })
    }
    return payResult
  }

  async function pay() {
    if (usesCoupon) {
      track('立即支付-优惠券')
      await finish(payService.pay({ priceE2, couponId }))
    } else if (payType === PayType.shell) {
      track('立即支付-Varno币')
      await finish(payService.pay({ priceE2 }))
    } else {
      track('立即支付-微信')
      const payResult = await finish(payService.wxPay({ priceE2 }))
      if (payResult === PayResultType.success) track('支付结果-微信-成功')
      if (payResult === PayResultType.processing) track('支付结果-微信-处理中')
    }
  }

  return (
    <>
      <ScrollView style={styles.page}>
        <Amount priceE2={priceE2} usesCoupon={usesCoupon} />
        {allowsCoupon && (
          <Touchable disabled={isPaying} style={styles.row} onPress={openCoupons}>
            <Text style={[styles.label, styles.wide]}>优惠券</Text>
            <Text style={[styles.couponValue, usesCoupon && styles.orange]}>
              {usesCoupon ? `${business.title}券` : `${couponList.length}张可用`}
            </Text>
            <Icon name="arrow" size={styles.arrow} />
          </Touchable>
        )}
        <View role="radiogroup" style={usesCoupon && styles.dimmed}>
          {rowsOf(payConfig.payList).map((option) => (
            <PayOptionRow
              key={option.payType}
              option={option}
              coinAmtE2={coinAmtE2}
              selected={!usesCoupon && option.payType === payType}
              disabled={usesCoupon || isPaying}
              onSelect={() => setPayType(option.payType)}
            />
          ))}
        </View>
        <View style={styles.notice}>
          <Text style={styles.tip}>{business.tip}</Text>
          <Text style={styles.tip}>
            {'如有任何问题，请联系 '}
            <Text role="button" style={styles.link} onPress={showAssistantDialog}>
              私人助理
            </Text>
            {' 咨询。'}
          </Text>
        </View>
      </ScrollView>
      <PayButton
        text={needsRecharge ? '余额不足，充值后支付' : '立即支付'}
        disabled={isPaying}
        onPress={needsRecharge ? openRecharge : () => payOnce(pay)}
      />
    </>
  )
}

PayView.navOptions = (nav: PanelNav<PayParams, NextPages>) => ({
  title: nav.params.business.title,
  leftBtn() {
    nav.goBack()
    track('关闭按钮')
  },
})

function Amount({ priceE2, usesCoupon }: { priceE2: number; usesCoupon: boolean }) {
  const price = formatMoney(priceE2, { grouped: true })
  return (
    <View style={styles.amountBlock}>
      <Text style={styles.caption}>支付Varno币</Text>
      <Text style={[styles.amount, usesCoupon && styles.orange]}>{usesCoupon ? `¥ ${formatMoney(0)}` : price}</Text>
      {usesCoupon && <Text style={[styles.caption, styles.struck]}>原价：{price}</Text>}
    </View>
  )
}

interface PayOptionRowProps {
  option: PayOption
  coinAmtE2: number
  selected: boolean
  disabled: boolean
  onSelect(): void
}

function PayOptionRow({ option: { payType, payTypeName }, coinAmtE2, ...choice }: PayOptionRowProps) {
  const isCoin = payType === PayType.shell
  if (!isCoin && payType !== PayType.wechat) return null
  return (
    <Selected {...choice} style={styles.row}>
      <Icon name={isCoin ? 'pay_coinLogo' : 'wxLogoCircle'} size="medium" />
      <View style={styles.wide}>
        <Text style={styles.label}>{payTypeName}</Text>
        {isCoin && <Text style={styles.balance}>剩余可用 {formatMoney(coinAmtE2, { grouped: true })}</Text>}
      </View>
      <SelectedMark selected={choice.selected} />
    </Selected>
  )
}

const line = { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Color.divider }

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: '30px' },
  amountBlock: { ...line, height: '280px', alignItems: 'center', justifyContent: 'center', gap: '8px' },
  caption: { fontSize: '26px', color: Color.lightTextColor },
  amount: { fontSize: '72px', lineHeight: '96px', fontWeight: '600', color: Color.defaultTextColor },
  orange: { color: '#FF7200' },
  struck: { textDecorationLine: 'line-through' },
  row: { ...line, height: '120px', flexDirection: 'row', alignItems: 'center', gap: '20px' },
  wide: { flex: 1 },
  label: { fontSize: '30px', color: Color.defaultTextColor },
  couponValue: { fontSize: '28px', color: Color.lightTextColor },
  arrow: { width: '20px', height: '20px' },
  balance: { marginTop: '4px', fontSize: '24px', color: Color.lightTextColor },
  dimmed: { opacity: 0.5 },
  notice: { paddingVertical: '30px', gap: '8px' },
  tip: { fontSize: '24px', lineHeight: '38px', color: Color.lightTextColor },
  link: { color: Color.lightBlue },
})
