/*
 * Builds the adviser side of the sample data: the lists of fields and certificates, a résumé
 * derived from each adviser's uid, and who follows whom. Identity comes from the person record and
 * self-written text from resumeOf; the profile, the directory row and the summary merge the two
 * whenever they are asked for. Follower counts add the follows held in memory to an invented base.
 */
import type { Adviser, AdviserCard, AdviserProfile, AdviserSummary, Certificate } from '@/api/answers/adviser'
import type { Id } from '@/api/answers/common'
import type { Category } from '@/api/answers/question'
import { found } from '../endpoint'
import { isNewcomer, personalMemory } from '../memory'
import { pictureUrl } from '../pictures'
import { daysAgo, pick, scatter, times } from '../samples'
import { experts, people, personOf, type Person } from './people'

/** What advisers are good at, and what questions are about. */
export const fields: readonly Category[] = [
  '基金投资',
  '保险规划',
  '资产配置',
  '子女教育',
  '养老规划',
  '房产置业',
  '税务筹划',
  '财富传承',
].map((categoryName, index) => ({ categoryId: index + 1, categoryName }))

export const certificates: readonly Certificate[] = [
  '国际金融理财师',
  '金融理财师',
  '特许金融分析师',
  '注册会计师',
  '基金从业资格',
  '证券从业资格',
].map((selectName, index) => ({
  selectId: index + 1,
  selectName,
  iconLink: pictureUrl('certificate', index, selectName),
}))

const mottos = [
  '先守住底线，再谈收益',
  '陪 300 个家庭走过两轮牛熊',
  '把复杂的条款讲成大白话',
  '专注中产家庭的长期规划',
  '只推荐自己也会买的产品',
  '前私人银行投资顾问',
  '让每一笔钱都有它的去处',
]
const cities = ['上海', '北京', '深圳', '杭州', '成都', '广州', '南京']
const formerEmployers = ['东澜银行私人银行部', '华屹证券', '安禾人寿', '远汀信托']
const schools = ['江南财经大学', '华东金融学院', '岭海大学', '北辰经贸大学']

/**
 * A year counts as 365 days, leap years included. The experience entries hold their times as text,
 * hence the String.
 */
const yearsAgo = (years: number) => String(daysAgo(years * 365))

/** An adviser who is asked for by uid. */
export function adviserOf(uid: Id | undefined) {
  // Somebody who exists but is not an adviser becomes undefined, so both cases end in the same
  // message.
  const person = personOf(uid)
  return found(person?.isLCS ? person : undefined, '该理财师不存在')
}

/**
 * Reads the list at the uid plus 0, 3 and 6. An adviser's fields thus follow from the uid alone
 * and need no storing, and the profile, the directory and the scene filter agree on them.
 */
export const fieldsOf = ({ uid }: Person) => times(3, (index) => pick(fields, Number(uid) + index * 3))

const namesOf = (categories: readonly Category[]) => categories.map(({ categoryName }) => categoryName).join('、')

/** Beside the text that the résumé page shows, which is reviewed, the card has its own in HTML. */
type Resume = AdviserProfile & Pick<AdviserCard, 'intro' | 'resumeCheckStatus'>

function sampleResume(uid: string): Resume {
  const seed = Number(uid)
  const person = adviserOf(uid)
  // The range starts at 6, above the 4 years of the current job, so that the former job below
  // starts before it ends.
  const years = scatter(seed, 6, 18)
  const paragraphs = [
    `从业 ${years} 年，累计服务 ${scatter(seed, 12, 60) * 10} 余个家庭，擅长${namesOf(fieldsOf(person))}。`,
    '我相信好的规划从了解一个家庭开始：先理清收支与目标，再谈产品。每年至少陪客户做一次全面的财务体检。',
  ]
  // Remainders of the seed spread the variants. Seed 36 gets two certificates, PICTURE_LAYOUT and
  // CLOSE_SUB_QA; seed 37 gets three certificates, AVATAR_LAYOUT and OPEN_SUB_QA.
  return {
    briefIntro: pick(mottos, seed),
    intro: paragraphs.join('\n'),
    resume: paragraphs.map((text) => `<p>${text}</p>`).join(''),
    resumeCheckStatus: 'RESUME_PASS',
    pecList: times(2 + (seed % 2), (index) => pick(certificates, seed + index * 2)),
    workExp: [
      { name: person.company ?? '', job: person.position ?? '', startTime: yearsAgo(4), endTime: '0' },
      { name: pick(formerEmployers, seed), job: '理财经理', startTime: yearsAgo(years), endTime: yearsAgo(4) },
    ],
    eduExp: [
      { schoolName: pick(schools, seed), certificate: pick(['金融学硕士', '经济学学士', '工商管理硕士'], seed) },
    ],
    cardInfo: {
      cardShareType: seed % 4 === 0 ? 'PICTURE_LAYOUT' : 'AVATAR_LAYOUT',
      isShowMobile: 'SHOW_MOBILE',
      isShowWxInfo: 'SHOW_WX_INFO',
      businessMobile: person.mobile,
      weChatId: `licai${uid}`,
      city: pick(cities, seed),
    },
    subQaStatus: seed % 9 === 0 ? 'CLOSE_SUB_QA' : 'OPEN_SUB_QA',
  }
}

