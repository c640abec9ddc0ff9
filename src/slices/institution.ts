import type { Article } from '@/api/answers/article'
import type { Id } from '@/api/answers/common'
import { Actions } from '@/store/actions'
import { deepMerge } from '@/store/merge'
import { slice, type ById } from '@/store/slice'
import {
  append,
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  isFullPage,
  replaceUnlessEmpty,
  type PageRequest,
  type Paging,
} from './paging'

export interface ArticlesRequest extends PageRequest {
  /** A section of an institution's page. */
  readonly instituteModuleId: Id
}

export interface ArticlesPage extends ArticlesRequest {
  readonly articleList?: readonly Article[]
}

interface Section extends Paging, Pick<ArticlesPage, 'articleList' | 'pageSize'> {}

/** By the section's id. */
type Sections = ById<Section>

const withSection = (state: Sections, id: Id, section: Section) => deepMerge(state, { [id]: section })

/** Pages are appended, and there is more after a full one. A refresh or a first load that brings any replaces them. */
export const instArticleList = slice<Sections>({}, (on) => [
  on(Actions.instArticleList.fetchList, (state, request) =>
    withSection(state, request.instituteModuleId, fetchStarted(request)),
  ),
  on(Actions.instArticleList.setList, {
    next: (state, { instituteModuleId, articleList: page, pageNo, pageSize, refresh, showLoading }) => {
      const stored = state[instituteModuleId]?.articleList
      const isReload = refresh || showLoading
      const articleList = isReload ? replaceUnlessEmpty(stored, page) : append(stored, page)
      const hasMore = isFullPage(page, pageSize)
      return withSection(state, instituteModuleId, { ...fetchSucceeded, articleList, hasMore, pageNo, pageSize })
    },
    throw: (state, { instituteModuleId }) => withSection(state, instituteModuleId, fetchFailed),
  }),
])

/** Holds nothing: an institution's record is in `masterObj`. */
export const instituteDetail = slice({ refreshing: false }, () => [])
