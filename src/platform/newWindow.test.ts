// What has opened a new window, while the scripts of the last one still run.
import * as Notifications from 'expo-notifications'
import { Linking } from 'react-native'
import { os } from './device'

// The phone's own files, where other tests get the browser's.
jest.unmock('./linking')
jest.unmock('./push')
jest.mock('expo-notifications', () => ({
  setNotificationHandler: jest.fn(),
  addNotificationReceivedListener: jest.fn(),
  addNotificationResponseReceivedListener: jest.fn(),
  getLastNotificationResponse: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
}))

const HOUR = 3_600_000
const later = (ms: number) => jest.spyOn(Date, 'now').mockReturnValue(Date.now() + ms)

test('a link opens one window only', async () => {
  const addListener = jest.spyOn(Linking, 'addEventListener')
  const getInitialURL = jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('tesk://First')
  const { getInitialLink } = jest.requireActual<typeof import('./linking')>('./linking')
  expect(await getInitialLink()).toBe('tesk://First')

  // An iPhone reports the next link as an event, and still names the first. Android names the new window's own.
  const [, onUrl] = addListener.mock.lastCall ?? []
  onUrl?.({ url: 'tesk://Second' })
  if (os === 'android') getInitialURL.mockResolvedValue('tesk://Second')
  expect(await getInitialLink()).toBe('tesk://Second')

  later(HOUR)
  if (os === 'android') getInitialURL.mockResolvedValue(null)
  expect(await getInitialLink()).toBeNull()
})

test('a push that was opened an hour ago does not open again', async () => {
  const response = (identifier: string) =>
    ({ notification: { request: { identifier, content: { data: { identifier } }, trigger: null } } }) as never
  const { Push } = jest.requireActual<typeof import('./push')>('./push')
  const listener = jest.fn()
  Push.onNotification(listener)
  jest.mocked(Notifications.addNotificationResponseReceivedListener).mock.lastCall?.[0](response('a'))
  expect(listener).toHaveBeenCalledWith({ data: { identifier: 'a' }, opened: true })

  later(HOUR)
  jest.mocked(Notifications.getLastNotificationResponse).mockReturnValue(response('a'))
  expect(await Push.getInitialNotification()).toBeUndefined()
  jest.mocked(Notifications.getLastNotificationResponse).mockReturnValue(response('b'))
  expect(await Push.getInitialNotification()).toEqual({ identifier: 'b' })
})
