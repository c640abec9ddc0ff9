/*
 * Serves the campaign pages: invitations, recharge cards, an annual report, a lucky draw, and
 * limited-time offers. Sample figures are fixed or derived from a row's index, while winnings,
 * remaining draws and invitees come from the user's own data. Free offers and their savings are
 * computed from the current questions and courses, and discounts are listed with the soonest to
 * end first.
 */
import { courseFor, onSale } from '../data/courses'
import { inviteesOf, inviteRules, rechargeCardsOf } from '../data/invitations'
import { drawFor, drawsLeft, luckOf, prizes, realPrizes } from '../data/lottery'
import { clients } from '../data/people'
import { EAVESDROP_PRICE_E2, questionFor, questions } from '../data/questions'
import { pageOf, type Endpoints, type Paging } from '../endpoint'
import { isNewcomer } from '../memory'
import { daysAgo, now, pick, times } from '../samples'

export const welfare: Endpoints = {
  'user/invitee_records': (paging: Paging, { me }) => ({ inviteeList: pageOf(inviteesOf(me), paging).list }),
  'user/invite_rule': () => ({ RuleList: inviteRules }),
  'act/prize_list_for_lcs_auth': (_, { me }) => ({ list: rechargeCardsOf(me) }),

  'act/annual_report': (_, { me }) => {
    // Newcomers get a report that starts today, because the sample history below would contradict
    // their fresh account.
    if (isNewcomer(me)) return { annualReport: { regTime: now(), certifiedTime: 0, loginDays: 1 } }
    const asAnybody = { regTime: daysAgo(300), certifiedTime: 0, loginDays: 164 }
    const asAdviser = { certifiedTime: daysAgo(280), talShareCnt: 212, addProducts: 9, talViewCnt: 3860 }
    // The adviser's values are spread last so that their certification time replaces the 0. It
    // lies 20 days after the registration: 280 against 300 days ago.
    return { annualReport: me.isLCS ? { ...asAnybody, ...asAdviser } : asAnybody }
  },

  'act/lucky_draw': (_, { me }) => ({ prizeId: drawFor(me).prizeId }),
  'act/lucky_draw_page': (_, { viewer }) => ({
    prizes,
    availableNumber: viewer ? drawsLeft(viewer) : 1,
    lastRecords: times(8, (index) => ({
      showName: `${pick(clients(), index + 1).nickname[0]}**`,
      prizeName: pick(realPrizes, index).prizeName,
      winningTime: `${2 + index * 7}分钟前`,
    })),
  }),
  'act/user_winning_records': (paging: Paging, { me }) => ({ userRecords: pageOf(luckOf(me).winnings, paging).list }),

  'recommend/time_limit_free': (_, { viewer }) => {
    const free = questions().filter(({ isFree }) => isFree)
    const quotas = free.slice(0, 5).map((question) => questionFor(viewer, question))
    // Only normal courses with a price other than 0 qualify. The pattern skips the first lesson
    // and takes the second; a course with a single lesson has no lesson id in the answer.
    const courses = onSale('series')
      .filter(({ card, page }) => card.priceE2 && page.courseForm === 'NORMAL')
      .slice(0, 3)
      .map(({ card, lessons: [, lesson] }) => ({
        ...card,
        lessonId: lesson?.lessonId,
        operationalSubtitle: card.subTitle,
        benefitsPic: card.cover,
      }))
    // Counts the rows actually sent. Each course adds a flat 990 whatever its own price, so three
    // courses add 2970 to the questions' share.
    return { quotas, courses, savingsE2: quotas.length * EAVESDROP_PRICE_E2 + courses.length * 990 }
  },
  'recommend/time_limit_discount': (_, { viewer }) => ({
    courses: [...onSale('series'), ...onSale('micro')]
      .filter(({ card }) => card.discountEndTime)
      .sort((a, b) => (a.card.discountEndTime ?? 0) - (b.card.discountEndTime ?? 0))
      .map((course) => courseFor(course, viewer)),
  }),
}
