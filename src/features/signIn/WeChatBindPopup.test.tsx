import { act, fireEvent, screen } from '@testing-library/react-native'
import { phone } from '@/platform/phone.web'
import { Actions } from '@/store/actions'
import { renderInApp, settle } from '@/testing/app'
import { refuse, sentTo } from '@/testing/backEnd'
import { WeChatBindPopup } from './WeChatBindPopup'

async function pressBind() {
  const app = await renderInApp(null, { as: 'client' })
  await app.dispatch(Actions.user.setWeChatInfo(null))
  act(() => void WeChatBindPopup.show())
  fireEvent.press(screen.getByRole('button', { name: '绑定微信' }))
  await settle()
  return app
}

test('a bound account is stored, and the next popup shows it', async () => {
  const { toasts } = await pressBind()
  expect(sentTo('user/change_we_chat')).toEqual([{ code: 'preview-wechat-user' }])
  expect(toasts()).toEqual(['成功绑定微信'])

  act(() => void WeChatBindPopup.show())
  expect(screen.getByText('向阳而生')).toBeOnTheScreen()
})

const answerWith = (call: string, reply: unknown) => () => (phone.answers[`WeChatAPI.${call}`] = reply)

test.each([
  ['WeChat is missing', answerWith('isWXAppInstalled', false), ['请安装微信App']],
  ['the user cancels', answerWith('sendAuthRequest', { errCode: -2 }), []],
  ['WeChat fails', answerWith('sendAuthRequest', { errCode: -4 }), ['微信登录出现异常，请稍后再试']],
  ['the server refuses', () => refuse('user/change_we_chat', 9000409, '该微信已被绑定'), ['该微信已被绑定']],
])('nothing is bound when %s', async (_, arrange, shown) => {
  arrange()
  const { state, toasts } = await pressBind()
  expect(toasts()).toEqual(shown)
  expect(state().user.weChat).toBeNull()
})
