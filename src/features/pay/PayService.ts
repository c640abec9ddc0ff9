import type { Id } from '@/api/answers/common'
import type { PlacedOrder } from '@/api/answers/pay'
import { callApiBase, getServerTime } from '@/api/client'
import { toastFailure } from '@/api/feedback'
import { isKickedOut } from '@/api/refusal'
import { checkWx } from '@/api/weChatJump'
import { Toast } from '@/overlays/Toast'
import { getUid } from '@/store/session'
import { findEarlierPayment, NO_RESPONSE } from './earlierOrders'
import { forgetOrder, purchaseOf, rememberOrder } from './openOrders'
import { businessOf, createParams } from './payBusinessTable'
import { checkBuyer, queryPayResult, type OrderStatus } from './payRequests'
import { BusinessType, FREE_STATE_CHANGED, PayResultType, PayType, type PayResult } from './payTypes'
import { payWithWeChat } from './payWithWeChat'

const PAY_FAILED = '支付失败'

export interface OrderFields {
  /** The text of a question. */
  readonly title?: string
  /** The text of a booking. */
  readonly consultDesc?: string
  /** The period of a training camp. */
  readonly classId?: number
  readonly [name: string]: unknown
}

export interface Payment {
  payResult: PayResult
  /** The session has ended while the payment was being confirmed. */
  needsSignIn?: boolean
}

interface Charge {
  /** The price that the user has seen. */
  priceE2: number
  couponId?: string
}

/** Orders one item and pays for it. When a payment rejects, the user has been told why, or has cancelled it. */
export class PayService {
  paysAgain = false
  /** Somebody else may sign in while the payment waits for the server. */
  readonly buyer = getUid()

  /** `item` is what the user buys, if that is not `relationId`: a quick question goes to any adviser of a category. */
  constructor(
    readonly businessType: BusinessType,
    readonly relationId: Id,
    readonly businessData: OrderFields = {},
    readonly item: Id = relationId,
  ) {}

  /** Pays with the coupon, or with coins if there is none. */
  pay(charge: Charge) {
    return this.payOnce(PayType.shell, charge, ({ orderId }) => queryPayResult(orderId, this.buyer))
  }

  async wxPay(charge: Charge) {
    if (!(await checkWx())) throw new Error('请安装微信App')
    return this.payOnce(PayType.wechat, charge, (order) => payWithWeChat(order.orderId, order, this.buyer))
  }

  /** What the user has written to go with the order. */
  get text() {
    return this.businessData.title ?? this.businessData.consultDesc
  }

  get classId() {
    return this.businessData.classId
  }

  get purchase() {
    return purchaseOf(this.businessType, this.item)
  }

  private async payOnce(
    payType: PayType,
    charge: Charge,
    waitForStatus: (order: PlacedOrder) => Promise<OrderStatus>,
  ): Promise<Payment> {
    const earlier = await findEarlierPayment(this, 'pay')
    checkBuyer(this.buyer)
    if (earlier) return earlier

    const order = await this.placeOrder(payType, charge)
    if (!order) return { payResult: PayResultType.isFreeChange }
    const status = await waitForStatus(order)
    if (status.payResult !== PayResultType.failure) return status
    Toast.show({ message: status.payMsg })
    throw new Error(PAY_FAILED)
  }

  /** Resolves to null if the item has turned free. Shows one toast for anything but a success. */
  private async placeOrder(payType: PayType, { priceE2, couponId }: Charge) {
    const { businessType, relationId, businessData, purchase, text, classId } = this
    const isWeChat = payType === PayType.wechat
    const order = { uid: getUid(), purchase, text, classId, isWeChat, couponId, placedAt: getServerTime() }
    // The server may spend them and the response get lost. WeChat asks the user first.
    if (!isWeChat) rememberOrder(order)

    const business = businessOf(businessType)
    // The server refuses a course order whose price is no longer the one that the sheet shows.
    const fields = businessType === BusinessType.course ? { ...businessData, amtE2: priceE2 } : businessData
    const params = { ...createParams(business, relationId, couponId ?? null, fields), payType }
    const result = await callApiBase(business.endpoint, { params, showLoading: true, showLogin: true })
    if (!result.ok) {
      if (!isWeChat && !result.mayHaveArrived) rememberOrder({ ...order, hasFailed: true })
      Toast.show({ message: NO_RESPONSE })
      throw new Error(NO_RESPONSE)
    }
    const body = result.data
    if (body.code === 0) {
      const { orderId } = body.data ?? {}
      if (orderId) rememberOrder({ ...order, orderSerialNo: orderId })
      return body.data ?? {}
    }
    forgetOrder(order)
    if (!isKickedOut(body.code)) toastFailure(body.message || PAY_FAILED)
    if (body.code === FREE_STATE_CHANGED) return null
    throw new Error(PAY_FAILED)
  }
}
