import type { Id } from '@/api/answers/common'
import type { QuestionDetail } from '@/api/answers/question'
import { Actions } from '@/store/actions'
import { rowsOf } from '@/store/merge'
import { entry, keyBy, mergeEntries, slice, type Keyed } from '@/store/slice'
import { endRefresh, startRefresh, type LoadFlags, type Refusable } from './paging'
import { withoutReactions } from './userMarks'

/** The fields of a question that have been loaded so far, from lists and details. */
export interface StoredQuestion extends Omit<QuestionDetail, 'quotaId'> {
  readonly quotaId: Id
  /** A payment for listening is being confirmed. */
  readonly isPaying?: boolean
}

export interface DetailRequest extends LoadFlags, Refusable {
  readonly quotaId: Id
}

export interface Questions {
  readonly quotaList?: readonly StoredQuestion[]
  readonly refresh?: boolean
}

/** The listen button's label while a payment is being confirmed. */
export const PAYING_DESC = '支付确认中'

/** Its label on an answer that the last user had paid for, until the server sends the label with the price. */
const LOCKED_DESC = '偷听'

/** The server does not send `isPaying`. Any other label from it means that the payment has succeeded or failed. */
function withPaymentSettled(stored: StoredQuestion | undefined, question: StoredQuestion): StoredQuestion {
  const { eavesdropDesc = PAYING_DESC } = question
  return stored?.isPaying && eavesdropDesc !== PAYING_DESC ? { ...question, isPaying: false } : question
}

const initial: Keyed<{ readonly refreshing?: boolean }, StoredQuestion> = {}

export const quotaDetail = slice(initial, (on) => [
  on(Actions.quotaDetail.fetchQuotaDetail, startRefresh),
  on(Actions.quotaDetail.setQuotaDetail, {
    next: (state, { quotaList }) => {
      // A response without questions does not end a refresh that is under way.
      if (!quotaList) return state
      const questions = rowsOf(quotaList).map((question) =>
        withPaymentSettled(entry(state, question.quotaId), question),
      )
      return endRefresh(mergeEntries(state, keyBy(questions, 'quotaId')))
    },
    throw: endRefresh,
  }),
  on(Actions.user.clear, (state) => {
    const paidIds = Object.keys(state).filter((id) => entry(state, id)?.canEavesdrop || entry(state, id)?.isPaying)
    const labels = Object.fromEntries(paidIds.map((id) => [id, { eavesdropDesc: LOCKED_DESC }]))
    return mergeEntries(withoutReactions(state), labels)
  }),
])
