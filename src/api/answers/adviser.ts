import type { Id } from './common'
import type { Category, Question } from './question'
import type { Gender } from './user'

/** A certified expert, or an ordinary adviser. */
export type MasterType = 'MASTER' | 'LCS'

/** An adviser or an institution, as the directory lists them. */
export interface Adviser {
  readonly uid: string
  readonly identityType?: MasterType | 'INSTITUTE'
  readonly name?: string
  readonly showName?: string
  readonly avatar?: string
  readonly recommendPic?: string
  readonly briefIntro?: string
  readonly bestFieldStr?: string
  /** A percentage, or "新入驻" for a newcomer. */
  readonly goodCommentRate?: string
  readonly fansCount?: number
}

/** An adviser, as a question, a service or an order names them. */
export interface AdviserSummary {
  readonly masterId?: string
  readonly name?: string
  readonly officePic?: string
  readonly briefIntro?: string
  readonly bestFields?: readonly Category[]
}

export interface CardInfo {
  /** Holds either the header's style or the shared page's layout, whichever was chosen last. */
  readonly cardShareType?: 'AVATAR_LAYOUT' | 'PICTURE_LAYOUT' | 'FIRST_LAYOUT' | 'SECOND_LAYOUT'
  readonly isShowMobile?: 'SHOW_MOBILE' | 'HIDE_MOBILE'
  readonly isShowWxInfo?: 'SHOW_WX_INFO' | 'HIDE_WX_INFO'
  readonly businessMobile?: string
  readonly weChatId?: string
  /** The text that the adviser's WeChat code holds. */
  readonly qrCode?: string
  readonly company?: string
  readonly job?: string
  readonly city?: string
  readonly serveClients?: number | string
  /** In units of 10,000 yuan. */
  readonly manageWealth?: string
}

export interface Certificate {
  readonly selectId: number
  readonly selectName: string
  readonly iconLink: string
}

export interface WorkExperience {
  /** The employer. */
  readonly name: string
  readonly job: string
  /** In seconds. */
  readonly startTime: string
  /** In seconds; "0" for "until now". */
  readonly endTime: string
}

export interface Education {
  readonly schoolName: string
  /** The degree. */
  readonly certificate?: string
}

export interface AdviserProfile {
  readonly name?: string
  readonly avatar?: string
  readonly briefIntro?: string
  readonly masterType?: MasterType
  readonly loginMobile?: string
  readonly fansCount?: number
  /** HTML. */
  readonly resume?: string
  readonly bestField?: string
  readonly pecList?: readonly Certificate[]
  readonly workExp?: readonly WorkExperience[]
  readonly eduExp?: readonly Education[]
  readonly cardInfo?: CardInfo
  /** Whether the platform lets the adviser take questions. */
  readonly qaStatus?: 'OPEN_QA' | 'CLOSE_QA'
  /** Whether the adviser wants to. */
  readonly subQaStatus?: 'OPEN_SUB_QA' | 'CLOSE_SUB_QA'
}

/** What an edit of the profile can change. */
export interface BaseInfo extends Pick<AdviserProfile, 'avatar' | 'briefIntro' | 'resume' | 'workExp' | 'eduExp'> {
  readonly uid?: Id
  readonly username?: string
  readonly gender?: Gender
  readonly birthday?: string
  readonly pec?: readonly Certificate[]
}

/** An entry of an adviser's timeline. */
export type CircleItem = {
  readonly likeCount?: number
  readonly commentCount?: number
  readonly isLike?: boolean
  readonly postTime: number
} & ({ readonly type: 'ARTICLE'; readonly momentId: number } | { readonly type: 'OPINION'; readonly commentId: number })

export interface AdviserDetail {
  readonly profile?: AdviserProfile
  readonly isFollow?: boolean
  readonly quota?: { readonly getFrontList?: readonly Question[] }
  readonly masterCircle?: readonly CircleItem[]
}

/** The résumé page. */
export interface AdviserCard extends Pick<
  AdviserProfile,
  'name' | 'avatar' | 'briefIntro' | 'bestField' | 'workExp' | 'eduExp'
> {
  readonly officePic?: string
  readonly intro?: string
  readonly resumeCheckStatus?: 'RESUME_UNCHECK' | 'RESUME_PASS'
  /** The certificates' names, as one text. */
  readonly pec?: string
  readonly isFollow?: boolean
}

export interface AdviserAnswers {
  'master/home': { recommend?: readonly Adviser[] }
  'master/list': { masterList?: readonly Adviser[] }
  'master/lcs_list': { masterList?: readonly Adviser[] }
  'institute/list': { list?: readonly Adviser[] }
  'master/detail': AdviserDetail
  'master/get_circle': Pick<AdviserDetail, 'masterCircle'>
  'master/card': AdviserCard
  'master/get_pec_select_list': { selectList?: readonly Certificate[] }
}
