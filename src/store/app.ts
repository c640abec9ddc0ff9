import type { SplashAd } from '@/api/answers/app'
import { Actions } from './actions'
import { merge } from './merge'
import type { ClientMode } from './session'
import { slice } from './slice'

/** The splash advertisement was left by a tap on it. */
export interface AdTap {
  readonly type: 'goAct'
  readonly params: { readonly source: { readonly uri: string } }
}

/** What belongs to this installation and its session, rather than to a person's profile. */
export interface AppState {
  readonly skey: string
  readonly mockSkey: string
  readonly deviceToken: string
  readonly launched: boolean
  /** The consent to newer agreements is pending: until it is given, no analytics, push or advertisement. */
  readonly needShowPolicy: boolean
  /** The accepted versions of the two agreements. */
  readonly ifa_registerVer: string
  readonly ifa_privacyVer: string
  readonly splash: SplashAd
  readonly isNeed1KeyLogin: boolean
  /** The store campaign's link has been followed. */
  readonly isMarketShow: boolean
  readonly clientMode: ClientMode | ''
}

const initial: AppState = {
  skey: '',
  mockSkey: '',
  deviceToken: '',
  launched: false,
  needShowPolicy: false,
  ifa_registerVer: '',
  ifa_privacyVer: '',
  splash: {},
  isNeed1KeyLogin: false,
  isMarketShow: false,
  clientMode: '',
}

export const app = slice(initial, (on) => [
  on(Actions.app.skey, (state, skey) => (skey ? merge(state, { skey }) : state)),
  on(Actions.app.mockSkey, (state, mockSkey) => (mockSkey ? merge(state, { mockSkey }) : state)),
  on(Actions.app.changeClientMode, (state, clientMode) => merge(state, { clientMode })),
  on(Actions.app.flagFirstLaunch, (state) => merge(state, { launched: true })),
  on(Actions.app.setSplash, (state, splash) => merge(state, { splash })),
  on(Actions.app.deviceToken, (state, deviceToken) => merge(state, { deviceToken })),
  on(Actions.app.isNeed1KeyLogin, (state, isNeed1KeyLogin) => merge(state, { isNeed1KeyLogin })),
  on(Actions.app.flagMarketShow, (state) => merge(state, { isMarketShow: true })),
  on(Actions.app.flagShowedPolicy, (state, needShowPolicy) => merge(state, { needShowPolicy })),
  on(Actions.app.setAgreementVer, (state, { newRegVer, newPriVer }) =>
    merge(state, { ifa_registerVer: newRegVer, ifa_privacyVer: newPriVer }),
  ),
  on(Actions.user.clear, (state) => merge(state, { skey: '', mockSkey: '', clientMode: '' })),
])
