// The steps that the buyer's and the adviser's workers share.
import type { Id } from '@/api/answers/common'
import type { OrderDetail } from '@/api/answers/order'
import type { Call } from '@/api/client'
import type { RouteName } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'
import { LIST_STATUS, type CursorRequest } from '@/slices/orders'
import { PAGE_SIZE } from '@/slices/paging'
import { closeIfOnTop } from './closeIfOnTop'

/** The call for a page of the orders of that `type`. */
export const pageCall = (
  type: number,
  { lastId = '', pageSize = PAGE_SIZE, status = LIST_STATUS.Loading }: CursorRequest,
): Call => ({ params: { type, lastId, pageSize }, showLoading: status === LIST_STATUS.Loading })

export function leaveIfDeleted({ isDel }: OrderDetail, route: RouteName, orderId: Id) {
  if (!isDel) return
  Toast.show({ message: '订单已删除' })
  closeIfOnTop(route, { orderId })
}
