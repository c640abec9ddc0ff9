/*
 * Loads the flash list and single flashes, and puts each response into the store together with the
 * refresh flags of the list request. Both workers are registered with the set action that takes
 * their failure.
 */
import { put } from 'typed-redux-saga'
import { execApiSaga, mainApi } from '@/api/client'
import type { DetailRequest, ListRequest } from '@/slices/news'
import { isSameId } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { requestFailed } from '@/store/catalog'
import { latest, load } from './workers'

function* fetchNewsList({ time, showLoading, showToast = true, refresh, softRefresh }: ListRequest) {
  const data = yield* load(mainApi.news.news_list, { params: { newsTime: time }, showLoading, showToast })
  yield* put(Actions.news.setNewsList({ newsList: data.newsList, refresh, softRefresh }))
}

function* fetchNewsDetail({ newsId }: DetailRequest) {
  const data = yield* execApiSaga(mainApi.news.news_detail, { params: { newsId } })
  // A response with no flash, or with a different one than was asked for, ends as a failure before
  // anything is put.
  const isThatFlash = data?.news && isSameId(data.news.newsId, newsId)
  if (!isThatFlash) throw requestFailed
  yield* put(Actions.news.setNewsDetail(data))
}

export function* newsFlow() {
  yield* latest(Actions.news.fetchNewsList, fetchNewsList, { failed: Actions.news.setNewsList })
  yield* latest(Actions.news.fetchNewsDetail, fetchNewsDetail, { failed: Actions.news.setNewsDetail })
}
