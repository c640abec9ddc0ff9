// The balances follow from the records: a payment, recharge or withdrawal adds a record at the front.
import type { Coupon } from '@/api/answers/my'
import type { BonusRecord, CoinRecord } from '@/api/answers/wallet'
import type { CouponState, CouponType } from '@/slices/coupons'
import { found } from '../endpoint'
import { personalMemory } from '../memory'
import { daysAgo, now, pick, times } from '../samples'
import { courseOf, ownCourses } from './courses'
import { personOf, type Person } from './people'
import { EAVESDROP_PRICE_E2, listened, questionOf } from './questions'

/**
 * The serial number and time are left out because they are set only when a record enters a list.
 */
type NewCoinRecord = Omit<CoinRecord, 'coinSerialNo' | 'createTime'>
type NewBonusRecord = Omit<BonusRecord, 'bonusSerialNo' | 'createTime'>

/**
 * The keys are the service types that a `Trade` accepts; 5 isn't among them.
 */
const serviceNames = { 1: '提问', 2: '偷听', 3: '语音咨询', 4: '文章打赏', 6: '讲堂' }

/** Something that was sold. */
interface Trade {
  serviceType: keyof typeof serviceNames
  title: string
  priceE2: number
  orderId: string
}

/**
 * An empty list gives 0, so somebody without records has a balance of 0.
 */
const sum = (amounts: readonly number[]) => amounts.reduce((total, amount) => total + amount, 0)

const newestFirst = (a: { createTime: number }, b: { createTime: number }) => b.createTime - a.createTime

/**
 * Takes a positive price and stores it as a negative amount, so that `coinsOf` can simply add up
 * all records. A course for 1980 is stored as -1980.
 */
const spending = ({ serviceType, title, priceE2, orderId }: Trade): NewCoinRecord => ({
  recordType: 'CONSUME',
  recordTypeDesc: '消费',
  coinAmtE2: -priceE2,
  title,
  serviceName: title,
  serviceTypeName: serviceNames[serviceType],
  orderType: serviceType,
  orderTypeDesc: serviceNames[serviceType],
  orderSerialNo: orderId,
  masterName: '周明远',
})

const recharge = (coinAmtE2: number): NewCoinRecord => ({
  recordType: 'RECHARGE',
  recordTypeDesc: '充值',
  paymentDesc: '微信支付',
  coinAmtE2,
})

const gift = (coinAmtE2: number): NewCoinRecord => ({ recordType: 'GIFT', recordTypeDesc: '活动赠送', coinAmtE2 })

/** A sample person has paid for the courses and answers that they start with, and has about 200 coins left. */
function sampleCoinRecords(uid: string): CoinRecord[] {
  // A course without a card is skipped, and a card without a price counts as free.
  const bought: Omit<Trade, 'orderId'>[] = [
    ...[...ownCourses({ uid })]
      .flatMap((courseId) => courseOf(courseId)?.card ?? [])
      .map(({ title = '', priceE2 = 0 }) => ({ serviceType: 6 as const, title, priceE2 })),
    ...[...listened({ uid })]
      .map(questionOf)
      .map(({ title }) => ({ serviceType: 2 as const, title, priceE2: EAVESDROP_PRICE_E2 })),
    { serviceType: 4, title: '定投止盈的三种方法', priceE2: 200 },
  ]
  // Free items are dropped before numbering, so the order ids run on from P8290001 without gaps.
  // Multiplying by 7 and wrapping at 40 spreads the purchases: indexes 0, 1 and 6 fall 1.2, 8.2
  // and 3.2 days back. The first forty all get different days.
  const spent = bought
    .filter(({ priceE2 }) => priceE2 > 0)
    .map((trade, index) => ({
      ...spending({ ...trade, orderId: `P${8_290_001 + index}` }),
      createTime: daysAgo(1.2 + ((index * 7) % 40)),
    }))
  // Indexes 1, 5 and 9 are gifts, the other nine are recharges. They lie five days apart, from 2.4
  // to 57.4 days back.
  const gained = times(12, (index) => ({
    ...(index % 4 === 1 ? gift : recharge)(pick([6800, 600, 29800, 12800], index)),
    createTime: daysAgo(2.4 + index * 5),
  }))
  // Serial numbers are given after sorting, so the newest sample record has 100.
  return [...spent, ...gained]
    .sort(newestFirst)
    .map((record, index) => ({ ...record, coinSerialNo: `C${uid}${100 + index}` }))
}

export const coinRecords = personalMemory(sampleCoinRecords, () => [])

export const coinsOf = (person: Person) => sum(coinRecords(person).map(({ coinAmtE2 }) => coinAmtE2))

