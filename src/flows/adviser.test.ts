import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { answer, drop, sentTo } from '@/testing/backEnd'

const { fetchMasterCircle, fetchMasterDetail, fetchMasterQaList } = Actions.masterObj
const { masterFollow, masterUnFollow } = Actions.followObject

const uid = '10003'
const firstQuestions = { uid, pageNo: 1, pageSize: 10 }

async function start() {
  const app = await startStore({ as: 'client' })
  return { ...app, adviser: () => entry(app.state().masterObj, uid) }
}

test('a detail stores its questions, counters and follow state in the shared slices', async () => {
  const { state, dispatch, adviser } = await start()
  answer('master/detail', {
    profile: { fansCount: 8 },
    quota: { getFrontList: [{ quotaId: 5 }] },
    masterCircle: [
      { type: 'ARTICLE', momentId: 12, likeCount: 3, postTime: 200 },
      { type: 'OPINION', commentId: 7, isLike: true, postTime: 100 },
    ],
  })
  await dispatch(fetchMasterDetail({ uid }))
  expect(state()).toMatchObject({
    quotaDetail: { 5: { quotaId: 5 } },
    articleObj: { 12: { articleId: 12, likeCount: 3 } },
    commentObject: { topic: { 7: { commentId: 7, isLike: true } } },
    followObject: { [uid]: { isFollow: false, fansCount: 8 } },
  })
  expect(adviser()).toMatchObject({ isDetail: true, masterCircle: { pageNo: 1, hasMore: false, lastTime: 100 } })
})

test('the details of two advisers load side by side', async () => {
  const { state, dispatch } = await start()
  await dispatch(fetchMasterDetail({ uid }), fetchMasterDetail({ uid: '20001' }))
  expect(state().masterObj).toMatchObject({ [uid]: { isDetail: true }, 20001: { isDetail: true } })
})

test('a directory row and a detail are merged into one record', async () => {
  const { dispatch, adviser } = await start()
  await dispatch(fetchMasterDetail({ uid: Number(uid) }))
  const profile = adviser()?.profile
  await dispatch(Actions.masterList.fetchMasterRecommend())
  expect(adviser()).toMatchObject({ uid, name: '周明远', profile: { name: '周明远' } })
  expect(adviser()?.profile).toBe(profile)
})

test('the timeline pages by its cursor, and loading the detail resets it', async () => {
  const { dispatch, adviser } = await start()
  answer('master/detail', { masterCircle: [{ type: 'ARTICLE', momentId: 1, postTime: 4e9 }] })
  await dispatch(fetchMasterDetail({ uid }))
  await dispatch(fetchMasterCircle({ uid, pageNo: 2, pageSize: 10, lastTime: adviser()?.masterCircle?.lastTime }))
  const { list = [], lastTime } = adviser()?.masterCircle ?? {}
  expect(sentTo('master/get_circle')).toEqual([{ uid, pageNo: 2, lastTime: 4e9 }])
  expect(list.length).toBeGreaterThan(1)
  expect(lastTime).toBe(list.at(-1)?.postTime)

  await dispatch(fetchMasterCircle({ uid, pageNo: 3, pageSize: 10, lastTime: 1 }))
  expect(adviser()?.masterCircle).toMatchObject({ list, lastTime: '', hasMore: false })
  await dispatch(fetchMasterDetail({ uid }))
  expect(adviser()?.masterCircle).toMatchObject({ list: list.slice(1), pageNo: 1 })
})

test.each([
  ['master/detail', fetchMasterDetail({ uid, refresh: true })],
  ['institute/detail', fetchMasterDetail({ instituteId: '40001', refresh: true })],
] as const)('a failed %s leaves everything as it was', async (path, fetch) => {
  const { state, dispatch } = await start()
  await dispatch(fetchMasterDetail({ uid }))
  const before = state().masterObj
  drop(path)
  await dispatch(fetch)
  expect(state().masterObj).toEqual(before)
})

test('the answered questions page, and an empty refresh keeps them', async () => {
  const { state, dispatch, adviser } = await start()
  await dispatch(fetchMasterQaList(firstQuestions))
  await dispatch(fetchMasterQaList({ ...firstQuestions, pageNo: 2 }))
  const { getFrontList = [], hasMore } = adviser()?.quotaList ?? {}
  expect(getFrontList.map((id) => entry(state().quotaDetail, id)?.masterId)).toEqual(Array(20).fill(uid))
  expect(hasMore).toBe(true)

  answer('quota/get_front_list', {})
  await dispatch(fetchMasterQaList({ ...firstQuestions, refresh: true }))
  expect(adviser()?.quotaList).toMatchObject({ getFrontList, hasMore: false, refreshing: false })
})

test('following adds one fan to each adviser, and is saved', async () => {
  const { state, dispatch, toasts } = await start()
  await dispatch(fetchMasterDetail({ uid }))
  const followed = { uid, isFollow: true, fansCount: Number(state().followObject[uid]?.fansCount) + 1 }
  await dispatch(masterFollow([uid, '21001']))
  expect(state().followObject).toMatchObject({ [uid]: followed, 21001: { isFollow: true, fansCount: 1 } })
  await dispatch(fetchMasterDetail({ uid }))
  expect(state().followObject[uid]).toEqual(followed)
  expect(toasts()).toEqual(['关注成功'])
})

test('a failed follow changes nothing, and an unfollow never makes the fan count negative', async () => {
  const { state, dispatch } = await start()
  drop('follow/follow')
  await dispatch(masterFollow(['21001']), masterUnFollow([uid]))
  expect(state().followObject).toEqual({ [uid]: { uid, isFollow: false, fansCount: 0 } })
})
