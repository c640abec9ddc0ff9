/*
 * Loads the balances and records of coins and cash and hands them to the asset and cash slices.
 * The workers share one path: load the answer, then put it with the query type and page, from
 * which the slice builds its lists. The cash records also clear the dot for new income when the
 * request asks for it.
 */
import { put } from 'typed-redux-saga'
import { mainApi, type CallFlags } from '@/api/client'
import { PAGE_SIZE } from '@/slices/paging'
import type { CashRequest, CoinRequest } from '@/slices/wallet'
import { Actions } from '@/store/actions'
import { rowsOf } from '@/store/merge'
import { latest, load, personal, read } from './workers'

function* fetchUserCoin() {
  const data = yield* load(mainApi.coin.get_user_coin, { showLoading: false })
  yield* put(Actions.asset.setUserCoin({ coinAmtE2: data.coinAmtE2 }))
}

function* fetchCoinRecords({ pageNo, queryType, pageSize, refresh, reload }: CoinRequest) {
  const params = { pageNo, queryType, pageSize }
  const data = yield* load(mainApi.coin.coin_records, { params, showLoading: false })
  // The rows are passed on as they came, even when the answer has none, so that the slice can tell
  // a missing list from a short one.
  yield* put(Actions.asset.setRecords({ queryType, refresh, reload, dataList: data.coinRecords, currentPage: pageNo }))
}

function* fetchUserCash({ showLogin }: CallFlags = {}) {
  const data = yield* load(mainApi.bonus.get_user_bonus, { showLoading: false, showLogin })
  yield* put(Actions.cash.setUserCash({ cashAmtE2: data.amtE2, totalAmtE2: data.totalAmtE2 }))
}

function* fetchCashRecords({ pageNo, queryType, pageSize = PAGE_SIZE, refresh, reload, hideRedDot }: CashRequest) {
  const params = { pageNo, queryType, pageSize }
  const data = yield* load(mainApi.bonus.bonus_records, { params, showLoading: reload })

  const [newest] = rowsOf(data.bonusRecords)
  // Read after the load, so the decision rests on the dot as it is when the records arrive.
  const hasRedDot = yield* read((state) => state.message.redDot.INCOME)
  // All three must hold: the caller asked for it, there is a record to take the time from, and the
  // dot is lit. An empty page therefore clears nothing.
  if (hideRedDot && newest && hasRedDot) {
    yield* put(Actions.message.hideRedDot({ readTime: newest.createTime, redDotType: 'INCOME' }))
  }
  yield* put(Actions.cash.setRecords({ queryType, refresh, reload, dataList: data.bonusRecords, currentPage: pageNo }))
}

export function* walletFlow() {
  yield* latest(Actions.asset.fetchUserCoin, personal(fetchUserCoin), { failed: Actions.asset.setUserCoin })
  // Working per queryType lets the lists of one slice load side by side without one request
  // replacing the other.
  yield* latest(Actions.asset.fetchCoinRecords, personal(fetchCoinRecords), {
    per: 'queryType',
    failed: Actions.asset.setRecords,
  })
  yield* latest(Actions.cash.fetchUserCash, personal(fetchUserCash), { failed: Actions.cash.setUserCash })
  yield* latest(Actions.cash.fetchCashRecords, personal(fetchCashRecords), {
    per: 'queryType',
    failed: Actions.cash.setRecords,
  })
}
