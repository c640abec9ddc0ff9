/*
 * Sets the answers that the simulated phone gives to permission calls, then checks the result, the
 * requests made and the dialogs opened.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { os } from '@/platform/device'
import { phone } from '@/platform/phone.web'
import { callsOf, renderInApp } from '@/testing/app'
import { Dialog } from './Dialog'
import { PermissionCheck } from './PermissionCheck'

// Each row holds the answer to the check, the answer to the request, the expected result and the
// number of dialogs. Only `denied` leads to a request. A thrown error gives false without a
// dialog, as `unavailable` does.
test.each([
  ['granted', undefined, true, 0],
  ['denied', 'limited', true, 0],
  ['denied', 'denied', false, 1],
  ['blocked', undefined, false, 1],
  ['unavailable', undefined, false, 0],
  [new Error('broken'), undefined, false, 0],
])('the camera is %s, and on request %s', async (status, onRequest, allowed, dialogs) => {
  phone.answers = { 'Permissions.check': status, 'Permissions.request': onRequest }
  expect(await PermissionCheck.checkCamera()).toBe(allowed)
  expect(callsOf('Permissions.request')).toHaveLength(onRequest ? 1 : 0)
  expect(Dialog.size).toBe(dialogs)
})

test('a refused album permission offers to open the system settings', async () => {
  await renderInApp()
  phone.answers['Permissions.check'] = 'blocked'
  await act(PermissionCheck.checkPhoto)
  const name = os === 'ios' ? '手机相册' : '写入存储'
  expect(screen.getByText(`抱歉，你未开启${name}访问权限，请进入APP设置中开启对应权限。`)).toBeTruthy()
  await act(async () => fireEvent.press(screen.getByText('去设置')))
  expect(callsOf('Linking.openURL')).toEqual([['app-settings:']])
})

test('a permission that the system does not have is not requested', async () => {
  Object.assign(phone, { systemVersion: '13', answers: { 'Permissions.check': 'blocked' } })
  expect(await PermissionCheck.checkAndroidWriteStorage()).toBe(true)
  // On iOS the blocked answer gives false, but tracking has an empty `onRefused`, so no dialog
  // opens.
  expect(await PermissionCheck.checkIosTrack()).toBe(os === 'android')
  expect(Dialog.size).toBe(0)
  // Comes after the dialog count, since on iOS this refusal opens one.
  expect(await PermissionCheck.checkPhoto()).toBe(os === 'android')
})
