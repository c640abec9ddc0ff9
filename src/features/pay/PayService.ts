import type { Id } from '@/api/answers/common'
import { callApiBase, getServerTime } from '@/api/client'
import { toastFailure } from '@/api/feedback'
import { isKickedOut } from '@/api/refusal'
import { checkWx } from '@/api/weChatJump'
import { Toast } from '@/overlays/Toast'
import { rowsOf } from '@/store/merge'
import { getUid } from '@/store/session'
import { businessOf, createParams } from './payBusinessTable'
import { getPayConfig, hasSpentCoins, queryPayResult, type OrderStatus } from './payRequests'
import { FREE_STATE_CHANGED, PayResultType, PayType, type BusinessType, type PayResult } from './payTypes'
import { abandonWeChatPayment, payWithWeChat } from './payWithWeChat'

const NO_RESPONSE = '网络不给力，请稍后重试'
const PAY_FAILED = '支付失败'

export interface Payment {
  payResult: PayResult
  orderId?: string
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
const paidPurchases = new Set<string>()

async function wasCharged({ service, couponId, sentAt }: UnansweredOrder) {
  // The balance would not tell: the user may have recharged since.
  if (!couponId) return hasSpentCoins(sentAt)
  const { couponList } = await getPayConfig(service.relationId, service.businessType)
  return !rowsOf(couponList).some(({ couponSerialNo }) => couponSerialNo === couponId)
}

function paymentOf(status: OrderStatus, orderId?: string): Payment {
  if (status.payResult !== PayResultType.failure) return { payResult: status.payResult, orderId }
  Toast.show({ message: status.payMsg })
  throw new Error(PAY_FAILED)
}

/** Orders one item and pays for it. When a payment rejects, the user has been told why, or has cancelled it. */
export class PayService {
  /** `item` is what the user buys, if that is not one `relationId`: a quick question goes to any adviser of a category. */
  constructor(
    readonly businessType: BusinessType,
    readonly relationId: Id,
    readonly businessData: object = {},
    readonly item: Id = relationId,
  ) {}

  /** Pays with the coupon, or with coins if there is none. */
  async pay({ couponId }: { couponId?: string } = {}): Promise<Payment> {
    if (await this.isPaidAlready()) return { payResult: PayResultType.processing }

    const sentAt = getServerTime()
    const response = await this.postOrder(PayType.shell, couponId)
    if (!response) {
      unanswered = { service: this, uid: getUid(), couponId, sentAt }
      throw new Error(NO_RESPONSE)
    }
    if (response.code === FREE_STATE_CHANGED) return { payResult: PayResultType.isFreeChange }
    if (response.code !== 0) throw new Error(PAY_FAILED)

    const orderId = response.data?.orderId
    return paymentOf(await queryPayResult(orderId), orderId)
  }

  async wxPay(): Promise<Payment> {
    if (!(await checkWx())) throw new Error('请安装微信App')
    if (await this.isPaidAlready()) return { payResult: PayResultType.processing }

    const response = await this.postOrder(PayType.wechat)
    if (!response) throw new Error(NO_RESPONSE)
    if (response.code === FREE_STATE_CHANGED) return { payResult: PayResultType.isFreeChange }
    if (response.code !== 0) throw new Error(PAY_FAILED)

    const order = response.data ?? {}
    return paymentOf(await payWithWeChat(order.orderId, order), order.orderId)
  }

  /**
   * Whether an order without a response has paid for this purchase. It says so once: the user may buy the same thing
   * again on purpose. Rejects when the server cannot be asked.
   */
  async isPaidAlready() {
    if (unanswered?.uid === getUid()) {
      const { purchase } = unanswered.service
      const isCharged = await wasCharged(unanswered).catch((error: unknown) => {
        // Any other purchase can go on.
        if (purchase === this.purchase) throw error
      })
      if (isCharged) {
        paidPurchases.add(purchase)
        unanswered = undefined
      }
    }
    return paidPurchases.delete(this.purchase)
  }

  /** Equal for two attempts to buy the same thing, whatever the user has written to go with the order. */
  private get purchase() {
    return [getUid(), this.businessType, this.item].join('/')
  }

  /** The body of the response, or null without one. Shows one toast for anything but a success. */
  private async postOrder(payType: PayType, couponId: string | null = null) {
    abandonWeChatPayment()
    // This order spends coins and coupons too, so that they no longer tell what became of the earlier one.
    unanswered = undefined
    const business = businessOf(this.businessType)
    const params = { ...createParams(business, this.relationId, couponId, this.businessData), payType }
    const { data: body } = await callApiBase(business.endpoint, { params, showLoading: true })
    if (!body) Toast.show({ message: NO_RESPONSE })
    else if (body.code !== 0 && !isKickedOut(body.code)) toastFailure(body.message || PAY_FAILED)
    return body
  }
}
