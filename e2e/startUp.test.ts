import type { Page } from '@playwright/test'
import { expect, test, type App } from './app'

const tabs = (page: Page) => page.getByRole('tablist', { name: '主导航' }).getByRole('tab')
const arrives = (app: App, route: string) => expect.poll(app.route).toBe(route)
const events = async (app: App) => (await app.callsOf('UMAnalyticsModule.onEventWithMap')).map(([, labels]) => labels)

for (const os of ['android', 'ios'] as const) {
  test(`${os}: the first start asks the back end and shows the tabs`, async ({ app, page }) => {
    await app.launch({ os })
    await expect(tabs(page)).toHaveText(['获客', '学习', '产品'])
    expect(await app.sentTo('push/start_up')).toEqual([
      { deviceDesc: expect.stringMatching(/^MODEL:.+,MANUFACTURER:.+/) },
    ])
    await expect.poll(() => app.sentTo('device/bind_device')).toMatchObject([{ deviceToken: 'preview-push-token' }])
    expect(await app.callsOf('Purchase.initIAP')).toHaveLength(os === 'ios' ? 1 : 0)
    // Later, it would drop all listeners.
    expect(await app.callsOf('Network.configure')).toHaveLength(1)
  })
}

test('a refused phone permission is explained once, and the app starts all the same', async ({ app }) => {
  await app.launch({ phone: { answers: { 'Permissions.check': 'denied', 'Permissions.request': 'denied' } } })
  await expect(app.button('去设置')).toBeVisible()
  expect(await app.callsOf('Device.hideLaunchScreen')).toHaveLength(1)
  await app.button('去设置').click()
  await arrives(app, 'Home')
  expect(await app.callsOf('Permissions.request')).toHaveLength(2)

  await app.launch()
  await arrives(app, 'Home')
  expect(await app.callsOf('Permissions.request')).toEqual([])
})

test('a phone that fails every native call still starts', async ({ app, page }) => {
  await page.addInitScript(() => {
    const names = [
      'Device.hasNotch',
      'Device.getMacAddress',
      'Device.getManufacturer',
      'AppCommon.getIMEI',
      'Permissions.check',
    ]
    const answers = Object.fromEntries(names.map((name) => [name, new Error(name)]))
    Object.assign(window, { phone: { answers: { ...answers, 'AppCommon.hasNotch': () => new Promise(() => {}) } } })
  })
  await app.launch({ as: 'adviser' })
  await arrives(app, 'Home')
})

test('a phone starts even if it renders more slowly than the server answers', async ({ app, page }) => {
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  await app.launch()
  await arrives(app, 'Home')
})

test('without a network the start waits for a retry, and so does the link that launched it', async ({ app }) => {
  await app.drop('push/start_up')
  await app.script('push/start_up', { body: '<html>' })
  await app.launch({ as: 'adviser', link: 'tesk://Setting' })

  await expect(app.text('网络请求失败，请检查网络再重试')).toBeVisible()
  await app.pressBack()
  await app.button('重试').click()
  await expect.poll(() => app.sentTo('push/start_up')).toHaveLength(2)
  expect(await app.route()).toBeUndefined()
  await app.button('重试').click()
  await arrives(app, 'Setting')
})

test('a store campaign’s link is followed at one start only', async ({ app }) => {
  await app.script('push/start_up', { body: { code: 0, data: { jumpUrl: 'tesk://Lottery?a=1' } }, times: 2 })
  await app.launch({ as: 'adviser' })
  await arrives(app, 'Lottery')
  expect(await events(app)).toContainEqual({ jumpUrl: 'tesk://Lottery?a=1' })
  await app.pressBack()
  await arrives(app, 'Home')

  await app.launch()
  await arrives(app, 'Home')
})

test.describe('an upgrade', () => {
  const upgrade = { appUpdateContentList: ['全新的获客首页'], updateUrl: 'https://example.com/new' }

  test('that is offered can be put off', async ({ app }) => {
    await app.answer('push/start_up', { ...upgrade, appUpdateState: 1 })
    await app.launch({ os: 'ios' })
    await expect(app.text('全新的获客首页')).toBeVisible()
    await app.button('立即更新').click()
    await expect.poll(() => app.callsOf('Linking.openURL')).toEqual([[upgrade.updateUrl]])
    await app.button('稍后再说').click()
    await arrives(app, 'Home')
  })

  test('that is required downloads until it has the package', async ({ app, page }) => {
    await app.answer('push/start_up', { ...upgrade, appUpdateState: 2 })
    await app.launch({ phone: { answers: { 'CUpdate.downloadApk': {} } } })
    await expect(page.getByRole('dialog').getByRole('button')).toHaveText(['立即更新'])
    await app.pressBack()
    await app.button('立即更新').click()

    await expect(app.text('下载失败，请检查网络再重试')).toBeVisible()
    await page.evaluate(() => (window.phone.answers['CUpdate.downloadApk'] = { filePath: '/new.apk' }))
    await app.button('重试').click()
    await page.evaluate(() => window.phone.emit('PROGRESS', { progress: 42.7 }))
    await expect(app.text('更新中42%...')).toBeVisible()
    expect(await app.callsOf('CUpdate.installApk')).toEqual([['/new.apk']])

    await page.evaluate(() => (window.phone.background(), window.phone.foreground()))
    await app.button('重试').click()
    await expect.poll(() => app.callsOf('CUpdate.installApk')).toHaveLength(2)
    expect(await app.route()).toBeUndefined()
  })
})

