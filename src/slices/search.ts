/*
 * Holds the search screen's state: the typed text, the suggestions, the hot keywords and one
 * result record per tab, next to the overview under `all`. A fetch action sets only flags. The
 * answer then arrives through `setSearchResult` for the overview or `setSearchTabResult` for a
 * page of one tab, which stores rows, page number and flags together. The shop tab is started by
 * the shop's own `fetchProductList`, when that request is a search, but its pages end up in the
 * same records.
 */
import type { ArticleHit, MasterHit, NewsHit, SearchOverview } from '@/api/answers/search'
import type { ShopProduct } from '@/api/answers/shop'
import { Actions } from '@/store/actions'
import { deepMerge, merge, rowsOf } from '@/store/merge'
import { slice } from '@/store/slice'
import {
  append,
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  isNotShortPage,
  replaceWith,
  type Paging,
  type RequestFlags,
} from './paging'
import { isSearch, withSaved } from './shop'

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

/** The shop is missing: its products are searched by `fetchProductList`. */
const typesWithEndpoint = ['all', 'article', 'consult', 'course', 'master', 'quota', 'topic', 'news'] as const

export const hasEndpoint = (type: string): type is (typeof typesWithEndpoint)[number] =>
  typesWithEndpoint.some((known) => known === type)

export interface ResultRequest {
  type: ResultType
  keyword: string
  page: number
  reload?: boolean
  showLoading?: boolean
}

/**
 * `type` and `data` are not tied to each other here, so the compiler does not notice rows of one
 * tab sent under the name of another.
 */
export interface TabPage {
  type: TabType
  curPage: number
  data?: readonly TabHits[TabType][]
  reload?: boolean
}

export interface TabResult<Hit> extends RequestFlags {
  readonly curPage?: number
  readonly data?: readonly Hit[]
  readonly hasNext?: boolean
}

/**
 * Keeps the row type of each tab, so `result.master.data` holds `MasterHit` rows. A tab is absent
 * until its first request or answer.
 */
export type TabResults = { readonly [Type in TabType]?: TabResult<TabHits[Type]> }

export interface HotKeywords {
  readonly hotKeywords: readonly string[]
  /** When they arrived, in milliseconds. */
  readonly keyWordsTime: number
}

interface SearchState extends HotKeywords {
  /** The text whose results are shown. */
  readonly searchInputValue: string
  readonly suggestions: readonly string[]
  readonly result: { readonly all?: SearchOverview } & TabResults
  /** The flags of `result.all`. A tab keeps its flags in its own record. */
  readonly allPaging: Paging
}

const noResults = { result: {}, allPaging: {} }
/**
 * Leaves out `hotKeywords` and `keyWordsTime`, so `removeSearchStore` empties the search and keeps
 * the hot keywords with their time.
 */
const noSearch = { ...noResults, searchInputValue: '', suggestions: [] }
const initial: SearchState = { ...noSearch, hotKeywords: [], keyWordsTime: 0 }

/**
 * `result.all` is the overview itself and has no place for flags, so those of `all` go to
 * `allPaging`. For a tab they are merged into its record beside the rows, which stay visible
 * during a request.
 */
function withFlags(state: SearchState, type: ResultType, flags: RequestFlags) {
  if (type === 'all') return deepMerge(state, { allPaging: flags })
  return deepMerge(state, { result: { [type]: flags } })
}

export const search = slice(initial, (on) => [
  on(Actions.search.setSearchInputValue, (state, searchInputValue) => merge(state, { searchInputValue })),
  on(Actions.search.removeSearchInputValue, (state) => merge(state, { searchInputValue: '' })),
  on(Actions.search.setSuggestions, (state, { suggestions }) => merge(state, { suggestions: rowsOf(suggestions) })),
  on(Actions.search.cleanSuggestions, (state) => merge(state, { suggestions: initial.suggestions })),
  on(Actions.search.setHotSearch, merge),

  on(Actions.search.fetchSearchResult, (state, { type }) =>
    hasEndpoint(type) ? withFlags(state, type, fetchStarted()) : state,
  ),
  on(Actions.shop.fetchProductList, (state, request) =>
    isSearch(request) ? withFlags(state, 'shop', fetchStarted(request)) : state,
  ),
  on(Actions.search.setSearchResult, (state, result) => deepMerge(state, { result, allPaging: fetchSucceeded })),
  // A reload replaces, a further page is appended; only a short page ends a tab.
  on(Actions.search.setSearchTabResult, {
    next: (state, { type, curPage, data: page, reload }) => {
      // Undefined before the first answer. Page 1 then counts as the next page, since 0 + 1 is 1.
      const stored = state.result[type]
      // The shop's requests run concurrently: a page can arrive twice, or after a newer reload.
      const isNextPage = curPage === (stored?.curPage ?? 0) + 1
      // With page 2 stored, only page 3 passes: a second page 2 would repeat its rows. The state
      // is returned as it is, flags included. A reload passes with any page number.
      if (type === 'shop' && !reload && !isNextPage) return state
      const data = reload ? replaceWith(page) : append<object>(stored?.data, page)
      // `hasNext` is judged by the page that has just arrived, not by the joined rows.
      const tab = { ...fetchSucceeded, curPage, data, hasNext: isNotShortPage(page) }
      return deepMerge(state, { result: { [type]: tab } })
    },
    throw: (state, { type }) => withFlags(state, type, fetchFailed),
  }),
  on(Actions.shop.setSavedProduct, (state, saved) => {
    // Undefined while the shop tab has no rows. The state is then left alone, so that saving a
    // product does not create an empty shop result.
    const data = withSaved(state.result.shop?.data, saved)
    return data ? deepMerge(state, { result: { shop: { data } } }) : state
  }),
  on(Actions.search.removeSearchResult, (state) => merge(state, noResults)),
  on(Actions.search.removeSearchStore, (state) => merge(state, noSearch)),
])
