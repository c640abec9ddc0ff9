import type {
  ArticleCategory,
  ArticleExtras,
  ArticlePage,
  BedtimeCategory,
  BedtimePage,
  FullArticle,
  Scene,
} from '@/api/answers/article'
import type { Id } from '@/api/answers/common'
import { Actions } from '@/store/actions'
import { deepMerge, merge, mergeEach, rowsOf } from '@/store/merge'
import { entry, slice, type ById, type Keyed } from '@/store/slice'
import {
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  hasFewerRows,
  isBelowTotal,
  mergeById,
  replaceWith,
  unpagedList,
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
    const commented = Object.keys(state).filter((id) => state[id]?.userOpinion)
    return deepMerge(withoutReactions(state), Object.fromEntries(commented.map((id) => [id, { userOpinion: '' }])))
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

/** A refresh or a first load replaces the rows, and a later page is merged by id. */
function withArticles(stored: SceneArticles | undefined, response: ScenePage): SceneArticles {
  const { sceneId, list: page, refresh, showLoading, softRefresh, ...others } = response
  if (!page) return { ...fetchSucceeded, hasMore: false }
  const replaces = refresh || showLoading
  const list = replaces ? replaceWith(page) : mergeById(stored?.list, page, 'articleId')
  const pageNo = softRefresh && !replaces ? (stored?.pageNo ?? 1) : others.pageNo
  const hasMore = others.hasMore ?? hasFewerRows(list, others.total, page)
  return { ...others, ...fetchSucceeded, list, pageNo, hasMore }
}

function withLessons(stored: CategoryLessons | undefined, response: LessonPage): CategoryLessons {
  const { categoryId, list: page, refresh, showLoading, pageSize, ...others } = response
  if (!page) return { ...fetchSucceeded, hasMore: false }
  const list = refresh || showLoading ? replaceWith(page) : mergeById(stored?.list, page, 'bedtimeClassId')
  return { ...others, ...fetchSucceeded, list, hasMore: isBelowTotal(others.total, others.pageNo, pageSize) }
}

export const articleList = slice<ArticleLists>({}, (on) => [
  on(Actions.article.fetchArticleList, (state, request) =>
    deepMerge(state, { [request.sceneId]: fetchStarted(request) }),
  ),
  on(Actions.article.setArticleList, {
    next: (state, page) => deepMerge(state, { [page.sceneId]: withArticles(entry(state, page.sceneId), page) }),
    throw: (state, { sceneId }) => deepMerge(state, { [sceneId]: fetchFailed }),
  }),

  ...unpagedList(
    on,
    'categoryListPaging',
    Actions.article.fetchBedtimeClassCategoryList,
    Actions.article.setBedtimeClassCategoryList,
    (state, { categoryList }) => merge(state, { categoryList }),
  ),
  on(Actions.article.fetchBedtimeClassList, (state, request) =>
    deepMerge(state, { bedTime: { [request.categoryId]: fetchStarted(request) } }),
  ),
  on(Actions.article.setBedtimeClassList, {
    next: (state, page) =>
      deepMerge(state, { bedTime: { [page.categoryId]: withLessons(state.bedTime?.[page.categoryId], page) } }),
    throw: (state, { categoryId }) => deepMerge(state, { bedTime: { [categoryId]: fetchFailed } }),
  }),
])

/** `sceneIndex` is the scene's position, counted from 1. */
type NumberedScene = Scene & { readonly sceneIndex: number }

interface Scenes extends Paging {
  readonly sceneList?: readonly NumberedScene[]
}

export const sceneList = slice<Scenes>({}, (on) => [
  on(Actions.sceneList.fetchSceneList, (state) => merge(state, fetchStarted())),
  on(Actions.sceneList.setSceneList, {
    next: (_, { sceneList: scenes }) => ({
      sceneList: rowsOf(scenes).map((scene, index) => ({ ...scene, sceneIndex: index + 1 })),
      ...fetchSucceeded,
    }),
    throw: (state) => merge(state, fetchFailed),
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
