// Every build setting. `.env.example` lists the variables; without them the app talks to the preview's back end.
// `platform/modules/` reads its own three: the channel, and WeChat's app id and universal link.
import { preview } from '@/platform/preview'

export const previewOrigin = process.env.EXPO_PUBLIC_PREVIEW_ORIGIN || preview?.origin || 'http://localhost:8080'

const previewPublicKey = `-----BEGIN PUBLIC KEY-----
MIIBIjANBgkqhkiG9w0BAQEFAAOCAQ8AMIIBCgKCAQEApwhI7Masrg7WLmm1k9tI
8tKVK7FFjpT2bMBbA7071Ibp/Q+wRmPDRdfvMJX5bojvp3NwpHwF8A94h44TmhsY
f2C4OwqJteytuqF7yWERAeZq9GyB6Ii8ZM8GMSpL6IDJOEMFiX/bArWlWH3x7yNT
0UrS+IibRCLsgaZAfnvvTeRkYCIaGSeAnZgkG9cunFxB40XOUCpLgnh82XwC28in
l9iyx2ashZXI6sOGxuXF+6DLdDFouEjPF/b1/JkQ6WzZ+kks1cM3AoXd/O3RQY1f
/DVE9lBpKKA/rXwOJ3plA7hPNvQjuYSWMn4gEXOnCBqqIslACWhurBgihJpNU06o
QQIDAQAB
-----END PUBLIC KEY-----`

