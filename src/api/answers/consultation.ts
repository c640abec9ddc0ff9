import type { AdviserSummary } from './adviser'

/** A paid consultation by phone that an adviser offers. */
export interface Consultation extends Omit<AdviserSummary, 'bestFields'> {
  readonly consultId: number
  readonly title?: string
  readonly priceE2?: number
  /** The time that the price buys. */
  readonly serveTimeDesc?: string
  /** How many have booked it. */
  readonly peopleNum?: number
}

/** Someone who asked, booked or evaluated. */
export interface Buyer {
  readonly uid?: string
  readonly name?: string
  readonly pic?: string
  readonly isMaster?: boolean
  /** Has filled in the investment profile. */
  readonly isProfile?: boolean
}

export interface Evaluation {
  readonly commentId: number
  /** 1 to 5. */
  readonly star: number
  readonly starDesc?: string
  readonly content?: string
  readonly tags?: readonly string[]
  readonly createTime?: number
  readonly userDetail?: Buyer
  /** The adviser's replies. */
  readonly repeatList?: readonly { readonly name: string; readonly content: string }[]
}

/** An evaluation as the list of all evaluations returns it. */
export interface EvaluationRow extends Pick<Evaluation, 'commentId' | 'content' | 'createTime'> {
  readonly score?: number
  readonly uid?: string
  readonly userName?: string
  readonly headPic?: string
  readonly isMaster?: boolean
}

interface Reputation {
  /** A percentage, or "新入驻" for a newcomer. */
  readonly goodPercent?: string
  readonly peopleNum?: number
  readonly tags?: readonly string[]
}

export interface EvaluationPage extends Reputation {
  readonly getCommentList?: readonly EvaluationRow[]
  readonly total?: number
}

export interface ConsultationDetail extends Consultation, Reputation {
  /** HTML. */
  readonly content?: string
  /** The description of a share. */
  readonly intro?: string
  /** The range in which the adviser may set the price. */
  readonly minPriceE2?: number
  readonly maxPriceE2?: number
  readonly hasComment?: boolean
  readonly commentList?: readonly Evaluation[]
  readonly masterDetail?: AdviserSummary
}

/** What an evaluation with that many stars may say. */
export interface TagGroup {
  readonly star: number
  readonly starDesc: string
  /** Joined by commas. */
  readonly tags: string
}

export interface ConsultationAnswers {
  'consult/get_comment_list': EvaluationPage
  'consult/get_comment_tags': { tag?: readonly TagGroup[] }
}
