/*
 * Pins down which texts a card field refuses, and what the action that saves a permitted text
 * carries.
 */
import { refusalOf, saveActionOf } from './cardFields'

test.each([
  ['serveClients', '0', '服务客户数必须是大于0的整数'],
  ['serveClients', '1.5', '服务客户数必须是大于0的整数'],
  ['serveClients', '12', undefined],
  ['manageWealth', '0.5', '资产管理数必须大于0'],
  ['manageWealth', '', undefined],
  ['username', '\u200B', '姓名不能为空'],
  ['weChatId', '', '内容不能为空'],
])('%s of "%s" gets the refusal %s', (type, text, refusal) => {
  expect(refusalOf(type, text)).toBe(refusal)
})

// An emptied field sends its deleteType along; serveClients then goes out as its emptyValue, 0,
// where company sends the empty text.
test.each([
  ['company', '', { cardInfo: { company: '' }, deleteType: 'COMPANY_DELETE' }],
  ['serveClients', '', { cardInfo: { serveClients: 0 }, deleteType: 'SERVE_CLIENT_DELETE' }],
  ['job', '顾问', { cardInfo: { job: '顾问' } }],
  ['username', '陈嘉', { baseInfo: { uid: '7', username: '陈嘉' } }],
])('%s of "%s" is saved with the right members', (type, text, payload) => {
  // The uid belongs in each payload, so it is added here once.
  expect(saveActionOf('7', type, text).payload).toEqual({ uid: '7', ...payload })
})
