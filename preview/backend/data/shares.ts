// What an adviser has shared, and who looked at it. Every count and list is worked out from the visits.
import type { Id } from '@/api/answers/common'
import type {
  Attention,
  ShareConfigType,
  SharedContent,
  UserShareConfig,
  Visitor,
  VisitorSort,
} from '@/api/answers/ifa'
import { memory, personalMemory } from '../memory'
import { hoursAgo, pick, scatter, times } from '../samples'
import { activities } from './activities'
import { articleOf, articles, IMPORTED_ARTICLE, type SampleArticle } from './articles'
import { bedtimeLessons } from './bedtimeClass'
import { domesticInsurance } from './domesticInsurance'
import { estates } from './estates'
import { clients, newPerson, personOf, type Person } from './people'
import { productsOf } from './shops'

/** What one person did with one share. */
export interface Visit extends Attention {
  readonly person: Person
  /** Who forwarded it to them, unless it came from the adviser. */
  readonly via?: Person
}

export interface SampleShare {
  readonly shareId: Id
  readonly content: SharedContent
  readonly shareTime: number
  /** The latest first. */
  readonly visits: readonly Visit[]
}

/** The people whom an adviser's shares reach: the app's clients, and others who have only ever used WeChat. */
export const contacts = memory(() => [...clients(), ...times(26, (index) => newPerson(30046 + index))].slice(0, 72))

const ofArticle = ({ articleId, title, articleType }: SampleArticle): SharedContent => ({
  contentType: 'ARTICLE',
  contentId: articleId,
  title,
  articleType,
})

function contentsOf(adviser: Person): SharedContent[] {
  const [activity, lesson] = [pick(activities, 0), pick(bedtimeLessons, 0)]
  const [{ basic }, { detail }] = [pick(domesticInsurance, 0), pick(estates, 0)]
  const otherEstate = pick(estates, 1).detail
  const [own] = productsOf(adviser)
  const product = { contentType: 'PRODUCT' } as const
  const others: (SharedContent | undefined)[] = [
    { contentType: 'CARD', contentId: adviser.uid, title: `${adviser.nickname}的名片` },
    { contentType: 'ACTIVITY', contentId: activity.activityId, title: activity.title },
    {
      contentType: 'MORNING_PAPER',
      contentId: 6001,
      title: '财经早报：三分钟读懂今日市场',
      articleType: 'MORNING_PAPER',
    },
    { contentType: 'INSURE', subContentType: 'SUB_INSURE', contentId: basic.insureId, title: basic.insureName },
    { contentType: 'SHOP', contentId: adviser.uid, title: `${adviser.nickname}的店铺` },
    { contentType: 'BEDTIME_CLASS', contentId: lesson.bedtimeClassId, title: lesson.title },
    { ...product, subContentType: 'SUB_ESTATE', contentId: detail.estateId, title: detail.estateName },
    { contentType: 'MARKET_REVIEW', contentId: 6003, title: '今日收评：沪指震荡收红，消费板块领涨' },
    own && { ...product, subContentType: 'SUB_OTHER', contentId: own.productId, title: own.productName },
    { contentType: 'ARTICLE', contentId: 9999, title: '去年的市场，给我们上了哪三课', isDeleted: true },
    { contentType: 'ESTATE', contentId: otherEstate.estateId, title: otherEstate.estateName },
    { contentType: 'POSTER', contentId: 1, title: '时间是复利的朋友' },
  ]
  return [...articles().slice(0, 13), articleOf(IMPORTED_ARTICLE)]
    .flatMap((article, index) => [article && ofArticle(article), others[index]])
    .filter((content) => content !== undefined)
}

/** Every third visitor forwards the share, and the next two arrive through that forward. */
function visitsOf(position: number, hours: number) {
  const personAt = (index: number) => pick(contacts(), position * 3 + index)
  return times(scatter(position, 3, 14), (index): Visit => {
    const seed = position * 20 + index
    const viewTimes = scatter(seed, 1, 5)
    return {
      person: personAt(index),
      via: index % 3 === 0 ? undefined : personAt(index - (index % 3)),
      viewTimes,
      viewDuration: viewTimes * scatter(seed, 12, 190),
      forwardTimes: index % 3 === 0 ? 1 + (seed % 2) : 0,
      lastViewTime: hoursAgo(hours + index * 0.7),
    }
  })
}

/** The one that was viewed last comes first. */
export const sharesOf = personalMemory(
  (uid): SampleShare[] => {
    const adviser = personOf(uid)
    if (!adviser?.isLCS) return []
    return contentsOf(adviser).map((content, position) => {
      const hours = 0.2 + position * position * 1.5
      return { shareId: 5001 + position, content, shareTime: hoursAgo(hours + 130), visits: visitsOf(position, hours) }
    })
  },
  () => [],
)

