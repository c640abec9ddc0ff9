/*
 * Drives the in-app web pages through a simulated page and phone, and checks what a page may ask
 * of the app and what it gets back. `open` shows a route and loads its page, and `call` posts a
 * bridge request and returns the response with the same id. Most tests use a page on the app's own
 * host, cover it with another screen or move it to a foreign one, then compare the answer with
 * `ok` or `refused`. The ActSub group posts its messages directly, because those pages use another
 * format.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Navigator } from '@/app/Navigator'
import { NavigationService } from '@/navigation/NavigationService'
import { os } from '@/platform/device'
import { phone } from '@/platform/phone.web'
import { settings } from '@/settings'
import { isLogin } from '@/store/session'
import { callsOf, renderInApp, settle } from '@/testing/app'
import { pages, shownPage } from '@/testing/page'

/**
 * Built from the configured host, so pages at this address count as the app's own.
 */
const ours = `${settings.h5Host}/pages/any`

async function open(route: string, params?: object) {
  // Comes before rendering, so that timers started on mount are fake as well.
  jest.useFakeTimers()
  const app = await renderInApp(<Navigator />, { as: 'adviser' })
  await act(async () => NavigationService.resetByName(route, params))
  await settle()
  // A route that refuses its address shows no page, and then there is nothing to load.
  if (pages.size > 0) await shownPage().load()
  return app
}

const openPage = (uri = ours) => open('WebView', { source: { uri } })
/**
 * With nothing received this is an empty object, so an expectation fails with a readable
 * difference instead of a parse error.
 */
const lastReceived = () => JSON.parse(shownPage().received.at(-1) ?? '{}')

/** Opens another screen over the page. */
async function cover() {
  await act(async () => NavigationService.navigate('Setting'))
  await settle()
}

/** Makes a bridge call as the page, and returns the app's response. */
async function call(handlerName: string, data?: object) {
  // Every call uses the id 'cb', so an answer left from an earlier call would be mistaken for this
  // one.
  shownPage().received.length = 0
  await shownPage().post({ handlerName, data, callbackId: 'cb' })
  // Stays undefined if the app never answers, which differs from a refusal.
  return shownPage()
    .received.map((text) => JSON.parse(text))
    .find(({ responseId }) => responseId === 'cb')?.responseData
}

/**
 * The response envelope carries its code as a string, '1' for success and '0' for a refusal.
 */
const ok = (retData = {}) => ({ retCode: '1', retMsg: '', retData })
const refused = { retCode: '0', retMsg: '', retData: {} }

test('the page knows the app by its user agent, and finds a postMessage that looks built in', async () => {
  await openPage()
  expect(shownPage().props.applicationNameForUserAgent).toBe('kezing(3.0.35)')
  expect(shownPage().run('String(postMessage)')).toBe('function postMessage() { [native code] }')
})

test('openWindow opens screens by name, and no link of another kind', async () => {
  await openPage()
  // The mock keeps the page on top. A real navigation would cover it, and the following calls
  // would be refused.
  const navigate = jest.spyOn(NavigationService, 'navigateByName').mockImplementation()
  // The query ends at a second question mark, so `categoryId` is '3', and the title joins the
  // parameters.
  expect(await call('openWindow', { url: 'aip://QaOnline?field=a&categoryId=3?dropped', title: '问' })).toEqual(ok())
  // `needLogin` is left out of the parameters that reach the screen.
  expect(await call('openWindow', { key: 'Course', params: 'a=1&needLogin=1' })).toEqual(ok())
  // Another scheme, capital letters in the scheme, a script and a number are all refused, and the
  // two recorded calls below prove that none of them navigated.
  for (const url of ['tesk://Course', 'HTTPS://example.com', 'javascript:1', 7]) {
    expect(await call('openWindow', { url })).toEqual(refused)
  }
  expect(navigate.mock.calls).toEqual([
    ['QaOnline', { field: 'a', categoryId: '3', title: '问' }],
    ['Course', { a: '1' }],
  ])
})

// The whole origin has to match. A longer host name, the host placed before an @, another port or
// plain http gets no key, and an http host gets none even when it is the configured one.
test.each([
  ['https://h5.example.com', 'https://h5.example.com/a', true],
  ['https://h5.example.com', 'https://h5.example.com.evil.example/a', false],
  ['https://h5.example.com', 'https://h5.example.com@evil.example/a', false],
  ['https://h5.example.com', 'https://h5.example.com:8443/a', false],
  ['https://h5.example.com', 'http://h5.example.com/a', false],
  ['http://h5.example.com', 'http://h5.example.com/a', false],
])('with the H5 host %s, %s gets the session key: %s', async (h5Host, uri, isGiven) => {
  // `ours` was built from the earlier settings when the module loaded, so each case passes its own
  // address.
  jest.replaceProperty(jest.requireActual('@/settings'), 'settings', { ...settings, h5Host })
  await openPage(uri)
  expect(await call('getSkey')).toEqual(isGiven ? ok({ skey: 'preview-adviser' }) : refused)
})

