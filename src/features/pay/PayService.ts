import type { Id } from '@/api/answers/common'
import type { PlacedOrder } from '@/api/answers/pay'
import { callApiBase, getServerTime } from '@/api/client'
import { toastFailure } from '@/api/feedback'
import { isKickedOut } from '@/api/refusal'
import { checkWx } from '@/api/weChatJump'
import { confirm } from '@/overlays/confirm'
import { Toast } from '@/overlays/Toast'
import { getUid } from '@/store/session'
import { findOrderFor, purchaseOf, rememberOrder } from './openOrders'
import { businessOf, createParams } from './payBusinessTable'
import { cancelPay, fetchPayState, hasSpentCoins, isCouponSpent, queryPayResult, type OrderStatus } from './payRequests'
import { FREE_STATE_CHANGED, PayResultType, PayType, type BusinessType, type PayResult } from './payTypes'
import { abandonWeChatPayment, payWithWeChat } from './payWithWeChat'

const NO_RESPONSE = '网络不给力，请稍后重试'
const PAY_FAILED = '支付失败'
const LONGEST_PAYMENT_MS = 10 * 60_000

export interface OrderFields {
  /** The text of a question. */
  readonly title?: string
  /** The text of a booking. */
  readonly consultDesc?: string
  readonly [name: string]: unknown
}

export interface Payment {
  payResult: PayResult
  /** Whether the order is known to be paid. One that is `processing` can be, if the server never told its number. */
  isPaid?: boolean
  /** The session has ended while the payment was being confirmed. */
  needsSignIn?: boolean
}

interface UnansweredOrder {
  service: PayService
  uid: string
  couponId?: string
  /** By the server's clock, in milliseconds. */
  sentAt: number
}

/**
 * The last coin or coupon order, if it got no response: the server may have charged it all the same. It outlives the
 * sheet, because a user who sees a network error may well close the sheet and start again.
 */
let unanswered: UnansweredOrder | undefined

/** The purchases that such orders have paid for, with their texts, until the user tries to buy them again. */
const paidPurchases = new Map<string, string | undefined>()

/** The balance would not tell: the user may have recharged since. */
const wasCharged = ({ couponId, sentAt }: UnansweredOrder) =>
  couponId ? isCouponSpent(couponId) : hasSpentCoins(sentAt)

/** Orders one item and pays for it. When a payment rejects, the user has been told why, or has cancelled it. */
export class PayService {
  /** `item` is what the user buys, if that is not `relationId`: a quick question goes to any adviser of a category. */
  constructor(
    readonly businessType: BusinessType,
    readonly relationId: Id,
    readonly businessData: OrderFields = {},
    readonly item: Id = relationId,
  ) {}

  /** Pays with the coupon, or with coins if there is none. */
  async pay({ couponId }: { couponId?: string } = {}): Promise<Payment> {
    const earlier = await this.replaceOpenOrder()
    if (earlier) return earlier

    // This order spends coins or a coupon too, so that they no longer tell what became of the earlier one.
    unanswered = undefined
    const sentAt = getServerTime()
    const response = await this.postOrder(PayType.shell, couponId)
    if (!response) {
      unanswered = { service: this, uid: getUid(), couponId, sentAt }
      throw new Error(NO_RESPONSE)
    }
    return this.followOrder(response, false, ({ orderId }) => queryPayResult(orderId))
  }

  async wxPay(): Promise<Payment> {
    if (!(await checkWx())) throw new Error('请安装微信App')
    const earlier = await this.replaceOpenOrder()
    if (earlier) return earlier

    const response = await this.postOrder(PayType.wechat)
    if (!response) throw new Error(NO_RESPONSE)
    return this.followOrder(response, true, (order) => payWithWeChat(order.orderId, order))
  }

