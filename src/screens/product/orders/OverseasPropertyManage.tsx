/*
 * Lists the overseas property orders by connecting the estate slice to the shared order list. The
 * list's callback dispatches the request for the orders, and each order becomes a card whose
 * amounts and rate are formatted here.
 */
import type { EstateOrder } from '@/api/answers/estate'
import { formatMoney, formatThousandths } from '@/components/format/money'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { OrderInfoRow, OrderList } from './OrderList'

/** The overseas properties that the adviser has sold. */
export default function OverseasPropertyManage() {
  const orders = useStore((state) => state.estate.estateOrderList)
  const paging = useStore((state) => state.estate.estateOrderListPaging)
  const dispatch = useDispatch()

  return (
    <OrderList
      orders={orders}
      paging={paging}
      fetchOrders={() => dispatch(Actions.estate.fetchEstateOrderList({ showLoading: true }))}
      renderOrder={(order) => <OrderRows order={order} />}
    />
  )
}

/**
 * The unit is appended to whatever the formatter returns, so a missing amount still ends in 元.
 */
const yuan = (amountE2: number | undefined) => `${formatMoney(amountE2, { grouped: true })}元`

function OrderRows({ order }: { order: EstateOrder }) {
  // Only `PAID` reads as paid out. Any other state, a missing one included, reads 未发放, so a new
  // state would show as unpaid until it is handled here.
  const payout = order.commissionState === 'PAID' ? '已发放' : '未发放'

  return (
    <>
      <OrderInfoRow title="客户名称" value={order.customerName} />
      <OrderInfoRow title="楼盘名称" value={order.estateName} />
      <OrderInfoRow title="户型" value={order.layout} />
      <OrderInfoRow title="订单号" value={order.orderId} />
      <OrderInfoRow title="总价" value={yuan(order.totalPriceE2)} />
      <OrderInfoRow
        title={`当年推广费(${formatThousandths(order.commissionRateE3)})%`}
        value={`${yuan(order.commissionE2)} (${payout})`}
      />
    </>
  )
}
