/*
 * Walks through the courses for advisers: trial, purchase, lesson notes, group buying and the
 * sorted list. Two tests replace the lesson's answer before launching and then measure boxes
 * inside the notes' iframe, since the layout depends on the markup of the content. The group-buy
 * test needs a second browser page for the friend, whose joining changes what the adviser sees
 * after a new launch.
 */
import { expect, test } from './app'
import { sendToWeChatFriend } from './steps'

test('a course is found on the tab, tried, bought from the offer and then watched with its notes', async ({
  app,
  page,
}) => {
  await app.launch({ as: 'adviser' })
  await page.getByRole('tab', { name: '学习' }).click()
  // The pattern accepts two forms of the course's label, so the tab may present it either way.
  await app.button(/理财师的朋友圈获客术|^已更新9讲 朋友圈获客术/).click()
  await app.button('免费试看').click()
  await page.getByRole('dialog').getByRole('button', { name: /试看$/ }).last().click()
  await app.button('播放').click()
  await expect.poll(() => app.sentTo('course/update_play_amount')).toMatchObject([{ courseId: 302, lessonId: 30202 }])

  // Emitting the end of playback brings up the offer without playing the trial to its end.
  await page.evaluate(() => window.phone.emit('playScreenCompletion'))
  await app.button('99Varno币购买').click()
  await page.getByRole('dialog').getByRole('button', { name: /支付/ }).last().click()
  await expect(app.text('课程目录')).toBeVisible()

  // Screens further down may still hold list items, so only visible ones are counted; nth(2) is
  // the third of them.
  await page.getByRole('listitem').filter({ visible: true }).nth(2).getByRole('button', { name: '播放' }).click()
  await expect(page.getByRole('heading', { name: '课程讲义' })).toBeVisible()
  await app.pressBack()
  await expect(app.text('播放中')).toBeVisible()
})

test('lesson notes without paragraphs keep away from the edges, and their bold words close up', async ({
  app,
  page,
}) => {
  const lesson = { lessonId: 30301, title: '标题', content: '<b>先听</b>再讲。' }
  await app.answer('course/agent_lesson_detail', { title: '课程', lessonCount: 1, lesson })
  await app.launch({ as: 'adviser', link: 'tesk://KezLessonDetail?lessonId=30301' })
  const bold = page.frameLocator('iframe').getByText('先听')
  // Two characters in a width of 32 make 16 each, so any extra spacing between the bold letters
  // would widen the box. An x of 21 is the distance kept from the screen's edge. The poll covers
  // the time before the iframe has laid out its content.
  await expect.poll(() => bold.boundingBox()).toMatchObject({ x: 21, width: 32 })
})

test('a box with a padding stays within the lesson notes, and a title bar keeps its height', async ({ app, page }) => {
  const content =
    '<section style="width: 100%; padding: 10px">课后作业</section>' +
    '<section style="height: 40px; line-height: 40px; padding-left: 10px">第一讲</section>'
  await app.answer('course/agent_lesson_detail', { title: '课程', lessonCount: 1, lesson: { title: '标题', content } })
  await app.launch({ as: 'adviser', link: 'tesk://KezLessonDetail?lessonId=30301' })
  const notes = page.frameLocator('iframe')
  // The room is 390 - 42 = 348. If the padding were added to the full width, the box would be 20
  // wider, 368, and run past the edge.
  await expect.poll(() => notes.getByText('课后作业').boundingBox()).toMatchObject({ x: 21, width: 390 - 2 * 21 })
  // With the space above it.
  expect(await notes.getByText('第一讲').boundingBox()).toMatchObject({ height: 40 + 21 })
})

test('a friend who follows the group-buy link gets the inviter the course', async ({ app, context }) => {
  await app.launch({ as: 'adviser', os: 'ios', link: 'tesk://KezCourseDetail?courseId=302' })
  await app.button('2人拼团免费').click()
  await app.button('立即邀请').click()
  await expect(app.text('精品课程限时免费领取').last()).toBeVisible()
  await app.button('返回').last().click()

  await app.button('分享').click()
  const { webpageUrl } = await sendToWeChatFriend(app)
  const friend = await context.newPage()
  await friend.goto(webpageUrl)
  await expect(friend.getByText('陈嘉树 向你推荐')).toBeVisible()

  // The shared link leads to the course page. Changing its path and the name of the inviter
  // parameter gives the group-buy page for the same inviter, with the other parameters kept.
  await friend.goto(webpageUrl.replace('businessCourse', 'courseGroupPurchase').replace('inviter=', 'inviterId='))
  await friend.getByRole('button', { name: '立即参团' }).click()
  await expect(friend.getByText('拼团成功')).toBeVisible()
  await friend.close()
  // The group was completed in the friend's page, so the adviser's app is started afresh to load
  // the course as owned.
  await app.launch({ as: 'adviser', os: 'ios', link: 'tesk://KezCourseDetail?courseId=302' })
  await expect(app.text('课程持续更新中')).toBeVisible()
  await expect(app.button('2人拼团免费')).toHaveCount(0)
})

test('a linked category is listed, sorted, and its free course opens the player', async ({ app, page }) => {
  await app.launch({ as: 'adviser', link: 'tesk://KezCourseList?categoryId=4' })
  await expect(page.getByRole('tab', { name: '资产配置' })).toHaveAttribute('aria-selected', 'true')
  await app.button('排序').click()
  await page.getByRole('radio', { name: '最新上架' }).click()
  // The category stays the string it was in the link. at(-1) takes the newest request, as the list
  // was already loaded once in its former order, and pageNo 1 shows that sorting starts over.
  await expect
    .poll(async () => (await app.sentTo('course/category_course_list')).at(-1))
    .toMatchObject({ categoryId: '4', sortType: 'RELATED_TIME', pageNo: 1 })

  await app.button(/基金组合诊断与调仓/).click()
  await expect.poll(app.route).toBe('KezCoursePlay')
})
