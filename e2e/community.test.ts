/*
 * Exercises the topics, reply threads and community posts, including the picture limits of the
 * editor. Most steps write something and then check that counts, buttons and lists on the screen
 * follow without a new launch. The recorded requests show what was really sent, which can differ
 * from what was typed or picked.
 */
import { expect, test } from './app'
import { scrollTo } from './gestures'

test('a user votes on a topic, states a view and deletes it again', async ({ app, page }) => {
  await app.launch({ as: 'client', link: 'tesk://Topic' })
  await app.button('提前还').click()
  await expect(app.text('1857人已参与')).toBeVisible()
  await page.getByRole('button', { name: /^热评/ }).first().click()
  await expect(app.text('热门讨论')).toBeInViewport()

  await app.button('说说我的观点').click()
  await page.getByPlaceholder('说说我的观点').fill('先留足应急金')
  await app.button('发布').click()
  // The button to state a view goes away once the user has one, and must come back after the
  // deletion below.
  await expect(app.button('说说我的观点')).toHaveCount(0)

  await app.button('查看全部(24)').click()
  await app.button('删除').click()
  await app.button('确认').click()
  // One deletion takes the total from 24 to 23. Scrolling to the end afterwards checks that the
  // rest of the list can still be loaded.
  await expect(app.text('全部评论(23)')).toBeVisible()
  await expect(app.button('说说我的观点')).toBeVisible()
  await scrollTo(page, app.text('没有更多了'))
  expect(await app.sentTo('topic/vote')).toEqual([{ topicId: 1, optionId: 11 }])
})

test('a thread takes a reply and changes its order', async ({ app, page }) => {
  await app.launch({ os: 'ios', as: 'adviser', link: 'tesk://ReplyCommentList?commentType=TOPIC&commentId=1004' })
  await app.button(/^回复：/).click()
  await page.getByPlaceholder(/^回复：/).fill('很有道理')
  await app.button('发布').click()
  await expect(app.text('全部回复(14)')).toBeVisible()

  await app.button('按热度排序').click()
  await page.getByRole('menuitem', { name: '按时间排序' }).click()
  // Only the newest request counts here, since the thread was first loaded by popularity. The new
  // order must begin at page 1, which also brings the fresh reply into view.
  await expect
    .poll(async () => (await app.sentTo('comment/reply_comment_list')).at(-1))
    .toMatchObject({ orderBy: 'ORDER_BY_TIME', pageNo: 1 })
  await expect(app.text('很有道理')).toBeInViewport()
})

test('a newcomer chooses an industry, posts, comments and deletes the post', async ({ app, page }) => {
  await app.launch({ as: 'promoter', link: 'tesk://MyCommunity' })
  await app.button('立即前往').click()
  await page.getByRole('radio', { name: '保险' }).click()
  await app.button(/^确认/).click()

  await scrollTo(page, app.text('没有更多了'))
  await app.button('写一写').click()
  // The emoji and the four line breaks are there to be cleaned up: the request below carries no
  // emoji and only two breaks.
  await page.getByPlaceholder('每一次创造都很精彩…').fill('初来乍到😀\n\n\n\n请多关照')
  await app.pressBack()
  // Cancelling the question about leaving must keep the draft, because it is published right
  // after.
  await app.button('取消').click()
  await app.button('发布').click()
  await expect(app.button(/^初来乍到/)).toBeInViewport()
  expect(await app.sentTo('comment/community_add')).toMatchObject([{ content: '初来乍到\n\n请多关照', imageList: [] }])

  await app.pressBack()
  await expect.poll(app.route).toBe('MyCommunity')
  await app.button('评论 0').click()
  await page.getByPlaceholder(/^回复：/).fill('自己先顶一下')
  await app.button('发布').click()
  await expect(app.button('自己先顶一下')).toBeVisible()
  await expect(app.button('评论 1')).toBeVisible()

  await app.button('删除').first().click()
  await app.button('确认删除').click()
  // With the only post deleted, the page returns to the invitation a newcomer sees.
  await expect(app.button('立即前往')).toBeVisible()
})

test('the editor uploads a batch of pictures, but none of a batch with one that is too large', async ({
  app,
  page,
}) => {
  // The size limit is tested through the stated fileSize, so a tiny SVG can stand for a picture of
  // any size.
  const uri = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg"/>')}`
  async function pick(...fileSizes: number[]) {
    const pictures = fileSizes.map((fileSize) => ({ uri, width: 100, height: 100, fileSize }))
    await page.evaluate((pictures) => (window.phone.answers['Photos.pick'] = pictures), pictures)
    await app.button('添加图片').click()
    await app.button('相册').click()
  }

  await app.launch({ as: 'adviser', link: 'tesk://AddCommunity' })
  await expect(app.button('添加图片')).toBeVisible()
  // One picture of 5,120,001 gets the whole batch turned down, the one of 100 included.
  await pick(100, 5_120_001)
  await expect(app.text(/^图片尺寸过大/)).toBeVisible()
  // Ten are picked and nine are kept. Removing one makes room, so the button for adding returns.
  await pick(...Array.from({ length: 10 }, () => 100))
  await expect(app.button('移除图片')).toHaveCount(9)
  // The combined locator checks two things at once: no button for adding, and no enabled button
  // for publishing.
  await expect(app.button('添加图片').or(app.button('发布').and(page.locator(':enabled')))).toHaveCount(0)
  await app.button('移除图片').first().click()
  await expect(app.button('添加图片')).toBeVisible()
  // The nine pictures go up in a single request, and the refused batch sent none.
  expect(await app.requestsTo('cloud/upload')).toHaveLength(1)
})