function addCoinRecord(person: Person, record: NewCoinRecord) {
  const records = coinRecords(person)
  // The list is changed in place. Sixteen records use the numbers 100 to 115, so the next gets
  // 116; this holds as long as records are added and never removed.
  records.unshift({ ...record, coinSerialNo: `C${person.uid}${100 + records.length}`, createTime: now() })
}

/**
 * The balance isn't checked here, so a caller must compare the price with `coinsOf` first or the
 * balance can fall below zero.
 */
export const addSpending = (person: Person, trade: Trade) => addCoinRecord(person, spending(trade))
/**
 * Takes the amount as a positive number, which gives the coins back.
 */
export const addRefund = (person: Person, title: string, coinAmtE2: number) =>
  addCoinRecord(person, { recordType: 'REFUND', recordTypeDesc: '退款', title, coinAmtE2 })
export const addRecharge = (person: Person, coinAmtE2: number) => addCoinRecord(person, recharge(coinAmtE2))

/** An adviser's share of a sale: the price less the fees, and less the asker's share of a listening. */
function earning({ serviceType, title, priceE2, orderId }: Trade): NewBonusRecord {
  // Rounded up, so any price above zero bears a fee of at least 1. For a listening at 100 the fee
  // is 1, the platform takes 10 and the asker 40, which leaves 49.
  const channelFeeAmtE2 = Math.ceil(priceE2 * 0.006)
  const platformDivisionAmtE2 = Math.round(priceE2 * 0.1)
  const userDivisionAmtE2 = serviceType === 2 ? Math.round(priceE2 * 0.4) : 0
  // `amtE2` is what remains after the rounded shares, so the four parts add up to `payAmtE2`
  // exactly. A course at 1980 gives 1980 - 12 - 198 = 1770.
  return {
    type: 'MASTER_DIVISION',
    serviceType,
    serviceTypeName: serviceNames[serviceType],
    title,
    orderSerialNo: orderId,
    userName: '苏雨桐',
    amtE2: priceE2 - channelFeeAmtE2 - platformDivisionAmtE2 - userDivisionAmtE2,
    payAmtE2: priceE2,
    channelFeeAmtE2,
    platformDivisionAmtE2,
    userDivisionAmtE2,
  }
}

const prize = (title: string, amtE2: number): NewBonusRecord => ({
  type: 'ACTIVITY',
  typeDesc: '活动红包',
  serviceTypeName: '活动',
  title,
  amtE2,
})

const courseShare = (orderId: string) =>
  earning({ serviceType: 6, title: '家庭资产配置十二讲', priceE2: 1980, orderId })

/** Whoever sells no services has earned only by recommending courses and in campaigns. */
const sideEarningsOf = (orderId: string): NewBonusRecord[] => [
  courseShare(orderId),
  prize('每日抽奖', 88),
  prize('邀请好友注册', 500),
]

/**
 * These are alternatives to choose from: `sampleBonusRecords` builds the list anew for each order
 * id and takes one entry. The refund's negative amount lowers the balance but not the total
 * received.
 */
const expertEarningsOf = (orderId: string): NewBonusRecord[] => [
  courseShare(orderId),
  prize('每日抽奖', 88),
  earning({ serviceType: 2, title: '房贷利率 4.2%，有了余钱要不要提前还款？', priceE2: 100, orderId }),
  earning({ serviceType: 3, title: '家庭财务全面体检', priceE2: 9900, orderId }),
  earning({ serviceType: 4, title: '定投止盈的三种方法', priceE2: 600, orderId }),
  earning({ serviceType: 1, title: '已经有了百万医疗险，还有必要再买重疾险吗？', priceE2: 990, orderId }),
  prize('邀请好友注册', 500),
  { type: 'REFUND', serviceTypeName: '退款罚款', title: '保单整理与保障规划', orderSerialNo: orderId, amtE2: -1234 },
]

const withdrawalStates = { REVIEWING: '审核中', SUCCESS: '已到账', FAILED: '提现失败' }

/**
 * Expects a positive amount and stores it negated. Times are in seconds: a successful withdrawal
 * is granted 26 hours after its application, and in other states `grantTime` is 0.
 */
function withdrawal(person: Person, amtE2: number, state: keyof typeof withdrawalStates, applyTime: number) {
  return {
    type: 'WITHDRAW',
    title: '提现到微信',
    amtE2: -amtE2,
    state,
    stateDesc: withdrawalStates[state],
    failReason: state === 'FAILED' ? '收款微信号当天的收款已达上限。金额已退回红包账户，请改天重新申请。' : '',
    withdrawSerialNo: `W${person.uid}${applyTime}`,
    wechatAvatar: person.weChat?.avatar,
    wechatNickName: person.weChat?.nickname,
    applyTime,
    grantTime: state === 'SUCCESS' ? applyTime + 26 * 3600 : 0,
    createTime: applyTime,
  }
}

