import { callApiSaga, type Call, type MainEndpoint } from '@/api/client'
import { refusalOf } from '@/api/refusal'
import type { Refusable } from '@/slices/paging'

/** `execApiSaga` for a single record. It also reports a refusal, so that a screen can tell it from a failed request. */
export function* loadRecord<Data>(endpoint: MainEndpoint<Data>, call: Call, onRefused: Refusable['onRefused']) {
  const result = yield* callApiSaga(endpoint, call)
  const refusal = refusalOf(result)
  if (refusal !== null) onRefused?.(refusal)
  return result.data?.code === 0 ? (result.data.data ?? null) : null
}
