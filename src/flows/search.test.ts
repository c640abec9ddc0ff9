/*
 * Tests the search from its suggestions to the result tabs, with a fake back end. Most tests begin
 * with startSearch, because a result is kept only while its keyword is the text in the store. They
 * cover paging, answers that arrive too late, failures and the limit on hot keyword requests.
 */
import type { ResultType } from '@/slices/search'
import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import { answer, drop, hold, sentTo } from '@/testing/backEnd'

const { search } = Actions

const keyword = '基金'
/**
 * Page 1 is sent as a reload, which replaces the hits; later pages are added to them.
 */
const page = (type: ResultType, page = 1) => search.fetchSearchResult({ type, keyword, page, reload: page === 1 })

async function startSearch() {
  const app = await startStore({ as: 'adviser' })
  // Without this text in the store, fetchSearchResult would drop each response as out of date.
  await app.dispatch(search.setSearchInputValue(keyword))
  return { ...app, result: () => app.state().search.result }
}

test('the overview and each tab hold their own hits, with the matches marked', async () => {
  const { dispatch, result } = await startSearch()
  for (const type of ['all', 'master', 'news', 'article'] as const) await dispatch(page(type))
  // One request in total shows that the overview and the other tabs do not use the news endpoint.
  expect(sentTo('search/news')).toEqual([{ keyword, page: 1 }])
  expect(result()).toMatchObject({
    all: { masterResult: { data: { length: 3 } }, articleResult: { data: { length: 3 } } },
    master: { data: { 0: { userType: 'UserTypeInstitute' } } },
    article: { data: { 0: { title: expect.stringContaining('|||基金|||') } } },
  })
})

// Each case loads page 1 with its 10 hits, prepares the next answer and asks for the given page.
// An answer without a list says nothing about the end, so hasNext stays true, while a list of one
// row ends the tab.
test.each([
  ['a full page leaves more', () => {}, 2, { data: { length: 20 }, hasNext: true }],
  ['a reload replaces the hits', () => {}, 1, { data: { length: 10 }, curPage: 1 }],
  ['a short page ends the tab', () => answer('search/article', { result: { data: [{}] } }), 2, { hasNext: false }],
  [
    'a response without a list does not end the tab',
    () => answer('search/article', {}),
    2,
    { data: { length: 10 }, hasNext: true },
  ],
  ['a failed page can be asked for again', () => drop('search/article'), 2, { curPage: 1, hasNext: true }],
])('%s', async (_, prepare, pageNo, expected) => {
  const { dispatch, result } = await startSearch()
  await dispatch(page('article'))
  prepare()
  await dispatch(page('article', pageNo))
  expect(result().article).toMatchObject({ ...expected, isFetching: false })
})

// Suggestions and hot keywords do have endpoints under search, so a mere lookup by name would send
// a request for them.
test.each(['shop', 'suggestions', 'hot_keywords'])('the type "%s" sends no request and marks no tab', async (type) => {
  const { dispatch, result } = await startSearch()
  const fetch = jest.spyOn(globalThis, 'fetch')
  await dispatch(page(type as ResultType))
  expect(fetch).not.toHaveBeenCalled()
  expect(result()).toEqual({})
})

// Each case pairs a request with the actions that make it out of date: closing the search,
// entering another text and clearing the results, or clearing the suggestions.
test.each([
  ['search/all', page('all'), [search.removeSearchStore()]],
  ['search/news', page('news'), [search.setSearchInputValue('黄金'), search.removeSearchResult()]],
  ['search/suggestions', search.fetchSuggestions(keyword), [search.cleanSuggestions()]],
] as const)('an answer of %s is dropped once its text is no longer the current one', async (path, request, moveOn) => {
  const { dispatch, state } = await startSearch()
  // The response is held before the request goes out, so that it arrives only after the user has
  // moved on.
  const arrive = hold(path)
  await dispatch(request)
  await dispatch(...moveOn)
  await arrive()
  const { result, suggestions } = state().search
  expect({ result, suggestions }).toEqual({ result: {}, suggestions: [] })
})

test('suggestions survive a failure', async () => {
  const { dispatch, state } = await startStore()
  await dispatch(search.fetchSuggestions('黄金'))
  drop('search/suggestions')
  await dispatch(search.fetchSuggestions('黄金投'))
  // The suggestions for the first text are still there after the second request was lost.
  expect(state().search.suggestions).toEqual(['|||黄金|||投资'])
})

test('the hot keywords are requested at most once a second, and survive a search', async () => {
  const { dispatch, state } = await startStore()
  const now = jest.spyOn(Date, 'now')
  // 5999 is 999 ms after the first request and sends nothing; 6000 is a full second after it and
  // does. That makes two requests, the last stored at 6000.
  for (const time of [5000, 5999, 6000]) {
    now.mockReturnValue(time)
    await dispatch(search.fetchHotSearch())
  }
  await dispatch(search.removeSearchStore())
  expect(sentTo('search/hot_keywords')).toHaveLength(2)
  expect(state().search).toMatchObject({ hotKeywords: { length: 6 }, keyWordsTime: 6000 })
})

const shopPage = (pageNo: number) =>
  Actions.shop.fetchProductList({ typeId: 'all', keyword, pageNo, reload: pageNo === 1 })

test('a shop page that is requested twice is added once', async () => {
  const { dispatch, result } = await startSearch()
  // The answer for product 2 is prepared twice, once for each request of page 2.
  for (const productId of [1, 2, 2]) answer('shop/product_list', { list: [{ productId }] })
  await dispatch(shopPage(1))
  // Both requests go out in one dispatch, so the second starts without waiting for the first.
  await dispatch(shopPage(2), shopPage(2))
  expect(result().shop?.data).toEqual([{ productId: 1 }, { productId: 2 }])
})
