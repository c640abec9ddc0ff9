/*
 * Follows a question through the store: loading, likes, payment for an answer, and asking a new
 * one. The cases read a question by its id after each dispatch, so they see what the workers
 * stored and not what the server sent. Failures are set up with a lost or an empty response, and
 * must leave the stored question as it was.
 */
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { answer, drop, sentTo } from '@/testing/backEnd'

const { fetchQuotaDetail, listenState, payingState, qaLikeAdd, qaLikeCancel, setQuotaDetail, updateQaIsFree } =
  Actions.quotaDetail

async function start() {
  const app = await startStore({ as: 'client' })
  // Reads the state anew at each call, so the same function serves before and after a dispatch.
  return { ...app, question: (quotaId = 2) => entry(app.state().quotaDetail, quotaId) }
}

test('a detail brings the related questions and whether its adviser is followed', async () => {
  const { state, dispatch, question } = await start()
  await dispatch(fetchQuotaDetail({ quotaId: '3' }))
  const { masterId = '', follow, hotList = [] } = question(3) ?? {}
  // Each of the three related questions must have an entry of its own, with a title, besides its
  // place in hotList.
  expect(hotList.map(({ quotaId }) => question(quotaId)?.title)).toEqual(Array(3).fill(expect.any(String)))
  expect(state().followObject[masterId]).toEqual({ uid: masterId, isFollow: follow })
})

test.each([
  ['is lost', () => drop('quota/get_front_detail')],
  ['holds no question', () => answer('quota/get_front_detail', {})],
])('a refresh whose response %s ends, and keeps the question', async (_, fail) => {
  const { state, dispatch, question } = await start()
  await dispatch(fetchQuotaDetail({ quotaId: 2 }))
  const before = question()
  fail()
  await dispatch(fetchQuotaDetail({ quotaId: 2, refresh: true }))
  expect(state().quotaDetail.refreshing).toBe(false)
  // Identity and not mere equality is required: the failed refresh must not even rebuild the
  // entry.
  expect(question()).toBe(before)
})

test.each([
  ['a like counts', qaLikeAdd, 4, { isLike: true, praiseNum: 5 }],
  ['a like of a question without a count makes it 1', qaLikeAdd, undefined, { isLike: true, praiseNum: 1 }],
  ['a like is taken back', qaLikeCancel, 4, { isLike: false, praiseNum: 3 }],
  ['the count stops at 0', qaLikeCancel, undefined, { isLike: false, praiseNum: 0 }],
])('%s', async (_, press, praiseNum, after) => {
  const { dispatch, question } = await start()
  // The count is stored before the press in the same dispatch. The press names the question by the
  // string '2' although it was stored under the number 2, and both must reach one entry.
  await dispatch(setQuotaDetail({ quotaList: [{ quotaId: 2, praiseNum }] }), press('2'))
  expect(question()).toMatchObject(after)
})

test('two questions that are liked at the same time both keep their like', async () => {
  const { dispatch, question } = await start()
  // If likes were not kept apart by question, the second would cancel the first.
  await dispatch(qaLikeAdd(2), qaLikeAdd(3))
  expect([question(2), question(3)]).toMatchObject([{ isLike: true }, { isLike: true }])
})

test('a like is saved, and a failed one changes nothing', async () => {
  const { dispatch, question } = await start()
  await dispatch(fetchQuotaDetail({ quotaId: 2 }))
  const liked = { isLike: true, praiseNum: Number(question()?.praiseNum) + 1 }
  await dispatch(qaLikeAdd(2))
  // Fetching again replaces the local values with the server's, so the like survives only if it
  // was really saved.
  await dispatch(fetchQuotaDetail({ quotaId: 2 }))
  drop('quota/praise')
  await dispatch(qaLikeCancel(2))
  expect(question()).toMatchObject(liked)
})

test('an answer can be played once its payment is confirmed', async () => {
  const { dispatch, question } = await start()
  await dispatch(payingState({ quotaId: 2 }), updateQaIsFree({ quotaId: 2, isFree: true }))
  expect(question()).toMatchObject({ isPaying: true, eavesdropDesc: '支付确认中', isFree: true })
  await dispatch(listenState({ quotaId: 2 }))
  // No eavesdropNum is passed, so counting starts from nothing and gives 1.
  expect(question()).toMatchObject({ isPaying: false, eavesdropDesc: '播放', canEavesdrop: true, eavesdropNum: 1 })
})

test('a new question appears among my unanswered questions', async () => {
  const { state, dispatch } = await start()
  // The current screen is 'form' when the question is sent and another one from then on. The back
  // call below must still name 'form'.
  jest.spyOn(NavigationService, 'currentKey').mockReturnValueOnce('form').mockReturnValue('another screen')
  const back = jest.spyOn(NavigationService, 'back')
  const form = { masterId: '10003', title: '应急的钱放在哪里比较合适？' }
  await dispatch(Actions.quotaDetail.saveQa(form))
  await dispatch(Actions.myQuestions.fetchMyQuestions({ queryType: 'unanswered' }))
  expect(sentTo('quota/ask')).toEqual([form])
  expect(state().myQuestions.unanswered.dataList[0]?.title).toBe(form.title)
  expect(back.mock.calls).toEqual([['form']])
})
