// The consultations and the paid answers that everybody may browse: the `recommend` branch of `home`.
import type { Id } from '@/api/answers/common'
import type { Consultation } from '@/api/answers/consultation'
import type { Consultant, HotConsultations } from '@/api/answers/home'
import { Actions } from '@/store/actions'
import { deepMerge, rowsOf, type Patch } from '@/store/merge'
import type { ById, On } from '@/store/slice'
import type { HomeState } from './home'
import {
  append,
  appendOnce,
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  isBelowTotal,
  isFullPage,
  replaceUnlessEmpty,
  replaceWith,
  type PageRequest,
  type Paging,
} from './paging'

export type SceneRequest = PageRequest & { sceneId: Id }

export type HotPage = PageRequest & { consultList?: readonly Consultation[] }
export type ConsultantPage = SceneRequest & { consultList?: readonly Consultant[]; total?: number }
export type AnswerPage = { data: SceneRequest & Answers }

interface Paged extends Paging {
  readonly pageSize?: number
}

interface Answers {
  /** The ids of the answers, whose records are in `quotaDetail`. */
  readonly getFrontList?: readonly number[]
  readonly hasMoreQa?: boolean
  readonly total?: number
}

export type HotList = Paged & HotConsultations
export type ConsultantList = Paged & { readonly consultList?: readonly Consultant[] }
export type AnswerList = Paged & Answers

export interface Recommend {
  readonly consultAll?: HotList
  /** The two hottest consultations. */
  readonly consultList?: HotConsultations & Paging
  /** By scene. */
  readonly consultRegionList?: ById<ConsultantList>
  readonly qaRegionList?: ById<AnswerList>
}

/** A request for a page of this size is for `consultList`, not for the list of all consultations. */
const TEASER_SIZE = 2

export const hotListOf = ({ pageSize }: Pick<PageRequest, 'pageSize'>) =>
  pageSize === TEASER_SIZE ? 'consultList' : 'consultAll'

const withRecommend = (state: HomeState, recommend: Patch<Recommend>) => deepMerge(state, { recommend })

/** A refresh or a first load replaces, a further page is appended. An empty page leaves the rows as they are. */

export const recommendCases = (on: On<HomeState>) => [
  on(Actions.home.fetchConsultList, (state, request) => {
    const name = hotListOf(request)
    return withRecommend(state, { [name]: fetchStarted(request) })
  }),
  // There is more after a full page.
  on(Actions.home.setConsultList, {
    next: (state, { consultList: page, pageNo, pageSize, refresh, showLoading }) => {
      const stored = state.recommend?.consultAll?.getHotFrontList
      const isReload = refresh || showLoading
      const getHotFrontList = isReload ? replaceUnlessEmpty(stored, page) : append(stored, page)
      const hasMore = isFullPage(page, pageSize)
      return withRecommend(state, { consultAll: { ...fetchSucceeded, getHotFrontList, hasMore, pageNo, pageSize } })
    },
    throw: (state, request) => {
      const name = hotListOf(request)
      return withRecommend(state, { [name]: fetchFailed })
    },
  }),
  on(Actions.home.setHotConsultList, (state, hottest) =>
    withRecommend(state, { consultList: { ...hottest, ...fetchSucceeded } }),
  ),

  on(Actions.home.fetchConsultRegionList, (state, request) =>
    withRecommend(state, { consultRegionList: { [request.sceneId]: fetchStarted(request) } }),
  ),
  // There is more below the total; an empty page ends the list.
  on(Actions.home.setConsultRegionList, {
    next: (state, { sceneId, consultList: page, total, pageNo, pageSize, refresh, showLoading }) => {
      if (rowsOf(page).length === 0) {
        const ended = { ...fetchSucceeded, hasMore: false, pageSize }
        return withRecommend(state, { consultRegionList: { [sceneId]: ended } })
      }
      const stored = state.recommend?.consultRegionList?.[sceneId]?.consultList
      const isReload = refresh || showLoading
      const consultList = isReload ? replaceWith(page) : append(stored, page)
      const hasMore = isBelowTotal(total, pageNo, pageSize)
      const list = { ...fetchSucceeded, consultList, hasMore, pageNo, pageSize }
      return withRecommend(state, { consultRegionList: { [sceneId]: list } })
    },
    throw: (state, { sceneId }) => withRecommend(state, { consultRegionList: { [sceneId]: fetchFailed } }),
  }),

  on(Actions.home.fetchQaRegionList, (state, request) =>
    withRecommend(state, { qaRegionList: { [request.sceneId]: fetchStarted(request) } }),
  ),
  // A first page replaces, also on a later visit; ids are unique.
  on(Actions.home.setQaRegionList, {
    next: (state, { data: { sceneId, refresh, ...page } }) => {
      const isFirstPage = refresh || page.pageNo === 1
      const stored = isFirstPage ? [] : state.recommend?.qaRegionList?.[sceneId]?.getFrontList
      const getFrontList = appendOnce(stored, page.getFrontList)
      const list = { ...page, ...fetchSucceeded, getFrontList, hasMore: page.hasMoreQa }
      return withRecommend(state, { qaRegionList: { [sceneId]: list } })
    },
    throw: (state, { sceneId }) => withRecommend(state, { qaRegionList: { [sceneId]: fetchFailed } }),
  }),
]
