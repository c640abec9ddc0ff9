import { put } from 'typed-redux-saga'
import { execApiSaga, mainApi } from '@/api/client'
import type { ArticlesRequest } from '@/slices/institution'
import { Actions } from '@/store/actions'
import { failed } from '@/store/catalog'
import { latest } from './workers'

const { setList } = Actions.instArticleList

function* fetchList(request: ArticlesRequest) {
  const { refresh, showLoading, isLoadMore, ...params } = request
  const data = yield* execApiSaga(mainApi.article.institute_list, { params, showLoading })
  if (!data) return yield* put(setList(failed(request)))
  yield* put(setList({ ...request, articleList: data.list }))
}

export function* institutionFlow() {
  yield* latest(Actions.instArticleList.fetchList, fetchList, { per: 'instituteModuleId', failed: setList })
}