  /**
   * The payment of an earlier order for this purchase, if there is one. It is given once: the user may buy the same thing
   * again on purpose. If that order had another text, the user chooses whether to pay for this one too. Rejects if they
   * don't, and when the server cannot be asked.
   */
  async findEarlierPayment(): Promise<Payment | undefined> {
    const earlier = await this.askForEarlierPayment()
    if (!earlier) return undefined
    const { text, ...payment } = earlier
    if (text === this.text) return payment

    const { title } = businessOf(this.businessType)
    const paysAgain = await confirm({
      title: `上次的${title}已支付`,
      message: '这次填写的内容尚未提交，是否再次支付？',
      confirmText: '再次支付',
    })
    if (!paysAgain) throw new Error('The user does not pay again')
    return undefined
  }

  private async askForEarlierPayment(): Promise<(Payment & { text?: string }) | undefined> {
    const order = findOrderFor(this.businessType, this.item)
    if (order) {
      const { code, payState } = await fetchPayState(order.orderSerialNo, { showLoading: true, showLogin: true })
      if (payState === 'SUCCESS') return { payResult: PayResultType.success, isPaid: true, text: order.text }
      if (code === undefined) toastFailure(NO_RESPONSE)
      if (code === undefined || isKickedOut(code)) throw new Error(NO_RESPONSE)
    }

    if (unanswered?.uid === getUid()) {
      const { purchase, text } = unanswered.service
      const isCharged = await wasCharged(unanswered).catch((error: unknown) => {
        // Any other purchase can go on.
        if (purchase === this.purchase) throw error
      })
      if (isCharged) {
        paidPurchases.set(purchase, text)
        unanswered = undefined
      }
    }
    if (!paidPurchases.has(this.purchase)) return undefined
    const text = paidPurchases.get(this.purchase)
    paidPurchases.delete(this.purchase)
    return { payResult: PayResultType.processing, isPaid: true, text }
  }

  /** Cancels an earlier order for this purchase that is still open, so that the user cannot pay both. */
  private async replaceOpenOrder(): Promise<Payment | undefined> {
    await abandonWeChatPayment()
    const earlier = await this.findEarlierPayment()
    const order = findOrderFor(this.businessType, this.item)
    if (earlier || !order) return earlier

    const code = await cancelPay(order.orderSerialNo)
    if (code === undefined) {
      toastFailure(NO_RESPONSE)
      throw new Error(NO_RESPONSE)
    }
    // The server cancels no order that is being paid. But one that it refuses for ever must not block the purchase.
    const isBeingPaid = code !== 0 && getServerTime() - order.placedAt < LONGEST_PAYMENT_MS
    return isBeingPaid ? { payResult: PayResultType.processing } : undefined
  }

  /** What the user has written to go with the order. */
  private get text() {
    return this.businessData.title ?? this.businessData.consultDesc
  }

  get purchase() {
    return purchaseOf(this.businessType, this.item)
  }

  /** The body of the response, or null without one. Shows one toast for anything but a success. */
  private async postOrder(payType: PayType, couponId: string | null = null) {
    const business = businessOf(this.businessType)
    const params = { ...createParams(business, this.relationId, couponId, this.businessData), payType }
    const { data: body } = await callApiBase(business.endpoint, { params, showLoading: true, showLogin: true })
    if (!body) Toast.show({ message: NO_RESPONSE })
    else if (body.code !== 0 && !isKickedOut(body.code)) toastFailure(body.message || PAY_FAILED)
    return body
  }

  /** Waits for the outcome of an order that the server has answered. */
  private async followOrder(
    { code, data }: { code: number; data?: PlacedOrder | null },
    isWeChat: boolean,
    waitForStatus: (order: PlacedOrder) => Promise<OrderStatus>,
  ): Promise<Payment> {
    if (code === FREE_STATE_CHANGED) return { payResult: PayResultType.isFreeChange }
    if (code !== 0) throw new Error(PAY_FAILED)

    const order = data ?? {}
    if (order.orderId) {
      const { purchase, text } = this
      const placedAt = getServerTime()
      rememberOrder({ orderSerialNo: order.orderId, uid: getUid(), purchase, isWeChat, placedAt, text })
    }
    const status = await waitForStatus(order)
    if (status.payResult === PayResultType.processing) return status
    if (status.payResult === PayResultType.success) return { ...status, isPaid: true }
    Toast.show({ message: status.payMsg })
    throw new Error(PAY_FAILED)
  }
}
