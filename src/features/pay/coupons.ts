import dayjs from 'dayjs'
import type { UsableCoupon } from '@/api/answers/pay'
import { createListeners } from '@/platform/listeners'
import type { PayResult } from './payTypes'

const descriptions: Record<string, string> = {
  ASK: '可进行一次提问',
  COUPON_ASK: '可进行一次提问',
  LISTEN: '可偷听一条提问答案',
}

/** What the coupon pays for; empty for an unknown type. */
export const couponDescription = ({ couponType }: UsableCoupon) => descriptions[couponType] ?? ''

export const couponValidity = ({ expireTime }: UsableCoupon) =>
  expireTime > 0 ? `有效期至：${dayjs.unix(expireTime).format('YYYY年M月D日')}` : ''

const couponPayments = createListeners<[event: { payResult: PayResult }]>()
/** The listener hears of every payment with a coupon. */
export const addCouponListener = couponPayments.add
export const emitCouponEvent = couponPayments.emit
