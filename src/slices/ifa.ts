import type { MyShares, Poster, PosterType, Share, SharedArticle, ShareTotals } from '@/api/answers/ifa'
import { Actions } from '@/store/actions'
import { deepMerge, merge } from '@/store/merge'
import { slice } from '@/store/slice'
import {
  append,
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  isNotShortPage,
  replaceWith,
  type PageRequest,
  type Paging,
  type RequestFlags,
} from './paging'

export interface SharesRequest {
  readonly pageNo?: number
  readonly refresh?: boolean
  /** A first load, under the loading overlay. */
  readonly reload?: boolean
}

export interface SharesPage extends Omit<SharesRequest, 'pageNo'> {
  readonly data: MyShares
  readonly currentPage: number
}

interface Page extends PageRequest {
  readonly total?: number
  readonly hasMore: boolean
}

export interface ArticlesPage extends Page {
  readonly articles?: readonly SharedArticle[]
}

export interface PostersRequest extends PageRequest {
  readonly posterType: PosterType
}

export interface PostersPage extends Page, PostersRequest {
  readonly list?: readonly Poster[]
}

/** Each member is absent until a request or a response has set it. */
type List<Held extends Page> = Partial<Held> & Paging

interface IfaState extends ShareTotals, RequestFlags {
  /** The slice's own flags and page number are those of this list. */
  readonly shares: readonly Share[]
  readonly currentPage: number
  readonly hasNext: boolean
  /** The articles that the adviser has forwarded. */
  readonly articleObj: List<ArticlesPage>
  /** A list for each type, and the type of the last response. */
  readonly posterObj: { readonly [Type in PosterType]?: List<PostersPage> } & { readonly posterType?: PosterType }
  /** What visitors have done since the adviser last looked. */
  readonly num?: number
}

const initial: IfaState = {
  visitorTotal: 0,
  viewTotal: 0,
  forwardTotal: 0,
  shares: [],
  currentPage: 0,
  hasNext: false,
  articleObj: {},
  posterObj: {},
}

export const ifa = slice(initial, (on) => [
  on(Actions.ifa.fetchMyShare, (state, request) => merge(state, fetchStarted(request))),
  on(Actions.ifa.setMyShare, {
    next: (state, { data, currentPage, refresh, reload }) => {
      const isReload = refresh || reload
      const shares = isReload ? replaceWith(data.shares) : append(state.shares, data.shares)
      const hasNext = isNotShortPage(data.shares)
      // A first page without the count of leads means that there are none. Further pages need not repeat it.
      const clueNum = currentPage === 1 ? 0 : state.clueNum
      return merge(state, { currentPage, ...fetchSucceeded, clueNum, ...data, shares, hasNext })
    },
    throw: (state) => merge(state, fetchFailed),
  }),

  on(Actions.ifa.fetchShareArticles, (state, request) => deepMerge(state, { articleObj: fetchStarted(request) })),
  on(Actions.ifa.setShareArticles, {
    next: (state, page) => {
      const isReload = page.refresh || page.showLoading
      const articles = isReload ? replaceWith(page.articles) : append(state.articleObj.articles, page.articles)
      return merge(state, { articleObj: { ...page, ...fetchSucceeded, articles } })
    },
    throw: (state) => deepMerge(state, { articleObj: fetchFailed }),
  }),

  on(Actions.ifa.fetchPosterList, (state, request) =>
    deepMerge(state, { posterObj: { [request.posterType]: fetchStarted(request) } }),
  ),
  on(Actions.ifa.setPosterList, {
    next: (state, page) => {
      const { posterType } = page
      const isReload = page.refresh || page.showLoading
      const list = isReload ? replaceWith(page.list) : append(state.posterObj[posterType]?.list, page.list)
      const posters = { ...page, ...fetchSucceeded, list }
      return deepMerge(state, { posterObj: { posterType, [posterType]: posters } })
    },
    throw: (state, { posterType }) => deepMerge(state, { posterObj: { posterType, [posterType]: fetchFailed } }),
  }),

  on(Actions.ifa.setNewNum, {
    next: (state, { num = 0 }) => merge(state, { num }),
    throw: (state) => merge(state, { num: 0 }),
  }),
  // The posters are the same for everybody, and their gallery may be open when the session ends.
  on(Actions.user.clear, ({ posterObj }) => ({ ...initial, posterObj })),
])
