// The HTTP request that both API families use, and the handling of the session key in its response.
import { AppCommon } from '@/platform/AppCommon'
import { device, getUniqueId, os } from '@/platform/device'
import { appConfig } from '@/settings'
import { Actions } from '@/store/actions'
import { isRecord } from '@/store/merge'
import { getSkey, getUid, isLogin } from '@/store/session'
import { getStore } from '@/store/store'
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

interface Session {
  skey: string
  uid: ReturnType<typeof getUid>
}

/** Stores a new session key, or signs the user out, as the response says. Returns whether it is from an old session. */
function updateSession(sent: Session, receivedKey: string | undefined, hasSessionEnded: boolean) {
  const currentKey = getSkey()
  const isFromOldSession = currentKey !== '' && currentKey !== sent.skey
  const isForOtherUser = isFromOldSession && getUid() !== sent.uid

  // Storing a key that the server only echoes would undo a sign-out that happened in the meantime.
  const isNewKey = receivedKey !== sent.skey && receivedKey !== currentKey
  if (receivedKey && isNewKey && !isForOtherUser) getStore()?.dispatch(Actions.app.skey(receivedKey))

  // A guest has no session to end. Clearing would cancel the worker before it marks its list as failed.
  const hasSession = getSkey() !== '' || isLogin()
  if (hasSessionEnded && hasSession && !isFromOldSession) getStore()?.dispatch(Actions.user.clear())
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
    const session = { skey: getSkey(), uid: getUid() }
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
        [sKeyName]: session.skey,
        ...extraHeaders,
      },
    })
    const responseHeaders = Object.fromEntries(response.headers)
    const body: unknown = response.ok ? await response.json() : null
    if (!isRecord(body) || !isBody(body)) return { ok: false, headers: responseHeaders, data: null }

    const isFromOldSession = updateSession(session, responseHeaders[sKeyName], endsSession(body.code))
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
