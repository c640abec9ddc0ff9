/*
 * Drives the captcha and the SMS request behind it against a fake back end, some tests calling
 * loginToken directly and others going through the sign-in screen. A direct test renders the app,
 * starts a request, then plays the part of the captcha's page or of the user. What happened is
 * read from the requests sent, the texts on screen and the value the promise resolved with. Timers
 * are fake, so time passes when a test advances it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { phone } from '@/platform/phone.web'
import { Actions } from '@/store/actions'
import { setHappyVal } from '@/store/reviewMode'
import { callsOf, renderInApp, settle } from '@/testing/app'
import { drop, hold, refuse, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { pages, shownPage } from '@/testing/page'
import { press, type } from '@/testing/steps'
import { digitCaptcha, SLIDER_PROOF } from '../../../preview/backend/data/signIn'
import { loginToken } from './loginToken'

const mobile = '13912345678'
/**
 * The slider page's message on success. Its data is expected to reach the server unchanged as the
 * captcha.
 */
const passed = { type: 'ncSuccess', data: SLIDER_PROOF }

beforeEach(() => jest.useFakeTimers())
// The value outlives a test, so it is put back to keep later tests on the slider.
afterEach(() => setHappyVal(0))

/**
 * Returns while the request is still pending, since its promise settles after the captcha has been
 * answered. The mock records the result. `void` keeps the promise from act, which would otherwise
 * wait for it.
 */
async function ask(bindMobile = false) {
  const outcome = jest.fn()
  act(() => void loginToken(bindMobile, mobile).then(outcome))
  await settle()
  return outcome
}

test("the slider's proof is sent once, and only the captcha's own page can give it", async () => {
  await renderInApp()
  const outcome = await ask(true)
  const page = shownPage()
  await page.load()
  expect(page.window.__UDID).toBe(`preview-${phone.os}-device`)
  expect(page.props.applicationNameForUserAgent).toBe('kezing(3.0.35)')

  // A post from a foreign address and one that isn't JSON must leave the captcha waiting. The last
  // post repeats the proof and must not cause a second request.
  await page.post({ ...passed, data: { token: 'forged' } }, 'https://ads.example.com/')
  await page.post('not JSON')
  await page.post(passed)
  await page.post(passed)
  expect(sentTo('user/login_token')).toEqual([{ type: 'BIND_MOBILE', mobile, captcha: SLIDER_PROOF }])
  expect(outcome).toHaveBeenCalledWith({ delay: 60 })
  expect(pages.size).toBe(0)
})

// Each row gives the fault to arrange, the message the page posts and the texts expected. An error
// from the page itself ends silently, while the other rows pass the slider and fail at the
// request.
test.each([
  ['the page fails', () => {}, { type: 'ncError' }, []],
  ['the network fails', () => drop('user/login_token'), passed, ['网络不给力，请稍后再试']],
  ['the server refuses', () => refuse('user/login_token', 9004009, '发送过于频繁'), passed, ['发送过于频繁']],
  ['the device looks risky', () => refuse('user/login_token', 9005012), passed, [/操作环境可能存在风险/]],
])('no code is sent when %s', async (_, arrange, message, texts) => {
  await renderInApp()
  arrange()
  const outcome = await ask()
  await shownPage().post(message)
  expect(outcome).toHaveBeenCalledWith(null)
  // The character class matches a text with at least one character outside 知道了, so the alert's
  // button isn't counted. Comparing the count rules out a second message.
  expect(screen.queryAllByText(/[^知道了]/)).toHaveLength(texts.length)
  for (const text of texts) screen.getByText(text)
})

// The count of missing results lives in the module and is never reset, so no earlier test in here
// may leave a result missing.
test('the first missing result asks for another try, later ones for a restart', async () => {
  await renderInApp()
  await ask()
  await act(() => jest.advanceTimersByTimeAsync(10_000))
  screen.getByText('未获取到验证结果，请重新验证')

  await ask()
  // A success message without data counts as a missing result too, the second one here.
  await shownPage().post({ type: 'ncSuccess' })
  screen.getByText('未获取到验证结果，请重启APP后再试')
})