test.describe('the splash advertisement of the last start', () => {
  const picture = { sourceType: 1, imageUrl: '/pictures/poster/1.svg' }
  const ad = { ...picture, jumpUrl: 'tesk://Lottery' }

  async function startAgain(app: App, page: Page, stored: object, source: object, { code = 0, delay = 0 } = {}) {
    await app.answer('push/start_up', { source: stored })
    await app.launch({ as: 'adviser' })
    await arrives(app, 'Home')
    await page.waitForFunction(() => localStorage.getItem('persist:root')?.includes('imageUrl'))
    await app.script('push/start_up', { body: { code, data: { source } }, delay })
    await app.launch()
  }

  test('opens its link on a tap', async ({ app, page }) => {
    await startAgain(app, page, ad, ad)
    await app.button('广告').click()
    await arrives(app, 'Lottery')
    expect(await events(app)).toContainEqual({ 'startPage-click': '开屏页-点击广告', 'startPage-jumpUrl': ad.jumpUrl })
  })

  test('can be skipped before the server has answered', async ({ app, page }) => {
    await startAgain(app, page, ad, ad, { delay: 3000 })
    await app.button(/^跳过 \d$/).click()
    await arrives(app, 'Home')
    expect(await events(app)).not.toContainEqual({ 'startPage-click': '开屏⻚-什么都没点' })
  })

  test('runs out by itself', async ({ app, page }) => {
    await startAgain(app, page, ad, ad)
    await arrives(app, 'Home')
    expect((await events(app)).slice(0, 7)).toEqual([
      ...[5, 4, 3, 2, 1].map((seconds) => ({ 'startPage-remainSeconds': String(seconds) })),
      { 'startPage-click': '开屏页-点击跳过按钮' },
      { 'startPage-click': '开屏⻚-什么都没点' },
    ])
  })

  test('does not delay a link after an expired session has closed it', async ({ app, page }) => {
    await startAgain(app, page, ad, ad, { code: 1000005 })
    await app.button('知道了').click()
    await arrives(app, 'Home')
    await app.openLink('tesk://Community')
    await arrives(app, 'Community')
  })

  test('counts as skipped when the new one has no picture', async ({ app, page }) => {
    await startAgain(app, page, picture, { sourceType: 1 })
    await arrives(app, 'Home')
  })
})

test('a session that the server has ended is signed out, and the app starts', async ({ app, page }) => {
  await app.refuse('push/start_up', 1000005, '你的账号已在其他设备登录')
  // Requests that are pending at that moment get the same response.
  await app.refuse('user/profile', 1000005, '你的账号已在其他设备登录')
  await app.launch({ as: 'promoter' })
  await arrives(app, 'Home')
  await app.button('知道了').click()
  await expect(app.text('你的账号已在其他设备登录')).toBeHidden()
  await expect(tabs(page)).toHaveText(['获客', '学习', '产品'])
  expect(await page.evaluate(() => sessionStorage.getItem('skey'))).toBeNull()
})

for (const [title, launch, happyLevel, labels] of [
  ['a promoter has a client tab', { as: 'promoter' }, 0, ['获客', '学习', '客户', '产品']],
  ['an account manager has none', { as: 'expert' }, 0, ['获客', '学习', '产品']],
  ['review mode hides the products on Android', { as: 'promoter' }, 10086, ['获客', '学习', '客户']],
  ['review mode hides the whole bar on iOS', { as: 'promoter', os: 'ios' }, 10086, []],
] as const) {
  test(title, async ({ app, page }) => {
    await app.answer('push/start_up', { happyLevel })
    await app.launch(launch)
    await arrives(app, 'Home')
    await expect(tabs(page)).toHaveText([...labels])
  })
}

test('a test build asks for the environment before any request, and forgets the last one’s session', async ({
  app,
  page,
}) => {
  await app.launch({ as: 'adviser', phone: { channel: 'uat', answers: { 'CUpdate.update': { code: 205 } } } })
  await app.button('test2').click()
  await expect(app.text('error:asset文件MD5校验失败')).toBeVisible()
  await app.button('关闭').click()
  expect(await app.sentTo('push/start_up')).toEqual([])
  expect(await page.evaluate(() => sessionStorage.length)).toBe(0)

  await page.evaluate(() => (window.phone.answers['CUpdate.update'] = { code: 1 }))
  await app.button('pre3').click()
  await arrives(app, 'Home')
  expect(await app.requestsTo('push/start_up')).toMatchObject([{ headers: { 'x-tesk-sid': '' } }])

  await app.launch()
  await expect(app.text('最近使用')).toBeVisible()
})
