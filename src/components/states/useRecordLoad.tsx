import { useEffectEvent, useLayoutEffect, useState } from 'react'
import type { Id } from '@/api/answers/common'
import type { Action } from '@/store/catalog'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { ErrorState } from './ErrorState'
import { GoneState } from './GoneState'
import { SignInFirst } from './SignInFirst'
import { Waiting } from './Waiting'

interface Options {
  /** The load is repeated when this changes. Without one there is nothing to load. */
  id: Id | undefined
  /** Only a signed-in user can see the record. */
  isPersonal?: boolean
  request(onRefused: (message: string) => void): Action
}

interface Outcome {
  readonly key: string
  readonly isLoaded: boolean
  readonly refusal?: string
}

/** Loads a screen's record into the store, and gives what to show while the record is not there. */
export function useRecordLoad({ id, isPersonal = false, request }: Options) {
  const uid = useStore(({ user }) => (isPersonal ? user.uid : ''))
  const [attempt, setAttempt] = useState(0)
  const [lastOutcome, setOutcome] = useState<Outcome>()
  const key = `${id}/${uid}/${attempt}`
  const needsSignIn = isPersonal && !uid
  const outcome = lastOutcome?.key === key ? lastOutcome : undefined
  const reload = () => setAttempt((count) => count + 1)

  const load = useEffectEvent(() => {
    if (needsSignIn || id === undefined) return
    let refusal: string | undefined
    const action = request((message) => (refusal = message))
    dispatchAndWait(action).then((isLoaded) => setOutcome({ key, isLoaded, refusal }))
  })
  // Before the first paint: the request takes the previous screen's record out of the store.
  useLayoutEffect(() => load(), [key])

  function renderPlaceholder() {
    if (needsSignIn) return <SignInFirst />
    if (id === undefined) return <GoneState />
    if (!outcome) return <Waiting />
    return outcome.refusal === undefined ? <ErrorState onRetry={reload} /> : <GoneState text={outcome.refusal} />
  }

  return {
    isLoading: !outcome,
    /** The worker has returned true: the store holds what the server has now. */
    isLoaded: outcome?.isLoaded === true,
    /** The server refuses the record, which the store may still hold from an earlier visit. */
    isGone: outcome?.refusal !== undefined,
    placeholder: renderPlaceholder(),
    reload,
  }
}
