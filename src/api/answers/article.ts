import type { Id } from './common'

/** Published by an adviser, still a draft, published by an institution, or imported from WeChat. */
export type ArticleType = 'MASTER' | 'MASTER_DRAFT' | 'INSTITUTE' | 'LCS_IMPORT'

export interface ArticleCategory {
  readonly categoryId: number
  readonly categoryName: string
  readonly categoryType: 'WEALTH_PLAN' | 'WEALTH_INVEST' | 'MARKET_INSIGHT'
}

export interface ArticleAuthor {
  readonly uid: string
  readonly nickname?: string
  readonly avatar?: string
  readonly isFollow?: boolean
}

/** An article as the lists have it. Its times are texts when it has just been written on this phone. */
export interface Article {
  readonly articleId: number
  readonly articleType?: ArticleType
  readonly title: string
  /** The summary, which may hold markup. */
  readonly brief?: string
  /** The body, in HTML. Among the lists, only an adviser's own articles include it. */
  readonly content?: string
  readonly cover?: string
  /** Overrides `cover` in a list row. */
  readonly selectionCover?: string
  /** Above 0 when the editors have selected it. */
  readonly selection?: number | string
  readonly category?: readonly ArticleCategory[]
  readonly authorInfo?: ArticleAuthor
  readonly createTime?: number | string
  readonly releaseTime?: number | string
  readonly updateTime?: number | string
  readonly pageView?: number
  readonly shareNum?: number
  readonly commentCount?: number
  readonly likeCount?: number
  readonly isLike?: boolean
}

/** An article as the detail endpoint returns it. */
export interface FullArticle extends Article {
  readonly shareImageUrl?: string
  /** Where an imported or reposted article comes from. */
  readonly source?: string
  readonly sourceAuthorName?: string
  /** The signed-in person's opinion; empty without one. */
  readonly userOpinion?: string
  /** Opinions that the editors suggest. */
  readonly opinionList?: readonly string[]
}

export interface ArticlePage {
  readonly list?: readonly Article[]
  readonly total?: number
  readonly hasNext?: boolean
  readonly pageNo?: number
  /** The cursor of the next page. */
  readonly requestParameter?: string
}

export interface ArticleExtras {
  readonly praiseInfo?: { readonly praiseCount: number }
  /** The products that are linked to the article. */
  readonly productList?: readonly { readonly productId: Id }[]
}

export interface Scene {
  readonly sceneId: Id
  readonly sceneName: string
  readonly sceneType: 'SCENE_TYPE_DEFAULT' | 'INVEST_INCREMENT' | 'LIFE_ACCUMULATION' | 'RISK_PREVENTION'
  readonly iconLink?: string
}

export interface BedtimeCategory {
  readonly categoryId: number
  readonly name: string
}

export interface BedtimeLesson {
  readonly bedtimeClassId: number
  readonly title: string
  readonly categoryName?: string
}

export interface BedtimePage {
  readonly list?: readonly BedtimeLesson[]
  readonly total?: number
  /** The recommended lesson. */
  readonly bedtimeClass?: BedtimeLesson
}

export interface ArticleAnswers {
  'article/info': ArticleExtras & { article?: FullArticle }
  'article/article_import': { articleId?: Id; isDeleteRichMedia?: boolean }
  'article/praise_info': NonNullable<ArticleExtras['praiseInfo']>
  'article/list': ArticlePage
  'article/selection_list': ArticlePage
  'article/master_list': ArticlePage
  'article/master_add': { articleId?: number }
  'article/bedtime_class_category_list': { categoryList?: readonly BedtimeCategory[] }
  'article/bedtime_class_list': BedtimePage
  'tag/category_list': { categoryList?: readonly ArticleCategory[] }
  'tag/get_custom_scene_list': { sceneList?: readonly Scene[] }
}
