/*
 * Pages through the adviser's own articles and passes saved and deleted ones on to the store. A
 * deletion reaches the store only after the server has accepted it. The paging worker reads the
 * stored list to choose its first page, so its requests depend on earlier deletions.
 */
import { put } from 'typed-redux-saga'
import type { Id } from '@/api/answers/common'
import { mainApi, submitApiSaga } from '@/api/client'
import { branchOf, type Kind, type ListRequest, type Saved } from '@/slices/ownArticles'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { latest, load, personal, read } from './workers'

function* fetchArticleMasterList(request: ListRequest) {
  const { uid, articleType, pageSize = PAGE_SIZE, refresh, softRefresh, showLoading } = request
  // The server's pages move up when an article is deleted, so first fetch the rows that moved to an earlier page.
  const stored = yield* read((state) => state.articleMasterList[branchOf(articleType)].list)
  // With 9 rows left after a deletion and a pageSize of 10, this gives 1, so page 1 is fetched
  // again before page 2. With 10 rows it gives 2, and page 2 is fetched alone.
  const firstUnread = stored ? Math.floor(stored.length / pageSize) + 1 : request.pageNo

  // The minimum makes a refresh work: with 20 stored rows firstUnread is 3, but a request for page
  // 1 still runs once.
  for (let pageNo = Math.min(firstUnread, request.pageNo); pageNo <= request.pageNo; pageNo++) {
    const params = { masterUid: uid, articleType, pageNo, pageSize }
    const data = yield* load(mainApi.article.master_list, { params, showLoading })
    yield* put(Actions.article.setArticleMasterList({ ...data, articleType, pageNo, refresh, softRefresh }))
  }
}

function* addMasterListArticle(article: Saved) {
  yield* put(Actions.article.updateArticleMasterList(article))
}

function* articleMasterDelete({ articleId, articleType }: Kind & { articleId: Id }) {
  const isDeleted = yield* submitApiSaga(mainApi.article.master_delete, { params: { articleId } })
  if (isDeleted) yield* put(Actions.article.deleteMasterListArticle({ articleType, articleId }))
}

function* articleMasterDeleteAllDraft({ articleType }: Kind) {
  const isDeleted = yield* submitApiSaga(mainApi.article.master_delete_all_draft)
  // No articleId is needed, because clear empties the whole list.
  if (isDeleted) yield* put(Actions.article.deleteMasterListArticle({ articleType, clear: true }))
}

export function* ownArticlesFlow() {
  const { article } = Actions
  yield* latest(article.fetchArticleMasterList, personal(fetchArticleMasterList), {
    per: ({ articleType }) => branchOf(articleType),
    failed: article.setArticleMasterList,
  })
  yield* latest(article.addMasterListArticle, addMasterListArticle)
  yield* latest(article.articleMasterDelete, articleMasterDelete)
  yield* latest(article.articleMasterDeleteAllDraft, articleMasterDeleteAllDraft)
}
