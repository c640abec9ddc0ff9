/*
 * Checks that a text counts as a contact by its exact origin, not by merely containing the host's
 * name.
 */
import { isWeChatContact } from './weChatCode'

test.each([
  ['https://u.wechat.com/EA1b2c', true],
  ['http://u.wechat.com/EA1b2c', true],
  ['https://evil.example/?u.wechat.com', false],
  ['https://u.wechat.com.evil.example/', false],
  ['https://u.wechat.com@evil.example/', false],
  ['6901234567892', false],
])('%s is a WeChat contact: %s', (text, isContact) => {
  expect(isWeChatContact(text)).toBe(isContact)
})
