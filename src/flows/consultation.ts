/*
 * Saves an adviser's service and loads evaluations. A save goes from the server call to closing
 * the form and then to reloading the adviser, and a refusal stops it after the first step.
 */
import { put } from 'typed-redux-saga'
import { mainApi, submitApiSaga } from '@/api/client'
import { withoutAsking } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import type { Form } from '@/slices/consultation'
import { ownerKey, type ListRequest } from '@/slices/evaluations'
import { Actions } from '@/store/actions'
import { loadAdviser } from './adviser'
import { latest, load } from './workers'

const { setCommentList } = Actions.commentsList

function* saveConsult(params: Form) {
  // Read before the request, since another screen may be current by the time the server answers.
  const form = NavigationService.currentKey()
  // Compares with null because 0 is a valid id and must lead to an update.
  const endpoint = params.consultId == null ? mainApi.consult.consult_create : mainApi.consult.consult_update
  const isSaved = yield* submitApiSaga(endpoint, { params })
  if (!isSaved) return
  withoutAsking(() => NavigationService.back(form))
  yield* loadAdviser({ uid: params.masterId, showLoading: true, showToast: false })
}

/** Evaluations are an adviser's, or else those of one service. */
const ownerOf = ({ masterId, consultId }: ListRequest) => (masterId ? { masterId } : { consultId })

function* fetchCommentList(request: ListRequest) {
  const { pageNo, pageSize, showLoading } = request
  const params = { ...ownerOf(request), pageNo, pageSize }
  const comments = yield* load(mainApi.consult.get_comment_list, { params, showLoading })
  // The request is passed along so that the setter gets the owner and page with the rows.
  yield* put(setCommentList({ ...request, comments }))
}

export function* consultationFlow() {
  yield* latest(Actions.commentsList.fetchCommentList, fetchCommentList, { per: ownerKey, failed: setCommentList })
  // The save ends by loading the adviser.
  yield* latest(Actions.consultDetail.saveConsult, saveConsult, { failed: Actions.masterObj.setMasterDetail })
}
