import { expect, test } from './app'

for (const os of ['android', 'ios'] as const) {
  test(`${os}: the first start asks the back end and shows the tabs`, async ({ app, page }) => {
    await app.launch({ os })
    await expect(page.getByRole('tab')).toHaveText(['获客', '学习', '产品'])
    expect(await app.route()).toBe('Home')
    expect(await app.sentTo('push/start_up')).toEqual([
      { deviceDesc: expect.stringMatching(/^MODEL:.+,MANUFACTURER:.+/) },
    ])
    await expect.poll(() => app.sentTo('device/bind_device')).toMatchObject([{ deviceToken: 'preview-push-token' }])
  })
}
