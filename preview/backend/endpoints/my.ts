/*
 * Serves the personal pages: questions the person has listened to, followed accounts, coupons and
 * the exchange of course codes. The three lists translate their own paging fields into what
 * `pageOf` expects. The exchange handlers share `redeeming`, one flag per person: `cdkey/exchange`
 * sets it and `cdkey/show_captcha` reports it, so the client knows whether to ask for the picture
 * code.
 */
import type { Followed } from '@/api/answers/my'
import type { CouponRequest, FollowRequest } from '@/slices/my'
import { follows, masterTypeOf, resumeOf } from '../data/advisers'
import { publishers } from '../data/articles'
import { ownCourses } from '../data/courses'
import { personOf } from '../data/people'
import { listened, questionFor, questionOf } from '../data/questions'
import { digitCaptcha } from '../data/signIn'
import { couponsOf } from '../data/wallet'
import { found, pageOf, refuse, type Endpoints, type Paging } from '../endpoint'
import { personalMemory } from '../memory'

/** The course that each code gives. A message brings the first code. */
const courseCodes = new Map([
  ['VARNO2026STUDY88', 101],
  ['VARNO2026MICRO66', 201],
])

/** After a refused code, the next try needs the picture code. */
const redeeming = personalMemory(() => ({ needsCaptcha: false }))

/**
 * A followed uid can belong to a person or to an article publisher. People are looked up first,
 * and a uid that is no person is answered as an institute, without a description.
 */
function followed(uid: string): Followed {
  const person = personOf(uid)
  const { nickname: name, avatar } = person ?? found(publishers.find((publisher) => publisher.uid === uid))
  if (!person) return { uid, name, avatar, type: 'INSTITUTE' }
  return { uid, name, avatar, type: masterTypeOf(person), description: resumeOf(person).briefIntro }
}

export const my: Endpoints = {
  'quota/get_my_eavesdrop': (paging: Paging, { me }) => {
    // `reverse` works in place, so the copy keeps the stored order intact. The same holds for the
    // follows below.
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

  'cdkey/show_captcha': (_, { me }) => ({ isShow: redeeming(me).needsCaptcha }),
  'cdkey/exchange': ({ cdkey, token }: { cdkey: string; token?: string }, { me }) => {
    // This check runs before the code is looked up, so a wrong picture code leaves the flag set
    // and says nothing about the course code.
    if (redeeming(me).needsCaptcha && token !== digitCaptcha().digits) refuse(9005011, '图形验证码错误')
    const courseId = courseCodes.get(cdkey.toUpperCase())
    // Must come before the refusals, which end the request. An unknown code sets the flag and a
    // known one clears it, even when the person already owns the course.
    redeeming(me).needsCaptcha = !courseId
    if (!courseId) refuse(9012001, '兑换码不存在或已过期，请核对后重新输入')
    if (ownCourses(me).has(courseId)) refuse(9012002, '你已拥有该课程，无需兑换')
    ownCourses(me).add(courseId)
    return {}
  },
  'user/user_report': () => ({}),
}
