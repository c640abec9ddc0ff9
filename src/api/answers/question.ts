import type { AdviserSummary } from './adviser'
import type { Consultation } from './consultation'

/** A field of knowledge. */
export interface Category {
  readonly categoryId: number
  readonly categoryName: string
}

/** A question that an adviser answered by voice for a fee. Others pay to listen. */
export interface Question extends Omit<AdviserSummary, 'bestFields'> {
  readonly quotaId: number
  readonly title?: string
  /** The recording's address, and its length in seconds. */
  readonly radio?: string
  readonly radioTime?: number
  readonly answerTime?: number
  readonly canEavesdrop?: boolean
  readonly isFree?: boolean
  /** The label of the listen button. */
  readonly eavesdropDesc?: string
  readonly eavesdropNum?: number
  readonly isLike?: boolean
  readonly praiseNum?: number
  readonly commentCount?: number
}

export interface QuestionDetail extends Question {
  /** Whether the user follows the adviser. */
  readonly follow?: boolean
  readonly hotList?: readonly Question[]
}

/** What the asker is shown once a quick question is paid. */
export interface QuestionResult {
  readonly masterDetail?: AdviserSummary
  readonly isFollow?: boolean
  readonly consultList?: readonly Consultation[]
  readonly quotaList?: readonly Question[]
}

export interface QuestionAnswers {
  'quota/get_front_list': { getFrontList?: readonly Question[] }
  'quota/get_front_detail': { getFrontDetail?: QuestionDetail }
  'quota/fast_quota_result_page': QuestionResult
  'tag/get_fast_quota_category': { categoryList?: readonly Category[] }
  'tag/get_fast_quota_category_master_id': { masterId?: string }
}
