import type { Subscription } from './listeners'
import { nativeModule, onNativeEvent } from './native'

/** What the carrier's one-key view reports. It has closed itself after all but the last two. */
export const ACTIONTYPE = {
  AUTH_CLICK: 1,
  SWITCH_CLICK: 2,
  WX_CLICK: 3,
  AUTH_FAIL: 4,
  AUTH_CANCEL: 5,
  APPLE_CLICK: 6,
  AUTH_SHOWED: 111,
  AUTH_CHECKED: 222,
} as const

export interface AuthView {
  /** The account being bound: its avatar URL, or "apple". Empty for a sign-in. */
  readonly avatar: string
  readonly nick: string
  readonly showWx: boolean
  /** Whether the agreement's checkbox starts ticked. */
  readonly privacyState?: boolean
  readonly hideApple?: boolean
}

export interface AuthEvent {
  readonly actionType: number
  /** With `AUTH_CLICK`: the carrier's token for the phone's own number. */
  readonly token?: string
  /** With `AUTH_CHECKED`. */
  readonly isChecked?: boolean
}

const MODULE = 'RNQVRiskControl'

const native = nativeModule<{
  init(options: unknown): unknown
  getDeviceToken(): Promise<string | null | undefined>
  showAuthView(view: AuthView): Promise<void>
}>(MODULE)

let subscription: Subscription | undefined

export const RiskControl = {
  init: (options: unknown) => native.init?.(options),

  /** Empty while the module has none yet. */
  getDeviceToken: async () => (await native.getDeviceToken?.()) ?? '',

  async showAuthView(view: AuthView) {
    if (!native.showAuthView) throw new Error('This build has no one-key view')
    await native.showAuthView(view)
  },

  /** Replaces the listener that was there. */
  addAuthListener(listener: (event: AuthEvent) => void) {
    RiskControl.removeAuthListener()
    subscription = onNativeEvent(MODULE, 'authViewEvent', listener)
  },

  removeAuthListener() {
    subscription?.remove()
    subscription = undefined
  },
}
