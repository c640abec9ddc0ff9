/*
 * Builds the content of the cards with which a user invites friends or forwards a campaign page;
 * nothing here sends them. Invitations and the guide get their link from invitationLink, which
 * leaves the sharer out when there is no uid. The red packet and anniversary pages use
 * sharedPageLink, which keeps the sharer's keys even when they are empty. The recruiting and live
 * course cards take no sharer, so their links are the same for everyone.
 */
import type { Profile } from '@/api/answers/user'
import { addQuery, getCampaignUrl } from '@/components/format/addresses'
import type { ShareContent } from '@/features/share/ShareItem'
import { os } from '@/platform/device'
import { settings } from '@/settings'

/**
 * Every field is optional, so an empty object stands for a visitor.
 */
type Sharer = Partial<Pick<Profile, 'uid' | 'invite' | 'nickname' | 'weChat'>>

const APP_DESCRIPTION = '包含丰富的金融产品供给、投顾方案、高效展业工具及海量客源'

/** The query members that name the sharer. A missing value goes into the link empty. */
const inviterOf = ({ invite }: Sharer) => ({ inviter: invite?.inviter ?? '', sign: invite?.sign ?? '' })

/**
 * A sharer with a uid but no invite data gives inviter=&sign=&s=my, while one with an undefined or
 * empty uid gives s=my alone.
 */
function invitationLink(pageId: string, source: 'my' | 'lcsinvite', sharer: Sharer) {
  const identity = sharer.uid ? inviterOf(sharer) : {}
  return addQuery(getCampaignUrl(pageId), { ...identity, s: source })
}

/**
 * The ending is added only for a sharer with a uid. Using || rather than ?? lets an empty WeChat
 * nickname fall through to the account's own, and a sharer with neither gets a title that starts
 * at 邀请你.
 */
function invitationTitle({ uid, weChat, nickname }: Sharer, ending = '') {
  if (!uid) return '你的朋友邀请你注册Varnolo'
  return `${weChat?.nickname || nickname || ''}邀请你注册Varnolo${ending}`
}

/** A campaign page as a friend opens it in WeChat. */
const sharedPageLink = (pageId: string, sharer: Sharer) =>
  addQuery(getCampaignUrl(pageId), { clientId: os === 'ios' ? 1 : 2, ...inviterOf(sharer), isShare: true })

// A card that names no picture gets the app's share icon.

export const invitationCard = (sharer: Sharer): ShareContent => ({
  type: 'news',
  title: invitationTitle(sharer, '，高效展业工具'),
  description: APP_DESCRIPTION,
  webpageUrl: invitationLink(settings.invitePageId, 'my', sharer),
})

/**
 * Differs from invitationCard in its link too: s=lcsinvite in place of s=my tells the two sources
 * apart.
 */
export const campaignInvitationCard = (sharer: Sharer): ShareContent => ({
  type: 'news',
  title: invitationTitle(sharer),
  description: '线上营销神器，理财师的展业获客助手',
  webpageUrl: invitationLink(settings.inviteSharePageId, 'lcsinvite', sharer),
})

/**
 * The title does not name the sharer, but the link still does when there is a uid.
 */
export const guideCard = (sharer: Sharer): ShareContent => ({
  type: 'news',
  title: 'Varnolo产品使用指南',
  description: APP_DESCRIPTION,
  webpageUrl: invitationLink(settings.guideSharePageId, 'lcsinvite', sharer),
})

export const redPacketCard = (sharer: Sharer): ShareContent => ({
  title: '快和我一起领红包',
  description: '优秀理财师都在用的获客神器',
  webpageUrl: sharedPageLink(settings.redPacketSharePageId, sharer),
  imageUrl: settings.redPacketShareImageUrl,
})

export const anniversaryCard = (sharer: Sharer): ShareContent => ({
  title: '2020我的职业关键词',
  description: '每一个有梦想、努力奋斗的人都值得尊敬',
  webpageUrl: sharedPageLink(settings.anniversaryPageId, sharer),
  imageUrl: settings.anniversaryShareImageUrl,
})

/**
 * The link is the bare campaign address, with no inviter or source added.
 */
export const recruitingCard = (): ShareContent => ({
  title: '招募Varnolo城市合伙人',
  description: '高效开展财富管理业务，开拓家族办公室、独立理财顾问新模式',
  webpageUrl: getCampaignUrl(settings.recruitingPageId),
  imageUrl: settings.recruitingShareImageUrl,
})

export const liveCourseCard = (): ShareContent => ({
  title: '后疫情时代，A股热点行业如何洗牌',
  description: '华尔街二十余年资管经验大咖，直播解读A股硬科技、TMT、生物医疗、半导体、新兴消费，这些“热点行业”如何把握',
  webpageUrl: settings.liveCourseUrl,
  imageUrl: settings.liveCourseShareImageUrl,
})
