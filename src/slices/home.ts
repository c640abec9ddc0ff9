import type { FeedAdviser, FeedItem, HomeHead, Space, Subjects } from '@/api/answers/home'
import { Actions } from '@/store/actions'
import { deepMerge, merge, rowsOf } from '@/store/merge'
import { slice } from '@/store/slice'
import { newsCases, type NewsTimeline } from './news'
import {
  idle,
  mergeById,
  pageAsked,
  pageEnded,
  replaceWith,
  type LoadFlags,
  type PageFlags,
  type PageRequest,
  type Progress,
} from './paging'
import { recommendCases, type Recommend } from './recommend'

export interface FeedRequest extends PageRequest {
  /** The cursor that came with the last page; empty for the first. */
  readonly requestParameter?: string
  readonly isLoadMore?: boolean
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

interface FeedFlags extends PageFlags {
  readonly isFetching?: boolean
  readonly isFetched?: boolean
  /** The last answer was a failure. */
  readonly isError?: boolean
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

export interface HomeState extends Subjects {
  /** The home tab. */
  readonly homeA: HomeHead & Feed & FeedFlags
  /** The following feed, and the advisers that it recommends at a person's first visit. */
  readonly space?: Space & PageFlags & Progress
  readonly firstRecommend?: readonly FeedAdviser[]
  readonly news: NewsTimeline
  readonly recommend?: Recommend
  readonly refreshing?: boolean
}

export type HomeData = Partial<Pick<HomeState, 'homeA' | 'subjects' | 'refreshing'>>

const initial: HomeState = { news: {}, homeA: {} }

const fetched = { ...idle, isFetched: true }

const withoutFollowing = ({ space, firstRecommend, ...shared }: HomeState): HomeState => shared

export const home = slice(initial, (on) => [
  on(Actions.home.fetchHomeList, (state, request) =>
    deepMerge(state, { homeA: { ...pageAsked(request), isFetching: true } }),
  ),
  // A refresh or a first load replaces, a further page is merged by id; the server tells whether there is more.
  on(Actions.home.setHomeList, {
    next: (state, { homeA: { homeList, refresh, showLoading, ...page } }) => {
      const items = refresh || showLoading ? replaceWith(homeList) : mergeById(state.homeA.homeList, homeList, 'id')
      return deepMerge(state, { homeA: { ...page, ...fetched, isError: false, homeList: items } })
    },
    throw: (state) => deepMerge(state, { homeA: { ...fetched, isError: true } }),
  }),
  on(Actions.home.setHomeData, deepMerge),
  on(Actions.home.fetchHomeV2, (state, { refreshing }) => merge(state, { refreshing })),

  on(Actions.home.fetchSpace, (state, request) =>
    deepMerge(state, { space: { ...pageAsked(request), isError: false } }),
  ),
  // A refresh of either kind replaces, any other page is merged by id; the server tells whether there is more.
  on(Actions.home.setSpace, {
    next: (state, { data, page, refresh, softRefresh }) => {
      const held = refresh || softRefresh ? undefined : state.space
      const moments = mergeById(held?.moments, data.moments, 'momentId')
      return merge(state, { space: { ...held, ...data, ...pageEnded, moments, lastPageNo: page } })
    },
    throw: (state) => deepMerge(state, { space: { ...pageEnded, isError: true } }),
  }),
  on(Actions.home.setFirstRecommend, (state, advisers) => merge(state, { firstRecommend: rowsOf(advisers) })),
  on(Actions.user.clear, withoutFollowing),
  // A guest has a feed too.
  on(Actions.user.signIn, withoutFollowing),

  ...newsCases(on),
  ...recommendCases(on),
])
