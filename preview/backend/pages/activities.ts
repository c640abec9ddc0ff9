// A page for each campaign screen, with a button for every message that the screen takes.
import { Hono } from 'hono'
import { inviteesOf, inviteRules, rechargeCardsOf } from '../data/invitations'
import { showing, type MotifName } from '../drawing/motifs'
import { button, campaignStyle } from './campaigns'
import { visitOf } from './dailyParts'
import { page, pagePicture, tellScript } from './page'

/**
 * These rules come after `campaignStyle`, whose fixed, scrolling `main` and `#back` button the
 * pages here rely on. In a task, `flex: none` keeps the button at its full width, so a long text
 * beside it wraps instead of squeezing it.
 */
const style = `${campaignStyle} .task { display: flex; align-items: center; justify-content: space-between; gap: 12px; }
  .task h2 { margin: 0; } .task p { font-size: 13px; } .task button { flex: none; background: #ffc900; color: #453519; }
  p + p { margin-top: 6px; }`

/**
 * Sends `goBack`, while the button of the same look in `./campaigns` sends `back`: the two are not
 * interchangeable, as each goes with the messages of its own screens. The arrow is drawn by the
 * style alone, so `aria-label` is the button's only name.
 */
const backButton = `<button id="back" aria-label="返回" onclick="tell({ type: 'goBack' })"></button>`

/**
 * For messages that consist of nothing but their type. One with more fields, such as a `sceneId`,
 * has to go through `button` or `task`.
 */
const mainButton = (label: string, type: string) => button(label, { type }, 'main')

/**
 * Heading, paragraphs and action go in as markup, without escaping. The action comes last, below
 * the text, and is left out by default.
 */
const card = (heading: string, paragraphs: readonly string[], action = '') =>
  `<section><h2>${heading}</h2>${paragraphs.map((text) => `<p>${text}</p>`).join('')}${action}</section>`

/**
 * Unlike in a card, the button stands beside the text, and the message is a whole object, so it
 * can carry fields next to its type.
 */
const task = (heading: string, text: string, label: string, message: object) =>
  `<section class="task"><div><h2>${heading}</h2><p>${text}</p></div>${button(label, message)}</section>`

/**
 * What `campaignPage` needs to draw one screen. The texts are put into the HTML as they are, so
 * they must not contain characters that HTML would read as markup.
 */
interface Campaign {
  title: string
  motto: string
  /**
   * The arguments of `showing`, in its order, because the pair is spread into that call.
   */
  picture: [MotifName, seed: number]
  /**
   * Finished HTML from `card` and `task`, shown in this order with nothing in between.
   */
  sections: string[]
  /** Its screen has no header. */
  drawsWayBack?: boolean
}

/**
 * Each key is the last part of the page's path, so `red-packet` is served at
 * `/act/cms/red-packet`, and renaming a key moves the page. The sections are built once, on
 * import, and are the same for every visitor: nothing in them can depend on who is looking.
 */
