import { stringify } from 'qs'
import { originOf } from '@/platform/webPage'
import { previewOrigin, settings } from '@/settings'
import { EChannel } from '@/slices/channels'

type Value = string | number | boolean | null | undefined
export type Query = Readonly<Record<string, Value | readonly Value[]>>

export const encodeParams = (query?: Query) => stringify(query, { arrayFormat: 'comma' })

/** A page of a mini program, or of a host that the caller puts in front. */
export const getMiniUrl = (path: string, query?: Query) => `${path}?${encodeParams(query)}`

export const getH5Url = (path: string, query?: Query) => settings.h5Host + getMiniUrl(path, query)

export const getCampaignUrl = (pageId: string) => `${settings.h5Host}/act/cms/${pageId}`

const isSecure = (origin: string) =>
  origin === previewOrigin || /^(https:|http:\/\/(localhost|127\.0\.0\.1)(:\d+)?$)/.test(origin)

function isOnHost(url: string, host: string) {
  const origin = originOf(url)
  return origin === originOf(host) && isSecure(origin)
}

/** Whether the origin of a page's message is our own H5 host. */
export const isH5Origin = (origin: string) => isOnHost(origin, settings.h5Host)

/** The query members that carry the session key and the device id. */
export const SESSION_MEMBERS: readonly string[] = ['sid', 'xTeskSid', 'udid']

/** In any other address, URL parsers may disagree about the host; and a fragment survives a redirect. */
const isPlainAddress = (url: string) => /^[!-~]+$/.test(url) && !/[#@\\]/.test(url)

const mayHoldSession = (url: string, host: string) => isPlainAddress(url) && isOnHost(url, host)

/**
 * Adds members to an address's query. Never put the session key or the device id into an address by hand: here
 * they are left out unless the address is plain and lies on `host`, which is one of our own.
 */
export function addQuery(url: string, query: Query, host = settings.h5Host) {
  const isTrusted = mayHoldSession(url, host)
  const members = Object.entries(query).filter(([name]) => isTrusted || !SESSION_MEMBERS.includes(name))
  const added = encodeParams(Object.fromEntries(members))
  if (!added) return url

  const [address = '', ...fragment] = url.split('#')
  const [path, ...ownQuery] = address.split('?')
  const fullQuery = [ownQuery.join('?'), added].filter(Boolean).join('&')
  return [`${path}?${fullQuery}`, ...fragment].join('#')
}

export const getBrioH5Host = () => settings.brioH5Host
export const getMoxiFundH5Host = () => settings.moxiFundH5Host
export const getQuentaH5Host = () => settings.quentaH5Host

/** Whether the origin of a page's message is one of the hosts that serve the fund pages. */
export const isFundOrigin = (origin: string) =>
  [getBrioH5Host(), getMoxiFundH5Host(), getQuentaH5Host()].some((host) => isOnHost(origin, host))

/** A page of the partner's fund tools, which take the session key as their sign-in. */
export function getFundToolUrl(path: string, skey: string) {
  const url = `${getQuentaH5Host()}/ruvanAgent/fund/${path}`
  // The partner reads the key without decoding it, so only what would end the value is encoded.
  const value = skey.replace(/[&#]/g, encodeURIComponent)
  return mayHoldSession(url, getQuentaH5Host()) ? `${url}?xTeskSid=${value}` : url
}

// The partner platform's pages that let a person in, and then lead on to `url`.

const c = EChannel.varno

const partnerPage = (page: string, query: Query) => getBrioH5Host() + getMiniUrl(`/pages/user/${page}`, query)
const redirectTo = (url: string) => `&redirect_url=${encodeURIComponent(url)}`
const from = (url: string) => `&from=${encodeURIComponent(url)}`

export const withMutualExcessUrl = (url: string) => partnerPage('accessMutual', { c }) + redirectTo(url)

export const getMutualShareUrl = (url: string, inviter: Value, sign: Value) =>
  partnerPage('accessMutual', { c, inviter, sign }) + redirectTo(url)

export const getSMShareUrl = (url: string, inviter: Value, sign: Value) =>
  partnerPage('login', { c, t: Date.now() }) + from(getMutualShareUrl(url, inviter, sign))

export const withInsureExcessUrl = (url: string) => partnerPage('accessInsurance', {}) + redirectTo(url)

export const getInsureShareUrl = (url: string, inviter: Value, sign: Value, shareId: Value) =>
  partnerPage('login', { c, inviter, sign, noNeedAssetAuth: 1 }) +
  from(getMiniUrl('/pages/user/accessInsurance', { shareId }) + redirectTo(url))
