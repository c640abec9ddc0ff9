// What an earlier order means for the next press. It is "the same" if it was for the same thing, with the same text or for
// the same period of a training camp. One with the same text for another thing, such as another adviser, matters too.
//
// | the earlier order is | and it is                 | then                                             |
// | -------------------- | ------------------------- | ------------------------------------------------ |
// | paid                 | the same, and recent      | it counts as the payment                         |
// | paid                 | the same, old, no text    | it counts, too: such a thing is bought only once |
// | paid                 | the same, old, with text  | the user is asked whether to pay again           |
// | paid                 | another one               | the user is asked whether to pay again           |
// | maybe paid           | any                       | the user is asked whether to pay again           |
// | being confirmed      | the same                  | it counts as a payment that is being confirmed   |
// | being confirmed      | another one               | the user is told to wait, and keeps the new text |
// | not paid             | any                       | it is cancelled, and the user can pay            |
//
// An order without a response is being confirmed for as long as the server may still carry it out. After that it is maybe
// paid if something was spent that may have paid for another such order instead.
import { getServerTime } from '@/api/client'
import { toastFailure } from '@/api/feedback'
import { isKickedOut } from '@/api/refusal'
import { NavigationService } from '@/navigation/NavigationService'
import { confirm } from '@/overlays/confirm'
import { showAlert } from '@/overlays/Dialog'
import type { OpenOrder } from '@/slices/global'
import { forgetOrder, getOpenOrders, isOfType } from './openOrders'
import { businessOf } from './payBusinessTable'
import { cancelPay, fetchPayState, hasSpentCoins, isCouponSpent, LONGEST_DELIVERY_MS } from './payRequests'
import { PayResultType, type BusinessType } from './payTypes'
import { abandonWeChatPayment } from './payWithWeChat'

export const NO_RESPONSE = '网络不给力，请稍后重试'

const LONGEST_PAYMENT_MS = 10 * 60_000
const RECENT_MS = 60 * 60_000

interface Attempt {
  readonly businessType: BusinessType
  readonly purchase: string
  /** What the user has written to go with the order. */
  readonly text?: string
  /** The period of a training camp. */
  readonly classId?: number
  /** The user knows that an earlier order is paid, and wants this one too. */
  paysAgain: boolean
}

const isYoungerThan = (ms: number, { placedAt }: OpenOrder) => getServerTime() - placedAt < ms

function failWithoutResponse(): never {
  toastFailure(NO_RESPONSE)
  throw new Error(NO_RESPONSE)
}

/** Whether what was spent may have paid for another order, which got no response either. */
const hasRival = (order: OpenOrder, businessType: BusinessType) =>
  getOpenOrders().some(
    (other) =>
      other.placedAt !== order.placedAt &&
      !other.orderSerialNo &&
      isOfType(other, businessType) &&
      other.couponId === order.couponId &&
      (order.couponId || Math.abs(other.placedAt - order.placedAt) < LONGEST_DELIVERY_MS),
  )

/**
 * `spent` means that coins or the coupon are gone, from which the payment can only be inferred, and `unclear` that they
 * may have paid for another order.
 */
async function getState(order: OpenOrder, businessType: BusinessType) {
  if (!order.orderSerialNo) {
    // The balance would not tell: the user may have recharged since.
    const isSpent = order.couponId ? isCouponSpent(order.couponId) : hasSpentCoins(order, businessType)
    const canStillArrive = isYoungerThan(LONGEST_DELIVERY_MS, order)
    if (await isSpent) return !canStillArrive && hasRival(order, businessType) ? 'unclear' : 'spent'
    return !order.hasFailed && canStillArrive ? 'confirming' : 'unpaid'
  }
  const { code, payState } = await fetchPayState(order.orderSerialNo, { showLoading: true, showLogin: true })
  if (code === undefined) failWithoutResponse()
  if (isKickedOut(code)) throw new Error('The session has ended')
  if (payState === 'SUCCESS') return 'paid'
  return payState === 'FAILED' ? 'unpaid' : 'open'
}

async function cancel(order: OpenOrder) {
  const code = await cancelPay(order.orderSerialNo)
  if (code === undefined) failWithoutResponse()
  // The server cancels no order that is being paid. But one that it refuses for ever must not block the purchase.
  return code !== 0 && isYoungerThan(LONGEST_PAYMENT_MS, order) ? 'confirming' : 'unpaid'
}

/** The user's earlier orders of the same thing or with the same text. Those with the text come first. */
function findOrders({ businessType, purchase, text }: Attempt) {
  const hasSameText = (order: OpenOrder) => text !== undefined && order.text === text
  return getOpenOrders()
    .filter((order) => order.purchase === purchase || (isOfType(order, businessType) && hasSameText(order)))
    .sort((a, b) => Number(hasSameText(b)) - Number(hasSameText(a)))
}

/** How the attempt differs from an earlier order that is paid. */
function describeDifference(order: OpenOrder, { text, classId }: Attempt) {
  if (order.classId !== classId) return '这次是另一个班期'
  return order.text === text ? '内容与上次相同' : '这次填写的内容尚未提交'
}

/**
 * The payment of an earlier order, if that counts for this attempt. Rejects when the user has to wait or does not pay
 * again, and when the server cannot be asked.
 *
 * @param step What the user does: open the sheet, buy the coins for the payment, or pay. An open order is left alone
 *   while the sheet opens.
 */
export async function findEarlierPayment(attempt: Attempt, step: 'open' | 'recharge' | 'pay') {
  const { businessType, purchase, text, classId } = attempt
  const { title } = businessOf(businessType)
  const isUserStillHere = NavigationService.rememberScreen()

  /** The question must not come over another screen, which a push has opened meanwhile. */
  function failIfUserHasLeft() {
    if (!isUserStillHere()) throw new Error('The user has gone to another screen.')
  }

  if (step !== 'open') await abandonWeChatPayment()
  for (const order of findOrders(attempt)) {
    const found = await getState(order, businessType)
    const state = found === 'open' && step !== 'open' ? await cancel(order) : found
    const isSame = order.purchase === purchase && order.text === text && order.classId === classId
    const isRecent = isYoungerThan(RECENT_MS, order)

    if (state === 'paid' || state === 'spent' || state === 'unclear') {
      if (isSame && state !== 'unclear' && (isRecent || text === undefined)) {
        // After an hour, the item itself shows whether it is paid for. A wrong inference must not block it for ever.
        if (state === 'paid' || !isRecent) forgetOrder(order)
        return { payResult: state === 'paid' ? PayResultType.success : PayResultType.processing }
      }
      failIfUserHasLeft()
      attempt.paysAgain ||= await confirm({
        title: `上次的${title}${state === 'unclear' ? '可能' : ''}已支付`,
        message: `${describeDifference(order, attempt)}，是否再次支付？`,
        confirmText: '再次支付',
      })
      if (!attempt.paysAgain) throw new Error('The user does not pay again')
      // Until then, the user may still close the sheet, and go back to the text that is paid for.
      if (step === 'pay') forgetOrder(order)
    } else if (state === 'confirming') {
      if (isSame) return { payResult: PayResultType.processing }
      failIfUserHasLeft()
      await showAlert('这次没有提交，请稍后再试。', '知道了', `上次的${title}正在确认支付`)
      throw new Error('The earlier payment is still being confirmed')
    } else if (state === 'unpaid' && !isRecent) {
      // Until then, the server may list late what was spent.
      forgetOrder(order)
    }
  }
  return undefined
}
