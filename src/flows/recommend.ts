/*
 * Loads the consultation and answer lists of the home screen, and the detail of one consultation.
 * recommendFlow binds each request action to its generator, which requests a page and passes the
 * rows on together with the paging values of the request, so that the store can place them.
 * Answers go through keepQuestions first, and the detail goes through loadRecord, which also tells
 * the caller of a refusal.
 */
import { put } from 'typed-redux-saga'
import { mainApi } from '@/api/client'
import type { DetailRequest } from '@/slices/consultation'
import type { PageRequest } from '@/slices/paging'
import { hotListOf, type SceneRequest } from '@/slices/recommend'
import { Actions } from '@/store/actions'
import { keepQuestions } from './question'
import { loadRecord } from './records'
import { latest, load } from './workers'

function* fetchConsultList(request: PageRequest) {
  const { pageNo, pageSize, showLoading } = request
  const data = yield* load(mainApi.consult.get_hot_front_list, { params: { pageNo, pageSize }, showLoading })
  // hotListOf decides which of two store lists the page belongs to. The same function is the per
  // key in recommendFlow, so both places must agree on it.
  if (hotListOf(request) === 'consultList') return yield* put(Actions.home.setHotConsultList(data))
  yield* put(Actions.home.setConsultList({ ...request, consultList: data.getHotFrontList }))
}

function* fetchConsultRegionList(request: SceneRequest) {
  const { sceneId, pageNo, pageSize, showLoading } = request
  const params = { sceneId, pageSize, pageNo }
  const data = yield* load(mainApi.consult.get_consult_list_by_category_id, { params, showLoading })
  yield* put(Actions.home.setConsultRegionList({ ...request, consultList: data.consultList, total: data.total }))
}

function* fetchQaRegionList({ sceneId, pageNo, pageSize, refresh, showLoading }: SceneRequest) {
  const params = { pageNo, pageSize, sceneId }
  const data = yield* load(mainApi.quota.get_quota_front_list, { params, showLoading })

  // keepQuestions stores the question records and returns what the list holds in their place, such
  // as the ids 11 to 20 for a second page of ten.
  const getFrontList = yield* keepQuestions(data.getFrontList)
  // A page with rows counts as leaving more, so the end is found only by requesting a page that
  // comes back empty.
  const hasMoreQa = getFrontList.length > 0
  yield* put(Actions.home.setQaRegionList({ data: { ...params, getFrontList, hasMoreQa, total: data.total, refresh } }))
}

function* fetchConsultDetail({ consultId, isHot, refresh, showLoading, onRefused }: DetailRequest) {
  const params = isHot === 1 ? { consultId, isHot } : { consultId }
  const data = yield* loadRecord(mainApi.consult.get_front_detail, { params, showLoading }, onRefused)
  // consultId follows the spread, so the record is filed under the requested id.
  yield* put(Actions.consultDetail.setConsultDetail({ ...data, consultId, refresh }))
  // The result is false when the response had data but no detail in it.
  return Boolean(data.getFrontDetail)
}

export function* recommendFlow() {
  const { home, consultDetail } = Actions
  yield* latest(home.fetchConsultList, fetchConsultList, { per: hotListOf, failed: home.setConsultList })
  yield* latest(home.fetchConsultRegionList, fetchConsultRegionList, {
    per: 'sceneId',
    failed: home.setConsultRegionList,
  })
  yield* latest(home.fetchQaRegionList, fetchQaRegionList, { per: 'sceneId', failed: home.setQaRegionList })
  yield* latest(consultDetail.fetchConsultDetail, fetchConsultDetail, { failed: consultDetail.setConsultDetail })
}
