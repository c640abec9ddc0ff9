import type { Message } from '@/api/answers/message'
import type { RedDot, Switch } from '@/slices/message'
import { personalMemory } from '../memory'
import { hoursAgo, pick, times } from '../samples'
import { bookings, ordersOf } from './orders'
import { clients, type Person } from './people'

const system = [
  ['今日早报已更新', '三分钟了解隔夜市场与今日看点，转发给客户，开启新的一天。'],
  ['你的名片本周被查看了 18 次', '其中 5 位访客是第一次来访，记得及时跟进。'],
  ['商学院上新', '《高净值客户的家庭资产配置》已上线，前两节可免费试听。'],
  ['系统维护通知', '本周六 02:00 至 04:00 进行系统升级，期间提现功能暂停使用。'],
] as const

const service = [
  ['你的提问已得到回答', '理财师已用语音回答了你的问题，点击收听。'],
  ['咨询预约成功', '理财师将在 24 小时内与你电话沟通，请保持手机畅通。'],
  ['服务已完成', '本次咨询已结束，欢迎对理财师的服务做出评价。'],
] as const

const comments = ['讲得很清楚，已经转给家里人看了。', '请问定投中途需要止盈吗？', '这个角度之前没想过，学习了。']

const listOf = (firstId: number, count: number, textsOf: (index: number) => readonly [string, string]): Message[] =>
  times(count, (index) => {
    const [title, content] = textsOf(index)
    return { msgId: firstId + index, time: hoursAgo(1 + index * 9), title, content }
  })

const nameAt = (index: number) => pick(clients(), index).nickname

export const inbox = personalMemory(() => ({
  system: listOf(1001, 23, (index) => pick(system, index)),
  service: listOf(2001, 14, (index) => pick(service, index)),
  COMMENT: listOf(3001, 13, (index) => [`${nameAt(index)}评论了你`, pick(comments, index)]),
  LIKE: listOf(4001, 16, (index) => [`${nameAt(index + 5)}赞了你的评论`, pick(comments, index)]),
}))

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

export const unread = personalMemory(() => new Set<RedDot>(['SYSTEM', 'COMMENT_LIKE']))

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

export const switches = personalMemory(() =>
  Object.fromEntries(Object.values(switchNames).map((name) => [name, name !== 'newsOpen'])),
)
