import type { WeChatOrder } from '@/api/answers/pay'
import { Toast } from '@/overlays/Toast'
import { isAppActive } from '@/platform/lifecycle'
import { createSignal } from '@/platform/timing'
import { requestWeChatPay } from '@/platform/WeChatAPI'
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
export const payWithWeChat = (orderSerialNo: string | undefined, order: WeChatOrder, buyer: string) =>
  whilePaying(pay(orderSerialNo, order, buyer))

async function pay(orderSerialNo: string | undefined, order: WeChatOrder, buyer: string) {
  checkBuyer(buyer)
  let outcome: Awaited<ReturnType<typeof requestWeChatPay>> | undefined
  const answer = askWeChat(order).then((received) => (outcome = received))
  const isCancelled = () => outcome === 'cancelled'

  /** Rejects when the payment cannot go on: the user has started another one, or WeChat has reported an error. */
  async function waitFor(userIsBack: Promise<unknown>) {
    const abandoned = createSignal<'abandoned'>()
    abandon = () => {
      abandoned.emit('abandoned')
      return cancelPay(orderSerialNo)
    }
    const isAbandoned = (await Promise.race([userIsBack, abandoned.promise])) === 'abandoned'
    abandon = undefined
    checkBuyer(buyer)
    if (isAbandoned) throw new Error(WECHAT_ERROR)
    if (outcome !== 'failed') return
    Toast.show({ message: '微信支付出现异常，请稍后再试' })
    throw new Error(WECHAT_ERROR)
  }

  // WeChat reports nothing when the user switches back by hand, and may report a cancel after the app is active again.
  await waitFor(Promise.race([answer, waitAppStateActive()]))
  while (!isCancelled()) {
    let hasReturned = false
    const nextReturn = waitAppStateActive().then(() => (hasReturned = true))
    const status = await queryPayResult(orderSerialNo, buyer, () => hasReturned || isCancelled())
    if (status.payResult !== PayResultType.processing) return status
    if (isCancelled()) break

    // WeChat's first request on an iPhone comes back once before the user can pay. Only the last return settles an order
    // that is still open.
    const isSessionOver = status.needsSignIn !== undefined
    const isLastReturn = isAppActive() && !hasReturned
    if (isSessionOver || isLastReturn) return status
    await waitFor(nextReturn)
  }
  cancelPay(orderSerialNo)
  throw new Error(WECHAT_ERROR)
}
