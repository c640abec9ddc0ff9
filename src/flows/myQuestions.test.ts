/*
 * Exercises the client's questions and consultations: paging, filtering, deletion, opening a
 * detail and clearing. Each test begins with start, which signs in, loads the first pages and
 * picks one unanswered question and one consultation to work on. Navigation is spied on, because
 * several flows must close a screen just when it shows the order concerned. The back end is told
 * per test to drop, refuse or alter an answer.
 */
import { NavigationService } from '@/navigation/NavigationService'
import { LIST_STATUS } from '@/slices/orders'
import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import { answer, drop, refuse } from '@/testing/backEnd'

const { clearData, doDeleteConsult, doDeleteQuestion, fetchCommentTags, fetchMyConsult } = Actions.myQuestions
const { fetchMyConsultDetail, fetchMyQuestions, fetchMyQuestionsDetail } = Actions.myQuestions
const { IDLE, LoadMore } = LIST_STATUS

/**
 * Makes navigation report the given screen and order as the current one, which is what decides
 * whether a flow may go back.
 */
const showPage = (name: string, orderId: string) =>
  jest.spyOn(NavigationService, 'currentRoute').mockReturnValue({ key: 'page', name, params: { orderId } })

/** The client, with the first page of each list. */
async function start() {
  const app = await startStore({ as: 'client' })
  await app.dispatch(fetchMyQuestions({ queryType: 'answered' }), fetchMyConsult({ type: 0 }))
  await app.dispatch(fetchMyQuestions({ queryType: 'unanswered' }))
  const mine = () => app.state().myQuestions
  // Takes the first order of each list. The empty-string defaults merely satisfy the types when a
  // list has no rows.
  const [question = '', booking = ''] = [mine().unanswered, mine().consultList].map((list) => list.dataList[0]?.orderId)
  return { ...app, mine, question, booking, back: jest.spyOn(NavigationService, 'back') }
}

test('a page that failed can be asked for again', async () => {
  const { dispatch, mine } = await start()
  const { answered, consultList } = mine()
  // Each request continues from the lastId of its own list. The same action objects are sent again
  // after the failure, which works because the failed attempt left the lists as they were.
  const nextPages = [
    fetchMyQuestions({ queryType: 'answered', status: LoadMore, lastId: answered.lastId }),
    fetchMyConsult({ type: 0, status: LoadMore, lastId: consultList.lastId }),
  ]
  drop('quota/get_my_quota')
  drop('consult/get_my_consult')
  await dispatch(...nextPages)
  // After the dropped answers the ten rows and hasNext are still there and the status is back to
  // IDLE, so the list can ask again.
  const waiting = { dataList: { length: 10 }, hasNext: true, status: IDLE }
  expect(mine()).toMatchObject({ answered: waiting, consultList: waiting })

  await dispatch(...nextPages)
  expect(mine().answered).toMatchObject({ dataList: { length: answered.total }, hasNext: false })
  expect(mine().consultList).toMatchObject({ dataList: { length: 14 }, hasNext: false })
})

test('another filter empties the consultations at once', async () => {
  const { store, dispatch, mine } = await start()
  // Dispatched on the store directly, without waiting, so that the next line sees the state before
  // the answer. The empty dispatch() below then waits for the request to finish.
  store.dispatch(fetchMyConsult({ type: 4 }))
  expect(mine().consultList.dataList).toEqual([])
  await dispatch()
  // The filter number is not the state it selects: type 4 brings rows whose consultState is 5.
  expect(mine().consultList.dataList.map(({ consultState }) => consultState)).toEqual([5, 5])
})

// gone is the number of rows that should vanish, and equally of screens that should close: 1 after
// a success, 0 after a refusal.
test.each([
  ['a deleted question leaves the list and its total', () => {}, 1],
  ['a success without data also removes the question', () => answer('order/delete', null), 1],
  ['a refused deletion changes nothing', () => refuse('order/delete'), 0],
])('%s', async (_, prepare, gone) => {
  const { dispatch, mine, question: orderId, back } = await start()
  const { dataList, total = 0 } = mine().unanswered
  prepare()
  showPage('QuestionDetail', orderId)
  await dispatch(doDeleteQuestion({ orderId, needPop: true }))
  expect(mine().unanswered).toMatchObject({ dataList: dataList.slice(gone), total: total - gone })
  expect(back).toHaveBeenCalledTimes(gone)
})

test('a deleted consultation leaves the list, and its detail closes', async () => {
  const { dispatch, mine, booking: orderId, back, toasts } = await start()
  // Sent without needPop, so the single back call counted at the end must come from opening the
  // detail of the deleted order.
  await dispatch(doDeleteConsult({ orderId }))
  expect(mine().consultList.dataList).toHaveLength(9)
  showPage('MyConsultationDetail', orderId)
  await dispatch(fetchMyConsultDetail({ orderId }))
  expect(toasts()).toEqual(['订单已删除'])
  expect(back).toHaveBeenCalledTimes(1)
})

test('a deletion that is confirmed after its detail was left closes no other screen', async () => {
  const { dispatch, question, booking, back } = await start()
  // The current screen carries the question's own orderId but another name. A matching id alone
  // must therefore not close it; for the consultation neither name nor id matches.
  showPage('PostArticle', question)
  await dispatch(doDeleteQuestion({ orderId: question, needPop: true }))
  await dispatch(doDeleteConsult({ orderId: booking, needPop: true }))
  expect(back).not.toHaveBeenCalled()
})

test('a detail that fails shows no earlier order', async () => {
  const { dispatch, mine, question: orderId } = await start()
  await dispatch(fetchMyQuestionsDetail({ orderId }))
  expect(mine().questionDetail.orderDetail?.orderId).toBe(orderId)
  // The detail of the first order is in the state by now. It has to be gone after the failed
  // request, or the screen would show the wrong order.
  await dispatch(fetchMyQuestionsDetail({ orderId: 'Q1' }))
  expect(mine().questionDetail).toEqual({})
})

test('leaving the questions empties them, but not the consultations, whose screen may still be open', async () => {
  const { dispatch, mine } = await start()
  await dispatch(clearData())
  expect(mine().answered.dataList).toEqual([])
  expect(mine().consultList.dataList).not.toEqual([])
})

test('a sign-out empties everything', async () => {
  const { dispatch, mine } = await start()
  await dispatch(fetchCommentTags())
  expect(mine().commentTags.tag).toHaveLength(5)
  await dispatch(Actions.user.clear())
  // Unlike clearData, signing out also empties the consultations and the comment tags.
  expect([mine().answered.dataList, mine().consultList.dataList, mine().commentTags]).toEqual([[], [], {}])
})
