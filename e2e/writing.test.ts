import type { Page } from '@playwright/test'
import { expect, test, type App } from './app'

const PICTURE = 'src/assets/app/icon.png'

const title = (page: Page) => page.getByPlaceholder('请输入文章标题')
const body = (page: Page) => page.frameLocator('iframe[title="编辑器"]').getByRole('textbox', { name: '正文' })

async function startWriting(app: App, page: Page, os: 'android' | 'ios' = 'android') {
  await app.launch({ os, as: 'adviser', link: 'tesk://WriteArticle' })
  await expect(title(page)).toBeFocused()
  await expect(body(page)).toHaveAttribute('placeholder', '正文内容...')
}

async function pickFromAlbum(app: App, page: Page, opener: string | RegExp) {
  await app.button(opener).click()
  const chooser = page.waitForEvent('filechooser')
  await app.button('相册').click()
  await (await chooser).setFiles(PICTURE)
}

async function savedDraft(app: App) {
  await app.pressBack()
  await app.button('保存草稿').click()
  await expect(app.text('已保存到草稿箱')).toBeVisible()
  return (await app.sentTo('article/master_add')).at(-1)
}

for (const os of ['android', 'ios'] as const) {
  test(`${os}: an article with a picture is refused, corrected and published`, async ({ app, page }) => {
    await startWriting(app, page, os)
    await expect(app.button('下一步')).toBeDisabled()
    await expect(app.button('加粗')).toBeHidden()
    await title(page).fill('稳赚不赔的定投')
    await body(page).click()
    await page.keyboard.type('图前')
    await pickFromAlbum(app, page, '插入图片')
    await expect(body(page).locator('img')).toBeVisible()
    await page.keyboard.type('图后')

    await app.button('下一步').click()
    await app.button('发布').click()
    await expect(app.text('请添加一张封面')).toBeVisible()
    await pickFromAlbum(app, page, /^添加封面图片/)
    await app.button('选择').click()
    await expect(page.getByAltText('文章封面')).toHaveJSProperty('naturalHeight', 418)
    await page.getByRole('heading', { name: '投资理财' }).locator('..').getByRole('button').first().click()
    await app.button('发布').click()
    await expect(app.text('敏感词涉及收益承诺')).toBeVisible()
    await app.button('知道了').click()

    await app.pressBack()
    await title(page).fill('细水长流的定投')
    await app.button('下一步').click()
    await app.button('发布').click()
    await expect.poll(app.route).toBe('ArticleMasterList')
    expect((await app.sentTo('article/master_add'))[1]).toMatchObject({
      articleType: 'MASTER',
      title: '细水长流的定投',
      content: expect.stringMatching(/^图前.*<img id="img_\d+" onerror="imgOnError\(\)" src="http[^"]+\.png">.*图后/),
      cover: expect.stringMatching(/img_cover_\d+\.jpg$/),
      category: [{ categoryType: 'WEALTH_INVEST' }],
    })
  })

  test(`${os}: the keyboard never covers the line that is being written`, async ({ app, page }) => {
    await startWriting(app, page, os)
    await body(page).click()
    await page.keyboard.type(`${'行\n'.repeat(18)}末行`)
    await page.evaluate(() => window.phone.emit('keyboard', 340))
    await expect.poll(async () => (await app.button('加粗').boundingBox())?.y).toBeLessThan(844 - 340)
    await expect(body(page).getByText('末行')).toBeInViewport({ ratio: 1 })
  })
}

test('the toolbar follows the caret, and undoes and redoes', async ({ app, page }) => {
  await startWriting(app, page)
  await body(page).click()
  await expect(app.button('撤销')).toBeDisabled()
  await page.keyboard.type('常')
  await app.button('加粗').click()
  await expect(app.button('加粗')).toHaveAttribute('aria-selected', 'true')
  await page.keyboard.type('粗')
  await page.keyboard.press('Home')
  await expect(app.button('加粗')).toHaveAttribute('aria-selected', 'false')

  await app.button('有序列表').click()
  await expect(body(page).locator('ol')).toHaveText('常粗')
  await expect(app.button('重做')).toBeDisabled()
  await app.button('撤销').click()
  await expect(body(page).locator('ol')).toHaveCount(0)
  await app.button('重做').click()
  await expect(body(page).locator('ol b')).toHaveText('粗')
})

test('uncommitted input-method text survives a toolbar press, a call and the back key', async ({ app, page }) => {
  await startWriting(app, page)
  await body(page).click()
  const input = await page.context().newCDPSession(page)
  const compose = (text: string) => input.send('Input.imeSetComposition', { text, selectionStart: 2, selectionEnd: 2 })

  await compose('定投')
  await app.button('加粗').click()
  await expect(app.button('加粗')).toHaveAttribute('aria-selected', 'true')
  await compose('基金')
  await page.evaluate(() => (window.phone.background(), window.phone.foreground()))
  expect(await savedDraft(app)).toMatchObject({ articleType: 'MASTER_DRAFT', content: '定投<b>基金</b>' })
})

test('a link that arrives while writing asks about the unsaved text first', async ({ app, page }) => {
  await startWriting(app, page)
  await title(page).fill('写到一半')
  await app.openLink('tesk://ArticleDetail?articleId=2')
  await app.button('取消').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await app.openLink('tesk://Main')
  await app.button('取消').click()
  await app.button('下一步').click()
  await app.button('基金投资').click()

  await app.openLink('tesk://ArticleDetail?articleId=12')
  await app.button('保存草稿').click()
  await expect.poll(app.route).toBe('ArticleDetail')
  expect(await app.sentTo('article/master_add')).toMatchObject([
    { title: '写到一半', category: [{ categoryName: '基金投资' }] },
  ])
})

test('a body that was typed and deleted again is empty, and closes without a question', async ({ app, page }) => {
  await startWriting(app, page)
  await body(page).click()
  await page.keyboard.type('字')
  await expect(body(page)).not.toHaveAttribute('placeholder')
  await page.keyboard.press('Backspace')
  await expect(body(page)).toHaveAttribute('placeholder')
  await app.button('关闭').last().click()
  await expect.poll(app.route).toBe('Home')
})

test('a draft opens in the editor unchanged, and its scripts do not run', async ({ app, page }) => {
  const content = '<p>$& 元</p><img src="x:" onerror="this.remove()">'
  await app.answer('article/master_list', { list: [{ articleId: 3, title: '草稿', content }], total: 1 })
  await app.launch({ as: 'adviser', link: 'tesk://ArticleDraftList' })
  await app.button(/^草稿/).click()
  await expect(body(page).locator('img')).toHaveJSProperty('complete', true)
  expect(await savedDraft(app)).toMatchObject({ content: content.replace('&', '&amp;') })
})
