/*
 * Serves question orders and bookings to the two sides of a sale, the buyer and the adviser. The
 * list handlers pick a side, filter by state, cut a page by time cursor and shape the rows for
 * that side; the detail and delete handlers are made once per side by `asSide`. The adviser's
 * service actions change the stored order in place, so the next list request of either side sees
 * the new state. Handlers look orders up by side and person, not by id alone.
 */
import type { Id } from '@/api/answers/common'
import { summaryOf } from '../data/advisers'
import {
  allOrders,
  bookingDetailFor,
  bookingFor,
  bookings,
  openBookingOf,
  orderOf,
  ordersOf,
  questionOrderDetailFor,
  questionOrderFor,
  questionOrders,
  refund,
  type Side,
} from '../data/orders'
import type { Person } from '../data/people'
import { questionFor, questions } from '../data/questions'
import type { Caller, Endpoints } from '../endpoint'
import { now } from '../samples'

/**
 * `type` is an index into the state tables below, not a state itself. `lastId` carries the time of
 * the last row already shown, written as a string, and not an order id.
 */
interface ListBody {
  type: number
  lastId?: string
  pageSize?: number
}

interface OrderBody {
  orderId: Id
}

/** The rows after the one that the cursor names. The cursor still works when that row has since left the list. */
function pageAfter<Row>(
  rows: readonly Row[],
  timeOf: (row: Row) => number,
  { lastId, pageSize = 10 }: Partial<ListBody>,
) {
  // The rows must run from newest to oldest, with distinct times, for this cursor to work. With
  // times 50, 40 and 30 and a page size of 2, the first page is 50 and 40 with `lastId` "40"; the
  // next request keeps just 30.
  const rest = lastId ? rows.filter((row) => timeOf(row) < Number(lastId)) : rows
  const list = rest.slice(0, pageSize)
  // `hasNext` compares what was left after the cursor with the page size: 3 > 2 is true for the
  // first page of that example, and 1 > 2 is false for the second.
  return { list, lastId: String(list.map(timeOf).at(-1) ?? ''), hasNext: rest.length > pageSize }
}

const createTimeOf = ({ createTime }: { createTime: number }) => createTime

// The states that each `type` of list holds.
const questionStates: Record<Side, number[][]> = { buyer: [[], [1, 2, 3, 5], [4]], adviser: [[], [1], [2, 4, 5]] }
/**
 * An adviser's type 1 holds states 1 and 2, and type 2 holds 3, 4 and 5. An empty entry gives an
 * empty list, as does a type past the end, because `states?.includes` is then undefined. A new
 * state must be added for both sides, or its bookings appear in no list.
 */
const bookingStates: Record<Side, number[][]> = {
  buyer: [[1, 2, 3, 4, 5], [1, 2], [3], [4], [5]],
  adviser: [[], [1, 2], [3, 4, 5]],
}

/**
 * `total` counts the rows of the chosen type before the cursor is applied, so it stays the same
 * from page to page. The count endpoint relies on this and reads just `total`.
 */
function questionPage(side: Side, me: Person, body: ListBody) {
  const states = questionStates[side][body.type]
  const rows = ordersOf(questionOrders(), side, me).filter(({ quotaState }) => states?.includes(quotaState))
  const { list, ...cursor } = pageAfter(rows, createTimeOf, body)
  return { list: list.map((order) => questionOrderFor(side, order)), total: rows.length, ...cursor }
}

/**
 * Works like `questionPage`, but filters by `consultState` and has its own state table.
 */
function bookingPage(side: Side, me: Person, body: ListBody) {
  const states = bookingStates[side][body.type]
  const rows = ordersOf(bookings(), side, me).filter(({ consultState }) => states?.includes(consultState))
  const { list, ...cursor } = pageAfter(rows, createTimeOf, body)
  return { list: list.map((booking) => bookingFor(side, booking)), total: rows.length, ...cursor }
}

/** What either side can do with an order of its own. */
const asSide = (side: Side) => ({
  // The side is fixed when the handlers are made, never read from the request, so a buyer's path
  // cannot be used to see an order as its adviser.
  questionDetail: ({ orderId }: OrderBody, { me }: Caller) =>
    questionOrderDetailFor(side, orderOf(questionOrders(), side, me, orderId)),
  bookingDetail: ({ orderId }: OrderBody, { me }: Caller) =>
    bookingDetailFor(side, orderOf(bookings(), side, me, orderId)),
  // Deleting just marks the order with this side. The record stays in the store and the other
  // side's mark is untouched.
  remove({ orderId }: OrderBody, { me }: Caller) {
    orderOf(allOrders(), side, me, orderId).deletedBy.add(side)
    return {}
  },
})

