import { callApiBase, mainApi } from './client'
import { getSignInKey } from './endedSession'
import { toastFailure } from './feedback'

/** The URL of a new four-digit captcha image. After a failure, shows a toast and returns null. */
export async function getCaptchaImg() {
  // Outside the sign-in, a signed-in user redeems codes with one.
  const options = { isSignIn: getSignInKey() !== undefined }
  const { data: body } = await callApiBase(mainApi.user.digital_captcha, { options })
  if (body?.code === 0 && body.data?.img) return body.data.img
  toastFailure(body?.code === 0 ? undefined : body?.message)
  return null
}
