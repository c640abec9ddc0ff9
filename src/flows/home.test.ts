/*
 * Checks the home page, the recommendation feed and the following feed through a started store,
 * with answers that are prepared, held back, dropped or refused. Much of it concerns lists: when a
 * page replaces what is there and when it is added, how repeats are recognised, and what remains
 * after a failure. The rest checks that counters reach the shared records, and that the banner and
 * marker requests, which are called directly, fail without a toast.
 */
import { fetchBannerList, fetchMarkerList } from '@/api/banners'
import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { answer, drop, hold, refuse, sentTo } from '@/testing/backEnd'

const { fetchHomeList, fetchHomeA, fetchHomeV2, fetchSpace, fetchFirstRecommend } = Actions.home

describe('the home feed', () => {
  // A first load. Its showLoading makes the page replace the list, as a case below shows.
  const first = fetchHomeList({ pageNo: 1, pageSize: 10, requestParameter: '', showLoading: true })
  // Builds a full answer from ids, with a cursor that points to page 2.
  const page = (...ids: number[]) => ({
    list: ids.map((id) => ({ id })),
    hasNext: true,
    pageNo: 2,
    requestParameter: 'a',
  })

  test('following the cursor reaches every item once, of every kind', async () => {
    const { dispatch, state } = await startStore()
    await dispatch(first)
    let pages = 1
    // Each turn sends back the cursor that the last answer left in the store, until an answer says
    // that there is no more.
    for (; state().home.homeA.hasMore; pages++) {
      const { pageNo = 1, requestParameter } = state().home.homeA
      await dispatch(fetchHomeList({ pageNo, pageSize: 10, requestParameter }))
    }

    const { homeList = [] } = state().home.homeA
    expect(sentTo('recommend/we_share')[1]).toEqual({ pageNo: 2, pageSize: 10, requestParameter: 'after-10' })
    // Every page but the last must be full and lose nothing as a repeat. With 52 pages, more than
    // 510 items are needed: 51 full pages and at least one item from the last. The floor of 500
    // catches a feed that ends too early.
    expect(homeList.length).toBeGreaterThan(Math.max(500, (pages - 1) * 10))
    expect(new Set(homeList.slice(0, 10).map(({ type }) => type)).size).toBe(4)
  })

  // A row gives the flags of the second request, the ids it receives and the ids shown afterwards.
  // Items 1 and 2 are in the list beforehand.
  test.each([
    ['a refresh replaces the list', { refresh: true }, [3], [3]],
    ['a first load replaces the list', { showLoading: true }, [3], [3]],
    ['an item that slid onto the next page shows once', {}, [2, 3], [1, 2, 3]],
    ['an empty page leaves the list', {}, [], [1, 2]],
  ])('%s', async (_, flags, received, shown) => {
    const { dispatch, state } = await startStore()
    answer('recommend/we_share', page(1, 2))
    await dispatch(first)
    answer('recommend/we_share', page(...received))
    await dispatch(fetchHomeList({ pageNo: 2, ...flags }))
    expect(state().home.homeA.homeList?.map(({ id }) => id)).toEqual(shown)
  })

  test.each([
    ['no answer', () => drop('recommend/we_share')],
    ['no data part', () => answer('recommend/we_share', null)],
  ])('%s stops the spinners, and keeps list and cursor', async (_, fail) => {
    const { dispatch, state } = await startStore()
    await dispatch(first)
    const before = state().home.homeA
    fail()
    await dispatch(fetchHomeList({ pageNo: 2, refresh: true, isLoadMore: true }))
    // Comparing the whole of homeA shows that neither refresh nor isLoadMore is left switched on;
    // isError is the one difference.
    expect(state().home.homeA).toEqual({ ...before, isError: true })
  })

  test('a late page is dropped after a reload', async () => {
    const { dispatch, state } = await startStore()
    const arrive = hold('recommend/we_share')
    await dispatch(fetchHomeList({ pageNo: 5 }))
    await dispatch(first)
    // The answer for page 5 arrives only now, after the reload. Had it been accepted, the list
    // would be longer than the 10 items of the first page.
    await arrive()
    expect(state().home.homeA).toMatchObject({ homeList: { length: 10 }, pageNo: 2 })
  })
})

/**
 * The article and the poster share id 1, so an id alone cannot identify an item. The two opinions
 * share a moment too, and differ only in their commentId.
 */
const article = { type: 'ITEM_ARTICLE', id: 1 }
const poster = { type: 'ITEM_POSTER', id: 1 }
const opinion = { type: 'OPINION', momentId: 5, commentId: 1 }
const otherOpinion = { ...opinion, commentId: 2 }
const question = { type: 'QUOTA', momentId: 1 }

test('items of different kinds that share a number all stay, also within one page', async () => {
  const { dispatch, state } = await startStore()
  answer('recommend/we_share', { list: [article] })
  answer('recommend/we_share', { list: [article, poster, { ...article, type: 'ITEM_BED_TIME' }] })
  // The second request has showLoading off, so its page is added and has to be compared with the
  // article already there.
  for (const showLoading of [true, false]) await dispatch(fetchHomeList({ pageNo: 1, showLoading }))
  expect(state().home.homeA.homeList).toEqual([article, poster, { ...article, type: 'ITEM_BED_TIME' }])

  // Both answers are prepared in advance and used in turn, one for each request.
  answer('follow/space', { moments: [opinion] })
  answer('follow/space', { moments: [otherOpinion, opinion, question] })
  for (const page of [1, 2]) await dispatch(fetchSpace({ page }))
  // The repeated opinion keeps its first place, and only the two new moments are added behind it.
  expect(state().home.space?.moments).toEqual([opinion, otherOpinion, question])
})

