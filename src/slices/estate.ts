/*
 * Keeps the estate list with its filter places, and the signed-in user's estate orders, each with
 * its own load flags. A fetch action marks its part as started; the matching set action then
 * stores the answer through `next` or records a failure through `throw`. Estates arrive page by
 * page and build on the rows already held, while places and orders arrive whole. A sign-out resets
 * just the orders, so the estates and places stay loaded for the next person.
 */
import type { Id } from '@/api/answers/common'
import type { EstateListItem, EstateOrder, Place } from '@/api/answers/estate'
import { Actions } from '@/store/actions'
import { deepMerge, merge } from '@/store/merge'
import { slice, type ById } from '@/store/slice'
import {
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  isFirstLoad,
  isFullPage,
  replaceWith,
  restartAtFirstPage,
  type LoadFlags,
  type Paging,
} from './paging'

/** The first option of each filter list. */
export const anyPlace: Place = { id: 0, placeName: '不限' }

export interface EstatesRequest extends LoadFlags {
  readonly pageNo: number
  readonly minPriceE2?: number | string
  readonly maxPriceE2?: number | string
  readonly countryId?: number
  readonly cityId?: number
  readonly exceptIdList?: readonly Id[]
}

export interface EstatesPage {
  readonly list: readonly EstateListItem[]
  readonly pageNo: number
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

/** What belongs to the signed-in user. */
interface OwnOrders {
  readonly estateOrderList: Orders
  readonly estateOrderListPaging: Paging | undefined
}

interface EstateState extends Places, OwnOrders {
  readonly placesPaging?: Paging
  readonly estateList: Omit<EstatesPage, 'pageNo'> & Paging
}

/**
 * Serves both as the starting value and as the patch at sign-out. The paging is named with
 * undefined so that the patch has the key and the old flags don't outlive the orders.
 */
const noOrders: OwnOrders = { estateOrderList: [], estateOrderListPaging: undefined }

/**
 * Key 0, the id of `anyPlace`, has an empty city list, so a lookup for the unfiltered country
 * finds an array instead of undefined.
 */
const initial: EstateState = {
  countryList: [anyPlace],
  cityList: { [anyPlace.id]: [] },
  estateList: { list: [], total: 999 },
  ...noOrders,
}

export const estate = slice(initial, (on) => [
  on(Actions.estate.fetchEstateList, (state, request) => deepMerge(state, { estateList: fetchStarted(request) })),
  on(Actions.estate.setEstateList, {
    next: (state, { list: page, pageNo, total }) => {
      const list = restartAtFirstPage(state.estateList.list, page, pageNo)
      const hasMore = isFullPage(page)
      return merge(state, { estateList: { ...fetchSucceeded, list, hasMore, pageNo, total } })
    },
    throw: (state, request) => {
      // A failed first load goes back to the initial empty list. When a further page fails, the
      // rows already loaded stay. `fetchFailed` is spread last so that its flags win over the kept
      // ones.
      const kept = isFirstLoad(request) ? initial.estateList : state.estateList
      return merge(state, { estateList: { ...kept, ...fetchFailed } })
    },
  }),
  on(Actions.estate.fetchPlaceList, (state) => deepMerge(state, { placesPaging: fetchStarted() })),
  on(Actions.estate.setPlaceList, {
    // `list` is spread into the slice itself, so its fields replace top-level ones of the same
    // name.
    next: (state, { list }) => merge(state, { ...list, placesPaging: fetchSucceeded }),
    throw: (state) => deepMerge(state, { placesPaging: fetchFailed }),
  }),
  on(Actions.estate.fetchEstateOrderList, (state, request) =>
    deepMerge(state, { estateOrderListPaging: fetchStarted(request) }),
  ),
  on(Actions.estate.setEstateOrderList, {
    next: (state, { list }) =>
      deepMerge(state, { estateOrderList: replaceWith(list), estateOrderListPaging: fetchSucceeded }),
    // The patch names the flags alone, so orders from an earlier answer remain.
    throw: (state) => deepMerge(state, { estateOrderListPaging: fetchFailed }),
  }),
  on(Actions.user.clear, (state) => merge(state, noOrders)),
])
