/*
 * Loads the client's questions and consultations, as lists and as single details, and deletes
 * orders from either list. Lists and details are fetched, reshaped to the names the state uses and
 * handed to the setters. A deletion waits for the server before it touches the list and may then
 * close the detail screen. Details react to deleted orders as well, through leaveIfDeleted.
 * myQuestionsFlow binds the actions to the workers and names the setter that handles a failed
 * load.
 */
import { put } from 'typed-redux-saga'
import { mainApi, submitApiSaga } from '@/api/client'
import type { ConsultationsRequest, QuestionsRequest } from '@/slices/myQuestions'
import type { OrderCommand, OrderRequest } from '@/slices/orders'
import { Actions } from '@/store/actions'
import { closeIfOnTop } from './closeIfOnTop'
import { leaveIfDeleted, pageCall } from './orders'
import { loadRecord } from './records'
import { latest, load, personal } from './workers'

const { setMyConsult, setMyConsultDetail, setMyQuestions, setMyQuestionsDetail } = Actions.myQuestions

function* fetchMyQuestions({ queryType, ...request }: QuestionsRequest) {
  // The server tells the two lists apart by number, 2 for answered and 1 for unanswered, while the
  // state uses the queryType word.
  const data = yield* load(mainApi.quota.get_my_quota, pageCall(queryType === 'answered' ? 2 : 1, request))
  const { getMyQuota: dataList, total, lastId, hasNext } = data
  yield* put(setMyQuestions({ status: request.status, queryType, dataList, total, lastId, hasNext }))
}

function* fetchMyConsult({ type, ...request }: ConsultationsRequest) {
  const data = yield* load(mainApi.consult.get_my_consult, pageCall(type, request))
  const { getMyConsult: dataList, lastId, hasNext } = data
  // type goes along with the rows because all filters share one consultList, so the state has to
  // know which filter the page belongs to.
  yield* put(setMyConsult({ status: request.status, type, dataList, lastId, hasNext }))
}

function* fetchMyQuestionsDetail({ orderId, onRefused }: OrderRequest) {
  // Emptied before the request, so a failure leaves {} and not the order viewed before.
  yield* put(setMyQuestionsDetail({ questionDetail: {} }))
  const questionDetail = yield* loadRecord(mainApi.quota.get_my_quota_detail, { params: { orderId } }, onRefused)
  leaveIfDeleted(questionDetail, 'QuestionDetail', orderId)
  yield* put(setMyQuestionsDetail({ questionDetail }))
}

function* fetchMyConsultDetail(request: OrderRequest) {
  const { orderId, softRefresh, showLoading = true, showToast = true, onRefused } = request
  // A soft refresh keeps the present detail on screen until the new one arrives; any other load
  // empties it first.
  if (!softRefresh) yield* put(setMyConsultDetail({ consultDetail: {} }))
  const call = { params: { orderId }, showLoading, showToast }
  const consultDetail = yield* loadRecord(mainApi.consult.get_my_consult_detail, call, onRefused)
  // Receives the screen name and orderId so that it leaves just the page showing this order.
  leaveIfDeleted(consultDetail, 'MyConsultationDetail', orderId)
  yield* put(setMyConsultDetail({ consultDetail }))
}

function* fetchCommentTags() {
  const tags = yield* load(mainApi.consult.get_comment_tags)
  yield* put(Actions.myQuestions.setCommentTags({ tags }))
}

function* doDeleteQuestion({ orderId, showLoading = true, needPop }: OrderCommand) {
  const isDeleted = yield* submitApiSaga(mainApi.order.delete, { params: { orderId }, showLoading })
  // A refusal ends here, with list, total and screen untouched. A success whose data is null still
  // passes, because isDeleted tells whether the call succeeded, not what it returned.
  if (!isDeleted) return
  yield* put(Actions.myQuestions.deleteQuestionByOrderId({ orderId }))
  // The user may have moved on while the request was open, so the screen closes only if it is
  // still QuestionDetail for this orderId.
  if (needPop) closeIfOnTop('QuestionDetail', { orderId })
}

function* doDeleteConsult({ orderId, showLoading = true, needPop }: OrderCommand) {
  const isDeleted = yield* submitApiSaga(mainApi.order.delete, { params: { orderId }, showLoading })
  if (!isDeleted) return
  // Uses the same delete endpoint as questions, but the row has to be removed from the
  // consultations.
  yield* put(Actions.myQuestions.deleteConsultByOrderId({ orderId }))
  if (needPop) closeIfOnTop('MyConsultationDetail', { orderId })
}

export function* myQuestionsFlow() {
  // Keyed by queryType, so loading the answered list does not displace a load of the unanswered
  // one. Consultations have no key, as their filters fill the same list.
  yield* latest(Actions.myQuestions.fetchMyQuestions, personal(fetchMyQuestions), {
    per: 'queryType',
    failed: setMyQuestions,
  })
  yield* latest(Actions.myQuestions.fetchMyConsult, personal(fetchMyConsult), { failed: setMyConsult })
  yield* latest(Actions.myQuestions.fetchMyQuestionsDetail, personal(fetchMyQuestionsDetail), {
    failed: setMyQuestionsDetail,
  })
  yield* latest(Actions.myQuestions.fetchMyConsultDetail, personal(fetchMyConsultDetail), {
    failed: setMyConsultDetail,
  })
  yield* latest(Actions.myQuestions.fetchCommentTags, fetchCommentTags, { failed: Actions.myQuestions.setCommentTags })
  // The deletions name no failed action: nothing was changed in advance, so there is nothing to
  // restore.
  yield* latest(Actions.myQuestions.doDeleteQuestion, doDeleteQuestion)
  yield* latest(Actions.myQuestions.doDeleteConsult, doDeleteConsult)
}
