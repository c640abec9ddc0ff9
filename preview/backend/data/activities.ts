/*
 * Turns a fixed list of title and description pairs into sample activities once, when the module
 * loads. The id and the pictures both follow from a pair's position, so inserting a pair in the
 * middle renumbers the later ones and changes their links.
 */
import type { Activity } from '@/api/answers/receive'
import { pictureUrl } from '../pictures'
import { scatter } from '../samples'

const subjects = [
  ['家庭财务健康体检', '十道题测出家庭财务的短板，客户答完即可领取一份专属报告。'],
  ['测测你的投资性格', '是稳健的守门员，还是进取的前锋？轻松有趣，适合发到朋友圈。'],
  ['退休后每月能领多少钱', '输入年龄和收入，一分钟算出养老金缺口，自然引出养老规划的话题。'],
  ['孩子的教育金够不够', '从幼儿园到研究生，帮家长算清每个阶段要准备多少钱。'],
  ['免费领取保单检视', '客户留下联系方式即可预约，由你逐份梳理保障的重复与缺口。'],
  ['21天记账挑战', '每天打卡一分钟，陪客户养成好习惯，也多了二十一次问候的机会。'],
  ['基金定投收益测算', '选一只指数，看看五年前开始定投，今天会是什么样。'],
  ['财商知识大闯关', '三关十五题，通关可得电子证书，客户乐于邀请好友一起比拼。'],
  ['个税还能省多少', '专项附加扣除和个人养老金都用足了吗？测一测就知道。'],
  ['提前还贷划算吗', '对比两种还款方案的总利息，帮有房贷的客户拿定主意。'],
  ['领取家庭资产配置手册', '四十页图解手册，客户授权手机号后即可在线阅读。'],
  ['抽一支今日财运签', '每日一签，附一条理财小建议，让客户每天都想起你。'],
] as const

/**
 * Only the first paragraph varies. The description goes into the HTML as it is, so it must not
 * contain markup characters.
 */
const introOf = (activityDesc: string) =>
  `<p>${activityDesc}</p><h3>如何获客</h3>` +
  '<p>1. 把活动分享给微信好友，或生成海报发到朋友圈。</p>' +
  '<p>2. 客户参与后，你会在访客记录里看到他们。</p>' +
  '<p>3. 客户授权手机号后，请在 24 小时内跟进。</p>'

export const activities = subjects.map(([title, activityDesc], index): Activity => {
  // Ids start at 1: the first activity has id 1 and picture seed 8100, the twelfth id 12 and seed
  // 8111.
  const activityId = index + 1
  return {
    activityId,
    title,
    activityDesc,
    activityIntro: introOf(activityDesc),
    // Both screens write the title beneath it, and the detail has its back button over it.
    frontImg: pictureUrl('cover', 8100 + index),
    takeNum: scatter(activityId, 320, 26_000),
    miniAppTitle: `${title}，快来试试`,
    miniAppImg: pictureUrl('cover', 8100 + index, title),
    miniAppPath: `/pages/activity/index?activityId=${activityId}`,
    posterImg: pictureUrl('greeting', 8100 + index, title),
  }
})
