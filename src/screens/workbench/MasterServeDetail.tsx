/*
 * Shows one consultation order from the store and the actions that its state allows. Calling the
 * buyer is possible while the service waits or runs, finishing and cancelling only while it runs,
 * and deleting once it is cancelled. The order is loaded by the id in the route and loaded again
 * after a call, since calling can move it on to the next state. Cancelling also corrects the to-do
 * list and its count before the screen is left.
 */
import { useRef } from 'react'
import type { ScrollViewInstance } from 'react-native'
import type { ConsultationOrderDetail } from '@/api/answers/order'
import { unseen } from '@/api/client'
import { BottomBar } from '@/components/buttons/BottomBar'
import { Color } from '@/components/Color'
import { formatMoney } from '@/components/format/money'
import { orderTimeFormat } from '@/components/format/timeFormats'
import { HeaderButton } from '@/components/headers/HeaderButton'
import { RefreshControl } from '@/components/lists/RefreshControl'
import { showActionSheet } from '@/components/popups/ActionSheet'
import { useRecordLoad } from '@/components/states/useRecordLoad'
import { MyComment } from '@/features/questions/evaluations/MyComment'
import { CallLog } from '@/features/questions/orders/CallLog'
import { OrderConsultHeader } from '@/features/questions/orders/OrderConsultHeader'
import { OrderInfo, type OrderRow } from '@/features/questions/orders/OrderInfo'
import { confirmDeletion, OrderPage, useOrderHeader } from '@/features/questions/orders/OrderPage'
import { flagParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { confirm } from '@/overlays/confirm'
import { useAppReturn } from '@/platform/appReturn'
import { SERVE_STATUS } from '@/slices/orders'
import { QUERY_TYPE } from '@/slices/workbench'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useDispatch, useStore } from '@/store/hooks'
import { isEmpty, rowsOf } from '@/store/merge'
import { BarButton } from './BarButton'
import { BuyerBlock } from './BuyerBlock'
import { CallPurchaserPopup } from './CallPurchaserPopup'
import { MasterCancelPopup } from './MasterCancelPopup'
import { useLeaveOrder } from './useLeaveOrder'

const { fetchServeDetail, doDeleteOrder, doFinishServeOrder, deleteItemByOrderId, subtractTodoSize } =
  Actions.masterHandler

