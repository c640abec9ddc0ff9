// A day of each sample person, across the areas. Each starts on the home tab and goes on by taps, never by a link.
import { expect, test } from './app'
import { commentOnLesson, goBackTo, openByDrawerBanner, openDrawer, recordAnswer, sendToWeChatFriend } from './steps'

/** Who the stand-in back end takes the reader of a shared link to be. */
const READER = '徐雅琴'

// Triples the time limit of each test below, as each one crosses many screens.
test.slow()

test('the adviser forwards an article and finds its visitor', async ({ app, context }) => {
  // The title is put into patterns unescaped. That works because its question mark is the
  // full-width one; an ASCII question mark or bracket would change the meaning of the pattern.
  const title = '父母出资买房，怎样才算是给自己孩子的？'
  await app.launch({ as: 'adviser' })
  await app.button('文章转发').click()
  await app.text(title).last().click()
  await app.button('分享获客').click()
  const card = await sendToWeChatFriend(app)
  expect(card.title).toBe(title)
  await goBackTo(app, 'ArticleForward')
  await goBackTo(app, 'Home')

  await app.button('访客分析').click()
  // The zero is the baseline: the single visit found later can then only come from the reader's
  // page.
  await expect(app.button(new RegExp(`${title} 浏览 0`))).toBeVisible()
  await goBackTo(app, 'Home')

  // The reader opens the very link that was handed to WeChat, so the link itself is tested along
  // with the count of visits.
  const reader = await context.newPage()
  await reader.goto(card.webpageUrl)
  await expect(reader.getByRole('heading', { name: title })).toBeVisible()
  await reader.getByText('陈嘉树').click()
  await expect(reader.getByText('licai10001')).toBeVisible()
  await reader.close()

  // The analysis is opened a second time because the visit happened outside the app; the figures
  // must be loaded again, going from 0 to 1.
  await app.button('访客分析').click()
  await app.button(new RegExp(`${title} 浏览 1`)).click()
  await app.button(new RegExp(`^${READER} 浏览次数 1`)).click()
  await expect(app.text('客户详情')).toBeVisible()
  await expect(app.button(new RegExp(`#文章 ${title} 浏览次数 1`))).toBeVisible()
})

test('the client buys a course, plays it, comments, and finds it again in the drawer', async ({ app, page }) => {
  const title = '十分钟看懂基金季报'
  const comment = '原来季报要这样看'
  await app.launch({ as: 'client' })
  await openByDrawerBanner(app, page, 'MessageCenter')
  await app
    .text(/^理财讲堂/)
    .first()
    .click()
  await app.text(title).click()
  await app.button('讲堂讲义').click()
  // Asking for the notes before paying must be refused, which sets the state that the purchase
  // then changes.
  await expect(app.text('购买讲堂后才可以查看')).toBeVisible()

  await app.button('4.9Varno币购买').click()
  await app.button('立即支付').click()
  await expect(app.button('说说我的感受')).toBeVisible()
  await app.button('播放').click()
  // The course is played as a whole, so lessonId is 0 here instead of the id of a lesson.
  await expect.poll(() => app.sentTo('course/update_play_amount')).toMatchObject([{ courseId: 201, lessonId: 0 }])
  // A course counts as studied once the player has read a position after the start, which it does every second.
  const position = () => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime)
  // With one reading a second, passing 2 seconds leaves time for at least one reading after the
  // start. Without it, the course might not be listed in the drawer at the end.
  await expect.poll(position).toBeGreaterThan(2)
  await commentOnLesson(app, page, comment)
  await expect(app.text(comment)).toBeInViewport()

  // In landscape the comments give way to the player. Turning back must restore them, the new one
  // included.
  await page.evaluate(() => window.phone.emit('orientation', 'LANDSCAPE'))
  await expect(app.text('学员留言')).toHaveCount(0)
  await page.evaluate(() => window.phone.emit('orientation', 'PORTRAIT'))
  await expect(app.text(comment)).toBeVisible()
  await goBackTo(app, 'Course')
  await goBackTo(app, 'MessageCenter')
  await goBackTo(app, 'Home')

  await openDrawer(app)
  await app.button(new RegExp(`^${title}`)).click()
  await expect(app.text(comment)).toBeVisible()
  // The missing purchase button shows that the course is still owned when reached by another way.
  await expect(app.button('4.9Varno币购买')).toHaveCount(0)
})

