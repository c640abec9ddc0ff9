/*
 * Drives the share panel through its buttons against a simulated phone whose native calls answer
 * as each test dictates. The shared helper renders the panel, presses one button twice and returns
 * the toasts and reports that followed. The tests then check which native calls were made,
 * including when an answer fails or never comes.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { View, type ViewInstance } from 'react-native'
import { Toast } from '@/overlays/Toast'
import { phone } from '@/platform/phone.web'
import { callsOf, renderInApp, settle } from '@/testing/app'
import { ImageSharePanel } from './ImageSharePanel'

beforeEach(() => {
  // Lets the permission test pass ten seconds without waiting for them.
  jest.useFakeTimers()
  jest.spyOn(Toast, 'show').mockReturnValue({ id: 0 })
})

/**
 * The answers are keyed by native module and method. The result flattens the report calls, so one
 * call with 'wx' gives ['wx'] and a second would show up as another entry.
 */
async function pressOnPanel(name: string, answers: Record<string, unknown> = {}) {
  // Comes before rendering, because the panel asks whether WeChat is installed as soon as it
  // mounts.
  Object.assign(phone, { answers, systemVersion: '12' })
  const view = createRef<ViewInstance>()
  const report = jest.fn()
  const { toasts } = await renderInApp(
    <View ref={view}>
      <ImageSharePanel getViewShotRef={() => view} onChannelPress={report} />
    </View>,
  )
  const button = screen.getByRole('button', { name })
  // Both presses fall into one act, with no wait between them. Every expectation of a single
  // report therefore also proves that the second press was ignored.
  await act(async () => [button, button].forEach((twice) => fireEvent.press(twice)))
  await settle()
  expect(screen.queryByLabelText('加载中')).toBeNull()
  return { toasts: toasts(), reports: report.mock.calls.flat() }
}

test('the picture goes to WeChat once, and is reported before WeChat answers', async () => {
  // The promise never settles, so a panel that waited for WeChat before reporting would fail here.
  const answers = { 'Capture.view': 'file:///shot.png', 'WeChatAPI.shareToSession': new Promise(() => {}) }
  expect(await pressOnPanel('微信', answers)).toEqual({ toasts: [], reports: ['wx'] })
  expect(callsOf('WeChatAPI.shareToSession')).toMatchObject([[{ type: 'image', imageUrl: 'file:///shot.png' }]])
})

test('without WeChat the picture can still be saved', async () => {
  const outcome = await pressOnPanel('保存', { 'WeChatAPI.isWXAppInstalled': false })
  expect(outcome).toEqual({ toasts: ['已保存到系统相册'], reports: ['save'] })
  expect(callsOf('Photos.save')).toEqual([[expect.any(String), expect.stringMatching(/^kez\d{13}\.png$/)]])
  expect(screen.queryByText('微信')).toBeNull()
})

test('a permission request that is never answered blocks neither the screen nor, for long, the button', async () => {
  const answers = { 'Permissions.check': 'denied', 'Permissions.request': new Promise(() => {}) }
  await pressOnPanel('保存', answers)
  // After this time the button must accept a press again although the first request is still
  // pending.
  await act(() => jest.advanceTimersByTimeAsync(10_000))
  phone.answers['Permissions.check'] = 'limited'
  await act(async () => fireEvent.press(screen.getByRole('button', { name: '保存' })))
  await settle()
  // Exactly one save: the stuck attempt wrote nothing, and the 'limited' permission was enough for
  // the next.
  expect(callsOf('Photos.save')).toHaveLength(1)
})

// Each row gives the case, the button, the phone's answers and the expected toasts. The blocked
// permission expects no toast from the panel.
test.each([
  ['a failed capture', '朋友圈', { 'Capture.view': new Error() }, ['图片生成失败，请稍后再试']],
  ['a full album', '保存', { 'Photos.save': new Error('存储空间不足') }, ['存储空间不足']],
  ['a refused permission', '保存', { 'Permissions.check': 'blocked' }, []],
])('%s sends nothing and reports nothing', async (_, name, answers, toasts) => {
  expect(await pressOnPanel(name, answers)).toEqual({ toasts, reports: [] })
  expect(callsOf('WeChatAPI.shareToTimeline')).toEqual([])
})
