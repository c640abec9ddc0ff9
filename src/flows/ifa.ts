/*
 * Answers the request actions of the ifa slice: a worker calls the back end and puts the response
 * into the slice. The paging flags of a request travel on with its data, so the reducer can tell a
 * refresh from a further page. A failed load is reported through the same setter that stores a
 * success, and clearing the number reuses the setter that fetching it uses.
 */
import { put } from 'typed-redux-saga'
import { mainApi, submitApiSaga } from '@/api/client'
import type { PostersRequest, SharesRequest } from '@/slices/ifa'
import { isBelowTotal, PAGE_SIZE, type PageRequest } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { latest, load, personal } from './workers'

function* fetchMyShare({ pageNo = 1, refresh, reload }: SharesRequest = {}) {
  const data = yield* load(mainApi.ifa.my_share, { params: { pageNo }, showLoading: reload })
  yield* put(Actions.ifa.setMyShare({ data, refresh, reload, currentPage: pageNo }))
}

function* fetchShareArticles({ pageNo, pageSize = PAGE_SIZE, refresh, showLoading }: PageRequest) {
  const data = yield* load(mainApi.ifa.share_articles, { params: { pageNo, pageSize }, showLoading })
  // The total is weighed against the page size that was sent, so the default has to apply to both.
  const hasMore = isBelowTotal(data.total, pageNo, pageSize)
  yield* put(Actions.ifa.setShareArticles({ ...data, showLoading, pageNo, refresh, hasMore }))
}

function* fetchPosterList({ posterType, pageNo, pageSize = 30, refresh, showLoading }: PostersRequest) {
  const params = { pageNo, pageSize, posterType }
  const data = yield* load(mainApi.ifa.poster_list_for_app, { params, showLoading })
  const hasMore = isBelowTotal(data.total, pageNo, pageSize)
  yield* put(Actions.ifa.setPosterList({ ...data, showLoading, pageNo, refresh, posterType, hasMore }))
}

function* fetchNewNum() {
  const data = yield* load(mainApi.ifa.new_num, { showLoading: false })
  yield* put(Actions.ifa.setNewNum(data))
}

function* clearNewNum() {
  const isCleared = yield* submitApiSaga(mainApi.ifa.clear_new_num, { showLoading: false, showLogin: false })
  // Unless the back end confirms, the stored number stays as it was.
  if (isCleared) yield* put(Actions.ifa.setNewNum({ num: 0 }))
}

export function* ifaFlow() {
  yield* latest(Actions.ifa.fetchMyShare, personal(fetchMyShare), { failed: Actions.ifa.setMyShare })
  yield* latest(Actions.ifa.fetchShareArticles, personal(fetchShareArticles), { failed: Actions.ifa.setShareArticles })
  // Posters are kept by type, so a request for one type must not cancel the one for another.
  yield* latest(Actions.ifa.fetchPosterList, fetchPosterList, {
    per: 'posterType',
    failed: Actions.ifa.setPosterList,
  })
  yield* latest(Actions.ifa.fetchNewNum, personal(fetchNewNum), { failed: Actions.ifa.setNewNum })
  yield* latest(Actions.ifa.clearNewNum, clearNewNum)
}
