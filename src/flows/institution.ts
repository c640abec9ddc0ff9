/*
 * Loads one page of an institution's articles and stores it per module, so the modules page
 * independently.
 */
import { put } from 'typed-redux-saga'
import { mainApi } from '@/api/client'
import type { ArticlesRequest } from '@/slices/institution'
import { Actions } from '@/store/actions'
import { latest, load } from './workers'

const { setList } = Actions.instArticleList

function* fetchList(request: ArticlesRequest) {
  // The three flags are kept out of the query; the setter below still gets them with the whole
  // request.
  const { refresh, showLoading, isLoadMore, ...params } = request
  const data = yield* load(mainApi.article.institute_list, { params, showLoading })
  yield* put(setList({ ...request, articleList: data.list }))
}

export function* institutionFlow() {
  yield* latest(Actions.instArticleList.fetchList, fetchList, { per: 'instituteModuleId', failed: setList })
}
