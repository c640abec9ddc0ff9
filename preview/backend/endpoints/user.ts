/*
 * Answers for the user's own account: profile, counters for the personal page, questionnaire data,
 * roles, and the list of advisers who are not masters. The counters are computed on each request
 * from orders, courses, articles and the wallet, so nothing has to be kept in step with them.
 * Handlers that change something write straight to the person object of the session.
 */
import type { Kyc, UserMy } from '@/api/answers/user'
import type { ProfileChange } from '@/slices/user'
import { allArticles } from '../data/articles'
import { lastStudied, ownCourses } from '../data/courses'
import { bookings, ordersOf, questionOrders } from '../data/orders'
import { advisers, profileOf, type Person } from '../data/people'
import { listened } from '../data/questions'
import { bonusOf, coinsOf, couponsOf, type CouponFilter } from '../data/wallet'
import { pageOf, type Endpoints, type Paging } from '../endpoint'
import { daysAgo, ORIGIN } from '../samples'

function countsOf(me: Person): UserMy {
  // Orders are read from both sides: as buyer for what the user asked and booked, as adviser for
  // what still waits for their answer.
  const asked = ordersOf(questionOrders(), 'buyer', me)
  // Only state 4 counts as solved and everything else as unsolved, so the two always add up: three
  // questions with one in state 4 give 1 and 2.
  const solved = asked.filter(({ quotaState }) => quotaState === 4)
  const written = allArticles().filter(({ authorInfo }) => authorInfo.uid === me.uid)
  return {
    coinAmtE2: coinsOf(me),
    totalAmtE2: bonusOf(me).totalAmtE2,
    couponCount: couponsOf(me, { state: 'VALID' }).length,
    courseCount: ownCourses(me).size,
    eavesdropCount: listened(me).size,
    questionCount: asked.length,
    questionSolvedCount: solved.length,
    questionUnsolvedCount: asked.length - solved.length,
    consultCount: ordersOf(bookings(), 'buyer', me).length,
    waitingAnswerCount: ordersOf(questionOrders(), 'adviser', me).filter(({ quotaState }) => quotaState === 1).length,
    waitingConsultCount: ordersOf(bookings(), 'adviser', me).filter(({ consultState }) => consultState <= 2).length,
    draftCount: written.filter(({ articleType }) => articleType === 'MASTER_DRAFT').length,
  }
}

export const user: Endpoints = {
  'user/profile': (_, { me }) => ({ user: profileOf(me) }),
  'user/set_profile': (change: ProfileChange, { me }) => ({ user: profileOf(Object.assign(me, change)) }),
  'user/change_we_chat': (_, { me }) => {
    // The new WeChat identity takes over the user's present avatar. Withdrawing a bonus requires
    // this field to be set.
    me.weChat = { nickname: '向阳而生', avatar: me.avatar }
    return { weChat: me.weChat }
  },
  'user/logout': (_, caller) => {
    caller.endSession()
    return {}
  },
  'risk/coupon_abuse': () => ({}),

  'user/my': (_, { me }) => ({
    ...countsOf(me),
    course: lastStudied(me),
    writeArticle: me.isLCS,
    hasDistributionCourse: me.isLCS,
    isOpenQa: me.isMaster,
    // The invitation campaign runs for those who have a role.
    inviteUrl: me.roleList.length > 0 ? `${ORIGIN}/pages/invite?inviter=V${me.uid}` : '',
    happy: 0,
  }),
  'coupon/get_user_total': (filter: CouponFilter, { viewer }) => ({
    total: viewer ? couponsOf(viewer, filter).length : 0,
  }),

  'user/get_kyc': (_, { me }) => ({ kyc: me.kyc }),
  'user/set_kyc': (kyc: Kyc, { me }) => {
    // The answers replace the earlier ones as a whole; nothing is merged.
    me.kyc = kyc
    return {}
  },

  'user/unCertified_lcs_list': (paging: Paging) => {
    // Masters are filtered out before paging, so the total and the pages cover only the remaining
    // advisers.
    const { list, total } = pageOf(
      advisers().filter(({ isMaster }) => !isMaster),
      paging,
    )
    // The creation time and the waiting flag are derived from the id, so an adviser gets the same
    // values on every page load. Id 92 gives 2 days ago and waiting, since 92 % 4 is 0; id 93
    // gives 3 days ago and not waiting.
    const rows = list.map(({ uid, avatar, nickname, mobile }) => ({
      uid,
      avatar,
      name: nickname,
      mobile,
      createTime: daysAgo(Number(uid) % 90),
      isWaitCheck: Number(uid) % 4 === 0,
    }))
    return { total, UnCertifiedLcsList: rows }
  },

  'user/get_role_by_ifa': (_, { viewer }) => ({ ifaRoleEnumList: viewer?.roleList ?? [] }),
  'user/get_support_channel_by_ifa': (_, { viewer }) => ({
    channelMessageList: viewer?.isLCS ? [{ investorChannelId: 'VARNO' }] : [],
  }),
}
