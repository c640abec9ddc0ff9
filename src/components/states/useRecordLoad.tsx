import type { Id } from '@/api/answers/common'
import { useLastPush } from '@/navigation/useLastPush'
import type { Action } from '@/store/catalog'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { ErrorState } from './ErrorState'
import { GoneState } from './GoneState'
import { SignInFirst } from './SignInFirst'
import { useLoad } from './useLoad'
import { Waiting } from './Waiting'

interface Options {
  /** The load is repeated when this changes, or a push leads here again. Without one there is nothing to load. */
  id: Id | undefined
  /** Only a signed-in user can see the record. */
  isPersonal?: boolean
  request(onRefused: (message: string) => void): Action
}

/** Loads a screen's record into the store, and gives what to show while the record is not there. */
export function useRecordLoad({ id, isPersonal = false, request }: Options) {
  const uid = useStore(({ user }) => (isPersonal ? user.uid : ''))
  const lastPush = useLastPush()
  const needsSignIn = isPersonal && !uid

  async function load() {
    let refusal: string | undefined
    const isLoaded = await dispatchAndWait(request((message) => (refusal = message)))
    return { isLoaded, refusal }
  }
  const { result: outcome, retry: reload } = useLoad([id, uid, lastPush], load, {
    enabled: !needsSignIn && id !== undefined,
  })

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
