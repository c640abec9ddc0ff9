/*
 * Deletes from the ANSWER_RECORD list only; confirmDeletion gets the question and the ready-made
 * action, and needPop is passed through unchanged.
 */
import { confirmDeletion } from '@/features/questions/orders/OrderPage'
import type { OrderCommand } from '@/slices/orders'
import { QUERY_TYPE } from '@/slices/workbench'
import { Actions } from '@/store/actions'

export const deleteAnswerRecord = ({ orderId, needPop }: OrderCommand) =>
  confirmDeletion(
    '是否删除该条解答记录？',
    Actions.masterHandler.doDeleteOrder({ queryType: QUERY_TYPE.ANSWER_RECORD, orderId, needPop }),
  )
