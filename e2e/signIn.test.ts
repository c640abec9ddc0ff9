import type { Page } from '@playwright/test'
import { expect, test, type App } from './app'

const guarded = 'tesk://InfoConsent?needLogin=1'

const checkbox = (page: Page) => page.getByRole('checkbox', { name: /^同意/ })
const slide = (page: Page) => page.frameLocator('iframe[title="滑动验证"]').getByText('向右滑动验证').click()
const typeCode = (page: Page, code: string) => page.getByPlaceholder('请输入验证码').fill(code)

async function askToSignIn(app: App, os: 'android' | 'ios') {
  await app.launch({ os, link: guarded })
  if (os === 'ios') await app.button('立即登录').click()
}

async function expectSignedIn(app: App) {
  await expect.poll(() => app.sentTo('risk/coupon_abuse')).toHaveLength(1)
  await expect.poll(app.route).toBe('Home')
  await app.openLink(guarded)
  await expect.poll(app.route).toBe('InfoConsent')
}

for (const os of ['android', 'ios'] as const) {
  test(`${os}: a phone number signs in with its SMS code`, async ({ app, page }) => {
    await askToSignIn(app, os)
    await page.getByPlaceholder('请输入手机号码').fill('1380001000')
    await expect(app.button('继续')).toBeDisabled()
    await page.getByPlaceholder('请输入手机号码').fill('13800010001')
    await app.button('继续').click()
    await expect(app.text('请先同意隐私协议')).toBeVisible()

    await page.getByRole('link', { name: '《Varnolo隐私政策》' }).click()
    await expect(page.frameLocator('iframe[src$="privacy?appVersion=3.0.35"]').getByText('你的权利')).toBeVisible()
    await app.pressBack()
    await checkbox(page).click()
    await app.button('继续').press('Enter')
    await app.button('继续').press('Enter')
    await slide(page)
    await expect(app.text('短信验证码已发送至 138 0001 0001')).toBeVisible()
    expect(await app.sentTo('user/login_token')).toMatchObject([{ type: 'LOGIN', mobile: '13800010001' }])

    await typeCode(page, '0000')
    await expect(page.getByPlaceholder('请输入验证码')).toHaveValue('')
    await typeCode(page, '1234')
    await expectSignedIn(app)
  })

  test(`${os}: the one-key view signs in with the phone's own number`, async ({ app, page }) => {
    await app.answer('push/start_up', { isNeed1KeyLogin: true })
    await askToSignIn(app, os)
    await checkbox(page).click()
    await expect(app.button('Apple 登录')).toBeVisible({ visible: os === 'ios' })
    await app.button('本机号码一键登录').click()
    await expectSignedIn(app)
  })
}

test('a new WeChat account binds a phone, with a new SMS for a code that has expired', async ({ app, page }) => {
  await askToSignIn(app, 'android')
  await checkbox(page).click()
  await app.button('微信登录').click()
  await expect(app.text('向阳而生')).toBeVisible()
  await app.pressBack()
  await expect(app.text('是否放弃本次登录？')).toBeVisible()
  await app.button('取消').click()

  await page.getByPlaceholder('请输入绑定的手机号码').fill('13912345678')
  await app.button('继续').click()
  await slide(page)
  await expect(app.text(/s后重新获取/)).toBeVisible()
  await app.refuse('user/bind_mobile', 9004001, '验证码已失效')
  await app.answer('user/login_token', { delay: 1 })
  await typeCode(page, '9999')
  await slide(page)
  await expect(app.button('重新获取')).toBeVisible()
  await typeCode(page, '1234')
  await expectSignedIn(app)
  expect(await app.sentTo('user/login_token')).toMatchObject([{ type: 'BIND_MOBILE' }, { type: 'BIND_MOBILE' }])
})

test('a binding that is given up leaves the user signed out', async ({ app, page }) => {
  await askToSignIn(app, 'ios')
  await checkbox(page).click()
  await app.button('Apple登录').click()
  await expect(app.text('沈知夏')).toBeVisible()
  await app.button('关闭').last().click()
  await app.button('放弃').click()
  await expect.poll(app.route).toBe('Home')

  await askToSignIn(app, 'ios')
  await expect(checkbox(page)).toBeChecked()
})

test('the open phone screen turns to a binding, which can still accept the agreement', async ({ app, page }) => {
  await app.launch({ link: 'tesk://SmsSignIn' })
  await expect(page.getByPlaceholder('请输入手机号码')).toBeVisible()
  await app.openLink('tesk://SmsSignIn?bindMobile=1')
  await page.getByPlaceholder('请输入绑定的手机号码').fill('13912345678')
  await checkbox(page).click()
  await app.button('继续').click()
  await expect(app.text('滑动获取验证码')).toBeVisible()
})

test("the cooperation agreement takes its text's height, and its text cannot reach the app", async ({ app, page }) => {
  const content = `<div style="height: 2000px" id="text"></div>
    <script>try { parent.phone.pressBack() } catch { document.getElementById('text').append('隔离') }</script>`
  await app.script('user/agreement', { body: { code: '0', agreements: { varno_cooperation: { content } } }, times: 0 })
  await app.launch({ as: 'adviser', link: 'tesk://ACNSAgreement' })
  await expect(page.frameLocator('iframe').getByText('隔离')).toBeVisible()
  await expect(page.locator('iframe')).toHaveCSS('height', '2000px')
})
