import { settings } from '@/settings'
import type { Call } from './client'
import { needsNewSignIn } from './endedSession'
import type { BrioEndpoint } from './endpoints'
import { alertSessionEnded, askToSignIn, toastFailure, whileLoading } from './feedback'
import { post, SESSION_ENDED, SIGN_IN_NEEDED } from './http'

/** The payload's fields are at the same level as `code`, which is a string: "0" for success. */
export type BrioBody<Payload = object> = Payload & { code: string; msg?: string }

/** A failure code that shows no toast: the caller checks for it and handles it. */
const LEFT_TO_THE_CALLER = '103001'

const HAS_ENDED = String(SESSION_ENDED)
const NEEDS_SIGN_IN = String(SIGN_IN_NEEDED)

const family = {
  isBody: (body: object) => 'code' in body,
  endsSession: (code: unknown) => code === HAS_ENDED || code === NEEDS_SIGN_IN,
}

export const getBrioHost = () => settings.brioHost
export const getBrioSet = () => settings.brioSet

export async function callBrioApiBase(
  { apiName }: BrioEndpoint,
  { params = {}, options = {}, showLoading, showToast, showLogin }: Call,
) {
  const url = `${getBrioHost()}/${getBrioSet()}${apiName}`
  const result = await whileLoading(showLoading, () => post<BrioBody>(url, params, options, family))

  const code = result.data?.code
  if (result.ok && result.isFromOldSession && family.endsSession(code)) return result

  if (code === HAS_ENDED) alertSessionEnded(result.data?.msg)
  else if (code === NEEDS_SIGN_IN && (showLogin ?? needsNewSignIn())) askToSignIn()
  else if (showToast && code !== '0' && code !== LEFT_TO_THE_CALLER) toastFailure()
  return result
}
