/*
 * Holds two separate states: the status of the user's own certification, and the waiting
 * applications and companies that staff work with. For the staff's lists a fetch action marks a
 * load as started, and the matching set action stores the rows or, on an error, marks the failure.
 * The two lists have paging of their own, so one can load while the other is shown. Both states
 * return to their starting values when the user is cleared.
 */
import type { Application, AuthStatus, Company } from '@/api/answers/certification'
import type { Id } from '@/api/answers/common'
import { Actions } from '@/store/actions'
import { deepMerge, merge, rowsOf } from '@/store/merge'
import { slice } from '@/store/slice'
import {
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  mergeById,
  replaceWith,
  type PageRequest,
  type Paging,
} from './paging'

export interface OwnStatus {
  readonly authStatus?: AuthStatus | null
}

/**
 * Null stands for a status that is not known, both before the first answer and after the user is
 * cleared.
 */
const notKnown: OwnStatus = { authStatus: null }

/** The status of the user's own certification. */
export const masterUser = slice(notKnown, (on) => [
  on(Actions.masterUser.setMasterResult, (state, status) => merge(state, status)),
  on(Actions.user.clear, () => notKnown),
])

export interface WaitingPage extends Omit<PageRequest, 'pageSize'> {
  readonly list?: readonly Application[]
  readonly hasMore: boolean
}

export interface Decision {
  /** Whether the applicant has only registered, or has submitted a credential. */
  readonly sourceType: 'REGISTER' | 'SUBMIT'
  readonly authId?: Id
  /** A rejection names only the application. */
  readonly uid?: Id
  readonly authStatus: 'PASS' | 'REFUSE'
  readonly refuseReason?: string
  readonly name?: string
  /** 0 for no company. */
  readonly companyId?: number
  readonly callBack?: () => void
  /** On when left out. */
  readonly showLoading?: boolean
}

export interface AuditState {
  readonly waitAudit?: Paging & Pick<WaitingPage, 'list'>
  readonly companyList?: readonly Company[]
  readonly companyListPaging?: Paging
}

const initial: AuditState = {}

/** What staff see of other people's certifications. Pages are appended, up to the server's total. */
export const masterAudit = slice(initial, (on) => [
  on(Actions.masterAudit.fetchWaitList, (state, request) => deepMerge(state, { waitAudit: fetchStarted(request) })),
  on(Actions.masterAudit.setWaitList, {
    next: (state, { list: page, pageNo, hasMore, refresh, showLoading }) => {
      const isReload = refresh || showLoading
      // Only a later page reads the stored rows. It is merged by `authId`, which names the
      // application, and not by the applicant's `uid`.
      const list = isReload ? replaceWith(page) : mergeById(state.waitAudit?.list, page, 'authId')
      // `hasMore` is taken from the payload as it comes and not worked out here, which is why
      // `WaitingPage` requires it.
      return deepMerge(state, { waitAudit: { ...fetchSucceeded, list, pageNo, hasMore } })
    },
    throw: (state) => deepMerge(state, { waitAudit: fetchFailed }),
  }),
  on(Actions.masterAudit.fetchCompanyList, (state) => deepMerge(state, { companyListPaging: fetchStarted() })),
  on(Actions.masterAudit.setCompanyList, {
    next: (state, { companyList }) =>
      deepMerge(state, { companyList: rowsOf(companyList), companyListPaging: fetchSucceeded }),
    throw: (state) => deepMerge(state, { companyListPaging: fetchFailed }),
  }),
  on(Actions.user.clear, () => initial),
])