test('a page that has navigated to a foreign host gets no clipboard, device id or sign-out', async () => {
  await openPage()
  // The frame was opened with the app's own address and then moved on, so permission must follow
  // the page that is shown now.
  await shownPage().load({ url: 'https://example.com/' })

  expect(await call('clipboard', { type: 'GET' })).toEqual(refused)
  expect(await call('logout')).toEqual(refused)
  expect(isLogin()).toBe(true)
  // A foreign page still gets the harmless fields, but the device id is left out.
  const { retData } = await call('deviceInfo')
  expect(retData).toMatchObject({ model: phone.model })
  expect(retData).not.toHaveProperty('UDID')
  // Writing to the clipboard is allowed where reading it was refused above.
  expect(await call('clipboard', { content: '文字' })).toEqual(ok())
})

test.each([
  ['openWindow', { url: 'aip://Course' }],
  ['openWindow', { key: 'Course' }],
  ['openWindow', { url: ours }],
  ['login', {}],
  ['register', {}],
  ['alert', { content: '提示' }],
  ['tips', { content: '提示' }],
  ['toast', { msg: '提示' }],
  ['showShare', { shareArr: [{ platform: 'friends', link: ours }] }],
  ['shareTo', { platform: 'copy', link: ours }],
  ['clipboard', { content: '文字' }],
])('a covered page is refused %s %j', async (handlerName, data) => {
  await openPage()
  await cover()
  // Emptied after covering the page, so that only what the refused call does is counted.
  phone.calls.length = 0

  expect(await call(handlerName, data)).toEqual(refused)
  expect(phone.calls).toEqual([])
  expect(screen.queryByText('提示')).toBeNull()
})

test('the page configures the header, whose buttons call it back', async () => {
  await open('WebView', { source: { uri: ours }, headerProps: { title: '帮助' } })
  expect(screen.getByText('帮助')).toBeTruthy()
  await call('setRightBtn', { title: '规则', onClick: 'onRules' })
  // Changes add up: this one names only a colour, and the button set before it is still there to
  // be pressed.
  await call('headerProps', { color: '#fff' })
  // Neither call names a title, yet the one the screen was opened with has given way.
  expect(screen.getByText('Varnolo')).toBeTruthy()
  fireEvent.press(screen.getByRole('button', { name: '规则' }))
  // A press sends no data, and JSON drops the undefined field.
  expect(lastReceived()).toEqual({ handlerName: 'onRules' })
  await call('setRightBtn', { type: 'other', title: '规则' })
  expect(screen.queryByText('规则')).toBeNull()
})

test('a page that is gone can be left, and loaded again', async () => {
  await openPage()
  await call('setLeftBtn', { type: 'other' })
  expect(screen.queryByRole('button', { name: '返回' })).toBeNull()
  await shownPage().kill()
  // The page had hidden this button. Once the page fails, its header changes are dropped, so the
  // user can leave.
  expect(screen.getByRole('button', { name: '返回' })).toBeTruthy()
  fireEvent.press(screen.getByRole('button', { name: '重试' }))
  await settle()
  await shownPage().load()
  // Shows that the bridge works with the reloaded page too.
  expect(await call('getSkey')).toEqual(ok({ skey: 'preview-adviser' }))
})

test('the page is notified of background and foreground, and of no other state', async () => {
  await openPage()
  // The 'inactive' state comes first and must leave no message behind.
  for (const state of ['inactive', 'background', 'active']) phone.emit('appState', state)
  expect(shownPage().received.map((text) => JSON.parse(text).data.action)).toEqual(['background', 'active'])
})

test('deviceInfo returns single fields, or all of them', async () => {
  await openPage()
  phone.answers['Push.allowsAlerts'] = false
  phone.answers['WeChatAPI.isWXAppInstalled'] = false
  // Only the cellular generation 4g has a name of its own here. 5g and a VPN are reported as
  // 'UNKNOWN'.
  for (const [type, cellularGeneration, networkType] of [
    ['cellular', '4g', '4G'],
    ['cellular', '5g', 'UNKNOWN'],
    ['vpn', null, 'UNKNOWN'],
    ['none', null, 'NONE'],
  ]) {
    phone.answers['Network.getState'] = { type, cellularGeneration, isConnected: false }
    expect(await call('deviceInfo', { infoType: '2001' })).toEqual(ok({ networkType }))
  }
  // The loop's last answer is still in place, hence 'NONE' and no available network. `notifyOpen`
  // is true on Android although the phone said no. The spelling `isVertual` is the key pages read.
  expect((await call('deviceInfo', { infoType: 1001 })).retData).toEqual({
    UDID: `preview-${os}-device`,
    sharePlat: ['copy'],
    manufacturer: expect.any(String),
    model: phone.model,
    isVertual: false,
    notifyOpen: os === 'android',
    networkType: 'NONE',
    networkProvider: 'UK',
    networkAvailable: false,
  })
  // A failure while reading the device is answered with a refusal, unlike the failures in the next
  // test.
  phone.answers['Device.isEmulator'] = new Error()
  expect(await call('deviceInfo')).toEqual(refused)
})

