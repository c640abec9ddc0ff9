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
  mergeById,
  pageAsked,
  pageEnded,
  replaceWith,
  type LoadFlags,
  type PageFlags,
  type PageRequest,
  type Progress,
} from './paging'

/** The feeds and the likes know only the counters of an article, so any member may be missing. */
export type Articles = ById<Partial<FullArticle>>

export const articleObj = slice<Articles>({}, (on) => [
  on(Actions.article.setArticleObject, mergeEach),
  on(Actions.user.clear, (state) => {
    const commented = Object.keys(state).filter((id) => state[id]?.userOpinion)
    return deepMerge(state, Object.fromEntries(commented.map((id) => [id, { userOpinion: '' }])))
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

type Request = PageRequest & { isLoadMore?: boolean }

/** Beside the ids of the server's scenes there are "select" and "all". */
export type SceneRequest = Request & { sceneId: Id; recommendType?: 'RECOMMEND_A'; requestParameter?: string }
export type ScenePage = ArticlePage & Progress & LoadFlags & { sceneId: Id }

export type LessonRequest = Request & { categoryId: Id }
export type LessonPage = Lessons & LoadFlags & { categoryId: Id }

type Lessons = BedtimePage & { readonly pageNo?: number; readonly hasMore?: boolean }

interface Flags extends PageFlags {
  readonly isFetched?: boolean
}

/** There is more while `list` is shorter than `total`, or by `hasNext` where the cursor is followed. */
export type SceneArticles = ArticlePage & Progress & Flags
export type CategoryLessons = Lessons & Flags

/** A scene's list is read with `entry(state.articleList, sceneId)`. */
type ArticleLists = Keyed<
  { readonly categoryList?: readonly BedtimeCategory[]; readonly bedTime?: ById<CategoryLessons> },
  SceneArticles
>

const fetched = { ...pageEnded, isFetched: true }

/** A refresh or a first load replaces, a further page is merged by id. An answer without a list only ends the flags. */
function withPage<Row extends object>(
  held: readonly Row[] | undefined,
  { list, refresh, showLoading, ...page }: LoadFlags & { list?: readonly Row[] },
  id: keyof Row,
) {
  if (!list) return fetched
  return { ...page, ...fetched, list: refresh || showLoading ? replaceWith(list) : mergeById(held, list, id) }
}

export const articleList = slice<ArticleLists>({}, (on) => [
  on(Actions.article.fetchArticleList, (state, request) =>
    deepMerge(state, { [request.sceneId]: { ...pageAsked(request), isError: false } }),
  ),
  on(Actions.article.setArticleList, {
    next: (state, { sceneId, ...page }) =>
      deepMerge(state, { [sceneId]: withPage(entry(state, sceneId)?.list, page, 'articleId') }),
    throw: (state, { sceneId, cancelled }) =>
      deepMerge(state, { [sceneId]: cancelled ? pageEnded : { ...fetched, isError: true } }),
  }),

  on(Actions.article.setBedtimeClassCategoryList, (state, { categoryList }) => merge(state, { categoryList })),
  on(Actions.article.fetchBedtimeClassList, (state, request) =>
    deepMerge(state, { bedTime: { [request.categoryId]: pageAsked(request) } }),
  ),
  on(Actions.article.setBedtimeClassList, {
    next: (state, { categoryId, ...page }) =>
      deepMerge(state, {
        bedTime: { [categoryId]: withPage(state.bedTime?.[categoryId]?.list, page, 'bedtimeClassId') },
      }),
    throw: (state, { categoryId, cancelled }) =>
      deepMerge(state, { bedTime: { [categoryId]: cancelled ? pageEnded : fetched } }),
  }),
])

/** `sceneIndex` is the scene's place, counted from 1. */
export type NumberedScene = Scene & { readonly sceneIndex: number }

interface Scenes {
  readonly sceneList?: readonly NumberedScene[]
  readonly isError?: boolean
}

export const sceneList = slice<Scenes>({}, (on) => [
  on(Actions.sceneList.fetchSceneList, (state) => merge(state, { isError: false })),
  on(Actions.sceneList.setSceneList, {
    next: (_, { sceneList: scenes }) => ({
      sceneList: rowsOf(scenes).map((scene, index) => ({ ...scene, sceneIndex: index + 1 })),
    }),
    throw: (state) => merge(state, { isError: true }),
  }),
])

export interface Tags {
  readonly categoryList?: readonly ArticleCategory[]
}

export const tag = slice<Tags>({}, (on) => [on(Actions.tag.setCatagoryList, deepMerge)])
