import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { Id } from '@/api/answers/common'
import type { Action } from '@/store/catalog'
import { dispatchAndWait } from '@/store/dispatchAndWait'

export type LoadStatus = 'loading' | 'answered' | 'failed'

/**
 * Dispatches a detail request when the screen opens and whenever `id` changes, and tells how it went. The worker must
 * return whether the server has answered.
 */
export function useLoad(request: Action, id?: Id) {
  const [result, setResult] = useState<{ id?: Id; status: LoadStatus }>()
  const latestRun = useRef(0)

  function run(action: Action) {
    const thisRun = ++latestRun.current
    dispatchAndWait(action).then((isAnswered) => {
      if (thisRun === latestRun.current) setResult({ id, status: isAnswered ? 'answered' : 'failed' })
    })
  }

  function load(action: Action) {
    setResult(undefined)
    run(action)
  }

  const runRequest = useEffectEvent(() => run(request))
  useEffect(() => runRequest(), [id])

  const status: LoadStatus = result && result.id === id ? result.status : 'loading'
  return { status, load, retry: () => load(request) }
}
