/*
 * Redeems an exchange code for a signed-in user. `submit` first asks the server whether a picture
 * code is needed, then goes through `redeemWithCaptcha` or straight to `redeem`, and closes the
 * screen only after a success.
 */
import { useState } from 'react'
import { callApiBase, mainApi } from '@/api/client'
import { toastFailure } from '@/api/feedback'
import { isKickedOut } from '@/api/refusal'
import { SignInFirst } from '@/components/states/SignInFirst'
import { px } from '@/components/StyleSheet'
import { DigitCaptchaDialog } from '@/features/captcha/DigitCaptchaDialog'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'
import { timeout } from '@/platform/timing'
import { useStore } from '@/store/hooks'
import { SingleFieldForm } from './SingleFieldForm'

const CODE_LENGTH = 16
const CLOSE_DELAY_MS = 2000

/** Resolves to whether the code was accepted. */
async function redeem(cdkey: string, token?: string) {
  const { data: body } = await callApiBase(mainApi.cdkey.exchange, {
    params: { cdkey, token },
    showLoading: true,
    showLogin: true,
  })
  // Returns without a toast from here; the failure messages below are for other refusals.
  if (isKickedOut(body?.code)) return false
  if (body?.code === 0) Toast.show({ message: '兑换成功' })
  else if (body?.message) Toast.show({ message: body.message, textStyle: { lineHeight: px(42) } })
  else toastFailure()
  return body?.code === 0
}

/** Asks for a picture code until the redemption succeeds or the user closes the dialog. */
async function redeemWithCaptcha(cdkey: string) {
  const dialog = new DigitCaptchaDialog({ buttonText: '确认兑换', motto: '优秀理财师全用Varnolo' })
  try {
    // `null` means that the user closed the dialog. A failed try gets a new picture, and the loop
    // waits for another code.
    for (let token = await dialog.getCode(); token !== null; token = await dialog.getCode()) {
      if (await redeem(cdkey, token)) return true
      dialog.refreshImg()
    }
    return false
  } finally {
    // Runs on success, on closing and on an error, so the dialog does not outlive the redemption.
    dialog.dispose()
  }
}

export default function Exchange({ route }: ScreenProps<'Exchange'>) {
  const uid = useStore(({ user }) => user.uid)
  const [cdkey, setCdkey] = useState('')

  async function submit() {
    const call = { showLoading: true, showToast: true, showLogin: true }
    const { data: check } = await callApiBase(mainApi.cdkey.show_captcha, call)
    // Unless the server answers with code 0, `redeem` is not called and the screen stays open with
    // the typed code.
    if (check?.code !== 0) return
    const isRedeemed = await (check.data?.isShow ? redeemWithCaptcha(cdkey) : redeem(cdkey))
    if (!isRedeemed) return
    // Leaves the success toast readable before the screen goes.
    await timeout(CLOSE_DELAY_MS)
    NavigationService.back(route.key)
  }

  if (!uid) return <SignInFirst />
  return (
    <SingleFieldForm
      placeholder="请输入16位兑换码，不区分大小写"
      value={cdkey}
      buttonText="确认兑换"
      // `maxLength` would cut the end off a code that is pasted with a blank before it.
      onChangeText={(typed) => setCdkey(typed.trim().slice(0, CODE_LENGTH))}
      onSubmit={submit}
    />
  )
}
