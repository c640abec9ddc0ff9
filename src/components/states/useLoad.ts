import { useEffectEvent, useLayoutEffect, useState } from 'react'

type Key = string | number | boolean | undefined

/**
 * Runs `load` when the component mounts, when one of `keys` changes, and on `retry`. `result` is what the current run
 * has resolved to: that of an earlier run is never shown. While `enabled` is off nothing runs.
 */
export function useLoad<Result>(keys: readonly Key[], load: () => Promise<Result>, { enabled = true } = {}) {
  const [attempt, setAttempt] = useState(0)
  const [lastOutcome, setOutcome] = useState<{ run: string; result: Result }>()
  const run = [...keys, attempt].join('/')
  const outcome = lastOutcome?.run === run ? lastOutcome : undefined

  const start = useEffectEvent(load)
  // Before the first paint: a request may take the previous screen's record out of the store.
  useLayoutEffect(() => {
    if (!enabled) return
    let isCurrent = true
    start().then((result) => isCurrent && setOutcome({ run, result }))
    return () => void (isCurrent = false)
  }, [enabled, run])

  return { isLoading: !outcome, result: outcome?.result, retry: () => setAttempt((count) => count + 1) }
}
