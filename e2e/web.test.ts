import type { Page } from '@playwright/test'
import { expect, test, type App } from './app'

const webLink = (uri: string) => `tesk://WebView?source[uri]=${encodeURIComponent(uri)}`

/** The same server under another name is another origin. */
const foreign = (origin: string) => origin.replace('localhost', '127.0.0.1')

/** The page of the topmost screen. */
function shown(page: Page) {
  const frame = page.locator('iframe').last().contentFrame()
  return {
    body: frame.locator('body'),
    log: frame.getByRole('log'),
    press: (label: string) =>
      frame
        .getByRole('button', { name: new RegExp(`^${label}`) })
        .first()
        .click(),
  }
}

const callApp = (page: Page, handlerName: string, data: object) =>
  shown(page).body.evaluate((_, text) => parent.postMessage(text, '*'), JSON.stringify({ handlerName, data }))

/** Until the sheet has slid away, it would take a press that is meant for the page. */
async function shareTo(app: App, channel: string) {
  await app.button(channel).click()
  await expect(app.button(channel)).toHaveCount(0)
}

test.describe('a page of our own', () => {
  test.beforeEach(async ({ app, page, origin }) => {
    await app.launch({ as: 'adviser', link: webLink(`${origin}/pages/bridge`) })
    await shown(page).press('会话密钥')
    await expect(shown(page).log).toContainText('"skey":"preview-adviser"')
  })

  test('exchanges messages with the app in both directions', async ({ app, page }) => {
    const { press, log } = shown(page)
    await press('标题和颜色')
    await expect(app.text('早安，理财师')).toBeVisible()
    await press('右侧图标')
    await app.button('分享').click()
    await expect(log).toContainText('App → rightPressed')
    await press('对话框')
    await app.button('确定').click()
    await expect(log).toContainText('App → confirmed')
    await press('分享面板')
    await shareTo(app, '朋友圈')
    await expect(log).toContainText('App → shared')
    await press('复制文字')
    await press('读取剪贴板')
    await expect(log).toContainText('"content":"Varnolo"')
    await press('退出登录')
    await expect.poll(() => app.sentTo('user/logout')).toHaveLength(1)
    await press('登录')
    await expect.poll(app.route).toBe('SmsSignIn')
  })

  test('opens a further page once, over itself', async ({ app, page, origin }) => {
    await shown(page).body.evaluate((_, url) => {
      const text = JSON.stringify({ handlerName: 'openWindow', data: { url, title: '活动详情' } })
      for (const press of [text, text]) parent.postMessage(press, '*')
    }, `${origin}/act/cms/2`)
    await expect(shown(page).body).toContainText('活动介绍')
    await expect(app.text('活动详情')).toBeVisible()
    await app.pressBack()
    await expect(page.locator('iframe')).toHaveCount(1)
    await expect(shown(page).log).toContainText('"skey"')
  })

  test('a frame inside it gets no answers, and cannot navigate', async ({ app, page, origin }) => {
    const { body, press, log } = shown(page)
    for (const host of [origin, foreign(origin)]) {
      await body.evaluate(
        (body, src) =>
          new Promise((onload) => body.append(Object.assign(document.createElement('iframe'), { src, onload }))),
        `${host}/pages/nested`,
      )
      const nested = body.locator('iframe').last().contentFrame().locator('body')
      await nested.evaluate((body) => {
        addEventListener('message', ({ data }) => (body.dataset.heard = data))
        for (const handlerName of ['getSkey', 'tips']) {
          top?.postMessage(JSON.stringify({ handlerName, data: { content: '嵌套' }, callbackId: 'nested' }), '*')
        }
      })
      // The answer to a later call shows that the app has seen the earlier ones.
      await log.evaluate((log) => log.replaceChildren())
      await press('开启回弹')
      await expect(log).toContainText('viewBounce')
      await expect(nested).not.toHaveAttribute('data-heard')
      await expect(app.text('嵌套')).toHaveCount(0)
    }
  })

  test('once it has gone on to a foreign origin, it no longer gets the session key', async ({ page, origin }) => {
    const { body, press, log } = shown(page)
    await body.evaluate((_, url) => location.assign(url), `${foreign(origin)}/pages/bridge`)
    await expect(log).not.toContainText('getSkey')
    await press('会话密钥')
    await expect(log).toContainText('getSkey {"retCode":"0","retMsg":"","retData":{}}')
  })

  test('cannot navigate the app away', async ({ app, page, origin }) => {
    const { body, press, log } = shown(page)
    const address = page.url()
    await body.evaluate((body, away) => {
      for (const [href, target] of [
        [away, '_top'],
        [away, '_parent'],
        ['tesk://Setting', ''],
      ]) {
        body.appendChild(Object.assign(document.createElement('a'), { href, target })).click()
      }
      body.appendChild(Object.assign(document.createElement('form'), { action: away, target: '_top' })).submit()
      for (const leave of [() => top?.location.assign(away), () => open(away, '_top'), () => history.back()]) {
        try {
          leave()
        } catch {}
      }
    }, `${origin}/pages/away`)
    await press('回到首页')
    await expect(log).toContainText('popToRootView {"retCode":"1"')
    expect([page.url(), await app.route()]).toEqual([address, 'WebView'])
  })

  test('its overlays close with its screen, and do not block going back', async ({ app, page, origin }) => {
    const spinner = page.getByRole('progressbar', { name: '加载中' })
    await callApp(page, 'loading', { show: true })
    await callApp(page, 'loading', { show: true })
    await expect(spinner).toHaveCount(1)
    await page.getByLabel('返回').click()
    await expect(page.locator('iframe')).toHaveCount(0)
    await expect(spinner).toHaveCount(0)

    await app.openLink(webLink(`${origin}/pages/bridge`))
    await shown(page).press('说明')
    await callApp(page, 'loading', { show: true })
    await expect(page.getByRole('dialog')).toBeVisible()
    await expect(spinner).toHaveCount(1)
    await app.openLink('tesk://Main')
    await expect(page.getByRole('dialog').or(spinner)).toHaveCount(0)
  })
})

