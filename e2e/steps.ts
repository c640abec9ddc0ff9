// Steps that the tests of several areas take.
import type { Page } from '@playwright/test'
import type { Banner } from '@/api/answers/home'
import { expect, type App } from './app'

export const openDrawer = (app: App) => app.button('个人中心').filter({ visible: true }).first().click()

/** Taps the back end's banner for that route. The others are left out, so that the carousel does not turn meanwhile. */
export async function openByDrawerBanner(app: App, page: Page, route: string) {
  await page.route('**/act/app_banner_list*', async (request) => {
    const json = await (await request.fetch()).json()
    json.data.list = json.data.list.filter(({ jumpUrl }: Banner) => jumpUrl === `tesk://${route}`)
    await request.fulfill({ json })
  })
  await openDrawer(app)
  await app.button('活动 1').first().click()
  await expect.poll(app.route).toBe(route)
  await page.unrouteAll({ behavior: 'wait' })
}

/** Taps the header's arrow, and waits for the screen beneath. */
export async function goBackTo(app: App, route: string) {
  await app.button('返回').last().click()
  await expect.poll(app.route).toBe(route)
}

/** Chooses the channel in the open share sheet, and gives the card that WeChat gets. */
export async function sendToWeChatFriend(app: App) {
  await app.button('微信好友').click()
  await expect.poll(() => app.callsOf('WeChatAPI.shareToSession')).toHaveLength(1)
  const [call] = await app.callsOf('WeChatAPI.shareToSession')
  return call?.[0] as { title: string; webpageUrl: string }
}

export async function commentOnLesson(app: App, page: Page, text: string) {
  await app.button('说说我的感受').click()
  await page.getByRole('textbox').fill(text)
  await app.button('发布').click()
  await expect(page.getByRole('textbox')).toHaveCount(0)
}

/** On the expert's to-do list: records an answer to the first question, and goes on to the choice of its category. */
export async function recordAnswer(app: App, page: Page) {
  await app.button('立即解答').first().click()
  await app.button('开启录音').click()
  await expect(page.getByRole('timer')).not.toHaveText('00:00')
  await app.button('结束录音').click()
  await app.button('下一步').click()
}
