import type { Article } from './article'

interface BannerModule {
  readonly moduleType: 'BANNER_TYPE'
  readonly picUrl: string
  /** The address of the page that it opens, and that page's title. */
  readonly routeKey: string
  readonly moduleName: string
}

interface ArticleModule {
  readonly moduleType: 'ARTICLE_TYPE'
  readonly moduleId: number
  readonly moduleName: string
  /** The first few of the section's articles. */
  readonly list?: { readonly list?: readonly Article[]; readonly total?: number }
}

export type InstitutionModule = BannerModule | ArticleModule

export interface Institution {
  readonly name?: string
  readonly intro?: string
  readonly logo?: string
  /** The banner. */
  readonly picture?: string
  readonly detail?: readonly InstitutionModule[]
  readonly isFollow?: boolean
  readonly fansCount?: number
}

export interface InstitutionAnswers {
  'institute/detail': Institution
  'article/institute_list': { list?: readonly Article[] }
}
