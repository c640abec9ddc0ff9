/*
 * Checks how a share link gets its query from the signed-in user's invitation and the caller's
 * fields, and what the QR code falls back to. Each test starts a store first, because `qrLink`
 * reads the invitation from it.
 */
import { qrPictureOf } from '@/components/pictures/QRCode'
import { settings } from '@/settings'
import { startStore } from '@/testing/app'
import { getQrCode, qrLink, type QrCodeParams } from './getQrCode'

const campaign = `${settings.h5Host}/act/cms/${settings.posterPageId}`
const url = 'https://h5.test/card'

// `INVITE` marks where the store's invitation is expected. In the last row the fields overwrite
// its values but keep its key order, hence `inviter=a&sign=b` before `s=x`.
test.each<[string, QrCodeParams | undefined, string]>([
  ['without a link it points to the campaign', { s: 'news', s2: 12 }, `${campaign}?INVITE&s=news&s2=12`],
  ['without any field it still carries the invitation', undefined, `${campaign}?INVITE`],
  ['a query is continued', { url: `${url}?uid=1`, s: '名片' }, `${url}?uid=1&INVITE&s=%E5%90%8D%E7%89%87`],
  ['fields without a value are left out', { url, s: undefined, s2: null }, `${url}?INVITE`],
  ['a field replaces that of the invitation', { url, s: 'x', sign: 'b', inviter: 'a' }, `${url}?inviter=a&sign=b&s=x`],
])("a poster's link: %s", async (_, params, link) => {
  const { invite } = (await startStore({ as: 'adviser' })).state().user
  expect(qrLink(params)).toBe(link.replace('INVITE', `inviter=${invite?.inviter}&sign=${invite?.sign}`))
})

test('a visitor’s link carries no invitation', async () => {
  await startStore()
  expect(qrLink({ url })).toBe(url)
})

test('a link that no code can hold gives the default code', async () => {
  await startStore()
  expect(await getQrCode({ url: url + 'x'.repeat(4000) })).toBe(qrPictureOf(campaign, 200))
})
