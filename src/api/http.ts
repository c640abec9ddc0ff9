// What both API families share: how a request goes out, and how the session follows the answers.
import { AppCommon } from '@/platform/AppCommon'
import { device, getUniqueId, os } from '@/platform/device'
import { appConfig } from '@/settings'
import { Actions } from '@/store/actions'
import { isRecord } from '@/store/merge'
import { getSkey } from '@/store/session'
import { getStore } from '@/store/store'
import { extraHeaders } from './extraHeaders'

export const sKeyName = 'x-tesk-sid'

/** Header names are in lower case. No answer, another status than 2xx and a body of the wrong shape are not `ok`. */
export type HttpResult<Body> =
  { ok: true; headers: Record<string, string>; data: Body } | { ok: false; headers: Record<string, string>; data: null }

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

/** How a family's bodies are read. */
interface Family {
  isBody(body: Record<string, unknown>): boolean
  endsSession(code: unknown): boolean
}

/** Posts a record as JSON, or a form as it is, and keeps the session in step with the answer. Never fails. */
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
    const sentKey = getSkey()
    const isForm = params instanceof FormData
    const response = await fetch(`${url}?${defaultQuery()}`, {
      method: 'POST',
      credentials: 'omit',
      signal: abort.signal,
      body: isForm ? params : JSON.stringify(params),
      headers: {
        // A form's content type carries its boundary, which only `fetch` knows.
        ...(!isForm && { 'Content-Type': 'application/json' }),
        'Cache-Control': 'no-cache',
        Origin: '',
        'X-tesk-udid': udid,
        'X-tesk-androidid': AppCommon.getAndroidId(),
        ...headers,
        [sKeyName]: sentKey,
        ...extraHeaders,
      },
    })
    const answered = Object.fromEntries(response.headers)
    const body: unknown = response.ok ? await response.json() : null
    if (!isRecord(body) || !isBody(body)) return { ok: false, headers: answered, data: null }

    // A request that went out before a sign-in says nothing about the session that has begun since.
    const isOutdated = !sentKey && getSkey() !== ''
    // A key that merely comes back is no news: it would undo a sign-out that happened meanwhile.
    const skey = answered[sKeyName]
    if (skey && skey !== sentKey && skey !== getSkey()) getStore()?.dispatch(Actions.app.skey(skey))
    if (endsSession(body.code) && !isOutdated) getStore()?.dispatch(Actions.user.clear())
    return { ok: true, headers: answered, data: body as Body }
  } catch {
    return { ok: false, headers: {}, data: null }
  } finally {
    clearTimeout(timer)
  }
}

export const SIGN_IN_NEEDED = 1000002
export const SESSION_ENDED = 1000005

export const isKickedOut = (code: unknown) => code === SIGN_IN_NEEDED || code === SESSION_ENDED
