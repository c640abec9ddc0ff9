/*
 * Keeps the user's published articles and drafts as two paged lists in one slice. Each action
 * names an article type, which `branchOf` turns into a branch, and `withList` patches that branch
 * while the other stays as it is. Pages come from the server, whereas a save or a deletion changes
 * the rows and the total directly, so that the list need not be loaded again.
 */
import type { Article, ArticlePage, ArticleType } from '@/api/answers/article'
import type { Id } from '@/api/answers/common'
import { Actions } from '@/store/actions'
import { merge, rowsOf } from '@/store/merge'
import { slice } from '@/store/slice'
import { addToCount } from './counts'
import {
  appendNewById,
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  hasFewerRows,
  isSameId,
  mergeById,
  replaceWith,
  type PageRequest,
  type Paging,
} from './paging'

/** "MASTER" names the published articles, any other type the drafts. */
export interface Kind {
  articleType: ArticleType
}

export type ListRequest = Kind & PageRequest & { uid: Id; softRefresh?: boolean }
export type ListPage = Kind & ArticlePage & { pageNo: number; refresh?: boolean; softRefresh?: boolean }

/** An article or a draft that the server has just saved. */
export type Saved = Kind & Article
/**
 * Either one article by its id or, with `clear`, the whole branch; the type rules out giving both.
 */
export type Deletion = Kind & ({ articleId: Id; clear?: false } | { articleId?: undefined; clear: true })

type OwnList = ArticlePage & Paging

type OwnLists = Readonly<Record<'master' | 'draft', OwnList>>

const initial: OwnLists = { master: {}, draft: {} }

export const branchOf = (articleType: ArticleType) => (articleType === 'MASTER' ? 'master' : 'draft')

function withList(state: OwnLists, articleType: ArticleType, patch: OwnList) {
  const branch = branchOf(articleType)
  return merge(state, { [branch]: merge(state[branch], patch) })
}

/**
 * Compares ids as strings, so 12 finds the article with the id "12".
 */
const named = (id: Id) => (article: Article) => isSameId(article.articleId, id)

export const articleMasterList = slice(initial, (on) => [
  on(Actions.article.fetchArticleMasterList, (state, { articleType, ...request }) =>
    withList(state, articleType, fetchStarted(request)),
  ),
  // A refresh of either kind replaces; on a further page the stored article wins.
  on(Actions.article.setArticleMasterList, {
    next: (state, { articleType, list: page, refresh, softRefresh, ...others }) => {
      // A response without a list says nothing about the rows, so they stay.
      if (!page) return withList(state, articleType, { ...fetchSucceeded, hasMore: false })
      const stored = state[branchOf(articleType)]
      const isReload = refresh || softRefresh
      // Because the stored article wins, a change made by `updateArticleMasterList` is not undone
      // by a further page that repeats the article.
      const list = isReload ? replaceWith(page) : appendNewById(stored.list, page, 'articleId')
      // A first page without rows is the whole list, whatever the count says.
      const isEmptyList = page.length === 0 && others.pageNo === 1
      // A page without a count keeps the stored total, but a count of 0 is taken over, since `??`
      // skips only null and undefined.
      const total = isEmptyList ? 0 : (others.total ?? stored.total)
      // With 20 rows of 25 there is more; at 25 rows, or after an empty page, there is not.
      const hasMore = hasFewerRows(list, total, page)
      // `list` and `total` must follow `others`, whose own `total` may be absent and would
      // otherwise replace the value worked out above.
      return withList(state, articleType, { ...others, ...fetchSucceeded, list, total, hasMore })
    },
    throw: (state, { articleType }) => withList(state, articleType, fetchFailed),
  }),
  on(Actions.article.updateArticleMasterList, (state, { articleType, ...article }) => {
    const { list, total } = state[branchOf(articleType)]
    const isListed = list?.some(named(article.articleId))
    // A listed article is updated at its position and the total stays; one that is not listed goes
    // to the front and is counted.
    if (isListed) return withList(state, articleType, { list: mergeById(list, [article], 'articleId') })
    return withList(state, articleType, { list: [article, ...rowsOf(list)], total: addToCount(total, 1) })
  }),
  on(Actions.article.deleteMasterListArticle, (state, { articleType, articleId, clear }) => {
    if (clear) return withList(state, articleType, { list: [], total: 0, hasMore: false })
    const { list, total } = state[branchOf(articleType)]
    const gone = list?.find(named(articleId))
    // An article that is not listed must not lower the total.
    if (!gone) return state
    const others = list?.filter((article) => article !== gone)
    // `hasMore` needs no update: 20 rows of 25 become 19 of 24, and the gap stays the same.
    return withList(state, articleType, { list: others, total: addToCount(total, -1) })
  }),
  on(Actions.article.clearMasterList, () => initial),
  on(Actions.user.clear, () => initial),
])
