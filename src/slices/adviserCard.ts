import type { AdviserCard, BaseInfo, CardInfo, Certificate } from '@/api/answers/adviser'
import type { Id } from '@/api/answers/common'
import { Actions } from '@/store/actions'
import { deepMerge, rowsOf } from '@/store/merge'
import { mergeEntries, slice, type Keyed } from '@/store/slice'
import {
  endRefresh,
  startRefresh,
  type LoadFlags,
  type Paging,
  type Refusable,
  type Reloadable,
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
} from './paging'

export interface CardRequest extends LoadFlags, Refusable, Reloadable {
  readonly uid: Id
}

export interface Card extends Pick<CardRequest, 'uid' | 'refresh'> {
  readonly masterCard: AdviserCard & CardInfo
}

interface Edit<Removable extends string> {
  readonly uid: Id
  /** What the edit removes. The server takes an empty value for "no change" unless this names it. */
  readonly deleteType?: `${Removable}_DELETE`
  /** On when left out. */
  readonly showLoading?: boolean
}

export interface CardEdit extends Edit<'SERVE_CLIENT' | 'MANAGE_WEALTH' | 'COMPANY' | 'JOB' | 'CITY'> {
  /** Only what has changed. */
  readonly cardInfo: CardInfo
  /** Called after a success, for a caller that does not wait for the worker's result. */
  readonly callback?: () => void
}

export interface BaseEdit extends Edit<'WORK' | 'EDU' | 'PEC'> {
  /** Only what has changed; a list is sent whole. */
  readonly baseInfo: BaseInfo
}

export interface Certificates {
  /** Those that an adviser can choose from. */
  readonly pecList?: readonly Certificate[]
}

interface Shared extends Certificates {
  readonly pecListPaging?: Paging
  readonly refreshing: boolean
}

type Cards = Keyed<Shared, Card['masterCard']>

const initial: Cards = { refreshing: false }

export const masterCard = slice(initial, (on) => [
  on(Actions.masterCard.fetchMasterCard, startRefresh),
  on(Actions.masterCard.setMasterCard, {
    next: (state, { uid, masterCard }) => endRefresh(mergeEntries(state, { [uid]: masterCard })),
    throw: endRefresh,
  }),
  on(Actions.masterCard.fetchPecList, (state, request) => deepMerge(state, { pecListPaging: fetchStarted(request) })),
  on(Actions.masterCard.setPecList, {
    next: (state, { pecList }) => deepMerge(state, { pecList: rowsOf(pecList), pecListPaging: fetchSucceeded }),
    throw: (state) => deepMerge(state, { pecListPaging: fetchFailed }),
  }),
])
