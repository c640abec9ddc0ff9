import { useEffect, useState } from 'react'
import { encodeParams, isH5Page, type Query } from '@/components/format/addresses'
import { getUniqueId, os } from '@/platform/device'
import { useStore } from '@/store/hooks'

type Key = 'clientId' | 'sid' | 'udid'

/**
 * The address of a campaign page with those keys, and then `query`; none until they are all known. A page of a foreign
 * host learns neither the session nor the phone's id.
 */
export function useCampaignUrl(page: string, keys: readonly Key[], query?: Query) {
  const sid = useStore((state) => state.app.skey) ?? ''
  const [udid, setUdid] = useState<string>()

  useEffect(() => void getUniqueId().then(setUdid, () => setUdid('')), [])

  if (udid === undefined) return undefined
  const values: Query = { clientId: os === 'ios' ? 1 : 2, ...(isH5Page(page) && { sid, udid }) }
  const search = encodeParams({ ...Object.fromEntries(keys.map((key) => [key, values[key]])), ...query })
  return search ? `${page}?${search}` : page
}
