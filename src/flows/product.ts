/*
 * Loads insurance products, comparisons, policies and private funds, and hands their rows to the
 * product slice. A worker that uses load goes straight on with the data, while one that uses
 * execApiSaga or callApiSaga has to deal with a missing result itself. Callbacks are called from
 * the workers, at a point that differs between them. productFlow ties each action to its worker
 * and, where there is state to mark, to the action that records a failure.
 */
import { put } from 'typed-redux-saga'
import type { Id } from '@/api/answers/common'
import type { InsureDetail } from '@/api/answers/product'
import { callApiSaga, execApiSaga, mainApi } from '@/api/client'
import { brioApi } from '@/api/endpoints'
import { EChannel, getInvestorChannelId } from '@/slices/channels'
import { EInsureType, INSURE_TYPE_DEFAULT, InsureTypeEnum } from '@/slices/insureTypes'
import type {
  CompareReport,
  DetailsRequest,
  DomesticRequest,
  FundsRequest,
  InsureRequest,
  IntentionReport,
  Request,
} from '@/slices/product'
import { Actions } from '@/store/actions'
import { failed, requestFailed } from '@/store/catalog'
import { rowsOf } from '@/store/merge'
import { latest, load, oneAtATime, personal } from './workers'

const UNKNOWN_TOTAL = 999

function* fetchInsureIndex() {
  const data = yield* load(mainApi.insure.index)
  // A type that the app does not know becomes the default one, so 'PET' is stored as
  // InsureTypeEnum.default.
  const recommendList = rowsOf(data.recommendList).map((item) => ({
    ...item,
    insureType: InsureTypeEnum.valueOf(item.insureType),
  }))
  yield* put(Actions.product.setInsureIndex({ recommendList }))
}

/**
 * The default type is replaced by the codes in insureTypeObj that EInsureType also knows, which
 * leaves out the default code itself. Any other type is sent alone: 'DIVIDEND' becomes
 * ['DIVIDEND']. A default request without insureTypeObj sends an empty list.
 */
const typesOf = ({ insureType, insureTypeObj = {} }: InsureRequest) =>
  insureType === INSURE_TYPE_DEFAULT ? Object.keys(insureTypeObj).filter((code) => code in EInsureType) : [insureType]

/**
 * The chooser has one key whatever the type, so its requests are kept apart from those of the list
 * with the same insureType.
 */
const insureListKey = ({ choose, insureType }: InsureRequest) => (choose ? 'chooser' : insureType)

/**
 * Marks the branch that a success would have filled. It serves both loadInsureList and the failure
 * option in productFlow.
 */
const insureListFailed = (request: InsureRequest) =>
  request.choose ? Actions.product.setInsureChoose(failed(request)) : Actions.product.setInsureList(failed(request))

/** Does not throw after a failure, because another worker calls it and goes on. */
function* loadInsureList(request: InsureRequest) {
  const { insureType, rejectInsureId, pageNo, pageSize, showLoading, choose } = request
  const params = { insureTypeList: typesOf(request), rejectInsureId, pageNo, pageSize }
  const data = yield* execApiSaga(mainApi.insure.list, { params, showLoading })
  // The failure is recorded here and the worker then returns normally, so fetchInsureList still
  // reaches its callback.
  if (!data) return yield* put(insureListFailed(request))
  const page = { insureList: rowsOf(data.insureList), total: data.total ?? 0, insureType, pageNo, pageSize }
  yield* put(choose ? Actions.product.setInsureChoose(page) : Actions.product.setInsureList(page))
}

function* fetchInsureList(request: InsureRequest) {
  yield* loadInsureList(request)
  // Runs after a success and after a failure, in both cases once the store has been updated.
  request.callback?.()
}

/**
 * Keys the details by product id, so products 101 and 102 give an object with the keys '101' and
 * '102'. A detail without basic has no id and is left out. If an id occurs twice, the later detail
 * wins.
 */
const byInsureId = <Detail extends InsureDetail>(details: readonly Detail[] | undefined) =>
  Object.fromEntries(rowsOf(details).flatMap((detail) => (detail.basic ? [[detail.basic.insureId, detail]] : [])))

function* fetchCriticalIllnessDetail({ insureIdList, showLoading }: DetailsRequest) {
  const data = yield* load(mainApi.insure.critical_illness_detail, { params: { insureIdList }, showLoading })
  // Holds only the products of this response; the slice adds them to those it already has.
  yield* put(Actions.product.setCriticalIllnessDetail({ criticalIllnessDetailObj: byInsureId(data.list) }))
  return true
}

function* fetchDividendDetail({ insureIdList, showLoading }: DetailsRequest) {
  const data = yield* load(mainApi.insure.dividend_detail, { params: { insureIdList }, showLoading })
  yield* put(Actions.product.setDividendDetail({ dividendDetailObj: byInsureId(data.list) }))
  return true
}

