import type { Page } from '@playwright/test'
import { expect, test, type App } from './app'

const field = (page: Page) => page.getByPlaceholder('输入你感兴趣的内容')
const tab = (page: Page, name: string) => page.getByRole('tab', { name })

async function searchFor(page: Page, word: string) {
  await field(page).fill(word)
  await field(page).press('Enter')
}

const open = (app: App, query = '', os: 'android' | 'ios' = 'android') =>
  app.launch({ os, as: 'adviser', link: `tesk://Search${query}` })

test('a word is typed in pinyin, chosen from the suggestions, and remembered', async ({ app, page }) => {
  await open(app)
  await expect(field(page)).toBeFocused()
  const keyboard = await page.context().newCDPSession(page)
  for (const text of ['h', 'huang', 'huang jin'])
    await keyboard.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length })
  await expect(app.button('查找"huang jin"')).toBeVisible()
  // The key that picks the characters does not search.
  await field(page).dispatchEvent('keydown', { key: 'Enter', isComposing: true })
  await keyboard.send('Input.insertText', { text: '黄金' })
  await expect(field(page)).toHaveValue('黄金')

  await app.button(/^黄金\s?投资$/).click()
  await expect.poll(() => app.sentTo('search/all')).toEqual([{ keyword: '黄金投资', page: 1 }])
  await app.button('重新搜索').click()
  await expect(field(page)).toHaveValue('')
  await expect(app.button('黄金投资')).toBeVisible()
  await app.button('删除搜索记录').click()
  await expect(app.text('最近搜索')).toHaveCount(0)
})

test('the summary opens a tab, and a new keyword reloads that tab', async ({ app, page }) => {
  await open(app, '', 'ios')
  await searchFor(page, '基金')
  await app.button('查看全部').nth(1).click()
  await expect(tab(page, '文章')).toHaveAttribute('aria-selected', 'true')

  await app.button('搜索：基金').click()
  await expect(field(page)).toHaveValue('基金')
  await searchFor(page, '没有这个词')
  await expect(app.text('没有搜到结果')).toBeVisible()
  expect(await app.sentTo('search/article')).toEqual(['基金', '没有这个词'].map((keyword) => ({ keyword, page: 1 })))

  await app.button('返回').click()
  await expect.poll(app.route).toBe('Home')
})

test('a tab that pages on behind another one leaves the rows of that one alone', async ({ app, page }) => {
  // The first ten hits do not fill the list.
  await page.setViewportSize({ width: 390, height: 1400 })
  await open(app)
  await searchFor(page, '基金')
  await app.script('search/master', { delay: 500 })
  await app.script('search/article', { delay: 1500 })
  await tab(page, '理财师').click()
  await tab(page, '文章').click()
  await expect.poll(() => app.sentTo('search/master')).toMatchObject([{ page: 1 }, { page: 2 }])
  expect(await app.sentTo('search/article')).toMatchObject([{ page: 1 }])
})

test("the last tab finds the products of the adviser's own shop", async ({ app, page }) => {
  await open(app)
  await searchFor(page, '重疾险')
  await tab(page, '产品店铺').click()
  await expect(app.text('安康年重疾险')).toBeVisible()
})

test('a page that has failed is asked for again', async ({ app, page }) => {
  await open(app, '?currentPageKey=article')
  await app.drop('search/article')
  await searchFor(page, '基金')
  await app.button('重试').waitFor()
  await app.answer('search/article', {
    result: {
      data: Array.from({ length: 10 }, (_, index) => ({ articleId: index + 9000, title: `第${index + 1}篇` })),
    },
  })
  await app.drop('search/article')
  await app.button('重试').click()

  await app.text('第1篇').hover()
  await expect(async () => {
    await page.mouse.wheel(0, -50)
    await page.mouse.wheel(0, 2000)
    expect((await app.sentTo('search/article')).slice(0, 4)).toMatchObject([1, 1, 2, 2].map((page) => ({ page })))
  }).toPass({ intervals: [500] })
})

test('a flash goes to WeChat as a poster', async ({ app, page }) => {
  await open(app, '?currentPageKey=news')
  await searchFor(page, '基金')
  await app.button('分享').first().click()
  await app.button('朋友圈').click()
  await expect
    .poll(() => app.callsOf('WeChatAPI.shareToTimeline'))
    .toMatchObject([[{ imageUrl: expect.stringMatching(/^data:image/) }]])
  await expect.poll(() => app.sentTo('news/news_statistic')).toMatchObject([{ type: 'NEWS_STATISTIC_TYPE_LIST' }])
})

test("a product that is removed from the shop's results is gone", async ({ app, page }) => {
  await open(app, '?currentPageKey=shop&shop[shopOperateType]=edit')
  await searchFor(page, '定投')
  await app.button('更多操作').click()
  await page.getByRole('menuitem', { name: '移除产品' }).click()
  await app.button('确认移除').click()
  await expect(app.text('没有搜到结果')).toBeVisible()
})
