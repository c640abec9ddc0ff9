import type { Adviser, AdviserDetail, CircleItem } from '@/api/answers/adviser'
import type { Id } from '@/api/answers/common'
import type { Institution } from '@/api/answers/institution'
import type { Question } from '@/api/answers/question'
import { Actions } from '@/store/actions'
import { mergeEach, rowsOf } from '@/store/merge'
import { entry, keyBy, mergeEntries, slice, type ById, type Keyed } from '@/store/slice'
import {
  append,
  endRefresh,
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  isFullPage,
  PAGE_SIZE,
  replaceUnlessEmpty,
  startRefresh,
  type LoadFlags,
  type PageRequest,
  type Paging,
  type Refusable,
  type Reloadable,
} from './paging'

export interface DetailRequest extends LoadFlags, Refusable, Reloadable {
  /** The adviser's uid. Without it, the request is for the institution. */
  readonly uid?: Id
  readonly instituteId?: Id
  readonly detailFrom?: 'FROM_DETAIL'
}

/** An adviser or an institution, from a list or from a detail. */
export interface Incoming extends Adviser, AdviserDetail, Institution {}

export interface Records {
  readonly masterList?: readonly Incoming[]
  /** The first record comes from a detail response, so its timeline is reset. */
  readonly isDetail?: boolean
}

export interface CircleRequest extends Pick<PageRequest, 'pageNo' | 'pageSize'> {
  readonly uid: Id
  readonly lastTime?: Circle['lastTime']
}

export interface CirclePage extends Omit<CircleRequest, 'lastTime'> {
  readonly circleList?: readonly CircleItem[]
}

export interface QuestionsRequest extends PageRequest {
  readonly uid: Id
}

export interface QuestionsPage extends QuestionsRequest {
  readonly qaList?: readonly Question[]
}

interface Circle extends Paging {
  readonly pageSize?: number
  readonly list?: readonly CircleItem[]
  /** The cursor: the posting time of the last loaded item. */
  readonly lastTime?: number | ''
}

interface QuestionList extends Paging {
  readonly pageSize?: number
  /** The questions themselves are in `quotaDetail`. */
  readonly getFrontList?: readonly number[]
}

interface StoredAdviser extends Omit<Incoming, 'masterCircle'> {
  readonly isDetail?: boolean
  readonly masterCircle?: Circle
  readonly quotaList?: QuestionList
}

function fromDetail({ masterCircle, ...adviser }: Incoming): StoredAdviser {
  const list = rowsOf(masterCircle)
  const hasMore = isFullPage(list)
  const lastTime = list.at(-1)?.postTime
  const timeline = { ...fetchSucceeded, list, hasMore, lastTime, pageNo: 1, pageSize: PAGE_SIZE }
  return { ...adviser, isDetail: true, masterCircle: timeline }
}

const fromList = ({ masterCircle, ...adviser }: Incoming): StoredAdviser => adviser

const initial: Keyed<{ readonly refreshing: boolean }, StoredAdviser> = { refreshing: false }

export const masterObj = slice(initial, (on) => [
  on(Actions.masterObj.fetchMasterDetail, startRefresh),
  on(Actions.masterObj.setMasterDetail, {
    next: (state, { masterList, isDetail }) => {
      // A response without advisers does not end a refresh that is under way.
      if (!masterList) return state
      const rows = rowsOf(masterList)
      const advisers = isDetail ? rows.slice(0, 1).map(fromDetail) : rows.map(fromList)
      return endRefresh(mergeEntries(state, keyBy(advisers, 'uid')))
    },
    throw: endRefresh,
  }),

  // The timeline: pages are appended, and there is more after a full one.
  on(Actions.masterObj.fetchMasterCircle, (state, { uid }) =>
    mergeEntries(state, { [uid]: { masterCircle: fetchStarted() } }),
  ),
  on(Actions.masterObj.setMasterCircle, {
    next: (state, { uid, circleList, pageNo, pageSize }) => {
      const list = append(entry(state, uid)?.masterCircle?.list, circleList)
      const hasMore = isFullPage(circleList, pageSize)
      const lastTime = rowsOf(circleList).at(-1)?.postTime ?? ''
      const masterCircle: Circle = { ...fetchSucceeded, list, hasMore, lastTime, pageNo, pageSize }
      return mergeEntries(state, { [uid]: { masterCircle } })
    },
    throw: (state, { uid }) => mergeEntries(state, { [uid]: { masterCircle: fetchFailed } }),
  }),

  // The answered questions: pages are appended, but a refresh or a first load replaces them unless it is empty.
  on(Actions.masterObj.fetchMasterQaList, (state, request) =>
    mergeEntries(state, { [request.uid]: { quotaList: fetchStarted(request) } }),
  ),
  on(Actions.masterObj.setMasterQaList, {
    next: (state, { uid, qaList, pageNo, pageSize, refresh, showLoading }) => {
      const ids = rowsOf(qaList).map(({ quotaId }) => quotaId)
      const stored = entry(state, uid)?.quotaList?.getFrontList
      const isReload = refresh || showLoading
      const getFrontList = isReload ? replaceUnlessEmpty(stored, ids) : append(stored, ids)
      const hasMore = isFullPage(ids, pageSize)
      const quotaList: QuestionList = { ...fetchSucceeded, getFrontList, hasMore, pageNo, pageSize }
      return mergeEntries(state, { [uid]: { quotaList } })
    },
    throw: (state, { uid }) => mergeEntries(state, { [uid]: { quotaList: fetchFailed } }),
  }),
])

export interface Follow {
  readonly uid?: Id
  readonly isFollow?: boolean
  readonly fansCount?: number
}

/** By the uid of an adviser or an institution. */
export type Follows = ById<Follow>

const noFollows: Follows = {}

export const followObject = slice(noFollows, (on) => [
  on(Actions.followObject.setMasterFollow, mergeEach),
  // Keep the public counts, but clear the follow flags, which belong to the user.
  on(Actions.user.clear, (state) => {
    const followedIds = Object.keys(state).filter((uid) => state[uid]?.isFollow)
    const unfollowed = Object.fromEntries(followedIds.map((uid) => [uid, { isFollow: false }]))
    return mergeEach(state, unfollowed)
  }),
])
