import type { Coupon } from './my'

export type UsableCoupon = Omit<Coupon, 'state'>

export interface PayOption {
  /** 1 WeChat, 2 coins. */
  readonly payType: number
  readonly payTypeName: string
}

export interface PayConfig {
  readonly payList?: readonly PayOption[]
  readonly priceE2: number
  /** The user's balance of coins. */
  readonly coinPriceE2: number
  readonly canUseCoupon?: boolean
  readonly couponList?: readonly UsableCoupon[]
}

/** What WeChat needs to take the payment for an order. */
export interface WeChatOrder {
  readonly prePayId?: string
  readonly paySign?: {
    readonly partnerId: string
    readonly nonceStr: string
    readonly packageStr: string
    readonly timeStamp: string
    readonly sign: string
  }
}

export interface PlacedOrder extends WeChatOrder {
  readonly orderId?: string
}

export interface RechargeOption {
  readonly productId: string
  /** The coins received, and their price in yuan. */
  readonly coinAmtE2: number
  readonly CNYAmtE2: number
}

export interface RechargeOffers {
  readonly rechargeAmtList?: readonly RechargeOption[]
  readonly bannerUrl?: string
  readonly tipContentList?: readonly { readonly iconText?: string; readonly content: string }[]
}

export interface PayAnswers {
  'order/get_pay_config': PayConfig
  'quota/ask': PlacedOrder
  'quota/eavesdrop': PlacedOrder
  'consult/consult_order': PlacedOrder
  'course/buy': PlacedOrder
  /** Any state but "SUCCESS" and "FAILED" is that of an open order. */
  'pay/pay_result': { payState?: string; payMsg?: string }
  'pay/recharge_amt': RechargeOffers
  'pay/recharge': WeChatOrder & { paySerialNo?: string }
}
