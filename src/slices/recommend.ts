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
  type LoadFlags,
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

const change = (state: HomeState, recommend: Patch<Recommend>) => deepMerge(state, { recommend })

/** A refresh or a first load replaces, a further page is appended. An empty page leaves the rows as they are. */
const join = <Row>(stored: readonly Row[] | undefined, page: readonly Row[] | undefined, request: LoadFlags) =>
  request.refresh || request.showLoading ? replaceUnlessEmpty(stored, page) : append(stored, page)

export const recommendCases = (on: On<HomeState>) => [
  on(Actions.home.fetchConsultList, (state, request) => change(state, { [hotListOf(request)]: fetchStarted(request) })),
  // There is more after a full page.
  on(Actions.home.setConsultList, {
    next: (state, { consultList: page, ...request }) => {
      const { pageNo, pageSize } = request
      const getHotFrontList = join(state.recommend?.consultAll?.getHotFrontList, page, request)
      const hasMore = isFullPage(page, pageSize)
      return change(state, { consultAll: { ...fetchSucceeded, getHotFrontList, hasMore, pageNo, pageSize } })
    },
    throw: (state, request) => change(state, { [hotListOf(request)]: fetchFailed }),
  }),
  on(Actions.home.setHotConsultList, (state, hottest) =>
    change(state, { consultList: { ...hottest, ...fetchSucceeded } }),
  ),

  on(Actions.home.fetchConsultRegionList, (state, request) =>
    change(state, { consultRegionList: { [request.sceneId]: fetchStarted(request) } }),
  ),
  // There is more below the total; an empty page ends the list.
  on(Actions.home.setConsultRegionList, {
    next: (state, { sceneId, consultList: page, total, ...request }) => {
      const { pageNo, pageSize } = request
      if (rowsOf(page).length === 0) {
        const ended = { ...fetchSucceeded, hasMore: false, pageSize }
        return change(state, { consultRegionList: { [sceneId]: ended } })
      }
      const consultList = join(state.recommend?.consultRegionList?.[sceneId]?.consultList, page, request)
      const hasMore = isBelowTotal(total, pageNo, pageSize)
      const list = { ...fetchSucceeded, consultList, hasMore, pageNo, pageSize }
      return change(state, { consultRegionList: { [sceneId]: list } })
    },
    throw: (state, { sceneId }) => change(state, { consultRegionList: { [sceneId]: fetchFailed } }),
  }),

  on(Actions.home.fetchQaRegionList, (state, request) =>
    change(state, { qaRegionList: { [request.sceneId]: fetchStarted(request) } }),
  ),
  // A first page replaces, also on a later visit; ids are unique.
  on(Actions.home.setQaRegionList, {
    next: (state, { data: { sceneId, refresh, ...page } }) => {
      const isFirstPage = refresh || page.pageNo === 1
      const stored = isFirstPage ? [] : state.recommend?.qaRegionList?.[sceneId]?.getFrontList
      const getFrontList = appendOnce(stored, page.getFrontList)
      const list = { ...page, ...fetchSucceeded, getFrontList, hasMore: page.hasMoreQa }
      return change(state, { qaRegionList: { [sceneId]: list } })
    },
    throw: (state, { sceneId }) => change(state, { qaRegionList: { [sceneId]: fetchFailed } }),
  }),
]