/** Only an expert has withdrawn money. Anybody else still has all that they have received. */
function sampleBonusRecords(uid: string): BonusRecord[] {
  const person = found(personOf(uid))
  const earningsOf = person.isMaster ? expertEarningsOf : sideEarningsOf
  // `as const` keeps the states as literal types, which `withdrawal` requires.
  const withdrawals = person.isMaster ? (['REVIEWING', 'SUCCESS', 'FAILED', 'SUCCESS'] as const) : (['FAILED'] as const)
  // Earnings lie three days apart, from 0.3 to 69.3 days back, and withdrawals twelve days apart
  // from day 1. Sorting merges the two series before the serial numbers are given.
  return [
    ...times(24, (index) => ({
      ...pick(earningsOf(`P${8_280_001 + index}`), index),
      createTime: daysAgo(0.3 + index * 3),
    })),
    ...withdrawals.map((state, index) => withdrawal(person, pick([5000, 3000], index), state, daysAgo(1 + index * 12))),
  ]
    .sort(newestFirst)
    .map((record, index) => ({ ...record, bonusSerialNo: `B${uid}${100 + index}` }))
}

export const bonusRecords = personalMemory(sampleBonusRecords, () => [])

function addBonusRecord(person: Person, record: NewBonusRecord) {
  const records = bonusRecords(person)
  // Numbered by length like the coin records, so entries mustn't be removed from this list either.
  // The time set here replaces a `createTime` that a withdrawal brings along.
  records.unshift({ ...record, bonusSerialNo: `B${person.uid}${100 + records.length}`, createTime: now() })
}

export const addEarning = (person: Person, trade: Trade) => addBonusRecord(person, earning(trade))
export const addCashPrize = (person: Person, amtE2: number) => addBonusRecord(person, prize('每日抽奖', amtE2))
/**
 * The amount leaves the balance at once, since `bonusOf` counts a withdrawal under review. As with
 * spending, the caller has to check that enough is there.
 */
export const addWithdrawal = (person: Person, amtE2: number) =>
  addBonusRecord(person, withdrawal(person, amtE2, 'REVIEWING', now()))

/** What can be withdrawn, and all that was ever received. */
export function bonusOf(person: Person) {
  // A failed withdrawal is left out, which returns its money without a second record. From 1770,
  // 500, -1234 and a failed -5000, 1036 can be withdrawn and 2270 was received.
  const amounts = bonusRecords(person).flatMap(({ amtE2, state }) => (state === 'FAILED' ? [] : amtE2))
  return { amtE2: sum(amounts), totalAmtE2: sum(amounts.filter((amount) => amount > 0)) }
}

/** Five that are valid, and a dozen that have expired. */
const sampleCoupons = (uid: string) =>
  times(17, (index): Coupon => {
    // The valid ones have 2, 9, 16, 23 and 30 days left; the others expired from 10 to 76 days
    // ago. Only the first falls within the three days of `isWillExpire`.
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
  })

const coupons = personalMemory(sampleCoupons, () => [])

/** It is valid for a week. */
export function addCoupon(person: Person, couponType: 'ASK' | 'LISTEN') {
  const owned = coupons(person)
  // After the 17 samples, numbered 100 to 116, the next is 117. `redeemCoupon` replaces a coupon
  // instead of removing it, so the length keeps giving unused numbers.
  owned.unshift({
    couponSerialNo: `Q${person.uid}${100 + owned.length}`,
    couponType,
    couponTypeName: couponType === 'ASK' ? '提问券' : '偷听券',
    state: 'VALID',
    expireTime: daysAgo(-7),
    isWillExpire: false,
  })
}

export interface CouponFilter {
  couponType?: CouponType
  state?: CouponState
}

/**
 * A filter that is missing or 'ALL' lets every coupon through; otherwise it must equal the
 * coupon's own value. The result holds the stored objects, which `redeemCoupon` needs.
 */
export const couponsOf = (person: Person, { couponType = 'ALL', state = 'ALL' }: CouponFilter) =>
  coupons(person).filter(
    (coupon) => ['ALL', coupon.couponType].includes(couponType) && ['ALL', coupon.state].includes(state),
  )

export function redeemCoupon(person: Person, coupon: Coupon) {
  const owned = coupons(person)
  // The coupon is found by identity, so it must come straight from `couponsOf`: a copy gives index
  // -1 and leaves the stored coupon valid. The used one is a new object in the same place, and the
  // object passed in is no longer part of the list.
  owned[owned.indexOf(coupon)] = { ...coupon, state: 'USE' }
}
