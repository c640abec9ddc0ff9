import { call as step } from 'typed-redux-saga'
import { device, os } from '@/platform/device'
import { Purchase } from '@/platform/Purchase'
import { quietly } from '@/platform/quietly'
import { appConfig, settings } from '@/settings'
import type { Answer } from './answers'
import { callBrioApiBase, type BrioBody } from './brio'
import { kezApi, type BrioEndpoint, type MainPath } from './endpoints'
import { countAwaited, updateSession } from './endedSession'
import { toastFailure, whileLoading } from './feedback'
import { deviceId, post, type HttpResult, type RequestOptions } from './http'
import { SIGN_IN_NEEDED } from './refusal'

export interface MainBody<Data = unknown> {
  /** 0 for success. */
  code: number
  message?: string
  data?: Data | null
  /** The server's clock, in seconds. */
  time?: number
}

export type MainEndpoint<Data = unknown> = (
  params?: object,
  options?: RequestOptions,
) => Promise<HttpResult<MainBody<Data>>>

export type Endpoint = MainEndpoint | BrioEndpoint

/** A flag passed as `undefined` counts as off; only an omitted flag keeps its default. */
export interface CallFlags {
  showLoading?: boolean
  showToast?: boolean
  /**
   * The user has sent this request, and waits for it: if the session has ended, ask them to sign in, and keep their data
   * until then. Off for what they have not asked for: a poll, a refresh, a report.
   */
  showLogin?: boolean
}

/** The flags of a background request: no loading overlay, no toast and no sign-in. */
export const unseen = { showLoading: false, showToast: false, showLogin: false } as const

export interface Call extends CallFlags {
  params?: object
  options?: RequestOptions
}

type BodyOf<E> = E extends BrioEndpoint
  ? BrioBody<Answer<E['apiName']>>
  : E extends MainEndpoint<infer Data>
    ? MainBody<Data>
    : never

type PayloadOf<E> = E extends MainEndpoint<infer Data> ? Data : BodyOf<E>

type GroupOf<Path> = Path extends `${infer Group}/${string}` ? Group : never

type MainApi = {
  readonly [Group in GroupOf<MainPath>]: {
    readonly [Path in MainPath as Path extends `${Group}/${infer Name}` ? Name : never]: MainEndpoint<Answer<Path>>
  }
}

let clockOffset = 0

/** Now by the server's clock, in milliseconds. */
export const getServerTime = () => Date.now() + clockOffset

// No endpoint's data part is a list.
const isMainBody = ({ code, data }: Record<string, unknown>) =>
  typeof code === 'number' && !(code === 0 && Array.isArray(data))

function endpointAt(path: string): MainEndpoint {
  return async (params = {}, options = {}) => {
    const result = await post<MainBody>(`${settings.apiHost}/${path}`, params, options, isMainBody)
    if (typeof result.data?.time === 'number') clockOffset = result.data.time * 1000 - Date.now()
    return result
  }
}

function buildTree(paths: readonly string[]) {
  const tree: Record<string, Record<string, MainEndpoint>> = {}
  for (const path of paths) {
    const [group = '', name = ''] = path.split('/')
    tree[group] = { ...tree[group], [name]: endpointAt(path) }
  }
  return tree as MainApi
}

/** `user/login` is `mainApi.user.login`. Hand an endpoint to one of the call forms below. */
export const mainApi = buildTree(kezApi)

async function callMainApi(endpoint: MainEndpoint, { params, options, showLoading, showToast, showLogin }: Call) {
  const result = await whileLoading(showLoading, () => endpoint(params, options))
  const { code, message } = result.data ?? {}
  const isHandled = updateSession(result, { code, message, isAwaited: showLogin })
  if (showToast && !isHandled && code !== 0 && code !== SIGN_IN_NEEDED) toastFailure(message)
  return result
}

let requestGate: (() => Promise<void>) | undefined

/** From now on, every request waits for `gate` before it is sent. */
export function setRequestGate(gate: typeof requestGate) {
  requestGate = gate
}

async function send(endpoint: Endpoint, call: Call): Promise<HttpResult<{ code: number | string; data?: unknown }>> {
  if (requestGate) await requestGate()
  const result = typeof endpoint === 'function' ? callMainApi(endpoint, call) : callBrioApiBase(endpoint, call)
  if (call.showLogin) countAwaited(result)
  return result
}

/** The whole result. Shows nothing unless a flag asks for it. None of the call forms ever throws. */
export const callApiBase = <E extends Endpoint>(endpoint: E, call: Call = {}) =>
  send(endpoint, call) as Promise<HttpResult<BodyOf<E>>>

const withFeedback = (call?: Call): Call => ({ showLoading: true, showToast: true, ...call })

/** The whole result of a success, else null. `showLoading` may be passed in place of `params` or `options`. */
export async function callApi<Data>(
  endpoint: MainEndpoint<Data>,
  params: object | boolean = {},
  options: RequestOptions | boolean = {},
  showLoading = true,
) {
  const call =
    typeof params === 'boolean'
      ? { showLoading: params }
      : typeof options === 'boolean'
        ? { params, showLoading: options }
        : { params, options, showLoading }
  const result: HttpResult<MainBody<Data>> = await callApiBase(endpoint, withFeedback(call))
  return result.ok && result.data.code === 0 ? result : null
}

/** The data of a success (the data part; in the brio family the whole body), else null. */
export async function execApi<E extends Endpoint>(endpoint: E, call?: Call) {
  const { data } = await send(endpoint, withFeedback(call))
  if (typeof endpoint !== 'function') return (data?.code === '0' ? data : null) as PayloadOf<E> | null
  return (data?.code === 0 ? (data.data ?? null) : null) as PayloadOf<E> | null
}

/** `execApi` as a step of a worker. */
export const execApiSaga = <E extends Endpoint>(endpoint: E, call?: Call) => awaiting(() => execApi(endpoint, call))

/**
 * Sends a change that the user makes, and resolves to whether it succeeded. It asks for a sign-in if the session has
 * ended. A success may lack a data part, which `execApi` can't tell.
 */
export const submitApi = async (endpoint: MainEndpoint, call?: Call) =>
  (await callApiBase(endpoint, withFeedback({ showLogin: true, ...call }))).data?.code === 0

/** `submitApi` as a step of a worker. */
export const submitApiSaga = (endpoint: MainEndpoint, call?: Call) => awaiting(() => submitApi(endpoint, call))

/** The whole result as a step of a worker, with the loading overlay and the toasts on by default. */
export const callApiSaga = <E extends Endpoint>(endpoint: E, call?: Call) =>
  awaiting(() => callApiBase(endpoint, withFeedback(call)))

function* awaiting<Result>(request: () => Promise<Result>) {
  return (yield* step(request)) as Result
}

if (os === 'ios') {
  quietly(async () =>
    Purchase.initIAP?.({
      rechargeAd: `${settings.apiHost}/pay/recharge`,
      iapCheckAd: `${settings.apiHost}/iap/iap_check`,
      'X-tesk-udid': await deviceId,
      'X-tesk-apiVer': appConfig.apiVersion,
      'X-tesk-appVer': device.appVersion,
      'X-tesk-clientId': '1',
    }),
  )
}
