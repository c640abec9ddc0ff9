import { watchAppState } from '@/app/appState'
import { addBackgroundTimeoutListener } from '@/navigation/backgroundTimeout'
import { phone } from '@/platform/phone.web'
import { callsOf, startStore } from '@/testing/app'
import { checkUpdateAndRestart } from './hotUpdate'

const MINUTE = 60_000

const steps = () => phone.calls.flatMap(({ name }) => /^(?:CUpdate|Restart)\.(.*)/.exec(name)?.[1] ?? []).join(' ')

test.each([
  ['nothing new', '1.2.0', { code: 1 }, 0, 'checkUpdate'],
  ['an optional bundle is fetched and waits', '1.10.0', { code: 0 }, 0, 'checkUpdate update'],
  [
    'a required one restarts behind an overlay',
    '1.2',
    { code: 500 },
    0,
    'checkUpdate showRestartView update applyBundle restart hideRestartView',
  ],
  [
    'one that fails its check is never applied',
    '1.2.0',
    { code: 500 },
    204,
    'checkUpdate showRestartView update hideRestartView',
  ],
  ['a module that fails does not block start-up', '1.2.0', new Error('broken'), 0, 'checkUpdate'],
  ['an older app is not updated', '1.1.9', { code: 500 }, 0, ''],
])('at start-up: %s', async (_, appVersion, check, code, expected) => {
  jest.useFakeTimers()
  Object.assign(phone, { appVersion, answers: { 'CUpdate.checkUpdate': check, 'CUpdate.update': { code } } })
  await Promise.all([checkUpdateAndRestart(), jest.advanceTimersByTimeAsync(8000)])
  expect(steps()).toBe(expected)
})

test.each([
  [10, 0, '', []],
  [10.5, 0, 'getResult showRestartView applyBundle restart', [[10]]],
  [30, 1, 'getResult checkUpdate', [[10]]],
])('back after %d minutes, with the waiting bundle’s code %i', async (minutes, code, expected, received) => {
  await startStore()
  jest.useFakeTimers()
  phone.answers['CUpdate.getResult'] = { code }
  const listener = jest.fn()
  const subscriptions = [watchAppState(), addBackgroundTimeoutListener(listener)]

  phone.background()
  await jest.advanceTimersByTimeAsync(minutes * MINUTE)
  phone.foreground()
  await jest.advanceTimersByTimeAsync(0)

  expect(steps()).toBe(expected)
  expect(listener.mock.calls).toEqual(received)
  expect(callsOf('Push.removeAllDeliveredNotifications')).toHaveLength(1)
  subscriptions.forEach((subscription) => subscription.remove())
})
