// Pages often share their own address, which holds the session key and the device id.
import { deviceId } from '@/api/http'
import { SESSION_MEMBERS } from '@/components/format/addresses'
import { originOf } from '@/platform/webPage'
import { settings } from '@/settings'
import { getSkey } from '@/store/session'
import type { ShareContent } from './ShareItem'

/** Links inside links are followed this deep. The partner's sign-in links nest twice. */
const MAX_DEPTH = 4

/** Decodes ASCII, however often it was encoded. Unlike `decodeURIComponent`, it never throws. */
const decode = (text: string) =>
  text.replace(/%(?:25)*([0-7][\da-f])/gi, (_, hex: string) => String.fromCharCode(parseInt(hex, 16)))

/** Matches one of the characters, percent-encoded `depth` times. */
function patternFor(characters: string, depth: number) {
  if (depth === 0) return new RegExp(`([${characters}])`)
  const codes = [...characters].map((character) => character.charCodeAt(0).toString(16))
  return new RegExp(`(%${'25'.repeat(depth - 1)}(?:${codes.join('|')}))`, 'i')
}

const hostOf = (url: string) => originOf(url).replace(/^https?:/, '')

function isOnOwnHost(url: string) {
  const { h5Host, brioH5Host, moxiFundH5Host, quentaH5Host } = settings
  return [h5Host, brioH5Host, moxiFundH5Host, quentaH5Host].map(hostOf).includes(hostOf(url))
}

function isSessionMember(member: string, isOwnLink: boolean, secrets: readonly string[]) {
  const [name = '', ...valueParts] = decode(member).split('=')
  const value = valueParts.join('=')
  if (!SESSION_MEMBERS.includes(name)) return secrets.includes(value)
  // Other sites have a `sid` of their own, which their links need.
  return isOwnLink || secrets.some((secret) => value.includes(secret))
}

/**
 * Removes the session's members from the query and the fragment, and leaves every other byte as it is.
 * A link at `depth` 1 is the encoded value of another link's member, such as `redirect_url`.
 */
function stripLink(link: string, secrets: readonly string[], depth = 0, isInOwnLink = true): string {
  const [address = '', ...parts] = link.split(patternFor('?&#', depth))
  // A path alone, as of a mini program, has no host of its own.
  const isOwnLink = decode(address).includes('//') ? isOnOwnHost(decode(address)) : isInOwnLink

  function stripValue(member: string) {
    const [name = '', equals = '', ...value] = member.split(patternFor('=', depth))
    return depth < MAX_DEPTH ? name + equals + stripLink(value.join(''), secrets, depth + 1, isOwnLink) : member
  }

  let result = address
  // The next member takes over the "?" or "#" of a removed one.
  let freedSeparator: string | undefined
  for (let index = 0; index < parts.length; index += 2) {
    const [ownSeparator = '', member = ''] = parts.slice(index, index + 2)
    const startsFragment = decode(ownSeparator) === '#'
    const separator = startsFragment ? ownSeparator : (freedSeparator ?? ownSeparator)
    if (isSessionMember(member, isOwnLink, secrets)) {
      freedSeparator = separator
    } else {
      result += separator + stripValue(member)
      freedSeparator = undefined
    }
  }
  return result
}

const getSecrets = async () => [getSkey(), await deviceId].filter(Boolean)

/** The link as it may leave the phone: without the session key and the device id. */
export const linkWithoutSession = async (link: string) => stripLink(link, await getSecrets())

/** A copy of the content whose links may leave the phone, also those that its texts quote. */
export async function withoutSession<Content extends ShareContent>(content: Content) {
  const secrets = await getSecrets()
  const strip = (link: string) => stripLink(link, secrets)
  const stripQuoted = (text: string) => text.replace(/https?:\/\/[!-~]+/gi, strip)

  const copy = { ...content }
  if (copy.webpageUrl) copy.webpageUrl = strip(copy.webpageUrl)
  if (copy.path) copy.path = strip(copy.path)
  if (copy.title) copy.title = stripQuoted(copy.title)
  if (copy.description) copy.description = stripQuoted(copy.description)
  return copy
}
