/*
 * Follows an article through the running app: reading it, adding, editing and deleting an opinion,
 * importing, forwarding and signing in. The tests open their screens by deep link and steer the
 * back end with answers scripted through `app`. A scripted answer goes to the next request for its
 * path, so it has to be set before the step that sends that request. What the app sent is then
 * compared with what the screen shows.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './app'

const article = (articleId: number) => `tesk://ArticleDetail?articleId=${articleId}`
const body = (page: Page) => page.frameLocator('iframe[title="文章正文"]')
const editor = (page: Page) => page.getByPlaceholder('请输入你的观点…')

for (const os of ['android', 'ios'] as const) {
  test(`${os}: an adviser reads an article, takes a suggested opinion and forwards it`, async ({ app, page }) => {
    await app.launch({ os, as: 'adviser', link: article(12) })
    await expect(page.getByTestId('header-title')).toHaveCSS('opacity', '0')
    await expect(page.getByLabel('文章加载中')).toHaveCount(0)

    await app.button('添加观点').click()
    await expect(page.getByTestId('header-title')).toHaveCSS('opacity', '1')
    await app.button('第2张').click({ position: { x: 10, y: 40 } })
    await app.button('添加到页面').click()
    await expect(app.button('复制观点')).toBeInViewport()
    await app.button('分享获客').click()
    await app.button('微信好友').click()

    // The expected text comes from the back end itself. The card `第2张` counts from one, so its
    // opinion is at index 1.
    const info = await page.request.post('/api/article/info', { data: { articleId: 12 } })
    const content = (await info.json()).data.article.opinionList[1]
    expect(await app.sentTo('ifa/share')).toMatchObject([{ contentId: 12, content }])
    // The native call may come some time after the click has returned, hence the polling.
    await expect
      .poll(() => app.callsOf('WeChatAPI.shareToSession'))
      .toMatchObject([
        [{ type: 'news', webpageUrl: expect.stringContaining('/pages/lcs/articleDetail?articleId=12&') }],
      ])
  })
}

test('a second import does not offer the first article for forwarding meanwhile', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: 'tesk://OnlyShareArticleDetail?articleId=900' })
  await expect(app.button('分享获客')).toBeVisible()
  // The answer is held back for 20 seconds, so that the check at the end falls while the second
  // import is still under way.
  await app.script('article/article_import', { delay: 20_000 })
  // The clipboard changes while the app is in the background, as when a user copies an address
  // elsewhere. The new value has to be in place before `foreground`, or the app could read the old
  // one on its return.
  await page.evaluate(() => {
    window.phone.background()
    window.phone.answers['Clipboard.getString'] = 'https://mp.weixin.qq.com/s/next'
    window.phone.foreground()
  })
  await app.button('导入文章').click()
  await expect(app.button('分享获客')).toHaveCount(0)
})

test('a picture opens the viewer and a link the web screen, from a body that has no origin', async ({ app, page }) => {
  const picture = (seed: number) => `<img src="/pictures/cover/${seed}.svg">`
  const content = `<a href="http://localhost:1/">原文</a>${picture(1)}${picture(2)}`
  await app.answer('article/info', { article: { articleId: 12, title: '图', content } })
  // A web screen already lies beneath the article. The link in the body must therefore open a
  // second one: going back to the first would not lead to `ArticleDetail` at the end.
  await app.launch({ as: 'adviser', link: 'tesk://WebView' })
  await expect.poll(app.route).toBe('WebView')
  await app.openLink(article(12))
  // A browser reports the origin of a frame without one as the string `null`. Scripts in such a
  // frame cannot reach the app's page or its storage.
  expect(
    await body(page)
      .locator('body')
      .evaluate(() => window.origin),
  ).toBe('null')

  // The last picture is `picture(2)`, so the viewer has to open at the one that was tapped and not
  // at the first.
  await body(page).locator('img').last().click()
  await expect(page.locator('img[src*="cover/2.svg"]')).toBeInViewport()
  await app.pressBack()
  await body(page).getByText('原文').click()
  await expect.poll(app.route).toBe('WebView')
  await app.pressBack()
  await expect.poll(app.route).toBe('ArticleDetail')
})

test('an opinion is cut to its limit, survives a failed save, and is deleted on confirmation', async ({
  app,
  page,
}) => {
  await app.launch({ as: 'adviser', link: article(2) })
  await app.button('编辑观点').click()
  await expect(editor(page)).toHaveValue(/^定投贵在坚持/)
  // One character over the limit: the editor keeps all 251 and says so, and the text is cut to 250
  // only when it is saved.
  await editor(page).fill('好'.repeat(251))
  await expect(app.text('251/250')).toBeVisible()

  await app.drop('article/save_user_opinion')
  // The double click must send a single request. With the retry below that makes two in all, which
  // the comparison with `[saved, saved]` proves.
  await app.button('保存').dblclick()
  await expect(app.text('网络不给力，请稍后再试')).toBeVisible()
  await app.button('保存').click()
  await expect.poll(app.route).toBe('ArticleDetail')
  const saved = { articleId: 2, opinion: '好'.repeat(250) }
  expect(await app.sentTo('article/save_user_opinion')).toEqual([saved, saved])

  await app.button('删除').click()
  // Looked up within the dialog, because the button that opened it has the same name.
  await page.getByRole('dialog').getByRole('button', { name: '删除' }).click()
  await expect(app.button(/^添加观点\(\d条\)$/)).toBeVisible()
})

test('the opinion editor asks before it drops a changed text', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: article(2) })
  await app.button('编辑观点').click()
  await editor(page).fill('改过的观点')
  // Leaving is tried in two ways, by the phone's back key and then by the button on the screen.
  // Cancelling must keep the changed text.
  await app.pressBack()
  await expect(app.text('确定要放弃编辑吗？')).toBeVisible()
  await app.button('取消').click()
  await expect(editor(page)).toHaveValue('改过的观点')

  await app.button('返回').click()
  await app.button('确认').click()
  await expect.poll(app.route).toBe('ArticleDetail')
})

test('an opinion of blanks is sent as empty, and removes the opinion', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: article(2) })
  await app.button('编辑观点').click()
  // A space, an ideographic space and a line break: `trim` removes all three, which leaves the
  // empty string expected below.
  await editor(page).fill(' \u3000\n')
  await app.button('保存').click()
  await expect(app.button(/^添加观点\(\d条\)$/)).toBeVisible()
  expect(await app.sentTo('article/save_user_opinion')).toEqual([{ articleId: 2, opinion: '' }])
})

test('an article that was deleted since the last visit says so, and offers the way back', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: article(2) })
  await expect(app.button('分享获客')).toBeVisible()
  await app.pressBack()
  // The first visit's button has to be gone before the second visit starts, or the checks after it
  // could meet the old screen.
  await expect(app.button('分享获客')).toHaveCount(0)

  // Scripted after the first visit, which had to load the article normally.
  await app.script('article/info', { body: { code: 9000404, message: '文章已删除' } })
  await page.evaluate((link) => window.phone.openLink(link), article(2))
  await expect(app.button('返回上一页')).toBeVisible()
  await expect(app.button('分享获客')).toHaveCount(0)
  await app.button('返回上一页').click()
  await expect.poll(app.route).toBe('Home')
})

test('a visitor tries again after a failure, and finds their own opinion after signing in to share', async ({
  app,
  page,
}) => {
  await app.answer('push/start_up', { isNeed1KeyLogin: true })
  // Only the first request fails, so the retry gets the article.
  await app.drop('article/info')
  await app.launch({ link: article(2) })
  await app.button('重试').click()
  await expect(app.text('你的个人名片，并可添加观点。')).toBeVisible()
  await expect(app.button('添加观点')).toHaveCount(0)

  await app.button('分享获客').click()
  await page.getByRole('checkbox', { name: /^同意/ }).click()
  await app.button('本机号码一键登录').click()
  await expect(app.text(/^定投贵在坚持/)).toBeVisible()
  await expect(app.text(/工作城市：/)).toBeVisible()
  // Signing in brings the visitor back to the article but does not carry on with the sharing:
  // nothing was sent.
  expect(await app.sentTo('ifa/share')).toEqual([])
})
