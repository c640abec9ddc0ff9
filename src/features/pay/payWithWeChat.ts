import type { WeChatOrder } from '@/api/answers/pay'
import { Toast } from '@/overlays/Toast'
import { createSignal } from '@/platform/timing'
import { requestWeChatPay } from '@/platform/WeChatAPI'
import { getUid } from '@/store/session'
import { waitAppStateActive } from './appStateActive'
import { cancelPay, checkBuyer, queryPayResult } from './payRequests'
import { PayResultType } from './payTypes'
import { whilePaying } from './runningPayments'

const WECHAT_ERROR = '微信支付出现异常'

let abandon: (() => Promise<unknown>) | undefined

/**
 * Cancels a payment that still waits for WeChat, if there is one. Call it before each order: the user may have closed
 * the sheet while WeChat was silent, and must not be able to pay both orders.
 */
export const abandonWeChatPayment = async () => abandon?.()

async function askWeChat({ prePayId, paySign }: WeChatOrder) {
  if (!prePayId || !paySign) return 'failed'
  const { partnerId, nonceStr, timeStamp, packageStr, sign } = paySign
  return requestWeChatPay({ partnerId, prepayId: prePayId, nonceStr, timeStamp, package: packageStr, sign })
}

/**
 * Sends the user to WeChat to pay an order, then polls the order. Rejects when the user cancels there, when somebody else
 * has signed in, and after a toast when WeChat reports an error.
 */
export const payWithWeChat = (orderSerialNo: string | undefined, order: WeChatOrder) =>
  whilePaying(pay(orderSerialNo, order))

async function pay(orderSerialNo: string | undefined, order: WeChatOrder) {
  const buyer = getUid()
  let isCancelled = false
  const answer = askWeChat(order)
  answer.then((outcome) => (isCancelled = outcome === 'cancelled'))
  const abandoned = createSignal<'abandoned'>()
  abandon = () => {
    abandoned.emit('abandoned')
    return cancelPay(orderSerialNo)
  }

  // WeChat reports nothing when the user switches back by hand, and may report a cancel after the app is active again.
  const outcome = await Promise.race([answer, waitAppStateActive(), abandoned.promise])
  abandon = undefined
  checkBuyer(buyer)
  if (outcome === 'abandoned') throw new Error(WECHAT_ERROR)
  if (outcome === 'failed') {
    Toast.show({ message: '微信支付出现异常，请稍后再试' })
    throw new Error(WECHAT_ERROR)
  }
  if (!isCancelled) {
    const status = await queryPayResult(orderSerialNo, { buyer, shouldStop: () => isCancelled })
    const isFinal = status.payResult !== PayResultType.processing
    if (isFinal || !isCancelled) return status
  }
  cancelPay(orderSerialNo)
  throw new Error(WECHAT_ERROR)
}
