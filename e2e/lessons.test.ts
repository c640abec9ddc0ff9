// These play the sample media for real.
import type { Locator } from '@playwright/test'
import { expect, test } from './app'
import { commentOnLesson } from './steps'

/**
 * `share` is a part of the slider's width from 0 to 1: on a slider 300 px wide, 0.5 clicks at x =
 * 150, halfway up. Without a box the click falls on the top left corner.
 */
async function seekTo(slider: Locator, share: number) {
  const { width = 0, height = 0 } = (await slider.boundingBox()) ?? {}
  await slider.click({ position: { x: width * share, y: height / 2 } })
}

const positionOf = async (slider: Locator) => Number(await slider.getAttribute('aria-valuenow'))

test('an audio lesson plays on after its page is left, and can be sought, sped up and closed', async ({
  app,
  page,
}) => {
  await app.launch({ as: 'adviser', link: 'tesk://CourseLessonDetail?courseId=101&lessonId=10101' })
  await app.button('播放本节').click()
  // The play is counted for this lesson before the test goes back, so the audio has started when
  // its page closes.
  await expect.poll(() => app.sentTo('course/update_play_amount')).toMatchObject([{ courseId: 101, lessonId: 10101 }])
  await app.pressBack()
  await expect.poll(app.route).toBe('Home')

  await app.button('打开播放器').click()
  await app.button('1倍速').click()
  const slider = page.getByRole('slider')
  await seekTo(slider, 0.5)
  const sought = await positionOf(slider)
  expect(sought).toBeGreaterThan(40)
  // The jump alone would leave the value where it is. Only a position that keeps growing shows
  // that the audio plays on from there.
  await expect.poll(() => positionOf(slider)).toBeGreaterThan(sought)
  await expect(app.button('暂停')).toBeVisible()

  await app.button('关闭').click()
  await expect(app.button('打开播放器')).toHaveCount(0)
  // Other reports may come before it, so the last one is polled until it tells of the pause that
  // closing causes.
  await expect
    .poll(async () => (await app.sentTo('course/report_play_progress')).at(-1))
    .toMatchObject({ playStatus: 'PAUSE' })
})

test('a video lesson silences the audio, takes a comment, plays to its end and replays', async ({ app, page }) => {
  await app.launch({ as: 'adviser', os: 'ios', link: 'tesk://CourseLessonDetail?courseId=101&lessonId=10101' })
  await app.button('播放本节').click()
  // Audio has to be under way before the video opens, or there would be nothing to silence.
  await expect.poll(() => app.sentTo('course/update_play_amount')).toHaveLength(1)
  await app.openLink('tesk://CourseLessonDetail?courseId=102&lessonId=10204')
  await expect(app.button('打开播放器')).toHaveCount(0)

  const slider = page.getByRole('slider')
  await expect.poll(() => positionOf(slider)).toBeGreaterThan(0)
  await app.button('学员留言').click()
  await commentOnLesson(app, page, '这一讲很实用')
  await expect(app.text('这一讲很实用')).toBeVisible()
  await app.button('关闭').click()

  // Near the end the test need not sit through the video: 0.97 of the 96 seconds reported below is
  // about 93, which leaves some three seconds to play.
  await seekTo(slider, 0.97)
  await app.button('重播').click()
  await expect(app.button('重播')).toHaveCount(0)
  // Looks for the report anywhere in the list, because playing sends others as well, and replaying
  // may already have added more.
  expect(await app.sentTo('course/report_play_progress')).toContainEqual(
    expect.objectContaining({ lessonId: 10204, playStatus: 'END', currentPlaySeconds: 96 }),
  )
})
