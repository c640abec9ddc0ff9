import type { ArticleHit, MasterHit, NewsHit, SearchOverview } from '@/api/answers/search'
import type { ShopProduct } from '@/api/answers/shop'
import { Actions } from '@/store/actions'
import { deepMerge, merge, rowsOf } from '@/store/merge'
import { slice } from '@/store/slice'
import { append, isNotShortPage, replaceWith } from './paging'
import { isSearch } from './shop'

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

export type TabResults = { readonly [Type in TabType]?: TabResult<TabHits[Type]> }

/** What a list without results shows. `covered`: it is waited for under the loading overlay. */
export type RequestState = 'waiting' | 'covered' | 'failed'

export interface HotKeywords {
  readonly hotKeywords: readonly string[]
  /** When they came, in milliseconds. */
  readonly keyWordsTime: number
}

export interface SearchState extends HotKeywords {
  /** The text whose results are shown. */
  readonly searchInputValue: string
  readonly suggestions: readonly string[]
  readonly result: { readonly all?: SearchOverview } & TabResults
  /** The last request of each type. One that was answered keeps the state that it began with. */
  readonly requests: { readonly [Type in ResultType]?: RequestState }
}

const noResults = { result: {}, requests: {} }
const noSearch = { ...noResults, searchInputValue: '', suggestions: [] }
const initial: SearchState = { ...noSearch, hotKeywords: [], keyWordsTime: 0 }

const changeTab = (state: SearchState, type: TabType, patch: TabResult<object>) =>
  deepMerge(state, { result: { [type]: patch } })

const mark = (state: SearchState, type: ResultType, request: RequestState) =>
  deepMerge(state, { requests: { [type]: request } })

const asked = (state: SearchState, type: ResultType, showLoading?: boolean) =>
  mark(state, type, showLoading ? 'covered' : 'waiting')

function withPage(state: SearchState, { type, curPage, data, reload }: TabPage) {
  const held = state.result[type]
  // The shop's requests run side by side: a page can come twice, or after a reload that has overtaken it.
  if (type === 'shop' && !reload && curPage !== (held?.curPage ?? 0) + 1) return state
  return changeTab(state, type, {
    curPage,
    data: reload ? replaceWith(data) : append<object>(held?.data, data),
    hasNext: isNotShortPage(data),
    isFetching: false,
  })
}

export const search = slice(initial, (on) => [
  on(Actions.search.setSearchInputValue, (state, searchInputValue) => merge(state, { searchInputValue })),
  on(Actions.search.removeSearchInputValue, (state) => merge(state, { searchInputValue: '' })),
  on(Actions.search.setSuggestions, (state, { suggestions }) => merge(state, { suggestions: rowsOf(suggestions) })),
  on(Actions.search.cleanSuggestions, (state) => merge(state, { suggestions: initial.suggestions })),
  on(Actions.search.setHotSearch, merge),

  on(Actions.search.fetchSearchResult, (state, { type, showLoading }) => {
    const next = asked(state, type, showLoading)
    return type === 'all' || type === 'shop' ? next : changeTab(next, type, { isFetching: true })
  }),
  on(Actions.shop.fetchProductList, (state, request) =>
    isSearch(request) ? asked(state, 'shop', request.showLoading) : state,
  ),
  on(Actions.search.setSearchResult, (state, result) => deepMerge(state, { result })),
  // A reload replaces, a further page is appended; only a short page ends a tab.
  on(Actions.search.setSearchTabResult, {
    next: withPage,
    throw: (state, { type, cancelled }) => {
      const next = cancelled ? state : mark(state, type, 'failed')
      return type !== 'all' && state.result[type] ? changeTab(next, type, { isFetching: false }) : next
    },
  }),
  on(Actions.search.removeSearchResult, (state) => merge(state, noResults)),
  on(Actions.search.removeSearchStore, (state) => merge(state, noSearch)),
])
