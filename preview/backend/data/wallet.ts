// The balances follow from the records: to pay, recharge or withdraw is to put a record in front.
import type { Coupon } from '@/api/answers/my'
import type { BonusRecord, CoinRecord } from '@/api/answers/wallet'
import type { CouponState, CouponType } from '@/slices/coupons'
import { personalMemory } from '../memory'
import { daysAgo, pick, times } from '../samples'
import { courseOf, ownCourses } from './courses'
import type { Person } from './people'
import { EAVESDROP_PRICE_E2, listened, questionOf } from './questions'

const sum = (amounts: readonly number[]) => amounts.reduce((total, amount) => total + amount, 0)

const newestFirst = (a: { createTime: number }, b: { createTime: number }) => b.createTime - a.createTime

/** A person has paid for the courses and answers that they start with, and has about 200 coins left. */
export const coinRecords = personalMemory((uid): CoinRecord[] => {
  const spent = [
    ...[...ownCourses({ uid })]
      .flatMap((courseId) => courseOf(courseId)?.card ?? [])
      .map(({ title, priceE2 = 0 }) => ({ title, serviceTypeName: '讲堂', coinAmtE2: -priceE2 })),
    ...[...listened({ uid })]
      .map(questionOf)
      .map(({ title }) => ({ title, serviceTypeName: '偷听', coinAmtE2: -EAVESDROP_PRICE_E2 })),
  ]
    .filter(({ coinAmtE2 }) => coinAmtE2 < 0)
    .map((record, index) => ({ ...record, recordTypeDesc: '消费', createTime: daysAgo(1.2 + ((index * 7) % 40)) }))
  const gained = times(12, (index) => ({
    coinAmtE2: pick([6800, 600, 29800, 12800], index),
    recordTypeDesc: index % 4 === 1 ? '活动赠送' : '充值',
    createTime: daysAgo(2.4 + index * 5),
  }))
  return [...spent, ...gained]
    .sort(newestFirst)
    .map((record, index) => ({ ...record, coinSerialNo: `C${uid}${100 + index}` }))
})

export const coinsOf = (person: Person) => sum(coinRecords(person).map(({ coinAmtE2 }) => coinAmtE2))

const earnings = [
  ['家庭资产配置十二讲', '课程分享', 1980],
  ['每日抽奖', '活动', 88],
  ['邀请好友注册', '活动', 500],
  ['基金投资从入门到进阶', '课程分享', 2580],
  ['定投止盈的三种方法', '课程分享', 398],
] as const

const REFUSED = '提现失败'

export const bonusRecords = personalMemory((uid): BonusRecord[] =>
  [
    ...times(24, (index) => {
      const [title, serviceTypeName, amtE2] = pick(earnings, index)
      return { title, serviceTypeName, amtE2, createTime: daysAgo(0.3 + index * 3) }
    }),
    ...['审核中', '已到账', REFUSED, '已到账'].map((stateDesc, index) => ({
      title: '提现到微信',
      amtE2: pick([-5000, -3000], index),
      stateDesc,
      createTime: daysAgo(1 + index * 12),
    })),
  ]
    .sort(newestFirst)
    .map((record, index) => ({ ...record, bonusSerialNo: `B${uid}${100 + index}` })),
)

/** What can be withdrawn, and all that was ever received. */
export function bonusOf(person: Person) {
  const amounts = bonusRecords(person).flatMap(({ amtE2, stateDesc }) => (stateDesc === REFUSED ? [] : amtE2))
  return { amtE2: sum(amounts), totalAmtE2: sum(amounts.filter((amount) => amount > 0)) }
}

/** Five that are valid, and a dozen that have expired. */
export const coupons = personalMemory((uid) =>
  times(17, (index): Coupon => {
    const daysLeft = index < 5 ? 2 + index * 7 : 20 - index * 6
    const isAsk = index % 2 === 1
    return {
      couponSerialNo: `Q${uid}${100 + index}`,
      couponType: isAsk ? 'ASK' : 'LISTEN',
      couponTypeName: isAsk ? '提问券' : '偷听券',
      state: daysLeft > 0 ? 'VALID' : 'EXPIRE',
      expireTime: daysAgo(-daysLeft),
      isWillExpire: daysLeft > 0 && daysLeft <= 3,
    }
  }),
)

export interface CouponFilter {
  couponType?: CouponType
  state?: CouponState
}

export const couponsOf = (person: Person, { couponType = 'ALL', state = 'ALL' }: CouponFilter) =>
  coupons(person).filter(
    (coupon) => ['ALL', coupon.couponType].includes(couponType) && ['ALL', coupon.state].includes(state),
  )
