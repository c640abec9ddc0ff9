/*
 * Opens the app from outside, by links, pushes and the back key, and checks which screen results
 * and what is reported. A push can launch the app or arrive while it runs, and the two differ in
 * `isWarmBoot`. The inner group begins each test with a signed-in adviser on Home, so the expected
 * lists of page starts begin there as well. Routes and reports follow with a delay and are
 * therefore polled.
 */
import { expect, test } from './app'
import { openDrawer } from './steps'

/**
 * The id travels in `routeValue`, written as a query, apart from the link in `routeKey`. The
 * report has to extract the 55 from it.
 */
const push = { routeKey: 'tesk://Lottery?a=1', routeValue: 'timedId=55' }

test('the push that launched the app opens over the tabs, and is reported as a cold start', async ({ app }) => {
  // The phone hands over the launching push as JSON text, and it must be ready before the start,
  // when the app asks for it.
  await app.launch({ as: 'adviser', phone: { answers: { 'Push.getInitialNotification': JSON.stringify(push) } } })
  await expect.poll(app.route).toBe('Lottery')
  await expect.poll(() => app.sentTo('push/push_report')).toEqual([{ timedId: '55', isWarmBoot: false }])
  // Going back must reach Home: the pushed screen lies over the tabs and does not replace them.
  await app.pressBack()
  await expect.poll(app.route).toBe('Home')
})

test.describe('while the app runs', () => {
  test.beforeEach(async ({ app }) => {
    await app.launch({ as: 'adviser' })
    await expect.poll(app.route).toBe('Home')
  })

  test('a tapped push with a web address opens the web screen', async ({ app, page }) => {
    await page.evaluate(() => window.phone.push({ routeKey: `${location.origin}/pages/any`, routeValue: 'timedId=9' }))
    await expect.poll(app.route).toBe('WebView')
    await expect.poll(() => app.sentTo('push/push_report')).toEqual([{ timedId: '9', isWarmBoot: true }])
  })

  test('a link selects a tab and closes what lay over it', async ({ app }) => {
    await app.openLink('tesk://Setting')
    await expect.poll(app.route).toBe('Setting')
    // Setting lies over the tabs here, so selecting Product is not enough; the screen on top has
    // to close for the route to change.
    await app.openLink('tesk://Main/Product')
    await expect.poll(app.route).toBe('Product')
  })

  test('broken links and pushes change nothing and stop nothing', async ({ app, page }) => {
    // The inputs cover missing names, unknown screens, a foreign scheme, an incomplete percent
    // escape, text that is not JSON, and values of the wrong type. An error thrown by the app in
    // one call would end the function and keep the last link from opening.
    await page.evaluate((untapped) => {
      const { phone } = window
      for (const link of ['', 'tesk://', 'tesk://Nowhere', 'tesk://Splash', 'tesk://Help?a=%E0', 'mailto:a'])
        phone.openLink(link)
      for (const payload of ['{', 'null', [], {}, { routeKey: 7 }, { routeKey: 'javascript:1' }]) phone.push(payload)
      // A valid push that was received but not tapped, which must open nothing either.
      phone.push(untapped, false)
      phone.openLink('tesk://Setting')
    }, push)
    // The exact list does two jobs: no input before the last opened a screen, and the good link at
    // the end still works.
    await expect.poll(() => app.callsOf('UMAnalyticsModule.onPageStart')).toEqual([['Home'], ['Setting']])
  })

  test('the back key leaves a screen, and the app only at a second press on the home tab', async ({ app, page }) => {
    await app.openLink('tesk://Setting')
    await expect.poll(app.route).toBe('Setting')
    await app.pressBack()
    await expect.poll(app.route).toBe('Home')
    await expect(page.getByRole('progressbar', { name: '加载中' })).toHaveCount(0)

    // Both presses go out in one call, so the second surely falls within the time in which it
    // counts as a confirmation.
    await page.evaluate(() => {
      window.phone.pressBack()
      window.phone.pressBack()
    })
    await expect(app.text('再按一次退出应用')).toBeVisible()
    await expect.poll(() => app.callsOf('Device.exitApp')).toHaveLength(1)
    // Leaving the app also releases the audio player, and does so once despite two presses.
    expect(await app.callsOf('RNAliyunPlayer.releasePlayer')).toHaveLength(1)
  })

  test('the back key closes the drawer, and leaves the tab beneath it', async ({ app }) => {
    await app.openLink('tesk://Main/Product')
    await expect.poll(app.route).toBe('Product')
    await openDrawer(app)
    // A closed drawer may stay in the document beyond the edge, so the test asks for its place in
    // the viewport and not for its existence.
    await expect(app.button('设置')).toBeInViewport()
    await app.pressBack()
    await expect(app.button('设置')).not.toBeInViewport()
    expect(await app.route()).toBe('Product')
  })

  test('the welcome page opens the next screen', async ({ app }) => {
    await app.openLink('tesk://Welcome')
    await app.button('立即体验').click()
    await expect.poll(app.route).toBe('Home')
  })

  test('a screen whose code fails to load offers a retry', async ({ app, page }) => {
    // Set after the launch, so the one request that fails is for the code of the new screen. The
    // retry is let through.
    await page.route('**/*.js', (request) => request.abort(), { times: 1 })
    await app.openLink('tesk://Welcome')
    await app.button('重试').click()
    await expect(app.button('立即体验')).toBeVisible()
  })
})

test('a link that needs a signed-in user opens the sign-in in its place', async ({ app }) => {
  await app.launch({ link: 'tesk://Setting?needLogin=1' })
  await expect.poll(app.route).toBe('SmsSignIn')
  // The route alone shows where the app ended up. The log of page starts also rules out that
  // Setting was open for a moment before.
  expect(await app.callsOf('UMAnalyticsModule.onPageStart')).not.toContainEqual(['Setting'])
})