test('in review mode only an iPhone asks for digits, until the right ones come', async () => {
  await renderInApp()
  setHappyVal(10086)
  // The first picture fails to load, which brings up the retry text pressed below.
  drop('user/digital_captcha')
  const outcome = await ask()
  if (phone.os === 'android') return expect(pages.size).toBe(1)

  async function send(digits: string) {
    fireEvent.changeText(screen.getByPlaceholderText('请输入右侧数字'), digits)
    fireEvent.press(screen.getByText('发送验证码'))
    await settle()
    await act(() => jest.advanceTimersByTimeAsync(1000))
  }
  fireEvent.press(screen.getByText('点击重试'))
  await settle()
  expect(screen.queryByText('点击重试')).toBeNull()

  await send('000')
  await send('0000')
  expect(screen.getByPlaceholderText('请输入右侧数字')).toHaveDisplayValue('')
  await send(digitCaptcha().digits)
  // Three pictures were asked for: the dropped one, the retry and a fresh one after 0000 was
  // refused. Two codes were requested, for 0000 and for the right digits, as 000 is too short to
  // be sent.
  expect(sentTo('user/digital_captcha')).toHaveLength(3)
  expect(sentTo('user/login_token')).toHaveLength(2)
  expect(outcome).toHaveBeenCalledWith({ delay: 60 })
  expect(screen.queryByText('安全校验')).toBeNull()
})

test('the request to agree closes the keyboard, which may cover the checkbox', async () => {
  const { run, toasts } = await renderNavigator()
  await run(() => NavigationService.goTargetRoute('SmsSignIn'), type('请输入手机号码', mobile))
  // Forgets the calls made while typing, so that the count below belongs to the press alone.
  phone.calls = []
  await run(press('继续'))
  expect(toasts()).toEqual(['请先同意隐私协议'])
  expect(callsOf('Keyboard.dismiss')).toHaveLength(1)
})

// The first text is the complete number with a 0 put in after 139123, twelve digits, and the field
// keeps its old value. The second loses +86 and its spaces and leaves eleven new digits.
test.each([
  ['ignores one more digit', '139123045678', mobile],
  ['is replaced by a pasted one', '+86 138 0000 1234', '13800001234'],
])('a complete phone number %s', async (_, text, number) => {
  const { run } = await renderNavigator()
  await run(() => NavigationService.goTargetRoute('SmsSignIn'), type('请输入手机号码', mobile))
  await run(type('请输入手机号码', text))
  expect(screen.getByPlaceholderText('请输入手机号码')).toHaveDisplayValue(number)
})

test('a link to another screen closes the captcha, and a code that is sent by then opens nothing over it', async () => {
  const { dispatch, run, openScreens } = await renderNavigator()
  await dispatch(Actions.app.setAgreedProtocol({ agreedProtocal: true }))
  const openLink = () => NavigationService.goTargetRouteByUrl('tesk://InfoConsent')
  const openSignIn = () => NavigationService.goTargetRoute('SmsSignIn')
  const askForCode = [openSignIn, type('请输入手机号码', '+86 139 1234 5678'), press('继续')]
  await run(...askForCode, openLink)
  expect(pages.size).toBe(0)

  // Holds the server's answer back until `arrive` runs, so the link opens its screen first and the
  // code comes after it.
  const arrive = hold('user/login_token')
  await run(...askForCode)
  await shownPage().post(passed)
  await run(openLink, arrive)
  // One request in all: the first round's captcha was closed unsolved and sent nothing.
  expect(sentTo('user/login_token')).toMatchObject([{ mobile }])
  expect(openScreens()).toBe('Home InfoConsent')
})
