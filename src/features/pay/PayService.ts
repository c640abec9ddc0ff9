import type { Id } from '@/api/answers/common'
import type { PlacedOrder } from '@/api/answers/pay'
import { callApiBase, getServerTime } from '@/api/client'
import { toastFailure } from '@/api/feedback'
import { isKickedOut } from '@/api/refusal'
import { checkWx } from '@/api/weChatJump'
import { Toast } from '@/overlays/Toast'
import { getUid } from '@/store/session'
import { findOrderFor, forgetOrder, purchaseOf, rememberOrder } from './openOrders'
import { businessOf, createParams } from './payBusinessTable'
import { cancelPay, fetchPayState, hasSpentCoins, isCouponSpent, queryPayResult, type OrderStatus } from './payRequests'
import { FREE_STATE_CHANGED, PayResultType, PayType, type BusinessType, type PayResult } from './payTypes'
import { abandonWeChatPayment, payWithWeChat } from './payWithWeChat'

const NO_RESPONSE = '网络不给力，请稍后重试'
const PAY_FAILED = '支付失败'

export interface OrderFields {
  /** The text of a question. */
  readonly title?: string
  readonly [name: string]: unknown
}

export interface Payment {
  payResult: PayResult
  /** The question that is known to be paid for. It may be that of an earlier order. */
  paidTitle?: string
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

/** What such orders have paid for, until the user tries to buy it again. */
const paidPurchases = new Map<string, Payment>()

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
   * What an earlier order has paid for this purchase already, if there is one. It says so once: the user may buy the same
   * thing again on purpose. Rejects when the server cannot be asked.
   */
  async findEarlierPayment(): Promise<Payment | undefined> {
    const order = findOrderFor(this.businessType, this.item)
    if (order) {
      const { code, payState } = await fetchPayState(order.orderSerialNo, { showLoading: true, showLogin: true })
      if (payState === 'SUCCESS') return { payResult: PayResultType.success, paidTitle: order.title }
      if (code === undefined) toastFailure(NO_RESPONSE)
      if (code === undefined || isKickedOut(code)) throw new Error(NO_RESPONSE)
    }

    if (unanswered?.uid === getUid()) {
      const { purchase, businessData } = unanswered.service
      const isCharged = await wasCharged(unanswered).catch((error: unknown) => {
        // Any other purchase can go on.
        if (purchase === this.purchase) throw error
      })
      if (isCharged) {
        paidPurchases.set(purchase, { payResult: PayResultType.processing, paidTitle: businessData.title })
        unanswered = undefined
      }
    }
    const payment = paidPurchases.get(this.purchase)
    paidPurchases.delete(this.purchase)
    return payment
  }

  /** Cancels an earlier order for this purchase that is still open, so that the user cannot pay both. */
  private async replaceOpenOrder(): Promise<Payment | undefined> {
    await abandonWeChatPayment()
    const earlier = await this.findEarlierPayment()
    const order = findOrderFor(this.businessType, this.item)
    if (earlier || !order || (await cancelPay(order.orderSerialNo)) || order.isWeChat) return earlier
    // WeChat waits for the user to pay, but an order with coins that can't be cancelled is being charged.
    forgetOrder(order.orderSerialNo)
    return { payResult: PayResultType.processing, paidTitle: order.title }
  }

  private get purchase() {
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
    const { title } = this.businessData
    if (order.orderId) {
      const { purchase } = this
      rememberOrder({ orderSerialNo: order.orderId, uid: getUid(), purchase, isWeChat, title })
    }
    const status = await waitForStatus(order)
    if (status.payResult === PayResultType.processing) return status
    if (status.payResult === PayResultType.success) return { ...status, paidTitle: title }
    Toast.show({ message: status.payMsg })
    throw new Error(PAY_FAILED)
  }
}
