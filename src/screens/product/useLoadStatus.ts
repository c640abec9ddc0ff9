import { useLoad } from '@/components/states/useLoad'
import type { Action } from '@/store/catalog'
import { dispatchAndWait } from '@/store/dispatchAndWait'

export type LoadStatus = 'loading' | 'answered' | 'failed'

/**
 * Dispatches a detail request when the screen opens, and tells how it went. The worker must return whether the server
 * has answered.
 */
export function useLoadStatus(request: Action) {
  const { result: status = 'loading', retry } = useLoad<LoadStatus>([], async () =>
    (await dispatchAndWait(request)) ? 'answered' : 'failed',
  )
  return { status, retry }
}
