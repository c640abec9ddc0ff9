import type { Id } from '@/api/answers/common'
import type { PayConfig } from '@/api/answers/pay'
import { callApiBase } from '@/api/client'
import { toastFailure } from '@/api/feedback'
import { SESSION_ENDED } from '@/api/http'
import { checkWx } from '@/api/weChatJump'
import { Toast } from '@/overlays/Toast'
import { rowsOf } from '@/store/merge'
import { getUid } from '@/store/session'
import { businessOf, createParams } from './payBusinessTable'
import { getPayConfig, queryPayResult, type OrderStatus } from './payRequests'
import { FREE_STATE_CHANGED, PayResultType, PayType, type BusinessType, type PayResult } from './payTypes'
import { abandonWeChatPayment, payWithWeChat } from './payWithWeChat'

const NO_RESPONSE = '网络不给力，请稍后重试'
const PAY_FAILED = '支付失败'

export interface Payment {
  payResult: PayResult
  orderId?: string
}

interface CoinOrder {
  /** The balance before the order. */
  coinAmtE2: number
  priceE2: number
  couponId?: string
}

/**
 * The last coin or coupon order, if it got no response: the server may have charged it all the same. It outlives the
 * sheet, because a user who sees a network error may well close the sheet and start again.
 */
let unanswered: (CoinOrder & { purchase: string }) | undefined

function wasCharged({ coinAmtE2, priceE2, couponId }: CoinOrder, config: PayConfig) {
  if (couponId) return !rowsOf(config.couponList).some(({ couponSerialNo }) => couponSerialNo === couponId)
  return coinAmtE2 - config.coinPriceE2 >= priceE2
}

function paymentOf(status: OrderStatus, orderId?: string): Payment {
  if (status.payResult !== PayResultType.failure) return { payResult: status.payResult, orderId }
  Toast.show({ message: status.payMsg })
  throw new Error(PAY_FAILED)
}

/** Orders one item and pays for it. When a payment rejects, the user has been told why, or has cancelled it. */
export class PayService {
  constructor(
    readonly businessType: BusinessType,
    readonly relationId: Id,
    readonly businessData: object = {},
  ) {}

  /** Pays with coins, or with the coupon if there is one. */
  async pay(order: CoinOrder): Promise<Payment> {
    if (await this.isPaidAlready()) return { payResult: PayResultType.processing }

    const response = await this.postOrder(PayType.shell, order.couponId)
    if (!response) {
      unanswered = { ...order, purchase: this.purchase }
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
   * Whether a fresh config shows that an order without a response has paid for this purchase. It says so once: the
   * user may buy the same thing again on purpose.
   */
  settleUnansweredOrder(config: PayConfig) {
    const isPaid = unanswered?.purchase === this.purchase && wasCharged(unanswered, config)
    if (isPaid) unanswered = undefined
    return isPaid
  }

  /** Equal for two attempts of one user to buy the same thing. */
  private get purchase() {
    return JSON.stringify([getUid(), this.businessType, this.relationId, this.businessData])
  }

  /** The check before each order. Rejects when the server cannot be asked. */
  private async isPaidAlready() {
    const isRetry = unanswered?.purchase === this.purchase
    if (isRetry && this.settleUnansweredOrder(await getPayConfig(this.relationId, this.businessType))) return true
    // After the next order, the balance and the coupons no longer tell what became of the earlier one.
    unanswered = undefined
    return false
  }

  /** The body of the response, or null without one. Shows one toast for anything but a success. */
  private async postOrder(payType: PayType, couponId: string | null = null) {
    abandonWeChatPayment()
    const business = businessOf(this.businessType)
    const params = { ...createParams(business, this.relationId, couponId, this.businessData), payType }
    const { data: body } = await callApiBase(business.endpoint, { params, showLoading: true })
    if (!body) Toast.show({ message: NO_RESPONSE })
    else if (body.code !== 0 && body.code !== SESSION_ENDED) toastFailure(body.message || PAY_FAILED)
    return body
  }
}
