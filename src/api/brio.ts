import { settings } from '@/settings'
import type { Call } from './client'
import type { BrioEndpoint } from './endpoints'
import { alertSessionEnded, askToSignIn, toastFailure, whileLoading } from './feedback'
import { followSession, post, SESSION_ENDED, SIGN_IN_NEEDED } from './http'

/** The payload's members stand beside the code, which is a text: "0" for success. */
export type BrioBody<Payload = object> = Payload & { code: string; msg?: string }

/** Not a success, and not the client's to report: the caller tells it from "0". */
const LEFT_TO_THE_CALLER = '103001'

export const getBrioHost = () => settings.brioHost
export const getBrioSet = () => settings.brioSet

export async function callBrioApiBase(
  { apiName }: BrioEndpoint,
  { params = {}, options = {}, showLoading, showToast, showLogin }: Call,
) {
  const url = `${getBrioHost()}/${getBrioSet()}${apiName}`
  const result = await whileLoading(showLoading, () => post<BrioBody>(url, params, options, (body) => 'code' in body))

  const code = result.data?.code
  const hasEnded = code === String(SESSION_ENDED)
  const needsSignIn = code === String(SIGN_IN_NEEDED)
  if (result.ok) followSession(result.headers, hasEnded || needsSignIn)

  if (hasEnded) alertSessionEnded(result.data?.msg)
  else if (needsSignIn && showLogin) askToSignIn()
  else if (showToast && code !== '0' && code !== LEFT_TO_THE_CALLER) toastFailure()
  return result
}
