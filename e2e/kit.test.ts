// What only a browser shows of the widgets: gestures, scrolling and measured positions.
import { expect, test, type App } from './app'
import { drags, middleOf, scrollTo } from './gestures'

const open = (app: App, group: string) => app.launch({ as: 'adviser', link: `tesk://Kit?group=${group}` })

// Playwright gives the page touch support only with this option, and the finger gestures rely on
// it. The mouse tests run under the same setting.
test.use({ hasTouch: true })

// Each gesture test is made twice, once per entry of `drags`, with the key as part of its title.
for (const [hand, drag] of Object.entries(drags)) {
  test(`a pull with the ${hand} refreshes a list; a short one does not, and neither opens a row`, async ({
    app,
    page,
  }) => {
    await open(app, 'Lists')
    await drag(page, app.button('记录 1'), { y: 25 })
    // `count` looks once, right after the pull. An assertion that retries would also pass after a
    // refresh that had come and gone.
    expect(await page.getByLabel('正在刷新').or(app.text('打开记录 1')).count()).toBe(0)

    await drag(page, app.button('记录 1'), { y: 200 })
    // The number says one refresh in all, so the short pull of 25 px did not count as one.
    await expect(app.text('已刷新 1 次')).toBeVisible()
    await expect(page.getByLabel('正在刷新')).toBeHidden()
  })

  test(`a swipe with the ${hand} turns to the next tab`, async ({ app, page }) => {
    await open(app, 'Tabs')
    await drag(page, app.text('未使用的页面'), { x: -190 })
    await expect(page.getByRole('tab', { name: '已使用', selected: true })).toBeVisible()
    await expect(app.text('已使用的页面')).toBeInViewport()
  })

  test(`a swipe with the ${hand} turns the banners back, past the first, and opens none`, async ({ app, page }) => {
    await open(app, 'Pictures')
    // The assertions on this locator fail if it matches more than one element, so only the current
    // banner may be exposed as a button.
    const shown = page.getByRole('button', { name: /^活动/ })
    async function swipeBack() {
      // On a busy machine a banner that has yet to slide in counts as stable, and the swipe would start beside it.
      await expect(shown).toBeInViewport({ ratio: 0.99 })
      await drag(page, shown, { x: 150 })
    }

    // The banners also advance automatically. Wait for one advance, which leaves five seconds for the swipe.
    await expect(app.button('活动 2')).toBeVisible({ timeout: 20_000 })
    // From banner 2 the first swipe leads to 1, and the second goes past the start to 3, the last.
    await swipeBack()
    expect(await shown.getAttribute('aria-label')).toBe('活动 1')
    await swipeBack()
    expect(await shown.getAttribute('aria-label')).toBe('活动 3')
    // A swipe ends with a release over a banner, which must not count as a press. The plain click
    // below shows that a banner does open otherwise.
    expect(await app.text(/新人专享好课|获客训练营/).count()).toBe(0)

    await shown.click()
    await expect(app.text('年度理财报告')).toBeVisible()
  })
}

test('a screen reader hears the name of a picture, and skips one without a name', async ({ app, page }) => {
  await open(app, 'Pictures')
  await expect(page.getByRole('img', { name: '课程封面' })).toBeVisible()
  // A picture without a name needs an empty `alt`. If the attribute is missing, a screen reader
  // may read out the file name instead.
  await expect(page.locator('img:not([alt])')).toHaveCount(0)
})

test('a plain scroll view can be pulled too', async ({ app, page }) => {
  await open(app, 'Lists')
  await page.getByRole('tab', { name: '页脚' }).click()
  // The pull starts on a heading, as this page scrolls without being a list of rows.
  await drags.mouse(page, page.getByRole('heading', { name: 'LoadStatus' }), { y: 200 })
  await expect(app.text('已刷新')).toBeVisible()
})

test('a list pages to its end under the wheel, while Chrome reports no idle time', async ({ app, page }) => {
  // The replacement accepts callbacks and never runs them, so paging that waited for idle time
  // would stop. It has to be installed before the app loads.
  await page.addInitScript(() => (window.requestIdleCallback = () => 0))
  await open(app, 'Lists')
  await scrollTo(page, app.text('没有更多了'))
  await expect(app.button('记录 30')).toBeVisible()
})

test('a first page that does not fill the list loads the second, which can be retried', async ({ app, page }) => {
  // At this height the first page leaves room below it, so the second is requested without any
  // scrolling. That request fails here, and record 11 shows that the retry brought it.
  await page.setViewportSize({ width: 390, height: 1200 })
  await open(app, 'Lists')
  await page.getByRole('tab', { name: '翻页失败' }).click()
  await app.button('加载失败，点击重试').click()
  await expect(app.button('记录 11')).toBeVisible()
})

test('the strip of tabs scrolls to a choice from its menu, and the line follows', async ({ app, page }) => {
  await open(app, 'Tabs')
  const bar = page.getByRole('region', { name: 'CustomScrollableTabBar' })
  const tab = bar.getByRole('tab', { name: '税务' })
  // The marker is there while more tabs lie beyond the edge, and has to go once the strip has
  // scrolled to 税务.
  await expect(bar.getByTestId('more-tabs')).toHaveCount(1)

  await app.button('全部分类').click()
  await app.button('税务').click()
  await expect(tab).toBeInViewport({ ratio: 0.9 })
  await expect(bar.getByTestId('more-tabs')).toHaveCount(0)
  const line = bar.getByTestId('tab-line').first()
  // Compares the middles of line and tab, which must be less than one pixel apart. Polling gives
  // the line time to arrive.
  await expect.poll(async () => Math.abs((await middleOf(line)).x - (await middleOf(tab)).x)).toBeLessThan(1)
})

test('a small button accepts a press just outside it, and one from the keyboard', async ({ app, page }) => {
  await open(app, 'Headers')
  const close = page.getByRole('region', { name: 'HeaderButton' }).getByRole('button', { name: '关闭' })
  // The position counts from the button's top left corner, so y = -8 is a point 8 px above its
  // visible edge.
  await close.click({ position: { x: 8, y: -8 } })
  await expect(app.text('关闭')).toBeVisible()

  await app.button('规则').press('Space')
  // One match is the button's own label, the other the text that its press puts on the page.
  await expect(app.text('规则')).toHaveCount(2)
})

test('a list scrolls to a section, whose title then stays above its rows', async ({ app, page }) => {
  await open(app, 'Lists')
  await page.getByRole('tab', { name: '分组' }).click()
  await app.button('跳到昨天').click()
  await expect(app.text('昨天的访客 8')).toBeInViewport()
  // Row 1 must be visible together with row 8: the jump may not hide the first row under the
  // section title.
  await expect(app.text('昨天的访客 1')).toBeInViewport()

  // The wheel does nothing until the animated scroll has ended.
  await expect(async () => {
    await page.mouse.wheel(0, 150)
    await expect(app.text('昨天的访客 1')).not.toBeInViewport({ timeout: 1000 })
  }).toPass()
  // Row 1 has scrolled away by now, so a title that scrolled along with its rows would be gone
  // too.
  await expect(app.text('昨天')).toBeInViewport()
})
