/*
 * Stores clients in four forms: a list for each bind filter, the visitors, the results of a search
 * by name, and the details of single clients by key. For the lists, a fetch action marks the load
 * as started, and the set action combines the page with the stored rows and records whether more
 * follow, or marks the failure. Details have no paging and are simply filed under their key.
 * Clearing the user empties all of it.
 */
import type { Client, ClientInfo, PageDTO } from '@/api/answers/client'
import type { VisitorSort } from '@/api/answers/ifa'
import { Actions } from '@/store/actions'
import { deepMerge, merge } from '@/store/merge'
import { slice, type ById } from '@/store/slice'
import {
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  isBelowTotal,
  isFirstLoad,
  restartAtFirstPage,
  type LoadFlags,
  type PageRequest,
  type Paging,
} from './paging'

/** The filters of a promoter's client list. */
export const EBindState = { hardBind: 'HARD_BIND', notBind: 'NOT_BIND', softBind: 'SOFT_BIND' } as const
/**
 * These values double as keys of `ClientState`, with one `BoundList` each, so a new value must not
 * equal the name of another member there.
 */
export type BindFilter = (typeof EBindState)[keyof typeof EBindState]

interface ListRequest extends Partial<PageRequest> {
  readonly investorChannelId: string
}

export interface BoundRequest extends ListRequest {
  readonly bindState: BindFilter
}

export interface BoundPage {
  readonly bindState: BindFilter
  readonly userIfaList?: readonly Client[]
  readonly pageNo: number
  readonly pageSize: number
  readonly total?: number
}

export interface VisitorsRequest extends ListRequest {
  readonly sort: VisitorSort
}

export interface Visitors {
  readonly visitorList: readonly Client[]
  readonly pageDTO: PageDTO
}

export interface SearchRequest extends LoadFlags {
  readonly name: string
  readonly curPage?: number
  readonly pageSize?: number
}

export interface Found {
  readonly userIfaList: readonly Client[]
  readonly pageDTO: PageDTO
}

/**
 * Both ids are optional, and `clientKey` prefers the union id: `{ unionId: 'a', uid: '7' }` is
 * filed under 'a', but `{ uid: '7' }` under '7'.
 */
export interface InfoRequest {
  readonly uid?: string
  readonly unionId?: string
  readonly showLoading?: boolean
}

/** A client's key in `clientObj`. A client who has registered without WeChat has no union id. */
export const clientKey = ({ unionId, uid }: InfoRequest) => unionId || uid || ''

/**
 * The reducer files the details under `key` as given, so it has to be the result of `clientKey`,
 * or a later lookup misses them.
 */
export interface Info {
  readonly key: string
  readonly customerBasicInfo: ClientInfo
}

interface BoundList extends Paging {
  readonly bindState?: BindFilter
  readonly list?: readonly Client[]
  readonly total?: number
}

interface ClientState extends Partial<Visitors>, Partial<Readonly<Record<BindFilter, BoundList>>> {
  readonly visitorListPaging?: Paging
  readonly searchObj?: Partial<Found> & Paging
  /** By `clientKey`. */
  readonly clientObj?: ById<ClientInfo>
}

const initial: ClientState = {}

/**
 * An answer without `hasNext` ends the paging: `{ curPage: 3 }` gives `pageNo` 3 and `hasMore`
 * false.
 */
const pagingAfter = ({ curPage, hasNext = false }: PageDTO): Paging => ({
  pageNo: curPage,
  hasMore: hasNext,
  ...fetchSucceeded,
})

export const client = slice(initial, (on) => [
  on(Actions.client.fetchCrmUserList, (state, request) =>
    deepMerge(state, { [request.bindState]: fetchStarted(request) }),
  ),
  on(Actions.client.setCrmUserList, {
    next: (state, { bindState, userIfaList, pageNo, pageSize, total }) => {
      // The payload has no refresh flag, so the page number alone decides whether the stored rows
      // are kept.
      const list = restartAtFirstPage(state[bindState]?.list, userIfaList, pageNo)
      // This answer has no `hasNext`, unlike those with a `PageDTO`, so the total and the position
      // have to tell whether more follow.
      const hasMore = isBelowTotal(total, pageNo, pageSize)
      return merge(state, { [bindState]: { total, list, pageNo, hasMore, bindState, ...fetchSucceeded } })
    },
    throw: (state, { bindState }) => deepMerge(state, { [bindState]: fetchFailed }),
  }),

  on(Actions.client.fetchVisitorList, (state, request) =>
    deepMerge(state, { visitorListPaging: fetchStarted(request) }),
  ),
  on(Actions.client.setVisitorList, {
    next: (state, { visitorList: page, pageDTO }) => {
      const visitorList = restartAtFirstPage(state.visitorList, page, pageDTO.curPage)
      return merge(state, { visitorList, pageDTO, visitorListPaging: pagingAfter(pageDTO) })
    },
    throw: (state) => deepMerge(state, { visitorListPaging: fetchFailed }),
  }),

  on(Actions.client.fetchUserByIfaAndName, (state, request) => deepMerge(state, { searchObj: fetchStarted(request) })),
  on(Actions.client.setUserByIfaAndName, {
    next: (state, { userIfaList: page, pageDTO }) => {
      // The state does not record which name was searched for, so a new name has to begin at the
      // first page, or its rows would join those of the former search.
      const userIfaList = restartAtFirstPage(state.searchObj?.userIfaList, page, pageDTO.curPage)
      return merge(state, { searchObj: { userIfaList, pageDTO, ...pagingAfter(pageDTO) } })
    },
    // A failed first load drops the old results, which may belong to another name. A failed later
    // page keeps them: if page 3 fails, the rows of pages 1 and 2 stay. A search counts its pages
    // in `curPage`, hence the renaming for `isFirstLoad`.
    throw: (state, { curPage, refresh }) =>
      isFirstLoad({ pageNo: curPage, refresh })
        ? merge(state, { searchObj: fetchFailed })
        : deepMerge(state, { searchObj: fetchFailed }),
  }),

  on(Actions.client.setCustomerBasicInfo, (state, { key, customerBasicInfo }) =>
    merge(state, { clientObj: { ...state.clientObj, [key]: customerBasicInfo } }),
  ),
  on(Actions.user.clear, () => initial),
])
