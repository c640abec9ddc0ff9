/*
 * Checks that an overlay which code closes, and not the user, still settles the promise of whoever
 * opened it, as they would otherwise wait forever. Each entry of `layers` opens one overlay and
 * names the answer due, and a single test runs them all.
 */
import { act } from '@testing-library/react-native'
import { showCropper } from '@/components/pictures/ImageCropper'
import { showActionSheet } from '@/components/popups/ActionSheet'
import { DigitCaptchaDialog } from '@/features/captcha/DigitCaptchaDialog'
import BeforeLoginDialog from '@/features/signIn/BeforeLoginDialog'
import { EAppUpgradeState, showAppUpgradeDialog } from '@/features/updates/upgrade'
import { showAlert } from '@/overlays/Dialog'
import { closeModalLayers } from '@/overlays/FixedComponent'
import { os } from '@/platform/device'
import { SliderCaptchaDialog } from '@/screens/login/SliderCaptchaDialog'
import { renderLayers } from '@/testing/layers'

const picture = { uri: 'file:///a.jpg', width: 300, height: 300 }

/** The first code may have been refused just when the dialog closed. */
async function askForCodeTwice() {
  const dialog = new DigitCaptchaDialog({ buttonText: '确认兑换', motto: '' })
  await dialog.getCode()
  // Reached only once the first `getCode` has settled through the closing, so the second call asks
  // a dialog that is already gone and must still get an answer.
  dialog.refreshImg()
  return dialog.getCode()
}

const layers: [string, () => Promise<unknown>, unknown][] = [
  ['an alert', () => showAlert('网络请求失败', '重试'), undefined],
  ['an action sheet', () => showActionSheet({ options: ['相册', '拍照'] }), undefined],
  ['the picture cropper', () => showCropper(picture, { width: 100, height: 100 }), undefined],
  ['the digit captcha', askForCodeTwice, null],
  ['the slider captcha', () => new SliderCaptchaDialog().show(), null],
  ['the offer of an upgrade', () => showAppUpgradeDialog({ appUpdateState: EAppUpgradeState.canUpgrade }), undefined],
]
// Has to come before `test.each`, which reads the list while the file loads.
if (os === 'ios') layers.push(['the sign-in prompt', BeforeLoginDialog, false])

test.each(layers)('when code closes %s, whoever waits for it gets an empty answer', async (_, ask, emptyAnswer) => {
  renderLayers()
  const onAnswer = jest.fn()
  // `void` keeps the promise out of `act`, which would otherwise wait for an answer that comes
  // only after the closing.
  await act(async () => void ask().then(onAnswer))
  expect(onAnswer).not.toHaveBeenCalled()

  await act(async () => closeModalLayers())
  // Exactly one call with one argument, and `null` does not pass for `undefined`.
  expect(onAnswer.mock.calls).toEqual([[emptyAnswer]])
})
