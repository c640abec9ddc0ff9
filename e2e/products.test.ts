import type { Page } from '@playwright/test'
import { expect, test, type App } from './app'

const shownPage = (page: Page) => page.locator('iframe[title="网页"]').filter({ visible: true }).last().contentFrame()

async function shareWithFriend(app: App) {
  await app.button('分享').last().click()
  await app.button('微信好友').click()
  await expect.poll(() => app.callsOf('WeChatAPI.shareToSession')).toHaveLength(1)
  return Object((await app.callsOf('WeChatAPI.shareToSession'))[0]?.[0])
}

test('an adviser compares insurance, edits the table and saves it for a client', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: 'tesk://CriticalIllnessInsureDetail?insureId=201' })
  await expect(app.text('港泰人寿')).toBeVisible()
  await app.button('对比').click()
  await app.button('添加产品').click()
  await app
    .button(/维港保险/)
    .first()
    .click()
  await app.button('开始对比').click()
  await expect(app.text('总退保价值(美元)').last()).toBeVisible()

  // The fifth insurer's product is in Hong Kong dollars.
  await app.button('添加保险').click()
  await app
    .button(/南洋永信/)
    .first()
    .click()
  await expect(app.text('总退保价值').last()).toBeVisible()

  // The two halves of a row stay level, also far down the table.
  const topOf = async (text: string | RegExp) => (await app.text(text).last().boundingBox())?.y ?? NaN
  await expect.poll(async () => Math.abs((await topOf('50年')) - (await topOf(/^\d+港币$/)))).toBeLessThan(2)

  await page.getByRole('switch', { name: '编辑模式' }).click()
  await app.button('不再提示').click()
  await app.button('隐藏保险公司').click()
  await expect(app.button('保存图片到相册')).toBeDisabled()
  await page.getByRole('switch', { name: '编辑模式' }).click()
  await expect(app.text('保险公司')).toHaveCount(0)
  await app.button('保存图片到相册').click()
  await expect(app.text('已保存到系统相册')).toBeVisible()

  await app.pressBack()
  await expect(app.button(/^删除/)).toHaveCount(3)
  expect(await app.sentTo('insure/compare_report')).toMatchObject([
    {},
    { recordId: 3, insureIdList: ['201', 202, 205] },
  ])
})

test("a promoter opens an insurer's page without its purchase button, and shares a plan", async ({ app, page }) => {
  await app.launch({ as: 'promoter', link: 'tesk://DomesticInsureList' })
  await app.button(/元起/).first().click()
  await expect(shownPage(page).getByText('保障计划')).toBeVisible()
  await expect(shownPage(page).getByText('立即投保')).toBeHidden()

  await app.button('计划书').click()
  await shownPage(page).getByRole('button', { name: '生成计划书' }).click()
  await expect(shownPage(page).getByText('方案详情')).toBeVisible()
  expect((await shareWithFriend(app)).webpageUrl).toContain('/pages/insure/planResult?age=30&insureId=1101')
  expect(await app.sentTo('insure/intention_report')).toEqual([
    { operateType: 'PLAN', companyId: 11, insureId: 1101, agencyCompany: 'SK' },
  ])
})

test('a fund from the ranking is shared without the session key', async ({ app, page }) => {
  await app.launch({ as: 'expert', link: 'tesk://Product' })
  await app.button(/^公募基金/).click()
  await shownPage(page).getByText('青禾稳健债券A').click()
  await expect(app.button('诊断')).toBeVisible()

  const { title, webpageUrl } = await shareWithFriend(app)
  expect(title).toBe('青禾稳健债券A(005838)')
  expect(webpageUrl).toContain('fundId%3D005838')
  expect(webpageUrl).not.toContain('preview-expert')
})

test("a property's header turns white with its name once the page has scrolled", async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: 'tesk://OverseasPropertyList' })
  await app.button(/曼谷·河畔名邸/).click()
  await expect(app.button('分享')).toHaveCount(2)
  await shownPage(page).getByText('风险提示').scrollIntoViewIfNeeded()
  await expect(page.getByRole('heading', { name: '曼谷·河畔名邸' })).toBeVisible()

  expect((await shareWithFriend(app)).webpageUrl).toMatch(/detail\?estateId=1&userType=lcs&s=ESTATE&s2=1&.*shareId=/)
})
