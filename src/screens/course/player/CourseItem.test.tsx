/*
 * Runs the card of a micro course inside the app with test media, and checks what the user sees,
 * which requests go out and which positions are reported. Each test renders through show and then
 * takes its steps through run, some with a stretch of time to play. A report ends in its status
 * and second, so '0 PAUSE 45' is a pause at 45 seconds.
 */
import { screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { phone } from '@/platform/phone.web'
import { emitVodEvent, emitVodState, EVodEventType, EVodSceneType, EVodState } from '@/platform/player/bus'
import { Actions } from '@/store/actions'
import { renderInApp, settle } from '@/testing/app'
import { sentTo } from '@/testing/backEnd'
import { lastMedium } from '@/testing/media'
import { nativeFaults } from '@/testing/nativeFaults'
import { reports, run } from '@/testing/playback'
import { press } from '@/testing/steps'
import { CourseItem } from './CourseItem'

const FREE_COURSE = 202

/**
 * Fake timers go in before the render, so that timers started by the card obey the test.
 */
function show(props: Partial<ComponentProps<typeof CourseItem>>) {
  jest.useFakeTimers()
  const links = { goMasterIndex() {}, goConsultationDetail() {} }
  const card = <CourseItem courseId={203} payState="PAY_SUCCESS" isLandscape={false} {...links} {...props} />
  return renderInApp(card, { as: 'adviser' })
}

test('a course that is not bought does not play', async () => {
  const app = await show({ payState: 'NO_PAY' })
  await run(press('播放'))
  expect(app.toasts()).toEqual(['购买后可查看'])
  expect(sentTo('course/update_play_amount')).toEqual([])
})

// The claim goes out before the play credential is asked for, as the video is shown from the
// claim's callback.
test("a campaign's course is claimed, and then plays", async () => {
  await show({ courseId: FREE_COURSE, payState: 'NO_PAY', from: 'putinmarket' })
  await run(press('播放'))
  await settle()
  expect(sentTo('course/draw_free_course')).toEqual([{ courseId: FREE_COURSE }])
  expect(sentTo('course/get_play_auth')).toEqual([{ courseType: 'MICRO_LESSON', outerId: FREE_COURSE }])
})

// It starts at 37: 5 seconds make 42, and 2 and 1 more make 45. Going to the background at 42 and
// unmounting at 45 add no reports, as those positions have already been sent.
test('the video goes on where it was left, and reports no position twice', async () => {
  await show({ lastPlayedDuration: 37 })
  await run(press('播放'), 5000)
  await run(phone.background)
  await run(press('播放'), 2000)
  await run(() => emitVodEvent(EVodSceneType.video, EVodEventType.pause), 1000)
  await run(() => emitVodState(EVodSceneType.video, EVodState.pause))
  await run(screen.unmount)
  expect(reports()).toEqual(['0 POLLING 42', '0 PAUSE 45'])
})

test('after another person has signed in, the position is not reported as theirs', async () => {
  const { store } = await show({})
  await run(press('播放'), 3000)
  await run(() => store.dispatch(Actions.user.signIn({ user: { uid: '7' } })))
  await run(screen.unmount)
  expect(reports()).toEqual([])
})

// The test video lasts 60 seconds, as the END report of the next test shows, so 60 is its very
// end.
test('a video that was watched to its end starts over', async () => {
  await show({ lastPlayedDuration: 60 })
  await run(press('播放'))
  expect(lastMedium()).toMatchObject({ currentTime: 0, paused: false })
})

// Played from 37 for 1 second and then finished, it reports 60, since completion moves the
// position to the duration.
test('the end screen takes a rating in landscape, and its replay counts another play from the start', async () => {
  await show({ lastPlayedDuration: 37, isLandscape: true, consultTitle: '家庭保障方案' })
  await run(press('播放'), 1000)
  await run(() => lastMedium().finish())
  expect(reports()).toEqual(['0 END 60'])
  expect(screen.getByText('TA的咨询服务:')).toBeTruthy()
  expect(nativeFaults()).toEqual([])

  await run(press('比较满意'))
  await run(press('提交'))
  expect(sentTo('course/course_score')).toEqual([{ courseId: 203, userScore: 4, courseType: 'MICRO_LESSON' }])

  await run(press('重播'))
  expect(lastMedium()).toMatchObject({ currentTime: 0, paused: false })
  expect(sentTo('course/update_play_amount')).toHaveLength(2)
})
