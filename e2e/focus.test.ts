/*
 * Exercises the Focus screen in a browser: the panel of a first visit, the paging of the feed and
 * the unfolding of comments. Replies are put in place on `app` ahead of the requests they are
 * meant for, the page is then operated by role and text, and `sentTo` gives back the request
 * bodies for comparison.
 */
import { expect, test, type App } from './app'
import { scrollTo } from './gestures'

/**
 * With nobody to recommend, the panel of a first visit stays away. Replies for the feed's first
 * page have to be set before this call, since it launches straight into the screen.
 */
async function openFeed(app: App) {
  await app.answer('follow/first_recommend', { recommends: [] })
  await app.launch({ as: 'adviser', link: 'tesk://Focus' })
}

test('the advisers of the first visit are followed in one step, and not offered again', async ({ app, page }) => {
  await app.launch({ os: 'ios', as: 'adviser', link: 'tesk://Focus' })
  await page.getByRole('checkbox').first().click()
  await app.button('立即关注').click()
  await expect(app.text('关注成功')).toBeVisible()
  expect(await app.sentTo('follow/follow')).toMatchObject([{ uidList: { length: 5 } }])
  await expect.poll(() => app.sentTo('follow/space')).toHaveLength(2)

  await app.launch({ os: 'ios', link: 'tesk://Focus' })
  await expect(page.getByRole('article').first()).toBeVisible()
  // The one request belongs to the first launch, so the second start did not ask for advisers
  // again.
  expect(await app.sentTo('follow/first_recommend')).toHaveLength(1)
})

test('the feed reaches its recommendations, and skips no page that failed', async ({ app, page }) => {
  await openFeed(app)
  await expect(page.getByRole('article').first()).toBeVisible()
  await app.drop('follow/space')
  await app.answer('follow/space', { moments: [], hasNext: false, recommends: [{ uid: '8', fansCount: 30 }] })
  await scrollTo(page, app.text('关注粉丝数 30'))
  // Page 2 appears twice because its first request was dropped. A feed that moved its counter on
  // before the reply arrived would send 1, 2, 3 and lose a page.
  expect(await app.sentTo('follow/space')).toMatchObject([{ page: 1 }, { page: 2 }, { page: 2 }])
})

test('only a comment of more than three lines can be unfolded', async ({ app, page }) => {
  const comment = (momentId: number, subject: string) => ({ type: 'COMMENT_TOPIC', momentId, subject })
  await app.answer('follow/space', { moments: [comment(1, '一\n二\n三'), comment(2, '一\n二\n三\n四')] })
  await openFeed(app)
  const long = page.getByRole('article').last()
  await long.getByRole('button', { name: '展开' }).click()
  // Unfolding the four-line comment leaves no such button at all, which shows that the three-line
  // one never had any.
  await expect(app.button('展开')).toHaveCount(0)
  await app.button('收起').click()
  await expect(app.button('展开')).toHaveCount(1)
})
