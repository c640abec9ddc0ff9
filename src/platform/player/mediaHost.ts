import { within } from '@/platform/timing'
import { settings } from '@/settings'

const TIMEOUT = 20_000

/** What `getPlayAuth` answers: the id of a medium in the video cloud, and the right to play it. */
export interface Credential {
  vid: string
  playAuth: string
}

/** Asks the media host where the medium of a credential lies. `quality` runs from 0, the lowest, to 3. */
export async function getMediaAddress({ vid, playAuth }: Credential, quality?: number) {
  const request = fetch(`${settings.mediaHost}/address`, {
    method: 'POST',
    credentials: 'omit',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ vid, playAuth, quality }),
  })
  const response = await within(TIMEOUT, request)
  const url: unknown = response?.ok && (await response.json()).url
  if (typeof url !== 'string' || !/^https?:\/\//i.test(url)) throw new Error(`The media host has no address for ${vid}`)
  return url
}
