import type { MainBody } from './client'
import { SESSION_ENDED, SIGN_IN_NEEDED, type HttpResult } from './http'

/**
 * The server's message (maybe empty) when it refuses a request, as it does for a record that is gone. Null for a
 * success, and for the failures that a retry can mend: no response, or no session.
 */
export function refusalOf({ data: body }: HttpResult<MainBody>) {
  if (!body || [0, SESSION_ENDED, SIGN_IN_NEEDED].includes(body.code)) return null
  return typeof body.message === 'string' ? body.message : ''
}
