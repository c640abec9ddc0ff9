/** How a purchase has ended. */
export const PurchaseState = {
  cancelled: 900,
  failed: 901,
  /** The store or our back end failed, maybe after the user has paid. */
  serverError: 902,
  /** Maybe paid, but the receipt is not confirmed yet. */
  unconfirmed: 903,
  invalidReceipt: 904,
  success: 905,
  /** The phone's settings forbid purchases. */
  notAllowed: 906,
  /** An earlier purchase has been credited instead, maybe somebody else's. This one was not made. */
  earlierSettled: 907,
} as const
