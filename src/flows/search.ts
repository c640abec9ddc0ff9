import { put, race, take, type SagaGenerator } from 'typed-redux-saga'
import { execApiSaga, mainApi } from '@/api/client'
import { hasEndpoint, type ResultRequest, type ResultType } from '@/slices/search'
import { Actions } from '@/store/actions'
import { failed } from '@/store/catalog'
import { rowsOf } from '@/store/merge'
import { latest, read } from './workers'

const HOT_KEYWORDS_FRESH_MS = 1000

function* fetchSuggestions(input: string) {
  const { data } = yield* race({
    data: execApiSaga(mainApi.search.suggestions, { params: { input }, showLoading: false }),
    // Once the search is submitted or closed, the suggestions are no longer needed.
    over: take([Actions.search.cleanSuggestions.type, Actions.search.removeSearchStore.type]),
  })
  if (data) yield* put(Actions.search.setSuggestions({ suggestions: data.suggestions }))
}

function* fetchHotSearch() {
  if (Date.now() - (yield* read((state) => state.search.keyWordsTime)) < HOT_KEYWORDS_FRESH_MS) return
  const data = yield* execApiSaga(mainApi.search.hot_keywords, { showLoading: false })
  if (data) yield* put(Actions.search.setHotSearch({ hotKeywords: rowsOf(data.hotKeywords), keyWordsTime: Date.now() }))
}

/** Returns the response to a search, unless the user has moved on to another text. Marks the tab after a failure. */
export function* answerFor<Data>(type: ResultType, keyword: string | undefined, request: SagaGenerator<Data | null>) {
  const data = yield* request
  const isCurrent = yield* read((state) => state.search.searchInputValue === keyword)
  if (!isCurrent) return null
  if (!data) yield* put(Actions.search.setSearchTabResult(failed({ type })))
  return data
}

function* fetchSearchResult({ type, keyword, page, reload, showLoading }: ResultRequest) {
  if (!hasEndpoint(type)) return
  const call = { params: { keyword, page }, showLoading }

  if (type === 'all') {
    const all = yield* answerFor(type, keyword, execApiSaga(mainApi.search.all, call))
    if (all) yield* put(Actions.search.setSearchResult({ all }))
    return
  }
  const data = yield* answerFor(type, keyword, execApiSaga(mainApi.search[type], call))
  if (data) yield* put(Actions.search.setSearchTabResult({ type, curPage: page, reload, data: data.result?.data }))
}

export function* searchFlow() {
  const { search } = Actions
  yield* latest(search.fetchSuggestions, fetchSuggestions)
  yield* latest(search.fetchHotSearch, fetchHotSearch)
  yield* latest(search.fetchSearchResult, fetchSearchResult, { per: 'type', failed: search.setSearchTabResult })
}
