// The system has closed the app's window, and opens a new one while the scripts still run.
import { act, render, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { showAlert } from '@/overlays/Dialog'
import { closeAllLayers } from '@/overlays/FixedComponent'
import { phone } from '@/platform/phone.web'
import { ACTIONTYPE } from '@/platform/RiskControl'
import { Actions } from '@/store/actions'
import { setNeed1KeyLogin } from '@/store/reviewMode'
import { getStore } from '@/store/store'
import { callsOf, settle } from '@/testing/app'
import { answer, hold } from '@/testing/backEnd'
import { Root } from './Root'

async function wait() {
  for (let round = 0; round < 3; round++) {
    await settle()
    await act(() => jest.advanceTimersByTimeAsync(300))
  }
}

function openWindow() {
  render(<Root />)
  return wait()
}

function closeWindow() {
  screen.unmount()
  return wait()
}

const currentScreen = () => NavigationService.currentRoute()?.name

beforeEach(() => {
  jest.useFakeTimers()
})

test.each([
  ['a link', { 'Linking.getInitialURL': 'tesk://Help' }],
  ['a push', { 'Push.getInitialNotification': { routeKey: 'tesk://Help' } }],
])('%s that opens the new window is followed once it has started', async (_, answers) => {
  await openWindow()
  expect(currentScreen()).toBe('Home')
  await closeWindow()

  Object.assign(phone.answers, answers)
  const respond = hold('push/start_up')
  await openWindow()
  expect(currentScreen()).toBe('Splash')
  await act(respond)
  await wait()
  expect(currentScreen()).toBe('Help')
})

test('the new window shows the advertisement in full, and no dialog of the last one', async () => {
  const source = { imageUrl: 'https://image.test/ad.jpg', sourceType: 1, jumpUrl: 'tesk://Help' }
  await openWindow()
  act(() => {
    getStore()?.dispatch(Actions.app.flagShowedPolicy(false))
    getStore()?.dispatch(Actions.app.setSplash(source))
    void showAlert('提示', '知道了')
  })
  expect(screen.getByText('知道了')).toBeOnTheScreen()
  await closeWindow()

  answer('push/start_up', { source })
  await openWindow()
  expect(screen.queryByText('知道了')).toBeNull()
  expect(screen.getByText(/跳过/)).toBeOnTheScreen()
  await act(() => jest.advanceTimersByTimeAsync(5000))
  await wait()
  expect(currentScreen()).toBe('Home')
})

test('a sign-in opens after the last window has closed with the one-key view', async () => {
  phone.answers['RNQVRiskControl.showAuthView'] = async () =>
    phone.emit('authViewEvent', { actionType: ACTIONTYPE.AUTH_SHOWED })
  async function openSignIn() {
    await openWindow()
    setNeed1KeyLogin(true)
    act(() => {
      getStore()?.dispatch(Actions.app.setAgreementVer({ newRegVer: '1.0', newPriVer: '1.0' }))
      closeAllLayers()
      void NavigationService.toSignIn()
    })
    await wait()
  }
  await openSignIn()
  await closeWindow()
  await openSignIn()
  expect(callsOf('RNQVRiskControl.showAuthView')).toHaveLength(2)
})