test('the papers and the key visual survive a failure', async () => {
  const { dispatch, state } = await startStore()
  await dispatch(fetchHomeA())
  // Only the second load fails, so there is a paper and a visual to keep.
  drop('recommend/home_for_agent')
  await dispatch(fetchHomeA())
  expect(state().home.homeA).toMatchObject({ morningPaper: { morningPaperId: 6001 }, kv: { link: expect.any(String) } })
})

test('only the answers among the subjects are stored as shared records', async () => {
  const { dispatch, state } = await startStore()
  const items = [
    { key: 'quota', quota: { quotaId: 7 } },
    { key: 'course', quota: { quotaId: 8 } },
  ]
  // Both items carry a quota, but only the one whose key is 'quota' counts. The second subject has
  // no items at all and must not break the load.
  answer('recommend/home', { subjects: [{ items }, {}] })
  await dispatch(fetchHomeV2({ refreshing: true }))
  expect([7, 8].map((id) => entry(state().quotaDetail, id))).toEqual([{ quotaId: 7 }, undefined])
  expect(state().home.refreshing).toBe(false)
})

describe('the following feed', () => {
  test('the counters of its moments are stored in the shared records', async () => {
    const { dispatch, state } = await startStore({ as: 'adviser' })
    const counters = { likeCount: 4, commentCount: 2, isLike: true }
    answer('follow/space', {
      moments: [
        { type: 'ARTICLE', momentId: 1, ...counters },
        { type: 'QUOTA', momentId: 2, eavesdropCount: 9, hasEavesdrop: true },
        { type: 'COMMENT_TOPIC', momentId: 3, extendId: 5, ...counters },
        { type: 'OPINION', momentId: 4, commentId: 4, ...counters },
      ],
      recommends: [{ uid: '8', fansCount: 30 }],
    })
    // Person 8 is marked as followed first, to show that the recommendation that follows turns
    // this back to false.
    await dispatch(Actions.followObject.setMasterFollow({ 8: { isFollow: true } }), fetchSpace({ page: 1 }))

    // The comparison is exact: the opinion has the same counters, but must not turn up among the
    // articles, nor among the comments below.
    expect(state().articleObj).toEqual({ 1: { articleId: 1, ...counters } })
    // The counters change names on the way: eavesdropCount becomes eavesdropNum, and hasEavesdrop
    // becomes canEavesdrop.
    expect(entry(state().quotaDetail, 2)).toEqual({ quotaId: 2, eavesdropNum: 9, canEavesdrop: true })
    expect(state().commentObject.topic).toEqual({
      3: {
        commentId: 3,
        commentType: 'TOPIC',
        outerId: 5,
        replyCount: 2,
        likeCount: 4,
        isLike: true,
        likeType: 'LIKE_TYPE_TOPIC_COMMENT',
      },
    })
    expect(state().followObject[8]).toEqual({ uid: '8', isFollow: false, fansCount: 30 })
  })

  // The number is how many moments remain when page 1 is loaded again after two pages of 10.
  test.each([
    ['a refresh drops the later pages', { refresh: true }, 10],
    ['a soft refresh drops the later pages', { softRefresh: true }, 10],
    ['any other first page keeps them', { showLoading: true }, 20],
  ])('%s', async (_, flags, count) => {
    const { dispatch, state } = await startStore({ as: 'adviser' })
    await dispatch(fetchSpace({ page: 1 }))
    await dispatch(fetchSpace({ page: 2, isLoadMore: true }))
    // Makes sure that the two pages hold moments of six types, so the count below covers them all.
    expect(new Set(state().home.space?.moments?.map(({ type }) => type)).size).toBe(6)
    await dispatch(fetchSpace({ page: 1, ...flags }))
    expect(state().home.space).toMatchObject({ moments: { length: count }, refreshing: false, isLoadMore: false })
  })

  test('a failed refresh keeps the moments, and is silent on request', async () => {
    const { dispatch, state, toasts } = await startStore({ as: 'adviser' })
    await dispatch(fetchSpace({ page: 1 }), fetchFirstRecommend())
    const before = state().home
    refuse('follow/space')
    await dispatch(fetchSpace({ page: 1, refresh: true, showToast: false }))
    // Apart from isError nothing may differ, which includes the recommendations loaded beside the
    // moments.
    expect(state().home).toEqual({ ...before, space: { ...before.space, isError: true } })
    expect(before.firstRecommend).toHaveLength(6)
    expect(toasts()).toEqual([])
  })
})

test.each([
  ['act/app_banner_list', () => fetchBannerList('CAROUSEL_BANNER_A')],
  ['recommend/corner_marker_list_for_app', fetchMarkerList],
] as const)('%s gives its list, and fails in silence', async (path, fetchList) => {
  const { toasts } = await startStore()
  expect(await fetchList()).not.toHaveLength(0)
  drop(path)
  // The two failures can be told apart: null when no answer came, undefined when the server
  // refused.
  expect(await fetchList()).toBeNull()
  refuse(path)
  expect(await fetchList()).toBeUndefined()
  expect(toasts()).toEqual([])
})
