import type { ArticleHit, MasterHit, NewsHit, SearchOverview } from '@/api/answers/search'
import type { ShopProduct } from '@/api/answers/shop'
import { Actions } from '@/store/actions'
import { deepMerge, merge, rowsOf } from '@/store/merge'
import { slice } from '@/store/slice'
import { append, isNotShortPage, replaceWith } from './paging'

/** What the rows of each tab are. The shop's come from the shop's own worker. */
export interface TabHits {
  master: MasterHit
  article: ArticleHit
  news: NewsHit
  shop: ShopProduct
  quota: object
  course: object
  consult: object
  topic: object
}

export type TabType = keyof TabHits
export type ResultType = 'all' | TabType

export interface ResultRequest {
  type: ResultType
  keyword: string
  page: number
  reload?: boolean
  showLoading?: boolean
}

export interface TabPage {
  type: TabType
  curPage: number
  data?: readonly TabHits[TabType][]
  reload?: boolean
}

/** `data` is missing until a page has come: a tab without it has found nothing out yet, rather than nothing. */
export interface TabResult<Hit> {
  readonly curPage?: number
  readonly data?: readonly Hit[]
  readonly hasNext?: boolean
  readonly isFetching: boolean
}

export interface HotKeywords {
  readonly hotKeywords: readonly string[]
  /** When they came, in milliseconds. */
  readonly keyWordsTime: number
}

export interface SearchState extends HotKeywords {
  /** The text whose results are shown. */
  readonly searchInputValue: string
  readonly suggestions: readonly string[]
  readonly result: { readonly all?: SearchOverview } & { readonly [Type in TabType]?: TabResult<TabHits[Type]> }
}

const noSearch = { searchInputValue: '', suggestions: [], result: {} }
const initial: SearchState = { ...noSearch, hotKeywords: [], keyWordsTime: 0 }

const changeTab = (state: SearchState, type: TabType, patch: TabResult<object>) =>
  deepMerge(state, { result: { [type]: patch } })

export const search = slice(initial, (on) => [
  on(Actions.search.setSearchInputValue, (state, searchInputValue) => merge(state, { searchInputValue })),
  on(Actions.search.removeSearchInputValue, (state) => merge(state, { searchInputValue: '' })),
  on(Actions.search.setSuggestions, (state, { suggestions }) => merge(state, { suggestions: rowsOf(suggestions) })),
  on(Actions.search.cleanSuggestions, (state) => merge(state, { suggestions: initial.suggestions })),
  on(Actions.search.setHotSearch, merge),

  on(Actions.search.fetchSearchResult, (state, { type }) =>
    type === 'all' || type === 'shop' ? state : changeTab(state, type, { isFetching: true }),
  ),
  on(Actions.search.setSearchResult, (state, result) => deepMerge(state, { result })),
  // A reload replaces, a further page is appended; only a short page ends a tab.
  on(Actions.search.setSearchTabResult, {
    next: (state, { type, curPage, data, reload }) =>
      changeTab(state, type, {
        curPage,
        data: reload ? replaceWith(data) : append<object>(state.result[type]?.data, data),
        hasNext: isNotShortPage(data),
        isFetching: false,
      }),
    throw: (state, { type }) =>
      type !== 'all' && state.result[type] ? changeTab(state, type, { isFetching: false }) : state,
  }),
  on(Actions.search.removeSearchResult, (state) => merge(state, { result: initial.result })),
  on(Actions.search.removeSearchStore, (state) => merge(state, noSearch)),
])
