import type { Article } from '@/api/answers/article'
import type { Id } from '@/api/answers/common'
import { Actions } from '@/store/actions'
import { merge } from '@/store/merge'
import { entry, mergeEntries, slice, type Keyed } from '@/store/slice'
import { append, arrived, fetching, isFullPage, replaceUnlessEmpty, type PageRequest } from './paging'

export interface ArticlesRequest extends PageRequest {
  /** A section of an institution's page. */
  readonly instituteModuleId: Id
}

export interface ArticlesPage extends ArticlesRequest {
  readonly articleList?: readonly Article[]
}

interface Section extends Partial<Pick<ArticlesPage, 'articleList' | 'pageNo' | 'pageSize'>> {
  readonly isFetching: boolean
  readonly isError: boolean
  readonly hasMore?: boolean
}

const initial: Keyed<{ readonly refreshing: boolean }, Section> = { refreshing: false }

const changed = (state: typeof initial, id: Id, section: Partial<Section>, refreshing: boolean) =>
  merge(mergeEntries(state, { [id]: section }), { refreshing })

/** Pages are appended, and there is more after a full one. A refresh or a first load that brings any replaces them. */
export const instArticleList = slice(initial, (on) => [
  on(Actions.instArticleList.fetchList, (state, { instituteModuleId, refresh = false }) =>
    changed(state, instituteModuleId, fetching, refresh),
  ),
  on(Actions.instArticleList.setList, {
    next: (state, { instituteModuleId, articleList, pageNo, pageSize, refresh, showLoading }) => {
      const held = entry(state, instituteModuleId)?.articleList
      const section: Section = {
        articleList: refresh || showLoading ? replaceUnlessEmpty(held, articleList) : append(held, articleList),
        hasMore: isFullPage(articleList, pageSize),
        pageNo,
        pageSize,
        ...arrived,
      }
      return changed(state, instituteModuleId, section, false)
    },
    // After a cancel, the pull's indicator belongs to the newer request.
    throw: (state, { instituteModuleId, cancelled = false }) =>
      changed(state, instituteModuleId, { isFetching: false }, cancelled && state.refreshing),
  }),
])

/** Holds nothing: an institution's record is in `masterObj`. */
export const instituteDetail = slice({ refreshing: false }, () => [])
