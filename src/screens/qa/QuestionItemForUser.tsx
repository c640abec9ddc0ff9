/*
 * Renders one of the user's question orders as a card: the adviser, the question, and a footer
 * that depends on the question's state. Pressing the card opens the order, while the footer's
 * buttons either delete it or lead to the answer.
 */
import { memo } from 'react'
import type { QuestionOrder } from '@/api/answers/order'
import { ActionBar, OrderCard } from '@/features/questions/orders/OrderCard'
import { PillButton } from '@/features/questions/orders/PillButton'
import { Prompt } from '@/features/questions/orders/Prompt'
import { QuestionCt } from '@/features/questions/QuestionCt'
import { canDeleteQuestion, EQuotaState, hasQuestionFailed, isQuestionOpen } from '@/features/questions/states'
import { UserInfoBar } from '@/features/questions/UserInfoBar'
import { NavigationService } from '@/navigation/NavigationService'

/**
 * These props are compared by memo one by one. A parent that creates a new doDelete on every
 * render makes each card render again.
 */
interface Props {
  itemData: QuestionOrder
  /** Without it there is no button to delete a failed question. */
  doDelete?(order: QuestionOrder): unknown
}

/** One of the user's own questions. */
export const QuestionItemForUser = memo(function QuestionItemForUser(props: Props) {
  const { orderId, masterDetail: adviser } = props.itemData

  // A card without an orderId can still be pressed, but goes nowhere.
  return (
    <OrderCard
      footer={<QuestionState {...props} />}
      onPress={() => orderId && NavigationService.navigate('QuestionDetail', { orderId })}
    >
      <UserInfoBar avatarImg={adviser?.officePic} isMaster title="被提问金牌理财师" name={adviser?.name} />
      <QuestionCt questionData={props.itemData} />
    </OrderCard>
  )
})

/**
 * Checks the states in turn: open shows the prompt, failed shows the prompt as a note, answered
 * leads to the answer.
 */
function QuestionState({ itemData: order, doDelete }: Props) {
  const { quotaId, quotaState, prompt } = order

  if (isQuestionOpen(quotaState)) {
    return (
      <ActionBar>
        <Prompt text={prompt} />
      </ActionBar>
    )
  }
  // The delete button needs both a handler from the parent and an order that may be deleted. The
  // note is shown either way.
  if (hasQuestionFailed(quotaState)) {
    return (
      <ActionBar note={prompt}>
        {doDelete && canDeleteQuestion(order) && (
          <PillButton outlined text="删除订单" onPress={() => doDelete(order)} />
        )}
      </ActionBar>
    )
  }
  // Any state left over gets no footer content. For an answered question, a quotaId of 0 or less
  // makes the press do nothing.
  if (quotaState !== EQuotaState.answered) return null
  return (
    <ActionBar>
      <PillButton text="去听解答" onPress={() => quotaId > 0 && NavigationService.navigate('QaDetail', { quotaId })} />
    </ActionBar>
  )
}
