/*
 * Loads one question order by the id in the route and shows its state, the adviser who was asked,
 * the order's data and any refund. The request writes to the store, and the page reads the order
 * from there. Deletion is offered through the header, and only for an order that may be deleted.
 */
import { EEventId } from '@/api/analytics'
import { useRecordLoad } from '@/components/states/useRecordLoad'
import { ORDER_TYPE, OrderHeader } from '@/features/questions/orders/OrderHeader'
import { OrderHeaderQa, SCENE_USER } from '@/features/questions/orders/OrderHeaderQa'
import { OrderInfo } from '@/features/questions/orders/OrderInfo'
import { confirmDeletion, OrderPage, OrderParty, useOrderHeader } from '@/features/questions/orders/OrderPage'
import { canDeleteQuestion } from '@/features/questions/states'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Actions } from '@/store/actions'
import { useStore } from '@/store/hooks'
import { isEmpty } from '@/store/merge'
import { questionOrderRows, questionRefundRows } from './receipts'

/** A question's order, as its asker sees it. */
export default function QuestionDetailScreen({ route }: ScreenProps<'QuestionDetail'>) {
  const orderId = textParam(route.params.orderId) ?? ''
  const order = useStore((state) => state.myQuestions.questionDetail)
  const { placeholder } = useRecordLoad({
    id: orderId,
    isPersonal: true,
    // The hook supplies onRefused, and the action takes it along with the id.
    request: (onRefused) => Actions.myQuestions.fetchMyQuestionsDetail({ orderId, onRefused }),
  })

  // This only builds the action. Nothing is deleted until confirmDeletion is run from the header
  // and given it.
  const deletion = Actions.myQuestions.doDeleteQuestion({ orderId, needPop: true })
  // Must stand above the early return, as hooks can't be skipped on some renders. If the order
  // can't be deleted, the header gets a falsy value instead of a function.
  useOrderHeader(canDeleteQuestion(order) && (() => confirmDeletion('是否删除该条提问记录？', deletion)))

  if (isEmpty(order)) return placeholder
  return (
    <OrderPage>
      <OrderHeader
        orderType={ORDER_TYPE.QUOTA}
        state={order.titleDesc}
        orderContent={<OrderHeaderQa quotaData={order} scene={SCENE_USER} EEventKey={EEventId.QuestionOrderDetail} />}
      />
      <OrderParty
        avatarImg={order.masterDetail?.officePic}
        isMaster
        title="被提问的金牌理财师"
        name={order.masterDetail?.name}
      />
      <OrderInfo title="订单信息" items={questionOrderRows(order)} />
      <OrderInfo title="退款信息" items={questionRefundRows(order)} />
    </OrderPage>
  )
}
