/*
 * Loads one record and turns the state of that load into what a screen can show. The effect stores
 * each outcome with the request it answers, and the render accepts it only if that is still the
 * current request. Callers get `data`, a `failure` element, or an empty object while the answer is
 * pending.
 */
import { useEffect, useState } from 'react'
import { callApiBase, type MainEndpoint } from '@/api/client'
import { refusalOf } from '@/api/refusal'
import { ErrorState } from '@/components/states/ErrorState'
import { GoneState } from '@/components/states/GoneState'
import { SignInFirst } from '@/components/states/SignInFirst'
import { useStore } from '@/store/hooks'

interface Outcome<Data> {
  request: string
  data?: Data | null
  refusal: string | null
}

/**
 * Loads one of the user's own records by its serial number, which the endpoint takes under the name `idKey`.
 * `failure` is what to show when there is no record to show.
 */
export function useRecord<Data>(endpoint: MainEndpoint<Data>, idKey: string, serialNo: string | undefined) {
  const uid = useStore(({ user }) => user.uid)
  const [attempt, setAttempt] = useState(0)
  const [outcome, setOutcome] = useState<Outcome<Data>>()
  // A new user, serial number or attempt changes this string and so outdates the stored outcome at
  // once, with no reset of state.
  const request = `${uid}/${serialNo}/${attempt}`

  useEffect(() => {
    if (!uid || !serialNo) return
    // The cleanup clears this flag, so a late answer to a former request is dropped.
    let isCurrent = true
    callApiBase(endpoint, { params: { [idKey]: serialNo }, showLoading: true, showToast: true }).then((result) => {
      const data = result.data?.code === 0 ? result.data.data : null
      if (isCurrent) setOutcome({ request, data, refusal: refusalOf(result) })
    })
    return () => void (isCurrent = false)
  }, [endpoint, idKey, serialNo, uid, request])

  if (!uid) return { failure: <SignInFirst /> }
  if (!serialNo) return { failure: <GoneState /> }
  if (outcome?.request !== request) return {}
  // A success without data passes this line and ends as a refusal or a retry.
  if (outcome.data) return { data: outcome.data }
  if (outcome.refusal !== null) return { failure: <GoneState text={outcome.refusal} /> }
  // Raising `attempt` changes `request`, which runs the effect again.
  return { failure: <ErrorState onRetry={() => setAttempt(attempt + 1)} /> }
}
