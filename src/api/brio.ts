import { settings } from '@/settings'
import type { Call } from './client'
import { updateSession } from './endedSession'
import type { BrioEndpoint } from './endpoints'
import { toastFailure, whileLoading } from './feedback'
import { post } from './http'

/** The payload's fields are at the same level as `code`, which is a string: "0" for success. */
export type BrioBody<Payload = object> = Payload & { code: string; msg?: string }

/** A failure code that shows no toast: the caller checks for it and handles it. */
const LEFT_TO_THE_CALLER = '103001'

const isBrioBody = (body: object) => 'code' in body

export const getBrioHost = () => settings.brioHost
export const getBrioSet = () => settings.brioSet

export async function callBrioApiBase(
  { apiName }: BrioEndpoint,
  { params = {}, options = {}, showLoading, showToast, showLogin }: Call,
) {
  const url = `${getBrioHost()}/${getBrioSet()}${apiName}`
  const result = await whileLoading(showLoading, () => post<BrioBody>(url, params, options, isBrioBody))
  const { code, msg: message } = result.data ?? {}
  const isHandled = updateSession(result, { code: Number(code), message, isAwaited: showLogin })
  if (showToast && !isHandled && code !== '0' && code !== LEFT_TO_THE_CALLER) toastFailure()
  return result
}
