import type { Client, ClientInfo, PageDTO } from '@/api/answers/client'
import type { VisitorSort } from '@/api/answers/ifa'
import { Actions } from '@/store/actions'
import { merge } from '@/store/merge'
import { slice, type ById } from '@/store/slice'
import { isBelowTotal, restartAtFirstPage } from './paging'

/** By which the list of a promoter's clients is filtered. */
export const EBindState = { hardBind: 'HARD_BIND', notBind: 'NOT_BIND', softBind: 'SOFT_BIND' } as const
export type BindFilter = (typeof EBindState)[keyof typeof EBindState]

interface ListRequest {
  readonly investorChannelId: string
  readonly pageNo?: number
  readonly pageSize?: number
  readonly showLoading?: boolean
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

export interface SearchRequest {
  readonly name: string
  readonly curPage?: number
  readonly pageSize?: number
  readonly showLoading?: boolean
}

export interface Found {
  readonly userIfaList: readonly Client[]
  readonly pageDTO: PageDTO
}

export interface InfoRequest {
  readonly uid?: string
  readonly unionId: string
  readonly showLoading?: boolean
}

export interface Info {
  readonly unionId: string
  readonly customerBasicInfo: ClientInfo
}

interface BoundList {
  readonly bindState: BindFilter
  readonly list: readonly Client[]
  readonly total?: number
  readonly pageNo: number
  readonly hasMore: boolean
  readonly isFetched: boolean
}

export interface ClientState extends Partial<Visitors>, Partial<Readonly<Record<BindFilter, BoundList>>> {
  readonly searchObj?: Found
  /** By union id. */
  readonly clientObj?: ById<ClientInfo>
}

const initial: ClientState = {}

export const client = slice(initial, (on) => [
  on(Actions.client.setCrmUserList, (state, { bindState, userIfaList, pageNo, pageSize, total }) => {
    const list = restartAtFirstPage(state[bindState]?.list, userIfaList, pageNo)
    const hasMore = isBelowTotal(total, pageNo, pageSize)
    return merge(state, { [bindState]: { total, list, pageNo, hasMore, bindState, isFetched: true } })
  }),
  on(Actions.client.setVisitorList, (state, { visitorList, pageDTO }) =>
    merge(state, { visitorList: restartAtFirstPage(state.visitorList, visitorList, pageDTO.curPage), pageDTO }),
  ),
  on(Actions.client.setUserByIfaAndName, (state, { userIfaList: page, pageDTO }) => {
    const userIfaList = restartAtFirstPage(state.searchObj?.userIfaList, page, pageDTO.curPage)
    return merge(state, { searchObj: { userIfaList, pageDTO } })
  }),
  on(Actions.client.setCustomerBasicInfo, (state, { unionId, customerBasicInfo }) =>
    merge(state, { clientObj: { ...state.clientObj, [unionId]: customerBasicInfo } }),
  ),
  on(Actions.user.clear, () => initial),
])
