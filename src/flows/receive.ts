/*
 * Loads the activities for visitors, page by page, and the detail of one activity. receiveFlow
 * binds both requests; a failed list goes to its setter through the failed option, while the
 * detail generator builds its own failure.
 */
import { put } from 'typed-redux-saga'
import { callApiSaga, mainApi } from '@/api/client'
import { refusalOf } from '@/api/refusal'
import type { ActivitiesRequest, ActivityRequest } from '@/slices/receive'
import { Actions } from '@/store/actions'
import { failed } from '@/store/catalog'
import { latest, load } from './workers'

function* fetchActivityList({ pageNo, pageSize = 5, refreshing, showLoading }: ActivitiesRequest) {
  const data = yield* load(mainApi.act.visitor_activity_list_for_app, { params: { pageNo, pageSize } })
  // The paging values follow the spread, so those of the request win over fields of the same name
  // in the response.
  yield* put(Actions.receive.setActivityList({ ...data, pageNo, pageSize, showLoading, refreshing }))
}

function* fetchActivityDetail({ activityId, showLoading = true }: ActivityRequest) {
  const params = { activityId }
  const result = yield* callApiSaga(mainApi.act.visitor_activity_detail_for_app, { params, showLoading })
  // A refusal, a lost response and a success without a detail all end up falsy here, and take the
  // failure branch with the activity's id.
  const detail = result.data?.code === 0 && result.data.data?.detail
  if (!detail) return yield* put(Actions.receive.setActivityDetail(failed({ activityId, text: refusalOf(result) })))
  yield* put(Actions.receive.setActivityDetail({ detail }))
}

export function* receiveFlow() {
  yield* latest(Actions.receive.fetchActivityList, fetchActivityList, { failed: Actions.receive.setActivityList })
  yield* latest(Actions.receive.fetchActivityDetail, fetchActivityDetail)
}
