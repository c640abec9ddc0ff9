import type { ConsultationOrderDetail, QuestionOrderDetail, QuotaState } from '@/api/answers/order'

/** The state of a paid question. `unAnswer`: the adviser has declined it. */
export const EQuotaState = { forAnswer: 1, timeout: 2, forPay: 3, answered: 4, unAnswer: 5 } as const

/** How a stored order was paid. A payment request has its own numbers, `PayType`. */
export const EPayType = { wechat: 1, iosShell: 3, androidShell: 4, free: 5 } as const

/** The buyer's names for the states that the adviser's screens call `SERVE_STATUS`. */
export const MY_CONSULT_STATE = { TODO: 1, MASTER_PROCESS: 2, MASTER_FINISH: 3, FINISH: 4, FAIL: 5 } as const

/** The question waits for its answer, or for its payment to be confirmed. */
export const isQuestionOpen = (state?: QuotaState) => state === EQuotaState.forAnswer || state === EQuotaState.forPay

/** The question has timed out or was declined. */
export const hasQuestionFailed = (state?: QuotaState) => state === EQuotaState.timeout || state === EQuotaState.unAnswer

/** An order that has come to nothing can be deleted once its money has gone back. */
export const canDeleteQuestion = ({ quotaState, state }: QuestionOrderDetail) =>
  hasQuestionFailed(quotaState) && state !== 'REFUNDING'

export const canDeleteConsultation = ({ consultState, state }: ConsultationOrderDetail) =>
  consultState === MY_CONSULT_STATE.FAIL && state === 'SUCCESS_REFUND'

/** Whether an adviser takes questions, as the server words it. */
export const qaStatusOf = (isOpen: boolean) => (isOpen ? 'OPEN_SUB_QA' : 'CLOSE_SUB_QA')
