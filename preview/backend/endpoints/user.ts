import type { Kyc } from '@/api/answers/user'
import type { ProfileChange } from '@/slices/user'
import { advisers, profileOf } from '../data/people'
import { pageOf, type Endpoints, type Paging } from '../endpoint'
import { ORIGIN } from '../samples'

export const user: Endpoints = {
  'user/profile': (_, { me }) => ({ user: profileOf(me) }),
  'user/set_profile': (change: ProfileChange, { me }) => ({ user: profileOf(Object.assign(me, change)) }),
  'user/logout': (_, caller) => {
    caller.endSession()
    return {}
  },
  'risk/coupon_abuse': () => ({}),

  'user/my': (_, { me }) => ({
    writeArticle: me.isLCS,
    hasDistributionCourse: me.isLCS,
    isOpenQa: me.isMaster,
    inviteUrl: `${ORIGIN}/pages/invite?inviter=V${me.uid}`,
    happy: 0,
  }),
  'coupon/get_user_total': (_, { viewer }) => ({ total: viewer ? 2 : 0 }),

  'user/get_kyc': (_, { me }) => ({ kyc: me.kyc }),
  'user/set_kyc': (kyc: Kyc, { me }) => {
    me.kyc = kyc
    return {}
  },

  'user/unCertified_lcs_list': (paging: Paging) => {
    const { list, total } = pageOf(
      advisers().filter(({ isMaster }) => !isMaster),
      paging,
    )
    const rows = list
      .map(profileOf)
      .map(({ uid, nickname, avatar, maskMobile }) => ({ uid, nickname, avatar, maskMobile }))
    return { total, UnCertifiedLcsList: rows }
  },

  'user/get_role_by_ifa': (_, { viewer }) => ({ ifaRoleEnumList: viewer?.roleList ?? [] }),
  'user/get_support_channel_by_ifa': (_, { viewer }) => ({
    channelMessageList: viewer?.isLCS ? [{ investorChannelId: 'VARNO' }] : [],
  }),
}
