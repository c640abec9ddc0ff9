/*
 * Ties endpoints for the user's own lists, and a captcha check, to the shapes of their answers.
 * These are compile-time types that check nothing at run time, and the lists are optional, so
 * callers must allow for a missing one.
 */
import type { CouponState } from '@/slices/coupons'
import type { Question } from './question'

export interface Followed {
  readonly uid: string
  /** "MASTER" or "LCS" for an adviser; anything else is an institution. */
  readonly type: string
  readonly name: string
  readonly avatar?: string
  readonly description?: string
}

export interface FollowPage {
  readonly masters?: readonly Followed[]
  readonly hasNext?: boolean
}

export interface Coupon {
  readonly couponSerialNo: string
  readonly couponType: 'ASK' | 'COUPON_ASK' | 'LISTEN'
  readonly couponTypeName: string
  /**
   * `UsableCoupon` in pay.ts omits this member, so code that takes both shapes can't read it.
   */
  readonly state: CouponState
  /** In seconds. */
  readonly expireTime: number
  readonly isWillExpire?: boolean
}

export interface CouponPage {
  readonly userCouponList?: readonly Coupon[]
  readonly total?: number
}

export interface MyAnswers {
  'quota/get_my_eavesdrop': { getFrontList?: readonly Question[]; total?: number }
  'cdkey/show_captcha': { isShow: boolean }
  'follow/my_follow': FollowPage
  'coupon/get_user_coupon': CouponPage
}