test('the promoter shares a binding link and gains a client', async ({ app, page, context }) => {
  await app.launch({ os: 'ios', as: 'promoter' })
  await page.getByRole('tab', { name: '客户' }).click()
  await expect(page.getByRole('tab', { name: '绑定客户(45)' })).toBeVisible()
  await app.button('邀请客户绑定').click()
  const card = await sendToWeChatFriend(app)
  expect(card.title).toBe('林晓岚邀请您体验Varno智投')
  expect(card.webpageUrl).toMatch(/\/pages\/user\/register\?c=varno&inviter=V10002&sign=\w+&hideHeader=0$/)
  await goBackTo(app, 'Client')
  // The sheet for choosing how to invite must not still be open on the return from sharing.
  await expect(app.text('选择邀请方式')).toHaveCount(0)

  const reader = await context.newPage()
  await reader.goto(card.webpageUrl)
  await expect(reader.getByText('来自理财师 林晓岚')).toBeVisible()
  await reader.getByRole('button', { name: '注册并绑定' }).click()
  await expect(reader.getByRole('button', { name: '已绑定' })).toBeVisible()
  await reader.close()

  // Leaving the tab and coming back makes the list load again. The binding took place in the
  // reader's page, and it raises the count from 45 to 46.
  await page.getByRole('tab', { name: /^我的访客/ }).click()
  await page.getByRole('tab', { name: /^绑定客户/ }).click()
  await expect(page.getByRole('tab', { name: '绑定客户(46)' })).toBeVisible()
  await app.button(new RegExp(`^${READER} .*已绑定$`)).click()
  await expect(app.text('客户详情')).toBeVisible()
})

test('the expert answers a question, finds it among the records and hears it', async ({ app, page }) => {
  // One locator serves three places: it finds the question among the tasks, must find nothing once
  // the answer is submitted, and finds it again in the service records.
  const question = app.text(/手上有 50 万闲钱/)
  await app.launch({ os: 'ios', as: 'expert' })
  await openByDrawerBanner(app, page, 'MasterTodoList')
  await expect(question).toBeVisible()
  await recordAnswer(app, page)
  await app.button('提交').click()
  await expect(question).toHaveCount(0)
  await goBackTo(app, 'Home')

  await openDrawer(app)
  await app.button('服务记录').click()
  await question.click()
  await app.button('我的解答').click()
  // The wait has to start together with the tap, since a response that arrived before it would be
  // missed. The request for the upload shows that the recorded answer is really fetched.
  await Promise.all([page.waitForResponse(/\/uploads\/0\//), app.button('播放').click()])
})

test('staff approve a certification, and the new adviser can be found', async ({ app, page }) => {
  const name = '欧阳明澈'
  await app.launch({ as: 'staff' })
  await openDrawer(app)
  await app.button('认证审核').click()
  // The applicant is known only by a masked number; the asterisks are escaped because they are
  // literal characters in it.
  const applicant = app.button(/138\*{4}0023/)
  await applicant.click()
  await app.button('通过认证').click()
  // The name typed here is the one the search below relies on, so it has to be saved with the
  // approval.
  await page.getByPlaceholder('请输入真实姓名').fill(name)
  await app.button('完成').click()
  await expect.poll(app.route).toBe('CertificationAudit')
  // Another applicant's row is awaited first. An empty list that was still loading would satisfy
  // the count of zero too early.
  await expect(app.button(/138\*{4}0024/)).toBeVisible()
  await expect(applicant).toHaveCount(0)
  await goBackTo(app, 'Home')

  await openByDrawerBanner(app, page, 'QaRegion')
  await app.button('全部').click()
  await app.button('搜索').click()
  await page.getByPlaceholder('输入你感兴趣的内容').fill(name)
  await app.button(`查找"${name}"`).click()
  // The name can match more than one button, so the last match is taken, and the route then
  // confirms that it led to the adviser's page.
  await app
    .button(new RegExp(`^${name}`))
    .last()
    .click()
  await expect.poll(app.route).toBe('MasterIndex')
})