/** The adviser's share of that content: the one there is, or a new one that nobody has seen yet. */
export function registerShare(adviser: Person, content: SharedContent) {
  const shares = sharesOf(adviser)
  const isSame = ({ contentType, contentId }: SharedContent) =>
    contentType === content.contentType && `${contentId}` === `${content.contentId}`
  const known = shares.find((share) => isSame(share.content))
  if (known) return known

  const article = content.contentType === 'ARTICLE' && articleOf(content.contentId ?? 0)
  const title = shares.find((share) => share.content.contentType === content.contentType)?.content.title
  const shared = article ? ofArticle(article) : { ...content, title }
  const share = { shareId: 5001 + shares.length, content: shared, shareTime: hoursAgo(0), visits: [] }
  shares.unshift(share)
  return share
}

export const shareConfigsOf = personalMemory(() => new Map<ShareConfigType, UserShareConfig>())

export const newEvents = personalMemory(
  (uid) => ({ num: personOf(uid)?.isLCS ? 6 : 0, hasReadClues: false }),
  () => ({ num: 0, hasReadClues: false }),
)

/** Whoever opens a shared link in a browser is this person. She is bound to no adviser at first. */
export const linkReader = () => pick(contacts(), 2)

/** Counts one more view of the share, which moves to the top of the adviser's list. */
export function recordVisit(adviser: Person, id: Id) {
  const shares = sharesOf(adviser)
  const share = shares.find(({ shareId }) => `${shareId}` === `${id}`)
  if (!share) return

  const person = linkReader()
  const earlier = share.visits.filter((visit) => visit.person === person)
  const others = share.visits.filter((visit) => visit.person !== person)
  const view = { viewTimes: 1, viewDuration: 45, forwardTimes: 0, lastViewTime: hoursAgo(0) }
  shares.splice(shares.indexOf(share), 1)
  shares.unshift({ ...share, visits: [{ person, ...attentionOf([...earlier, view]) }, ...others] })
  newEvents(adviser).num += 1
}

/** An adviser's remarks, by the visitor's union id. */
export const remarksOf = personalMemory(
  () =>
    new Map([
      ['union-30001', '老同学（关注养老）'],
      ['union-30004', '球友，想了解教育金'],
    ]),
  () => new Map(),
)

export const unionIdOf = ({ uid }: Person) => `union-${uid}`

export const hasLeftMobile = ({ uid }: Person) => Number(uid) % 4 === 0

export const visitorOf = (adviser: Person, person: Person): Visitor => ({
  unionId: unionIdOf(person),
  openId: `open-${person.uid}`,
  nickname: person.nickname,
  avatar: person.avatar,
  mobile: hasLeftMobile(person) ? person.mobile : '',
  remark: remarksOf(adviser).get(unionIdOf(person)) ?? '',
})

/** Several visits taken together. */
export function attentionOf(visits: readonly Attention[]): Attention {
  const sum = (member: keyof Attention) => visits.reduce((total, visit) => total + visit[member], 0)
  return {
    viewTimes: sum('viewTimes'),
    viewDuration: sum('viewDuration'),
    forwardTimes: sum('forwardTimes'),
    lastViewTime: Math.max(0, ...visits.map(({ lastViewTime }) => lastViewTime)),
  }
}

/** A person's visits to an adviser's shares, the latest first. */
export const visitsBy = (adviser: Person, unionId: string) =>
  sharesOf(adviser)
    .flatMap((share) =>
      share.visits.flatMap((visit) => (unionIdOf(visit.person) === unionId ? { ...visit, share } : [])),
    )
    .sort((a, b) => b.lastViewTime - a.lastViewTime)

const sortedBy = {
  VIEW_TIMES: 'viewTimes',
  FORWARD_TIMES: 'forwardTimes',
  VIEW_DURATION: 'viewDuration',
  VIEW_TIME: 'lastViewTime',
} as const

export const sorted = <Row extends Attention>(rows: readonly Row[], sort: VisitorSort = 'VIEW_TIME') =>
  [...rows].sort((a, b) => b[sortedBy[sort]] - a[sortedBy[sort]])

/** Everybody who has looked at something of the adviser's, with what they looked at last. */
export const audienceOf = (adviser: Person) =>
  contacts().flatMap((person) => {
    const visits = visitsBy(adviser, unionIdOf(person))
    return visits[0] ? { person, ...attentionOf(visits), lastViewed: visits[0].share.content } : []
  })
