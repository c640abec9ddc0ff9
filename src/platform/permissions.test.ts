import { os } from './device'
import { checkPermission } from './permissions'

// The phone's own file, where other tests get the browser's.
jest.unmock('./permissions')
jest.mock('expo-image-picker', () => ({
  getCameraPermissionsAsync: async () => ({ granted: false, canAskAgain: false }),
}))

test('only an iPhone knows without a request that it will not ask again', async () => {
  expect(await checkPermission('CAMERA')).toBe(os === 'ios' ? 'blocked' : 'denied')
})
