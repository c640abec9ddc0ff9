/*
 * Tests article details, the user's opinions, and the paged lists by scene and for the bedtime
 * class. Articles live in shared records keyed by id, so the cases check that responses merge into
 * them without touching other entries. Held responses are used to test overlapping saves and a
 * sign-out in between, and queued answers to test how a further page joins the first.
 */
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { answer, drop, hold, refuse, sentTo } from '@/testing/backEnd'

const { fetchArticleDetail, saveUserOpinion, fetchArticleList, fetchBedtimeClassList } = Actions.article

test('an article opened by link is merged into its record, stores its author, and survives a failure', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  // Seeds a stale title for article 12 and an unrelated article 13. The fetch must replace the
  // first and leave the second as it is. The id is a string here, as from a link, and a number
  // further down.
  await dispatch(
    Actions.article.setArticleObject([{ 12: { title: 'old' } }, { 13: { likeCount: 1 } }]),
    fetchArticleDetail('12'),
  )
  // Makes the second detail fetch fail while the praise count still loads, so the title and
  // content checked below must have survived from the first fetch.
  drop('article/info')
  await dispatch(fetchArticleDetail(12), Actions.article.fetchPraiseInfo(12))

  const { title, content, authorInfo } = state().articleObj[12] ?? {}
  expect([title, content]).toEqual([expect.stringContaining('四笔钱'), expect.stringContaining('<img src="http')])
  expect(state().articleObj[13]).toEqual({ likeCount: 1 })
  expect(Object.values(state().followObject)).toEqual([{ uid: authorInfo?.uid, isFollow: authorInfo?.isFollow }])
  expect(state().articleDetail[12]).toMatchObject({ productList: [], praiseInfo: { praiseCount: 3 } })
})

test('an opinion is stored and its editor closed only after the save; an empty text removes it', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  const back = jest.spyOn(NavigationService, 'back').mockImplementation(() => {})
  const callback = jest.fn()
  // Gives the stored opinion, the number of callback calls and the number of times the editor was
  // closed, so each step can be checked as one triple.
  const outcome = () => [state().articleObj[12]?.userOpinion, callback.mock.calls.length, back.mock.calls.length]

  refuse('article/save_user_opinion')
  await dispatch(saveUserOpinion(12, '值得一读', true, callback))
  expect(outcome()).toEqual([undefined, 0, 0])
  await dispatch(saveUserOpinion(12, '值得一读', true, callback))
  // Reloads the article after the save, so the opinion must also hold up against the server's
  // response.
  await dispatch(fetchArticleDetail(12))
  expect(outcome()).toEqual(['值得一读', 1, 1])
  // With false as the third argument and no callback, the opinion changes but both counts stay at
  // 1.
  await dispatch(saveUserOpinion(12, '', false))
  expect(outcome()).toEqual(['', 1, 1])
})

test('a sign-out clears the user’s opinion, also one that is still being saved', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  await dispatch(fetchArticleDetail(2))
  expect(state().articleObj[2]?.userOpinion).toContain('定投')

  // Both holds are set before the dispatch, so the article response and the save are still open
  // when the user signs out, and arrive only afterwards.
  const late = [hold('article/info'), hold('article/save_user_opinion')]
  await dispatch(fetchArticleDetail(2), saveUserOpinion(12, '值得一读'))
  await dispatch(Actions.user.clear())
  for (const arrive of late) await arrive()
  // The match on keys is exact: the late save must not create a record for article 12, and the
  // late response must not bring back the opinion on article 2.
  expect(state().articleObj).toEqual({ 2: expect.objectContaining({ articleId: 2, userOpinion: '' }) })
})

test('two opinions that are saved at the same time are both stored, and each save closes its own editor', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  const back = jest.spyOn(NavigationService, 'back').mockImplementation(() => {})
  const currentKey = jest.spyOn(NavigationService, 'currentKey')
  const arrivals = []
  for (const articleId of [12, 13]) {
    // The current screen changes between the two saves, and both responses arrive after it has
    // become editor-13. Closing editor-12 is only possible if each save notes its screen when it
    // starts.
    currentKey.mockReturnValue(`editor-${articleId}`)
    arrivals.push(hold('article/save_user_opinion'))
    await dispatch(saveUserOpinion(articleId, '值得一读', true))
  }
  for (const arrive of arrivals) await arrive()
  expect([12, 13].map((id) => state().articleObj[id]?.userOpinion)).toEqual(['值得一读', '值得一读'])
  expect(back.mock.calls).toEqual([['editor-12'], ['editor-13']])
})

