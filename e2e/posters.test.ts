import type { Page } from '@playwright/test'
import decodeQR from 'qr/decode.js'
import { expect, test } from './app'

const link = 'tesk://Kit?group=Posters'
const SCALE = 3

const posterOf = (page: Page, template: string) => page.getByAltText(`${template} 海报`, { exact: true }).first()

/** The poster's size, and the pixels of its lowest `rows`. */
async function read(page: Page, template: string, rows: number) {
  const { width, height, pixels } = await posterOf(page, template).evaluate(async ({ src }: HTMLImageElement, rows) => {
    // The page's own picture is not loaded until it is scrolled to.
    const image = Object.assign(new Image(), { src })
    await image.decode()
    const { naturalWidth: width, naturalHeight: height } = image
    const pen = new OffscreenCanvas(width, rows).getContext('2d')!
    pen.drawImage(image, 0, rows - height)
    const bytes = Array.from(pen.getImageData(0, 0, width, rows).data, (byte) => String.fromCharCode(byte))
    return { width, height, pixels: btoa(bytes.join('')) }
  }, rows * SCALE)
  const bottom = { width, height: rows * SCALE, data: Buffer.from(pixels, 'base64') }
  return { size: [width / SCALE, height / SCALE], bottom }
}

const card = '/pages/lcs/masterCard?uid=1001&shareId=20200618&INVITE'
const course = '/pages/course/index?courseId=7&type=EXCELLENT_SERIES&INVITE&s=course&s2=7'

for (const os of ['android', 'ios'] as const) {
  test(`${os}: every poster has its size, and a QR code that contains its link`, async ({ app, page, origin }) => {
    test.slow()
    await app.launch({ os, as: 'adviser', link })
    for (const [template, height, path] of [
      ['NEWSCRAD', 447, `${card}&s=news&s2=1001`],
      ['NORMAL', 435, '/act/cms/download?INVITE&s=news&s2=12'],
      ['MASTER', 501, '/act/cms/download?INVITE&s=master&s2=1001'],
      ['TOPIC', 470, '/act/cms/download?INVITE&s=topic&s2=3'],
      ['CARD', 492, `${card}&s=master&s2=1001`],
      ['INVITAIONCARD', 603, course],
      ['LESSON', 666, course],
    ] as const) {
      const { size, bottom } = await read(page, template, template === 'CARD' ? 370 : 110)
      expect(size, template).toEqual([375, height])
      expect(decodeQR(bottom).replace(/inviter=V\d+&sign=\w+/, 'INVITE'), template).toBe(origin + path)
    }
    expect((await read(page, 'GRADUATE', 1)).size).toEqual([375, 600])
    await expect(page.getByTitle('海报画布')).toHaveCount(os === 'ios' ? 1 : 0)
  })
}

test('pictures that fail or never load do not block a poster', async ({ app, page }) => {
  await page.route('**/pictures/avatar/**', (route) => route.abort())
  await page.route('**/pictures/portrait/**', () => {})
  await app.launch({ as: 'adviser', link })
  expect(decodeQR((await read(page, 'INVITAIONCARD', 110)).bottom)).toContain('courseId=7')
})
