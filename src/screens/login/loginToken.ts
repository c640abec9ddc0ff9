/*
 * Gets an SMS code sent once the user has passed a captcha, digits when isAudit() holds and a
 * slider otherwise. Both ways add the captcha's result to the same request. They resolve with {}
 * when a success carries no data, so null alone means that no code was sent.
 */
import type { SentCode } from '@/api/answers/signIn'
import { callApiBase, mainApi } from '@/api/client'
import { toastFailure } from '@/api/feedback'
import { DigitCaptchaDialog } from '@/features/captcha/DigitCaptchaDialog'
import { showAlert } from '@/overlays/Dialog'
import { isAudit } from '@/store/reviewMode'
import { SliderCaptchaDialog } from './SliderCaptchaDialog'

export const LoginTokenType = { login: 'LOGIN', bindMobile: 'BIND_MOBILE' } as const

const RISKY_DEVICE = 9005012

/**
 * Counts over all requests until the app restarts; a success doesn't reset it.
 */
let noResults = 0

const explain = (text: string) => void showAlert(text, '知道了', '')

async function requestCode(params: object, showToast: boolean) {
  const options = { isSignIn: true }
  const { data } = await callApiBase(mainApi.user.login_token, { params, options, showLoading: true, showToast })
  return data
}

async function bySlider(request: object) {
  const dialog = new SliderCaptchaDialog()
  const captcha = await dialog.show()
  dialog.dispose()
  // Undefined means that no result came and is explained; null ends quietly.
  if (captcha === undefined) {
    explain(++noResults === 1 ? '未获取到验证结果，请重新验证' : '未获取到验证结果，请重启APP后再试')
  }
  if (!captcha) return null

  // The general toast is off, because the failures are told apart below.
  const answer = await requestCode({ ...request, captcha }, false)
  if (answer?.code === 0) return answer.data ?? {}
  if (answer?.code === RISKY_DEVICE) explain('经检测你当前操作环境可能存在风险，请切换网络或稍后再试')
  else toastFailure(answer?.message)
  return null
}

async function byDigits(request: object) {
  const dialog = new DigitCaptchaDialog({ buttonText: '发送验证码', motto: '让投资变简单' })
  try {
    // A refused code fetches a new picture and waits for new digits, until the dialog gives null.
    for (let token = await dialog.getCode(); token !== null; token = await dialog.getCode()) {
      const answer = await requestCode({ ...request, captcha: { token } }, true)
      if (answer?.code === 0) return answer.data ?? {}
      dialog.refreshImg()
    }
    return null
  } finally {
    dialog.dispose()
  }
}

/** Requests an SMS code, after a captcha. Null when the user gave up, or has been told what went wrong. */
export function loginToken(bindMobile: boolean, mobile: string): Promise<SentCode | null> {
  const request = { type: bindMobile ? LoginTokenType.bindMobile : LoginTokenType.login, mobile }
  return isAudit() ? byDigits(request) : bySlider(request)
}
