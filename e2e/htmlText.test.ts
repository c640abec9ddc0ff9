// An article's body is the example for every HTML text that the app puts into a frame.
import type { Page } from '@playwright/test'
import { expect, test, type App } from './app'
import { drags } from './gestures'

/**
 * Selects by title, since an article may hold iframes of its own.
 */
const body = (page: Page) => page.frameLocator('iframe[title="文章正文"]')

/**
 * The reply must be set before the launch, because the link opens the article right away.
 */
async function showArticle(app: App, content: string) {
  await app.answer('article/info', { article: { articleId: 12, title: '标题', content } })
  await app.launch({ as: 'adviser', link: 'tesk://ArticleDetail?articleId=12' })
}

/**
 * The delay lets the script run once the markup has been parsed. An element with an id is also a
 * global variable in the browser, which is why `a.click()` works without a lookup.
 */
const later = (script: string) => `<script>setTimeout(() => { ${script} }, 100)</script>`

/**
 * Each entry tries to leave the article without a tap by the reader. AWAY is replaced by an
 * address in the test below, with `replaceAll` because some entries use it twice, such as the new
 * window.
 */
const attacks = {
  'a synthetic click': `<a id="a" href="AWAY">广告</a>${later('a.click()')}`,
  'a click passed on by a label': `<label id="l" for="i"></label><a href="AWAY"><input id="i"></a>${later('l.click()')}`,
  'a click on a detached link': later(`Object.assign(document.createElement('a'), { href: 'AWAY' }).click()`),
  'a forged message': later(`postMessage(JSON.stringify({ link: 'AWAY' })); postMessage('AWAY')`),
  'a new location while loading': `<script>location = 'AWAY'</script>`,
  'a new location later': later(`location.replace('AWAY')`),
  'a new location after rewriting the document': later(`document.open(); location = 'AWAY'`),
  'a new window': later(`open('AWAY'); open('AWAY', '_self')`),
  'a meta refresh': '<META HTTP-EQUIV="&#114;efresh" content="0; url=AWAY">',
  'a form': `<form id="f" method="post" action="AWAY"></form>${later('f.submit()')}`,
}

for (const [name, attack] of Object.entries(attacks)) {
  test(`${name} opens nothing, and the text stays with its iframe and its links`, async ({ app, page, origin }) => {
    // This harmless part follows each attempt and has to survive it: blocking by throwing away the
    // links or the inner frame would fail the test.
    const rest = `<p><a href="${origin}/pages/lcs/source">原文</a></p><iframe src="${origin}/pages/shop/player"></iframe>`
    await showArticle(app, attack.replaceAll('AWAY', `${origin}/pages/away`) + rest)
    await expect(page.locator('iframe[title="文章正文"]')).toBeAttached()
    // Nothing announces that an attack has failed.
    await page.waitForTimeout(1000)

    // Checked after the wait, as the scripts start 100 ms late and an earlier look could pass
    // before they had run.
    expect(await app.route()).toBe('ArticleDetail')
    // The picture lies in the iframe within the article's iframe, so its presence shows that the
    // embedded page was really loaded.
    await expect(body(page).frameLocator('iframe').getByAltText('理财师小店')).toBeVisible()
    await body(page).getByText('原文').click()
    // A real tap on a link still opens its page. It is the last iframe because the article's own
    // frame remains in the document beneath it.
    await expect(page.locator('iframe').last()).toHaveAttribute('src', `${origin}/pages/lcs/source`)
  })
}

test('a tap on an anchor or an app link opens nothing, and one on a linked picture opens the viewer', async ({
  app,
  page,
}) => {
  // The picture sits inside a link, so one tap could mean either. The viewer has to win, and the
  // link must not be followed.
  const picture = '<a href="http://localhost:1/"><img src="/pictures/cover/1.svg"></a>'
  await showArticle(app, `<p><a href="#end">文末</a></p><p><a href="tesk://Setting">设置</a></p>${picture}`)
  await body(page).getByText('文末').click()
  await body(page).getByText('设置').click()
  await body(page).locator('img').click()

  // A page locator does not look into iframes, so this finds the viewer's picture and not the one
  // in the article. The viewer lies over the article without a route of its own.
  await expect(page.locator('img[src*="cover/1.svg"]')).toBeInViewport()
  expect(await app.route()).toBe('ArticleDetail')
})

test.describe('on a touch screen', () => {
  test.use({ hasTouch: true })

  test('a wide table scrolls sideways, and the text around it stays', async ({ app, page }) => {
    await app.launch({ as: 'adviser', link: 'tesk://ArticleDetail?articleId=9' })
    const lastColumn = body(page).getByRole('columnheader').last()
    const firstParagraph = body(page).locator('p').first()
    // The place of the text is measured only after loading has ended, since the layout may still
    // move before that.
    await expect(page.getByLabel('文章加载中')).toHaveCount(0)
    await body(page).getByRole('columnheader').first().scrollIntoViewIfNeeded()
    const left = (await firstParagraph.boundingBox())?.x
    // If the last column were in view from the start, seeing it after the swipe would prove
    // nothing.
    await expect(lastColumn).not.toBeInViewport()

    await drags.finger(page, body(page).getByRole('columnheader').nth(2), { x: -240 })
    await expect(lastColumn).toBeInViewport()
    // An unchanged left edge shows that the table moved within the text, and not the whole article
    // with it.
    expect((await firstParagraph.boundingBox())?.x).toBe(left)
  })
})
