/*
 * Loads and changes the orders, question history, memos and purchaser data that the store holds
 * for the workbench. `workbenchFlow` binds a worker to each action. A loading worker calls the API
 * and puts a set action. If it throws, the set action given as `failed` goes out in its error form
 * instead, so the workers here catch nothing themselves. A submitting worker touches the store or
 * the screen only after a truthy result.
 */
import { put } from 'typed-redux-saga'
import { callApiSaga, mainApi, submitApiSaga } from '@/api/client'
import { withoutAsking } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import type { OrderCommand, OrderRequest } from '@/slices/orders'
import { isFullPage } from '@/slices/paging'
import {
  QUERY_TYPE,
  type AnswerListRequest,
  type DetailRequest,
  type HistoryRequest,
  type ListedOrder,
  type Memo,
  type ServeListRequest,
} from '@/slices/workbench'
import { Actions } from '@/store/actions'
import { requestFailed } from '@/store/catalog'
import { closeIfOnTop } from './closeIfOnTop'
import { leaveIfDeleted, pageCall } from './orders'
import { keepQuestions } from './question'
import { loadRecord, tellRefusal } from './records'
import { latest, load, personal } from './workers'

const { deleteItemByOrderId, setAnswerDetail, setList, setQaHistory, setServeDetail } = Actions.masterHandler

function* fetchTodoSize() {
  const data = yield* load(mainApi.order.get_quota_consult_count, { showLoading: false })
  yield* put(Actions.masterHandler.setTodoSize({ answerTodo: data.quotaTotal, serveTodo: data.consultTotal }))
}

/**
 * `queryType` stays out of the request, which carries the numeric `type` instead. It goes back in
 * with `setList`, so that the result names the list it belongs to.
 */
function* fetchAnswerList({ queryType, ...request }: AnswerListRequest) {
  const type = queryType === QUERY_TYPE.ANSWER_TODO ? 1 : 2
  const data = yield* load(mainApi.quota.get_my_quota_for_master, pageCall(type, request))
  const { getMyQuotaForMaster: dataList, lastId, hasNext, masterDetail } = data
  yield* put(setList({ status: request.status, queryType, dataList, lastId, hasNext, masterDetail }))
}

function* fetchServeList({ queryType, ...request }: ServeListRequest) {
  const type = queryType === QUERY_TYPE.SERVE_TODO ? 1 : 2
  const data = yield* load(mainApi.consult.get_my_consult_for_master, pageCall(type, request))
  const { getMyConsultForMaster: dataList, lastId, hasNext, masterDetail, banner } = data
  yield* put(setList({ status: request.status, queryType, dataList, lastId, hasNext, masterDetail, banner }))
}

function* fetchAnswerDetail({ orderId, showLoading = true, onRefused }: DetailRequest) {
  const call = { params: { orderId }, showLoading }
  const data = yield* loadRecord(mainApi.quota.get_my_quota_detail_for_master, call, onRefused)
  leaveIfDeleted(data, 'MasterAnswerDetail', orderId)
  yield* put(setAnswerDetail({ data }))
}

function* fetchServeDetail({ orderId, showLoading = true, showToast = true, onRefused }: DetailRequest) {
  const call = { params: { orderId }, showLoading, showToast }
  const data = yield* loadRecord(mainApi.consult.get_my_consult_detail_for_master, call, onRefused)
  leaveIfDeleted(data, 'MasterServeDetail', orderId)
  yield* put(setServeDetail({ data }))
}

function* doDeleteOrder({ queryType, orderId, showLoading = true, needPop }: OrderCommand & ListedOrder) {
  const isDeleted = yield* submitApiSaga(mainApi.order.delete_for_master, { params: { orderId }, showLoading })
  if (!isDeleted) return
  yield* put(deleteItemByOrderId({ queryType, orderId }))
  // Both answer lists share one detail screen. Any other `queryType` falls through to
  // `MasterServeDetail`.
  const isAnswer = queryType === QUERY_TYPE.ANSWER_TODO || queryType === QUERY_TYPE.ANSWER_RECORD
  if (needPop) closeIfOnTop(isAnswer ? 'MasterAnswerDetail' : 'MasterServeDetail', { orderId })
}

