import { courseFor, onSale } from '../data/courses'
import { luckOf, prizes, realPrizes } from '../data/lottery'
import { clients } from '../data/people'
import { EAVESDROP_PRICE_E2, questionFor, questions } from '../data/questions'
import { pageOf, type Endpoints, type Paging } from '../endpoint'
import { pick, times } from '../samples'

export const welfare: Endpoints = {
  'act/lucky_draw_page': (_, { viewer }) => ({
    prizes,
    availableNumber: viewer ? luckOf(viewer).availableNumber : 0,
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
    const courses = onSale('series')
      .filter(({ card, page }) => card.priceE2 && page.courseForm === 'NORMAL')
      .slice(0, 3)
      .map(({ card, lessons: [, lesson] }) => ({
        ...card,
        lessonId: lesson?.lessonId,
        operationalSubtitle: card.subTitle,
        benefitsPic: card.cover,
      }))
    return { quotas, courses, savingsE2: quotas.length * EAVESDROP_PRICE_E2 + courses.length * 990 }
  },
  'recommend/time_limit_discount': (_, { viewer }) => ({
    courses: [...onSale('series'), ...onSale('micro')]
      .filter(({ card }) => card.discountEndTime)
      .map((course) => courseFor(course, viewer)),
  }),
}
