// What each business sells: its price, and what happens once it is paid. The paying is in `endpoints/pay.ts`.
import type { Id } from '@/api/answers/common'
import type { OrderPayType } from '@/api/answers/order'
import { refuse } from '../endpoint'
import { now } from '../samples'
import { adviserOf, fields } from './advisers'
import { classesFor, isCamp, ownClasses } from './camps'
import { serviceOf } from './consultations'
import { courseFor, courseOnSale, ownCourses } from './courses'
import { bookings, newQuestionOrder, questionOrders } from './orders'
import { personOf, type Person } from './people'
import { EAVESDROP_PRICE_E2, listened, questionOf } from './questions'
import { addEarning } from './wallet'

/**
 * In hundredths, so 990 stands for 9.90.
 */
const ASK_PRICE_E2 = 990

export interface Receipt {
  readonly orderId: string
  /** A coupon counts as free. */
  readonly payType: OrderPayType
}

/**
 * Making a sale checks the request and settles the price, and may refuse; the purchase is recorded
 * only in `deliver`.
 */
export interface Sale {
  /** As the app's `BusinessType`. */
  readonly serviceType: 1 | 2 | 3 | 6
  readonly title: string
  /** 0 for what is free now. */
  readonly priceE2: number
  /** A free order is taken although there is a price. */
  readonly mayBeFree?: boolean
  readonly couponType?: 'ASK' | 'LISTEN'
  /**
   * Runs once for each order: a second run would add another question or booking, or count a
   * listener twice.
   */
  deliver(receipt: Receipt): void
}

interface AskBody {
  masterId: Id
  title?: string
  categoryIds?: readonly Id[]
}

export function questionSale(me: Person, { masterId, title = '', categoryIds }: AskBody): Sale {
  const adviser = adviserOf(masterId)
  // Only the first category counts. Without one, `Number` gives NaN and the field stays undefined.
  const field = fields.find(({ categoryId }) => categoryId === Number(categoryIds?.[0]))
  return {
    serviceType: 1,
    title,
    priceE2: ASK_PRICE_E2,
    // The adviser that a quick question is matched with answers for nothing.
    mayBeFree: true,
    couponType: 'ASK',
    deliver(receipt) {
      // Read before the push, so the id is 2000 plus the orders already there, well above the 120
      // sample questions. It stays unique only as long as no order is taken out of the list.
      const quotaId = 2000 + questionOrders().length
      questionOrders().push(newQuestionOrder({ ...receipt, quotaId, title, field, buyer: me, adviser }))
    },
  }
}

export function listeningSale(me: Person, { quotaId }: { quotaId: Id }): Sale {
  const question = questionOf(quotaId)
  const priceE2 = question.isFree ? 0 : EAVESDROP_PRICE_E2
  // Keeps a person from paying twice for one answer. A free one may be taken again.
  if (priceE2 > 0 && listened(me).has(question.quotaId)) refuse(9000409, '你已偷听过该回答')
  return {
    serviceType: 2,
    title: question.title,
    priceE2,
    couponType: 'LISTEN',
    deliver({ orderId }) {
      // From here on `questionFor` lets this person play the answer.
      listened(me).add(question.quotaId)
      question.eavesdropNum++
      const adviser = personOf(question.masterId)
      // A free listen raises the count but earns the adviser nothing.
      if (adviser && priceE2 > 0) addEarning(adviser, { serviceType: 2, title: question.title, priceE2, orderId })
    },
  }
}

export function consultationSale(me: Person, body: { consultId: Id; consultDesc?: string }): Sale {
  const { consultId, consultDesc = '' } = body
  const service = serviceOf(consultId)
  const { title, priceE2 } = service
  return {
    serviceType: 3,
    title,
    priceE2,
    deliver(receipt) {
      const parties = { buyer: me, adviser: adviserOf(service.masterId) }
      const booking = { ...receipt, ...parties, title, priceE2, consultDesc, createTime: now() }
      // Stores the service's own id, as the one in the request may be of another type. Each
      // booking needs its own `deletedBy` set.
      bookings().push({ ...booking, consultId: service.consultId, consultState: 1, deletedBy: new Set() })
      service.peopleNum++
    },
  }
}

export function courseSale(me: Person, body: { courseId: Id; classId?: Id; amtE2?: number }): Sale {
  const { courseId, classId, amtE2 } = body
  const card = courseFor(courseOnSale(courseId))
  // A card without the price that applies counts as free, which also skips both checks below.
  const priceE2 = (card.isDiscount ? card.discountPriceE2 : card.priceE2) ?? 0
  if (priceE2 > 0 && ownCourses(me).has(card.courseId)) refuse(9000409, '你已购买该课程')
  // `amtE2` is the amount the buyer sent. If it was 9900 and the price is now 12900, the sale is
  // refused; a missing or zero amount isn't compared.
  if (priceE2 > 0 && amtE2 && amtE2 !== priceE2) refuse(9000409, '课程价格已变动，请重新购买')
  return {
    serviceType: 6,
    title: card.title ?? '',
    priceE2,
    deliver() {
      ownCourses(me).add(card.courseId)
      // Only a camp has classes to join; for other courses, owning them is all.
      if (!isCamp(card.courseId)) return
      const periods = classesFor(card.courseId)
      // A missing or unknown class falls back to the first one. If the camp has none, the course
      // is owned without a class.
      const period = periods.find((other) => other.classId === Number(classId)) ?? periods[0]
      if (period) ownClasses(me).set(card.courseId, period.classId)
    },
  }
}
