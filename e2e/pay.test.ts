import { expect, test } from './app'

const KIT = 'tesk://Kit?group=Payments'

test('a user who is short of coins recharges inside the sheet, pays, and finds the record', async ({ app, page }) => {
  await app.launch({ as: 'client', os: 'ios', link: KIT })
  await app.answer('order/get_pay_config', {
    payList: [{ payType: 2, payTypeName: 'Varno币支付' }],
    priceE2: 100,
    coinPriceE2: 0,
  })
  // Read when the recharge opens, and again before it.
  await app.script('coin/get_user_coin', { body: { code: 0, data: { coinAmtE2: 0 } }, times: 2 })
  await app.button('偷听').click()
  await app.button('余额不足，充值后支付').click()
  await page.getByRole('radio', { name: /^30Varno币/ }).click()
  await app.button('确认充值').click()
  await app.button('立即支付').dblclick()
  await expect(app.text('onResult: success')).toBeVisible()
  expect(await app.sentTo('quota/eavesdrop')).toEqual([{ quotaId: 2, couponId: null, payType: 2 }])

  await app.openLink('tesk://Asset')
  await app.button('交易记录').click()
  await app.text('+30.00').click()
  await expect(app.text('实付金额 (元)：')).toBeVisible()
})

test('a WeChat payment that never reports back is settled when the app returns', async ({ app, page }) => {
  await app.launch({ as: 'client', link: KIT })
  await app.button('购买课程').click()
  await page.evaluate(() => (window.phone.answers['WeChatAPI.pay'] = () => new Promise(() => {})))
  await app.button('立即支付').click()
  await expect.poll(() => app.callsOf('WeChatAPI.pay')).toHaveLength(1)

  await app.answer('pay/pay_result', { payState: 'SUCCESS' })
  await page.evaluate(() => {
    window.phone.background()
    window.phone.foreground()
  })
  await expect(app.text('onResult: success')).toBeVisible()
})

test('a withdrawal lowers the balance and appears among the records', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: 'tesk://Cash' })
  await expect(app.text('188.64')).toBeVisible()
  await app.button('提现到微信').click()
  await page.getByRole('textbox', { name: '提现金额' }).fill('33.3')
  await app.button('立即提现').click()
  await expect(app.text('提现申请已提交')).toBeVisible()
  await app.button('完成').click()

  await expect(app.text('155.34')).toBeVisible()
  await page.getByRole('tab', { name: '红包提现记录' }).click()
  await app.text('-33.30').click()
  await expect(app.text('提现流水号：')).toBeVisible()
})
