/*
 * Serves paid consultations: the evaluations of an adviser's services, the buyer's evaluation, the
 * adviser's reply and the services themselves. An evaluation belongs to a booking and is also
 * listed under its service, as one object in both places. Prices are checked against the allowed
 * range before a service is stored or changed.
 */
import type { Id } from '@/api/answers/common'
import type { Evaluation, EvaluationRow } from '@/api/answers/consultation'
import type { Form } from '@/slices/consultation'
import { adviserOf, goodRateOf } from '../data/advisers'
import { buyerOf, PRICE_RANGE, serviceOf, services, servicesBy, tagGroups, tagsOf } from '../data/consultations'
import { bookings, orderOf } from '../data/orders'
import { found, pageOf, refuse, type Endpoints, type Paging } from '../endpoint'
import { now } from '../samples'

interface EvaluationBody {
  orderId: Id
  score: number
  /** Joined by commas. */
  tags: string
  content: string
}

/**
 * Turns a stored evaluation into the flat row of the list. Without `userDetail` the fields about
 * the person are undefined.
 */
const rowOf = ({ commentId, star, content, createTime, userDetail = {} }: Evaluation): EvaluationRow => {
  const { uid, name, pic, isMaster } = userDetail
  return { commentId, score: star, content, createTime, uid, userName: name, headPic: pic, isMaster }
}

/**
 * Both ends of the range are allowed. Only these three fields are returned, so a form can't carry
 * another `masterId` or id into the stored service.
 */
function checked({ title, content, priceE2 }: Form) {
  if (priceE2 < PRICE_RANGE.minPriceE2 || priceE2 > PRICE_RANGE.maxPriceE2) refuse(9000400, '价格超出可设置的范围')
  return { title, content, priceE2 }
}

export const consultation: Endpoints = {
  'consult/get_comment_tags': () => ({ tag: tagGroups }),
  'consult/get_comment_list': ({ consultId, masterId, ...paging }: Paging & { consultId?: Id; masterId?: Id }) => {
    // A `masterId` takes in all the adviser's services; otherwise the list is about one.
    const evaluated = masterId ? servicesBy(masterId) : [serviceOf(consultId)]
    const evaluations = evaluated.flatMap((service) => service.evaluations)
    const { list, total } = pageOf(evaluations, paging)
    // `tags` and `peopleNum` cover everything that was selected, not just this page.
    return {
      getCommentList: list.map(rowOf),
      total,
      goodPercent: goodRateOf(adviserOf(masterId ?? evaluated[0]?.masterId)),
      peopleNum: evaluated.reduce((sum, { peopleNum }) => sum + peopleNum, 0),
      tags: tagsOf(evaluations),
    }
  },

  'consult/comment': ({ orderId, score, tags, content }: EvaluationBody, { me }) => {
    const booking = orderOf(bookings(), 'buyer', me, orderId)
    // Only state 3 may be evaluated, and the state becomes 4 below, so a second try is refused.
    if (booking.consultState !== 3) refuse(9000409, '该订单当前不能评价')
    // Scores start at 1: a score of 5 reads index 4, and one outside the groups finds nothing.
    const { star, starDesc } = found(tagGroups[score - 1], '请选择评价星级')
    // Splitting an empty text gives one empty tag, which the filter removes.
    const words = { star, starDesc, content, tags: tags.split(',').filter(Boolean) }
    // The order id without its first character: a letter followed by 123 gives 123.
    const commentId = Number(booking.orderId.slice(1))
    booking.evaluation = { commentId, ...words, createTime: now(), userDetail: buyerOf(me) }
    booking.consultState = 4
    // The same object goes into the list, so a reply written into it later shows in both places.
    serviceOf(booking.consultId).evaluations.unshift(booking.evaluation)
    return {}
  },
  'consult/repeat': ({ commentId, content }: { commentId: number; content: string }, { me }) => {
    const booking = bookings().find(({ adviser, evaluation }) => adviser === me && evaluation?.commentId === commentId)
    const evaluation = found(booking?.evaluation, '评价不存在')
    if (evaluation.repeatList) refuse(9000409, '每条评价只能回复一次')
    Object.assign(evaluation, { repeatList: [{ name: me.nickname, content }] })
    return {}
  },

  'consult/consult_create': (form: Form, { me }) => {
    // With 12 services the next id is 13, which stays unique only while none are removed.
    const consultId = services().length + 1
    // `checked` runs before the push takes place, so a refused price stores nothing.
    services().push({ consultId, masterId: adviserOf(me.uid).uid, peopleNum: 0, evaluations: [], ...checked(form) })
    return { consultId }
  },
  'consult/consult_update': (form: Form, { me }) => {
    const service = serviceOf(form.consultId)
    if (service.masterId !== me.uid) refuse(9000403, '只能修改自己的服务')
    Object.assign(service, checked(form))
    return {}
  },
}
