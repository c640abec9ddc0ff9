// The HTTP request that both API families use, and the handling of the session key in its response.
import { AppCommon } from '@/platform/AppCommon'
import { device, getUniqueId, os } from '@/platform/device'
import { appConfig } from '@/settings'
import { Actions } from '@/store/actions'
import { isRecord } from '@/store/merge'
import { getSkey, getUid } from '@/store/session'
import { getStore } from '@/store/store'
import { endSession, hasDeadSession } from './endedSession'
import { extraHeaders } from './extraHeaders'

export const sKeyName = 'x-tesk-sid'

interface HttpSuccess<Body> {
  ok: true
  /** Their names are in lower case. */
  headers: Record<string, string>
  data: Body
  /** The request was sent before the current session began, so its code says nothing about this session. */
  isFromOldSession: boolean
}

/** No response, a status other than 2xx, or a body of the wrong shape. */
interface HttpFailure {
  ok: false
  headers: Record<string, string>
  data: null
}

export type HttpResult<Body> = HttpSuccess<Body> | HttpFailure

export interface RequestOptions {
  timeout?: number
  headers?: Record<string, string>
}

export const deviceId = getUniqueId().catch(() => '')

const defaultQuery = () =>
  new URLSearchParams({
    clientId: os === 'ios' ? '1' : '2',
    apiVer: appConfig.apiVersion,
    appVer: device.appVersion,
    channel: AppCommon.getChannel(),
    clientType: '1',
  })

/** What differs between the two API families. */
interface Family {
  isBody(body: Record<string, unknown>): boolean
  endsSession(code: unknown): boolean
}

const currentSession = () => ({ skey: getSkey(), uid: getUid() })

type Session = ReturnType<typeof currentSession>

/**
 * Stores a new session key, or ends the session, as the response says. `endCode` is its code if that ends a session.
 * Returns whether the response is from an old session.
 */
function updateSession(sent: Session, receivedKey: string | undefined, endCode: unknown) {
  const current = currentSession()
  const hasSession = current.skey !== '' || current.uid !== ''
  const isFromOldSession = current.skey !== '' && current.skey !== sent.skey

  // The server may only repeat a key that a sign-out has ended, or renew it for somebody who has left.
  const isNewKey = receivedKey !== sent.skey && receivedKey !== current.skey
  const storesKey = isNewKey && current.uid === sent.uid
  // A guest has no session to end. Clearing would cancel the worker before it marks its list as failed.
  const endsSession = endCode !== undefined && hasSession && !isFromOldSession

  if (receivedKey && storesKey) getStore()?.dispatch(Actions.app.skey(receivedKey))
  if (endsSession) endSession({ canSignInAgain: Number(endCode) === SIGN_IN_NEEDED })
  return isFromOldSession
}

/** Posts `params` as JSON, or as they are if they are a `FormData`. Never rejects. */
export async function post<Body>(
  url: string,
  params: object,
  { timeout = 20_000, headers }: RequestOptions,
  { isBody, endsSession }: Family,
): Promise<HttpResult<Body>> {
  const abort = new AbortController()
  const timer = setTimeout(() => abort.abort(), timeout)
  try {
    const udid = await deviceId
    const session = currentSession()
    const isForm = params instanceof FormData
    const response = await fetch(`${url}?${defaultQuery()}`, {
      method: 'POST',
      credentials: 'omit',
      signal: abort.signal,
      body: isForm ? params : JSON.stringify(params),
      headers: {
        // For a form, `fetch` sets the content type itself, with the multipart boundary.
        ...(!isForm && { 'Content-Type': 'application/json' }),
        'Cache-Control': 'no-cache',
        Origin: '',
        'X-tesk-udid': udid,
        'X-tesk-androidid': AppCommon.getAndroidId(),
        ...headers,
        [sKeyName]: hasDeadSession() ? '' : session.skey,
        ...extraHeaders,
      },
    })
    const responseHeaders = Object.fromEntries(response.headers)
    const body: unknown = response.ok ? await response.json() : null
    if (!isRecord(body) || !isBody(body)) return { ok: false, headers: responseHeaders, data: null }

    const endCode = endsSession(body.code) ? body.code : undefined
    const isFromOldSession = updateSession(session, responseHeaders[sKeyName], endCode)
    return { ok: true, headers: responseHeaders, data: body as Body, isFromOldSession }
  } catch {
    return { ok: false, headers: {}, data: null }
  } finally {
    clearTimeout(timer)
  }
}

export const SIGN_IN_NEEDED = 1000002
export const SESSION_ENDED = 1000005

export const isKickedOut = (code: unknown) => code === SIGN_IN_NEEDED || code === SESSION_ENDED
