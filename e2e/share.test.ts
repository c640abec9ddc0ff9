// Each shared picture is decoded, to check the QR code that a client would scan.
import type { Page } from '@playwright/test'
import { decodeQR } from 'qr/decode.js'
import { expect, test, type App } from './app'

/** The picture's size, and the link in the QR code of its lower right square. */
async function scan(page: Page, uri: unknown, share = 1) {
  const { size, side, pixels } = await page.evaluate(
    async ([src, share]) => {
      const picture = Object.assign(new Image(), { src })
      await picture.decode()
      const { width, height } = picture
      const side = Math.round(width * share)
      const context = new OffscreenCanvas(side, side).getContext('2d')!
      context.drawImage(picture, side - width, side - height)
      const pixels = context.getImageData(0, 0, side, side).data.join()
      return { size: { width, height }, side, pixels }
    },
    [String(uri), share] as const,
  )
  const read = () => decodeQR({ width: side, height: side, data: Uint8Array.from(pixels.split(','), Number) })
  return { ...size, read }
}

async function send(app: App, button: string, call: string) {
  await app.button(button).click()
  await expect.poll(() => app.callsOf(call)).toHaveLength(1)
  return (await app.callsOf(call))[0]?.[0]
}

for (const os of ['android', 'ios'] as const) {
  test(`${os}: a poster goes out with the adviser's card, or without it`, async ({ app, page }) => {
    await app.launch({ os, as: 'adviser', link: 'tesk://Poster' })
    await app.button('海报').first().click()

    const withCard = await scan(page, await send(app, '保存', 'Photos.save'), 0.25)
    expect(withCard.read()).toMatch(
      /\/pages\/lcs\/masterCard\?shareId=(\d+)&lcsShareId=\1&userType=lcs&eid=.+&eidSign=.+&from=poster$/,
    )
    await expect.poll(() => app.sentTo('ifa/poster_loc_save')).toEqual([{ lcsId: expect.any(String), posterId: 101 }])

    await app.button('已展示名片').click()
    await expect(app.button('已隐藏名片')).toBeVisible()
    const message = await send(app, '朋友圈', 'WeChatAPI.shareToTimeline')
    const { width, height } = await scan(page, Object(message).imageUrl, 0.25)
    expect(height / width).toBeCloseTo(655 / 560)
  })
}

test('a profile that fails to load can be retried, and a card needs no code', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: 'tesk://Poster' })
  await expect(app.button('海报').first()).toBeVisible()
  await app.script('master/detail', { status: 502 })
  await app.script('ifa/get_card_share_id_by_uid', { status: 502, times: 0 })
  await app.button('海报').first().click()
  await app.button('重试').click()
  await send(app, '微信', 'WeChatAPI.shareToSession')
  await expect(page.getByRole('img', { name: '二维码' })).toHaveCount(0)
})

test('face to face, the sheet stays and the name switch counts for the card and the code', async ({ app, page }) => {
  const code = page.getByRole('img', { name: '二维码' }).last()
  const readCode = async () =>
    (await scan(page, `data:image/png;base64,${(await code.screenshot()).toString('base64')}`)).read()

  await app.launch({ as: 'adviser', link: 'tesk://Kit?group=Sharing' })
  await app.button('当面邀请').click()
  expect(await send(app, '微信好友', 'WeChatAPI.shareToSession')).toMatchObject({
    title: '陈嘉树邀请您读一篇好文章',
    webpageUrl: expect.stringMatching(/articleId=12&hideHeader=0$/),
  })

  await app.button('当面扫码').click()
  await page.getByRole('switch').click()
  await expect(async () => expect(await readCode()).toMatch(/articleId=12&hideHeader=1$/)).toPass()
  await page.getByRole('button', { name: '朋友圈' }).last().click()
  expect(await app.callsOf('WeChatAPI.shareToTimeline')).toMatchObject([[{ title: '邀请您读一篇好文章' }]])

  await app.pressBack()
  await expect(app.text('选择邀请方式')).toHaveCount(0)
  await expect(app.button('当面邀请')).toBeVisible()
})
