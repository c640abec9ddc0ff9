import { expect, test } from './app'

test.beforeEach(({ app }) => app.launch({ link: 'tesk://Kit?group=WebViews' }))

test('a view grows with its page, and receives messages from that page only', async ({ app, page }) => {
  const [other, own] = [page.locator('iframe').first(), page.locator('iframe').nth(1)]
  const height = async () => (await own.boundingBox())?.height ?? 0
  await expect.poll(height).toBeGreaterThan(1)
  const folded = await height()

  await own.contentFrame().getByText('向 App 发消息').click()
  await other
    .contentFrame()
    .locator('body')
    .evaluate(() => parent.postMessage('{"type":"forged"}', '*'))
  await own.contentFrame().getByText('展开常见问题').click()
  await expect.poll(height).toBeGreaterThan(folded)
  await expect(app.text(/message: greeting$/)).toBeVisible()
})

test('a page opened by address reports its title, navigates forward and back, and replies', async ({ app }) => {
  await expect(app.text(/^Varnolo隐私政策, canGoBack: false/)).toBeVisible()
  await app.button('下一页').click()
  await expect(app.text(/^Varnolo用户注册协议, canGoBack: true/)).toBeVisible()
  await app.button('后退').click()
  await expect(app.text(/^Varnolo隐私政策, canGoBack: false/)).toBeVisible()
  await app.button('发消息').click()
  await expect(app.text(/heard: ping pong$/)).toBeVisible()
})
