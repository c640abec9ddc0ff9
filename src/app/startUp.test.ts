/*
 * Checks how the app starts when system alerts get in the way. An alert makes the app inactive,
 * and a first request that fails meanwhile is repeated on return, where a plain failure is shown
 * to the user. On iOS the tests also cover an alert that comes just after the failure, and a
 * tracking question that the system has passed over.
 */
import { screen } from '@testing-library/react-native'
import { extraHeaders } from '@/api/extraHeaders'
import { os } from '@/platform/device'
import { phone } from '@/platform/phone.web'
import { Actions } from '@/store/actions'
import { callsOf } from '@/testing/app'
import { drop, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { watchAppState } from './appState'

const openAlert = () => phone.emit('appState', 'inactive')
const closeAlert = phone.foreground
const startUp = Actions.app.startUp()
const failure = () => screen.queryByText('网络请求失败，请检查网络再重试')

test('a first request that fails beneath system alerts is repeated after each, and the app starts', async () => {
  const app = await renderNavigator()
  drop('push/start_up')
  // Two drops for two alerts; the third request gets through.
  drop('push/start_up')
  await app.run(openAlert, () => app.store.dispatch(startUp))
  expect(sentTo('push/start_up')).toHaveLength(1)

  // Closes one alert and opens the next within a single step, so the repeated request fails
  // beneath an alert as well.
  await app.run(() => (closeAlert(), openAlert()))
  expect(sentTo('push/start_up')).toHaveLength(2)
  expect(failure()).toBeNull()

  await app.run(closeAlert)
  expect(app.openScreens()).toBe('Home')
  // The failures beneath the alerts must leave no message behind.
  expect(app.toasts()).toEqual([])
})

test('a first request that fails without an alert is reported, and not repeated', async () => {
  const app = await renderNavigator()
  drop('push/start_up')
  await app.run(() => app.store.dispatch(startUp))
  expect(failure()).toBeOnTheScreen()
  expect(app.toasts()).toEqual(['网络不给力，请稍后再试'])
  expect(sentTo('push/start_up')).toHaveLength(1)
})

if (os === 'ios') {
  test('an alert that opens just after the first request has failed counts as well', async () => {
    const app = await renderNavigator()
    drop('push/start_up')
    // The failure comes first here, and the alert has to withdraw the message afterwards.
    await app.dispatch(startUp)
    expect(sentTo('push/start_up')).toHaveLength(1)
    await app.run(openAlert)
    expect(failure()).toBeNull()
    await app.run(closeAlert)
    expect(app.openScreens()).toBe('Home')
  })

  test('a tracking question that iOS has skipped comes again on each return, until it is answered', async () => {
    const app = await renderNavigator()
    const { remove } = watchAppState()
    // A refusal without an identifier, which the app has to treat as a question still unanswered.
    const skipped = { 'Permissions.check': 'denied', 'Permissions.request': 'denied', 'Device.getIDFA': '' }
    Object.assign(phone.answers, skipped)
    await app.run(() => app.store.dispatch(startUp))
    expect(app.openScreens()).toBe('Home')
    expect(callsOf('Permissions.request')).toHaveLength(1)

    Object.assign(phone.answers, { 'Permissions.request': 'granted', 'Device.getIDFA': 'some-id' })
    await app.run(openAlert, closeAlert)
    expect(callsOf('Permissions.request')).toHaveLength(2)
    expect(extraHeaders['X-tesk-idfa']).toBe('some-id')

    // From here on the check alone gives the answer, so the count of requests stays at two.
    phone.answers['Permissions.check'] = 'granted'
    await app.run(openAlert, closeAlert)
    expect(callsOf('Permissions.request')).toHaveLength(2)
    remove()
  })
}
