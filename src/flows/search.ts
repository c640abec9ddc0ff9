/*
 * Fetches suggestions, hot keywords and search results, and stores an answer only while it is
 * still wanted. Suggestions race against the actions that end them, hot keywords are skipped while
 * fresh, and results are compared with the current text once they arrive. searchFlow binds the
 * three requests.
 */
import { put, race, take } from 'typed-redux-saga'
import { execApiSaga, mainApi } from '@/api/client'
import { hasEndpoint, type ResultRequest } from '@/slices/search'
import { Actions } from '@/store/actions'
import { requestFailed } from '@/store/catalog'
import { rowsOf } from '@/store/merge'
import { latest, load, read } from './workers'

const HOT_KEYWORDS_FRESH_MS = 1000

function* fetchSuggestions(input: string) {
  const { data } = yield* race({
    data: load(mainApi.search.suggestions, { params: { input }, showLoading: false }),
    // Once the search is submitted or closed, the suggestions are no longer needed.
    over: take([Actions.search.cleanSuggestions.type, Actions.search.removeSearchStore.type]),
  })
  // data is undefined when the search was submitted or closed first, and then nothing is stored.
  if (data) yield* put(Actions.search.setSuggestions(data))
}

function* fetchHotSearch() {
  const lastTime = yield* read((state) => state.search.keyWordsTime)
  if (Date.now() - lastTime < HOT_KEYWORDS_FRESH_MS) return
  const data = yield* load(mainApi.search.hot_keywords, { showLoading: false })
  // The time is taken after the response, so the second of freshness counts from the answer, not
  // from the request.
  yield* put(Actions.search.setHotSearch({ hotKeywords: rowsOf(data.hotKeywords), keyWordsTime: Date.now() }))
}

/** False once the user has moved on to another text. A response to the old one is then dropped. */
export const isCurrentSearch = (keyword: string | undefined) =>
  read((state) => state.search.searchInputValue === keyword)

function* fetchSearchResult({ type, keyword, page, reload, showLoading }: ResultRequest) {
  // A type without an endpoint of its own ends here, before anything is sent.
  if (!hasEndpoint(type)) return
  const call = { params: { keyword, page }, showLoading }

  if (type === 'all') {
    const all = yield* execApiSaga(mainApi.search.all, call)
    const isCurrent = yield* isCurrentSearch(keyword)
    // The text is checked before the failure, so a lost response to an old text does not mark the
    // current search as failed.
    if (!isCurrent) return
    if (!all) throw requestFailed
    return yield* put(Actions.search.setSearchResult({ all }))
  }

  const data = yield* execApiSaga(mainApi.search[type], call)
  const isCurrent = yield* isCurrentSearch(keyword)
  if (!isCurrent) return
  if (!data) throw requestFailed
  // data stays undefined when the response has no list, which the store can tell from an empty
  // page.
  yield* put(Actions.search.setSearchTabResult({ type, curPage: page, reload, data: data.result?.data }))
}

export function* searchFlow() {
  const { search } = Actions
  yield* latest(search.fetchSuggestions, fetchSuggestions, { failed: search.setSuggestions })
  yield* latest(search.fetchHotSearch, fetchHotSearch, { failed: search.setHotSearch })
  // Results are handled per type, so the tabs are kept apart.
  yield* latest(search.fetchSearchResult, fetchSearchResult, { per: 'type', failed: search.setSearchTabResult })
}
