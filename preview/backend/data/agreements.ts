/*
 * Assembles the agreement texts when the module loads, and keeps the versions that each person has
 * signed. A list of clauses goes through agreementOf, which appends the closing clauses, numbers
 * the headings and wraps everything in HTML. Both registration agreements share one list, as do
 * both privacy policies, so an edit to either list changes two agreements.
 */
import type { Agreement } from '@/api/answers/agreement'
import type { AgreementKey } from '@/slices/agreement'
import { personalMemory } from '../memory'
import { samplePeople } from './people'

type Clause = readonly [heading: string, text: string]

/**
 * These end each agreement, and their numbers depend on what precedes them: 4 and 5 after the
 * three cooperation clauses, 7 and 8 after the six of registration.
 */
const closing: Clause[] = [
  ['协议的变更', '本协议如有修改，平台将在应用内提前公告。修改后的内容经你确认后生效。'],
  ['争议解决', '本协议适用中华人民共和国法律。发生争议时，双方应先友好协商；协商不成的，可向平台所在地人民法院起诉。'],
]

const registration: Clause[] = [
  ['账号', '你应使用本人的手机号注册，并妥善保管验证码。账号仅限本人使用，不得出借或转让。'],
  ['服务内容', '平台提供财经资讯、课程、问答咨询、获客工具和产品展示等服务。付费服务的价格以购买页面所示为准。'],
  ['内容规范', '你发布和转发的内容应真实、合法，不得承诺收益，不得侵犯他人的合法权益。'],
  ['风险提示', '平台上的资讯与观点仅供参考，不构成投资建议。市场有风险，投资需谨慎。'],
  ['知识产权', '平台上的文章、课程、海报等内容受法律保护。除使用平台提供的分享功能外，未经许可不得复制或传播。'],
  [
    '服务的中止与终止',
    '你违反法律法规或本协议的，平台可以删除相关内容、限制功能或终止服务。你也可以随时申请注销账号。',
  ],
]

const privacy: Clause[] = [
  ['我们收集的信息', '为提供登录、消息通知和访客统计服务，我们会收集你的手机号、设备信息和使用记录。'],
  ['设备权限', '仅在你使用相应功能时，我们才会申请相机、相册、麦克风和通知权限。拒绝授权不影响其他功能的使用。'],
  ['信息的使用与共享', '上述信息仅用于你所选择的服务。未经你同意，我们不会向第三方提供，法律另有规定的除外。'],
  [
    '信息的存储与保护',
    '你的信息存储于中华人民共和国境内，并经加密传输。超出必要期限后，我们会将其删除或作匿名化处理。',
  ],
  ['未成年人保护', '本平台面向成年人提供服务。如发现误收集了未成年人的个人信息，我们会尽快删除。'],
  ['你的权利', '你可以随时查询、更正或删除个人信息，也可以联系客服注销账号。'],
]

const cooperation: Clause[] = [
  ['合作内容', '你通过平台向客户推荐Varnolo的服务，由持牌的协作专家为客户提供咨询与产品配置。'],
  ['行为规范', '你不得代客户操作账户或收取款项，不得夸大宣传，不得对产品收益作出任何承诺。'],
  ['客户信息', '合作中获知的客户信息仅可用于本协议约定的目的。合作结束后，保密义务继续有效。'],
]

/**
 * Begins with the cooperation clauses, so a change to those reaches this agreement too and shifts
 * its later numbers.
 */
const contract: Clause[] = [
  ...cooperation,
  ['推广费用', '推广费按月结算，于次月 15 日前支付至你本人的账户。相关税费由平台依法代扣代缴。'],
  ['合作期限', '本协议自签署之日起一年内有效。期满前三十日双方均无异议的，自动续期一年。'],
]

/**
 * The index counts from 0 over the joined list, closing clauses included. Both texts are inserted
 * unescaped and must be free of markup.
 */
const clauseOf = ([heading, text]: Clause, index: number) =>
  `<h3 class="title">${index + 1}. ${heading}</h3><p class="text">${text}</p>`

const agreementOf = (subject: string, clauses: Clause[]): Agreement => ({
  version: '1.0',
  subject,
  content: `<div class="agreementWrap">${[...clauses, ...closing].map(clauseOf).join('')}</div>`,
})

export const agreements: Record<AgreementKey, Agreement> = {
  register: agreementOf('Varnolo用户注册协议', registration),
  privacy: agreementOf('Varnolo隐私政策', privacy),
  ifa_register: agreementOf('Varnolo理财师注册协议', registration),
  ifa_privacy: agreementOf('Varnolo理财师隐私政策', privacy),
  varno_cooperation: agreementOf('Varnolo合作协议', cooperation),
  rm_sign_content: agreementOf('Varnolo推广官服务协议', contract),
}

export type SignedVersions = Partial<Record<AgreementKey, string>>

/** The sample client has begun to become a promoter. */
export const signedVersions = personalMemory((uid): SignedVersions =>
  uid === samplePeople.client ? { varno_cooperation: '1.0' } : {},
)
