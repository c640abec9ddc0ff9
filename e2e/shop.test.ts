import { expect, test } from './app'
import { drags, scrollTo } from './gestures'

test('an adviser pages through the shop, shares it, and adds a platform product', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: 'tesk://ShopDetail' })
  await page.getByRole('tab', { name: '保险' }).click()
  await scrollTo(page, app.text('没有更多了'))
  expect(await app.sentTo('shop/product_list')).toContainEqual(expect.objectContaining({ typeId: 1, pageNo: 2 }))

  await app.button('分享获客').click()
  await app.button(/微信/).first().click()
  await expect.poll(() => app.callsOf('WeChatAPI.shareToSession')).toMatchObject([[{ title: '陈嘉树的金融产品店铺' }]])

  await app.button('管理/添加产品').click()
  await app.button('知道了').click()
  await app.button('添加产品').click()
  await app.button('平台优选产品').click()
  const box = page.getByRole('checkbox').first()
  const name = (await box.getAttribute('aria-label'))!
  await box.click()

  // The panel waits behind the product's page, and comes back with its selection.
  await page.getByRole('dialog').getByText(name).click()
  await expect.poll(app.route).toBe('DomesticDetail')
  await app.pressBack()
  await expect(box).toBeChecked()
  await app.button('添加到店铺').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(app.text(name)).toBeVisible()
})

test('a product is made from a template, and edited from its page', async ({ app, page }) => {
  await app.launch({ as: 'adviser', os: 'ios', link: 'tesk://ShopManage' })
  await app.button('知道了').click()
  await app.button('添加产品').click()
  await app.button('自定义产品').click()
  await app.button('信托').click()
  await app.button(/家族传承信托/).click()
  await app.button('使用模板内信息，继续创建').click()

  async function saveAs(name: string) {
    await page.getByPlaceholder('输入产品名称').fill(name)
    await app.button('完成').click()
    await app.button('下一步').click()
    await app.button('保存').click()
  }
  await saveAs('陈氏家族信托')
  await app.button(/陈氏家族信托/).click()
  await app.button('编辑').click()
  await saveAs('百年传承信托')
  await expect(page.frameLocator('iframe[src*="/pages/shop/detail"]').getByText('百年传承信托')).toBeVisible()
})

test('products are sorted by mouse, finger and keys', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: 'tesk://ShopSort?shopId=10001&typeId=3' })
  const handle = page.getByRole('slider', { name: /沪深300/ })
  async function expectPlace(place: number) {
    await expect(handle).toHaveAttribute('aria-valuetext', `第${place}项，共3项`)
    await expect(page.getByRole('progressbar')).toHaveCount(0)
  }

  await expectPlace(1)
  await drags.mouse(page, handle, { y: 95 })
  await expectPlace(3)
  await drags.finger(page, handle, { y: -48 })
  await expectPlace(2)
  await handle.press('ArrowUp')
  await expect
    .poll(() => app.sentTo('shop/shop_product_sort'))
    .toMatchObject([
      { productId: 1, dragType: 'DOWN', dragValue: 2 },
      { productId: 1, dragType: 'UP', dragValue: 1 },
      { productId: 1, dragType: 'UP', dragValue: 1 },
    ])
})
