import type { Id } from '@/api/answers/common'
import type { QuestionDetail } from '@/api/answers/question'
import { Actions } from '@/store/actions'
import { rowsOf } from '@/store/merge'
import { keyBy, mergeEntries, slice, type Keyed } from '@/store/slice'
import { endRefresh, startRefresh, type LoadFlags } from './paging'

/** As much of a question as the lists and details so far have told. */
export interface HeldQuestion extends Omit<QuestionDetail, 'quotaId'> {
  readonly quotaId: Id
  /** A payment for listening is being confirmed. */
  readonly isPaying?: boolean
}

export interface DetailRequest extends LoadFlags {
  readonly quotaId: Id
}

export interface Questions {
  readonly quotaList?: readonly HeldQuestion[]
  readonly refresh?: boolean
}

const initial: Keyed<{ readonly refreshing?: boolean }, HeldQuestion> = {}

export const quotaDetail = slice(initial, (on) => [
  on(Actions.quotaDetail.fetchQuotaDetail, startRefresh),
  on(Actions.quotaDetail.setQuotaDetail, {
    next: (state, { quotaList }) =>
      quotaList ? endRefresh(mergeEntries(state, keyBy(rowsOf(quotaList), 'quotaId'))) : state,
    throw: endRefresh,
  }),
])
