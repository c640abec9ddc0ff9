import { ErrorState } from '@/components/states/ErrorState'
import { GoneState } from '@/components/states/GoneState'
import { useLoad } from '@/components/states/useLoad'
import { Waiting } from '@/components/states/Waiting'
import type { DetailRequest } from '@/slices/adviser'
import type { Action } from '@/store/catalog'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useDispatch } from '@/store/hooks'

type Flags = Pick<DetailRequest, 'onFailure'> & { refresh: boolean }

/**
 * Fetches the record of a page when it opens and when `id` changes. `placeholder` is what the page shows while the
 * store lacks the record: the loading state, the error state, or that the record is gone.
 */
export function useDetail(id: string, fetchAction: (flags: Flags) => Action, { autoLoad = true } = {}) {
  const dispatch = useDispatch()

  async function load() {
    let refusal: string | null = null
    await dispatchAndWait(fetchAction({ refresh: false, onFailure: (message) => (refusal = message) }))
    return refusal
  }
  const { isLoading, result: refusal = null, retry } = useLoad([id], load, { enabled: autoLoad && id !== '' })

  function renderPlaceholder() {
    if (!id) return <GoneState />
    if (isLoading) return <Waiting />
    return refusal === null ? <ErrorState onRetry={retry} /> : <GoneState text={refusal} />
  }

  return {
    placeholder: renderPlaceholder(),
    reload: retry,
    refresh: () => void dispatch(fetchAction({ refresh: true })),
  }
}
