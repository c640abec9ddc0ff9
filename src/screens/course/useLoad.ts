import { useEffectEvent, useLayoutEffect, useState } from 'react'
import { useStore } from '@/store/hooks'

/**
 * Runs a page's load when it opens, for each other user, and on `retry`. A page that has no data once `isLoading` is
 * off shows its error state.
 */
export function useLoad(load: () => Promise<unknown>) {
  const uid = useStore(({ user }) => user.uid)
  const [attempt, setAttempt] = useState(0)
  const [endedRun, setEndedRun] = useState<string>()
  const run = `${uid}/${attempt}`

  const start = useEffectEvent(load)
  useLayoutEffect(() => {
    let isCurrent = true
    start().then(() => isCurrent && setEndedRun(run))
    return () => void (isCurrent = false)
  }, [run])

  return { isLoading: endedRun !== run, retry: () => setAttempt(attempt + 1) }
}