const campaigns: Record<string, Campaign> = {
  guide: {
    title: '玩转Varnolo',
    motto: '三分钟上手展业工具',
    picture: ['book', 1],
    sections: [
      task('第一步 · 完成认证', '认证之后，客户更信任你', '去认证', { type: 'Authentication' }),
      card('第二步 · 转发内容', ['早报、文章和海报都会带上你的名片，每天一分钟，就能出现在客户面前。']),
      card('第三步 · 跟进访客', ['谁看过、看了多久，访客分析里一目了然。'], mainButton('分享给同行', 'wxShare')),
      task('都学会了？', '回到应用，马上试一试', '去试试', { type: 'goBack' }),
    ],
  },
  'red-packet': {
    title: '分享早报领红包',
    motto: '每天打卡，天天有奖',
    picture: ['wallet', 4],
    sections: [
      task('今日打卡', '分享今天的早报，即可领取红包', '去分享早报', { type: 'goMorningPaper' }),
      task('我的总收入', '红包可提现到微信零钱', '收入说明', { type: 'dialog' }),
      task('打卡提醒', '关注服务号，每天准时提醒', '复制微信号', { type: 'copy' }),
      task('还没有登录？', '登录后才能记录打卡', '去登录', { type: 'login' }),
      task('明天再来', '连续打卡，红包更大', '先去逛逛', { type: 'goBack' }),
      card('邀请同行', ['好友每打卡一次，你也多得一个红包。'], mainButton('邀请好友一起领', 'share')),
    ],
  },
  tasks: {
    title: '喂养 Lumo',
    motto: '做任务，攒口粮，领红包',
    picture: ['savings', 3],
    drawsWayBack: true,
    sections: [
      card('Lumo 饿了', ['每完成一个任务，就多一份口粮。'], mainButton('喂一喂', 'shake')),
      task('邀请好友', '口粮 +30', '去邀请', { type: 'jump', sceneId: '2' }),
      task('完成理财师认证', '口粮 +50', '去认证', { type: 'jump', sceneId: '3' }),
      task('完善名片', '口粮 +20', '去完善', { type: 'jump', sceneId: '4' }),
      task('转发一篇文章', '口粮 +10', '去转发', { type: 'jump', sceneId: '5' }),
      task('分享今日早报', '口粮 +10', '去分享', { type: 'jump', sceneId: '6' }),
      task('查看访客', '口粮 +5', '去查看', { type: 'jump', sceneId: '7' }),
      task('绑定微信', '口粮 +20', '去绑定', { type: 'jump', sceneId: '8' }),
      task('我的红包', 'Lumo 吃饱了就会送出红包', '去领取', { type: 'redBag' }),
    ],
  },
  anniversary: {
    title: '我的职业关键词',
    motto: '感谢一路同行',
    picture: ['summit', 2],
    sections: [
      card('你的关键词：笃行', ['市场起起落落，你始终陪在客户身边。'], mainButton('分享我的关键词', 'shareEvent')),
      task('周年礼物', '添加客服微信即可领取', '复制微信号', { type: 'copy' }),
    ],
  },
  recruiting: {
    title: '招募城市合伙人',
    motto: '在你的城市，做自己的事业',
    picture: ['bank', 0],
    sections: [
      card('我们提供', ['丰富的产品供给、成熟的投顾方案，以及从获客到成交的全套工具。']),
      card('我们期待', ['五年以上财富管理经验，认同以客户为中心的理念，愿意组建自己的团队。']),
      card('联系我们', ['工作日 9:00 至 18:00，欢迎来电详谈。'], mainButton('复制联系电话', 'copy')),
    ],
  },
  live: {
    title: '行业大咖直播间',
    motto: 'A股热点行业如何洗牌',
    picture: ['chart', 2],
    sections: [
      card('本期看点', ['硬科技、TMT、生物医疗、半导体、新兴消费：逐一拆解景气度与估值。']),
      card('直播时间', ['本周四 20:00，结束后可看回放。'], mainButton('邀请好友一起看', 'share')),
    ],
  },
  'invite-october': {
    title: '金秋邀请季',
    motto: '邀请同行，好课相送',
    picture: ['sailing', 1],
    drawsWayBack: true,
    sections: [
      card('活动奖励', ['邀请 3 位同行注册，送一门精品课；邀请 10 位，再送一套理财好书。']),
      card('如何参加', ['添加小助手微信，领取你的专属邀请海报。'], mainButton('添加小助手', 'copy')),
    ],
  },
  'adviser-report': {
    title: '我的年度报告',
    motto: '每一步，都算数',
    picture: ['plan', 6],
    drawsWayBack: true,
    sections: [
      card('这一年', ['你在许多个清晨打开早报，把专业的声音带给客户；他们也用一次次阅读回应了你。']),
      card('你的勋章', ['每一枚勋章，都记着你的一份坚持。'], mainButton('生成我的勋章卡片', 'goPosterShare')),
    ],
  },
}

function campaignPage({ title, motto, picture, sections, drawsWayBack }: Campaign) {
  // The line break puts the title and the motto on separate lines of the picture. The title is
  // repeated as the image's `alt`, since the page has no other heading that shows it.
  const cover = pagePicture('cover', showing(...picture), `${title}\n${motto}`)
  // `tellScript` may stand at the very end, because the buttons call `tell` only when they are
  // pressed.
  return page(
    title,
    style,
    `<main><img src="${cover}" alt="${title}">${sections.join('')}</main>${drawsWayBack ? backButton : ''}${tellScript}`,
  )
}

/** It has no background at its top, where the screen's head picture shows through. */
function invitationPage(url: string) {
  // The viewer comes from the session in the URL's query. Without one the page still works: it
  // shows 0 invited friends and no prizes.
  const { viewer, topInset } = visitOf(url)
  // One row for each recharge card that the viewer has. The button copies the bare secret, without
  // the label that the row shows before it.
  const prizes = (viewer ? rechargeCardsOf(viewer) : []).map(({ name = '', cardSecret }) =>
    task(name, `卡密 ${cardSecret}`, '复制', { type: 'copyOverView', txt: cardSecret }),
  )
  // The later rules win over the same selectors in `style`: with an inset of 47 the back button
  // moves from 30px to 53px. The top padding of 112vw, 420px on a screen 375px wide, leaves the
  // head picture uncovered. It is `main` that scrolls and not the window, so its own `scrollTop`
  // is what gets reported.
  return page(
    '邀请好友',
    `${style} body { background: none; } main { padding: 112vw 0 0; } #back { top: ${topInset + 6}px; }
    article { padding: 3px 0 30px; border-radius: 16px 16px 0 0; background: #f4f4f4; }`,
    `<main onscroll="tell({ type: 'scroll', scrollY: this.scrollTop })"><article>
      ${card('邀请同行，赢话费充值卡', ['每成功邀请 5 位好友，就送一张。'], mainButton('立即推荐', 'wxShare'))}
      ${task('我的邀请', `已邀请 ${viewer ? inviteesOf(viewer).length : 0} 位好友`, '查看记录', { type: 'InviteRecord' })}
      ${prizes.join('')}${card('活动规则', inviteRules)}
    </article></main>${backButton}${tellScript}`,
  )
}

export const activityPages = new Hono()

activityPages.get('/pages/invite', ({ req, html }) => html(invitationPage(req.url)))
// The routes are added while the module loads. Hono accepts no new ones after it has matched its
// first request, so a campaign can't be added later on.
for (const [pageId, campaign] of Object.entries(campaigns)) {
  activityPages.get(`/act/cms/${pageId}`, ({ html }) => html(campaignPage(campaign)))
}
