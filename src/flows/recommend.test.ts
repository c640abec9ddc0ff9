/*
 * Checks the paging of the home lists and the loading of a consultation's detail through the real
 * store with a fake back end. The tests steer single responses: drop loses one, answer replaces
 * one, and hold delays one until it is released. They then compare the list or record in the
 * store, above all the flags that decide whether a further page can be asked for.
 */
import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { answer, drop, hold, sentTo } from '@/testing/backEnd'

const { fetchConsultList, fetchConsultRegionList, fetchQaRegionList } = Actions.home

const page = (pageNo: number, sceneId = 0) => ({ sceneId, pageNo, pageSize: 10 })

test('hot consultations: a failed page can be requested again, and an empty page ends the list', async () => {
  const { dispatch, state } = await startStore()
  const list = () => state().home.recommend?.consultAll
  await dispatch(fetchConsultList(page(1)))
  drop('consult/get_hot_front_list')
  await dispatch(fetchConsultList(page(2)))
  // The failed page 2 leaves pageNo at 1 and hasMore true, so the same page can be asked for
  // again.
  expect(list()).toMatchObject({ pageNo: 1, hasMore: true, isError: true, isFetching: false })

  await dispatch(fetchConsultList(page(2)))
  await dispatch(fetchConsultList(page(99)))
  // Page 99 is empty: it ends the list but keeps the 20 rows of pages 1 and 2.
  expect(list()).toMatchObject({ getHotFrontList: { length: 20 }, hasMore: false, isError: false })
})

describe('consultations by scene', () => {
  const PATH = 'consult/get_consult_list_by_category_id'

  // The cases differ in the answer to page 2. With 10 rows a page, two pages cover a total of 20,
  // so the list ends although the second page brought a single row. An empty page ends it too,
  // even with a total of 99, and pageNo stays at 1.
  test.each([
    ['a page below the total leaves more', () => {}, { consultList: { length: 20 }, pageNo: 2, hasMore: true }],
    ['the total ends the list', () => answer(PATH, { consultList: [{}], total: 20 }), { pageNo: 2, hasMore: false }],
    ['an empty page does not count', () => answer(PATH, { total: 99 }), { pageNo: 1, hasMore: false }],
  ])('%s', async (_, prepare, expected) => {
    const { dispatch, state } = await startStore()
    await dispatch(fetchConsultRegionList(page(1)))
    prepare()
    await dispatch(fetchConsultRegionList(page(2)))
    expect(state().home.recommend?.consultRegionList?.[0]).toMatchObject({ ...expected, isFetching: false })
  })

  test('a page request that is cancelled by another scene is no failure, and can be repeated', async () => {
    const { dispatch, state } = await startStore()
    await dispatch(fetchConsultRegionList(page(1)))
    // Page 2 of scene 0 is held back while scene 3 is requested, and is released only afterwards.
    // Scene 0 must then show neither an error nor a request under way.
    const arrive = hold(PATH)
    await dispatch(fetchConsultRegionList(page(2)))
    await dispatch(fetchConsultRegionList(page(1, 3)))
    await arrive()
    expect(state().home.recommend?.consultRegionList?.[0]).toMatchObject({
      hasMore: true,
      isError: false,
      isFetching: false,
    })
  })
})

test('answers by scene: ids are unique, and the records are shared', async () => {
  const { dispatch, state } = await startStore()
  const list = () => state().home.recommend?.qaRegionList?.[0]
  await dispatch(fetchQaRegionList(page(2)))
  // The repeated page brings the ids from 11 on a second time, and the length must stay at 10.
  await dispatch(fetchQaRegionList(page(2)))
  expect(list()).toMatchObject({ getFrontList: { 0: 11, length: 10 }, hasMoreQa: true })
  expect(entry(state().quotaDetail, 11)?.title).toBeTruthy()

  drop('quota/get_quota_front_list')
  await dispatch(fetchQaRegionList({ ...page(1), refresh: true }))
  // The lost refresh keeps the old rows, so the list still begins with 11. The next refresh
  // succeeds and replaces them, so it begins with 1.
  expect(list()).toMatchObject({ getFrontList: { 0: 11 }, refreshing: false, isFetching: false })
  await dispatch(fetchQaRegionList({ ...page(1), refresh: true }))
  await dispatch(fetchQaRegionList(page(99)))
  expect(list()).toMatchObject({ getFrontList: { 0: 1, length: 10 }, hasMoreQa: false })
})

test('the hot flag is sent only for a hot consultation, and the detail survives a failed refresh', async () => {
  const { dispatch, state } = await startStore()
  await dispatch(Actions.consultDetail.fetchConsultDetail({ consultId: 2, isHot: 1 }))
  drop('consult/get_front_detail')
  await dispatch(Actions.consultDetail.fetchConsultDetail({ consultId: 2, isHot: 0, refresh: true }))
  // For isHot 0 the parameter is left out altogether, not sent as 0.
  expect(sentTo('consult/get_front_detail')).toEqual([{ consultId: 2, isHot: 1 }, { consultId: 2 }])
  expect(state().consultDetail).toMatchObject({ 2: { consultId: 2 }, refreshing: false })
})
