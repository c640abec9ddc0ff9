/*
 * Follows an adviser through leads, visitors and shared activities, and a user through signing up
 * as a promoter. The list tests scroll away from the first visitor and then change the order or
 * receive a push, to see that the list starts again from its top. Where the order of requests
 * matters, the recorded bodies are compared as a list.
 */
import { expect, test } from './app'
import { scrollTo } from './gestures'

test('an adviser reads the leads, and follows a share to one visitor and their footprints', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: 'tesk://ShareTracker' })
  await app.text('未读线索').click()
  await expect(app.text('新获得了以下访客的手机线索')).toBeVisible()
  await app.pressBack()
  await expect(app.text('近七日')).toBeVisible()
  // The leads count as read once opened, so their row must be gone after the return.
  await expect(app.text('未读线索')).toHaveCount(0)

  await app.text('陈嘉树的名片').click()
  await app.button('排序：最近访问').click()
  await page.getByRole('menuitem', { name: '转发次数' }).click()
  // The first request comes from opening the page in its default order, the second from the menu.
  // Their sequence is part of the check.
  await expect
    .poll(() => app.sentTo('ifa/share_detail'))
    .toMatchObject([{ sort: 'VIEW_TIME' }, { sort: 'FORWARD_TIMES' }])

  await app.text('孙志远').click()
  await app.text('#名片 陈嘉树的名片').click()
  await app.button(/^来源 文章/).click()
  await expect.poll(app.route).toBe('ArticleDetail')
})

test('the visitors in another order are shown from the first one', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: 'tesk://VisitorsList' })
  // The wheel scrolls whatever lies under the pointer, so the pointer has to be over the list
  // first.
  await app.text('苏雨桐').hover()
  // Not far enough for the next page: the new rows are as many as the old ones.
  await page.mouse.wheel(0, 600)
  // Proves that the list has really moved; otherwise the last check could pass without any reset.
  await expect(app.text('苏雨桐')).not.toBeInViewport()
  await app.button('排序：浏览次数').click()
  await page.getByRole('menuitem', { name: '最近访问' }).click()
  await expect(app.text('苏雨桐')).toBeInViewport()
})

test('a push that leads to the open list of visitors shows it from the first one', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: 'tesk://VisitorsList' })
  await expect(app.text('苏雨桐')).toBeInViewport()
  await scrollTo(page, app.text('没有更多了'))
  // The push names the screen that is already open, with another parameter. Scrolling to the end
  // beforehand gives it a position to undo.
  await page.evaluate(() => window.phone.push({ routeKey: 'tesk://VisitorsList?timedId=9' }))
  await expect(app.text('苏雨桐')).toBeInViewport()
})

test('an activity goes to the timeline as its captured poster', async ({ app }) => {
  await app.launch({ as: 'adviser', link: 'tesk://ReceiveVisitors' })
  await app.button('分享').first().click()
  await app.button('朋友圈').click()

  // The timeline gets a picture as a data URI, not a web page card with a link.
  const poster = { type: 'image', title: '家庭财务健康体检，快来试试', imageUrl: expect.stringMatching(/^data:image/) }
  await expect.poll(() => app.callsOf('WeChatAPI.shareToTimeline')).toMatchObject([[poster]])
})

test('a user signs up as a promoter, and then has the client tab', async ({ app, page }) => {
  await app.launch({ as: 'staff', link: 'tesk://ACNScreen' })
  await page.getByRole('checkbox').click()
  // Ticking the box already sends the consent, before the signing starts. Other agreements may be
  // among the requests, hence the search for one entry.
  await expect.poll(() => app.sentTo('user/agreement')).toContainEqual({ agreementKeys: ['varno_cooperation'] })
  await app.button('立即签约').click()

  await page.getByPlaceholder('请输入姓名').fill('何立群')
  await page.getByPlaceholder('请输入身份证').fill('31010419900101123X')
  await app.button('确定').click()
  await app.button('开始人脸核验').click()
  await app.button('完成核验').click()

  await page.getByRole('radio', { name: /保险/ }).click()
  await app.button('继续').click()
  await expect(app.text('Varnolo推广官服务协议')).toBeVisible()
  await page.getByRole('checkbox').click()
  await app.button('确定签约').click()

  await expect(app.text('保险专家')).toBeVisible({ timeout: 20_000 })
  // The role follows from the insurance option chosen above, and it must be submitted exactly
  // once.
  expect(await app.sentTo('user/rm_sign/submit_silent_sign')).toEqual([{ arRole: 'AR_INSURANCE' }])
  await app.button('完成').click()
  await expect(page.getByRole('tab', { name: '客户' })).toBeVisible()
})
