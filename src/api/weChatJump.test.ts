/*
 * Checks what the user sees and what reaches the phone when WeChat opens, fails or is not
 * installed. Each test sets the fake phone's answers before it acts, and reads the recorded calls
 * or toasts afterwards.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { phone } from '@/platform/phone.web'
import { callsOf, renderInApp, settle, startStore } from '@/testing/app'
import { CopyGoWx, EMiniAccountOriginId, openMiniProgram } from './weChatJump'

test.each([
  ['it opens', {}, []],
  ['WeChat cannot be asked', { answers: { 'WeChatAPI.isWXAppInstalled': new Error() } }, ['请安装微信App']],
  ['the module is too old', { missing: ['WeChatAPI.openMiniProgram'] }, ['请安装最新App']],
  ['WeChat fails', { answers: { 'WeChatAPI.openMiniProgram': new Error() } }, ['打开小程序报错了，请稍后再试']],
])('a mini program: %s', async (_, traits, shown) => {
  const { toasts } = await startStore()
  Object.assign(phone, traits)
  // A toast appears exactly when opening fails, so the last column also gives the expected result.
  expect(await openMiniProgram(EMiniAccountOriginId.varno, '/pages/onlineService/index')).toBe(shown.length === 0)
  expect(toasts()).toEqual(shown)
})

test('the service’s id is copied, and WeChat is opened by link when the SDK fails', async () => {
  await renderInApp()
  // `jumpToWx` catches this error and falls back to the link, by which time the id has been
  // copied.
  phone.answers['WeChatAPI.jumpToWx'] = new Error()
  await act(() => CopyGoWx())
  fireEvent.press(screen.getByText('复制并前往'))
  await settle()
  expect(callsOf('Clipboard.setString')).toEqual([['huxa-service']])
  expect(callsOf('Linking.openURL')).toEqual([['weixin://']])
})

test('nothing is copied when WeChat is not installed', async () => {
  await renderInApp()
  phone.answers['WeChatAPI.isWXAppInstalled'] = false
  await act(() => CopyGoWx())
  // This button has no handler.
  fireEvent.press(screen.getByText('需要先安装微信'))
  expect(callsOf('Clipboard.setString')).toEqual([])
})
