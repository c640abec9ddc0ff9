/*
 * Runs the sign-in flow against a simulated phone and back end. `start` sets up a phone whose
 * one-key view opens properly, `ask` requests a sign-in, and `report` plays the events that the
 * view would send. The tests then compare the views opened, the phone screens navigated to, the
 * requests, the toasts and the stored user. A test that needs a failing phone changes the answers
 * after `start`, which sets its own.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { showPolicyConsent } from '@/features/agreements/PolicyConsent'
import { NavigationService } from '@/navigation/NavigationService'
import { Loading } from '@/overlays/Loading'
import { phone } from '@/platform/phone.web'
import { ACTIONTYPE, type AuthEvent } from '@/platform/RiskControl'
import { Actions } from '@/store/actions'
import { setNeed1KeyLogin } from '@/store/reviewMode'
import { callsOf, renderInApp, settle } from '@/testing/app'
import { answer, hold, sentTo } from '@/testing/backEnd'
import { SignInManager } from './SignInManager'

const isIos = phone.os === 'ios'
const SHOW_VIEW = 'RNQVRiskControl.showAuthView'
/**
 * The options of each opened view, in order; `views()[1]` is the second view of a flow, the one
 * for a binding.
 */
const views = () => callsOf(SHOW_VIEW).flat()

// The limit for a silent view is 15 seconds, which a test must be able to skip.
beforeEach(() => jest.useFakeTimers())

async function report(actionType: number, more?: Omit<AuthEvent, 'actionType'>) {
  act(() => phone.emit('authViewEvent', { actionType, ...more }))
  await settle()
}

async function start() {
  setNeed1KeyLogin(true)
  // The view reports itself as shown, which ends the loading overlay. This event does not close
  // the view, so the flow still counts as open.
  phone.answers[SHOW_VIEW] = async () => phone.emit('authViewEvent', { actionType: ACTIONTYPE.AUTH_SHOWED })
  const app = await renderInApp()
  const navigate = jest.spyOn(NavigationService, 'navigate')
  // A new manager instead of the shared instance, so that no binding or open view carries over
  // from another test.
  const manager = new SignInManager()
  return {
    ...app,
    phoneScreens: () => navigate.mock.calls.map(([, params]) => params),
    async ask(showDialog = false) {
      // Not awaited, because `toSignIn` stays pending for as long as a prompt waits for the user.
      act(() => void manager.toSignIn({ showDialog }))
      await settle()
    },
  }
}

test('the phone’s own number signs in with one key, and the ticked agreement is remembered', async () => {
  const app = await start()
  await app.ask()
  expect(views()).toEqual([{ avatar: '', nick: '', showWx: true, privacyState: false, hideApple: !isIos }])
  expect(Loading.size).toBe(0)

  // Ticking the agreement leaves the view open, so the click that follows belongs to the same
  // view.
  await report(ACTIONTYPE.AUTH_CHECKED, { isChecked: true })
  await report(ACTIONTYPE.AUTH_CLICK, { token: 'carrier-13800010001' })
  expect(app.state().user.uid).toBe('10001')
  expect(app.state().global.agreedProtocal).toBe(true)
})

// The first two cases never ask for the view. The others ask and fail, and have to lead to the
// same single phone screen.
test.each([
  ['the server does not offer one-key login', () => setNeed1KeyLogin(false)],
  ['the app is too old', () => (phone.appVersion = '1.1.9')],
  ['the view fails to open', () => (phone.answers[SHOW_VIEW] = new Error('no SIM card'))],
  ['the build has no such view', () => phone.missing.push(SHOW_VIEW)],
  [
    'the view both reports its failure and fails',
    () =>
      (phone.answers[SHOW_VIEW] = () => {
        // The event already clears the open view, so the rejection after it finds another state
        // and must not open a second phone screen.
        phone.emit('authViewEvent', { actionType: ACTIONTYPE.AUTH_FAIL })
        return new Error('no SIM card')
      }),
  ],
])('the phone screen opens when %s', async (_, arrange) => {
  const app = await start()
  arrange()
  await app.ask()
  expect(app.phoneScreens()).toEqual([{ bindMobile: false, loginType: null, showWx: true, showApple: true }])
  expect(Loading.size).toBe(0)
})

test('a view that sends no event does not block the app', async () => {
  const app = await start()
  // The call no longer emits an event, so only the time limit can end the loading.
  phone.answers[SHOW_VIEW] = undefined
  await app.ask()
  expect(Loading.size).toBe(1)

  // Exactly the opening limit: the manager then treats the view as failed, and goes on by phone
  // number.
  await act(() => jest.advanceTimersByTimeAsync(15_000))
  expect(Loading.size).toBe(0)
  expect(app.phoneScreens()).toHaveLength(1)
})

// Each refused request meets a different condition: a flow that is starting, an open view, the
// open sign-in stack, and a running request.
test('while a prompt, the view, the sign-in stack or a sign-in request is open, nothing new starts', async () => {
  const app = await start()
  await app.ask(true)
  // On iOS the prompt is still open here. Elsewhere there is no prompt, and the view opened by the
  // first request refuses the second.
  await app.ask(true)
  expect(screen.queryAllByText('需要登录')).toHaveLength(isIos ? 1 : 0)
  if (isIos) fireEvent.press(screen.getByText('立即登录'))
  await settle()
  await app.ask()
  expect(views()).toHaveLength(1)

  // Cancelling clears the view, so the next request can be refused only by the mocked stack. The
  // mock answers once, and the request after that opens the second view.
  await report(ACTIONTYPE.AUTH_CANCEL)
  jest.spyOn(NavigationService, 'isOpen').mockReturnValueOnce(true)
  await app.ask()
  expect(views()).toHaveLength(1)
  await app.ask()
  expect(views()).toHaveLength(2)

  // The click closes the view, and the held answer keeps the sign-in request running, which alone
  // has to block the next attempt.
  const release = hold('user/carrier_login')
  await report(ACTIONTYPE.AUTH_CLICK, { token: 'carrier-13800010001' })
  await app.ask()
  expect(views()).toHaveLength(2)
  await act(release)
})