function* fetchHkDetail({ insureIdList }: DetailsRequest) {
  const data = yield* load(mainApi.insure.hk_detail, { params: { insureIdList } })
  yield* put(Actions.product.setHkDetail({ hkDetailObj: byInsureId(data.list) }))
  return true
}

function* fetchCompareRecordList(params: Request = {}) {
  const data = yield* load(mainApi.insure.compare_record_list, { params, showLoading: params.showLoading })
  yield* put(Actions.product.setCompareRecordList({ recordList: rowsOf(data.recordList) }))
}

function* compareReport({ recordId, insureIdList, showLoading, callback }: CompareReport) {
  const params = { recordId, insureIdList }
  // A new comparison waits for this response, so a visitor must be told why nothing opens.
  const call = { params, showLoading, showLogin: !recordId }
  const { data: body } = yield* callApiSaga(mainApi.insure.compare_report, call)
  // A missing body or a code other than 0 skips the callback. The id comes from the response,
  // since a new comparison has none until it is saved. Sending that id with the next change keeps
  // it one record.
  if (body?.code === 0) callback?.(body.data?.recordId)
}

function* fetchIntentionReport({ showLoading, ...params }: IntentionReport) {
  // The result is ignored, so a failed report changes nothing in the store from here.
  yield* execApiSaga(mainApi.insure.intention_report, { params, showLoading })
}

function* fetchDomesticInsureList(request: DomesticRequest) {
  // The three flags are taken out so that only the remaining fields are sent to the server.
  const { showLoading, refresh, isLoadMore, ...params } = request
  const data = yield* load(mainApi.insure.domestic_list, { params, showLoading })
  const { insureType, pageNo } = params
  // Only an absent total is replaced; a total of 0 from the server is kept.
  const total = data.total ?? UNKNOWN_TOTAL
  yield* put(Actions.product.setDomesticInsureList({ insureType, list: rowsOf(data.list), pageNo, total }))
}

function* fetchDomesticDetail({ insureId }: { insureId: Id }) {
  const data = yield* load(mainApi.insure.domestic_detail, { params: { insureId } })
  // A response without a detail is passed on as an explicit null.
  yield* put(Actions.product.setDomesticDetail({ domesticDetail: data.detail ?? null }))
  return true
}

function* fetchDomesticInsureManageList({ showLoading }: Request = {}) {
  const data = yield* load(mainApi.insure.domestic_policy_list, { showLoading })
  yield* put(Actions.product.setDomesticInsureManageList({ list: rowsOf(data.list) }))
}

function* fetchSmProductList({ showLoading, callback }: FundsRequest = {}) {
  const params = { investorChannelId: getInvestorChannelId(EChannel.varno) }
  const body = yield* execApiSaga(brioApi.smProductListAll, { params, showLoading })
  // Called before the check, because the caller must hear of a failure too. Unlike in
  // fetchInsureList, the funds of this response are not in the store yet.
  callback?.()
  // Throwing skips the put, so funds from an earlier response are not overwritten with an empty
  // list.
  if (!body) throw requestFailed
  yield* put(Actions.product.setSmProductList({ smProductList: rowsOf(body.productList) }))
}

export function* productFlow() {
  yield* latest(Actions.product.fetchInsureIndex, fetchInsureIndex, { failed: Actions.product.setInsureIndex })
  yield* latest(Actions.product.fetchInsureList, fetchInsureList, { per: insureListKey, failed: insureListFailed })
  yield* latest(Actions.product.fetchCriticalIllnessDetail, fetchCriticalIllnessDetail, {
    failed: Actions.product.setCriticalIllnessDetail,
  })
  yield* latest(Actions.product.fetchDividendDetail, fetchDividendDetail, { failed: Actions.product.setDividendDetail })
  yield* latest(Actions.product.fetchHkDetail, fetchHkDetail, { failed: Actions.product.setHkDetail })
  yield* latest(Actions.product.fetchCompareRecordList, personal(fetchCompareRecordList), {
    failed: Actions.product.setCompareRecordList,
  })
  yield* latest(Actions.product.compareReport, compareReport)
  yield* latest(Actions.product.fetchIntentionReport, fetchIntentionReport)
  // While page 1 of a type is loading, a request for its page 2 is ignored. With latest, page 2
  // would replace page 1 and could be stored without it.
  yield* oneAtATime(Actions.product.fetchDomesticInsureList, fetchDomesticInsureList, {
    per: 'insureType',
    failed: Actions.product.setDomesticInsureList,
  })
  yield* latest(Actions.product.fetchDomesticDetail, fetchDomesticDetail, { failed: Actions.product.setDomesticDetail })
  yield* latest(Actions.product.fetchDomesticInsureManageList, personal(fetchDomesticInsureManageList), {
    failed: Actions.product.setDomesticInsureManageList,
  })
  yield* latest(Actions.product.fetchSmProductList, fetchSmProductList, { failed: Actions.product.setSmProductList })
}
