/*
 * Loads the prizes of the lucky draw and the winnings of the signed-in person into the welfare
 * slice. The winnings look at the answer's code themselves, because a refusal for want of a
 * sign-in is a valid result there.
 */
import { put } from 'typed-redux-saga'
import { callApiSaga, mainApi } from '@/api/client'
import { SIGN_IN_NEEDED } from '@/api/refusal'
import type { LoadFlags, PageRequest } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { requestFailed } from '@/store/catalog'
import { latest, load, personal } from './workers'

function* fetchWelfare({ showLoading }: LoadFlags) {
  const data = yield* load(mainApi.act.lucky_draw_page, { showLoading })
  yield* put(Actions.welfare.setWelfare(data))
  return true
}

function* fetchMyRecords(request: PageRequest) {
  const { pageNo, showLoading } = request
  const { data: body } = yield* callApiSaga(mainApi.act.user_winning_records, { params: { pageNo }, showLoading })
  // A guest has no records, which is not an error.
  const isGuest = body?.code === SIGN_IN_NEEDED
  // A lost answer has no body, so its code is neither 0 nor the guest's, and it counts as a
  // failure too.
  if (body?.code !== 0 && !isGuest) throw requestFailed
  yield* put(Actions.welfare.setMyRecords({ ...request, isLogin: !isGuest, userRecords: body.data?.userRecords }))
}

export function* welfareFlow() {
  // Not wrapped in personal, unlike the winnings, as the prizes do not depend on who is signed in.
  yield* latest(Actions.welfare.fetchWelfare, fetchWelfare, { failed: Actions.welfare.setWelfare })
  yield* latest(Actions.welfare.fetchMyRecords, personal(fetchMyRecords), { failed: Actions.welfare.setMyRecords })
}
