import { screen } from '@testing-library/react-native'
import { os } from '@/platform/device'
import { phone } from '@/platform/phone.web'
import { Actions } from '@/store/actions'
import { drop, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'

const openAlert = () => phone.emit('appState', 'inactive')
const closeAlert = phone.foreground
const startUp = Actions.app.startUp()
const failure = () => screen.queryByText('网络请求失败，请检查网络再重试')

test('a first request that fails beneath system alerts is repeated after each, and the app starts', async () => {
  const app = await renderNavigator()
  drop('push/start_up')
  drop('push/start_up')
  await app.run(openAlert, () => app.store.dispatch(startUp))
  expect(sentTo('push/start_up')).toHaveLength(1)

  await app.run(() => (closeAlert(), openAlert()))
  expect(sentTo('push/start_up')).toHaveLength(2)
  expect(failure()).toBeNull()

  await app.run(closeAlert)
  expect(app.openScreens()).toBe('Home')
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
    await app.dispatch(startUp)
    expect(sentTo('push/start_up')).toHaveLength(1)
    await app.run(openAlert)
    expect(failure()).toBeNull()
    await app.run(closeAlert)
    expect(app.openScreens()).toBe('Home')
  })
}
