// The promoter scheme's pages, and those on which a client is bound to an adviser.
import { Hono } from 'hono'
import { inviterOf, personOf, type Person } from '../data/people'
import { newClientsOf } from '../data/promoters'
import { linkReader } from '../data/shares'
import { ORIGIN } from '../samples'
import { cardStyle, escaped, page, pagePicture, tellScript } from './page'

/**
 * The 1px of padding keeps the last section's bottom margin from collapsing through the body. The
 * `header img` rule undoes the full width that `cardStyle` gives pictures.
 */
const style = `${cardStyle} body { padding-bottom: 1px; }
  header { padding: 96px 24px 40px; background: linear-gradient(#ffd84d, #fff1b8); text-align: center; }
  h1 { margin: 0 0 4px; font-size: 28px; } section p + p { margin-top: 8px; } b { color: #333; }
  header img { width: 64px; margin: 0 auto 12px; border: 2px solid #fff; border-radius: 50%; }`

/**
 * Built once at load. It sends the app no message, so it goes without `tellScript`.
 */
const scheme = page(
  '签约推广官',
  style,
  `<header><h1>成为Varnolo推广官</h1>你发现客户，专家提供服务，收益一起分享</header>
  <section><h2>推广官是做什么的</h2><p>把身边有理财需求的朋友推荐给Varnolo。持牌的协作专家负责咨询与配置，你不需要成为产品专家。</p></section>
  <section>
    <h2>你将获得</h2>
    <p><b>专属协作专家</b>　一对一配合，全程跟进你的客户</p>
    <p><b>持续的推广费</b>　绑定客户的每一笔交易都有你的一份</p>
    <p><b>全套获客工具</b>　文章、海报与活动，转发即可获客</p>
  </section>
  <img src="${pagePicture('cover', 8131, '专业的事交给专家\n把时间留给客户')}" alt="">
  <section><h2>四步完成签约</h2><ol><li>验证身份并绑定微信</li><li>完成人脸核验</li><li>选择基金或保险专家</li><li>在线签署协议</li></ol></section>
  <section><h2>签约须知</h2><p>年满十八周岁即可申请，不收取任何费用。在职理财师不能签约推广官。</p></section>`,
)

/**
 * Here `tellScript` may stand at the end, since `tell` is first needed when the button is pressed,
 * after parsing.
 */
const notice = page(
  '推广官公告',
  style,
  `<header><h1>推广官公告</h1>关于推广费结算与合规展业的说明</header>
  <section><h2>推广费结算</h2><p>推广费按自然月结算，于次月 15 日前支付至你本人的账户。遇法定节假日顺延。</p></section>
  <section><h2>合规展业</h2><ol><li>不承诺收益，不夸大宣传</li><li>不代客户操作账户或收取款项</li><li>产品咨询请交由协作专家解答</li></ol></section>
  <section><button class="main" style="margin: 0" onclick="tell({ type: 'goBack' })">我知道了</button></section>${tellScript}`,
)

/**
 * The button posts to the page's own address, query included, so each GET route that shows this
 * page needs a POST route on the same path that reads the same parameter. Disabling the button at
 * once prevents a second request. Title, text and action go in unescaped, so callers pass fixed
 * text; the adviser's nickname and avatar are escaped.
 */
function bindingPage(title: string, text: string, action: string, adviser?: Person) {
  const sender = adviser ? `<img src="${escaped(adviser.avatar.replace(ORIGIN, ''))}" alt="">` : ''
  return page(
    title,
    style,
    `<header>${sender}<h1>${title}</h1>${adviser ? `来自理财师 ${escaped(adviser.nickname)}` : ''}</header>
    <section><p>${text}</p><button class="main" onclick="this.disabled = true; fetch(location.href, { method: 'POST' }).then(() => (this.textContent = '已绑定'))">${action}</button></section>`,
  )
}

/**
 * Records the link's reader as a new client of the adviser. Without an adviser nothing is stored
 * and the answer is `isBound: false`.
 */
function bindTo(adviser?: Person) {
  if (adviser) newClientsOf(adviser).add(linkReader())
  return { isBound: Boolean(adviser) }
}

/**
 * The two flows look up the adviser differently: `inviter` goes through `inviterOf`, `ifaId`
 * through `personOf`. Each must do so alike in its GET and POST, or the page would show one person
 * and bind to another.
 */
export const promoterPages = new Hono()
  .get('/act/cms/promoter', ({ html }) => html(scheme))
  .get('/page/act', ({ html }) => html(notice))
  .get('/pages/user/register', ({ req, html }) => {
    // `hideHeader=1` leaves the inviter off the page only. The POST still reads `inviter` from the
    // same address, so the binding takes place.
    const shown = req.query('hideHeader') === '1' ? undefined : inviterOf(req.query('inviter'))
    return html(bindingPage('邀请您体验Varno智投', '注册后，邀请人将成为您的专属顾问。', '注册并绑定', shown))
  })
  .get('/pages/activity/relationship/', ({ req, html }) =>
    html(
      bindingPage('建立服务关系', '确认后，这位理财师将为您提供一对一服务。', '确认绑定', personOf(req.query('ifaId'))),
    ),
  )
  .post('/pages/user/register', ({ req, json }) => json(bindTo(inviterOf(req.query('inviter')))))
  .post('/pages/activity/relationship/', ({ req, json }) => json(bindTo(personOf(req.query('ifaId')))))
