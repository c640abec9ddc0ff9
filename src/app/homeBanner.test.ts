import { act, fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { setCurrentScreen } from '@/store/currentScreen'
import { emitAgreePolicy } from '@/store/session'
import { callsOf, renderInApp, settle, startStore } from '@/testing/app'
import { script, sentTo } from '@/testing/backEnd'
import { BulletBanner } from './BulletBanner'
import { handleShowBanner, watchForHomeBanner } from './homeBanner'

const NOON = new Date(2026, 0, 5, 12).getTime() / 1000
const HOUR = 3600

/** Tries to show the banner, closes it if it appears, and returns whether it did. */
async function attempt(banner: object, time = NOON, button = '关闭') {
  const bannerShow = [{ appBannerId: 1, imageUrl: 'https://example.com/a.png', ...banner }]
  script('recommend/home_banner_show', { body: { code: 0, time, data: { bannerShow } } })
  setCurrentScreen('Home')
  await act(() => handleShowBanner())
  const wasShown = BulletBanner.size > 0
  if (wasShown) fireEvent.press(screen.getByLabelText(button))
  return wasShown
}

test.each([
  ['a one-time banner does not show again', { ruleType: 'ONCE' }, {}, 1000, false],
  ['a daily banner does not show again on the same day', { ruleType: 'DAILY_SHOW' }, {}, 11, false],
  ['a daily banner shows again after midnight', { ruleType: 'DAILY_SHOW' }, {}, 13, true],
  [
    'the rule stored when the banner was seen applies, not its current rule',
    { ruleType: 'ONCE' },
    { ruleType: 'DAILY_SHOW' },
    48,
    false,
  ],
  ['the id 0 shows once whatever its rule', { appBannerId: 0 }, {}, 48, false],
  ['without a rule it shows every time', {}, {}, 0, true],
])('%s', async (_, banner, change, hoursLater, showsAgain) => {
  await renderInApp()
  expect(await attempt(banner)).toBe(true)
  expect(await attempt({ ...banner, ...change }, NOON + hoursLater * HOUR)).toBe(showsAgain)
})

test('a banner seen while signed out shows again after signing in', async () => {
  const { dispatch } = await renderInApp()
  await attempt({ ruleType: 'ONCE' })
  await dispatch(Actions.user.set({ user: { uid: '7' } }))
  expect(await attempt({ ruleType: 'ONCE' })).toBe(true)
})

test('whoever has left the home tab meanwhile sees it on their return', async () => {
  await renderInApp()
  script('recommend/home_banner_show', { body: { code: 0, data: { bannerShow: [{ appBannerId: 1 }] } } })
  setCurrentScreen('ArticleDetail')
  act(() => void handleShowBanner())
  await settle()
  expect(BulletBanner.size).toBe(0)

  setCurrentScreen('Home')
  await settle()
  expect(BulletBanner.size).toBe(1)
})

test('whoever signs in before it shows does not see again what they have closed before', async () => {
  const { dispatch } = await renderInApp()
  const setUid = (uid: string) => dispatch(Actions.user.set({ user: { uid } }))
  await setUid('7')
  await attempt({ ruleType: 'ONCE' })
  await setUid('')

  const bannerShow = [{ appBannerId: 1, imageUrl: 'https://example.com/a.png', ruleType: 'ONCE' }]
  script('recommend/home_banner_show', { body: { code: 0, time: NOON, data: { bannerShow } } })
  setCurrentScreen('SmsSignIn')
  act(() => void handleShowBanner())
  await settle()
  await setUid('7')
  setCurrentScreen('Home')
  await settle()
  expect(BulletBanner.size).toBe(0)
})

test('a tap closes it and follows its link, without reporting a push', async () => {
  await renderInApp()
  const navigate = jest.spyOn(NavigationService, 'navigateByName')
  await attempt({ jumpUrl: 'tesk://Lottery?timedId=5' }, NOON, '查看活动')
  await settle()
  expect(navigate).toHaveBeenCalledWith('Lottery', { timedId: '5' })
  expect(sentTo('push/push_report')).toEqual([])
  expect(callsOf('UMAnalyticsModule.onEventWithMap')).toEqual([
    ['Advert', { 'popover-click': '⾸页弹屏-点击关闭按钮' }],
    ['Advert', { 'popover-click': '⾸页弹屏-点击广告', 'popover-jumpUrl': 'tesk://Lottery?timedId=5' }],
  ])
})

test.each([
  ['the banner is requested once per launch', () => new Promise<true>(() => {}), [1, 1, 1]],
  ['after a push, the first attempt is skipped', async () => true as const, [0, 1, 1]],
])('%s', async (_, onPushReady, attempts) => {
  await startStore()
  jest.useFakeTimers()
  jest.spyOn(NavigationService, 'onPushReady').mockImplementation(onPushReady)
  NavigationService.emitMainReady()
  setCurrentScreen('Home')
  const watcher = watchForHomeBanner()

  for (const soFar of attempts) {
    emitAgreePolicy()
    await jest.advanceTimersByTimeAsync(3000)
    await settle()
    expect(sentTo('recommend/home_banner_show')).toHaveLength(soFar)
  }
  watcher.remove()
})
