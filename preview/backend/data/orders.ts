// An order is one record, which its buyer and its adviser each see from their own side.
import type { Id } from '@/api/answers/common'
import type { Evaluation } from '@/api/answers/consultation'
import type { ConsultationOrderDetail, OrderDetail, OrderPayType, QuestionOrder, QuotaState } from '@/api/answers/order'
import type { Category } from '@/api/answers/question'
import type { ServeStatus } from '@/slices/orders'
import { found, refuse } from '../endpoint'
import { memory } from '../memory'
import { HOUR, hoursAgo, inChina, now, pick, times } from '../samples'
import { adviserOf, summaryOf } from './advisers'
import { buyerOf, evaluationBy, services, servicesBy } from './consultations'
import { experts, personOf, samplePeople, type Person } from './people'
import { questions, subjectAt } from './questions'
import { addRefund } from './wallet'

/**
 * The two values are also property names of an order and keys of the wordings, so order[side] and
 * the prompts can be looked up with them directly.
 */
export type Side = 'buyer' | 'adviser'

/**
 * What questions and bookings have in common. People are compared by identity in the lookups
 * below, so buyer and adviser have to be the very objects that personOf returns, not copies.
 */
interface SampleOrder {
  readonly orderId: string
  readonly buyer: Person
  readonly adviser: Person
  readonly title: string
  readonly createTime: number
  readonly priceE2: number
  readonly payType: OrderPayType
  /**
   * Holds sides rather than a single flag, so an order deleted by its buyer remains in the
   * adviser's list.
   */
  readonly deletedBy: Set<Side>
  /** The adviser's memo. */
  remark?: string
  refundTime?: number
}

interface AskedQuestion extends SampleOrder {
  readonly quotaId: number
  readonly field?: Category
  quotaState: QuotaState
  answerTime?: number
}

interface Booking extends SampleOrder {
  readonly consultDesc: string
  readonly consultId: number
  consultState: ServeStatus
  /** Newest first. */
  calls?: readonly { readonly time: number; readonly desc: string; readonly isGet: boolean }[]
  finishTime?: number
  evaluation?: Evaluation
}

/**
 * The question wordings spell out the same 48 hours as text, so they have to change together with
 * this number.
 */
const ANSWER_WITHIN_HOURS = 48

const sampleBuyers = () => Object.values(samplePeople).flatMap((uid) => personOf(uid) ?? [])

type Asked = Pick<AskedQuestion, 'quotaId' | 'buyer' | 'adviser' | 'title'> & Partial<AskedQuestion>

/**
 * The asked fields are spread last and override every default, including the time, state and
 * payment type. Quota id 1001 gives order Q8101001.
 */
export const newQuestionOrder = (asked: Asked): AskedQuestion => ({
  orderId: `Q${8_100_000 + asked.quotaId}`,
  createTime: now(),
  priceE2: 990,
  payType: pick([4, 1, 3, 4, 5] as const, asked.quotaId),
  quotaState: 1,
  deletedBy: new Set(),
  ...asked,
})

/** A question without an answer. Most of these are addressed to the sample expert. */
function newUnanswered(index: number) {
  const buyer = pick(sampleBuyers(), index)
  // State 4, answered, does not occur here: those orders are made from the questions themselves.
  const quotaState = pick([1, 1, 2, 1, 5, 1, 3] as const, index)
  // A buyer who is an expert asks someone else, because slice(1) leaves out the first expert, who
  // is the sample one. Timed-out questions are moved back by the full 48 hours: index 2 was asked
  // 50.5 hours ago and refunded 2 hours ago. The oldest waiting one is less than 30 hours old, so
  // none starts out overdue.
  return newQuestionOrder({
    quotaId: 1001 + index,
    ...subjectAt(index * 7 + 2),
    buyer,
    adviser: buyer.isMaster ? pick(experts().slice(1), index) : adviserOf(samplePeople.expert),
    createTime: hoursAgo(0.5 + index + (quotaState === 2 ? ANSWER_WITHIN_HOURS : 0)),
    quotaState,
    refundTime: quotaState === 2 || quotaState === 5 ? hoursAgo(index) : undefined,
  })
}

