/*
 * Covers the adviser's card from editing to sharing, the certification that staff decide on, and
 * the directory of advisers and institutions. Pictures come from putInAlbum, which sets the answer
 * of the picker before the tap that opens it. Requests are compared as whole lists, so a request
 * too many fails a test just as a missing one does.
 */
import type { Page } from '@playwright/test'
import { encodeQR } from 'qr'
import { expect, test } from './app'

/** The album's next answer: a picture of a QR code with that text. */
async function putInAlbum(page: Page, text: string) {
  const base64 = Buffer.from(encodeQR(text, 'gif', { scale: 8 })).toString('base64')
  const picture = { uri: `data:image/gif;base64,${base64}`, width: 400, height: 400, mimeType: 'image/gif', base64 }
  // The answer is a list because one pick can return several pictures. It must be set before the
  // picker opens, and void keeps the picture from being sent back out of the page.
  await page.evaluate((picture) => void (window.phone.answers['Photos.pick'] = [picture]), picture)
}

test('an adviser restyles and edits the card, and shares it', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: 'tesk://MasterIndex?uid=10001' })
  await app.button('名片样式').click()
  await page.getByRole('radio', { name: '照片样式' }).click()
  await app.button('保存').click()

  await app.button('编辑名片').click()
  await expect(app.button(/名片样式\s*照片样式/)).toBeVisible()
  await app.button(/^职位/).click()
  // The spaces around the job title are typed on purpose: the request checked below must carry it
  // without them.
  await page.getByPlaceholder('请输入职位').fill(' 首席顾问 ')
  await app.button('保存').click()
  await expect(app.button(/^职位\s*首席顾问/)).toBeVisible()

  // The expected host appears here only in the path, so a check that merely searched the text for
  // it would accept this code.
  await putInAlbum(page, 'https://evil.example/u.wechat.com')
  await app.button(/^微信二维码/).click()
  await expect(app.text('请上传正确的微信二维码图片')).toBeVisible()
  await putInAlbum(page, 'https://u.wechat.com/EA1b2c')
  await app.button(/^微信二维码/).click()
  await expect(app.text('上传成功')).toBeVisible()
  // Three edits in the order they were made. The refused QR code must have sent nothing, or the
  // list would have four entries.
  expect(await app.sentTo('master/card_edit')).toMatchObject([
    { cardInfo: { cardShareType: 'PICTURE_LAYOUT' } },
    { cardInfo: { job: '首席顾问' } },
    { cardInfo: { qrCode: 'https://u.wechat.com/EA1b2c' } },
  ])

  await app.pressBack()
  await app.button('分享名片').click()
  await app.button('微信好友').click()
  const webpageUrl = expect.stringMatching(/masterCard\?s=masterIndex&s2=10001&inviter=V10001&.*userType=lcs&.*isAr=0/)
  await expect
    .poll(() => app.callsOf('WeChatAPI.shareToSession'))
    .toMatchObject([[{ title: '我是陈嘉树，期待为您服务', webpageUrl }]])
})

test('the introduction keeps its text and picture after a refusal, and closes once saved', async ({ app, page }) => {
  await app.launch({ os: 'ios', as: 'adviser', link: 'tesk://CardEdit' })
  // A locator is looked up anew at each use, so it can be defined before the editor is open and
  // still serve when it is opened again.
  const text = page.frameLocator('iframe[title="编辑器"]').locator('#zss_editor_content')
  await app.button('编辑个人简介').click()
  await text.click()
  await expect(app.button('插入图片')).toBeVisible()
  // Nothing was changed, so going back leaves without a question; the next step needs the card's
  // button at once. After the edits below, the same key must ask first.
  await app.pressBack()

  await app.button('编辑个人简介').click()
  await text.fill('新的简介')
  await putInAlbum(page, 'picture')
  await app.button('插入图片').click()
  await app.button('相册').click()
  await expect(text.locator('img')).toBeVisible()
  await app.pressBack()
  await expect(app.text('确定要放弃编辑吗？')).toBeVisible()
  await app.button('取消').click()

  // The refusal holds for one request: the second save, with nothing set up in between, goes
  // through. The editor has to stay open with its content for that.
  await app.refuse('master/base_edit', 9000001, '简介含有敏感词')
  await app.button('保存').click()
  await expect(app.text('简介含有敏感词')).toBeVisible()
  await app.button('保存').click()
  await expect.poll(app.route).toBe('CardEdit')
  const saved = page.frameLocator('iframe[title="个人简介"]')
  await expect(saved.getByText('新的简介')).toBeVisible()
  // The picked picture was a data URI, so an address under /uploads/ shows that it was uploaded
  // and replaced in the saved text.
  await expect(saved.locator('img')).toHaveAttribute('src', /\/uploads\//)
})

test('staff reject what a client has submitted, and the client may apply again', async ({ app, page }) => {
  await app.launch({ as: 'client', link: 'tesk://Authentication' })
  await app.button('立即申请认证').click()
  await putInAlbum(page, 'credential')
  await app.button('上传凭证').click()
  await app.button('相册').click()
  await app.button('确认提交').click()
  await expect(app.text('已提交，待审核')).toBeVisible()

  // The launches share one back end within the test: staff find the application the client has
  // just submitted, and the client then meets the result of the refusal.
  await app.launch({ as: 'staff', link: 'tesk://CertificationAudit' })
  await app.button(/^苏雨桐/).click()
  await app.button('驳回').click()
  await app.button('确认驳回').click()
  await expect.poll(app.route).toBe('CertificationAudit')
  await expect(app.button(/^苏雨桐/)).toHaveCount(0)
  // The test picks no reason, so refuseReason is what the screen sends by default.
  expect(await app.sentTo('master/online_auth_operate')).toMatchObject([
    { params: { authStatus: 'REFUSE', refuseReason: '照片不符合要求', name: '苏雨桐', sourceType: 'SUBMIT' } },
  ])

  await app.launch({ as: 'client', link: 'tesk://FileImage' })
  await expect(app.button('上传凭证')).toBeVisible()
})

test('the directory leads to an institution and to all articles of a section', async ({ app, page }) => {
  await app.launch({ as: 'client', link: 'tesk://Master' })
  await page.getByRole('tab', { name: '机构号' }).click()
  await app.button(/瑞峰家族办公室/).click()
  await app.button('全部').click()
  await expect
    .poll(() => app.sentTo('article/institute_list'))
    .toEqual([{ pageNo: 1, pageSize: 10, instituteModuleId: 410012 }])
  // One request for the first page of advisers, made without a tag; changing to the institutions
  // must not repeat it.
  expect(await app.sentTo('master/list')).toEqual([{ tagId: 0, pageNo: 1 }])
})