// Expo fills in `process.env.EXPO_PUBLIC_…` only where the name is written out.
const built = {
  apiHost: process.env.EXPO_PUBLIC_API_HOST || `${previewOrigin}/api`,
  brioHost: process.env.EXPO_PUBLIC_BRIO_HOST || `${previewOrigin}/brio`,
  /** Stands before every brio path. */
  brioSet: process.env.EXPO_PUBLIC_BRIO_SET || '',

  h5Host: process.env.EXPO_PUBLIC_H5_HOST || previewOrigin,
  brioH5Host: process.env.EXPO_PUBLIC_BRIO_H5_HOST || previewOrigin,
  moxiFundH5Host: process.env.EXPO_PUBLIC_MOXI_FUND_H5_HOST || previewOrigin,
  quentaH5Host: process.env.EXPO_PUBLIC_QUENTA_H5_HOST || previewOrigin,
  mobileSiteUrl: process.env.EXPO_PUBLIC_MOBILE_SITE_URL || previewOrigin,

  /** Tells the address of the medium that a play credential stands for. */
  mediaHost: process.env.EXPO_PUBLIC_MEDIA_HOST || `${previewOrigin}/media`,

  imageHost: process.env.EXPO_PUBLIC_IMAGE_HOST || previewOrigin,
  /** Empty: the picture that comes with the app. */
  defaultAvatarUrl: process.env.EXPO_PUBLIC_DEFAULT_AVATAR_URL || '',
  /** For a shared article without a picture. Empty: the default share icon. */
  articleShareIconUrl: process.env.EXPO_PUBLIC_ARTICLE_SHARE_ICON_URL || '',
  /** For a shared business-school course. Empty: the default share icon. */
  collegeShareIconUrl: process.env.EXPO_PUBLIC_COLLEGE_SHARE_ICON_URL || '',
  /** Takes complaints about an article's rights. */
  copyrightEmail: process.env.EXPO_PUBLIC_COPYRIGHT_EMAIL || 'copyright@varnolo.example',

  /** Answers 204 to a phone that is online. */
  reachabilityUrl: process.env.EXPO_PUBLIC_REACHABILITY_URL || `${previewOrigin}/generate_204`,

  /** The invitation campaign: the ids of its page and of the page that a shared link leads to, and its thumbnail. */
  act625PageId: process.env.EXPO_PUBLIC_ACT625_PAGE_ID || 'act625',
  act625LandingPageId: process.env.EXPO_PUBLIC_ACT625_LANDING_PAGE_ID || 'act625-landing',
  /** Where a poster's QR code leads when the poster has no link of its own. */
  posterPageId: process.env.EXPO_PUBLIC_POSTER_PAGE_ID || 'download',
  /** What a poster's QR code holds when its link is too long for one. Empty: the page above. */
  defaultQrCodeUrl: process.env.EXPO_PUBLIC_DEFAULT_QR_CODE_URL || '',
  act625ShareImageUrl: process.env.EXPO_PUBLIC_ACT625_SHARE_IMAGE_URL || `${previewOrigin}/pictures/square/625.svg`,

  /** The campaign pages that tell how to earn red packets, and how to use the app. */
  earnCashPageId: process.env.EXPO_PUBLIC_EARN_CASH_PAGE_ID || 'earn-cash',
  guidePageId: process.env.EXPO_PUBLIC_GUIDE_PAGE_ID || 'guide',
  /** The campaign page that invites a user to become a certified expert. */
  becomeMasterPageId: process.env.EXPO_PUBLIC_BECOME_MASTER_PAGE_ID || 'become-master',
  /** The campaign page that explains the editor of custom products. */
  shopHelpPageId: process.env.EXPO_PUBLIC_SHOP_HELP_PAGE_ID || 'shop-help',

  /** The campaign page that introduces the promoter scheme, and the host and name of the scheme's notice page. */
  promoterPageId: process.env.EXPO_PUBLIC_PROMOTER_PAGE_ID || 'promoter',
  noticePageHost: process.env.EXPO_PUBLIC_NOTICE_PAGE_HOST || previewOrigin,
  noticePageId: process.env.EXPO_PUBLIC_NOTICE_PAGE_ID || 'promoter-notice',
  /** The campaign page that opens in place of a shared activity, in a WeChat that has no mini programs. */
  activityFallbackPageId: process.env.EXPO_PUBLIC_ACTIVITY_FALLBACK_PAGE_ID || 'activity',
  /** The thumbnail of a shared binding link. */
  bindShareImageUrl: process.env.EXPO_PUBLIC_BIND_SHARE_IMAGE_URL || `${previewOrigin}/pictures/square/124.svg`,

  /** The campaign pages that introduce the private assistant: for domestic insurance and property, and for overseas. */
  domesticAssistantPageId: process.env.EXPO_PUBLIC_DOMESTIC_ASSISTANT_PAGE_ID || 'assistant-domestic',
  overseasAssistantPageId: process.env.EXPO_PUBLIC_OVERSEAS_ASSISTANT_PAGE_ID || 'assistant-overseas',
  /** The public register of internet insurance, which the notice under the products names. */
  insuranceDisclosureUrl: process.env.EXPO_PUBLIC_INSURANCE_DISCLOSURE_URL || 'https://disclosure.insurance.example',
  servicePhone: process.env.EXPO_PUBLIC_SERVICE_PHONE || '4000000000',

  /** The campaign pages that shared invitations lead to: from the invite screen, the campaign and the guide. */
  invitePageId: process.env.EXPO_PUBLIC_INVITE_PAGE_ID || 'invite',
  inviteSharePageId: process.env.EXPO_PUBLIC_INVITE_SHARE_PAGE_ID || 'invite-share',
  guideSharePageId: process.env.EXPO_PUBLIC_GUIDE_SHARE_PAGE_ID || 'guide-share',
  /** The picture behind the top of the invitation campaign's page, 1125 × 1980. */
  inviteHeadImageUrl:
    process.env.EXPO_PUBLIC_INVITE_HEAD_IMAGE_URL || `${previewOrigin}/pictures/campaignHead/58/邀请有礼.svg`,
  /** The campaign pages of the October invitation, the tasks and an adviser's yearly report. */
  inviteOctoberPageId: process.env.EXPO_PUBLIC_INVITE_OCTOBER_PAGE_ID || 'invite-october',
  taskPageId: process.env.EXPO_PUBLIC_TASK_PAGE_ID || 'tasks',
  adviserReportPageId: process.env.EXPO_PUBLIC_ADVISER_REPORT_PAGE_ID || 'adviser-report',
  /** The morning paper's red packets: the campaign page, the shared page, its thumbnail, and the WeChat account. */
  redPacketPageId: process.env.EXPO_PUBLIC_RED_PACKET_PAGE_ID || 'red-packet',
  redPacketSharePageId: process.env.EXPO_PUBLIC_RED_PACKET_SHARE_PAGE_ID || 'red-packet-share',
  redPacketShareImageUrl:
    process.env.EXPO_PUBLIC_RED_PACKET_SHARE_IMAGE_URL || `${previewOrigin}/pictures/square/46.svg`,
  redPacketAccountId: process.env.EXPO_PUBLIC_RED_PACKET_ACCOUNT_ID || 'kezingservice',
  /** The anniversary: its campaign page and share thumbnail. */
  anniversaryPageId: process.env.EXPO_PUBLIC_ANNIVERSARY_PAGE_ID || 'anniversary',
  anniversaryShareImageUrl:
    process.env.EXPO_PUBLIC_ANNIVERSARY_SHARE_IMAGE_URL || `${previewOrigin}/pictures/square/30.svg`,
  /** Recruiting: its campaign page, share thumbnail and contact number. */
  recruitingPageId: process.env.EXPO_PUBLIC_RECRUITING_PAGE_ID || 'recruiting',
  recruitingShareImageUrl:
    process.env.EXPO_PUBLIC_RECRUITING_SHARE_IMAGE_URL || `${previewOrigin}/pictures/square/35.svg`,
  recruitingPhone: process.env.EXPO_PUBLIC_RECRUITING_PHONE || '13800010000',
  /** The live course: its campaign page, share thumbnail, and its address at the streaming host. */
  liveCoursePageId: process.env.EXPO_PUBLIC_LIVE_COURSE_PAGE_ID || 'live',
  liveCourseShareImageUrl:
    process.env.EXPO_PUBLIC_LIVE_COURSE_SHARE_IMAGE_URL || `${previewOrigin}/pictures/square/72.svg`,
  liveCourseUrl: process.env.EXPO_PUBLIC_LIVE_COURSE_URL || `${previewOrigin}/pages/live`,

  /** The API host of a developer environment, with `{name}` where the environment's name goes. */
  testEnvHost: process.env.EXPO_PUBLIC_TEST_ENV_HOST || `${previewOrigin}/env/test/{name}`,
  devEnvHost: process.env.EXPO_PUBLIC_DEV_ENV_HOST || `${previewOrigin}/env/dev/{name}`,
  preEnvHost: process.env.EXPO_PUBLIC_PRE_ENV_HOST || `${previewOrigin}/env/pre/{name}`,

  varnoMiniProgramId: process.env.EXPO_PUBLIC_VARNO_MINI_PROGRAM_ID || 'gh_preview_varno',
  actMiniProgramId: process.env.EXPO_PUBLIC_ACT_MINI_PROGRAM_ID || 'gh_preview_act',
  serviceWeChatId: process.env.EXPO_PUBLIC_SERVICE_WECHAT_ID || 'huxa-service',
  /** For a training camp's period that names no teacher of its own. */
  classTeacherWeChatId: process.env.EXPO_PUBLIC_CLASS_TEACHER_WECHAT_ID || 'ruvanmoxi',
  officialAccountId: process.env.EXPO_PUBLIC_OFFICIAL_ACCOUNT_ID || 'varnoservice',
  /** How the address of every official account's article begins. */
  weChatArticlePrefix: process.env.EXPO_PUBLIC_WECHAT_ARTICLE_PREFIX || 'https://mp.weixin.qq.com/',
  /** The host of the link in a person's own WeChat QR code. */
  weChatContactHost: process.env.EXPO_PUBLIC_WECHAT_CONTACT_HOST || 'u.wechat.com',

  /** Encrypts an identity-card number for the brio platform: RSA, as a PEM block. */
  encryptPublicKey: process.env.EXPO_PUBLIC_ENCRYPT_PUBLIC_KEY || previewPublicKey,
}

export const settings: Readonly<typeof built> = new Proxy(built, {
  get: (_, name: keyof typeof built) => preview?.settings[name] ?? built[name],
})

export const appConfig = {
  name: 'qd',
  displayName: 'qd',
  apiVersion: '1.0.0',
  /** The version of the stored state. One of another version loses `purgeKeys`; with "*", all but `persistKeys`. */
  purgeVersion: 20171227000,
  purgeKeys: ['plan'] as readonly string[],
  persistKeys: [] as readonly string[],
}
