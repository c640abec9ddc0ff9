import type { Article, ArticlePage, ArticleType } from '@/api/answers/article'
import type { Id } from '@/api/answers/common'
import { Actions } from '@/store/actions'
import { merge, rowsOf } from '@/store/merge'
import { slice } from '@/store/slice'
import { addToCount } from './counts'
import {
  isSameId,
  keepHeldById,
  mergeById,
  pageAsked,
  pageEnded,
  replaceWith,
  type PageFlags,
  type PageRequest,
  type Progress,
} from './paging'

/** "MASTER" names the published articles, any other type the drafts. */
export interface Kind {
  articleType: ArticleType
}

export type ListRequest = Kind & PageRequest & { uid: Id; softRefresh?: boolean; isLoadMore?: boolean }
export type ListPage = Kind & ArticlePage & Progress & { refresh?: boolean; softRefresh?: boolean }

/** An article or a draft that the server has just taken. */
export type Saved = Kind & Article
export type Deletion = Kind & ({ articleId: Id; clear?: false } | { articleId?: undefined; clear: true })

/** There is more while `list` is shorter than `total`. */
export type OwnList = ArticlePage & Required<PageFlags> & Progress

type OwnLists = Readonly<Record<'master' | 'draft', OwnList>>

const initial: OwnLists = { master: pageEnded, draft: pageEnded }

export const branchOf = (articleType: ArticleType) => (articleType === 'MASTER' ? 'master' : 'draft')

function change(state: OwnLists, articleType: ArticleType, patchOf: (held: OwnList) => Partial<OwnList>) {
  const branch = branchOf(articleType)
  return merge(state, { [branch]: merge(state[branch], patchOf(state[branch])) })
}

const named = (id: Id) => (article: Article) => isSameId(article.articleId, id)

export const articleMasterList = slice(initial, (on) => [
  on(Actions.article.fetchArticleMasterList, (state, { articleType, ...request }) =>
    change(state, articleType, () => ({ ...pageAsked(request), isError: false })),
  ),
  // A refresh of either kind replaces; on a further page the held article wins.
  on(Actions.article.setArticleMasterList, {
    next: (state, { articleType, list, refresh, softRefresh, ...page }) =>
      change(state, articleType, (held) => ({
        ...(list && page),
        // A first page without rows is the whole list, whatever the count says.
        ...(list?.length === 0 && page.lastPageNo === 1 && { total: 0 }),
        list: list && (refresh || softRefresh) ? replaceWith(list) : keepHeldById(held.list, list, 'articleId'),
        ...pageEnded,
      })),
    throw: (state, { articleType, cancelled }) =>
      change(state, articleType, () => ({ ...pageEnded, isError: !cancelled })),
  }),
  on(Actions.article.updateArticleMasterList, (state, { articleType, ...article }) =>
    change(state, articleType, ({ list, total }) =>
      list?.some(named(article.articleId))
        ? { list: mergeById(list, [article], 'articleId') }
        : { list: [article, ...rowsOf(list)], total: addToCount(total, 1) },
    ),
  ),
  on(Actions.article.deleteMasterListArticle, (state, { articleType, articleId, clear }) =>
    change(state, articleType, ({ list, total }) => {
      if (clear) return { list: [], total: 0 }
      const gone = list?.find(named(articleId))
      return gone ? { list: list?.filter((article) => article !== gone), total: addToCount(total, -1) } : {}
    }),
  ),
  on(Actions.article.clearMasterList, () => initial),
  on(Actions.user.clear, () => initial),
])