test('a campaign page shares itself, and closes only its own screen', async ({ app, page, origin }) => {
  await app.launch({ as: 'adviser', link: 'tesk://Setting' })
  await expect.poll(app.route).toBe('Setting')
  await app.openLink(`tesk://ActSub?href=${origin}/act/cms/3`)
  await shown(page).press('分享给好友')
  await shareTo(app, '微信好友')
  await expect
    .poll(() => app.callsOf('WeChatAPI.shareToSession'))
    .toMatchObject([[{ type: 'news', webpageUrl: expect.stringContaining(`${origin}/act/cms/3?s=share&`) }]])
  await shown(page).body.evaluate(() => [1, 2].forEach(() => parent.postMessage('{"type":"back"}', '*')))
  await expect(page.locator('iframe')).toHaveCount(0)
  expect(await app.route()).toBe('Setting')
})

test('the invitation campaign shares the user’s code, never the session, and opens the app’s screens', async ({
  app,
  page,
}) => {
  await app.launch({ os: 'ios', as: 'adviser', link: 'tesk://Act625' })
  await expect(page.locator('iframe')).toHaveAttribute('src', /act625\?clientId=1&sid=preview-adviser&udid=preview-ios/)
  await shown(page).press('去邀请')
  await shareTo(app, '微信好友')
  const webpageUrl = expect.stringMatching(/landing\?inviter=\w+&sign=[\w-]+&s=act625&s2=LEVEL_ONE&hideHeader=\d$/)
  await expect
    .poll(() => app.callsOf('WeChatAPI.shareToSession'))
    .toMatchObject([[{ title: expect.stringMatching(/.邀请你一起抢百万$/), webpageUrl }]])

  await shown(page).press('去提问')
  await expect.poll(app.route).toBe('QuickQuestion')
  const events = await app.callsOf('UMAnalyticsModule.onEventWithMap')
  expect(events.filter(([id]) => id === 'Active625')).toEqual([
    ['Active625', { ShareBtn: 'shareBtn-LEVEL_ONE' }],
    ['Active625', { goAppPage: 'goAppPage-LEVEL_FOUR' }],
  ])
  await app.pressBack()
  await expect.poll(app.route).toBe('Home')
})

test('a campaign page that has gone on to a foreign origin can only share and go back', async ({
  app,
  page,
  origin,
}) => {
  await app.launch({ as: 'adviser', link: 'tesk://Act625' })
  await shown(page).press('为我加油')
  await shown(page).body.evaluate((_, url) => location.assign(url), `${foreign(origin)}/act/cms/act625`)
  await expect.poll(() => page.frames().at(-1)?.url()).toContain(foreign(origin))

  for (const label of ['切换账号', '更多说明', '去学习', '去邀请']) await shown(page).press(label)
  await shareTo(app, '微信好友')
  expect(await app.route()).toBe('Act625')
  await shown(page).press('返回')
  await expect.poll(app.route).toBe('Home')
  expect(await app.sentTo('user/logout')).toEqual([])
})
