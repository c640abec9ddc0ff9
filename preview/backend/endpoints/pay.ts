/*
 * Sells questions, listening, consultations and courses, and recharges coins. A sale describes the
 * price and what to deliver; `placeOrder` checks the pay type, redeems a coupon and opens a
 * payment whose callback does the delivery. Coin, coupon and free orders are settled at once,
 * while WeChat orders return with the payment still open. In each case the client gets a serial
 * number and asks `pay/pay_result` for the outcome.
 */
import type { Id } from '@/api/answers/common'
import type { PlacedOrder } from '@/api/answers/pay'
import { completePayment, failPayment, openPayment, payments, weChatOrderOf } from '../data/payments'
import type { Person } from '../data/people'
import { consultationSale, courseSale, listeningSale, questionSale, type Sale } from '../data/sales'
import { addRecharge, addSpending, coinsOf, couponsOf, redeemCoupon } from '../data/wallet'
import { found, refuse, type Caller, type Endpoints } from '../endpoint'
import { pictureUrl } from '../pictures'

const WECHAT = 1
const COINS = 2
const FREE = 3

/**
 * A missing `payType` counts as a free order.
 */
interface PayBody {
  payType?: number
  couponId?: string | null
}

/**
 * The meaning of `relationId` depends on the type: the adviser for 1, the question for 2, the
 * consultation for 3 and the course for 6. The price shown before payment thus comes from the same
 * sale functions as the order itself.
 */
const salesByType: Record<number, (me: Person, id: Id) => Sale> = {
  1: (me, masterId) => questionSale(me, { masterId }),
  2: (me, quotaId) => listeningSale(me, { quotaId }),
  3: (me, consultId) => consultationSale(me, { consultId }),
  6: (me, courseId) => courseSale(me, { courseId }),
}

const couponsFor = (me: Person, { couponType }: Sale) =>
  couponType ? couponsOf(me, { couponType, state: 'VALID' }) : []

function placeOrder(me: Person, sale: Sale, { payType = FREE, couponId }: PayBody): PlacedOrder {
  // Free orders need a zero price or a sale that may be free, and paid orders need a price above
  // zero. This catches a price that changed after the page was loaded.
  const hasRightPayType = payType === FREE ? sale.priceE2 === 0 || sale.mayBeFree : sale.priceE2 > 0
  if (!hasRightPayType) refuse(9019999, sale.priceE2 > 0 ? '限时免费已结束' : '该内容现已免费')
  if (couponId) {
    // The coupon is searched among the person's valid coupons for this kind of sale, so another
    // person's coupon, or one of another type, is not found.
    const coupon = couponsFor(me, sale).find(({ couponSerialNo }) => couponSerialNo === couponId)
    redeemCoupon(me, found(coupon, '优惠券不可用'))
  }

  // A coupon covers the whole price: a coin order with a coupon spends no coins and skips the
  // balance check.
  const costsCoins = payType === COINS && !couponId
  // Spending and delivery sit in the callback so that they belong to the payment, not to the
  // request. A payment that fails for lack of coins takes the other branch below.
  const payment = openPayment(me, (orderId) => {
    if (costsCoins) addSpending(me, { ...sale, orderId })
    // The delivered order uses its own pay codes: 1 for WeChat, 4 for coins and 5 for a coupon or
    // a free order. They are not the request codes above.
    sale.deliver({ orderId, payType: payType === WECHAT ? 1 : costsCoins ? 4 : 5 })
  })
  if (payType === WECHAT) return { orderId: payment.serialNo, ...weChatOrderOf(payment) }

  // A balance equal to the price is enough: 3000 against 3000 passes and 2999 fails. The shortfall
  // is recorded on the payment instead of refusing the request, so the client still gets a serial
  // number and reads the reason from the result.
  if (costsCoins && coinsOf(me) < sale.priceE2) failPayment(payment, 'Varno币余额不足')
  else completePayment(payment)
  return { orderId: payment.serialNo }
}

/**
 * Turns a sale function into a handler. The same body serves twice: `saleOf` reads what is bought,
 * and `placeOrder` reads the pay type and coupon.
 */
const selling =
  <Body>(saleOf: (me: Person, body: Body) => Sale) =>
  (body: Body & PayBody, { me }: Caller) =>
    placeOrder(me, saleOf(me, body), body)

/**
 * Another person's payment gets the same answer as an unknown serial number.
 */
function paymentOf(me: Person, serialNo: string) {
  const payment = payments().get(serialNo)
  return found(payment?.payer === me ? payment : undefined, '订单不存在')
}

/**
 * Amounts are in hundredths, so 6 yuan becomes 600 for both coins and money, one coin for one
 * yuan.
 */
const rechargeAmtList = [6, 30, 68, 128, 298, 648, 998].map((yuan) => ({
  productId: `coins.${yuan}`,
  coinAmtE2: yuan * 100,
  CNYAmtE2: yuan * 100,
}))

export const pay: Endpoints = {
  'order/get_pay_config': ({ relationId, type }: { relationId: Id; type: number }, { me }) => {
    const sale = found(salesByType[type])(me, relationId)
    return {
      payList: [
        { payType: WECHAT, payTypeName: '微信支付' },
        { payType: COINS, payTypeName: 'Varno币支付' },
      ],
      priceE2: sale.priceE2,
      coinPriceE2: coinsOf(me),
      canUseCoupon: Boolean(sale.couponType),
      couponList: couponsFor(me, sale),
    }
  },
  'quota/ask': selling(questionSale),
  'quota/eavesdrop': selling(listeningSale),
  'consult/consult_order': selling(consultationSale),
  'course/buy': selling(courseSale),

  'pay/pay_result': ({ orderSerialNo }: { orderSerialNo: string }, { me }) => {
    const { payState, payMsg } = paymentOf(me, orderSerialNo)
    return { payState, payMsg }
  },
  'pay/nopay': ({ orderSerialNo }: { orderSerialNo: string }, { me }) => {
    const payment = paymentOf(me, orderSerialNo)
    // A paid order has already been delivered, so it must not be turned into a failed one.
    if (payment.payState === 'SUCCESS') refuse(9000409, '订单已支付')
    failPayment(payment, '订单已取消')
    return {}
  },

  'pay/recharge_amt': () => ({
    rechargeAmtList,
    bannerUrl: pictureUrl('strip', 3, '1 元 = 1 Varno币，充值即时到账'),
    tipContentList: [
      { iconText: '注意', content: '苹果iOS与安卓系统的Varno币不能通用。' },
      { content: 'Varno币可用于购买课程、提问、偷听和预约咨询。' },
      { content: 'Varno币充值后不会过期，且无法提现、退款或转赠他人。' },
    ],
  }),
  'pay/recharge': ({ productId }: { productId: string }, { me }) => {
    // The client sends just the product id, and the coin amount comes from this table, so a
    // request cannot choose its own amount.
    const { coinAmtE2 } = found(
      rechargeAmtList.find((option) => option.productId === productId),
      '该充值档位已下架',
    )
    // The coins are added by the payment's callback, not when the recharge is requested.
    const payment = openPayment(me, () => addRecharge(me, coinAmtE2))
    return { paySerialNo: payment.serialNo, ...weChatOrderOf(payment) }
  },
}