function* doFinishServeOrder({ orderId, showLoading = true, needPop }: OrderCommand) {
  const isFinished = yield* submitApiSaga(mainApi.order.master_finish_serve, { params: { orderId }, showLoading })
  if (!isFinished) return
  // The command names no list, so the finished order is taken from `SERVE_TODO`, and the same
  // value goes with the action that lowers the count.
  const queryType = QUERY_TYPE.SERVE_TODO
  yield* put(deleteItemByOrderId({ queryType, orderId }))
  yield* put(Actions.masterHandler.subtractTodoSize({ queryType }))
  if (needPop) closeIfOnTop('MasterServeDetail', { orderId })
}

/**
 * `refresh`, `softRefresh` and `isLoadMore` are taken out so that they do not reach the server in
 * `params`.
 */
function* fetchQaHistory({ showLoading, refresh, softRefresh, isLoadMore, ...params }: HistoryRequest) {
  const data = yield* load(mainApi.quota.get_quota_history, { params, showLoading })
  const list = yield* keepQuestions(data.list)
  const hasMore = isFullPage(list, params.pageSize)
  yield* put(setQaHistory({ data: { list, lastId: data.lastId, hasMore }, refresh, softRefresh }))
}

/** A success without a data part is an empty memo. */
function* fetchMemoireTip({ orderId, showLoading, onRefused }: OrderRequest) {
  // `load` would throw when there is no data, so the whole result is fetched and judged here.
  const result = yield* callApiSaga(mainApi.order.get_remark, { params: { orderId }, showLoading })
  tellRefusal(result, onRefused)
  // Also covers a result without any `data`, because `undefined !== 0` is true. `requestFailed`
  // ends the run without a warning.
  if (result.data?.code !== 0) throw requestFailed
  yield* put(Actions.memoireTip.setMemoireTip({ orderId, remark: result.data.data?.remark ?? '' }))
  // `runSafely` reports a run as successful only if its worker returns exactly `true`.
  return true
}

function* saveMemoireTip(params: Memo) {
  // Read before the request, because the user may be on another screen when the answer arrives.
  // `back` then leaves this form and no other, or does nothing if it is closed.
  const form = NavigationService.currentKey()
  const isSaved = yield* submitApiSaga(mainApi.order.remark, { params })
  if (!isSaved) return
  Toast.show({ message: '保存成功' })
  withoutAsking(() => NavigationService.back(form))
}

function* fetchInvestInfo({ orderId, showLoading, onRefused }: OrderRequest) {
  const data = yield* loadRecord(mainApi.order.get_user_profile, { params: { orderId }, showLoading }, onRefused)
  yield* put(Actions.purchaserInfo.setInvestInfo({ ...data, orderId }))
}

export function* workbenchFlow() {
  yield* latest(Actions.masterHandler.fetchTodoSize, personal(fetchTodoSize), {
    failed: Actions.masterHandler.setTodoSize,
  })
  // Each query type has its own run: loading one list leaves another's request alone, while a
  // second request for the same one cancels the first.
  yield* latest(Actions.masterHandler.fetchAnswerList, personal(fetchAnswerList), {
    per: 'queryType',
    failed: setList,
  })
  yield* latest(Actions.masterHandler.fetchServeList, personal(fetchServeList), { per: 'queryType', failed: setList })
  // Without `per` there is one run for all orders: opening order 2 cancels the load of order 1, so
  // a late answer cannot replace the newer record.
  yield* latest(Actions.masterHandler.fetchAnswerDetail, personal(fetchAnswerDetail), { failed: setAnswerDetail })
  yield* latest(Actions.masterHandler.fetchServeDetail, personal(fetchServeDetail), { failed: setServeDetail })
  yield* latest(Actions.masterHandler.doDeleteOrder, doDeleteOrder)
  yield* latest(Actions.masterHandler.doFinishServeOrder, doFinishServeOrder)
  yield* latest(Actions.masterHandler.fetchQaHistory, personal(fetchQaHistory), { failed: setQaHistory })
  yield* latest(Actions.memoireTip.fetchMemoireTip, personal(fetchMemoireTip), {
    failed: Actions.memoireTip.setMemoireTip,
  })
  // A failed save has no set action, because the worker just returns. After a sign-out, neither
  // the toast nor the move back happens.
  yield* latest(Actions.memoireTip.saveMemoireTip, personal(saveMemoireTip))
  yield* latest(Actions.purchaserInfo.fetchInvestInfo, personal(fetchInvestInfo), {
    failed: Actions.purchaserInfo.setInvestInfo,
  })
}
