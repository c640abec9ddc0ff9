/*
 * Checks the links that sharing a shop or a product produces. Each test replaces the share service
 * with a spy, arranges the back end's answer for the share's ids and reads the card that would
 * have been shared. The cases differ in whether the share could be registered and whether the user
 * has an invitation.
 */
import { ShareService } from '@/features/share/ShareService'
import { startStore } from '@/testing/app'
import { answer, drop } from '@/testing/backEnd'
import { shareProduct, shareShop } from './shopShare'

const ids = { shareId: 5, opinionId: 6, lcsShareId: 7 }
const invite = { inviter: 'I', sign: 'S' }

/**
 * A copy of the started store's user. `userType` is in capitals so that the links, which expect
 * `ic`, prove the conversion.
 */
async function userWith(change: object) {
  const { state } = await startStore({ as: 'adviser' })
  return { ...state().user, userType: 'IC', ...change }
}

test.each([
  [
    'with share ids',
    () => answer('ifa/share', ids),
    '&eid=I&eidSign=S&shareId=5&lcsShareId=7&inviter=I&sign=S&userType=ic',
  ],
  ['when the share is not registered', () => drop('ifa/share'), '&inviter=I&sign=S'],
])('the link to the shop %s', async (_, arrange, query) => {
  const sheet = jest.spyOn(ShareService, 'showShareOverlay').mockResolvedValue({ id: 1 })
  arrange()
  await shareShop({ shopId: 1, master: { showName: '一个很长很长很长的名字' } }, await userWith({ invite }))
  // The sheet receives a list of cards, one for each channel, so the first card of the last call
  // is examined.
  expect(sheet.mock.lastCall?.[0][0]).toMatchObject({
    title: '一个很长很长很长的名字的金融产品店铺',
    webpageUrl: `http://localhost:8080/pages/shop/index?shopId=1&s=shop&s2=1${query}`,
  })
})

// Without an invitation `eid`, `eidSign`, `inviter` and `sign` must vanish from the link
// altogether, not appear as empty parameters.
test.each([
  ['with an invitation', invite, '&eid=I&eidSign=S&shareId=5&opinionId=6&lcsShareId=7&inviter=I&sign=S'],
  ['without one', undefined, '&shareId=5&opinionId=6&lcsShareId=7'],
])('the link to a product %s', async (_, invite, query) => {
  const share = jest.spyOn(ShareService, 'share').mockResolvedValue(null)
  answer('ifa/share', ids)
  await shareProduct(2, { cover: 'https://img/a.png' }, await userWith({ invite }))
  expect(share.mock.lastCall?.[0]).toMatchObject({
    imageUrl: 'https://img/a.png?x-oss-process=image/resize,w_180',
    webpageUrl: `http://localhost:8080/pages/shop/detail?productId=2&userType=ic&s=PRODUCT&s2=2${query}`,
  })
})
