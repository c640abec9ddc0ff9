import type { Id } from '@/api/answers/common'
import type { Evaluation, EvaluationRow } from '@/api/answers/consultation'
import type { Form } from '@/slices/consultation'
import { adviserOf, goodRateOf } from '../data/advisers'
import { PRICE_RANGE, serviceOf, services, servicesBy, tagGroups, tagsOf } from '../data/consultations'
import { pageOf, refuse, type Endpoints, type Paging } from '../endpoint'

const rowOf = ({ commentId, star, content, createTime, userDetail = {} }: Evaluation): EvaluationRow => {
  const { uid, name, pic, isMaster } = userDetail
  return { commentId, score: star, content, createTime, uid, userName: name, headPic: pic, isMaster }
}

function checked({ title, content, priceE2 }: Form) {
  if (priceE2 < PRICE_RANGE.minPriceE2 || priceE2 > PRICE_RANGE.maxPriceE2) refuse(9000400, '价格超出可设置的范围')
  return { title, content, priceE2 }
}

export const consultation: Endpoints = {
  'consult/get_comment_tags': () => ({ tag: tagGroups }),
  'consult/get_comment_list': ({ consultId, masterId, ...paging }: Paging & { consultId?: Id; masterId?: Id }) => {
    const evaluated = masterId ? servicesBy(masterId) : [serviceOf(consultId)]
    const evaluations = evaluated.flatMap((service) => service.evaluations)
    const { list, total } = pageOf(evaluations, paging)
    return {
      getCommentList: list.map(rowOf),
      total,
      goodPercent: goodRateOf(adviserOf(masterId ?? evaluated[0]?.masterId)),
      peopleNum: evaluated.reduce((sum, { peopleNum }) => sum + peopleNum, 0),
      tags: tagsOf(evaluations),
    }
  },

  'consult/consult_create': (form: Form, { me }) => {
    const consultId = services().length + 1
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