/** A consultation's order, as its adviser sees it. */
export default function MasterServeDetail({ route }: ScreenProps<'MasterServeDetail'>) {
  const orderId = textParam(route.params.orderId) ?? ''
  const order = useStore((state) => state.masterHandler.serveDetail)
  const refreshing = useStore((state) => state.masterHandler.refreshing)
  const dispatch = useDispatch()
  const leave = useLeaveOrder(route.key, orderId)
  // Needed to scroll the page down to the evaluation when the route asks for it.
  const page = useRef<ScrollViewInstance>(null)
  const { placeholder } = useRecordLoad({
    id: orderId,
    isPersonal: true,
    request: (onRefused) => fetchServeDetail({ orderId, onRefused }),
  })

  // A call changes the order's state. A failure shows no error, because the phone may have no network meanwhile.
  const reloadQuietly = () => dispatch(fetchServeDetail({ orderId, softRefresh: true, ...unseen }))
  // Covers the return from the dialler, when the call may have changed the order. With no order in
  // the store yet there is nothing to renew, so the reload is skipped.
  useAppReturn(() => isEmpty(order) || reloadQuietly())

  // Built on every render but only handed on to confirmDeletion, so that the question comes before
  // the deletion.
  const deletion = doDeleteOrder({ queryType: QUERY_TYPE.SERVE_RECORD, orderId, needPop: true })
  // This hook and those above must run before the early return below. An order that is not
  // cancelled, or not there yet, passes false and so offers no deletion.
  useOrderHeader(
    order.consultState === SERVE_STATUS.CANCEL && (() => confirmDeletion('是否删除该条服务记录？', deletion)),
  )

  if (isEmpty(order)) return placeholder

  const { masterDetail, orderDetail, consultState } = order
  // Only the first comment is shown; an empty list leaves evaluation undefined and the block out.
  const [evaluation] = rowsOf(order.commentList)
  const refresh = () => dispatch(fetchServeDetail({ orderId, refresh: true, showLoading: false }))
  // The first reload comes as soon as the dialler has opened, and useAppReturn adds another when
  // the adviser is back. Either may be the one that sees the new state.
  const call = () => CallPurchaserPopup.show({ orderId, pic: masterDetail?.officePic, onSuccess: reloadQuietly })

  async function finish() {
    const message = '请确定已完成本次服务的全部内容后点击“确认完成”按钮，确认后不可撤销。'
    // Finishing cannot be undone, as the message says, so nothing is dispatched without a yes.
    if (!(await confirm({ message, confirmText: '确认完成' }))) return
    await dispatchAndWait(doFinishServeOrder({ orderId, needPop: true }))
  }

  // Cancelling takes two steps: this menu, then a sheet that asks for the reason. The order is
  // cancelled only when that sheet submits.
  async function offerCancelling() {
    const choice = await showActionSheet({ title: '选择操作', options: ['取消服务'] })
    if (choice) MasterCancelPopup.show({ orderId, onSuccess: leaveCancelled })
  }

  // Runs once the server has accepted the cancellation. The row and the count are separate pieces
  // of the store, so both are changed; with the row alone gone, the count would still include this
  // order. leave comes last.
  function leaveCancelled() {
    const queryType = QUERY_TYPE.SERVE_TODO
    dispatch(deleteItemByOrderId({ queryType, orderId }))
    dispatch(subtractTodoSize({ queryType }))
    leave()
  }

  // masterDetail={undefined} has to follow the spread, because it takes the adviser's own details
  // out of what the header receives. The jump to the evaluation waits for onLayout: before that
  // the page does not yet have its full height, and scrollToEnd would stop short. The waiting
  // state offers the call alone, the running state all three actions, and other states no bar.
  return (
    <>
      <OrderPage ref={page} refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}>
        <OrderConsultHeader
          {...order}
          masterDetail={undefined}
          title={orderDetail?.title}
          priceE2={orderDetail?.priceE2}
        />
        <BuyerBlock orderId={orderId} order={order} />
        <OrderInfo title="通话记录">
          <CallLog callLog={order.callLog} />
        </OrderInfo>
        <OrderInfo title="订单信息" items={orderRows(orderId, order)} />
        {evaluation && (
          <MyComment
            comment={evaluation}
            fromMaster={flagParam(route.params.fromMaster)}
            onLayout={() => flagParam(route.params.stickCommentSec) && page.current?.scrollToEnd()}
          />
        )}
      </OrderPage>
      {consultState === SERVE_STATUS.TODO && (
        <BottomBar>
          <BarButton text="呼叫买家" iconName="phone" onPress={call} />
        </BottomBar>
      )}
      {consultState === SERVE_STATUS.MASTER_PROCESS && (
        <BottomBar>
          <HeaderButton title="更多" tintColor={Color.descTextColor} onPress={() => void offerCancelling()} />
          <BarButton outlined text="我已完成服务" onPress={finish} />
          <BarButton text="呼叫买家" onPress={call} />
        </BottomBar>
      )}
    </>
  )
}

/**
 * The id comes from the route and the rest from orderDetail, so without orderDetail no row is
 * made, not even the one for the id. A price that cannot be shown becomes ''. The time rows are
 * made in every state, including those for steps that an order has not reached, such as the
 * cancelling time of a finished service.
 */
function orderRows(orderId: string, { orderDetail }: ConsultationOrderDetail): OrderRow[] {
  if (!orderDetail) return []
  return [
    { k: '订单编号：', v: orderId },
    { k: '咨询名称：', v: orderDetail.title },
    { k: '咨询价格(Varno币)：', v: formatMoney(orderDetail.priceE2, { fallback: '' }) },
    { k: '买家下单时间：', v: orderTimeFormat(orderDetail.createTime) },
    { k: '完成服务时间：', v: orderTimeFormat(orderDetail.serveFinishTime) },
    { k: '评价确认时间：', v: orderTimeFormat(orderDetail.commentConfirmTime) },
    { k: '取消服务时间：', v: orderTimeFormat(orderDetail.serveCancelTime) },
  ]
}
