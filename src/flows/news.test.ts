/*
 * Drives the news list and detail actions through a started store with prepared back-end answers,
 * and checks the state that results. The list cases cover how a refresh, a soft refresh and a
 * further page each merge into the stored flashes, and when more pages remain. An answer or a drop
 * is set up before the dispatch that is to meet it, so the order of those lines matters.
 */
import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { answer, drop, sentTo } from '@/testing/backEnd'

const { fetchNewsList, fetchNewsDetail } = Actions.news

/**
 * All flashes of one call share the content, so the content tells which response a row came from.
 */
const flashes = (content: string, ...times: number[]) => ({ newsList: times.map((time) => ({ time, content })) })

test.each([
  [
    'a soft refresh adds the newest flashes on top',
    { softRefresh: true, refresh: true },
    [9, 8],
    ['9 new', '8 new', '7 old'],
  ],
  ['a refresh replaces the timeline', { refresh: true }, [9, 8], ['9 new', '8 new']],
  ['a further page updates a flash in its place', { isLoadMore: true }, [7, 6], ['8 old', '7 new', '6 new']],
])('%s', async (_, flags, received, shown) => {
  const { dispatch, state } = await startStore()
  answer('news/news_list', flashes('old', 8, 7))
  await dispatch(fetchNewsList({}))
  answer('news/news_list', flashes('new', ...received))
  await dispatch(fetchNewsList(flags))
  // In the further-page case the stored 8 and 7 meet 7 and 6: '7 new' in second place shows that
  // the repeated flash took the later content without moving.
  expect(state().home.news.newsList?.map(({ time, content }) => `${time} ${content}`)).toEqual(shown)
  expect(state().home.news).toMatchObject({ hasMore: false, refreshing: false, isLoadMore: false })
})

test('after a long break, the newest flashes do not stand directly on older ones that they do not reach', async () => {
  const { dispatch, state } = await startStore()
  answer('news/news_list', flashes('old', 8, 7))
  await dispatch(fetchNewsList({}))
  // The oldest of these ten is 20 and the newest stored one is 8, so flashes may lie between them.
  // The list must then hold this page alone.
  const newest = flashes('new', 29, 28, 27, 26, 25, 24, 23, 22, 21, 20)
  answer('news/news_list', newest)
  await dispatch(fetchNewsList({ softRefresh: true }))
  expect(state().home.news).toMatchObject({ ...newest, hasMore: true })

  // Times 30 to 21 overlap the stored 29 to 20, so the lists join: one new flash and ten stored
  // ones make 11.
  answer('news/news_list', flashes('newer', 30, 29, 28, 27, 26, 25, 24, 23, 22, 21))
  await dispatch(fetchNewsList({ softRefresh: true }))
  expect(state().home.news.newsList).toHaveLength(11)
})

test('the next page starts after the last flash, and can be asked for again after a failure', async () => {
  const { dispatch, state } = await startStore()
  await dispatch(fetchNewsList({ refresh: true }))
  const time = state().home.news.newsList?.at(-1)?.time
  drop('news/news_list')
  await dispatch(fetchNewsList({ time, isLoadMore: true }))
  expect(state().home.news).toMatchObject({ newsList: { length: 10 }, hasMore: true, isLoadMore: false })

  await dispatch(fetchNewsList({ time, isLoadMore: true }))
  expect(state().home.news.newsList).toHaveLength(20)
  // The failed request and its repetition carry the same newsTime.
  expect(sentTo('news/news_list')).toEqual([{}, { newsTime: time }, { newsTime: time }])
})

test('a flash that failed is marked until it is fetched again', async () => {
  const { dispatch, state } = await startStore()
  drop('news/news_detail')
  await dispatch(fetchNewsDetail({ newsId: 3 }))
  expect(entry(state().newsDetail, 3)).toEqual({ isError: true })
  await dispatch(fetchNewsDetail({ newsId: '3' }))
  expect(entry(state().newsDetail, 3)).toBeUndefined()
  expect(state().newsDetail.news?.newsId).toBe(3)
})
