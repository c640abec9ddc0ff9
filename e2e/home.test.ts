/*
 * Covers the home screen: consent on a new phone, the pop-up, the feed with its title bars, the
 * key visual and menu, and the offer to import a copied link. The helpers on top read what the app
 * reports about itself, its route and its analytics calls, next to what the page shows. Replies
 * for the start are scripted before `launch`, because the screen requests its data at once.
 */
import type { Page } from '@playwright/test'
import { expect, test, type App } from './app'

/**
 * The route changes some time after a tap, so it is polled instead of read once.
 */
const arrives = (app: App, route: string) => expect.poll(app.route).toBe(route)
/**
 * Keeps the second argument of each analytics call, the map of labels, and drops the event name.
 */
const events = async (app: App) => (await app.callsOf('UMAnalyticsModule.onEventWithMap')).map(([, labels]) => labels)
const feed = (page: Page) => page.getByTestId('feed')
const consent = (page: Page) => page.getByRole('dialog', { name: '温馨提示' })

const popUp = { appBannerId: 7, imageUrl: '/pictures/popUp/2.svg', jumpUrl: 'tesk://LimitFree', ruleType: 'ONCE' }
const offerPopUp = (app: App) =>
  app.script('recommend/home_banner_show', { body: { code: 0, data: { bannerShow: [popUp] } }, times: 0 })

/**
 * Returns only when the first row is there and no spinner is left, so that later steps work on a
 * page that has settled.
 */
async function openHome(app: App, page: Page, launch: Parameters<App['launch']>[0] = { as: 'adviser' }) {
  await app.launch(launch)
  await expect(page.getByTestId('first-row')).toBeVisible()
  await expect(page.getByRole('progressbar', { name: '加载中' })).toHaveCount(0)
}

for (const os of ['android', 'ios'] as const) {
  test(`${os}: a new phone is asked for consent until it agrees, and only then sees the pop-up`, async ({
    app,
    page,
  }) => {
    await offerPopUp(app)
    await app.launch({ os, isNewPhone: true })
    // Refusing does not end the matter: the app explains that consent is needed, and the test can
    // still agree further down.
    await app.button('不同意').click()
    await expect(app.text(/^如需继续使用本产品/)).toBeVisible()

    await page.getByRole('link', { name: '《隐私政策》' }).click()
    await expect(page.locator('iframe[src*="/pages/agreement/privacy?appVersion=3.0.35"]')).toBeVisible()
    await expect(consent(page)).toBeHidden()
    // Reading the policy hides the dialog but is not consent, so the pop-up must not even have
    // been requested by now.
    expect(await app.sentTo('recommend/home_banner_show')).toEqual([])
    await app.pressBack()

    await app.button('同意').click()
    await expect(app.button('查看活动')).toBeVisible()
    // The launch names no user, and agreeing in that state sends no signature to the server.
    expect(await app.sentTo('user/varno/agreement_sign')).toEqual([])
  })
}

test('the pop-up opens its link, and a one-time pop-up does not show again', async ({ app, page }) => {
  await offerPopUp(app)
  await app.launch({ as: 'adviser' })
  await app.button('查看活动').click()
  await arrives(app, 'LimitFree')
  // The mark that the pop-up was shown has to be in storage before the next launch, which
  // otherwise could not know of it.
  await page.waitForFunction(() => localStorage.getItem('persist:root')?.includes('isShowed'))

  // The pop-up already seen comes first in the list. Picture 3 on show therefore means that number
  // 7 was passed over and number 8 taken.
  const bannerShow = [popUp, { appBannerId: 8, imageUrl: '/pictures/popUp/3.svg' }]
  await page.request.post('/preview/reset')
  await app.answer('recommend/home_banner_show', { bannerShow })
  await app.launch()
  await expect(app.button('查看活动').locator('img')).toHaveAttribute('src', '/pictures/popUp/3.svg')
  await app.button('关闭').click()
  await expect(page.getByRole('dialog')).toBeHidden()
})

