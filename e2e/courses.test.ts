/*
 * Takes a client through camps and series: choosing a period, paying, hearing a lesson, and
 * checking in with homework. The last test sets its own course data to compare the positions of
 * two elements. Amounts and lesson ids come from the sample data, so the checks depend on which
 * period or lesson was tapped.
 */
import { expect, test } from './app'

test('a client picks a period of a camp, buys it, and hears a lesson of a series', async ({ app, page }) => {
  await app.launch({ as: 'client', link: 'tesk://CourseDetail?courseId=112' })
  await app.button(/^修改班期/).click()
  await page.getByRole('radio').nth(1).click()
  await app.button('确定').click()
  await app.button(/Varno币购买/).click()
  await app.button('立即支付').click()
  await app.button('稍后再说').click()
  // nth(1) chose the second period, which has to arrive as classId 2 rather than the preselected
  // one.
  expect(await app.sentTo('course/buy')).toMatchObject([{ courseId: 112, classId: 2 }])

  await expect(app.button('打卡日历')).toBeVisible()
  await app.text('三个最常见的误区').click()
  await expect(app.text(/开课当天可学习$/)).toBeVisible()

  await app.openLink('tesk://CourseDetail?courseId=101')
  await expect(app.text('家庭资产配置十二讲')).toBeVisible()
  await page.getByRole('tab', { name: '讲堂大纲' }).click()
  await app.button('播放第1讲').first().click()
  await expect.poll(() => app.sentTo('course/update_play_amount')).toMatchObject([{ lessonId: 10101 }])
})

test('a student hands in today’s homework and checks in by sharing the card', async ({ app, page }) => {
  // Shifting the clock by 8 hours makes the remainder the time since midnight in China. At
  // 15:59:30 UTC it is 23:59:30 there, which leaves 30,000 ms, and the test is skipped.
  const untilMidnightInChina = 24 * 3600_000 - ((Date.now() + 8 * 3600_000) % (24 * 3600_000))
  test.skip(untilMidnightInChina < 60_000, 'The lesson of the day would change during the test')

  await app.launch({ as: 'client', os: 'ios', link: 'tesk://Calendar?courseId=103&classId=1' })
  await app
    .button(/未打卡$/)
    .last()
    .click()
  await app.button('写作业').click()
  await page.getByRole('textbox').fill('先把应急金存够')
  await app.button('提交').click()
  await app.button('分享给好友完成打卡').click()
  await app.text('朋友圈').click()
  await expect(app.button('已打卡，继续分享')).toBeVisible()

  await app.button('返回').last().click()
  await expect(app.button('查看卡片')).toBeVisible()
  await app.button('返回').last().click()
  // Four checked-in days in all, today's included, so the calendar must have taken in the share on
  // return.
  await expect(app.button(/已打卡$/)).toHaveCount(4)
})

test('a long title ends beside the bubble that tells what a share earns', async ({ app }) => {
  const title = '定投止盈的三种方法，以及什么时候不该用'
  // The amount is in hundredths: 398 is shown as 3.98 in the bubble.
  const microCourse = { courseId: 203, title, isDistribution: true, distributionBackAmtE2: 398 }
  await app.answer('course/micro_course_detail', { microCourse, payState: 'NO_PAY' })
  await app.launch({ as: 'adviser', link: 'tesk://MicroCourse?courseId=203' })
  const bubble = (await app.text('分享赚3.98元').boundingBox())!
  const { x, width } = (await app.text(title).boundingBox())!
  // The right edge of the title must lie before the left edge of the bubble, so the two never
  // overlap.
  expect(x + width).toBeLessThan(bubble.x)
})
