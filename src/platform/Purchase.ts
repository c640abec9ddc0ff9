import { nativeModule } from './native'

export interface PurchaseRequest {
  uid: string
  /** The session's header, for the module's own requests. */
  headerInfos: Record<string, string>
  productId: string
}

export interface PurchaseModule {
  initIAP(addressesAndHeaders: Record<string, string>): void
  /** `stateCode` is a `PurchaseState`. */
  startPay(request: PurchaseRequest): Promise<{ stateCode: number }>
}

/** In-app purchase on iOS. The module posts purchases and receipts to the back end itself. */
export const Purchase = nativeModule<PurchaseModule>('Purchase')
