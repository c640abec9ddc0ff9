/*
 * Keeps questions in the store by id, and changes them when they are loaded, liked, paid for or
 * listened to. The small workers put only the fields that change, through one helper, and
 * setQuotaDetail merges these into the stored question. A like and a new question are sent to the
 * server first, and take effect in the app only if it accepts them.
 */
import { put } from 'typed-redux-saga'
import type { Id } from '@/api/answers/common'
import type { Question } from '@/api/answers/question'
import { mainApi, submitApiSaga } from '@/api/client'
import { withoutAsking } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { addToCount } from '@/slices/counts'
import { PAYING_DESC, type DetailRequest, type StoredQuestion } from '@/slices/question'
import { Actions } from '@/store/actions'
import { requestFailed } from '@/store/catalog'
import { rowsOf } from '@/store/merge'
import { entry } from '@/store/slice'
import { loadRecord } from './records'
import { latest, personal, read } from './workers'

const { setQuotaDetail } = Actions.quotaDetail

/** Stores the questions of a list response, and returns their ids for the list to keep. */
export function* keepQuestions(questions: readonly Question[] | undefined) {
  const quotaList = rowsOf(questions)
  // The put comes before the ids are returned, so a list that keeps these ids finds their
  // questions already stored.
  if (quotaList.length > 0) yield* put(setQuotaDetail({ quotaList }))
  return quotaList.map(({ quotaId }) => quotaId)
}

const change = (question: StoredQuestion) => put(setQuotaDetail({ quotaList: [question] }))

function* fetchQuotaDetail({ quotaId, refresh, showLoading, onRefused }: DetailRequest) {
  const data = yield* loadRecord(mainApi.quota.get_front_detail, { params: { quotaId }, showLoading }, onRefused)
  const question = data.getFrontDetail
  // A response that arrives without a question is treated like a lost one, and the stored question
  // stays.
  if (!question) throw requestFailed

  // The related questions go first, so if the question is among them, its full detail is stored
  // last and wins.
  yield* keepQuestions(question.hotList)
  yield* put(setQuotaDetail({ quotaList: [question], refresh }))
  const { masterId: uid, follow: isFollow } = question
  // Without a masterId the computed key would be the text 'undefined', so no follow state is
  // stored.
  if (uid) yield* put(Actions.followObject.setMasterFollow({ [uid]: { uid, isFollow } }))
}

/** The same endpoint adds a like and removes it. */
function* setLiked(quotaId: Id, isLike: boolean) {
  const isSaved = yield* submitApiSaga(mainApi.quota.praise, { params: { quotaId }, showLoading: false })
  if (!isSaved) return
  // Read after the request, so that a count that changed meanwhile is the one that moves: 4
  // becomes 5 for a like and 3 when it is taken back.
  const stored = yield* read((state) => entry(state.quotaDetail, quotaId))
  yield* change({ quotaId, isLike, praiseNum: addToCount(stored?.praiseNum, isLike ? 1 : -1) })
}

function* listenState({ quotaId, eavesdropNum }: Pick<StoredQuestion, 'quotaId' | 'eavesdropNum'>) {
  // The count comes from the caller and not from the store; without one the result is 1.
  const listeners = addToCount(eavesdropNum, 1)
  yield* change({ quotaId, canEavesdrop: true, eavesdropNum: listeners, eavesdropDesc: '播放', isPaying: false })
}

function* payingState({ quotaId }: Pick<StoredQuestion, 'quotaId'>) {
  yield* change({ quotaId, isPaying: true, eavesdropDesc: PAYING_DESC })
}

function* updateQaIsFree({ quotaId, isFree }: Pick<StoredQuestion, 'quotaId' | 'isFree'>) {
  yield* change({ quotaId, isFree })
}

function* saveQa(params: object) {
  // Taken before the request, because the user may have moved to another screen by the time it
  // ends. The back call then still refers to the form.
  const form = NavigationService.currentKey()
  const isSaved = yield* submitApiSaga(mainApi.quota.ask, { params })
  if (isSaved) withoutAsking(() => NavigationService.back(form))
}

export function* questionFlow() {
  yield* latest(Actions.quotaDetail.fetchQuotaDetail, fetchQuotaDetail, { failed: setQuotaDetail })
  // The key is the question id, so likes of two questions can run side by side.
  yield* latest(
    Actions.quotaDetail.qaLikeAdd,
    personal((quotaId: Id) => setLiked(quotaId, true)),
    { per: (quotaId) => quotaId },
  )
  yield* latest(
    Actions.quotaDetail.qaLikeCancel,
    personal((quotaId: Id) => setLiked(quotaId, false)),
    { per: (quotaId) => quotaId },
  )
  yield* latest(Actions.quotaDetail.listenState, listenState)
  yield* latest(Actions.quotaDetail.payingState, payingState)
  yield* latest(Actions.quotaDetail.updateQaIsFree, updateQaIsFree)
  yield* latest(Actions.quotaDetail.saveQa, saveQa)
}