/**
 * Joins 30 unanswered questions, with quota ids 1001 to 1030, to one order per answered question.
 * The latter are dated three hours before their answer.
 */
export const questionOrders = memory(() => [
  ...times(30, newUnanswered),
  ...questions().map(({ quotaId, title, field, askerId, masterId, answerTime }) =>
    newQuestionOrder({
      quotaId,
      title,
      field,
      answerTime,
      buyer: found(personOf(askerId)),
      adviser: adviserOf(masterId),
      createTime: answerTime - 3 * HOUR,
      quotaState: 4,
    }),
  ),
])

const briefs = [
  '三口之家，年收入 45 万左右，有房贷。想知道现在的保障够不够，结余该怎么安排。',
  '手里有十几只基金，买得比较乱，整体亏损 12%，想请老师帮忙梳理一下。',
  '刚生了二胎，想提前规划两个孩子的教育金，每年大约能存 6 万。',
  '还有十年退休，目前主要是存款和一套出租房，担心退休后收入不够。',
]

/** Adds the calls and timestamps that led to a sample booking's state, two hours apart. */
function withHistory(booking: Booking): Booking {
  // State 5 returns a copy with only a refund time. The other states build on each other: from 2
  // there are calls, from 3 a finish time as well, and at 4 an evaluation. A booking in state 4
  // made at T has its answered call at T + 2 hours, its finish at T + 4 and its evaluation at T +
  // 6.
  const { consultState, createTime, buyer, orderId } = booking
  const after = (steps: number) => createTime + steps * 2 * HOUR
  if (consultState === 5) return { ...booking, refundTime: after(1) }

  if (consultState >= 2) {
    // The answered call comes first because the list is newest first, and bookingFor takes its
    // first entry as the time of contact.
    booking.calls = [
      { time: after(1), desc: '通话 28 分钟', isGet: true },
      { time: after(1) - 600, desc: '未接通', isGet: false },
    ]
  }
  if (consultState >= 3) booking.finishTime = after(2)
  if (consultState === 4) booking.evaluation = evaluationBy(buyer, Number(orderId.slice(1)), after(3))
  return booking
}

/** Each sample person has booked 14, in every state; half of them with the sample expert. */
export const bookings = memory(() =>
  times(70, (index): Booking => {
    // Buyers rotate with each index while the state moves on every fifth, so each of the five
    // people meets all seven entries of the state list twice in their 14 bookings.
    const buyer = pick(sampleBuyers(), index)
    const offered = index % 2 === 1 && !buyer.isMaster ? servicesBy(samplePeople.expert) : services()
    // A person's own services are filtered out so that nobody books themselves.
    const { consultId, masterId, title, priceE2 } = pick(
      offered.filter((service) => service.masterId !== buyer.uid),
      Math.floor(index / 2),
    )
    // The newest booking is 10 hours old and the longest history lasts 6 hours, so no event lies
    // in the future.
    return withHistory({
      consultId,
      orderId: `C${8_200_001 + index}`,
      buyer,
      adviser: adviserOf(masterId),
      title,
      priceE2,
      payType: pick([4, 3] as const, index),
      createTime: hoursAgo(10 + index * 6),
      consultDesc: pick(briefs, index),
      consultState: pick([1, 2, 3, 4, 5, 4, 1] as const, Math.floor(index / 5)),
      deletedBy: new Set(),
    })
  }),
)

/** A person's orders on that side, newest first, without those that they have deleted. */
export const ordersOf = <Order extends SampleOrder>(orders: readonly Order[], side: Side, person: Person) =>
  orders
    .filter((order) => order[side] === person && !order.deletedBy.has(side))
    .sort((a, b) => b.createTime - a.createTime)

/** Refuses an order that belongs to other people. */
export const orderOf = <Order extends SampleOrder>(orders: readonly Order[], side: Side, person: Person, orderId: Id) =>
  found(
    orders.find((order) => order.orderId === orderId && order[side] === person),
    '订单不存在',
  )