const asBuyer = asSide('buyer')
const asAdviser = asSide('adviser')

/**
 * Looks through questions and bookings together, since profile, remark and history requests send
 * an order id without saying which kind it is.
 */
const servedBy = (me: Person, orderId: Id) => orderOf(allOrders(), 'adviser', me, orderId)

export const order: Endpoints = {
  'quota/get_my_quota': (body: ListBody, { me }) => {
    const { list, ...page } = questionPage('buyer', me, body)
    return { getMyQuota: list, ...page }
  },
  'consult/get_my_consult': (body: ListBody, { me }) => {
    const { list, ...page } = bookingPage('buyer', me, body)
    return { getMyConsult: list, ...page }
  },
  'quota/get_my_quota_detail': asBuyer.questionDetail,
  'consult/get_my_consult_detail': asBuyer.bookingDetail,
  'order/delete': asBuyer.remove,

  'order/get_quota_consult_count': (_, { me }) => ({
    quotaTotal: questionPage('adviser', me, { type: 1 }).total,
    consultTotal: bookingPage('adviser', me, { type: 1 }).total,
  }),
  'quota/get_my_quota_for_master': (body: ListBody, { me }) => {
    const { list, ...page } = questionPage('adviser', me, body)
    return { getMyQuotaForMaster: list, ...page, masterDetail: me.isLCS ? summaryOf(me) : undefined }
  },
  'consult/get_my_consult_for_master': (body: ListBody, { me }) => {
    const { list, ...page } = bookingPage('adviser', me, body)
    return { getMyConsultForMaster: list, ...page, masterDetail: me.isLCS ? summaryOf(me) : undefined, banner: {} }
  },
  'quota/get_my_quota_detail_for_master': asAdviser.questionDetail,
  'consult/get_my_consult_detail_for_master': asAdviser.bookingDetail,
  'order/delete_for_master': asAdviser.remove,
  'order/master_finish_serve': ({ orderId }: OrderBody, { me }) => {
    // The three service actions go through `openBookingOf`, so the change is made to the adviser's
    // own booking and not to one picked by id alone.
    const booking = openBookingOf(me, orderId)
    // State 3 moves the booking from type 1 to type 2 in the lists of both sides.
    booking.consultState = 3
    booking.finishTime = now()
    return {}
  },
  'order/master_cancel_serve': ({ orderId }: OrderBody, { me }) => {
    const booking = openBookingOf(me, orderId)
    // State 5 puts the booking under the buyer's type 4 and the adviser's type 2.
    booking.consultState = 5
    refund(booking)
    return {}
  },
  // The preview has no phone system, so requesting the number counts as a call.
  'order/get_virtual_no': ({ orderId }: OrderBody, { me }) => {
    const booking = openBookingOf(me, orderId)
    // State 2 shares type 1 with state 1 on both sides, so a call does not move the booking to
    // another list.
    booking.consultState = 2
    // The newest call goes first, and `calls` may be absent before the first one.
    booking.calls = [{ time: now(), desc: '通话 26 分钟', isGet: true }, ...(booking.calls ?? [])]
    return { phone: '17000000000' }
  },

  'quota/get_quota_history': (body: OrderBody & Partial<ListBody>, { me }) => {
    // The buyer is taken from an order that this adviser serves, not from the request, so an
    // adviser can ask just for the history of their own buyers.
    const { buyer } = servedBy(me, body.orderId)
    const asked = questions().filter(({ askerId }) => askerId === buyer.uid)
    // The cursor is the answer time here, not the creation time, so a `lastId` from an order list
    // does not fit this one. The rows cover the buyer's questions whoever answered them.
    const { list, lastId } = pageAfter(asked, ({ answerTime }) => answerTime, body)
    return { list: list.map((question) => questionFor(me, question)), lastId }
  },
  'order/get_user_profile': ({ orderId }: OrderBody, { me }) => {
    const { kyc, avatar } = servedBy(me, orderId).buyer
    return { userKyc: kyc, userInternal: { avatar } }
  },
  'order/get_remark': ({ orderId }: OrderBody, { me }) => ({ remark: servedBy(me, orderId).remark ?? '' }),
  'order/remark': ({ orderId, remark }: OrderBody & { remark: string }, { me }) => {
    servedBy(me, orderId).remark = remark
    return {}
  },
}
