/*
 * Ties the sign-in endpoints to their answers. Logins and phone bindings share `SignInData`, so
 * one handler can take either result.
 */
import type { SignInData } from './user'

export interface SentCode {
  /** Seconds until another code may be asked for. */
  readonly delay?: number
}

export interface SignInAnswers {
  'user/digital_captcha': { img: string }
  'user/login_token': SentCode
  'user/login': SignInData
  'user/bind_mobile': SignInData
  'user/carrier_login': SignInData
  'user/bind_carrier_mobile': SignInData
  'user/we_chat_login': SignInData
  'user/login_by_apple': SignInData
}
