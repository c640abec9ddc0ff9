/*
 * Serves questions to readers and lets advisers answer or decline them. Reading goes through
 * `questionFor`, which fits a question to the viewer. Answering links two stores: a waiting order
 * becomes a published question under the same `quotaId`, and the order's state changes with it.
 * The recording id saved at that point is what `quota/get_play_auth` later uses for playback.
 */
import type { Id } from '@/api/answers/common'
import { adviserOf, expertsIn, fields, fieldsOf, isFollowing, resumeOf, summaryOf } from '../data/advisers'
import { commentCountOf } from '../data/comments'
import { consultationOf, servicesBy } from '../data/consultations'
import { refund, waitingQuestionOf } from '../data/orders'
import { samplePeople } from '../data/people'
import { answersBy, praised, questionFor, questionOf, questions, questionsIn } from '../data/questions'
import { found, pageOf, refuse, type Endpoints, type Paging } from '../endpoint'
import { playAuthOf } from '../media'
import { now } from '../samples'

interface AnswerBody {
  quotaId: Id
  /** The id of the uploaded recording. */
  radio: string
  radioTime: number
  categoryId: number
}

export const question: Endpoints = {
  'quota/get_front_list': (body: Paging & { masterId: Id }, { viewer }) => ({
    getFrontList: pageOf(answersBy(body.masterId), body).list.map((answer) => questionFor(viewer, answer)),
  }),
  'quota/get_front_detail': ({ quotaId }: { quotaId: Id }, { viewer }) => {
    const asked = questionOf(quotaId)
    // The question itself is left out by identity, so this relies on both lookups returning the
    // same stored object.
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
    // `delete` returns whether the like was there, so one call both removes it and tells which way
    // to toggle. A first request adds the like and raises the count by 1; a second undoes both.
    const wasLiked = praised(me).delete(asked.quotaId)
    if (!wasLiked) praised(me).add(asked.quotaId)
    asked.praiseNum += wasLiked ? -1 : 1
    return {}
  },

  'quota/get_play_auth': ({ quotaId }: { quotaId: Id }, { me }) => {
    const asked = questionOf(quotaId)
    // The flag is worked out again for this person, so playback does not depend on what the client
    // was shown earlier.
    if (!questionFor(me, asked).canEavesdrop) refuse(9000403, '偷听后才能播放')
    // A question without a recording id gets a made-up one: `quotaId` 7 gives `answer-7`.
    return playAuthOf(asked.vid ?? `answer-${quotaId}`)
  },

  'quota/quota_update': ({ quotaId, radio, radioTime, categoryId }: AnswerBody, { me }) => {
    // Just a question still waiting for this adviser may be answered, which keeps one order from
    // being published twice.
    const order = waitingQuestionOf(me, quotaId)
    // The adviser's chosen category wins, then the field of the order, then the adviser's own
    // first field.
    const field = found(fields.find((other) => other.categoryId === categoryId) ?? order.field ?? fieldsOf(me)[0])
    const answer = { title: order.title, field, answerTime: now(), radioTime, vid: radio }
    const parties = { masterId: me.uid, askerId: order.buyer.uid }
    // The new question reuses the order's `quotaId`, so links to the order also find the answer.
    // It goes to the front of the store, ahead of older answers.
    questions().unshift({ ...answer, ...parties, quotaId: order.quotaId, isFree: false, eavesdropNum: 0, praiseNum: 0 })
    // State 4 takes the order from the adviser's type 1 list to type 2, and puts it in the buyer's
    // type 2.
    order.quotaState = 4
    // Copied from the answer, not read from the clock again, so both records show the same time.
    order.answerTime = answer.answerTime
    return {}
  },
  'quota/un_answer': ({ quotaId }: { quotaId: Id }, { me }) => {
    const order = waitingQuestionOf(me, quotaId)
    // State 5 ends the wait without publishing anything, so the buyer is refunded and the order
    // stays in the buyer's type 1 list.
    order.quotaState = 5
    refund(order)
    return {}
  },
  'master/open_qa': ({ qaStatus }: { qaStatus: 'OPEN_SUB_QA' | 'CLOSE_SUB_QA' }, { me }) => {
    // Writes into the stored resume, so other readers of it see the new status.
    Object.assign(resumeOf(me), { subQaStatus: qaStatus })
    return {}
  },

  'tag/get_fast_quota_category': () => ({ categoryList: fields }),
  // The sample expert gets every quick question but their own, so that each can be answered in the preview.
  'tag/get_fast_quota_category_master_id': ({ categoryId }: { categoryId: Id }, { viewer }) => ({
    masterId: [adviserOf(samplePeople.expert), ...expertsIn(categoryId)].find((expert) => expert !== viewer)?.uid,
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
