/*
 * Builds each person's message centre: the system and service lists, the reactions they received,
 * their unread dots and their notification switches. Fixed notices carry neither id nor time until
 * listOf numbers and dates them. An adviser's booking messages are derived from the orders on each
 * call instead of being stored in the inbox, and fullMessageOf expands a list entry into the page
 * that opens.
 */
import type { FullMessage, Message } from '@/api/answers/message'
import type { RedDot, Switch } from '@/slices/message'
import { personalMemory } from '../memory'
import { pictureUrl } from '../pictures'
import { hoursAgo, now, ORIGIN, pick, times } from '../samples'
import { bookings, ordersOf } from './orders'
import type { Person } from './people'
import { receivedComments, receivedLikes } from './reactions'

/**
 * The id and time are left out because they depend on a notice's place in a list, and the same
 * notice can appear there several times.
 */
type Notice = Omit<Message, 'msgId' | 'time'>

/**
 * The route is the part of the link after the scheme, with its query string if it has one. Without
 * a picture, picUrl stays undefined.
 */
const activity = (messageTitle: string, content: string, route: string, picUrl?: string): Notice => ({
  typeStatus: 'SYSTEM_ACTIVITY',
  messageTitle,
  content,
  picUrl,
  jumpUrl: `tesk://${route}`,
})

/** Each opens its screen. To some screens the app has no other way. */
const activities: readonly Notice[] = [
  activity(
    '商学院本月上新',
    '新课已上线，前两节可免费试听，通勤路上就能学完一节。',
    'KezCourseDetail?courseId=301',
    pictureUrl('tallBanner', 12, '商学院本月上新\n每天十分钟，练好基本功'),
  ),
  activity('每日抽奖', '每天一次机会，红包、好礼和优惠券等你来拿。', 'Lottery'),
  activity('理财讲堂：十分钟听懂一个理财问题', '名家精讲和金牌理财师讲堂，随时可学。', 'Course'),
  activity(
    '邀请同行，一起成长',
    '每邀请一位都有奖励。',
    'Invite',
    pictureUrl('tallBanner', 7, '邀请同行，一起成长\n每邀请一位都有奖励'),
  ),
  activity('1对1语音咨询', '半小时，和理财师一起理清一家人的账。', 'ConsultRegion'),
  activity('送你一门课程', '用体验码 VARNO2026STUDY88 兑换《家庭资产配置十二讲》。', 'Exchange'),
  activity('完善个人资料', '换上头像和昵称，让大家认识你。', 'Account'),
]

/**
 * None of these has a jumpUrl, unlike the activities with which the inbox alternates them.
 */
const notices: readonly Notice[] = [
  {
    typeStatus: 'SYSTEM_NOTICE',
    messageTitle: '系统维护通知',
    content: '本周六 02:00 至 04:00 进行系统升级，期间提现功能暂停使用。',
  },
  {
    typeStatus: 'SYSTEM_COUPON_ARRIVAL',
    messageTitle: '提问券已到账',
    content: '送你一张提问券，可免费向理财师提问一次。',
  },
  {
    typeStatus: 'SYSTEM_EAVESDROP_ARRIVAL',
    messageTitle: '获得一次免费偷听',
    content: '去听听理财师怎么回答大家关心的问题。',
  },
  { typeStatus: 'SYSTEM_COUPON_EXPIRES', messageTitle: '你有优惠券即将过期', content: '三天后失效，记得及时使用。' },
  {
    typeStatus: 'SYSTEM_NOTICE',
    messageTitle: '谨防冒充客服的诈骗',
    content: '我们不会以任何理由索要验证码，也不会要求你向个人账户转账。',
  },
  {
    typeStatus: 'SYSTEM_QUESTION_UNUSED',
    messageTitle: '你的提问券还没有用',
    content: '有理财上的疑问，就问问理财师吧。',
  },
  { typeStatus: 'SYSTEM_ACTIVITY', messageTitle: '线上沙龙即将开始报名', content: '报名入口开放后，我们会再通知你。' },
]

const welcome: Notice = {
  typeStatus: 'SYSTEM_WELCOME_NEW',
  messageTitle: '欢迎来到Varnolo',
  content: '三分钟了解早报、海报、名片和访客雷达的用法。',
  jumpUrl: `${ORIGIN}/act/cms/guide`,
}

