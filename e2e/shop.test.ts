import { expect, test } from './app'
import { middleOf, scrollTo } from './gestures'

test('an adviser pages through the shop, shares it, and adds a platform product', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: 'tesk://ShopDetail' })
  await page.getByRole('tab', { name: '保险' }).click()
  await scrollTo(page, app.text('没有更多了'))
  expect(await app.sentTo('shop/product_list')).toContainEqual(expect.objectContaining({ typeId: 1, pageNo: 2 }))
  await page.getByRole('tab', { name: '推荐' }).last().click()
  await expect(app.button('我的名片')).toBeInViewport()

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

type Point = { x: number; y: number }
type Hand = Record<'down' | 'move' | 'up', (point: Point) => Promise<unknown>>

test('products are sorted by mouse, finger and keys', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: 'tesk://ShopSort?shopId=10001&typeId=3' })
  const handleOf = (name: RegExp) => page.getByRole('slider', { name })
  const handle = handleOf(/沪深300/)
  const lastHandle = handleOf(/红利低波/)

  const screen = await page.context().newCDPSession(page)
  const finger: Hand = {
    down: (point) => screen.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [point] }),
    move: (point) => screen.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [point] }),
    up: () => screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] }),
  }
  const mouse: Hand = {
    down: ({ x, y }) => page.mouse.move(x, y).then(() => page.mouse.down()),
    move: ({ x, y }) => page.mouse.move(x, y),
    up: () => page.mouse.up(),
  }
  const pulses = async () => (await app.callsOf('Haptics.trigger')).length

  /** Drags the row to where the fund that was last stands, and lets go once that has made way. */
  async function drag(hand: Hand) {
    const pulsesBefore = await pulses()
    // A row cannot be lifted before the list has measured it, or while it is settling.
    await expect(async () => {
      await handle.hover()
      const start = await middleOf(handle)
      await hand.down(start)
      await expect
        .poll(pulses, { timeout: 2000 })
        .toBeGreaterThan(pulsesBefore)
        .catch((error) => hand.up(start).then(() => Promise.reject(error)))
    }).toPass()

    const [start, end] = [await middleOf(handle), await middleOf(lastHandle)]
    for (let step = 1; step <= 10; step++) await hand.move({ x: start.x, y: start.y + ((end.y - start.y) * step) / 10 })
    await expect.poll(async () => Math.abs((await middleOf(lastHandle)).y - end.y)).toBeGreaterThan(40)
    await hand.up(end)
  }

  async function expectMoves(...moves: [dragType: string, dragValue: number][]) {
    const bodies = moves.map(([dragType, dragValue]) => ({ productId: 1, dragType, dragValue }))
    await expect.poll(() => app.sentTo('shop/shop_product_sort')).toMatchObject(bodies)
    await expect.poll(() => app.sentTo('shop/product_list')).toHaveLength(moves.length)
  }

  await drag(mouse)
  await expectMoves(['DOWN', 2])
  await drag(finger)
  await expectMoves(['DOWN', 2], ['UP', 1])
  await handle.press('ArrowUp')
  await expectMoves(['DOWN', 2], ['UP', 1], ['UP', 1])
  await expect(handle).toHaveAttribute('aria-valuetext', '第1项，共3项')
})
