/*
 * Follows a user through the personal screens: messages, notification switches, and a change of
 * person on the same phone. The last test is the longest: it visits each screen in
 * `personalScreens` as the promoter, signs out, cuts off the data, signs in as someone else and
 * visits the same screens again. What shows then can only come from what the app kept.
 */
import type { Page } from '@playwright/test'
import { expect, test, type App } from './app'
import { openByDrawerBanner, openDrawer } from './steps'

test('a drawer banner leads to the messages, where a comment is answered', async ({ app, page }) => {
  await app.launch({ as: 'adviser' })
  await openByDrawerBanner(app, page, 'MessageCenter')

  // The message brings a script that writes its own origin. The text `origin: null` shows that the
  // script runs, but in a frame with an opaque origin, apart from the app's page and storage.
  const content = `<p>今晚升级</p><script>document.write('origin: ' + origin)</script>`
  await app.answer('message/detail', { detail: { title: '系统维护通知', content } })
  await app.text('系统维护通知').first().click()
  await expect(page.frameLocator('iframe[srcdoc*="今晚升级"]').getByText('origin: null')).toBeVisible()
  await app.pressBack()

  const unreadDots = page.getByRole('img', { name: '未读' })
  await expect(unreadDots).toHaveCount(1)
  await page.getByRole('tab', { name: '评论与赞' }).click()
  // Opening the tab is enough to clear the dot; no comment has to be opened first.
  await expect(unreadDots).toHaveCount(0)
  await app.button('回复').first().click()
  await page.getByRole('dialog').getByRole('textbox').fill('谢谢支持')
  await app.button('发布').click()
  await expect(app.text('回复成功')).toBeVisible()
  expect(await app.sentTo('comment/comment_add')).toMatchObject([{ commentType: 'ARTICLE', content: '谢谢支持' }])
})

test('on iOS the switches are locked until the user has allowed notifications', async ({ app, page }) => {
  const phone = { answers: { 'Push.allowsAlerts': false } }
  await app.launch({ os: 'ios', as: 'adviser', link: 'tesk://MessageSetting', phone })
  const morningPaper = page.getByRole('switch', { name: '早报通知' })
  await expect(morningPaper).toBeDisabled()

  // The permission changes while the app is in the background, as in the system settings. The
  // switch must unlock on the return, without a new start of the app.
  await page.evaluate(() => {
    window.phone.background()
    window.phone.answers['Push.allowsAlerts'] = true
    window.phone.foreground()
  })
  await expect(morningPaper).toBeChecked()
  await morningPaper.click()
  // The switch was on, so one click sends false. The exact list shows that unlocking it sent
  // nothing by itself.
  await expect.poll(() => app.sentTo('message/upt_user_cfg')).toEqual([{ configType: 'MORNING_PAPER', isOpen: false }])
})

/** Each screen with a text that only the sample promoter's own data puts there. */
const personalScreens = [
  ['Client', '绑定客户(45)'],
  ['VisitorsList', '浏览 21 次'],
  ['Cash', '188.64'],
  ['Consultation', '家庭财务全面体检'],
  ['DomesticInsureManage', '小青松重疾险'],
  ['MyCommunity', '我的第一篇帖子'],
  ['ShopDetail', '林晓岚的产品店铺'],
  ['MyCourse', '上次学到'],
  ['MessageCenter', '系统维护通知'],
] as const

/**
 * Expects the sign-in form to be open already. The steps keep the order of the form: the agreement
 * is ticked before going on, and the sliding check comes before the code.
 */
async function signIn(app: App, page: Page, mobile: string) {
  await page.getByPlaceholder('请输入手机号码').fill(mobile)
  await page.getByRole('checkbox', { name: /^同意/ }).click()
  await app.button('继续').click()
  await page.frameLocator('iframe[title="滑动验证"]').getByText('向右滑动验证').click()
  await page.getByPlaceholder('请输入验证码').fill('1234')
  await expect.poll(app.route).toBe('Home')
}

test('after a sign-out, the next person sees nothing of the first', async ({ app, page }) => {
  // Triples the time limit, as the test opens the whole list of screens twice.
  test.slow()
  // This reply supplies the text that `personalScreens` expects on MyCommunity.
  await app.answer('comment/my_community_list', { list: [{ communityId: 1, content: '我的第一篇帖子' }] })
  await app.launch({ as: 'promoter' })
  await expect.poll(app.route).toBe('Home')
  // The first round gives each screen the chance to store the promoter's data, and proves that
  // each text can be found at all. Without it, the absence tested later would mean little.
  for (const [route, text] of personalScreens) {
    await app.openLink(`tesk://${route}`)
    await expect(page.getByText(text).first()).toBeAttached()
  }
  await app.openLink('tesk://Home')
  await openDrawer(app)
  await expect(app.text('已认证')).toBeVisible()
  await app.button('设置').click()
  await app.button('退出当前账号').click()
  await app.button('确定').click()

  // From here on only the sign-in is answered, so any data on show is left over from the first person.
  await page.route(/\/(api|brio)\/(?!user\/login)/, (request) => request.abort())
  await expect.poll(app.route).toBe('Home')
  await openDrawer(app)
  await app.button('登录').click()
  await signIn(app, page, '13800010001')

  await openDrawer(app)
  await expect(app.text('陈嘉树')).toBeVisible()
  await expect(page.getByText(/林晓岚|^推广官$|^已认证$|协作专家|188\.64/)).toHaveCount(0)
  for (const [route, text] of personalScreens) {
    await app.openLink(`tesk://${route}`)
    await expect.poll(app.route).toBe(route)
    // The failed load must have shown itself before the text is looked for, since a screen not yet
    // drawn would pass too. Screens opened earlier may keep their own retry button, hence the last
    // visible one.
    await expect(app.button('重试').filter({ visible: true }).last()).toBeVisible()
    await expect(page.getByText(text)).toHaveCount(0)
  }
})
