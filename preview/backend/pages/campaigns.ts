/*
 * Builds campaign pages as HTML strings and serves two of them at fixed paths. The invitation is
 * rendered once, on import, while the general campaign page is put together on each request from a
 * seed, which picks the pictures and, in `anyCampaign`, the texts. Buttons carry their message in
 * an inline `tell` call, so a page that has them must also include `tellScript`. The style and the
 * `button` helper are exported, and the activity pages build on them.
 */
import { Hono } from 'hono'
import { pick } from '../samples'
import { cardStyle, page, pagePicture, tellScript } from './page'

// A campaign screen has no header, and may not scroll: its page brings a way back and scrolls in itself.
export const campaignStyle = `${cardStyle} main { position: fixed; inset: 0; padding-bottom: 30px; overflow: auto; }
  #back { position: fixed; top: 30px; left: 12px; width: 32px; height: 32px; padding: 0; background: rgba(0, 0, 0, 0.3); }
  #back::after { content: ''; display: block; width: 9px; height: 9px; margin-left: 13px; border: solid #fff;
    border-width: 0 0 2px 2px; rotate: 45deg; }`

/**
 * The button has no text, as `#back::after` draws its arrow, so `aria-label` has to name it.
 */
const backButton = `<button id="back" aria-label="返回" onclick="tell({ type: 'back' })"></button>`

/**
 * The message becomes JSON inside an attribute in single quotes, as in
 * `tell({"type":"share","level":"LEVEL_ONE"})`. So a message must not contain a single quote,
 * which would end the attribute early. The label is inserted as markup.
 */
export const button = (label: string, message: object, kind = '') =>
  `<button class="${kind}" onclick='tell(${JSON.stringify(message)})'>${label}</button>`

/**
 * Name, task and a finished button, in the order in which `invitation` takes them apart. Three
 * levels send the same `goAppPage`, so `level` is what tells them apart.
 */
const levels = [
  ['第一关 · 邀请好友', '每邀请一位好友注册，多得一份奖金', button('去邀请', { type: 'share', level: 'LEVEL_ONE' })],
  ['第二关 · 逛逛首页', '读一篇今日精选文章', button('去看看', { type: 'goAppPage', level: 'LEVEL_TWO' })],
  ['第三关 · 学一门课', '听完任意一节理财课', button('去学习', { type: 'goAppPage', level: 'LEVEL_THREE' })],
  ['第四关 · 提个问题', '向理财师提出你的疑问', button('去提问', { type: 'goAppPage', level: 'LEVEL_FOUR' })],
]

/**
 * The same for every visitor, since it is built only once. Its rules follow `campaignStyle` in
 * order to override the shared colours, and `:not(.main)` spares the yellow button in the footer.
 */
const invitation = page(
  '一起抢百万',
  `${campaignStyle} body { background: #09199d; color: #fff; }
  header { padding: 84px 0 30px; background: radial-gradient(90% 100% at 50% 0, #3d5af1, #09199d); text-align: center; }
  h1 { margin: 0; color: #ffc900; font-size: 40px; letter-spacing: 2px; }
  section { display: flex; align-items: center; justify-content: space-between; gap: 12px; }
  h2 { margin: 0; } p { font-size: 13px; } section button { flex: none; background: #ffc900; color: #453519; }
  footer { margin: 22px 15px; text-align: center; } footer button:not(.main) { margin-top: 14px; background: none; opacity: 0.7; }`,
  `<main>
    <header><h1>一起抢百万</h1>闯过四关，和好友瓜分百万奖金</header>
    ${levels.map(([name, task, action]) => `<section><div><h2>${name}</h2><p>${task}</p></div>${action}</section>`).join('')}
    <footer>
      ${button('为我加油', { type: 'reportClick', clickName: 'Cheer', clickData: 'cheer' }, 'main')}
      ${button('更多说明', { type: 'moreExplain' })}${button('切换账号', { type: 'logout' })}
    </footer>
  </main>${backButton}${tellScript}`,
)

/**
 * `as const` makes each entry a pair. Without it they would be plain arrays of strings, which
 * `campaign` doesn't accept.
 */
const themes = [
  ['理财师成长季', '每天十分钟，把专业变成信任'],
  ['家庭资产配置周', '四类账户，安放一家人的未来'],
  ['获客训练营', '七天学会用内容找到客户'],
  ['好课限时免费', '行业名师带你读懂市场'],
] as const

/**
 * The same seed gives the same page. Without a screen of its own the page gets no share button, no
 * way back and no `tellScript`, so nothing on it calls `tell`.
 */
function campaign(seed: number, [title, motto]: readonly [string, string], hasOwnScreen = false) {
  // This is script source and not JSON, because the address is read from `location` at the moment
  // of the press. It stands in an attribute in double quotes, with its texts in single ones, so
  // titles and mottos may contain neither. The link drops the page's own query: `clientId` is
  // gone, and a friend who opens it gets the page without buttons.
  const share = `{ type: 'share', title: '${title}', desc: '${motto}', link: location.origin + location.pathname + '?s=share',
    imgUrl: location.origin + '${pagePicture('square', seed)}' }`
  return page(
    title,
    campaignStyle,
    `<main>
      <img src="${pagePicture('cover', seed, `${title}\n${motto}`)}" alt="${title}">
      <section><h2>活动介绍</h2><p>我们邀请了多位资深理财师，把多年服务客户的经验整理成简明的方法。无论你刚刚入行，还是想更进一步，都能在这里找到用得上的内容。</p></section>
      <section>
        <h2>如何参与</h2>
        <ol><li>登录 Varnolo，完善你的名片</li><li>每天阅读并转发一篇精选内容</li><li>邀请好友一起参加，领取专属奖励</li></ol>
        ${hasOwnScreen ? `<button class="main" onclick="tell(${share})">分享给好友</button>` : ''}
      </section>
      <section><h2>活动规则</h2><p>每位用户限参加一次，奖励在活动结束后三个工作日内发放。市场有风险，投资需谨慎。</p></section>
    </main>${hasOwnScreen ? backButton + tellScript : ''}`,
  )
}

/**
 * The landing page leaves out `hasOwnScreen`, so it is plain reading matter without buttons.
 */
export const campaignPages = new Hono()
  .get('/act/cms/act625', (context) => context.html(invitation))
  .get('/act/cms/act625-landing', (context) => context.html(campaign(625, ['一起抢百万', '好友邀请你瓜分奖金'])))

/** Stands for every campaign that has no page of its own. Only the campaign screens add `clientId`. */
export function anyCampaign(seed: number, query: Record<string, string>) {
  // Only the presence of `clientId` counts: an empty value also turns the buttons on.
  return campaign(seed, pick(themes, seed), 'clientId' in query)
}
