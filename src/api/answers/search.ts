// In the texts of a hit or a suggestion, each match is wrapped in "|||".
import type { ArticleType } from './article'

/** An adviser or an institution. */
export interface MasterHit {
  readonly uid: string
  /**
   * These prefixed values differ from the bare "MASTER" and "LCS" of `Followed.type`, so the two
   * can't be compared directly.
   */
  readonly userType: 'UserTypeMaster' | 'UserTypeInstitute'
  readonly masterType?: 'MASTER' | 'MASTER_TYPE_DEFAULT' | 'LCS'
  readonly avatar?: string
  readonly username?: string
  readonly briefIntro?: string
  readonly bestFields?: string
}

export interface ArticleHit {
  readonly articleId: number
  readonly articleType?: ArticleType
  /**
   * With a match on "fund", "A fund guide" arrives as "A |||fund||| guide"; splitting at "|||"
   * gives "A ", "fund", " guide", with the match at index 1.
   */
  readonly title?: string
  readonly masterName?: string
  readonly instituteName?: string
}

export interface NewsHit {
  readonly newsId: number
  readonly content?: string
  /**
   * A number, whereas `NewsFlash.time` is a decimal text: convert before comparing them.
   */
  readonly newsTime?: number
}

export interface Hits<Hit> {
  readonly total: number
  readonly data?: readonly Hit[]
}

/** The first few hits of each kind. */
export interface SearchOverview {
  readonly total: number
  readonly masterResult?: Hits<MasterHit>
  readonly articleResult?: Hits<ArticleHit>
  readonly newsResult?: Hits<NewsHit>
  readonly quotaResult?: Hits<object>
}

/**
 * `search/all` returns its groups directly, while the searches of one kind wrap theirs in
 * `result`. Both `result` and its `data` can be missing, so check each level.
 */
export interface SearchAnswers {
  'search/suggestions': { suggestions?: readonly string[] }
  'search/hot_keywords': { hotKeywords?: readonly string[] }
  'search/all': SearchOverview
  'search/master': { result?: Hits<MasterHit> }
  'search/article': { result?: Hits<ArticleHit> }
  'search/news': { result?: Hits<NewsHit> }
  'search/quota': { result?: Hits<object> }
  'search/course': { result?: Hits<object> }
  'search/consult': { result?: Hits<object> }
  'search/topic': { result?: Hits<object> }
}
