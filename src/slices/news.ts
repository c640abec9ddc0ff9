import type { Id } from '@/api/answers/common'
import type { NewsFlash } from '@/api/answers/news'
import { Actions } from '@/store/actions'
import { deepMerge, rowsOf } from '@/store/merge'
import { entry, mergeEntries, slice, type Keyed, type On } from '@/store/slice'
import type { HomeState } from './home'
import {
  appendNewById,
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  isFullPage,
  mergeById,
  replaceWith,
  type Paging,
} from './paging'

export interface ListRequest {
  /** The time of the last loaded flash; absent for the newest. */
  time?: string
  showLoading?: boolean
  showToast?: boolean
  refresh?: boolean
  /** The newest flashes are added above the loaded ones, or replace them if there may be others in between. */
  softRefresh?: boolean
  isLoadMore?: boolean
}

export type ListPage = Pick<ListRequest, 'refresh' | 'softRefresh'> & { newsList?: readonly NewsFlash[] }

export interface NewsTimeline extends Paging {
  readonly newsList?: readonly NewsFlash[]
}

/** Keeps one flash per timestamp, with the text that arrived last. */
function mergeNews(stored: readonly NewsFlash[] | undefined, { newsList, refresh, softRefresh }: ListPage) {
  if (softRefresh) {
    const newest = rowsOf(newsList)
    const times = new Set(newest.map(({ time }) => time))
    // No later page would bring the flashes between a full page and older ones that it does not reach.
    const hasGap = isFullPage(newest) && !stored?.some(({ time }) => times.has(time))
    return hasGap ? newest : appendNewById(newest, stored, 'time')
  }
  return refresh ? replaceWith(newsList) : mergeById(stored, newsList, 'time')
}

/** The timeline is the `news` branch of `home`. There is more after a full page. */
export const newsCases = (on: On<HomeState>) => [
  on(Actions.news.fetchNewsList, (state, request) => deepMerge(state, { news: fetchStarted(request) })),
  on(Actions.news.setNewsList, {
    next: (state, page) => {
      const newsList = mergeNews(state.news.newsList, page)
      const hasMore = isFullPage(page.newsList)
      return deepMerge(state, { news: { ...fetchSucceeded, newsList, hasMore } })
    },
    throw: (state) => deepMerge(state, { news: fetchFailed }),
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
  on(Actions.news.fetchNewsDetail, (state, { newsId }) => {
    if (!entry(state, newsId)) return state
    return mergeEntries(state, { [newsId]: undefined })
  }),
  on(Actions.news.setNewsDetail, {
    next: (state, { news }) => ({ ...state, news }),
    throw: (state, { newsId }) => mergeEntries(state, { [newsId]: { isError: true } }),
  }),
])
