import { expect, test } from './app'
import { recordAnswer } from './steps'

const QUESTION = '每月结余五千元，应该先还房贷还是先定投？'

test('a client asks and pays, the expert answers by voice, and a third person pays to listen', async ({
  app,
  page,
}) => {
  test.slow()
  await app.launch({ as: 'client', link: 'tesk://QaOnlineList?uid=10003&qaStatus=OPEN_QA&subQaStatus=OPEN_SUB_QA' })
  await app.button('9.9Varno币提问').click()
  await page.getByPlaceholder('请输入你的问题内容').fill(`  ${QUESTION}\n`)
  await app.button('提问').click()
  await app.button('立即支付').click()
  await expect(app.text('已向金牌理财师提问')).toBeVisible()
  expect(await app.sentTo('quota/ask')).toMatchObject([
    { masterId: '10003', title: QUESTION, channel: 0, categoryIds: [0] },
  ])
  await app.button('完成').click()
  await expect(page.getByRole('tab', { name: /^已解答/ })).toBeVisible()
  await app.pressBack()
  await expect.poll(app.route).toBe('QaOnlineList')

  await app.launch({ as: 'expert', os: 'ios', link: 'tesk://MasterTodoList' })
  await expect(app.text(QUESTION)).toBeVisible()
  await recordAnswer(app, page)
  await expect(app.button('提交')).toBeDisabled()
  await page.getByRole('radio', { name: '其他分类' }).click()
  await app.button('提交').click()
  await expect(app.text(QUESTION)).toHaveCount(0)
  expect(await app.sentTo('quota/quota_update')).toMatchObject([{ radio: 'upload-0', categoryId: 0 }])

  const heard = () => page.waitForResponse(/\/uploads\/0\//)
  await app.launch({ as: 'client', link: 'tesk://MyQuestionsList' })
  await app.button('去听解答').first().click()
  await Promise.all([heard(), app.button('播放').click()])

  await app.launch({ as: 'staff', link: 'tesk://QaRegion' })
  await app
    .button(/^用优惠券偷听/)
    .first()
    .click()
  await app.button('立即支付').click()
  await expect.poll(app.route).toBe('QaDetail')
  await expect(app.button('播放')).toBeVisible()
  expect(await app.callsOf('RNAliyunPlayer.prepare')).toEqual([])
  await Promise.all([heard(), app.button('播放').click()])
})

test('a consultation is booked, called, finished and evaluated, and another is cancelled', async ({ app, page }) => {
  test.slow()
  await app.launch({ as: 'client', os: 'ios', link: 'tesk://ConsultationDetail?consultId=1' })
  await app.button('开始预约').click()
  await page.getByPlaceholder('你的个人情况').fill('三口之家，想梳理一下保障，晚上八点后方便通话。')
  await app.button('立即支付').click()
  await page.getByRole('dialog').getByRole('button', { name: '立即支付' }).click()
  await expect.poll(app.route).toBe('ConsultResult')

  await app.launch({ as: 'expert', link: 'tesk://MasterServeDetail?orderId=P8300001' })
  await app.button('呼叫买家').click()
  await app.button('拨打中间号').click()
  await expect.poll(() => app.callsOf('Linking.openURL')).toEqual([['tel:17000000000']])
  await app.button('我已完成服务').click()
  await app.button('确认完成').click()
  await expect.poll(app.route).toBe('Home')

  await app.openLink('tesk://MasterServeDetail?orderId=C8200044')
  await app.button('更多').click()
  await app.button('取消服务').click()
  await page.getByRole('radio', { name: '其他原因' }).click()
  await page.getByPlaceholder('买家会收到').fill('临时出差')
  await app.button('提交').click()
  await app.button('确认提交').click()
  await expect
    .poll(() => app.sentTo('order/master_cancel_serve'))
    .toEqual([{ orderId: 'C8200044', serveCancelType: 3, serveCancelReason: '临时出差' }])

  await app.launch({ as: 'client', link: 'tesk://Consultation' })
  await app
    .button(/家庭财务全面体检/)
    .first()
    .click()
  await app.button('确认并评价服务').click()
  await page.getByRole('radio', { name: '5星' }).click()
  await page.getByRole('checkbox', { name: '非常专业' }).click()
  await page.getByRole('checkbox', { name: '耐心细致' }).click()
  await page.getByRole('radio', { name: '4星' }).click()
  await page.getByPlaceholder('简单说几句吧').fill('很有帮助\n谢谢')
  await app.button('提交').click()
  await expect(app.text('我的评价')).toBeVisible()
  expect(await app.sentTo('consult/comment')).toEqual([
    { orderId: 'P8300001', score: 4, tags: '耐心细致', content: '很有帮助 谢谢' },
  ])
  await app.pressBack()
  await expect(app.button(/家庭财务全面体检/).first()).toHaveAccessibleName(/确认评价 \d/)
})

test('the search field makes room for the back button that it passes', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: 'tesk://QaRegion' })
  const field = app.button('搜一搜感兴趣的问答')
  await field.hover()
  await page.mouse.wheel(0, 75)
  const back = (await app.button('返回').boundingBox())!
  await expect.poll(async () => (await field.boundingBox())?.x).toBeGreaterThan(back.x + back.width)
})
