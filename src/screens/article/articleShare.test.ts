/*
 * Checks the card made for a shared article against a simulated server: the link with and without
 * a share record, the cover, and the request that registers the share. The description is tested
 * separately, as it needs no server.
 */
import { settings } from '@/settings'
import { startStore } from '@/testing/app'
import { answer, refuse, sentTo } from '@/testing/backEnd'
import { getShareDesc, prepareShare } from './articleShare'

const article = { articleId: 12, title: '四笔钱', cover: 'cover.png', userOpinion: '值得一读' }
const invite = { inviter: 'i', sign: 'g' }
const adviser = { invite, userType: 'LCS', isAr: 0 } as const
const recorded =
  '/pages/lcs/articleDetail?articleId=12&s=article&s2=12&eid=i&eidSign=g&shareId=1&opinionId=2&lcsShareId=3&inviter=i&sign=g'

test.each([
  ['a share links to the page with the opinion', adviser, true, `${recorded}&isAr=0&userType=lcs`],
  ['the link of an imported article carries no roles', { invite }, true, recorded],
  [
    'a share that the server refuses links to the bare article',
    adviser,
    false,
    '/pages/article/articleDetail?articleId=12&s=article&s2=12&inviter=i&sign=g&userType=lcs',
  ],
])('%s', async (_, sharer, isRecorded, link) => {
  await startStore({ as: 'adviser' })
  if (isRecorded) answer('ifa/share', { shareId: 1, opinionId: 2, lcsShareId: 3 })
  else refuse('ifa/share')
  expect(await prepareShare(article, sharer)).toMatchObject({
    webpageUrl: settings.h5Host + link,
    imageUrl: 'cover.png',
  })
  expect(sentTo('ifa/share')).toMatchObject([{ contentId: 12, contentType: 'ARTICLE', content: '值得一读' }])
})

// In the second case the emoji is the 40th character but takes two UTF-16 units, so a cut at 40
// units would split it. The third shows that entities are decoded after the tags go, which keeps
// <1%> from being taken for a tag.
test.each([
  ['<p>abc</p>', '正文', 'abc'],
  ['', `<p>${'文'.repeat(39)}😀尾</p>`, `${'文'.repeat(39)}😀`],
  ['', '<p>S&amp;P&nbsp;500 &lt;1%&gt;</p>', 'S&P 500 <1%>'],
  [undefined, undefined, ''],
])('the description of %j and %j', (brief, content, description) => {
  expect(getShareDesc(brief, content)).toBe(description)
})