const service: readonly Notice[] = [
  { messageTitle: '你的提问已得到回答', content: '理财师已用语音回答了你的问题，点击收听。' },
  { messageTitle: '咨询预约成功', content: '理财师将在 24 小时内与你电话沟通，请保持手机畅通。' },
  { messageTitle: '服务已完成', content: '本次咨询已结束，欢迎对理财师的服务做出评价。' },
]

/**
 * Ids count up from firstId, and the gaps between times widen with the square of the index: 1, 10,
 * 37 and 82 hours ago for the first four. The list therefore runs from newest to oldest.
 */
const listOf = (firstId: number, list: readonly Notice[]): Message[] =>
  list.map((notice, index) => ({ ...notice, msgId: firstId + index, time: hoursAgo(1 + index * index * 9) }))

/**
 * The first state alternates 11 activities with 11 notices and ends with the welcome, giving
 * system ids 1001 to 1023; service ids run from 2001 to 2014, so the two do not meet. The second
 * state puts the welcome first and replaces the staggered times with the present one.
 */
export const inbox = personalMemory(
  () => ({
    system: listOf(1001, [...times(11, (index) => [pick(activities, index), pick(notices, index)]).flat(), welcome]),
    service: listOf(
      2001,
      times(14, (index) => pick(service, index)),
    ),
    COMMENT: receivedComments(),
    LIKE: receivedLikes(),
  }),
  () => ({
    system: listOf(1001, [welcome, ...activities]).map((message) => ({ ...message, time: now() })),
    service: [],
    COMMENT: [],
    LIKE: [],
  }),
)

/** An adviser's newest bookings, each with the link to its order: no screen of the app leads there. */
export const bookingMessagesFor = (adviser: Person): Message[] =>
  ordersOf(bookings(), 'adviser', adviser)
    .slice(0, 8)
    .map(({ orderId, buyer, title, createTime }) => ({
      msgId: Number(orderId.slice(1)),
      time: createTime,
      typeStatus: 'SYSTEM_ACTIVITY',
      messageTitle: `${buyer.nickname}预约了你的语音咨询`,
      content: `服务：${title}。点击查看订单。`,
      jumpUrl: `tesk://MasterServeDetail?orderId=${orderId}&fromMaster=true`,
    }))

/**
 * A message without content still gets the greeting, the picture and the closing lines, because
 * content defaults to an empty string.
 */
export const fullMessageOf = ({ msgId, messageTitle, time, content = '' }: Message): FullMessage => ({
  title: messageTitle,
  time,
  content: `<p>亲爱的用户：</p><p>${content}</p>
    <img src="${pictureUrl('cover', msgId, messageTitle)}" alt="">
    <p>如有疑问，可以在“意见反馈”中告诉我们。感谢你的理解与支持。</p><p>Varnolo团队</p>`,
})

/**
 * The second state has no COMMENT_LIKE dot, which matches its empty comment and like lists in the
 * inbox.
 */
export const unread = personalMemory(
  () => new Set<RedDot>(['SYSTEM', 'COMMENT_LIKE']),
  () => new Set<RedDot>(['SYSTEM']),
)

/**
 * Maps each switch's key to the name of its field. The switches below are built from these values,
 * so an entry added here also gets a starting value, and satisfies rejects a value that is not a
 * Switch.
 */
export const switchNames = {
  PUSH_OPEN: 'pushOpen',
  ACTIVITY_OPEN: 'activityOpen',
  ASKED_OPEN: 'askedOpen',
  COMMENT_OPEN: 'commentOpen',
  LIKE_OPEN: 'likeOpen',
  BONUS_OPEN: 'bonusOpen',
  TWO_LEVEL_OPEN: 'replyOpen',
  MORNING_PAPER: 'morningPaperOpen',
  NEWS: 'newsOpen',
  VIEW_CONTENT: 'viewContentOpen',
  TRANS_CONTENT: 'transContentOpen',
  VIEW_CARD: 'viewCardOpen',
  TRANS_CARD: 'transCardOpen',
  COPY_CARD: 'copyCardOpen',
  VIEW_SHOP: 'viewShopOpen',
  TRANS_SHOP: 'transShopOpen',
  VIEW_PRODUCT: 'viewProductOpen',
  TRANS_PRODUCT: 'transProductOpen',
} as const satisfies Record<string, Switch>

/**
 * All switches start on except newsOpen.
 */
export const switches = personalMemory(() =>
  Object.fromEntries(Object.values(switchNames).map((name) => [name, name !== 'newsOpen'])),
)
