import type { Page } from '@playwright/test'
import { expect, test } from './app'

const dailyPage = (page: Page) => page.locator('iframe[title="正文"]:visible').last().contentFrame()
const pageButton = (page: Page, name: string | RegExp) => dailyPage(page).getByRole('button', { name })

test('an adviser sets a prefix, shares the morning paper and is offered the red packet', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: 'tesk://MorningPage?morningPaperId=6001' })
  await pageButton(page, '分享设置').click()
  await app.button(/微信分享标题/).click()
  await page.getByPlaceholder('请输入，最多8个字').fill('嘉树说财')
  await app.button('保存').click()
  await expect(app.text(/^嘉树说财 \| 央行/)).toBeVisible()
  await app.pressBack()

  await app.button('分享获客').click()
  await app.button('微信好友').click()
  await expect(app.text('今日已打卡，是否去领红包？')).toBeVisible()
  expect(await app.callsOf('WeChatAPI.shareToSession')).toMatchObject([
    [{ title: expect.stringMatching(/嘉树说财 \| 央行/) }],
  ])
})

test('a lesson plays on over other screens, and the player leads back to it', async ({ app, page }) => {
  await app.launch({ os: 'ios', as: 'adviser', link: 'tesk://BedTimeList?categoryId=2' })
  await app
    .button(/最大回撤/)
    .last()
    .click()
  await pageButton(page, /听语音版/).click()
  await expect(pageButton(page, /正在播放/)).toBeVisible()
  await pageButton(page, '返回').click()

  // A drag that begins on a button moves the bar, and does not press the button.
  await app.button('暂停').hover()
  await page.mouse.down()
  await page.mouse.move(330, 400, { steps: 40 })
  await page.mouse.up()
  await expect.poll(async () => (await app.button('暂停').boundingBox())?.x).toBeGreaterThan(250)

  await app.button('打开播放器').click()
  await page
    .getByRole('dialog')
    .getByText(/最大回撤/)
    .click()
  await expect(pageButton(page, /正在播放/)).toBeVisible()
  await app.button('关闭播放器').click()
  await expect(pageButton(page, /已暂停/)).toBeVisible()
})

test('a shop product is linked to the market review, and removed again', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: 'tesk://MarketReview?marketReviewId=6003' })
  await pageButton(page, /关联店铺产品/).click()
  await app.button(/^关联/).first().click()
  await pageButton(page, '移除').click()
  await expect(pageButton(page, '移除')).toHaveCount(0)
  expect(await app.sentTo('article/recommend_product')).toMatchObject([{ articleType: 'R_MARKET_REVIEW' }])
})

test('the timeline pages on, and a flash goes to WeChat as a poster', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: 'tesk://NewsList' })
  await app.button('分享').first().click()
  await app.button('微信好友').click()
  await expect.poll(() => app.sentTo('news/news_statistic')).toEqual([{ newsId: 1, type: 'NEWS_STATISTIC_TYPE_LIST' }])

  await app.button('分享').first().hover()
  await expect(async () => {
    await page.mouse.wheel(0, 2000)
    await expect(app.text(/重点城市二手房/).first()).toBeVisible({ timeout: 500 })
  }).toPass()
})
