import type { Followed } from '@/api/answers/my'
import type { CouponRequest, FollowRequest } from '@/slices/my'
import { follows, masterTypeOf, resumeOf } from '../data/advisers'
import { publishers } from '../data/articles'
import { personOf } from '../data/people'
import { listened, questionFor, questionOf } from '../data/questions'
import { couponsOf } from '../data/wallet'
import { found, pageOf, type Endpoints, type Paging } from '../endpoint'

function followed(uid: string): Followed {
  const person = personOf(uid)
  const { nickname: name, avatar } = person ?? found(publishers.find((publisher) => publisher.uid === uid))
  if (!person) return { uid, name, avatar, type: 'INSTITUTE' }
  return { uid, name, avatar, type: masterTypeOf(person), description: resumeOf(person).briefIntro }
}

export const my: Endpoints = {
  'quota/get_my_eavesdrop': (paging: Paging, { me }) => {
    const { list, total } = pageOf([...listened(me)].reverse(), paging)
    return { getFrontList: list.map((quotaId) => questionFor(me, questionOf(quotaId))), total }
  },
  'follow/my_follow': ({ page, pageSize }: FollowRequest, { me }) => {
    const { list, hasNext } = pageOf([...follows(me)].reverse(), { pageNo: page, pageSize })
    return { masters: list.map(followed), hasNext }
  },
  'coupon/get_user_coupon': ({ state, pageNum, pageSize }: CouponRequest, { me }) => {
    const { list, total } = pageOf(couponsOf(me, { state }), { pageNo: pageNum, pageSize })
    return { userCouponList: list, total }
  },
}
