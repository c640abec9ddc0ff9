import type { Id } from '@/api/answers/common'
import { callApiBase, execApi, mainApi, type CallFlags } from '@/api/client'
import { toastFailure, whileLoading } from '@/api/feedback'
import { isKickedOut, SIGN_IN_NEEDED } from '@/api/refusal'
import { timeout } from '@/platform/timing'
import { ECouponState } from '@/slices/coupons'
import type { OpenOrder } from '@/slices/global'
import { rowsOf } from '@/store/merge'
import { getUid, isLogin } from '@/store/session'
import { forgetOrder } from './openOrders'
import { PayResultType, type BusinessType } from './payTypes'

const POLL_COUNT = 5
const POLL_INTERVAL_MS = 1000
/** Shorter than other requests, because the loading overlay covers the screen during all polls. */
const POLL_TIMEOUT_MS = 3000
/** How long after it was sent the server may still carry out an order, although the app has stopped waiting. */
export const LONGEST_DELIVERY_MS = 2 * 60_000
const NO_PAY_CONFIG = '获取支付列表配置失败'

export type OrderStatus =
  | { payResult: typeof PayResultType.success }
  | {
      payResult: typeof PayResultType.processing
      /** The session has ended, so the server no longer says what becomes of the order. */
      needsSignIn?: boolean
    }
  | { payResult: typeof PayResultType.failure; payMsg: string }

/** Asks for the state of an order once. `code` is undefined without a response. */
export async function fetchPayState(orderSerialNo: string | undefined, flags?: CallFlags, timeout = POLL_TIMEOUT_MS) {
  const call = { params: { orderSerialNo }, options: { timeout }, showLogin: false, ...flags }
  const { data: body } = await callApiBase(mainApi.pay.pay_result, call)
  const { payState, payMsg } = body?.data ?? {}
  if (payState === 'FAILED') forgetOrder({ orderSerialNo })
  return { code: body?.code, payState, payMsg }
}

/** Whether an open order is paid by now. Undefined while that is not certain. Forget the order once the user is told. */
export async function isOrderPaid({ orderSerialNo, isWeChat }: OpenOrder, timeout?: number) {
  if (!orderSerialNo) return undefined
  const { code, payState } = await fetchPayState(orderSerialNo, {}, timeout)
  if (payState === 'SUCCESS') return true
  // WeChat waits for the user to pay, but an open order with coins is being charged.
  const isUnpaid = payState === 'FAILED' || (code === 0 && isWeChat)
  return isUnpaid ? false : undefined
}

/**
 * Polls an order under the loading overlay, until it is paid or has failed. An order that is still open after the last
 * poll, or once `shouldStop` says so, is `processing`. Rejects only when somebody else than the buyer has signed in.
 */
export function queryPayResult(orderSerialNo: string | undefined, buyer: string, shouldStop?: () => boolean) {
  return whileLoading(true, async (): Promise<OrderStatus> => {
    for (let poll = 0; poll < POLL_COUNT && !shouldStop?.(); poll++) {
      await timeout(POLL_INTERVAL_MS)
      checkBuyer(buyer)
      const { code, payState, payMsg } = await fetchPayState(orderSerialNo)
      checkBuyer(buyer)
      if (payState === 'SUCCESS') {
        forgetOrder({ orderSerialNo })
        return { payResult: PayResultType.success }
      }
      if (payState === 'FAILED') return { payResult: PayResultType.failure, payMsg: payMsg || '支付失败' }
      if (isKickedOut(code)) return { payResult: PayResultType.processing, needsSignIn: code === SIGN_IN_NEEDED }
    }
    return { payResult: PayResultType.processing }
  })
}

/** Throws when somebody else has signed in, who must neither pay for the buyer nor get the result. */
export function checkBuyer(buyer: string) {
  if (isLogin() && getUid() !== buyer) throw new Error('The buyer has left')
}

/** Resolves to the code of the response, if there is one: 0 when the order is cancelled. */
export async function cancelPay(orderSerialNo: string | undefined) {
  const options = { timeout: POLL_TIMEOUT_MS }
  const { data } = await callApiBase(mainApi.pay.nopay, { params: { orderSerialNo }, options, showLogin: false })
  if (data?.code === 0) forgetOrder({ orderSerialNo })
  return data?.code
}

// When one of the next five rejects, the user has been shown a toast.

export async function getPayConfig(relationId: Id, type: BusinessType, flags: CallFlags = { showLogin: true }) {
  const config = await execApi(mainApi.order.get_pay_config, { params: { relationId, type }, ...flags })
  // Without a price the sheet could not show what it charges.
  if (typeof config?.priceE2 === 'number') return config
  if (config) toastFailure(NO_PAY_CONFIG)
  throw new Error(NO_PAY_CONFIG)
}

export async function getRechargeList() {
  const offers = await execApi(mainApi.pay.recharge_amt, { showLogin: true })
  if (!offers) throw new Error('获取充值列表失败')
  return offers
}

export async function getUserCoin() {
  const data = await execApi(mainApi.coin.get_user_coin, { showLogin: true })
  if (!data) throw new Error('获取用户Varno币金额失败')
  return data.coinAmtE2
}

/** Whether the coupon is used up. An item that it has paid for has no pay config any more to tell that. */
export async function isCouponSpent(couponSerialNo: string) {
  for (const state of [ECouponState.valid, ECouponState.expire]) {
    const params = { state, pageNum: 1, pageSize: 100 }
    const data = await execApi(mainApi.coupon.get_user_coupon, { params, showLogin: true })
    if (!data) throw new Error('获取优惠券失败')
    if (rowsOf(data.userCouponList).some((coupon) => coupon.couponSerialNo === couponSerialNo)) return false
  }
  return true
}

/** Whether coins were spent on that kind of business while the order can have arrived, and not on a later one. */
export async function hasSpentCoins({ placedAt, laterOrders }: OpenOrder, businessType: BusinessType) {
  const params = { pageNo: 1, queryType: 'Q_PAY', pageSize: 100 }
  const data = await execApi(mainApi.coin.coin_records, { params, showLogin: true })
  if (!data) throw new Error('获取Varno币明细失败')
  const start = Math.floor(placedAt / 1000)
  const end = start + LONGEST_DELIVERY_MS / 1000
  return rowsOf(data.coinRecords).some(({ createTime, orderType = businessType, orderSerialNo = '' }) => {
    const isInTime = createTime >= start && createTime < end
    return isInTime && orderType === businessType && !rowsOf(laterOrders).includes(orderSerialNo)
  })
}
