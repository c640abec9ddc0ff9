import { callApiSaga, type Call, type MainBody, type MainEndpoint } from '@/api/client'
import type { HttpResult } from '@/api/http'
import { refusalOf } from '@/api/refusal'
import type { Refusable } from '@/slices/paging'
import { requestFailed } from '@/store/catalog'

export function tellRefusal(result: HttpResult<MainBody>, onRefused: Refusable['onRefused']) {
  const refusal = refusalOf(result)
  if (refusal !== null) onRefused?.(refusal)
}

/** `load` for a single record. It also reports a refusal, so that a screen can tell it from a failed request. */
export function* loadRecord<Data>(endpoint: MainEndpoint<Data>, call: Call, onRefused: Refusable['onRefused']) {
  const result = yield* callApiSaga(endpoint, call)
  tellRefusal(result, onRefused)
  const data = result.data?.code === 0 ? result.data.data : null
  if (!data) throw requestFailed
  return data
}
