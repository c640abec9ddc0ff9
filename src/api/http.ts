// The HTTP request that both API families use.
import { AppCommon } from '@/platform/AppCommon'
import { device, getUniqueId, os } from '@/platform/device'
import { appConfig } from '@/settings'
import { isRecord } from '@/store/merge'
import { currentSender, type Sender } from './endedSession'
import { extraHeaders } from './extraHeaders'

export const sKeyName = 'x-tesk-sid'

interface HttpSuccess<Body> {
  ok: true
  /** Their names are in lower case. */
  headers: Record<string, string>
  data: Body
  sender: Sender
  /** The session key that came with the response, if any. */
  skey: string | undefined
}

/** No response, a status other than 2xx, or a body of the wrong shape. */
interface HttpFailure {
  ok: false
  headers: Record<string, string>
  data: null
  /** It took a while to fail, unlike without a network: the server may have got it, and still be carrying it out. */
  mayHaveArrived: boolean
}

export type HttpResult<Body> = HttpSuccess<Body> | HttpFailure

export interface RequestOptions {
  timeout?: number
  headers?: Record<string, string>
  /** A step of the sign-in. The session keeps its own key until the sign-in is complete. */
  isSignIn?: boolean
}

export const deviceId = getUniqueId().catch(() => '')

/** Without a network, a request fails sooner than that. */
const SURE_FAILURE_MS = 1000

const defaultQuery = () =>
  new URLSearchParams({
    clientId: os === 'ios' ? '1' : '2',
    apiVer: appConfig.apiVersion,
    appVer: device.appVersion,
    channel: AppCommon.getChannel(),
    clientType: '1',
  })

/** Posts `params` as JSON, or as they are if they are a `FormData`. Never rejects. `isBody` tells a body's shape. */
export async function post<Body>(
  url: string,
  params: object,
  { timeout = 20_000, headers, isSignIn }: RequestOptions,
  isBody: (body: Record<string, unknown>) => boolean,
): Promise<HttpResult<Body>> {
  const abort = new AbortController()
  const timer = setTimeout(() => abort.abort(), timeout)
  const startTime = Date.now()
  const fail = (headers = {}): HttpFailure => {
    return { ok: false, headers, data: null, mayHaveArrived: Date.now() - startTime > SURE_FAILURE_MS }
  }
  try {
    const udid = await deviceId
    const sender = currentSender(isSignIn)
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
        [sKeyName]: sender.skey,
        ...extraHeaders,
      },
    })
    const responseHeaders = Object.fromEntries(response.headers)
    const body: unknown = response.ok ? await response.json() : null
    if (!isRecord(body) || !isBody(body)) return fail(responseHeaders)
    return { ok: true, headers: responseHeaders, data: body as Body, sender, skey: responseHeaders[sKeyName] }
  } catch {
    return fail()
  } finally {
    clearTimeout(timer)
  }
}