test('the feed loads more pages, the title bars switch, and the rocket scrolls to the top', async ({ app, page }) => {
  await openHome(app, page)
  await expect(async () => {
    // One jump of 2000 px may end at the bottom of what has loaded so far, so the scroll is
    // repeated, without a pause, until the button appears.
    await feed(page).evaluate((list) => list.scrollBy(0, 2000))
    await expect(app.button(/分类查找/)).toBeVisible({ timeout: 400 })
  }).toPass({ intervals: [0] })
  // The slice leaves out further pages that the repeated scrolling may have loaded. Page 2 has to
  // carry `after-10`, where page 1 sends an empty parameter.
  expect((await app.sentTo('recommend/we_share')).slice(0, 2)).toEqual([
    { pageNo: 1, pageSize: 10, requestParameter: '' },
    { pageNo: 2, pageSize: 10, requestParameter: 'after-10' },
  ])
  await expect(page.getByRole('heading', { name: '大家都在转' }).last()).toBeInViewport()
  await app.button('不再提示').click()
  await expect(app.button(/分类查找/)).toBeHidden()

  // While the feed is scrolled down, the home tab is named 顶部 and leads to the top; there it gets
  // its usual name back.
  await page.getByRole('tab', { name: '顶部' }).click()
  await expect(page.getByRole('tab', { name: '获客' })).toBeVisible()
  await expect(feed(page)).toHaveJSProperty('scrollTop', 0)
  await page.getByRole('tab', { name: '学习' }).click()
  // Comparing the whole list also shows that scrolling and dismissing the button reported nothing.
  // A tap on the tab already open counts as `FocusedClick`, one on another tab as `TabClick`.
  expect(await events(app)).toEqual([{ FocusedClick: 'A端首页' }, { TabClick: '商学院' }])
})

test('a pull to refresh loads the feed after a failed first request', async ({ app, page }) => {
  await app.drop('recommend/we_share')
  await app.launch({ as: 'promoter' })
  await expect(app.button('重试')).toBeVisible()
  // The pull covers 200 px in four moves and releases the button before the check, so a failed try
  // leaves no pressed mouse behind for the next.
  await expect(async () => {
    await page.mouse.move(200, 300)
    await page.mouse.down()
    await page.mouse.move(200, 500, { steps: 4 })
    await page.mouse.up()
    await expect(page.getByTestId('first-row')).toBeVisible({ timeout: 1000 })
  }).toPass()
})

test('the key visual and the menu open their screens', async ({ app, page }) => {
  await openHome(app, page)
  await app.button('主题活动').click()
  await arrives(app, 'ArticleDetail')
  await app.pressBack()
  await app.button('访客分析').click()
  await arrives(app, 'ShareTracker')
  await expect.poll(() => app.sentTo('ifa/clear_new_num')).toHaveLength(1)
  // The first event names the link of the key visual, the second has a label alone. Their order is
  // the order of the taps.
  expect(await events(app)).toEqual([
    { Click: 'A端首页-kv', jumpUrl: 'tesk://ArticleDetail?articleId=12' },
    { Click: 'A端首页-点击客户分析快捷入口' },
  ])
})

test('a link that was copied in WeChat is offered on the return, and imported', async ({ app, page }) => {
  const url = 'https://mp.weixin.qq.com/s/abc'
  await openHome(app, page)
  // The address is passed in as an argument because the function runs in the browser and cannot
  // see the test's variables. The clipboard changes between background and foreground, as it would
  // if the user copied the link in another app.
  await page.evaluate((url) => {
    window.phone.background()
    window.phone.answers['Clipboard.getString'] = url
    window.phone.foreground()
  }, url)
  await app.button('导入文章').click()
  await arrives(app, 'OnlyShareArticleDetail')
  await expect.poll(() => app.sentTo('article/article_import')).toEqual([{ url }])
})
