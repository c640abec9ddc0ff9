import { put } from 'typed-redux-saga'
import type { AdviserProfile, BaseInfo } from '@/api/answers/adviser'
import type { Id } from '@/api/answers/common'
import { callApiSaga, mainApi, submitApiSaga } from '@/api/client'
import type { BaseEdit, CardEdit, CardRequest } from '@/slices/adviserCard'
import type { LoadFlags } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { requestFailed } from '@/store/catalog'
import { rowsOf } from '@/store/merge'
import { entry } from '@/store/slice'
import { tellRefusal } from './records'
import { latest, load, read } from './workers'

const { setMasterCard, setPecList } = Actions.masterCard
const { fetchMasterDetail, setMasterDetail } = Actions.masterObj

/** Does not throw after a failure, because another worker calls it and goes on. */
function* fetchMasterCard({ uid, refresh, showLoading, showToast = true, onRefused }: CardRequest) {
  const result = yield* callApiSaga(mainApi.master.card, { params: { uid }, showLoading, showToast })
  tellRefusal(result, onRefused)
  const masterCard = result.data?.code === 0 && result.data.data
  if (!masterCard) return yield* put(setMasterCard(requestFailed))
  yield* put(Actions.followObject.setMasterFollow({ [uid]: { uid, isFollow: masterCard.isFollow ?? false } }))
  yield* put(setMasterCard({ masterCard, uid, refresh }))
}

function* fetchPecList({ refresh, showLoading }: LoadFlags = {}) {
  const data = yield* load(mainApi.master.get_pec_select_list, { params: { refresh }, showLoading })
  yield* put(setPecList({ pecList: data.selectList }))
}

// An edit is saved, shown and reloaded, and its worker returns whether it is saved. It is shown first, because the next
// edit may come before the reload, or the reload may fail.

/** Returns whether there is a record to show the change in. */
function* changeStoredProfile(uid: Id, profile: AdviserProfile) {
  const stored = yield* read((state) => entry(state.masterObj, uid))
  if (!stored) return false
  yield* put(setMasterDetail({ masterList: [{ uid: String(uid), profile }] }))
  return true
}

/** Also cancels a request from before the edit, whose response would bring the old values back. */
const reloadAdviser = (uid: Id) => put(fetchMasterDetail({ uid, showToast: false }))

function* updateCard({ uid, cardInfo, deleteType, showLoading = true, callback }: CardEdit) {
  const params = { masterId: uid, cardInfo, deleteType: deleteType ?? 'DELETE_TYPE_DEFAULT' }
  const isSaved = yield* submitApiSaga(mainApi.master.card_edit, { params, showLoading })
  if (!isSaved) return false
  yield* put(setMasterCard({ masterCard: cardInfo, uid }))
  const isStored = yield* changeStoredProfile(uid, { cardInfo })
  // The server changes nothing else, so an adviser who is not stored need not be loaded for it.
  if (isStored) yield* reloadAdviser(uid)
  callback?.()
  return true
}

function* showBaseEdit(adviserId: Id, { uid, username, pec, gender, birthday, ...written }: BaseInfo) {
  const { avatar } = written
  yield* changeStoredProfile(adviserId, {
    ...written,
    ...(username && { name: username }),
    ...(pec && { pecList: pec }),
  })
  yield* put(
    Actions.user.set({
      ...(username && { nickname: username }),
      ...(avatar && { avatar }),
      ...(gender && { gender }),
      ...(birthday && { birthday }),
    }),
  )
}

function* masterBaseEdit({ uid, baseInfo, deleteType, showLoading = true }: BaseEdit) {
  const selectIds = rowsOf(baseInfo.pec).map(({ selectId }) => selectId)
  const params = { masterId: uid, deleteType, baseInfo: { ...baseInfo, pec: selectIds } }
  const isSaved = yield* submitApiSaga(mainApi.master.base_edit, { params, showLoading })
  if (!isSaved) return false
  yield* showBaseEdit(uid, baseInfo)
  yield* reloadAdviser(uid)
  yield* put(Actions.user.refresh({ uid, showToast: false }))
  return true
}

function* saveInfoEdit({ uid, resume }: { uid: Id; resume: string }) {
  const isSaved = yield* submitApiSaga(mainApi.master.resume_edit, { params: { resume } })
  if (!isSaved) return false
  yield* put(setMasterCard({ masterCard: { intro: resume }, uid }))
  // Waited for: the page behind the editor marks an introduction that is under review.
  yield* fetchMasterCard({ uid, showToast: false })
  return true
}

export function* adviserCardFlow() {
  yield* latest(Actions.masterCard.fetchMasterCard, fetchMasterCard, { failed: setMasterCard })
  yield* latest(Actions.masterCard.fetchPecList, fetchPecList, { failed: setPecList })
  yield* latest(Actions.masterCard.updateCard, updateCard)
  yield* latest(Actions.masterObj.masterBaseEdit, masterBaseEdit)
  yield* latest(Actions.masterCard.saveInfoEdit, saveInfoEdit)
}
