/*
 * Makes the paid consultations that experts offer, together with their evaluations, and shapes
 * them for lists and for the detail screen. `services` holds the only stored records, and the
 * lookups return those records themselves, so a change to one shows in later answers.
 * `consultationOf` joins a service with a summary of its adviser, and `consultationDetailOf`
 * builds on that row.
 */
import type { Id } from '@/api/answers/common'
import type { Buyer, Consultation, ConsultationDetail, Evaluation, TagGroup } from '@/api/answers/consultation'
import { found } from '../endpoint'
import { memory } from '../memory'
import { daysAgo, pick, scatter, times } from '../samples'
import { adviserOf, goodRateOf, summaryOf } from './advisers'
import { clients, experts, type Person } from './people'

const offers = [
  ['家庭财务全面体检', '梳理收支、负债与保障缺口，给出一份可以马上执行的调整清单。'],
  ['基金持仓一对一诊断', '逐只分析你的持仓，找出重复和风险过高的部分，给出调仓思路。'],
  ['保单整理与保障规划', '看懂家里的每一张保单，该留的留，该补的补，不花冤枉钱。'],
  ['子女教育金怎么准备', '从幼儿园到留学，算清每个阶段的费用，选择合适的储蓄方式。'],
  ['算一算你的退休生活', '测算养老金缺口，安排社保、个人养老金与商业年金的比例。'],
  ['买房换房前的资金安排', '评估首付与月供的承受能力，比较不同的贷款和还款方案。'],
  ['家庭财富传承入门', '了解遗嘱、保险与信托各自的作用，找到适合你家的组合。'],
] as const

const verdicts = [
  '老师很有耐心，把我家的情况一条条理清楚了，收获很大。',
  '没有推销任何产品，建议都很实在。',
  '半小时解决了纠结半年的问题，通话后还发来了要点总结。',
  '讲得通俗易懂，就是时间有点短，下次还会再约。',
  '思路清晰，指出了我一直没注意到的保障缺口。',
]

export const tagGroups: readonly TagGroup[] = [
  { star: 1, starDesc: '非常不满意', tags: '答非所问,态度冷淡,推销产品,没有准时' },
  { star: 2, starDesc: '不满意', tags: '不够专业,讲解含糊,推销产品,没有准时' },
  { star: 3, starDesc: '一般', tags: '建议笼统,时间太短,术语太多' },
  { star: 4, starDesc: '比较满意', tags: '耐心细致,通俗易懂,回复及时' },
  { star: 5, starDesc: '非常满意', tags: '非常专业,耐心细致,通俗易懂,建议实用,客观中立' },
]

/**
 * The fields without `readonly` may be changed in place on the stored record. The evaluations can
 * grow too, but a new one belongs at the front, since the detail shows the first three as the
 * latest.
 */
interface Service {
  readonly consultId: number
  readonly masterId: string
  title: string
  content: string
  priceE2: number
  peopleNum: number
  /** Newest first. */
  readonly evaluations: Evaluation[]
}

/**
 * In hundredths of a yuan, so from 9.90 to 999 yuan. The sample prices, 6800 to 29900, lie within
 * it.
 */
export const PRICE_RANGE = { minPriceE2: 990, maxPriceE2: 99900 }

/**
 * Passes on only whether `kyc` is filled in, not what it holds.
 */
export const buyerOf = ({ uid, nickname, avatar, isMaster, kyc }: Person): Buyer => ({
  uid,
  name: nickname,
  pic: avatar,
  isMaster,
  isProfile: Boolean(kyc),
})

export function evaluationBy(buyer: Person, commentId: number, createTime: number): Evaluation {
  // Ids divisible by four give four stars and the others five. Id 100 gets four stars and the
  // first two tags of that group, while 101 gets five.
  const { star, starDesc, tags } = pick(tagGroups, commentId % 4 === 0 ? 3 : 4)
  const words = { content: pick(verdicts, commentId), tags: tags.split(',').slice(0, 2) }
  return { commentId, star, starDesc, ...words, createTime, userDetail: buyerOf(buyer) }
}

/** Every expert offers two. */
export const services = memory(() =>
  times(experts().length * 2, (index): Service => {
    const expert = pick(experts(), index)
    const [title, promise] = pick(offers, index)
    // Between 23 and 4 evaluations, falling as the index rises, but none for an expert whose rate
    // still reads as newly joined. The number of buyers is a multiple of this count, so it is zero
    // for those experts as well. Staying below 100 also keeps comment ids unique: the first
    // service has 100 to 122, and the second starts at 200.
    const evaluated = goodRateOf(expert) === '新入驻' ? 0 : 23 - (index % 20)
    return {
      consultId: index + 1,
      masterId: expert.uid,
      title,
      content: `${promise}预约时请简单写下你的情况和最想解决的问题，我会在 24 小时内来电。`,
      priceE2: pick([9900, 19900, 6800, 29900, 12800], index),
      peopleNum: evaluated * scatter(index, 2, 6),
      evaluations: times(evaluated, (position) =>
        evaluationBy(pick(clients(), index + position), (index + 1) * 100 + position, daysAgo(1 + position * 4)),
      ),
    }
  }),
)

/**
 * Ids may come as text, hence the conversion. A missing id becomes NaN, which equals nothing, so
 * it ends in the same message as an unknown one.
 */
export const serviceOf = (consultId: Id | undefined) =>
  found(
    services().find((service) => service.consultId === Number(consultId)),
    '该服务不存在或已下架',
  )

export const servicesBy = (uid: Id) => services().filter(({ masterId }) => masterId === String(uid))

/** A service as a row of a list. */
export function consultationOf({ content, evaluations, ...service }: Service): Consultation {
  // Taking `bestFields` out here, and `content` and `evaluations` in the parameter, keeps them out
  // of the row. Where a service and the summary share a field name, the summary's value wins.
  const { bestFields, ...adviser } = summaryOf(adviserOf(service.masterId))
  return { ...service, ...adviser, serveTimeDesc: '30分钟' }
}

/**
 * Each tag once, in the order in which it first appears. Evaluations without tags add nothing.
 */
export const tagsOf = (evaluations: readonly Evaluation[]) => [
  ...new Set(evaluations.flatMap(({ tags }) => tags ?? [])),
]

export function consultationDetailOf(service: Service): ConsultationDetail {
  const { content, evaluations, masterId } = service
  const adviser = adviserOf(masterId)
  // The content is added again because the row leaves it out. The intro is cut to 40 characters
  // after the markup is removed, so that no tag is cut in half. The tags come from all
  // evaluations, though only three of those are sent.
  return {
    ...consultationOf(service),
    ...PRICE_RANGE,
    content,
    intro: content.replace(/<[^>]*>/g, '').slice(0, 40),
    goodPercent: goodRateOf(adviser),
    tags: tagsOf(evaluations),
    hasComment: evaluations.length > 0,
    commentList: evaluations.slice(0, 3),
    masterDetail: summaryOf(adviser),
  }
}
