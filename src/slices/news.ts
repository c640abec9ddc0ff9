import type { Id } from '@/api/answers/common'
import type { NewsFlash } from '@/api/answers/news'
import { Actions } from '@/store/actions'
import { deepMerge, rowsOf } from '@/store/merge'
import { entry, mergeEntries, slice, type Keyed, type On } from '@/store/slice'
import type { HomeState } from './home'
import { isFullPage, keepHeldById, mergeById, pageAsked, pageEnded, replaceWith, type PageFlags } from './paging'

export interface ListRequest {
  /** The time of the last flash that is held; absent for the newest. */
  time?: number
  showLoading?: boolean
  showToast?: boolean
  refresh?: boolean
  /** The newest flashes go on top of those that are held. */
  softRefresh?: boolean
  isLoadMore?: boolean
}

export type ListPage = Pick<ListRequest, 'refresh' | 'softRefresh'> & { newsList?: readonly NewsFlash[] }

export interface NewsTimeline extends PageFlags {
  readonly newsList?: readonly NewsFlash[]
  readonly hasMore?: boolean
}

/** Each time stands once, with the words that came last. */
function join(held: readonly NewsFlash[] | undefined, { newsList, refresh, softRefresh }: ListPage) {
  if (softRefresh) return keepHeldById(rowsOf(newsList), held, 'time')
  return refresh ? replaceWith(newsList) : mergeById(held, newsList, 'time')
}

/** The timeline is the `news` branch of `home`. There is more after a full page. */
export const newsCases = (on: On<HomeState>) => [
  on(Actions.news.fetchNewsList, (state, request) => deepMerge(state, { news: pageAsked(request) })),
  on(Actions.news.setNewsList, {
    next: (state, page) =>
      deepMerge(state, {
        news: { ...pageEnded, newsList: join(state.news.newsList, page), hasMore: isFullPage(page.newsList) },
      }),
    throw: (state) => deepMerge(state, { news: pageEnded }),
  }),
]

export interface Detail {
  readonly news?: NewsFlash
}

export interface DetailRequest {
  newsId: Id
}

/** The flash that was fetched last, and a mark under the id of each one that failed. */
const noDetail: Keyed<Detail, { readonly isError: boolean }> = {}

export const newsDetail = slice(noDetail, (on) => [
  on(Actions.news.fetchNewsDetail, (state, { newsId }) =>
    entry(state, newsId) ? mergeEntries(state, { [newsId]: undefined }) : state,
  ),
  on(Actions.news.setNewsDetail, {
    next: deepMerge,
    throw: (state, { newsId }) => mergeEntries(state, { [newsId]: { isError: true } }),
  }),
])