test.each([
  ['starts once the agreements are accepted', '同意', 1],
  ['is dropped when the user opens an agreement to read it', /《隐私政策》/, 0],
])('a sign-in during the consent dialog %s', async (_, button, started) => {
  const app = await start()
  await app.dispatch(Actions.app.flagShowedPolicy(true))
  act(showPolicyConsent)
  await app.ask()
  // The request waits for the consent dialog, so no view may open before the user has answered.
  expect(views()).toEqual([])
  fireEvent.press(screen.getByText(button))
  await settle()
  expect(views()).toHaveLength(started)
})

// The first WeChat login finds no phone number, so the account is kept as a binding and a second
// view asks for the number. After signing out, the same account has its number and signs in
// directly.
test('a WeChat account without a phone binds the own number, and needs no binding the next time', async () => {
  const app = await start()
  await app.ask()
  await report(ACTIONTYPE.WX_CLICK)
  // Nobody is signed in until the number is bound.
  expect(app.state().user.uid).toBe('')
  expect(views()[1]).toMatchObject({ avatar: expect.stringMatching(/^http/), nick: '向阳而生', showWx: false })

  await report(ACTIONTYPE.AUTH_CLICK, { token: 'carrier-13912345678' })
  // With a binding pending, the same click goes to the binding endpoint instead of the carrier
  // login.
  expect(sentTo('user/bind_carrier_mobile')).toEqual([{ token: 'carrier-13912345678' }])
  expect(app.state().user).toMatchObject({ nickname: '向阳而生', maskMobile: '139****5678' })

  await app.dispatch(Actions.user.signOut({}))
  await app.ask()
  await report(ACTIONTYPE.WX_CLICK)
  expect(app.state().user.nickname).toBe('向阳而生')
})

// The second view fails, so the phone screen receives the Apple account as a binding. The next
// request starts by clearing it, and its phone screen opens with `bindMobile` false and no login
// type.
test('a binding goes on by phone when its view fails, and is forgotten by the next flow', async () => {
  const app = await start()
  await app.ask()
  phone.answers[SHOW_VIEW] = new Error('no SIM card')
  await report(ACTIONTYPE.APPLE_CLICK)
  await app.ask()

  expect(sentTo('user/login_by_apple')).toMatchObject([{ userId: 'preview-apple-user', fullName: '沈知夏' }])
  expect(views()[1]).toMatchObject({ avatar: 'apple', showWx: false, hideApple: true })
  expect(app.phoneScreens()).toMatchObject([
    { bindMobile: true, loginType: 'apple', userData: { nickname: '沈知夏' } },
    { bindMobile: false, loginType: null },
  ])
})

// Whoever chooses another number has passed over the other methods, so the phone screen offers
// neither.
test('another number leads to the phone screen without the other sign-in methods', async () => {
  const app = await start()
  await app.ask()
  await report(ACTIONTYPE.SWITCH_CLICK)
  expect(app.phoneScreens()).toMatchObject([{ showWx: false, showApple: false }])
})

const { WX_CLICK, APPLE_CLICK } = ACTIONTYPE
const cancel = Object.assign(new Error('cancelled'), { errCode: -2 })

// A cancellation or a revoked credential ends the flow without a toast; the other failures each
// show one.
test.each([
  ['WeChat is missing', WX_CLICK, { 'WeChatAPI.isWXAppInstalled': false }, ['请安装微信App']],
  ['the user cancels in WeChat', WX_CLICK, { 'WeChatAPI.sendAuthRequest': cancel }, []],
  ['WeChat fails', WX_CLICK, { 'WeChatAPI.sendAuthRequest': { errCode: -4 } }, ['微信登录出现异常，请稍后再试']],
  ['the user cancels the Apple sheet', APPLE_CLICK, { 'AppleSignIn.request': cancel }, []],
  ['the Apple credential is revoked', APPLE_CLICK, { 'AppleSignIn.getCredentialState': 'revoked' }, []],
  [
    'Apple does not know it',
    APPLE_CLICK,
    { 'AppleSignIn.getCredentialState': 'other' },
    ['苹果登录出现异常，请稍后再试'],
  ],
])('the flow ends when %s', async (_, actionType, answers, toasts) => {
  const app = await start()
  await app.ask()
  Object.assign(phone.answers, answers)
  await report(actionType)
  expect(app.toasts()).toEqual(toasts)
  // In each case the flow stops on the phone, before an account is requested from the server.
  expect([...sentTo('user/we_chat_login'), ...sentTo('user/login_by_apple')]).toEqual([])
})

// An answer without user data counts as a failure: the user sees the general network message, and
// the request to `risk/coupon_abuse` is not sent.
test('a success response without a user does not sign in', async () => {
  const app = await start()
  await app.ask()
  answer('user/carrier_login', {})
  await report(ACTIONTYPE.AUTH_CLICK, { token: 'carrier-13800010001' })
  expect(app.toasts()).toEqual(['网络不给力，请稍后再试'])
  expect(sentTo('risk/coupon_abuse')).toEqual([])
})
