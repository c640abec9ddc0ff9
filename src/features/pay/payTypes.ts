export const BusinessType = {
  question: 1,
  /** Listening to a paid answer. */
  interest: 2,
  /** A voice consultation. */
  service: 3,
  reward: 4,
  recharge: 5,
  course: 6,
} as const
export type BusinessType = (typeof BusinessType)[keyof typeof BusinessType]

export const PayResultType = {
  success: 0,
  /** The order is placed, but the server has not confirmed the payment yet. */
  processing: 1,
  failure: 2,
  /** Nothing was ordered: the item has turned from paid to free, or from free to paid. */
  isFreeChange: 3,
} as const
export type PayResultType = (typeof PayResultType)[keyof typeof PayResultType]

/** What a caller of the pay sheet gets. A failed payment keeps the sheet open, so it is never reported. */
export type PayResult = Exclude<PayResultType, typeof PayResultType.failure>

/** What a toast says where no screen shows the result. */
export const payResultTexts = {
  [PayResultType.success]: '支付成功',
  [PayResultType.processing]: '支付处理中，请稍后查看结果',
} as const

/** `shell` is the coin. An order with a coupon is sent as `shell`; only the sheet itself uses `coupon`. */
export const PayType = { none: -1, wechat: 1, shell: 2, coupon: 3, free: 3 } as const
export type PayType = (typeof PayType)[keyof typeof PayType]

/** The server's code for `isFreeChange`. */
export const FREE_STATE_CHANGED = 9019999
