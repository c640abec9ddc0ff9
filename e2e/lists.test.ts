/*
 * Checks that lists tell a failed load from an empty one. Each test drops the first request of one
 * path and hands over to `expectRetry`, which takes the list through a second failure to success.
 * The drop must come before the launch or search that triggers the request, and the path must not
 * have been requested earlier, because the requests are counted from the start.
 */
import type { Page } from '@playwright/test'
import type { MainPath } from '@/api/endpoints'
import { expect, test, type App } from './app'

/**
 * Each dot stands for one character, so 暂无 with exactly two more matches, such as 暂无内容. The
 * anchors keep longer texts that merely contain these words out.
 */
const EMPTY_TEXTS = /^(暂无..|没有搜到结果|没有更多了)$/

/** The list's first request has failed: it offers a retry, shows one spinner for it, and is never called empty. */
async function expectRetry(app: App, page: Page, path: MainPath) {
  const spinners = page.getByRole('progressbar', { name: '加载中' })
  await expect(app.button('重试')).toBeVisible()
  await expect(app.text(EMPTY_TEXTS)).toHaveCount(0)

  // The delay holds the second request open for 1.5 seconds, time enough to see the spinner while
  // it runs. The failure then brings the button back for another try.
  await app.script(path, { status: 502, delay: 1500 })
  await app.button('重试').click()
  await expect(app.button('重试')).toBeHidden()
  await expect(spinners).toHaveCount(1)
  // Read once while the request is still open; a retrying check could wait until a wrong text had
  // vanished.
  expect(await app.text(EMPTY_TEXTS).count()).toBe(0)

  await app.button('重试').click()
  // Three requests are the dropped one, the 502 and the one that succeeds. A retry that fired
  // twice would exceed this.
  await expect.poll(() => app.sentTo(path)).toHaveLength(3)
  await expect(spinners).toHaveCount(0)
  await expect(app.button('重试').or(app.text('暂无内容'))).toHaveCount(0)
}

const lists = [
  ['Home', 'recommend/we_share'],
  ['Focus', 'follow/space'],
  ['Poster', 'ifa/poster_list_for_app'],
  ['SceneArticleList', 'article/list'],
  ['ArticleMasterList', 'article/master_list'],
] as const

for (const [route, path] of lists) {
  test(`${route} offers a retry after a failed first load`, async ({ app, page }) => {
    // Keeps the panel of a first visit from covering the following feed.
    await app.answer('follow/first_recommend', { recommends: [] })
    await app.drop(path)
    await app.launch({ as: 'adviser', link: `tesk://${route}` })
    await expectRetry(app, page, path)
  })
}

test("the search of the adviser's shop offers a retry after a failed first load", async ({ app, page }) => {
  // Opening the search sends no request for this list yet, so the drop is kept for the one that
  // Enter causes.
  await app.drop('shop/product_list')
  await app.launch({ as: 'adviser', link: 'tesk://Search?currentPageKey=shop' })
  await page.getByPlaceholder('输入你感兴趣的内容').fill('定投')
  await page.keyboard.press('Enter')
  await expectRetry(app, page, 'shop/product_list')
})
