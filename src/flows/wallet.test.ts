/*
 * Checks the coin and cash flows through a started store: how pages of records add up, when the
 * income dot is cleared, and what a sign-out removes. The tests load data through the fetch
 * actions and then compare the slices and the requests sent.
 */
import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import { answer, sentTo } from '@/testing/backEnd'

const { fetchUserCoin, fetchCoinRecords } = Actions.asset
const { fetchUserCash, fetchCashRecords } = Actions.cash

test('only a short page ends a list of records, and the other list stays as it is', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  await dispatch(fetchCoinRecords(1, 'Q_GET', false, true))
  // This answer has no list at all. It must not count as a short page, so hasNext stays true and
  // page 2 can be asked for again.
  answer('coin/coin_records', {})
  await dispatch(fetchCoinRecords(2, 'Q_GET'))
  expect(state().asset.income).toMatchObject({ dataList: { length: 10 }, hasNext: true })

  await dispatch(fetchCoinRecords(2, 'Q_GET'))
  // Ten rows and the two of the repeated page 2 make twelve. Two is fewer than the page size of
  // ten, which ends the list.
  expect(state().asset).toMatchObject({ income: { dataList: { length: 12 }, hasNext: false }, pay: { dataList: [] } })
  expect(sentTo('coin/coin_records')[2]).toEqual({ pageNo: 2, queryType: 'Q_GET', pageSize: 10 })
})

// The last two columns are whether the dot is lit beforehand and how many clearing requests are
// expected.
test.each([
  ['is cleared by the list of the message centre', { hideRedDot: true, pageNo: 1 }, true, 1],
  ['stays for the wallet’s own list', { pageNo: 1 }, true, 0],
  ['stays after an empty page', { hideRedDot: true, pageNo: 9 }, true, 0],
  ['is not cleared twice', { hideRedDot: true, pageNo: 1 }, false, 0],
])('the dot of the income %s', async (_, request, INCOME, clearings) => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  await dispatch(
    Actions.message.setRedDot({ redDot: { INCOME } }),
    fetchCashRecords({ queryType: 'Q_GET', ...request }),
  )
  // The clearing has to name the time of the newest record, which is the first in the list.
  const clearing = { redDotType: 'INCOME', readTime: state().cash.income.dataList[0]?.createTime }
  expect(sentTo('message/cancel_red_dot')).toEqual(Array(clearings).fill(clearing))
})

test('a sign-out clears balances and records', async () => {
  const { state, dispatch } = await startStore({ as: 'expert' })
  const { asset, cash } = state()
  await dispatch(fetchUserCoin(), fetchUserCash(), fetchCashRecords({ pageNo: 1, queryType: 'Q_WITHDRAW' }))
  // Makes sure that something was loaded, as otherwise the comparison with the untouched slices
  // after the clear would prove nothing.
  expect(state().asset.coinAmtE2).toBeGreaterThan(0)
  expect(state().cash).toMatchObject({ cashAmtE2: 23332, totalAmtE2: 38034, withdraw: { dataList: { length: 4 } } })

  await dispatch(Actions.user.clear())
  expect([state().asset, state().cash]).toEqual([asset, cash])
})
