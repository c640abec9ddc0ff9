/*
 * Serves the recommendation lists: popular consultation services, advisers with their services,
 * and questions. Stored services, people and questions are first ordered or filtered, then paged,
 * and just the rows of the page are shaped for the client.
 */
import type { Id } from '@/api/answers/common'
import type { Consultant } from '@/api/answers/home'
import { expertsIn, summaryOf } from '../data/advisers'
import { consultationDetailOf, consultationOf, serviceOf, services, servicesBy } from '../data/consultations'
import type { Person } from '../data/people'
import { questionFor, questionsIn } from '../data/questions'
import { pageOf, type Endpoints, type Paging } from '../endpoint'

/**
 * Sums up an adviser's services: prices of 9900 and 19900 give that range, and 3 and 5 people give
 * 8. The adviser must offer at least one service, because `Math.min` of no values is Infinity.
 */
function consultantOf(expert: Person): Consultant {
  const offered = servicesBy(expert.uid)
  const prices = offered.map(({ priceE2 }) => priceE2)
  return {
    masterDetail: summaryOf(expert),
    minPriceE2: Math.min(...prices),
    maxPriceE2: Math.max(...prices),
    peopleNum: offered.reduce((sum, { peopleNum }) => sum + peopleNum, 0),
    consultList: offered.map(consultationOf),
  }
}

export const recommend: Endpoints = {
  'consult/get_hot_front_list': (paging: Paging) => {
    // `sort` works in place, so the copy keeps the stored order of the services.
    const hottest = [...services()].sort((a, b) => b.peopleNum - a.peopleNum)
    return { getHotFrontList: pageOf(hottest, paging).list.map(consultationOf) }
  },
  'consult/get_consult_list_by_category_id': (body: Paging & { sceneId?: Id }) => {
    const { list, total } = pageOf(expertsIn(body.sceneId), body)
    return { consultList: list.map(consultantOf), total }
  },
  'consult/get_front_detail': ({ consultId }: { consultId: Id }) => ({
    getFrontDetail: consultationDetailOf(serviceOf(consultId)),
  }),
  'quota/get_quota_front_list': (body: Paging & { sceneId?: Id }, { viewer }) => {
    // `total` counts all questions of the scene, while `questionFor` runs just for the page.
    const { list, total } = pageOf(questionsIn(body.sceneId), body)
    return { getFrontList: list.map((question) => questionFor(viewer, question)), total }
  },
}
