/*
 * Holds the answered questions and who has paid for or praised which, and shows a question as a
 * given person sees it. The questions are shared records whose counters change in place, while the
 * listened and praised sets belong to one person and hold question ids. `questionFor` joins the
 * two with the adviser's summary at each call, so a purchase or a like shows in the next answer.
 */
import type { Id } from '@/api/answers/common'
import type { Category, Question } from '@/api/answers/question'
import { found } from '../endpoint'
import { memory, personalMemory } from '../memory'
import { hoursAgo, ORIGIN, pick, scatter, times } from '../samples'
import { adviserOf, fields, isInScene, summaryOf } from './advisers'
import { clients, experts, samplePeople, type Person } from './people'

/** Three for each of the `fields`, in rotation. */
const titles = [
  '定投的指数基金亏了 15%，是该继续扣款还是先停一停？',
  '给父母买保险，超过 60 岁还有哪些值得考虑？',
  '手上有 50 万闲钱，三年内用不到，怎么分配比较稳妥？',
  '孩子今年三岁，教育金用年金险存还是用基金定投？',
  '个人养老金账户每年存满 12000 元，到底划不划算？',
  '房贷利率 4.2%，有了余钱要不要提前还款？',
  '年终奖单独计税和并入综合所得，哪一种交得更少？',
  '想把房子留给孩子，赠与、买卖和继承有什么区别？',
  '债券基金最近也在跌，它还算是低风险的产品吗？',
  '已经有了百万医疗险，还有必要再买重疾险吗？',
  '黄金涨了这么多，在家庭资产里占多大比例合适？',
  '打算送孩子出国读本科，应该提前几年开始换汇？',
  '自由职业者自己交社保，选哪一档对退休更有利？',
  '老家的房子一直空着，是卖掉还是继续出租？',
  '公司给的期权快要行权了，个税应该怎么算？',
  '保险金信托的门槛是多少，普通家庭用得上吗？',
  '持有的基金换了基金经理，需要马上赎回吗？',
  '体检查出甲状腺结节，投保时该怎么做健康告知？',
  '存款利率一降再降，到期的大额存单可以换成什么？',
  '两个孩子相差五岁，教育金要不要分开准备？',
  '想在 55 岁退休，每月一万元生活费，现在要存多少？',
  '首套房的月供占家庭收入多少，才不影响生活质量？',
  '赡养老人的专项附加扣除，兄妹之间怎么分摊最合适？',
  '父母出资给我买的婚房，怎样才算我的个人财产？',
]
const askers = ['', '我今年 35 岁，在二线城市工作。', '家庭年收入 40 万左右。', '理财新手想请教：', '老师您好，']

/** A question's words, and the field that it is about. */
export const subjectAt = (index: number) => ({
  title: pick(askers, Math.floor(index / titles.length) + index) + pick(titles, index),
  field: pick(fields, index),
})

interface AnsweredQuestion {
  readonly quotaId: number
  readonly title: string
  readonly field: Category
  readonly masterId: string
  readonly askerId: string
  readonly answerTime: number
  readonly radioTime: number
  /** The upload of an answer that was recorded in the app. */
  readonly vid?: string
  /** Costs nobody anything. */
  readonly isFree: boolean
  /**
   * The counters can be written, unlike the rest, because a sale raises `eavesdropNum` on this
   * shared record.
   */
  eavesdropNum: number
  praiseNum: number
}

/**
 * In hundredths: 100 is shown as 1.
 */
export const EAVESDROP_PRICE_E2 = 100

/** The answered questions, newest first. The sample expert gave every fifth answer; each sample person asked a dozen. */
export const questions = memory(() =>
  times(120, (index): AnsweredQuestion => {
    const masterId = index % 5 === 0 ? samplePeople.expert : pick(experts().slice(1), index).uid
    // Nine slots rotate through the sample people. An empty slot, or a person who would be asking
    // themselves, gives way to another client.
    const regular = Object.values(samplePeople)[(index + 2) % 9]
    return {
      quotaId: index + 1,
      ...subjectAt(index),
      masterId,
      askerId: regular && regular !== masterId ? regular : pick(clients().slice(1), index).uid,
      answerTime: hoursAgo(2 + index * 7),
      radioTime: scatter(index, 24, 66),
      isFree: index % 7 === 3,
      eavesdropNum: scatter(index, 8, 960),
      praiseNum: index % 11 === 10 ? 0 : scatter(index, 1, 8) * 3,
    }
  }),
)

/**
 * Ids may arrive as text, hence `Number`. A missing id becomes NaN, which equals no id, so `found`
 * gets undefined.
 */
export const questionOf = (quotaId: Id | undefined) =>
  found(
    questions().find((question) => question.quotaId === Number(quotaId)),
    '该问题不存在',
  )

export const questionsIn = (sceneId?: Id) => questions().filter(({ field }) => isInScene(field, sceneId))

export const answersBy = (uid: Id) => questions().filter(({ masterId }) => masterId === String(uid))

/** The ids of the questions that a person has paid to hear, oldest first. */
export const listened = personalMemory(
  (uid) =>
    new Set(
      questions()
        .filter(({ quotaId, askerId, masterId }) => quotaId % 8 === 5 && askerId !== uid && masterId !== uid)
        .map(({ quotaId }) => quotaId),
    ),
  () => new Set<number>(),
)

/**
 * Holds question ids, and starts empty for everyone.
 */
export const praised = personalMemory(() => new Set<number>())

/** A question as that person sees it. */
export function questionFor(viewer: Person | undefined, question: AnsweredQuestion): Question {
  // The asker, the field and the upload's id are taken out here, so that they don't reach the
  // viewer with the rest.
  const { field, askerId, vid, ...shown } = question
  const { bestFields, ...adviser } = summaryOf(adviserOf(question.masterId))
  // The asker, the adviser who answered and whoever has the question in `listened` can play it.
  // Being free isn't enough: a free question must still be taken through `listeningSale`, which
  // adds it to that set. Without a viewer it stays locked.
  const canEavesdrop = Boolean(
    viewer && ([askerId, question.masterId].includes(viewer.uid) || listened(viewer).has(question.quotaId)),
  )
  const price = question.isFree ? '限时免费听' : `${EAVESDROP_PRICE_E2 / 100}Varno币偷听`
  return {
    ...shown,
    ...adviser,
    radio: `${ORIGIN}/media/answers/${question.quotaId}`,
    canEavesdrop,
    eavesdropDesc: canEavesdrop ? '播放' : price,
    isLike: Boolean(viewer && praised(viewer).has(question.quotaId)),
  }
}
