/*
 * Checks the titles and links of the share cards for sharers with a full profile, with missing
 * fields and with no uid.
 */
import { campaignInvitationCard, invitationCard, redPacketCard } from './shareCards'

const user = { uid: '1', nickname: '嘉树', invite: { inviter: 'i', sign: 'g' } }

// The WeChat nickname wins over the account's own, a uid alone gives empty keys, and an empty uid
// drops the keys altogether.
test.each([
  [{ ...user, weChat: { nickname: '小树' } }, '小树邀请你注册Varnolo，高效展业工具', 'inviter=i&sign=g&s=my'],
  [user, '嘉树邀请你注册Varnolo，高效展业工具', 'inviter=i&sign=g&s=my'],
  [{ uid: '1' }, '邀请你注册Varnolo，高效展业工具', 'inviter=&sign=&s=my'],
  [{ uid: '' }, '你的朋友邀请你注册Varnolo', 's=my'],
])('the invitation of %j', (sharer, title, query) => {
  const card = invitationCard(sharer)
  // Compares only what follows the question mark, so the test does not depend on the page's
  // address.
  expect([card.title, card.webpageUrl?.split('?')[1]]).toEqual([title, query])
})

test("a visitor's invitation names nobody, and the other cards keep their keys empty", () => {
  expect(campaignInvitationCard({}).webpageUrl).toMatch(/\?s=lcsinvite$/)
  // The digit is 1 on iOS and 2 elsewhere, so the pattern takes either.
  expect(redPacketCard({}).webpageUrl).toMatch(/\?clientId=\d&inviter=&sign=&isShare=true$/)
})