/** What advisers have written about themselves. Name, picture, firm and position are the person's own. */
export const resumeOf = personalMemory(sampleResume, (uid): Resume => ({
  cardInfo: { isShowMobile: 'SHOW_MOBILE', businessMobile: adviserOf(uid).mobile },
}))

/** The uids of the advisers and institutions that a person follows, oldest first. */
export const follows = personalMemory(
  (uid) => new Set(experts().flatMap((expert, index) => (index % 2 === 1 && expert.uid !== uid ? expert.uid : []))),
  () => new Set<string>(),
)

/**
 * The sets hold uids as strings while an Id can be a number, and a Set does not match 5 with '5',
 * hence the String. Without a viewer the answer is false.
 */
export const isFollowing = (viewer: Person | undefined, uid: Id) => Boolean(viewer && follows(viewer).has(String(uid)))

/**
 * The base depends on the uid and is 0 for a newcomer. The second part counts everyone in people()
 * who follows the uid now, so one follow or unfollow moves the total by one.
 */
export const fansCountOf = (uid: Id) =>
  (isNewcomer({ uid }) ? 0 : scatter(Number(uid), 60, 4800)) +
  people().filter((person) => isFollowing(person, uid)).length

export const masterTypeOf = ({ isMaster }: Person) => (isMaster ? 'MASTER' : 'LCS')

/**
 * A uid that is divisible by 6, such as 48, shows the label for new arrivals instead of a
 * percentage, just as a newcomer does.
 */
export const goodRateOf = ({ uid }: Person) =>
  Number(uid) % 6 === 0 || isNewcomer({ uid }) ? '新入驻' : `${scatter(Number(uid), 94, 100)}%`

/**
 * The intro and its check status belong to the card, so they are taken out before the rest is
 * spread. What follows the spread wins over the résumé, and company and job likewise replace those
 * in cardInfo. A newcomer's résumé starts with cardInfo alone, so the other résumé fields can be
 * missing.
 */
export function adviserProfileOf(person: Person): AdviserProfile {
  const { intro, resumeCheckStatus, cardInfo, ...resume } = resumeOf(person)
  return {
    ...resume,
    name: person.nickname,
    avatar: person.avatar,
    masterType: masterTypeOf(person),
    fansCount: fansCountOf(person.uid),
    bestField: namesOf(fieldsOf(person)),
    cardInfo: { ...cardInfo, company: person.company, job: person.position },
    qaStatus: person.isMaster ? 'OPEN_QA' : 'CLOSE_QA',
  }
}

/** An adviser as a row of the directory. */
export const directoryRowOf = (person: Person): Adviser => ({
  uid: person.uid,
  identityType: masterTypeOf(person),
  name: person.nickname,
  showName: person.nickname,
  avatar: person.avatar,
  recommendPic: person.avatar,
  briefIntro: resumeOf(person).briefIntro,
  bestFieldStr: namesOf(fieldsOf(person)),
  goodCommentRate: goodRateOf(person),
  fansCount: fansCountOf(person.uid),
})

/**
 * Hands over the fields as categories with their ids, where the directory row joins their names
 * into one string.
 */
export const summaryOf = (person: Person): AdviserSummary => ({
  masterId: person.uid,
  name: person.nickname,
  officePic: person.avatar,
  briefIntro: resumeOf(person).briefIntro,
  bestFields: fieldsOf(person),
})

/** Whether a field belongs to a scene. Scene 0 is all of them. */
export const isInScene = ({ categoryId }: Category, sceneId: Id = 0) =>
  !Number(sceneId) || pick(fields, Math.abs(Number(sceneId)) - 1).categoryId === categoryId

/**
 * One matching field of the three is enough. An undefined scene takes the default 0 in isInScene,
 * which lets every field through.
 */
export const expertsIn = (sceneId?: Id) =>
  experts().filter((expert) => fieldsOf(expert).some((field) => isInScene(field, sceneId)))
