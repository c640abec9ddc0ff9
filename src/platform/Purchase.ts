import { nativeModule } from './native'

export interface PurchaseRequest {
  uid: string
  /** The session's header, for the module's own requests. */
  headerInfos: Record<string, string>
  productId: string
}

/** How a purchase has ended. */
export const PurchaseState = {
  failed: 901,
  /** Our back end failed, maybe after the user has paid. */
  serverError: 902,
  /** Paid, but Apple has not confirmed the receipt yet. */
  unconfirmed: 903,
  invalidReceipt: 904,
  success: 905,
  /** The phone's settings forbid purchases. */
  notAllowed: 906,
} as const

/** In-app purchase on iOS. The module posts purchases and receipts to the back end itself. */
export const Purchase = nativeModule<{
  initIAP(addressesAndHeaders: Record<string, string>): void
  startPay(request: PurchaseRequest): Promise<{ stateCode: number }>
}>('Purchase')
