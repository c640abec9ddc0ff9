// The phone remembers an order from its number until its outcome: the user may come back from WeChat by hand, or close
// the app meanwhile.
import type { Id } from '@/api/answers/common'
import type { OpenOrder } from '@/slices/global'
import { Actions } from '@/store/actions'
import { rowsOf } from '@/store/merge'
import { getUid } from '@/store/session'
import { getStore } from '@/store/store'
import type { BusinessType } from './payTypes'

export const rememberOrder = (order: OpenOrder) => getStore()?.dispatch(Actions.pay.rememberOrder(order))

export function forgetOrder(orderSerialNo: string | undefined) {
  if (orderSerialNo) getStore()?.dispatch(Actions.pay.forgetOrder(orderSerialNo))
}

/** An open order of the signed-in user. */
export const findOpenOrder = (isWanted: (order: OpenOrder) => boolean) =>
  rowsOf(getStore()?.getState().global.openOrders).find((order) => order.uid === getUid() && isWanted(order))

/** Equal for two attempts to buy the same thing, whatever the user has written to go with the order. */
export const purchaseOf = (businessType: BusinessType, item: Id) => [getUid(), businessType, item].join('/')

export const findOrderFor = (businessType: BusinessType, item: Id) =>
  findOpenOrder(({ purchase }) => purchase === purchaseOf(businessType, item))
