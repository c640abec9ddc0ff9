import type { Id } from '@/api/answers/common'
import type { EstateListItem, EstateOrder, Place } from '@/api/answers/estate'
import { Actions } from '@/store/actions'
import { merge } from '@/store/merge'
import { slice, type ById } from '@/store/slice'
import { isFullPage, replaceWith, restartAtFirstPage } from './paging'

/** Heads each list of the filter. */
export const anyPlace: Place = { id: 0, placeName: '不限' }

export interface EstatesRequest {
  readonly pageNo: number
  readonly minPriceE2?: number | string
  readonly maxPriceE2?: number | string
  readonly countryId?: number
  readonly cityId?: number
  readonly exceptIdList?: readonly Id[]
  readonly showLoading?: boolean
}

export interface EstatesPage {
  readonly list: readonly EstateListItem[]
  readonly pageNo: number
  /** Absent after a failure. */
  readonly total?: number
}

export interface EstateReport {
  readonly operateType: 'ASSISTANT' | 'SHARE'
  readonly estateId: Id
  readonly showLoading?: boolean
}

export interface Places {
  readonly countryList: readonly Place[]
  /** By the country's id. */
  readonly cityList: ById<readonly Place[]>
}

export type Orders = readonly EstateOrder[]

export interface EstateState extends Places {
  readonly estateList: Omit<EstatesPage, 'pageNo'> & { readonly pageNo?: number; readonly hasMore?: boolean }
  readonly estateOrderList: Orders
}

const initial: EstateState = {
  countryList: [anyPlace],
  cityList: { [anyPlace.id]: [] },
  estateList: { list: [], total: 999 },
  estateOrderList: [],
}

export const estate = slice(initial, (on) => [
  on(Actions.estate.setEstateList, {
    next: (state, { list: page, pageNo, total }) => {
      const list = restartAtFirstPage(state.estateList.list, page, pageNo)
      return merge(state, { estateList: { list, hasMore: isFullPage(page), pageNo, total } })
    },
  }),
  on(Actions.estate.setPlaceList, (state, { list }) => merge(state, list)),
  on(Actions.estate.setEstateOrderList, {
    next: (state, { list }) => merge(state, { estateOrderList: replaceWith(list) }),
  }),
  on(Actions.user.clear, (state) => merge(state, { estateOrderList: initial.estateOrderList })),
])
