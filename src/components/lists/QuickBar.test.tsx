/*
 * Checks the switch of a `QuickBar` row in a plain render, then the assistant row inside the app
 * harness, where toasts and clipboard calls can be read.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { callsOf, renderInApp, settle } from '@/testing/app'
import { QuickBar } from './QuickBar'
import { TipsPhoneCall } from './TipsPhoneCall'

// `switchValue` is true in both cases. The query by `checked` proves what is shown, and the
// recorded calls prove whether the press got through.
test.each([
  ['a switch reports its new value', false, [[false]]],
  ['in a disabled block it is off, and locked', true, []],
])('%s', (_, disabled, calls) => {
  const flip = jest.fn()
  render(<QuickBar disabled={disabled} config={[{ title: '访客提醒', switch: flip, switchValue: true }]} />)
  fireEvent.press(screen.getByRole('switch', { name: '访客提醒', checked: !disabled }))
  expect(flip.mock.calls).toEqual(calls)
})

test('the assistant row shows the WeChat id, which can be copied', async () => {
  const { toasts } = await renderInApp(<TipsPhoneCall />)
  jest.useFakeTimers()
  fireEvent.press(screen.getByText('私人助理'))
  expect(screen.getByText('请在微信内搜索添加私人助理微信，客服微信号“huxa-service”')).toBeOnTheScreen()
  fireEvent.press(screen.getByText('复制微信号'))
  await settle()
  expect(callsOf('Clipboard.setString')).toEqual([['huxa-service']])
  expect(toasts()).toEqual(['已复制到剪贴板'])
})
