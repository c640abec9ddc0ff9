import type { RoleKey } from '@/slices/roles'
import type { StudiedCourse } from './course'

export type Gender = 'MALE' | 'FEMALE' | 'OTHER' | 'UNSET'

export interface WeChatBinding {
  readonly nickname?: string
  readonly avatar?: string
}

export interface Profile {
  readonly uid: string
  readonly nickname?: string
  readonly avatar?: string
  readonly gender?: Gender
  readonly birthday?: string
  readonly maskMobile?: string
  /** "LCS" or "MASTER" for an adviser. */
  readonly userType?: string
  /** An adviser. */
  readonly isLCS?: boolean
  /** An adviser who is a certified expert. */
  readonly isMaster?: boolean
  readonly isRuvanLcs?: boolean
  readonly isIC?: boolean
  /** May audit certifications. */
  readonly isCheckRole?: boolean
  /** May delete other people's comments. */
  readonly deleteComment?: boolean
  /** The invitation code and its signature, which shared links carry. */
  readonly invite?: { readonly inviter: string; readonly sign: string }
  /** Has filled in the investment information. */
  readonly hasKyc?: boolean
  readonly FollowCount?: number
  readonly weChat?: WeChatBinding | null
}

export interface SignInData {
  readonly user: Profile
  /** False for a WeChat or Apple account that still needs a phone. */
  readonly hasMobile?: boolean
}

/** The counts and amounts of the personal centre. */
export interface UserMy {
  readonly coinAmtE2?: number
  readonly totalAmtE2?: number
  readonly totalCommissionE2?: number
  readonly unpaidCommissionE2?: number
  readonly questionCount?: number
  readonly questionSolvedCount?: number
  readonly questionUnsolvedCount?: number
  readonly eavesdropCount?: number
  readonly couponCount?: number
  readonly consultCount?: number
  readonly courseCount?: number
  /** The course that was studied last. */
  readonly course?: StudiedCourse
  readonly waitingAnswerCount?: number
  readonly waitingConsultCount?: number
  readonly draftCount?: number
  readonly writeArticle?: boolean
  readonly hasDistributionCourse?: boolean
  readonly isOpenQa?: boolean
  readonly inviteUrl?: string
  /** Switches review mode on for this user. */
  readonly happy?: number
}

export interface Kyc {
  readonly name?: string
  readonly gender?: Gender | 'UNSET'
  readonly income?: string
  readonly invested?: readonly string[]
  readonly availableAsset?: string
}

export interface InvestorChannel {
  readonly investorChannelId: string
}

export interface UncertifiedAdviser {
  readonly uid: string
  readonly avatar: string
  readonly name: string
  readonly mobile: string
  readonly createTime: number
  /** A certification of theirs is being processed already. */
  readonly isWaitCheck?: boolean
}

export interface UserAnswers {
  'user/change_we_chat': Pick<Profile, 'weChat'>
  'user/profile': SignInData
  'user/set_profile': SignInData
  'user/my': UserMy
  'user/get_kyc': { kyc?: Kyc }
  'user/unCertified_lcs_list': { total: number; UnCertifiedLcsList?: readonly UncertifiedAdviser[] }
  'coupon/get_user_total': { total: number }
  'user/get_role_by_ifa': { ifaRoleEnumList?: readonly RoleKey[] }
  'user/get_support_channel_by_ifa': { channelMessageList?: readonly InvestorChannel[] }
}
