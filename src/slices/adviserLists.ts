import type { Adviser } from '@/api/answers/adviser'
import type { Id } from '@/api/answers/common'
import { Actions } from '@/store/actions'
import { merge, rowsOf } from '@/store/merge'
import { entry, mergeEntries, slice, type Keyed } from '@/store/slice'
import { append, fetchEnded, fetchStarted, isFullPage, type PageRequest } from './paging'

/** The server sets the size of these pages. */
export interface ListRequest extends Partial<Omit<PageRequest, 'pageSize'>> {
  /** Replaces the list without an indicator or the loading overlay. */
  readonly needClear?: boolean
}

export interface SceneRequest extends ListRequest {
  /** A scene's id; 0 for all advisers. */
  readonly tagId: Id
  /** "QA_LIST" when the list is opened to spend an ask coupon. */
  readonly listType?: string
}

export interface ListPage extends ListRequest {
  /** A scene's id, "recommend", "institute" or "lcs". */
  readonly tagId: Id
  readonly masterList?: readonly Adviser[]
}

interface AdviserList {
  /** The advisers themselves are in `masterObj`. */
  readonly list: readonly string[]
  readonly pageNo: number
  readonly hasMore: boolean
  readonly isError: boolean
}

/** The lists share their flags. */
type Lists = Keyed<{ readonly refreshing: boolean; readonly isFetching: boolean }, AdviserList>

const initial: Lists = fetchEnded

const start = (state: Lists, request?: ListRequest) => merge(state, fetchStarted(request))
const end = (state: Lists) => merge(state, fetchEnded)

/** Pages are appended, and there is more after a full one. */
function withPage(state: Lists, { tagId, masterList, pageNo = 1, refresh, showLoading, needClear }: ListPage) {
  const uids = rowsOf(masterList).map(({ uid }) => uid)
  const list = refresh || showLoading || needClear ? uids : append(entry(state, tagId)?.list, uids)
  return end(mergeEntries(state, { [tagId]: { list, pageNo, hasMore: isFullPage(uids), isError: false } }))
}

export const masterList = slice(initial, (on) => [
  on(Actions.masterList.fetchMasterRecommend, start),
  on(Actions.masterList.fetchMasterList, start),
  on(Actions.masterList.fetchInstituteList, start),
  on(Actions.masterList.fetchLcsList, start),
  on(Actions.masterList.setMasterList, { next: withPage, throw: end }),
])

/** The experts whom one can ask. */
export const qaMasterList = slice(initial, (on) => [
  on(Actions.qaMasterList.fetchMasterList, start),
  on(Actions.qaMasterList.setMasterList, {
    next: (state, page) => withPage(state, { ...page, needClear: false }),
    throw: end,
  }),
])
