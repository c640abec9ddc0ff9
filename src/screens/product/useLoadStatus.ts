import type { Id } from '@/api/answers/common'
import { useLoad } from '@/components/states/useLoad'
import type { Action } from '@/store/catalog'
import { dispatchAndWait } from '@/store/dispatchAndWait'

export type LoadStatus = 'loading' | 'answered' | 'failed'

/**
 * Dispatches a detail request when the screen opens and whenever `id` changes, and tells how it went. The worker must
 * return whether the server has answered.
 */
export function useLoadStatus(request: Action, id?: Id) {
  const { result: status = 'loading', retry } = useLoad<LoadStatus>([id], async () =>
    (await dispatchAndWait(request)) ? 'answered' : 'failed',
  )
  return { status, retry }
}
