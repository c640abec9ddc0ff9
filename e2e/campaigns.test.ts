/*
 * Drives three campaign screens as an adviser, each opened by its own deep link: the invitation
 * with its prizes, the daily draw and the yearly report. The checks pair what the screen shows
 * with what the app fixture recorded, either requests to the back end or calls of native modules.
 * Effects that follow a tap are polled, because the tap can return before they happen.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './app'

const pressInPage = (page: Page, name: string) =>
  page.locator('iframe').last().contentFrame().getByRole('button', { name, exact: true }).click()

test('an adviser recommends the app, and copies the code of a prize', async ({ app }) => {
  await app.launch({ as: 'adviser', link: 'tesk://Invite' })
  await app.button('立即推荐').click()
  await app.button('微信好友').click()
  // The inviter is fixed, while the sign may be any word characters; the closing $ refuses further
  // parameters after hideHeader.
  const webpageUrl = expect.stringMatching(/\/act\/cms\/invite\?inviter=V10001&sign=\w+&s=my&hideHeader=\d$/)
  await expect
    .poll(() => app.callsOf('WeChatAPI.shareToSession'))
    .toMatchObject([[{ title: '陈嘉树邀请你注册Varnolo，高效展业工具', webpageUrl }]])

  await app.button('我的奖品').click()
  await app.button('复制').nth(1).click()
  // Without a recorded call the defaults leave copied undefined, so the text check fails instead
  // of the destructuring. Both nth(1) mean the second prize.
  const [[copied] = []] = await app.callsOf('Clipboard.setString')
  await expect(app.text(/^充值卡密：/).nth(1)).toHaveText(`充值卡密：${copied}`)
})

test("the day's one draw wins a prize, and a second is refused", async ({ app }) => {
  await app.launch({ as: 'adviser', link: 'tesk://Lottery' })
  await expect(app.text('今日还有 1 次抽奖机会')).toBeVisible()
  await app.button('抽奖').click()
  await expect(app.text('太棒了，你获得一个8.8 元红包')).toBeVisible({ timeout: 20_000 })
  await app.button('知道了').click()
  await expect(app.text('今日还有 0 次抽奖机会')).toBeVisible()

  await app.button('抽奖').click()
  await expect(app.text('今天的抽奖机会已用完，明天再来吧')).toBeVisible()
})

test("the yearly report's page opens the card of badges, and reloads on return", async ({ app, page }) => {
  await app.launch({ os: 'ios', as: 'adviser', link: 'tesk://LcsAnnualReport' })
  await expect.poll(() => app.sentTo('act/annual_report')).toHaveLength(1)
  await pressInPage(page, '生成我的勋章卡片')
  await expect(page.locator('img[src*="keepLogin"]').last()).toBeVisible()

  await app.button('返回').last().click()
  // The return must bring the loads to two, while the report's own request stays at one.
  await expect.poll(() => app.callsOf('WebFrame.load')).toHaveLength(2)
  expect(await app.sentTo('act/annual_report')).toHaveLength(1)
})
