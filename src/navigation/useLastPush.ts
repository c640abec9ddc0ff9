import { NavigationRouteContext } from '@react-navigation/native'
import { use, useState } from 'react'
import { textParam } from './params'

/**
 * The id of the last push that has led to this screen. It changes when a push brings the open screen to the top, even
 * with the same record, which has probably changed. Other visits leave it as it is.
 */
export function useLastPush() {
  const params: { timedId?: unknown } = use(NavigationRouteContext)?.params ?? {}
  const pushId = textParam(params.timedId)
  const [lastId, setLastId] = useState(pushId)
  if (pushId !== undefined && pushId !== lastId) setLastId(pushId)
  return pushId ?? lastId
}
