/*
 * Checks the article lists: fetching page by page, retrying, deleting, clearing, and what each
 * kind of user may do. Lists come from the preview back end's samples unless a test scripts its
 * own. Most checks pair what is on the screen with the requests sent, since a list can look right
 * after asking for the wrong page.
 */
import { expect, test, type App } from './app'
import { drags, scrollTo } from './gestures'

/**
 * `Object` turns a missing body into an empty object, so such a request yields `undefined` instead
 * of throwing.
 */
const pagesOf = async (app: App, path: 'article/list' | 'article/master_list') =>
  (await app.sentTo(path)).map((body) => Object(body).pageNo)

test.use({ hasTouch: true })

test('a scene is fetched when it is first shown, and a failed page is asked for again', async ({ app, page }) => {
  await app.drop('tag/get_custom_scene_list')
  await app.launch({ as: 'adviser', link: 'tesk://SceneArticleList' })
  await app.button('重试').click()
  await page.getByRole('tab', { name: '精选' }).click()
  await expect.poll(() => app.sentTo('article/selection_list')).toMatchObject([{ pageNo: 1, pageSize: 10 }])
  await page.getByRole('tab', { name: '全部' }).click()
  await expect(page.getByRole('tab', { name: '全部' })).toHaveAttribute('aria-selected', 'true')
  expect(await pagesOf(app, 'article/list')).toEqual([1, 1])

  await app.drop('article/list')
  // One turn of the wheel may not reach the end, so scrolling repeats until the pages are right.
  // The whole series is then 1, 1, 2, 2, 3: `slice` skips the first two and ignores pages after
  // the fifth, and the repeated 2 is the retry.
  await expect(async () => {
    await page.mouse.move(200, 600)
    await page.mouse.wheel(0, 2000)
    expect((await pagesOf(app, 'article/list')).slice(2, 5)).toEqual([2, 2, 3])
  }).toPass()
})

test('an author deletes a published article by its menu', async ({ app }) => {
  await app.answer('article/master_list', { list: [{ articleId: 3, title: '旧文章' }], total: 1 })
  await app.answer('article/master_delete', {})
  await app.launch({ as: 'adviser', link: 'tesk://ArticleMasterList' })
  await expect(app.button('写文章')).toBeVisible()
  await app.button('更多操作').click()
  await app.button('删除').click()
  await app.button('确认').click()
  await expect(app.text('暂无文章')).toBeVisible()
  expect(await app.sentTo('article/master_delete')).toMatchObject([{ articleId: 3 }])
})

test('a user who may not write sees neither menu nor button', async ({ app }) => {
  await app.answer('article/master_list', { list: [{ articleId: 3, title: '旧文章' }], total: 1 })
  await app.launch({ as: 'client', link: 'tesk://ArticleMasterList' })
  // Waiting for the row comes first: the count of zero below would also hold on a page that is
  // still empty.
  await expect(app.text('旧文章')).toBeVisible()
  await expect(app.button('更多操作').or(app.button('写文章'))).toHaveCount(0)
})

test('a visitor is sent to the sign-in', async ({ app }) => {
  await app.launch({ link: 'tesk://ArticleDraftList' })
  await app.button('去登录').click()
  await expect(app.button('继续')).toBeVisible()
})

for (const [hand, drag] of Object.entries(drags)) {
  test(`a draft is deleted by a swipe of the ${hand}, and the rest stays reachable`, async ({ app, page }) => {
    await app.launch({ as: 'adviser', link: 'tesk://ArticleDraftList' })
    const drafts = page.getByRole('button', { name: /\d\d-\d\d$/ })
    await drag(page, drafts.nth(1), { x: -100 })
    await expect(app.button('删除')).toBeInViewport({ ratio: 0.9 })
    // Opening the first row must close the second, because the click below fails when two buttons
    // match.
    await drag(page, drafts.first(), { x: -100 })
    await app.button('删除').click()
    await app.button('确认').click()
    // Ten drafts were loaded and one is gone.
    await expect(drafts).toHaveCount(9)
    expect(await app.sentTo('article/master_delete')).toMatchObject([{ articleId: 801 }])

    await scrollTo(page, app.text('没有更多了'))
    // Twelve less one. Had the next page simply been number 2, the deletion would have moved one
    // draft up into page 1, and only ten would show.
    await expect(drafts).toHaveCount(11)
  })
}

test('all drafts are cleared at once, and later drafts can be cleared too', async ({ app, page }) => {
  await app.launch({ os: 'ios', as: 'adviser', link: 'tesk://ArticleDraftList' })
  await app.button('清空').click()
  await app.button('确认').click()
  await expect(app.text('暂无内容')).toBeVisible()
  await expect(app.button('清空')).toBeDisabled()

  await app.openLink('tesk://WriteArticle')
  await page.getByPlaceholder('请输入文章标题').fill('新草稿')
  await app.pressBack()
  await app.button('保存草稿').click()
  await expect(app.button('清空')).toBeEnabled()
})
