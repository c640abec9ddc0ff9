import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ErrorState } from '@/components/states/ErrorState'
import { GoneState } from '@/components/states/GoneState'
import { Waiting } from '@/components/states/Waiting'
import type { DetailRequest } from '@/slices/adviser'
import type { Action } from '@/store/catalog'
import { dispatchAndWait } from '@/store/dispatchAndWait'

type Flags = Required<Pick<DetailRequest, 'refresh' | 'onFailure'>>

/**
 * Fetches the record of a page when it opens and when `id` changes. `placeholder` is what the page shows while the
 * store lacks the record: the loading state, the error state, or that the record is gone.
 */
export function useDetail(id: string, fetchAction: (flags: Flags) => Action, { autoLoad = true } = {}) {
  const [outcome, setOutcome] = useState<{ id: string; refusal: string | null }>()
  const lastRequest = useRef(0)

  async function request(refresh: boolean) {
    if (!id) return
    const thisRequest = ++lastRequest.current
    let refusal: string | null = null
    await dispatchAndWait(fetchAction({ refresh, onFailure: (message) => (refusal = message) }))
    if (thisRequest === lastRequest.current) setOutcome({ id, refusal })
  }

  const load = useEffectEvent(() => request(false))
  useEffect(() => {
    if (autoLoad) load()
  }, [autoLoad, id])

  function reload() {
    setOutcome(undefined)
    request(false)
  }

  function renderPlaceholder() {
    if (!id) return <GoneState />
    if (outcome?.id !== id) return <Waiting />
    return outcome.refusal === null ? <ErrorState onRetry={reload} /> : <GoneState text={outcome.refusal} />
  }

  return { placeholder: renderPlaceholder(), reload, refresh: () => void request(true) }
}
