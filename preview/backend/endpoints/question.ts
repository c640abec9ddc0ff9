import type { Id } from '@/api/answers/common'
import { adviserOf, expertsIn, fields, isFollowing, summaryOf } from '../data/advisers'
import { commentCountOf } from '../data/comments'
import { consultationOf, servicesBy } from '../data/consultations'
import { answersBy, praised, questionFor, questionOf, questionsIn } from '../data/questions'
import { pageOf, type Endpoints, type Paging } from '../endpoint'

export const question: Endpoints = {
  'quota/get_front_list': (body: Paging & { masterId: Id }, { viewer }) => ({
    getFrontList: pageOf(answersBy(body.masterId), body).list.map((answer) => questionFor(viewer, answer)),
  }),
  'quota/get_front_detail': ({ quotaId }: { quotaId: Id }, { viewer }) => {
    const asked = questionOf(quotaId)
    const related = questionsIn(asked.field.categoryId).filter((other) => other !== asked)
    return {
      getFrontDetail: {
        ...questionFor(viewer, asked),
        commentCount: commentCountOf('QUOTA', quotaId),
        follow: isFollowing(viewer, asked.masterId),
        hotList: related.slice(0, 3).map((other) => questionFor(viewer, other)),
      },
    }
  },
  'quota/praise': ({ quotaId }: { quotaId: Id }, { me }) => {
    const asked = questionOf(quotaId)
    const wasLiked = praised(me).delete(asked.quotaId)
    if (!wasLiked) praised(me).add(asked.quotaId)
    asked.praiseNum += wasLiked ? -1 : 1
    return {}
  },

  'tag/get_fast_quota_category': () => ({ categoryList: fields }),
  'tag/get_fast_quota_category_master_id': ({ categoryId }: { categoryId: Id }, { viewer }) => ({
    masterId: expertsIn(categoryId).find((expert) => expert !== viewer)?.uid,
  }),
  'quota/fast_quota_result_page': ({ masterId }: { masterId: Id }, { viewer }) => ({
    masterDetail: summaryOf(adviserOf(masterId)),
    isFollow: isFollowing(viewer, masterId),
    consultList: servicesBy(masterId).map(consultationOf),
    quotaList: answersBy(masterId)
      .slice(0, 3)
      .map((answer) => questionFor(viewer, answer)),
  }),
}
