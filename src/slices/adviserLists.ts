import type { Adviser } from '@/api/answers/adviser'
import type { Scene } from '@/api/answers/article'
import type { Id } from '@/api/answers/common'
import { Actions } from '@/store/actions'
import { deepMerge, merge, rowsOf } from '@/store/merge'
import { slice, type ById } from '@/store/slice'
import { append, fetchFailed, fetchStarted, fetchSucceeded, isFullPage, type PageRequest, type Paging } from './paging'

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

interface AdviserList extends Paging {
  /** The advisers themselves are in `masterObj`. */
  readonly list?: readonly string[]
}

/** By `tagId`. */
type Lists = ById<AdviserList>

const initial: Lists = {}

const withList = (state: Lists, tagId: Id, change: AdviserList) => deepMerge(state, { [tagId]: change })

/** Pages are appended, and there is more after a full one. */
function withPage(state: Lists, { tagId, masterList, pageNo = 1, refresh, showLoading, needClear }: ListPage) {
  const uids = rowsOf(masterList).map(({ uid }) => uid)
  const isReload = refresh || showLoading || needClear
  const list = isReload ? uids : append(state[tagId]?.list, uids)
  return withList(state, tagId, { ...fetchSucceeded, list, pageNo, hasMore: isFullPage(uids) })
}

export const masterList = slice(initial, (on) => [
  on(Actions.masterList.fetchMasterRecommend, (state, request) => withList(state, 'recommend', fetchStarted(request))),
  on(Actions.masterList.fetchMasterList, (state, request) => withList(state, request.tagId, fetchStarted(request))),
  on(Actions.masterList.fetchInstituteList, (state, request) => withList(state, 'institute', fetchStarted(request))),
  on(Actions.masterList.fetchLcsList, (state, request) => withList(state, 'lcs', fetchStarted(request))),
  on(Actions.masterList.setMasterList, {
    next: withPage,
    throw: (state, { tagId }) => withList(state, tagId, fetchFailed),
  }),
])

/** The experts whom one can ask. */
export const qaMasterList = slice(initial, (on) => [
  on(Actions.qaMasterList.fetchMasterList, (state, request) => withList(state, request.tagId, fetchStarted(request))),
  on(Actions.qaMasterList.setMasterList, {
    next: (state, page) => withPage(state, { ...page, needClear: false }),
    throw: (state, { tagId }) => withList(state, tagId, fetchFailed),
  }),
])

/** `sceneIndex` is the scene's position, counted from 1. */
type NumberedScene = Scene & { readonly sceneIndex: number }

interface Scenes extends Paging {
  readonly sceneList?: readonly NumberedScene[]
}

/** The tabs of the advisers, and of the articles. */
export const sceneList = slice<Scenes>({}, (on) => [
  on(Actions.sceneList.fetchSceneList, (state) => merge(state, fetchStarted())),
  on(Actions.sceneList.setSceneList, {
    next: (_, { sceneList: scenes }) => {
      const sceneList = rowsOf(scenes).map((scene, index) => ({ ...scene, sceneIndex: index + 1 }))
      return { ...fetchSucceeded, sceneList }
    },
    throw: (state) => merge(state, fetchFailed),
  }),
])
