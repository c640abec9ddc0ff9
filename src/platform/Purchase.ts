import { nativeModule } from './native'

/** In-app purchase on iOS. The module posts purchases and receipts to the back end itself. */
export const Purchase = nativeModule<{
  initIAP(addressesAndHeaders: Record<string, string>): void
}>('Purchase')
