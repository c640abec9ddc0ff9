import type { Page } from '@playwright/test'
import { expect, test, type App } from './app'

async function open(app: App, sample: string, os: 'android' | 'ios' = 'android') {
  await app.launch({ os, as: 'adviser', link: 'tesk://Kit?group=Overlays' })
  await app.button(sample).press('Enter')
}

async function drag(page: Page, from: { x: number; y: number }, x: number, y: number) {
  await page.mouse.move(from.x, from.y)
  await page.mouse.down()
  await page.mouse.move(from.x + x, from.y + y, { steps: 5 })
  await page.mouse.up()
}

test('Escape closes one layer at a time and never a screen, and the focus goes back each time', async ({
  app,
  page,
}) => {
  await open(app, '多页面板')
  await app.button('选择优惠券').click()
  await app.button('使用说明').click()
  await expect(page.getByRole('dialog')).toHaveCount(2)

  await page.keyboard.press('Escape')
  await expect(page.getByRole('dialog')).toHaveCount(1)
  await expect(app.button('使用说明')).toBeFocused()
  await page.keyboard.press('Escape')
  await expect(app.button('多页面板')).toBeFocused()
  await page.keyboard.press('Escape')
  await app.button('短提示').click()
  expect(await app.route()).toBe('Kit')
})

test('Tab cycles within the visible page of a panel', async ({ app, page }) => {
  await open(app, '多页面板')
  await app.button('选择优惠券').click()
  await expect(app.button('关闭面板')).toBeVisible()
  for (const name of ['返回', '不使用', '使用说明', '关闭面板', '返回']) {
    await page.keyboard.press('Tab')
    await expect(page.getByRole('dialog').getByRole('button', { name, exact: true })).toBeFocused()
  }
  await page.keyboard.press('Shift+Tab')
  await expect(app.button('关闭面板')).toBeFocused()
})

test('a panel that was hidden for a screen shows again', async ({ app }) => {
  await open(app, '多页面板')
  await app.button('暂时让开').click()
  await expect(app.text('确认支付')).not.toBeInViewport()
  await app.button('回来').click()
  await expect(app.text('确认支付')).toBeInViewport()
})

test('the loading overlay blocks the keyboard until it is hidden', async ({ app, page }) => {
  await page.clock.install()
  await app.launch({ as: 'adviser', link: 'tesk://Kit?group=Overlays' })
  await app.button('加载三秒').focus()
  await page.clock.pauseAt(Date.now() + 60_000)
  for (const key of ['Enter', 'Enter', 'Shift+Tab', 'Enter', 'Escape']) await page.keyboard.press(key)
  await expect(page.getByLabel('加载中')).toHaveCount(1)
  await expect(page.getByRole('alert')).toHaveCount(0)

  await page.clock.runFor(3000)
  await expect(app.button('加载三秒')).toBeFocused()
})

test("a dialog's long text scrolls, also by keys, while its buttons stay", async ({ app, page }) => {
  await open(app, '很长的文字')
  const text = page.getByText('（完）')
  const buttons = await app.button('取消').boundingBox()
  const overhang = () => text.evaluate((element, top) => element.getBoundingClientRect().bottom - top, buttons!.y)
  expect(await overhang()).toBeGreaterThan(0)

  await page.keyboard.press('Tab')
  await page.keyboard.press('End')
  await expect.poll(overhang).toBeLessThan(0)
  await expect(app.button('取消')).toBeInViewport({ ratio: 1 })
})

for (const os of ['android', 'ios'] as const) {
  test(`${os}: a dialog's field takes the focus, and the dialog stays above the keyboard`, async ({ app, page }) => {
    await open(app, '带输入框', os)
    await expect(page.getByPlaceholder('兑换码')).toBeFocused()
    await page.evaluate(() => window.phone.emit('keyboard', innerHeight / 2))
    const isAbove = () =>
      page.getByRole('dialog').evaluate((box) => box.getBoundingClientRect().bottom < innerHeight / 2)
    await expect.poll(isAbove).toBe(true)

    await page.keyboard.press('Escape')
    await expect(app.button('带输入框')).toBeFocused()
  })
}

test('a wheel turns by drag, mouse wheel, arrow keys and a click on a row', async ({ app, page }) => {
  await open(app, '选择证书')
  const wheel = page.getByRole('spinbutton')
  const shows = (name: string) => expect(wheel).toHaveAttribute('aria-valuetext', name)
  await expect(page.getByRole('dialog')).toHaveCSS('opacity', '1')
  const { x, y, width, height } = (await wheel.boundingBox())!
  const centre = { x: x + width / 2, y: y + height / 2 }

  await drag(page, centre, 0, -85)
  await shows('保险代理人资格')
  await page.mouse.wheel(0, 100)
  await shows('金融理财师')
  await page.keyboard.press('ArrowUp')
  await shows('保险代理人资格')
  await page.mouse.click(centre.x, centre.y - 35)
  await shows('证券从业资格')
  await app.button('完成').click()
  await expect(app.text('已选择证券从业资格')).toBeVisible()
})

test('pictures turn by drag and by keys, and a click closes them', async ({ app, page }) => {
  await open(app, '查看图片')
  await expect(page.getByLabel('图片 1/3')).toBeFocused()
  await drag(page, { x: 300, y: 400 }, -200, 0)
  await expect(page.getByLabel('图片 2/3')).toBeVisible()
  await page.keyboard.press('ArrowRight')
  await app.text('图片加载失败').click()
  await expect(app.button('查看图片')).toBeFocused()
})

test('the keyboard bar ends the input only within the limit, and a switch takes the space key', async ({
  app,
  page,
}) => {
  await app.launch({ as: 'adviser', link: 'tesk://Kit?group=Inputs' })
  const field = page.getByPlaceholder('最多8个字')
  await field.fill('一二三四五六七八九')
  await app.button('完成').click({ force: true })
  await expect(field).toBeFocused()
  await page.keyboard.press('Backspace')
  await app.button('完成').click()
  await expect(page.getByRole('toolbar')).toBeHidden()

  await page.getByRole('switch', { name: '接单' }).press('Space')
  await expect(page.getByRole('switch', { name: '接单' })).not.toBeChecked()
})

for (const { area, link, path } of [
  { area: 'a whole screen', link: 'tesk://ConsultationDetail?consultId=1', path: 'consult/get_front_detail' },
  { area: 'the lower part of a screen', link: 'tesk://AssetDetail?coinSerialNo=C10001100', path: 'coin/coin_record' },
] as const) {
  test(`a toast covers nothing of an error state in ${area} of a small phone`, async ({ app, page }) => {
    await page.setViewportSize({ width: 320, height: 568 })
    await app.drop(path)
    await app.launch({ os: 'ios', as: 'adviser', link, phone: { model: 'iPhone SE' } })
    const state = page.locator('div', { has: page.locator('svg') }).filter({ has: app.button('重试') })

    const toast = (await page.getByRole('alert').boundingBox())!
    const { y, height } = (await state.last().boundingBox())!
    expect(y + height <= toast.y || y >= toast.y + toast.height).toBe(true)
    await expect(app.button('重试')).toBeInViewport({ ratio: 1 })
  })
}
