import { requestPermissionsAsync } from 'expo-notifications'
import { PermissionsAndroid } from 'react-native'
import { requestPermission } from './permissions'
import { phone } from './phone.web'
import { Push } from './push'
import { createSignal } from './timing'

// The phone's own files, where other tests get the browser's.
jest.unmock('./permissions')
jest.unmock('./push')
jest.mock('expo-notifications', () => ({ requestPermissionsAsync: jest.fn(), setNotificationHandler() {} }))

type Answer = (answer: unknown) => void

test.each([
  ['is answered', (answer: Answer) => answer({ granted: true })],
  ['fails', (answer: Answer) => answer(Promise.reject(new Error('No activity')))],
  ['loses its answer', phone.foreground],
])('a permission request waits until the one before it %s', async (_, settle) => {
  jest.useFakeTimers()
  const wait = () => jest.advanceTimersByTimeAsync(30_000)
  const notifications = createSignal<unknown>()
  jest.mocked(requestPermissionsAsync).mockReturnValue(notifications.promise as never)
  const request = jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('granted')

  Push.requestPermissions()
  const phoneState = requestPermission('READ_PHONE_STATE')
  phone.background()
  await wait()
  expect(request).not.toHaveBeenCalled()

  settle(notifications.emit)
  await wait()
  expect(request).toHaveBeenCalledTimes(1)
  expect(await phoneState).toBe('granted')
})
