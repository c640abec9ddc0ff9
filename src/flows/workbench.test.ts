/*
 * Checks the expert's workbench: the to-do lists with their counts, the details of orders, a
 * buyer's question history and the memos. The tests begin with start, which loads the counts and
 * the first page of both to-do lists, and then change the back end's next answer with answer, drop
 * or hold. State is read through bench at the moment of the check, since a slice read earlier does
 * not follow later changes.
 */
import { NavigationService } from '@/navigation/NavigationService'
import { LIST_STATUS } from '@/slices/orders'
import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { answer, drop, hold, sentTo } from '@/testing/backEnd'

const { doDeleteOrder, doFinishServeOrder, fetchAnswerDetail, fetchAnswerList, fetchQaHistory } = Actions.masterHandler
const { fetchServeDetail, fetchServeList, fetchTodoSize, subtractTodoSize } = Actions.masterHandler
const { IDLE, LoadMore, Refreshing } = LIST_STATUS

const queryType = 'answerTodo'
const listPath = 'quota/get_my_quota_for_master'

/**
 * Fakes the current route, so that the flows find the detail of this order on top when they decide
 * whether to go back.
 */
const showPage = (name: string, orderId: string) =>
  jest.spyOn(NavigationService, 'currentRoute').mockReturnValue({ key: 'page', name, params: { orderId } })

/** The expert, with the first page of what waits for them. */
async function start() {
  const app = await startStore({ as: 'expert' })
  await app.dispatch(fetchTodoSize(), fetchAnswerList({ queryType }), fetchServeList({ queryType: 'serveTodo' }))
  const bench = () => app.state().masterHandler
  // The first order of each list serves as the example for the tests. An empty list gives an empty
  // id instead of an error.
  const [question = '', booking = ''] = [bench().answerTodo, bench().serveTodo].map((list) => list.dataList[0]?.orderId)
  return { ...app, bench, question, booking, back: jest.spyOn(NavigationService, 'back') }
}

test('the waiting questions page by their cursor up to their count, and a refresh resets them', async () => {
  const { dispatch, bench } = await start()
  // Kept from the first page, because the later loads move the cursor on.
  const { lastId } = bench().answerTodo
  await dispatch(fetchAnswerList({ queryType, status: LoadMore, lastId }))
  expect(bench().answerTodo).toMatchObject({ dataList: { length: bench().todoSize.answerTodo }, hasNext: false })
  await dispatch(fetchAnswerList({ queryType, status: Refreshing }))
  expect(bench().answerTodo).toMatchObject({ dataList: { length: 10 }, hasNext: true, status: IDLE })
  // The first load and the refresh send an empty cursor, and the one between them sends that of
  // the first page. A refresh that kept its cursor would skip the newest rows.
  expect(sentTo(listPath)).toEqual(['', lastId, ''].map((lastId) => ({ type: 1, lastId, pageSize: 10 })))
})

test('an empty page ends the list, whatever the server says', async () => {
  const { dispatch, bench } = await start()
  // The answer claims that there is more but brings no rows. Believing it would let the list ask
  // again without end.
  answer(listPath, { hasNext: true })
  await dispatch(fetchAnswerList({ queryType, status: LoadMore }))
  expect(bench().answerTodo).toMatchObject({ dataList: { length: 10 }, hasNext: false })
})

test("a failed page returns the list to IDLE, and keeps the adviser's fields", async () => {
  const { dispatch, bench } = await start()
  drop(listPath)
  await dispatch(fetchAnswerList({ queryType, status: LoadMore, lastId: bench().answerTodo.lastId }))
  expect(bench().answerTodo).toMatchObject({ status: IDLE, masterDetail: { bestFields: { length: 3 } } })
})

test('a count that is not known yet does not go below 0', async () => {
  const { dispatch, bench } = await start()
  // The held answer leaves the counts unknown while two subtractions arrive. They must stop at 0
  // and not give -2 or NaN.
  hold('order/get_quota_consult_count')
  await dispatch(fetchTodoSize(), subtractTodoSize({ queryType }), subtractTodoSize({ queryType }))
  expect(bench().todoSize).toEqual({ answerTodo: 0 })
})

