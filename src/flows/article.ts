/*
 * Sagas that turn the article and tag request actions into API calls and put the answers into the
 * store through setter actions. `articleFlow` binds each saga to its action by way of `latest`,
 * and names the setter that is told of a failure. Data travels one way: request payload, endpoint,
 * then a `set…` or `update…` action. Records of one article are put under its id. The saving of an
 * opinion also runs a callback and can leave the editor.
 */
import { call, put } from 'typed-redux-saga'
import type { Id } from '@/api/answers/common'
import { callApiSaga, mainApi, submitApiSaga } from '@/api/client'
import { refusalOf } from '@/api/refusal'
import { withoutAsking } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import type { LessonRequest, SceneRequest } from '@/slices/article'
import { Actions } from '@/store/actions'
import { requestFailed } from '@/store/catalog'
import { rowsOf } from '@/store/merge'
import { latest, load, personal } from './workers'

interface ArticleRequest {
  articleId: Id
}

/**
 * Uses `callApiSaga` and looks at the result itself, because a refusal is an answer to store here:
 * it becomes the article's detail and the saga ends normally. Every other result without code 0
 * and data throws `requestFailed`.
 */
function* fetchArticleDetail({ articleId }: ArticleRequest) {
  const result = yield* callApiSaga(mainApi.article.info, { params: { articleId }, showLoading: false })
  const refusal = refusalOf(result)
  if (refusal !== null) return yield* put(Actions.article.setArticleDetail({ [articleId]: { refusal } }))
  // Yields `false` for a code other than 0 and `undefined` for code 0 without data, so the one
  // check below covers both.
  const data = result.data?.code === 0 && result.data.data
  if (!data) throw requestFailed

  const { article, praiseInfo, productList } = data
  // The article and the author's follow state are put before the detail, so whoever reacts to the
  // detail finds them in the store already. A missing article is put as an empty record.
  yield* put(Actions.article.setArticleObject({ [articleId]: article ?? {} }))
  // Without an author `uid` is undefined and the follow state is skipped, or it would be filed
  // under the key "undefined".
  const { uid, isFollow } = article?.authorInfo ?? {}
  if (uid) yield* put(Actions.followObject.setMasterFollow({ [uid]: { uid, isFollow } }))
  // The explicit null keeps a refusal from an earlier request for this article from outliving a
  // good answer.
  yield* put(Actions.article.setArticleDetail({ [articleId]: { articleId, praiseInfo, productList, refusal: null } }))
}

function* fetchPraiseInfo({ articleId }: ArticleRequest) {
  const praiseInfo = yield* load(mainApi.article.praise_info, { params: { articleId } })
  yield* put(Actions.article.updateArticleDetail({ [articleId]: { praiseInfo } }))
}

interface Opinion extends ArticleRequest {
  /** The empty text removes the opinion. */
  opinion: string
  /**
   * Leaves the editor, but only once the save has succeeded.
   */
  needBack?: boolean
  /**
   * Gets the text that was sent, not anything from the response.
   */
  callback?: (opinion: string) => void
}

function* saveUserOpinion({ articleId, opinion, needBack, callback }: Opinion) {
  // Must be read before the first yield: by the time the response is here, the current screen may
  // be a different one.
  const editor = NavigationService.currentKey()
  const params = { articleId, opinion }
  const isSaved = yield* submitApiSaga(mainApi.article.save_user_opinion, { params, showLoading: false })
  // An unsuccessful save ends here, before the store, the callback or the navigation is touched.
  if (!isSaved) return false
  yield* put(Actions.article.setArticleObject({ [articleId]: { userOpinion: opinion } }))
  // `call` waits if the callback returns a promise, so the editor closes only after it has
  // settled.
  if (callback) yield* call(callback, opinion)
  // By key: a user who did not wait for the response may already be writing in another editor.
  if (needBack) withoutAsking(() => NavigationService.back(editor))
  return true
}

/**
 * Not a generator itself: it hands back what `load` returns, and `fetchArticleList` delegates to
 * it. The scene 'select' has an endpoint of its own, which gets `recommendType` and no scene id.
 */
function requestScene({ sceneId, pageNo, pageSize, recommendType, requestParameter, showLoading }: SceneRequest) {
  if (sceneId === 'select') {
    const params = { pageNo, pageSize, recommendType, requestParameter }
    return load(mainApi.article.selection_list, { params, showLoading })
  }
  // For page 2 of 10 rows, 'all' sends just { pageNo: 2, pageSize: 10 }. Another scene adds its id
  // and `requestParameter`.
  const params = sceneId === 'all' ? { pageNo, pageSize } : { sceneId, pageNo, pageSize, requestParameter }
  return load(mainApi.article.list, { params, showLoading })
}

function* fetchArticleList(request: SceneRequest) {
  const { sceneId, pageNo, recommendType, refresh, showLoading, softRefresh } = request
  const data = yield* requestScene(request)
  // The forwarding list pages by a cursor, of which the server's `pageNo` is a part.
  const paging = recommendType ? { hasMore: Boolean(data.hasNext) } : { pageNo }
  // The spread order matters. For an ordinary list the requested `pageNo` overrides one in `data`;
  // with a `recommendType` the server's own `pageNo` stays and `hasMore` comes from `hasNext`,
  // false if that is absent.
  yield* put(Actions.article.setArticleList({ ...data, ...paging, sceneId, refresh, showLoading, softRefresh }))
}

function* fetchBedtimeClassCategoryList() {
  const data = yield* load(mainApi.article.bedtime_class_category_list)
  yield* put(Actions.article.setBedtimeClassCategoryList({ categoryList: rowsOf(data.categoryList) }))
}

function* fetchBedtimeClassList({ categoryId, pageNo, pageSize, refresh, showLoading }: LessonRequest) {
  const params = { pageNo, pageSize, categoryId }
  const data = yield* load(mainApi.article.bedtime_class_list, { params, showLoading })
  yield* put(Actions.article.setBedtimeClassList({ ...data, categoryId, refresh, showLoading, pageNo, pageSize }))
}

function* fetchCatagoryList() {
  const data = yield* load(mainApi.tag.category_list)
  yield* put(Actions.tag.setCatagoryList(data))
}

/**
 * `saveUserOpinion` is the one entry without a `failed` setter: it reports an unsuccessful save by
 * returning false.
 */
export function* articleFlow() {
  const { article, tag } = Actions
  yield* latest(article.fetchArticleDetail, personal(fetchArticleDetail), {
    per: 'articleId',
    failed: article.setArticleDetail,
  })
  yield* latest(article.fetchPraiseInfo, fetchPraiseInfo, { failed: article.updateArticleDetail })
  yield* latest(article.saveUserOpinion, personal(saveUserOpinion), { per: 'articleId' })
  yield* latest(article.fetchArticleList, fetchArticleList, { per: 'sceneId', failed: article.setArticleList })
  yield* latest(article.fetchBedtimeClassCategoryList, fetchBedtimeClassCategoryList, {
    failed: article.setBedtimeClassCategoryList,
  })
  yield* latest(article.fetchBedtimeClassList, fetchBedtimeClassList, {
    per: 'categoryId',
    failed: article.setBedtimeClassList,
  })
  yield* latest(tag.fetchCatagoryList, fetchCatagoryList, { failed: tag.setCatagoryList })
}
