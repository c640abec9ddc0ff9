/*
 * Holds everyone in the preview as one list of mutable records, from which the lookups and groups
 * below are filtered anew on each call. newPerson derives a complete person from a number, so
 * names, pictures and phone numbers stay the same between runs. profileOf turns a record into what
 * the user sees of themselves, and inviterOf searches by the code that it produces.
 */
import type { Gender, Kyc, Profile } from '@/api/answers/user'
import type { RoleKey } from '@/slices/roles'
import { isNewcomer, memory } from '../memory'
import { avatarUrl } from '../pictures'
import { pick, times } from '../samples'

/**
 * Other modules keep these objects and compare them by identity, so a change should be made on the
 * record itself rather than on a copy.
 */
export interface Person {
  readonly uid: string
  nickname: string
  avatar: string
  gender: Gender
  birthday?: string
  /** Empty for a WeChat or Apple account that has no phone yet. */
  mobile: string
  isLCS: boolean
  isMaster: boolean
  isCheckRole: boolean
  roleList: RoleKey[]
  weChat: Profile['weChat']
  kyc?: Kyc
  /** An adviser's firm and position. */
  company?: string
  position?: string
}

/** Who `/app/?as=…` can be. Their phone numbers are 138000 and their uid. */
export const samplePeople = {
  adviser: '10001',
  promoter: '10002',
  expert: '10003',
  client: '10004',
  staff: '10005',
} as const

const surnames = [...'王李张刘陈杨黄赵周吴徐孙朱马胡郭林何高梁郑罗宋']
const givenNames = [
  '雅琴',
  '志远',
  '思涵',
  '浩然',
  '婉清',
  '建国',
  '晓彤',
  '子墨',
  '慧敏',
  '俊杰',
  '静怡',
  '文博',
  '若兰',
  '立新',
]
const companies = ['恒岳财富', '澜舟资本', '嘉禾保险经纪', '启元基金销售', '瑞峰家族办公室', '青禾资产管理']
const positions = ['高级理财规划师', '私人财富顾问', '资深保险经纪人', '基金投资顾问', '家庭资产配置师']

export function newPerson(id: number, traits: Partial<Person> = {}): Person {
  // Worked out before the record so that the WeChat profile carries the same name, including one
  // given in the traits.
  const nickname = traits.nickname ?? pick(surnames, id) + pick(givenNames, id)
  // A five-digit id completes the phone number to 11 digits: 10001 has 13800010001. Firm and
  // position are filled in only for advisers, and the traits come last so that they override
  // anything derived.
  return {
    uid: String(id),
    nickname,
    avatar: avatarUrl(id),
    gender: id % 2 === 0 ? 'FEMALE' : 'MALE',
    mobile: `138000${id}`,
    isLCS: false,
    isMaster: false,
    isCheckRole: false,
    roleList: [],
    weChat: { nickname, avatar: avatarUrl(id) },
    ...(traits.isLCS && { company: pick(companies, id), position: pick(positions, id) }),
    ...traits,
  }
}

const sampleKyc: Kyc = {
  name: '林晓岚',
  gender: 'FEMALE',
  income: 'YEARLY_INCOME_800K',
  invested: ['INVESTED_TYPE_DEPOSIT', 'INVESTED_TYPE_PUBLIC_FUND', 'INVESTED_TYPE_STOCK'],
  availableAsset: 'AVAILABLE_ASSET_1000K',
}

/**
 * The order matters: 10003 has to remain the first expert, because the sample question orders skip
 * the first one to find somebody else. The second group of advisers ends at 21024, which leaves
 * 21025 free for the one added by hand.
 */
export const people = memory(() => [
  newPerson(10001, { nickname: '陈嘉树', isLCS: true }),
  newPerson(10002, { nickname: '林晓岚', isLCS: true, roleList: ['RM'], kyc: sampleKyc }),
  newPerson(10003, { nickname: '周明远', isLCS: true, isMaster: true, roleList: ['AR_FUND'] }),
  newPerson(10004, { nickname: '苏雨桐' }),
  newPerson(10005, { nickname: '何立群', isCheckRole: true }),
  ...times(26, (index) => newPerson(20001 + index, { isLCS: true, isMaster: true })),
  ...times(24, (index) => newPerson(21001 + index, { isLCS: true })),
  // Signs in with 13800021025, and sees the product tab of an insurance adviser.
  newPerson(21025, { isLCS: true, roleList: ['AR_INSURANCE'] }),
  ...times(45, (index) => newPerson(30001 + index)),
])

/**
 * An undefined uid becomes the text 'undefined', which matches nobody.
 */
export const personOf = (uid: number | string | undefined) => people().find((person) => person.uid === String(uid))

export const advisers = () => people().filter(({ isLCS }) => isLCS)
export const experts = () => people().filter(({ isMaster }) => isMaster)
/** The sample clients. */
export const clients = () => people().filter((person) => !person.isLCS && !person.isCheckRole && !isNewcomer(person))

/** Whose code a shared link carries. */
export const inviterOf = (code: string | undefined) =>
  people().find((person) => profileOf(person).invite?.inviter === code)

/** The user's own profile, as the API returns it. */
export function profileOf({ mobile, roleList, kyc, company, position, ...person }: Person): Profile {
  // The full phone number, roles, KYC answers, firm and position are taken out of the spread and
  // do not reach the profile. 13800010001 is shown as 138****0001, and an empty number stays
  // empty. isMaster is tested first because the experts are advisers too. For 10001 the invite
  // code is V10001 and the sign s7pt, the uid in base 36.
  return {
    ...person,
    maskMobile: mobile.replace(/(\d{3})\d{4}/, '$1****'),
    userType: person.isMaster ? 'MASTER' : person.isLCS ? 'LCS' : 'USER',
    hasKyc: Boolean(kyc),
    deleteComment: person.isCheckRole,
    invite: { inviter: `V${person.uid}`, sign: `s${Number(person.uid).toString(36)}` },
  }
}
