import { StatusBar } from 'react-native'
import { EEventId, stats } from '@/api/analytics'
import { mainApi } from '@/api/client'
import { isSessionAlertOpen } from '@/api/feedback'
import { checkWx } from '@/api/weChatJump'
import { whenLeavingIsAnswered } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { passesConsent } from '@/features/agreements/PolicyConsent'
import { Loading } from '@/overlays/Loading'
import { os } from '@/platform/device'
import { ACTIONTYPE, RiskControl, type AuthEvent, type AuthView } from '@/platform/RiskControl'
import { createSignal, within } from '@/platform/timing'
import { isWeChatInstalled } from '@/platform/WeChatAPI'
import { Actions } from '@/store/actions'
import { isNeed1KeyLogin } from '@/store/reviewMode'
import { addSignInClosed, emitSignInClosed } from '@/store/session'
import { getStore } from '@/store/store'
import { has1KeyAblity, hasAppleSignAbility } from './abilities'
import {
  completeSignIn,
  isRequestingSignIn,
  LoginType,
  requestAccount,
  requestSignIn,
  type Binding,
  type Provider,
} from './accounts'
import BeforeLoginDialog from './BeforeLoginDialog'

/** A one-key view that has sent no event by then has failed to open. */
const OPENING_LIMIT = 15_000

/** The events that close the view, and what analytics calls them. */
const closingEvents = new Map<number, string | null>([
  [ACTIONTYPE.AUTH_CLICK, '一键登录页-点击本机号码一键登录按钮'],
  [ACTIONTYPE.SWITCH_CLICK, '一键登录页-点击使用其他号码按钮'],
  [ACTIONTYPE.WX_CLICK, '一键登录页-点击微信登录按钮'],
  [ACTIONTYPE.AUTH_FAIL, null],
  [ACTIONTYPE.AUTH_CANCEL, '一键登录页-点击关闭按钮'],
  [ACTIONTYPE.APPLE_CLICK, '一键登录页-点击苹果登录按钮'],
])

/** The one way into the sign-in: by the carrier's one-key view where app and server allow it, else by phone number. */
export class SignInManager {
  private static instance?: SignInManager

  static getInstance = () => (SignInManager.instance ??= new SignInManager())

  private binding?: Binding
  private showWx = true
  private showApple = true
  private isStarting = false
  /** Set while the one-key view is open, and resolved by its first event. */
  private view?: ReturnType<typeof createSignal<true>>

  constructor() {
    // A view that the system has closed with the app's window reports nothing.
    addSignInClosed(() => (this.view = undefined))
  }

  /**
   * Resolves once the flow has started, and starts none while another is open. `params` tells what the sign-in was
   * wanted for; the user goes there again by themselves.
   */
  async toSignIn({ showDialog = false }: { params?: object; showDialog?: boolean } = {}) {
    if (this.isOpen()) return
    this.isStarting = true
    try {
      // No screen opens before that, so the sign-in would count as closed.
      await whenLeavingIsAnswered()
      // The alert about an ended session leads to the tabs, and must not be covered.
      if (isSessionAlertOpen()) return
      if (!(await passesConsent())) return
      if (!showDialog || (await BeforeLoginDialog())) await this.handleSignIn()
    } finally {
      this.isStarting = false
      this.reportIfClosed()
    }
  }

  private isOpen = () =>
    this.isStarting || Boolean(this.view) || isRequestingSignIn() || NavigationService.isOpen('SmsSignInStack')

  /** The phone screens report their own end. */
  private reportIfClosed() {
    if (!this.isOpen()) emitSignInClosed()
  }

  private async handleSignIn() {
    this.binding = undefined
    this.showApple = true
    // The App Store allows no button for an app that is not installed.
    this.showWx = os === 'android' || (await isWeChatInstalled())
    if (!has1KeyAblity() || !isNeed1KeyLogin()) return this.handleToSmsSignIn()

    const loading = Loading.show()
    RiskControl.addAuthListener((event) => this.handleEvent(event))
    this.openView({ avatar: '', nick: '', showWx: this.showWx, hideApple: !hasAppleSignAbility() }).then(() =>
      Loading.hide(loading),
    )
  }

  /** Ends when the view has shown itself, or the phone screen has opened in its place. */
  private async openView(viewOptions: AuthView) {
    const view = (this.view = createSignal<true>())
    const fail = () => {
      if (this.view === view) this.handleEvent({ actionType: ACTIONTYPE.AUTH_FAIL })
    }
    const privacyState = Boolean(getStore()?.getState().global.agreedProtocal)
    RiskControl.showAuthView({ ...viewOptions, privacyState }).catch(fail)
    if (!(await within(OPENING_LIMIT, view.promise))) fail()
  }

  private async handleEvent(event: AuthEvent) {
    this.view?.emit(true)
    if (closingEvents.has(event.actionType)) this.view = undefined
    StatusBar.setHidden(false)
    const label = closingEvents.get(event.actionType)
    if (label) stats(EEventId.Login, { 'localnumberloginPage-click': label })
    await this.followEvent(event)
    this.reportIfClosed()
  }

  private followEvent({ actionType, token, isChecked }: AuthEvent) {
    switch (actionType) {
      case ACTIONTYPE.AUTH_CLICK:
        return this.handleAuthClick(token)
      case ACTIONTYPE.SWITCH_CLICK:
        this.showWx = this.showApple = false
        return this.handleToSmsSignIn()
      case ACTIONTYPE.WX_CLICK:
        return this.handleWxClick()
      case ACTIONTYPE.AUTH_FAIL:
        return this.handleToSmsSignIn()
      case ACTIONTYPE.APPLE_CLICK:
        return this.signInWith(LoginType.apple)
      case ACTIONTYPE.AUTH_CHECKED:
        getStore()?.dispatch(Actions.app.setAgreedProtocol({ agreedProtocal: Boolean(isChecked) }))
    }
  }

  private async handleAuthClick(token?: string) {
    const endpoint = this.binding ? mainApi.user.bind_carrier_mobile : mainApi.user.carrier_login
    const { data } = await requestSignIn(endpoint, { token })
    if (data) completeSignIn(data)
  }

  private async handleWxClick() {
    if (await checkWx()) await this.signInWith(LoginType.wechat)
  }

  private async signInWith(loginType: Provider) {
    const data = await requestAccount(loginType)
    if (!data) return
    if (data.hasMobile) return completeSignIn(data)

    this.binding = { loginType, userData: data.user }
    const { avatar = '', nickname: nick = '' } = data.user
    await this.openView(
      loginType === LoginType.apple
        ? { avatar: 'apple', nick, showWx: false, hideApple: true }
        : { avatar, nick, showWx: false },
    )
  }

  private handleToSmsSignIn() {
    const { binding, showWx, showApple } = this
    NavigationService.navigate('SmsSignIn', {
      bindMobile: Boolean(binding),
      loginType: null,
      ...binding,
      showWx,
      showApple,
    })
  }
}
