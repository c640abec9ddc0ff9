// The rows of the blocks "订单信息" and "退款信息", as the buyer sees them.
import type { OrderDetail, OrderPayType } from '@/api/answers/order'
import { formatMoney } from '@/components/format/money'
import { orderTimeFormat } from '@/components/format/timeFormats'
import type { OrderRow } from '@/features/questions/orders/OrderInfo'
import { EPayType } from '@/features/questions/states'

const YUAN = '元'
const COINS = 'Varno币'

const units: Partial<Record<OrderPayType, string>> = {
  [EPayType.wechat]: YUAN,
  [EPayType.iosShell]: COINS,
  [EPayType.androidShell]: COINS,
}

const unitOf = (payType: OrderPayType | undefined) => (payType && units[payType]) ?? ''
const amount = (amountE2: number | undefined) => formatMoney(amountE2, { fallback: '' })

export function questionOrderRows({ orderDetail: order }: OrderDetail): OrderRow[] {
  if (!order) return []
  const number = { k: '订单编号：', v: order.orderId }
  if (order.payType === EPayType.free) return [number]

  const unit = unitOf(order.payType)
  return [
    number,
    { k: '支付时间：', v: orderTimeFormat(order.payTime) },
    { k: '支付方式：', v: order.payTypeName },
    { k: `提问价格(${unit})：`, v: amount(order.priceE2 ?? 0) },
    { k: '优惠券减免：', v: amount(order.couponPriceE2 ?? 0) },
    { k: `实付(${unit})：`, v: amount(order.rebatePriceE2 ?? 0) },
  ]
}

export function questionRefundRows({ orderDetail: order, refundDetail: refund }: OrderDetail): OrderRow[] {
  if (!refund) return []
  return [
    { k: '退款时间：', v: orderTimeFormat(refund.refundTime) },
    { k: '退款去向：', v: refund.refundTypeName },
    // A coupon comes back as a coupon.
    { k: `退款(${unitOf(order?.payType)})：`, v: order?.couponPriceE2 ? '' : amount(refund.refundPriceE2) },
  ]
}

export function consultationOrderRows({ orderDetail: order }: OrderDetail): OrderRow[] {
  if (!order) return []
  const unit = order.payTypeName === '微信支付' ? YUAN : COINS
  return [
    { k: '订单编号：', v: order.orderId },
    { k: '支付时间：', v: orderTimeFormat(order.payTime) },
    { k: '支付方式：', v: order.payTypeName },
    { k: `服务价格(${unit})：`, v: amount(order.priceE2) },
    { k: `实付(${unit})：`, v: amount(order.rebatePriceE2) },
  ]
}

export function consultationRefundRows({ refundDetail: refund }: OrderDetail): OrderRow[] {
  if (!refund || !(Number(refund.refundTime) > 0)) return []
  const unit = refund.refundTypeName === '微信退款' ? YUAN : COINS
  return [
    { k: '退款时间：', v: orderTimeFormat(refund.refundTime) },
    { k: '退款去向：', v: refund.refundTypeName },
    { k: `退款(${unit})：`, v: amount(refund.refundPriceE2) },
  ]
}