test('a finished service leaves the to-do list and its count; one that fails to finish stays', async () => {
  const { dispatch, bench, booking: orderId, back } = await start()
  const before = bench()
  // Just the first attempt is lost. The same action is dispatched again below and then succeeds.
  drop('order/master_finish_serve')
  showPage('MasterServeDetail', orderId)
  await dispatch(doFinishServeOrder({ orderId, needPop: true }))
  // The very same slice object is expected, so the failed attempt may not touch the list, the
  // count or the detail.
  expect(bench()).toBe(before)

  await dispatch(doFinishServeOrder({ orderId, needPop: true }))
  await dispatch(fetchServeDetail({ orderId }))
  // The finished booking was the first in its list, so the rest must equal the old list without
  // its first row.
  expect(bench().serveTodo.dataList).toEqual(before.serveTodo.dataList.slice(1))
  expect(bench().todoSize.serveTodo).toBe(Number(before.todoSize.serveTodo) - 1)
  expect(bench().serveDetail.consultState).toBe(3)
  // One call over both attempts shows that the failed one did not leave the page.
  expect(back).toHaveBeenCalledTimes(1)
})

test('a deleted order leaves its list, and its detail closes', async () => {
  const { dispatch, bench, question: orderId, back, toasts } = await start()
  await dispatch(doDeleteOrder({ queryType, orderId }))
  expect(bench().answerTodo.dataList).toHaveLength(9)
  showPage('MasterAnswerDetail', orderId)
  // Asking for the detail of the order just deleted is what brings up the message and closes the
  // page.
  await dispatch(fetchAnswerDetail({ orderId }))
  expect(toasts()).toEqual(['订单已删除'])
  expect(back).toHaveBeenCalledTimes(1)
})

// The second column is the refresh flag of the failing request. A refresh is about the order
// already on show and keeps it; a first load may be for a different order, so it must not leave
// the earlier one visible.
test.each([
  ['a failed refresh keeps the order', true, expect.objectContaining({ quotaState: 1 })],
  ['a failed first load shows no earlier order', false, {}],
])('%s', async (_, refresh, answerDetail) => {
  const { dispatch, bench, question: orderId } = await start()
  await dispatch(fetchAnswerDetail({ orderId }))
  drop('quota/get_my_quota_detail_for_master')
  await dispatch(fetchAnswerDetail({ orderId, refresh }))
  expect([bench().answerDetail, bench().refreshing]).toEqual([answerDetail, false])
})

test("a buyer's history holds each question once, and a failed opening shows nobody else's", async () => {
  const { state, dispatch, bench, question: orderId } = await start()
  const request = { orderId, pageSize: 5 }
  await dispatch(fetchQaHistory({ ...request, softRefresh: true }))
  const { list = [] } = bench().qaHistory
  // The flag softRefresh steers the app and is not sent.
  expect(sentTo('quota/get_quota_history')).toEqual([request])
  // The history holds ids, and the questions themselves are in quotaDetail. Each id has to lead to
  // the question that bears it.
  expect(list.map((id) => entry(state().quotaDetail, id)?.quotaId)).toEqual(list)

  drop('quota/get_quota_history')
  await dispatch(fetchQaHistory({ ...request, isLoadMore: true }))
  // The list and hasMore stay as they were, so the same page can be asked for again.
  expect(bench().qaHistory).toMatchObject({ list, hasMore: true, isLoadMore: false })

  // One question is already in the list and one is new, so just 999 may be added.
  answer('quota/get_quota_history', { list: [{ quotaId: list[4] }, { quotaId: 999 }] })
  await dispatch(fetchQaHistory({ ...request, isLoadMore: true }))
  expect(bench().qaHistory).toMatchObject({ list: [...list, 999], hasMore: false })

  drop('quota/get_quota_history')
  await dispatch(fetchQaHistory({ ...request, softRefresh: true }))
  // A failed opening empties the list, unlike a failed further page, because the rows on hand
  // might belong to another buyer.
  expect(bench().qaHistory).toMatchObject({ list: [], isError: true })
})

test('a saved memo is stored, and a sign-out clears it with the buyers and orders', async () => {
  const { state, dispatch, bench, back, toasts } = await start()
  // Picks a booking whose buyer has a profile, as the investment information is asked for with the
  // same order.
  const orderId = bench().serveTodo.dataList.find(({ userDetail }) => userDetail?.isProfile)?.orderId ?? ''
  await dispatch(Actions.memoireTip.saveMemoireTip({ orderId, remark: '周五回访' }))
  // Loads the memo back after saving, so the check covers what the back end has stored.
  await dispatch(Actions.memoireTip.fetchMemoireTip({ orderId }), Actions.purchaserInfo.fetchInvestInfo({ orderId }))
  expect([toasts(), back.mock.calls.length]).toEqual([['保存成功'], 1])
  expect(state().memoireTip[orderId]?.remark).toBe('周五回访')
  expect(state().purchaserInfo[orderId]?.userKyc?.name).toBe('林晓岚')

  await dispatch(Actions.user.clear())
  expect([state().memoireTip, state().purchaserInfo, bench().answerTodo.dataList]).toEqual([{}, {}, []])
})