export function waitingQuestionOf(adviser: Person, quotaId: Id) {
  // The id may arrive as a string, hence Number.
  const order = questionOrders().find((other) => other.quotaId === Number(quotaId) && other.adviser === adviser)
  // An unknown question, one for another adviser and one no longer in state 1 all get the same
  // refusal.
  return order?.quotaState === 1 ? order : refuse(9000409, '该问题已处理或已过期')
}

/** A booking that the adviser has neither finished nor cancelled. */
export function openBookingOf(adviser: Person, orderId: Id) {
  // An unknown order or another adviser's is refused here, before its state is looked at.
  const booking = orderOf(bookings(), 'adviser', adviser, orderId)
  return booking.consultState <= 2 ? booking : refuse(9000409, '该服务已结束')
}

/** Coins go back to the buyer's account. */
export function refund(order: SampleOrder) {
  // Only the refund time and the wallet are touched; the order's state is not changed here.
  // Payment types 1 and 5 get no wallet entry.
  order.refundTime = now()
  if (order.payType === 3 || order.payType === 4) addRefund(order.buyer, order.title, order.priceE2)
}

export const allOrders = (): SampleOrder[] => [...questionOrders(), ...bookings()]

/**
 * Types 3 and 4 share one name. Type 5 has none, and paymentOf counts it as nothing paid.
 */
const payTypeNames = { 1: '微信支付', 3: 'Varno币', 4: 'Varno币', 5: '' }

const partiesOf = ({ orderId, title, buyer, adviser }: SampleOrder) => ({
  orderId,
  title,
  userDetail: buyerOf(buyer),
  masterDetail: summaryOf(adviser),
})

/**
 * Gives the payment half of a detail page, the same for both kinds of order; the caller passes the
 * timestamps that only its kind has.
 */
function paymentOf(order: SampleOrder, side: Side, timestamps: object): OrderDetail {
  const { orderId, title, payType, priceE2, createTime, refundTime } = order
  const payTypeName = payTypeNames[payType]
  const refundTypeName = payType === 1 ? '微信退款' : payTypeName
  // With type 5 an order priced at 990 still shows that price but has 0 paid, so refundDetail
  // stays undefined even when a refund time is set.
  const paid = payType === 5 ? 0 : priceE2
  const receipt = { orderId, title, payType, payTypeName, priceE2, couponPriceE2: 0, rebatePriceE2: paid }
  return {
    orderDetail: { ...receipt, createTime, payTime: createTime, ...timestamps },
    refundDetail: refundTime && paid ? { refundTime, refundTypeName, refundPriceE2: paid } : undefined,
    isDel: order.deletedBy.has(side),
  }
}

/**
 * One title for both sides and a prompt for each. The records below are keyed by state, so a state
 * added to the type without its wording does not compile.
 */
type Wording = Record<'titleDesc' | Side, string>

const questionWordings: Record<QuotaState, Wording> = {
  1: { titleDesc: '待解答', buyer: '理财师将在 48 小时内解答，超时自动退款', adviser: '请在 48 小时内解答' },
  2: { titleDesc: '已超时', buyer: '理财师未能及时解答，费用已退回', adviser: '超过 48 小时未解答，已退款给提问者' },
  3: { titleDesc: '支付确认中', buyer: '正在确认支付结果，请稍候', adviser: '' },
  4: { titleDesc: '已解答', buyer: '理财师已解答，点击收听', adviser: '你已解答该问题' },
  5: { titleDesc: '已婉拒', buyer: '该问题不在理财师的擅长领域内，费用已退回', adviser: '你已婉拒该问题' },
}

const isRefunded = ({ quotaState }: AskedQuestion) => quotaState === 2 || quotaState === 5

