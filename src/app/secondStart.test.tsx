// The system has closed the app's window, and opens a new one while the scripts still run.
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { showAlert } from '@/overlays/Dialog'
import { closeAllLayers } from '@/overlays/FixedComponent'
import { Toast } from '@/overlays/Toast'
import { phone } from '@/platform/phone.web'
import { ACTIONTYPE } from '@/platform/RiskControl'
import { Actions } from '@/store/actions'
import { setNeed1KeyLogin } from '@/store/reviewMode'
import { getStore } from '@/store/store'
import { callsOf, settle } from '@/testing/app'
import { answer, hold } from '@/testing/backEnd'
import { press, type } from '@/testing/steps'
import { personOf, profileOf, samplePeople } from '../../preview/backend/data/people'
import { Root } from './Root'

/**
 * Goes round three times, 900 ms in all, because a timer may start a request whose answer starts
 * the next timer.
 */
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

/**
 * Removes the React tree alone. The store and all variables of the modules live on, and it is this
 * leftover state that the tests put in the way of the second window.
 */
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
  // The first window runs without a link, so that the second one meets modules that have already
  // been through a start.
  await openWindow()
  expect(currentScreen()).toBe('Home')
  await closeWindow()

  Object.assign(phone.answers, answers)
  // Keeps the second start on the splash screen, to show that the link waits and does not open its
  // screen too early.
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
    // Not awaited, as nobody ever answers this dialog. It is still open when the window closes.
    void showAlert('提示', '知道了')
  })
  // Proves that the dialog was there, without which its absence in the next window would mean
  // nothing.
  expect(screen.getByText('知道了')).toBeOnTheScreen()
  await closeWindow()

  answer('push/start_up', { source })
  await openWindow()
  expect(screen.queryByText('知道了')).toBeNull()
  expect(screen.getByText(/跳过/)).toBeOnTheScreen()
  // Lets the advertisement run its time without a press on the skip button.
  await act(() => jest.advanceTimersByTimeAsync(5000))
  await wait()
  expect(currentScreen()).toBe('Home')
})

test('a sign-in opens after the last window has closed with the one-key view', async () => {
  // Reports the view as shown and never as closed, so the window goes away while the app still
  // believes that it is open.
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
  // One call for each window. A flag left over from the first would have stopped the second.
  expect(callsOf('RNQVRiskControl.showAuthView')).toHaveLength(2)
})

const go = NavigationService
const text = '每月结余五千元应该怎么安排？'

// The steps of each case end with the pay sheet open, and the press that pays is the same for all.
test.each([
  ['a question', [() => go.navigate('QaOnline', { uid: '10003' }), type(/问题内容/, text), press('提问')]],
  ['a booking', [() => go.navigate('ConsultOrder', { consultId: 1 }), type(/个人情况/, text), press('立即支付')]],
  ['a course', [() => go.navigate('KezCourseDetail', { courseId: 301 }), press(/Varno币购买/)]],
])('%s that was paid in the last window is confirmed by a toast in the new one', async (_, steps) => {
  async function run(...more: (() => unknown)[]) {
    for (const step of more) {
      // `void` hides a returned promise from `act`, which would otherwise expect to be awaited.
      // The wait below gives it time to finish.
      act(() => void step())
      await wait()
    }
  }
  await openWindow()
  await run(
    () => getStore()?.dispatch(Actions.app.skey('preview-client')),
    () => getStore()?.dispatch(Actions.user.set({ user: profileOf(personOf(samplePeople.client)!) })),
    closeAllLayers,
    ...steps,
  )
  // The first window closes before this answer arrives, so the confirmation falls to the second.
  const respond = hold('pay/pay_result')
  await run(() => fireEvent.press(screen.getAllByRole('button', { name: '立即支付' }).at(-1)!))
  await closeWindow()

  await openWindow()
  await run(() => go.navigate('Help'))
  // Spied on after the new window has opened, so that no earlier toast can satisfy the check.
  const toast = jest.spyOn(Toast, 'show')
  await act(respond)
  await wait()
  expect(toast).toHaveBeenCalledWith({ message: '支付成功' })
  // The toast must not take the user away from the screen they have opened since.
  expect(currentScreen()).toBe('Help')
})
