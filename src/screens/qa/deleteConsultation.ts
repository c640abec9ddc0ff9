import { confirmDeletion } from '@/features/questions/orders/OrderPage'
import { Actions } from '@/store/actions'

export const deleteConsultation = (orderId: string, needPop = false) =>
  confirmDeletion('是否删除该条咨询记录？', Actions.myQuestions.doDeleteConsult({ orderId, needPop }))
