/*
 * Keeps consultation details by id, beside one refreshing flag that they all share. A fetch starts
 * the refresh; a detail, an empty answer and a failure each end it.
 */
import type { Id } from '@/api/answers/common'
import type { ConsultationDetail } from '@/api/answers/consultation'
import { Actions } from '@/store/actions'
import { mergeEntries, slice, type Keyed } from '@/store/slice'
import { endRefresh, startRefresh, type LoadFlags, type Refusable } from './paging'

export interface DetailRequest extends LoadFlags, Refusable {
  readonly consultId: Id
  /** 1 when the service was opened from the hot list. */
  readonly isHot?: number
}

export interface Detail extends Pick<DetailRequest, 'consultId' | 'refresh'> {
  readonly getFrontDetail?: ConsultationDetail
}

export interface Form {
  /** Left out for a new service; 0 is an id like any other. */
  readonly consultId?: Id
  readonly masterId: Id
  readonly title: string
  readonly priceE2: number
  readonly content: string
}

/**
 * The flag and the records share one object: the detail of consultation 12 is filed under the key
 * 12, next to `refreshing`.
 */
const initial: Keyed<{ readonly refreshing: boolean }, ConsultationDetail> = { refreshing: false }

export const consultDetail = slice(initial, (on) => [
  on(Actions.consultDetail.fetchConsultDetail, startRefresh),
  on(Actions.consultDetail.setConsultDetail, {
    next: (state, { consultId, getFrontDetail }) => {
      // Without a detail nothing is filed, so one stored earlier under this id stays.
      if (!getFrontDetail) return endRefresh(state)
      return endRefresh(mergeEntries(state, { [consultId]: getFrontDetail }))
    },
    throw: endRefresh,
  }),
])
