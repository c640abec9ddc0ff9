/*
 * Checks when the phone's `readClipboard` reaches the system clipboard, by sending blur and focus
 * events to the app's own listeners.
 */
import { getStringAsync } from 'expo-clipboard'
import { AppState } from 'react-native'
import { readClipboard } from './clipboard'
import { os } from './device'

// The phone's own files, where other tests get the browser's.
jest.unmock('./clipboard')
// `whenFocused` comes from here, so the wait for the focus is real too.
jest.unmock('./lifecycle')
jest.mock('expo-clipboard', () => ({ getStringAsync: jest.fn(async () => 'copied') }))
jest.mock('expo-sensors', () => ({}))

const emit = (event: 'blur' | 'focus') =>
  jest.mocked(AppState.addEventListener).mock.calls.forEach(([name, listener]) => name === event && listener('active'))

test('the clipboard is read at once on iOS, and on Android only with the focus', async () => {
  emit('blur')
  const text = readClipboard()
  // Lets pending promise callbacks run, so that iOS has made its call.
  await null
  expect(getStringAsync).toHaveBeenCalledTimes(os === 'ios' ? 1 : 0)
  emit('focus')
  expect(await text).toBe('copied')
})
