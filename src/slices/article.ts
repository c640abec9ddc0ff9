import type {
  ArticleCategory,
  ArticleExtras,
  ArticlePage,
  BedtimeCategory,
  BedtimePage,
  FullArticle,
} from '@/api/answers/article'
import type { Id } from '@/api/answers/common'
import { Actions } from '@/store/actions'
import { deepMerge, merge, mergeEach } from '@/store/merge'
import { entry, mergeEntries, slice, type ById, type Keyed } from '@/store/slice'
import {
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  hasFewerRows,
  isBelowTotal,
  mergeById,
  replaceWith,
  type LoadFlags,
  type PageRequest,
  type Paging,
} from './paging'
import { withoutReactions } from './userMarks'

/** The feeds and the likes know only the counters of an article, so any member may be missing. */
export type Articles = ById<Partial<FullArticle>>

export const articleObj = slice<Articles>({}, (on) => [
  on(Actions.article.setArticleObject, mergeEach),
  on(Actions.user.clear, (state) => {
    // The empty text stands for no opinion, as after the user has removed it.
    const commentedIds = Object.keys(state).filter((id) => state[id]?.userOpinion)
    const noOpinions = Object.fromEntries(commentedIds.map((id) => [id, { userOpinion: '' }]))
    return deepMerge(withoutReactions(state), noOpinions)
  }),
])

interface Detail extends ArticleExtras {
  readonly articleId?: Id
  /** The server's message when it has refused the article, usually because it was deleted. */
  readonly refusal?: string | null
}

export type Details = ById<Detail>

export const articleDetail = slice<Details>({}, (on) => [
  on(Actions.article.setArticleDetail, deepMerge),
  on(Actions.article.updateArticleDetail, deepMerge),
])

/** Beside the ids of the server's scenes there are "select" and "all". */
export interface SceneRequest extends PageRequest {
  sceneId: Id
  recommendType?: 'RECOMMEND_A'
  requestParameter?: string
  /** Requests the first page again. It is merged into the rows, and paging continues after the pages already loaded. */
  softRefresh?: boolean
}
export type ScenePage = ArticlePage & LoadFlags & { sceneId: Id; hasMore?: boolean; softRefresh?: boolean }

export type LessonRequest = PageRequest & { categoryId: Id }
export type LessonPage = BedtimePage & LessonRequest

type SceneArticles = ArticlePage & Paging
type CategoryLessons = BedtimePage & Paging

interface Bedtime {
  readonly categoryList?: readonly BedtimeCategory[]
  readonly categoryListPaging?: Paging
  readonly bedTime?: ById<CategoryLessons>
}

/** A scene's list is read with `entry(state.articleList, sceneId)`. */
type ArticleLists = Keyed<Bedtime, SceneArticles>

const withLessons = (state: ArticleLists, categoryId: Id, lessons: CategoryLessons) =>
  deepMerge(state, { bedTime: { [categoryId]: lessons } })

/** A refresh or a first load replaces the rows, and a later page is merged by id. */
export const articleList = slice<ArticleLists>({}, (on) => [
  on(Actions.article.fetchArticleList, (state, request) =>
    mergeEntries(state, { [request.sceneId]: fetchStarted(request) }),
  ),
  on(Actions.article.setArticleList, {
    next: (state, { sceneId, list: page, refresh, showLoading, softRefresh, ...others }) => {
      // A response without a list says nothing about the rows, so they stay.
      if (!page) return mergeEntries(state, { [sceneId]: { ...fetchSucceeded, hasMore: false } })
      const stored = entry(state, sceneId)
      const isReload = refresh || showLoading
      const list = isReload ? replaceWith(page) : mergeById(stored?.list, page, 'articleId')
      const pageNo = softRefresh && !isReload ? (stored?.pageNo ?? 1) : others.pageNo
      const hasMore = others.hasMore ?? hasFewerRows(list, others.total, page)
      return mergeEntries(state, { [sceneId]: { ...others, ...fetchSucceeded, list, pageNo, hasMore } })
    },
    throw: (state, { sceneId }) => mergeEntries(state, { [sceneId]: fetchFailed }),
  }),

  on(Actions.article.fetchBedtimeClassCategoryList, (state) =>
    deepMerge(state, { categoryListPaging: fetchStarted() }),
  ),
  on(Actions.article.setBedtimeClassCategoryList, {
    next: (state, { categoryList }) => deepMerge(state, { categoryList, categoryListPaging: fetchSucceeded }),
    throw: (state) => deepMerge(state, { categoryListPaging: fetchFailed }),
  }),
  on(Actions.article.fetchBedtimeClassList, (state, request) =>
    withLessons(state, request.categoryId, fetchStarted(request)),
  ),
  on(Actions.article.setBedtimeClassList, {
    next: (state, { categoryId, list: page, refresh, showLoading, pageSize, ...others }) => {
      if (!page) return withLessons(state, categoryId, { ...fetchSucceeded, hasMore: false })
      const stored = state.bedTime?.[categoryId]?.list
      const isReload = refresh || showLoading
      const list = isReload ? replaceWith(page) : mergeById(stored, page, 'bedtimeClassId')
      const hasMore = isBelowTotal(others.total, others.pageNo, pageSize)
      return withLessons(state, categoryId, { ...others, ...fetchSucceeded, list, hasMore })
    },
    throw: (state, { categoryId }) => withLessons(state, categoryId, fetchFailed),
  }),
])

export interface Tags extends Paging {
  readonly categoryList?: readonly ArticleCategory[]
}

export const tag = slice<Tags>({}, (on) => [
  on(Actions.tag.fetchCatagoryList, (state) => merge(state, fetchStarted())),
  on(Actions.tag.setCatagoryList, {
    next: (state, tags) => merge(state, { ...tags, ...fetchSucceeded }),
    throw: (state) => merge(state, fetchFailed),
  }),
])
