/*
 * Shows one question order from the store and lets the adviser answer or decline it while it waits
 * for an answer. The order is requested by the id in the route, and a placeholder stands in until
 * the store holds one. Answering and declining both open an overlay that reports back through the
 * same onSuccess, which takes the order out of the to-do list and leaves the screen. A failed
 * question gets a delete action in the header instead.
 */
import { BottomBar } from '@/components/buttons/BottomBar'
import { orderTimeFormat } from '@/components/format/timeFormats'
import { RefreshControl } from '@/components/lists/RefreshControl'
import { useRecordLoad } from '@/components/states/useRecordLoad'
import { ORDER_TYPE, OrderHeader } from '@/features/questions/orders/OrderHeader'
import { OrderHeaderQa, SCENE_MASTER } from '@/features/questions/orders/OrderHeaderQa'
import { OrderInfo } from '@/features/questions/orders/OrderInfo'
import { OrderPage, OrderParty, useOrderHeader } from '@/features/questions/orders/OrderPage'
import { EQuotaState, hasQuestionFailed } from '@/features/questions/states'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { QUERY_TYPE } from '@/slices/workbench'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { isEmpty } from '@/store/merge'
import { BarButton } from './BarButton'
import { deleteAnswerRecord } from './deleteAnswerRecord'
import { MasterAudioPopup } from './recorder/MasterAudioPopup'
import { showRejectAnswer } from './RejectAnswer'
import { useLeaveOrder } from './useLeaveOrder'

const { fetchAnswerDetail, deleteItemByOrderId } = Actions.masterHandler

/** A question's order, as its adviser sees it. */
export default function MasterAnswerDetail({ route }: ScreenProps<'MasterAnswerDetail'>) {
  // A missing id becomes '', so the calls below can rely on a string.
  const orderId = textParam(route.params.orderId) ?? ''
  // The store has one place for the open order, not one for each id, so this may be empty until
  // the request has filled it.
  const order = useStore((state) => state.masterHandler.answerDetail)
  const refreshing = useStore((state) => state.masterHandler.refreshing)
  const dispatch = useDispatch()
  const leave = useLeaveOrder(route.key, orderId)
  const { placeholder } = useRecordLoad({
    id: orderId,
    isPersonal: true,
    request: (onRefused) => fetchAnswerDetail({ orderId, onRefused }),
  })

  // Runs before the check for an empty order because it is a hook, so quotaState may still be
  // undefined here. When the question has not failed, false is passed in place of the handler.
  useOrderHeader(hasQuestionFailed(order.quotaState) && (() => deleteAnswerRecord({ orderId, needPop: true })))

  if (isEmpty(order)) return placeholder

  // The 0 stands in only when quotaId is undefined; null would pass through.
  const { quotaId = 0, userDetail: asker, orderDetail } = order
  // The pull gesture has its own spinner, driven by refreshing, so the general loading display is
  // turned off.
  const refresh = () => dispatch(fetchAnswerDetail({ orderId, refresh: true, showLoading: false }))

  // The order is taken out of the to-do list here, so that list need not be fetched again to lose
  // it. Leaving comes last, after the store is up to date.
  function onSuccess() {
    dispatch(deleteItemByOrderId({ queryType: QUERY_TYPE.ANSWER_TODO, orderId }))
    leave()
  }

  // The order's fields are renamed to the props that MasterAudioPopup takes: title goes in as
  // quotaDetail and categoryId as currentCategoryId.
  function answer() {
    const { title: quotaDetail, categoryId: currentCategoryId, masterDetail } = order
    MasterAudioPopup.show({ quotaId, quotaDetail, currentCategoryId, bestFields: masterDetail?.bestFields, onSuccess })
  }

  // The order rows wait for orderDetail, while the header and the asker show without it. The bar
  // with both actions exists only in the forAnswer state, so an order in another state can only be
  // read here.
  return (
    <>
      <OrderPage refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}>
        <OrderHeader
          orderType={ORDER_TYPE.QUOTA}
          state={order.titleDesc}
          timeoutDesc={order.timeoutDesc}
          orderContent={<OrderHeaderQa quotaData={order} scene={SCENE_MASTER} />}
        />
        <OrderParty avatarImg={asker?.pic} isMaster={asker?.isMaster} title="提问人" name={asker?.name} />
        {orderDetail && (
          <OrderInfo
            title="订单信息"
            items={[
              { k: '订单编号：', v: orderId },
              { k: '提问时间：', v: orderTimeFormat(orderDetail.createTime) },
              { k: '解答时间：', v: orderTimeFormat(orderDetail.answerTime) },
            ]}
          />
        )}
      </OrderPage>
      {order.quotaState === EQuotaState.forAnswer && (
        <BottomBar>
          <BarButton outlined text="无法解答" onPress={() => showRejectAnswer({ quotaId, onSuccess })} />
          <BarButton text="立即解答" onPress={answer} />
        </BottomBar>
      )}
    </>
  )
}
