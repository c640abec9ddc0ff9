import type { FeedAdviser, FeedItem, HomeHead, Moment, Space, Subjects } from '@/api/answers/home'
import { Actions } from '@/store/actions'
import { deepMerge, merge, rowsOf } from '@/store/merge'
import { slice } from '@/store/slice'
import { newsCases, type NewsTimeline } from './news'
import {
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  mergeByKind,
  replaceWith,
  type LoadFlags,
  type PageRequest,
  type Paging,
  type RequestFlags,
} from './paging'
import { recommendCases, type Recommend } from './recommend'

export interface FeedRequest extends PageRequest {
  /** The cursor that came with the last page; empty for the first. */
  readonly requestParameter?: string
  readonly showToast?: boolean
}

interface Feed {
  readonly homeList?: readonly FeedItem[]
  readonly hasMore?: boolean
  /** These two are sent back unchanged for the next page. */
  readonly pageNo?: number
  readonly requestParameter?: string
  readonly pageSize?: number
}

export interface FeedPage {
  homeA: Feed & LoadFlags
}

export interface SpaceRequest {
  page: number
  showLoading?: boolean
  showToast?: boolean
  refresh?: boolean
  /** The page replaces the feed as in a refresh, without the spinner. */
  softRefresh?: boolean
  isLoadMore?: boolean
}

export type SpacePage = Pick<SpaceRequest, 'page' | 'refresh' | 'softRefresh'> & { data: Space }

/** The following feed, and the advisers that it recommends at a person's first visit. */
interface Following {
  readonly space: (Space & Paging) | undefined
  readonly firstRecommend: readonly FeedAdviser[] | undefined
  readonly firstRecommendPaging: Paging | undefined
}

export interface HomeState extends Subjects, Following {
  /** The home tab. */
  readonly homeA: HomeHead & Feed & RequestFlags
  readonly news: NewsTimeline
  readonly recommend?: Recommend
  readonly refreshing?: boolean
}

export type HomeData = Partial<Pick<HomeState, 'homeA' | 'subjects' | 'refreshing'>>

const noFollowing: Following = { space: undefined, firstRecommend: undefined, firstRecommendPaging: undefined }

const initial: HomeState = { news: {}, homeA: {}, ...noFollowing }

const feedIdOf = ({ id }: FeedItem) => id

export const momentIdOf = ({ type, momentId, commentId = momentId }: Moment) =>
  type === 'OPINION' ? commentId : momentId

export const home = slice(initial, (on) => [
  on(Actions.home.fetchHomeList, (state, request) => deepMerge(state, { homeA: fetchStarted(request) })),
  // A refresh or a first load replaces, a further page is merged by kind and id; the server tells whether there is more.
  on(Actions.home.setHomeList, {
    next: (state, { homeA: { refresh, showLoading, ...page } }) => {
      const isReload = refresh || showLoading
      const homeList = isReload
        ? replaceWith(page.homeList)
        : mergeByKind(state.homeA.homeList, page.homeList, feedIdOf)
      return deepMerge(state, { homeA: { ...page, ...fetchSucceeded, homeList } })
    },
    throw: (state) => deepMerge(state, { homeA: fetchFailed }),
  }),
  on(Actions.home.setHomeData, {
    next: deepMerge,
    throw: (state) => deepMerge(state, { refreshing: false, homeA: { refreshing: false } }),
  }),
  on(Actions.home.fetchHomeV2, (state, { refreshing }) => merge(state, { refreshing })),

  on(Actions.home.fetchSpace, (state, request) => deepMerge(state, { space: fetchStarted(request) })),
  // A refresh of either kind replaces, any other page is merged by kind and id; the server tells whether there is more.
  on(Actions.home.setSpace, {
    next: (state, { data, page, refresh, softRefresh }) => {
      const isReload = refresh || softRefresh
      const stored = isReload ? undefined : state.space
      const moments = mergeByKind(stored?.moments, data.moments, momentIdOf)
      const hasMore = Boolean(data.hasNext)
      return merge(state, { space: { ...stored, ...data, ...fetchSucceeded, moments, hasMore, pageNo: page } })
    },
    throw: (state) => deepMerge(state, { space: fetchFailed }),
  }),
  on(Actions.home.fetchFirstRecommend, (state) => deepMerge(state, { firstRecommendPaging: fetchStarted() })),
  on(Actions.home.setFirstRecommend, {
    next: (state, advisers) =>
      deepMerge(state, { firstRecommend: rowsOf(advisers), firstRecommendPaging: fetchSucceeded }),
    throw: (state) => deepMerge(state, { firstRecommendPaging: fetchFailed }),
  }),
  on(Actions.user.clear, (state) => merge(state, noFollowing)),
  // A guest has a feed too.
  on(Actions.user.signIn, (state) => merge(state, noFollowing)),

  ...newsCases(on),
  ...recommendCases(on),
])
