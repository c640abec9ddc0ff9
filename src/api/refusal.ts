import type { MainBody } from './client'
import type { HttpResult } from './http'

/** The request needs a user who is signed in. */
export const SIGN_IN_NEEDED = 1000002
/** The server has ended the session, as after a sign-in on another phone. */
const SESSION_ENDED = 1000005

export const isKickedOut = (code: unknown) => code === SIGN_IN_NEEDED || code === SESSION_ENDED

/**
 * The server's message (maybe empty) when it refuses a request, as it does for a record that is gone. Null for a
 * success, and for the failures that a retry can mend: no response, or no session.
 */
export function refusalOf({ data: body }: HttpResult<MainBody>) {
  if (!body || body.code === 0 || isKickedOut(body.code)) return null
  return typeof body.message === 'string' ? body.message : ''
}
