/*
 * Tests the page around the phone: its address, its controls and its list of screens, each of
 * which must reach the app in the iframe. Actions mostly happen on the outer `page`, while results
 * are read through `phone`, a frame locator that looks the iframe up anew at each use and so
 * survives a reload of the frame. The last tests start the app in unusual ways and find the way
 * back to the tabs.
 */
import { expect, test } from './app'

test.use({ viewport: { width: 1100, height: 700 } })

test('the frame passes its address on, and its controls drive the stand-in phone', async ({ app, page }) => {
  const phone = page.frameLocator('iframe')
  await page.goto('/?os=ios&as=promoter&link=tesk://Kit')
  await expect(phone.getByText('组件库')).toBeVisible()
  // The callback runs inside the iframe, so `innerWidth` and `innerHeight` are the phone's. It
  // must measure 844 high although the window has 700, and the check for a ratio of 1 below then
  // holds only if the frame is drawn smaller.
  expect(await phone.locator('body').evaluate(() => [window.phone.os, innerWidth, innerHeight])).toEqual([
    'ios',
    390,
    844,
  ])
  await expect(page.locator('iframe')).toBeInViewport({ ratio: 1 })

  await page.getByText('Android').click()
  await expect(phone.getByRole('tab')).toHaveText(['获客', '学习', '客户', '产品'])
  // The new address keeps the person but no longer has the link, so the app starts on its tabs.
  await expect(page).toHaveURL('/?os=android&as=promoter')

  await app.button('To the background').click()
  await page.getByLabel('Link').fill('tesk://Kit?timedId=7')
  await app.button('Push').click()
  await expect(phone.getByText('组件库')).toBeVisible()
  // The report is sent some time after the screen shows, hence the poll. The id comes from the
  // query of the link typed above, as a string.
  await expect.poll(() => app.sentTo('push/push_report')).toMatchObject([{ timedId: '7' }])
  await app.button('Back').click()
  await expect(phone.getByText('组件库')).toBeHidden()
})

test('the list of screens opens a screen with its sample parameters, as the right person', async ({ page }) => {
  const phone = page.frameLocator('iframe')
  const list = page.getByRole('navigation', { name: 'All screens' })
  await page.goto('/')

  await list.getByRole('button', { name: 'Token' }).click()
  await expect(phone.getByText(/138.*8000/)).toBeVisible()
  await expect(list.locator('[aria-current]')).toHaveText(/^Token/)

  // This entry needs another person than the one signed in, so choosing it must also change the
  // field to promoter. The search entry below changes it back to adviser.
  await list.getByRole('button', { name: 'Client promoter' }).click()
  await expect(phone.getByRole('tab', { name: '客户', exact: true, selected: true })).toBeVisible()
  await expect(page.getByLabel('Signed in')).toHaveValue('promoter')

  await list.getByLabel('Filter screens').fill('searchres')
  await expect(list.getByRole('button')).toHaveText(['SearchResult'])
  // Enter opens the match without a click; the filter has just been shown to leave a single one.
  await list.getByLabel('Filter screens').press('Enter')
  await expect(phone.getByRole('button', { name: '搜索：理财' })).toBeVisible()
  await expect(page.getByLabel('Signed in')).toHaveValue('adviser')
})

for (const [start, wayOn] of [
  ['Splash advertisement', /跳过/],
  ['Upgrade offer', '稍后再说'],
  ['No network', '重试'],
] as const) {
  test(`start with: ${start}`, async ({ app, page }) => {
    const phone = page.frameLocator('iframe')
    await page.goto('/?as=adviser')
    // Waiting for the ordinary start first keeps its three tabs from being mistaken for those that
    // follow the special start.
    await expect(phone.getByRole('tab')).toHaveCount(3)
    await app.button(start).click()
    await phone.getByRole('button', { name: wayOn }).click()
    await expect(phone.getByRole('tab')).toHaveCount(3)
  })
}
