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

/** Whether an address, or an origin, lies on our own H5 host. Only such a page may learn the session key. */
export function isH5Page(url: string) {
  const origin = originOf(url)
  // To a browser a backslash ends the host; an iPhone reads on, and may find another one.
  return origin === originOf(settings.h5Host) && isSecure(origin) && !url.includes('\\')
}

export const getBrioH5Host = () => settings.brioH5Host
export const getMoxiFundH5Host = () => settings.moxiFundH5Host
export const getQuentaH5Host = () => settings.quentaH5Host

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
