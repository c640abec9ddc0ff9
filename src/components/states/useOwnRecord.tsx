import type { Id } from '@/api/answers/common'
import { callApiBase, type MainEndpoint } from '@/api/client'
import { refusalOf } from '@/api/refusal'
import { useStore } from '@/store/hooks'
import { ErrorState } from './ErrorState'
import { GoneState } from './GoneState'
import { SignInFirst } from './SignInFirst'
import { useLoad } from './useLoad'

/**
 * Loads one of the user's own records that no slice keeps, behind the loading overlay. The endpoint takes `id` under the
 * name `idKey`. `failure` is what to show when there is no record to show.
 */
export function useOwnRecord<Data>(endpoint: MainEndpoint<Data>, idKey: string, id: Id | undefined) {
  const uid = useStore(({ user }) => user.uid)
  const hasId = id !== undefined && id !== ''

  const load = () => callApiBase(endpoint, { params: { [idKey]: id }, showLoading: true, showToast: true })
  const { result, retry } = useLoad([uid, id], load, { enabled: uid !== '' && hasId })

  if (!uid) return { failure: <SignInFirst /> }
  if (!hasId) return { failure: <GoneState /> }
  if (!result) return {}
  if (result.data?.code === 0 && result.data.data) return { data: result.data.data }
  const refusal = refusalOf(result)
  return { failure: refusal === null ? <ErrorState onRetry={retry} /> : <GoneState text={refusal} /> }
}