export function questionOrderFor(side: Side, order: AskedQuestion): QuestionOrder {
  const { quotaId, quotaState, field, createTime } = order
  const { titleDesc, [side]: prompt } = questionWordings[quotaState]
  // A question asked 29.5 hours ago counts 29 full hours and has 19 left. The minimum of 1 keeps a
  // waiting question that is overdue from showing zero or a negative number.
  const hoursLeft = Math.max(1, ANSWER_WITHIN_HOURS - Math.floor((now() - createTime) / HOUR))
  // Varies the refund's progress by id: 1005 leaves 1 when divided by 4 and is still being
  // refunded, while 1003 is done.
  const refundState = quotaId % 4 === 1 ? 'REFUNDING' : 'SUCCESS_REFUND'
  return {
    ...partiesOf(order),
    quotaId,
    quotaState,
    titleDesc,
    prompt,
    categoryId: field?.categoryId ?? 0,
    askTime: createTime,
    state: isRefunded(order) ? refundState : 'SUCCESS',
    timeoutDesc: quotaState === 1 ? `${hoursLeft}小时后过期` : '',
  }
}

export const questionOrderDetailFor = (side: Side, order: AskedQuestion) => ({
  ...questionOrderFor(side, order),
  ...paymentOf(order, side, { answerTime: order.answerTime }),
})

const bookingWordings: Record<ServeStatus, Wording> = {
  1: { titleDesc: '待服务', buyer: '理财师将在 24 小时内来电，请保持手机畅通', adviser: '请在 24 小时内呼叫买家' },
  2: { titleDesc: '服务中', buyer: '理财师正在为你服务', adviser: '沟通结束后，请确认完成服务' },
  3: { titleDesc: '待确认', buyer: '理财师已完成服务，请确认并评价', adviser: '等待买家确认，7 天后自动确认' },
  4: { titleDesc: '已完成', buyer: '感谢你的信任', adviser: '服务收入已计入你的账户' },
  5: { titleDesc: '已取消', buyer: '订单已取消，费用已退回', adviser: '订单已取消，费用已退回买家' },
}

/** Formats a timestamp in China's time zone, as a day and a time of day. */
function dayAndTime(time: number) {
  const { date, clock } = inChina(time)
  return { day: date.slice(5), time: clock }
}

export function bookingFor(side: Side, booking: Booking) {
  const { consultState, priceE2, createTime, calls, finishTime, evaluation, refundTime } = booking
  const { titleDesc, [side]: prompt } = bookingWordings[consultState]
  // The keys are the labels sent to the screen, and their order here is the order of the steps.
  // Steps not yet reached have no time and are listed with an empty text.
  const served = { 电话沟通: calls?.[0]?.time, 服务完成: finishTime, 确认评价: evaluation?.createTime }
  const isCancelled = consultState === 5
  const laterSteps = isCancelled ? { 已取消: refundTime } : served
  const steps = { 预约成功: createTime, ...laterSteps }
  const stepMap = Object.entries(steps).map(([k, time]) => ({
    k,
    v: time ? Object.values(dayAndTime(time)).join(' ') : '',
  }))
  // A cancelled booking has just two steps, so its state 5 is capped at 2. The others have four
  // steps, and their states 1 to 4 are the step numbers themselves.
  const step = Math.min(consultState, stepMap.length)
  const state = isCancelled ? 'SUCCESS_REFUND' : 'SUCCESS'
  return { ...partiesOf(booking), consultState, priceE2, titleDesc, prompt, step, stepMap, state }
}

export function bookingDetailFor(side: Side, booking: Booking): ConsultationOrderDetail {
  const { consultDesc, finishTime, refundTime, evaluation } = booking
  // The formatted time of day replaces the numeric time of each call.
  const calls = (booking.calls ?? []).map((call) => ({ ...call, ...dayAndTime(call.time) }))
  // A Set keeps the order of first appearance, so the days stay newest first like the calls.
  const days = [...new Set(calls.map(({ day }) => day))]
  const timestamps = {
    serveFinishTime: finishTime,
    commentConfirmTime: evaluation?.createTime,
    serveCancelTime: refundTime,
  }
  return {
    ...bookingFor(side, booking),
    ...paymentOf(booking, side, timestamps),
    consultDesc,
    callLog: days.map((day) => ({ day, dayLog: calls.filter((call) => call.day === day) })),
    commentList: evaluation ? [evaluation] : [],
  }
}
