// The phone remembers an order until its buyer knows the outcome: a response can get lost, the user may come back from
// WeChat by hand, or close the app meanwhile.
import type { Id } from '@/api/answers/common'
import type { OpenOrder } from '@/slices/global'
import { Actions } from '@/store/actions'
import { rowsOf } from '@/store/merge'
import { getUid } from '@/store/session'
import { getAppStore, getStore } from '@/store/store'
import type { BusinessType } from './payTypes'

/** Call it before coins or a coupon are spent, and again once the order has its number. */
export function rememberOrder(order: OpenOrder) {
  getStore()?.dispatch(Actions.pay.rememberOrder(order))
  // Otherwise a timer writes it, which Android stops while WeChat covers the app. A payment never waits for the storage.
  getAppStore()?.persistor.flush()
}

export function forgetOrder({ orderSerialNo, placedAt }: Partial<OpenOrder>) {
  const id = orderSerialNo ?? placedAt
  if (id) getStore()?.dispatch(Actions.pay.forgetOrder(id))
}

/** The signed-in user's open orders, newest first. */
export const getOpenOrders = () =>
  rowsOf(getStore()?.getState().global.openOrders).filter(({ uid }) => uid === getUid())

/** Equal for two attempts to buy the same thing, whatever the user has written to go with the order. */
export const purchaseOf = (businessType: BusinessType, item: Id) => [getUid(), businessType, item].join('/')

export const isOfType = ({ purchase }: OpenOrder, businessType: BusinessType) =>
  purchase.startsWith(purchaseOf(businessType, ''))