describe('the lists by scene', () => {
  const paging = { pageNo: 1, pageSize: 10 }
  const cursor = { requestParameter: 'a', recommendType: 'RECOMMEND_A' } as const

  // All rows dispatch the same paging and cursor, so the differences in the body come from the
  // scene alone. The selection sends both cursor fields, all sends neither, and a numbered scene
  // sends its id and requestParameter but not recommendType.
  test.each([
    ['select', 'article/selection_list', { ...paging, ...cursor }],
    ['all', 'article/list', paging],
    [3, 'article/list', { ...paging, sceneId: 3, requestParameter: 'a' }],
  ] as const)('scene %s asks %s', async (sceneId, path, body) => {
    const { dispatch, state } = await startStore()
    await dispatch(fetchArticleList({ sceneId, ...paging, ...cursor }))
    expect(sentTo(path)).toEqual([body])
    expect(entry(state().articleList, sceneId)).toMatchObject({ list: { length: 10 }, hasNext: true, isFetched: true })
  })

  // The last column is the row count after a first page of 10. Loading more with articles 10 and
  // 11 gives 11, not 12, because article 10 is already in the list. The null answer stands for a
  // failed request.
  test.each([
    ['a first load replaces', { showLoading: true }, { list: [{ articleId: 10 }] }, 1],
    ['a repeated article shows once', { isLoadMore: true }, { list: [{ articleId: 10 }, { articleId: 11 }] }, 11],
    ['a response without a list changes nothing', { refresh: true }, { total: 0 }, 10],
    ['a failure changes nothing', { refresh: true, isLoadMore: true }, null, 10],
  ])('%s', async (_, flags, data, length) => {
    const { dispatch, state } = await startStore()
    await dispatch(fetchArticleList({ sceneId: 'all', ...paging }))
    // Read before the second load, since the total must stay the same in every row, even when a
    // response without a list reports 0.
    const { total } = entry(state().articleList, 'all') ?? {}
    answer('article/list', data)
    await dispatch(fetchArticleList({ sceneId: 'all', ...paging, ...flags }))
    expect(entry(state().articleList, 'all')).toMatchObject({
      list: { length },
      total,
      refreshing: false,
      isLoadMore: false,
    })
  })
})

test('the bedtime class pages up to its total', async () => {
  const { dispatch, state } = await startStore()
  await dispatch(
    Actions.article.fetchBedtimeClassCategoryList(),
    fetchBedtimeClassList({ categoryId: 0, pageNo: 1, pageSize: 20 }),
  )
  expect(state().articleList).toMatchObject({ categoryList: { length: 4 }, bedTime: { 0: { hasMore: true } } })

  // Page 2 at 20 rows a page reaches the total of 40, so hasMore turns false although only 21 rows
  // are held.
  answer('article/bedtime_class_list', { list: [{ bedtimeClassId: 7020 }, { bedtimeClassId: 1 }], total: 40 })
  await dispatch(fetchBedtimeClassList({ categoryId: 0, pageNo: 2, pageSize: 20 }))
  expect(state().articleList.bedTime?.[0]).toMatchObject({ list: { length: 21 }, pageNo: 2, hasMore: false })
})

test('the categories are stored, and the scenes numbered from 1', async () => {
  const { dispatch, state } = await startStore()
  // The ids are out of numeric order on purpose: the index must follow the position in the list,
  // so scene 7 gets 1 and scene 3 gets 2.
  const sceneList = [7, 3].map((sceneId) => ({ sceneId, sceneName: '', sceneType: 'RISK_PREVENTION' as const }))
  await dispatch(Actions.tag.fetchCatagoryList(), Actions.sceneList.setSceneList({ sceneList }))
  // Counts distinct category types, so three different types must have been stored.
  expect(new Set(state().tag.categoryList?.map(({ categoryType }) => categoryType)).size).toBe(3)
  expect(state().sceneList.sceneList).toMatchObject([
    { sceneId: 7, sceneIndex: 1 },
    { sceneId: 3, sceneIndex: 2 },
  ])
})
