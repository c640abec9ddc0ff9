// A link into the app is "tesk://", a route name, and optionally "?" and a query.
import { parse } from 'qs'

const SCHEME = 'tesk://'

export const isAppLink = (link: unknown): link is string => typeof link === 'string' && link.startsWith(SCHEME)

export const isWebLink = (link: unknown): link is string => typeof link === 'string' && /^https?:\/\//.test(link)

/** Parses the text between the first and the second "?". Null when it cannot be decoded. */
export function queryOf(link: string): Record<string, unknown> | null {
  const [, query = ''] = link.split('?')
  try {
    // `qs` would silently keep a value that it cannot decode.
    decodeURIComponent(query)
    return parse(query)
  } catch {
    return null
  }
}

/** The scheme may be left out. `params` is null for a broken query. */
export function parseLink(link: string) {
  const [name = ''] = link.slice(link.startsWith(SCHEME) ? SCHEME.length : 0).split('?')
  return { name, params: queryOf(link) }
}
