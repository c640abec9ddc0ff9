// The requests that end in a person's sign-in data, for the one-key view and the phone screens alike.
import type { Profile, SignInData } from '@/api/answers/user'
import { callApiBase, mainApi, type MainEndpoint } from '@/api/client'
import { getSignInKey } from '@/api/endedSession'
import { toastFailure } from '@/api/feedback'
import { Toast } from '@/overlays/Toast'
import { AppleSignIn } from '@/platform/AppleSignIn'
import { getWeChatCode } from '@/platform/WeChatAPI'
import { Actions } from '@/store/actions'
import { getStore } from '@/store/store'

/** The kind of account to which a phone is being bound. */
export const LoginType = { none: 'none', apple: 'apple', wechat: 'wechat' } as const
export type LoginType = keyof typeof LoginType

/** A WeChat or Apple account that still needs a phone. */
export interface Binding {
  readonly loginType?: LoginType | null
  readonly userData?: Pick<Profile, 'nickname' | 'avatar'>
}

let requestCount = 0

export const isRequestingSignIn = () => requestCount > 0

/** `data` is null unless the response contains a user. The user has then been told why. */
export async function requestSignIn(endpoint: MainEndpoint<SignInData>, params: object) {
  requestCount++
  const call = { params, options: { isSignIn: true }, showLoading: true, showToast: true }
  const { data: body } = await callApiBase(endpoint, call)
  requestCount--
  const data = body?.code === 0 && body.data?.user?.uid ? body.data : null
  if (body?.code === 0 && !data) toastFailure()
  return { data, code: body?.code }
}

/** Starts the session of a person who has a phone, with the key that came with their data. */
export function completeSignIn(data: SignInData) {
  getStore()?.dispatch(Actions.app.skey(getSignInKey() ?? ''))
  getStore()?.dispatch(Actions.user.signIn(data))
}

async function askWeChat() {
  try {
    const code = await getWeChatCode()
    return code === null ? null : (await requestSignIn(mainApi.user.we_chat_login, { code })).data
  } catch {
    Toast.show({ message: '微信登录出现异常，请稍后再试' })
    return null
  }
}

/** Null also when the user cancels, or has revoked the app's access. */
async function appleSignInRequest() {
  try {
    const credential = await AppleSignIn.request()
    const state = await AppleSignIn.getCredentialState(credential.user)
    if (state === 'authorized') return credential
    if (state !== 'revoked') Toast.show({ message: '苹果登录出现异常，请稍后再试' })
    return null
  } catch {
    return null
  }
}

const nameParts = ['familyName', 'givenName', 'middleName', 'namePrefix', 'nameSuffix', 'nickname'] as const

async function askApple() {
  const credential = await appleSignInRequest()
  if (!credential) return null
  const { data } = await requestSignIn(mainApi.user.login_by_apple, {
    email: credential.email ?? '',
    userId: credential.user,
    identityToken: credential.identityToken,
    authorizationCode: credential.authorizationCode,
    fullName: nameParts.map((part) => credential.fullName?.[part] ?? '').join(''),
  })
  return data
}

export type Provider = Exclude<LoginType, 'none'>

/** The sign-in data of the user's WeChat or Apple account, which may lack a phone; null when the attempt has ended. */
export const requestAccount = (provider: Provider) => (provider === LoginType.apple ? askApple() : askWeChat())