test('a call that fails gets no answer', async () => {
  await openPage()
  phone.answers['Clipboard.getString'] = new Error()
  expect(await call('clipboard', { type: 'GET' })).toBeUndefined()
  // `buttons` is not a list, so the call fails before a dialog appears.
  expect(await call('alert', { content: '确定吗', buttons: 'no' })).toBeUndefined()
  expect(screen.queryByText('确定吗')).toBeNull()
})

test('a direct share adds nothing to the link, and the page gets the outcome', async () => {
  await openPage()
  // `onSuccess` and `onCancel` name handlers in the page, and the app calls one of them when the
  // share ends.
  const item = { platform: 'friends', link: `${ours}?a=1`, onSuccess: 'sent', onCancel: 'notSent' }
  await call('shareTo', item)
  expect(callsOf('WeChatAPI.shareToTimeline')).toMatchObject([[{ type: 'news', webpageUrl: item.link }]])
  expect(lastReceived()).toEqual({ handlerName: 'sent' })
  // An error from the phone counts as not sent, so the page hears `onCancel`.
  phone.answers['WeChatAPI.shareToTimeline'] = new Error()
  await call('shareTo', item)
  expect(lastReceived()).toEqual({ handlerName: 'notSent' })
})

// Only the web address is passed on. A path on the device, with or without a scheme, is replaced
// by the default icon.
test.each([
  ['https://img.example.com/a.png', 'https://img.example.com/a.png'],
  ['file:///data/user/0/a.jpg', `${settings.imageHost}/rn/shareIcon.png`],
  ['/var/mobile/a.jpg', `${settings.imageHost}/rn/shareIcon.png`],
])('a page that shares the picture %s sends %s', async (imgUrl, imageUrl) => {
  await openPage()
  await call('shareTo', { platform: 'wechat', imgUrl })
  expect(callsOf('WeChatAPI.shareToSession')).toMatchObject([[{ imageUrl }]])
})

test('a page can neither pile up dialogs nor leave a toast on', async () => {
  await openPage()
  for (const content of ['其一', '其二']) await call('tips', { content })
  // Asks for 1e9 milliseconds, over eleven days, yet the toast has to be gone within 15 seconds.
  await call('toast', { msg: '久留', delay: 1e9 })
  expect(screen.queryByText('其一')).toBeNull()
  expect(screen.getByText('久留')).toBeTruthy()
  // Moves on in steps of one second, so React can render between timers that start one another.
  for (let second = 0; second < 15; second++) await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(screen.queryByText('久留')).toBeNull()
})

test('the toast of a foreign page closes when another screen covers it', async () => {
  await openPage('https://example.com/')
  await call('toast', { msg: '支付成功', delay: 9000 })
  expect(screen.getByText('支付成功')).toBeTruthy()
  // Losing focus hides the toast, which could otherwise seem to belong to the screen on top.
  await cover()
  expect(screen.queryByText('支付成功')).toBeNull()
})

test('a screen that could rotate locks the app to portrait again when it closes', async () => {
  await open('WebView', { unlockOrientations: true })
  expect(callsOf('Orientation.unlockAllOrientations')).toHaveLength(1)
  // Unmounting runs the cleanup that locks the orientation.
  screen.unmount()
  expect(callsOf('Orientation.lockToPortrait')).toHaveLength(1)
})

describe('ActSub', () => {
  const clientId = `clientId=${os === 'ios' ? 1 : 2}`

  // Parameters are inserted before the fragment. The session id goes only to the app's own host,
  // and not even there when the query carries a foreign address.
  test.each([
    [ours, `${ours}?${clientId}&sid=preview-adviser`],
    [`${ours}?to=https://example.com/#`, `${ours}?to=https://example.com/&${clientId}#`],
    ['https://example.com/a', `https://example.com/a?${clientId}`],
  ])('loads %s as %s', async (href, uri) => {
    await open('ActSub', { href })
    expect(shownPage().props.source).toEqual({ uri, headers: { 'Cache-Control': 'no-cache' } })
  })

  test('a covered page opens no share sheet', async () => {
    await open('ActSub', { href: ours })
    await cover()
    // Posted directly, since a campaign page names its message in `type` and expects no response
    // id.
    await shownPage().post({ type: 'share', link: ours })
    expect(screen.queryByText('朋友圈')).toBeNull()
  })

  // A script address and a missing one end alike: no page is created, but the screen can still be
  // left.
  test.each(['javascript:alert(1)//', undefined])('loads nothing for %s, and leaves a way back', async (href) => {
    await open('ActSub', { href })
    expect(pages.size).toBe(0)
    expect(screen.getByText('返回')).toBeTruthy()
  })

  test('a page that the system has killed still offers a back button', async () => {
    await open('ActSub', { href: ours })
    // The back button has to come from the app here, as a killed page can no longer draw or handle
    // one.
    await shownPage().kill()
    expect(screen.getByText('返回')).toBeTruthy()
  })
})
