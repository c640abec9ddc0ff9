/*
 * Handles the requests of the quick question feature and puts their answers in the store.
 * quickQuestionFlow binds the request actions to the generators above it. A generator sends its
 * request, then dispatches a set action that also turns showLoading off. The result page
 * additionally hands its questions to keepQuestions and its follow flag to the followObject slice.
 */
import { put } from 'typed-redux-saga'
import { execApiSaga, mainApi } from '@/api/client'
import type { CategoriesRequest, MatchRequest, ResultRequest } from '@/slices/quickQuestion'
import { Actions } from '@/store/actions'
import { requestFailed } from '@/store/catalog'
import { rowsOf } from '@/store/merge'
import { keepQuestions } from './question'
import { latest, load } from './workers'

const { setFastQuotaCategory } = Actions.quickQuestion
const { setFastQuotaResultPage } = Actions.questionResult

function* fetchFastQuotaCategory({ callback }: CategoriesRequest) {
  const data = yield* execApiSaga(mainApi.tag.get_fast_quota_category)
  const categoryList = rowsOf(data?.categoryList)
  // The callback comes before the check, so a caller also hears back when the request failed.
  callback?.(categoryList)
  if (!data) throw requestFailed
  yield* put(setFastQuotaCategory({ showLoading: false, categoryList }))
}

function* getFastQuotaCategoryMasterId({ categoryId, callBack }: MatchRequest) {
  const data = yield* execApiSaga(mainApi.tag.get_fast_quota_category_master_id, {
    params: { categoryId },
    showLogin: true,
  })
  // An absent id reaches the caller as an empty string, and the loading flag is still cleared.
  callBack?.(data?.masterId ?? '')
  yield* put(Actions.quickQuestion.setFastQuotaCategoryMasterId({ showLoading: false }))
}

function* fastQuotaResultPage({ masterId, categoryId }: ResultRequest) {
  const data = yield* load(mainApi.quota.fast_quota_result_page, { params: { masterId, categoryId } })
  yield* put(setFastQuotaResultPage({ showLoading: false, masterId, ...data }))
  yield* keepQuestions(data.quotaList)
  // The follow state is keyed by master, so only this master's entry is sent.
  yield* put(Actions.followObject.setMasterFollow({ [masterId]: { uid: masterId, isFollow: data.isFollow } }))
}

export function* quickQuestionFlow() {
  yield* latest(Actions.quickQuestion.fetchFastQuotaCategory, fetchFastQuotaCategory, { failed: setFastQuotaCategory })
  yield* latest(Actions.quickQuestion.getFastQuotaCategoryMasterId, getFastQuotaCategoryMasterId)
  yield* latest(Actions.questionResult.fastQuotaResultPage, fastQuotaResultPage, { failed: setFastQuotaResultPage })
}
