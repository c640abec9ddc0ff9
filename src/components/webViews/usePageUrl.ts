import { useEffect, useState } from 'react'
import { deviceId } from '@/api/http'
import { addQuery, type Query } from '@/components/format/addresses'
import { os } from '@/platform/device'
import { useStore } from '@/store/hooks'

interface Options {
  /** More members, which follow the keys. */
  query?: Query
  /** The own host that may get the session key and the device id. Default: the H5 host. */
  host?: string
}

/** A page's address with those keys added by `addQuery`. Undefined until the device id is known. */
export function usePageUrl(
  page: string,
  keys: readonly ('clientId' | 'sid' | 'udid')[],
  { query, host }: Options = {},
) {
  const sid = useStore((state) => state.app.skey) ?? ''
  const [udid, setUdid] = useState<string>()

  useEffect(() => void deviceId.then(setUdid), [])

  if (udid === undefined) return undefined
  const values = { clientId: os === 'ios' ? 1 : 2, sid, udid }
  const members = Object.fromEntries(keys.map((key) => [key, values[key]]))
  return addQuery(page, { ...members, ...query }, host)
}
