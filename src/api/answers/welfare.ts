import type { Course } from './course'
import type { Question } from './question'

export type PrizeType = 'EMPTY' | 'GIFT' | 'BONUS' | 'ASK_COUPON' | 'LISTEN_COUPON'

export interface Prize {
  readonly prizeId: number
  readonly prizeName: string
  readonly prizeIcon: string
  readonly prizeType: PrizeType
  /** Its position on the prize board, from 1 to 8. */
  readonly sort: number
}

/** Somebody who has won lately. */
export interface Winner {
  readonly showName: string
  readonly prizeName: string
  readonly winningTime: string
}

export interface Lottery {
  readonly prizes?: readonly Prize[]
  readonly lastRecords?: readonly Winner[]
  /** The draws left today. */
  readonly availableNumber?: number
}

export interface Winning extends Pick<Prize, 'prizeName' | 'prizeType'> {
  readonly winningDate: string
}

/** A course or a lesson on offer. The offer's own texts and picture override the course's. */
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

/** Somebody who has registered through the user's link. */
export interface Invitee {
  readonly inviteeUid: number | string
  readonly avatar?: string
  readonly nickname?: string
  readonly mobile?: string
  /** When they registered. */
  readonly inviteeTime?: number
  readonly isBoughtCourse?: boolean
}

/** A prize for inviting friends. */
export interface RechargeCard {
  readonly name?: string
  readonly cardSecret: string
}

/** An adviser's year. */
export interface AnnualFigures {
  readonly regTime?: number | string
  readonly certifiedTime?: number | string
  /** How often the adviser has shared something. */
  readonly talShareCnt?: number
  readonly addProducts?: number
  readonly loginDays?: number
  /** How often those shares were viewed. */
  readonly talViewCnt?: number
}

export interface WelfareAnswers {
  'user/invitee_records': { inviteeList?: readonly Invitee[] }
  'user/invite_rule': { RuleList?: readonly string[] }
  'act/prize_list_for_lcs_auth': { list?: readonly RechargeCard[] }
  'act/annual_report': { annualReport?: AnnualFigures }
  'act/lucky_draw': Pick<Prize, 'prizeId'>
  'act/lucky_draw_page': Lottery
  'act/user_winning_records': { userRecords?: readonly Winning[] }
  'recommend/time_limit_free': FreeContent & { quotas?: readonly Question[] }
  'recommend/time_limit_discount': { courses?: readonly Offer[] }
}
