import type { Course } from './course'
import type { Question } from './question'

export type PrizeType = 'EMPTY' | 'GIFT' | 'BONUS' | 'ASK_COUPON' | 'LISTEN_COUPON'

export interface Prize {
  readonly prizeId: number
  readonly prizeName: string
  readonly prizeIcon: string
  readonly prizeType: PrizeType
  /** Its place in the ring, from 1 to 8. */
  readonly sort: number
}

export interface Lottery {
  readonly prizes?: readonly Prize[]
  /** The latest winners. */
  readonly lastRecords?: readonly {
    readonly showName: string
    readonly prizeName: string
    readonly winningTime: string
  }[]
  /** The draws left today. */
  readonly availableNumber?: number
}

export interface Winning extends Pick<Prize, 'prizeName' | 'prizeType'> {
  readonly winningDate: string
}

/** A course or a lesson on offer. The offer's own texts and picture stand over the course's. */
export interface Offer extends Course {
  readonly lessonId?: number
  readonly operationalTitle?: string
  readonly operationalSubtitle?: string
  readonly benefitsPic?: string
}

export interface FreeContent {
  readonly courses?: readonly Offer[]
  /** What all of it would cost, in hundredths of a yuan. */
  readonly savingsE2?: number
}

export interface WelfareAnswers {
  'act/lucky_draw_page': Lottery
  'act/user_winning_records': { userRecords?: readonly Winning[] }
  'recommend/time_limit_free': FreeContent & { quotas?: readonly Question[] }
  'recommend/time_limit_discount': { courses?: readonly Offer[] }
}
