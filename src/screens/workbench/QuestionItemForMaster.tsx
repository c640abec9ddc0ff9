/*
 * Draws one order as a card that opens its detail page, with a footer chosen by the question's
 * state. The same props go on to the footer, which offers a button only for a handler the list has
 * passed, so one card serves several lists.
 */
import { memo } from 'react'
import type { QuestionOrder } from '@/api/answers/order'
import { ActionBar, OrderCard } from '@/features/questions/orders/OrderCard'
import { PillButton } from '@/features/questions/orders/PillButton'
import { QuestionCt } from '@/features/questions/QuestionCt'
import { hasQuestionFailed, isQuestionOpen } from '@/features/questions/states'
import { UserInfoBar } from '@/features/questions/UserInfoBar'
import { NavigationService } from '@/navigation/NavigationService'

/** An action that is left out has no button. */
interface Props {
  itemData: QuestionOrder
  doAnswer?(order: QuestionOrder): void
  rejectAnswer?(order: QuestionOrder): void
  doDelete?(order: QuestionOrder): unknown
}

/** A question in the adviser's lists. */
export const QuestionItemForMaster = memo(function QuestionItemForMaster(props: Props) {
  const { orderId, userDetail: asker } = props.itemData

  return (
    <OrderCard
      footer={<QuestionState {...props} />}
      onPress={() => NavigationService.navigate('MasterAnswerDetail', { orderId })}
    >
      <UserInfoBar avatarImg={asker?.pic} isMaster={asker?.isMaster} title="提问人" name={asker?.name} />
      <QuestionCt questionData={props.itemData} />
    </OrderCard>
  )
})

/**
 * Three cases: an open question shows its time limit and the answering buttons, a failed one its
 * prompt and the delete button, and anything else has no footer. The open check comes first, so
 * doDelete has no effect on an open question.
 */
function QuestionState({ itemData: order, doAnswer, rejectAnswer, doDelete }: Props) {
  if (isQuestionOpen(order.quotaState)) {
    return (
      <ActionBar note={order.timeoutDesc} isUrgent>
        {rejectAnswer && <PillButton outlined text="无法解答" onPress={() => rejectAnswer(order)} />}
        {doAnswer && <PillButton text="立即解答" onPress={() => doAnswer(order)} />}
      </ActionBar>
    )
  }
  if (!hasQuestionFailed(order.quotaState)) return null
  return (
    <ActionBar note={order.prompt}>
      {doDelete && <PillButton outlined text="删除订单" onPress={() => doDelete(order)} />}
    </ActionBar>
  )
}
