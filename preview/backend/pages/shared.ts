// A shared article and a shared business card, as their readers see them.
import { Hono, type Context } from 'hono'
import { html, raw } from 'hono/html'
import { adviserProfileOf } from '../data/advisers'
import { articleOf, articlesBy, opinions } from '../data/articles'
import { inviterOf, personOf, type Person } from '../data/people'
import { inChina, ORIGIN } from '../samples'
import { cardStyle, escaped, page } from './page'

const style = `${cardStyle} h1 { margin: 0 0 4px; font-size: 20px; line-height: 1.5; } small { color: #999; }
  a { display: block; color: inherit; text-decoration: none; } a + a { margin-top: 10px; }
  section img { margin: 10px 0; border-radius: 6px; } p + p { margin-top: 6px; }
  .person { display: flex; align-items: center; gap: 12px; } .person img { width: 56px; margin: 0; border-radius: 50%; }
  .certificates { display: flex; gap: 8px; } .certificates img { width: 31%; margin: 0; }`

/** Users have written some of the text, so the page may run no scripts. */
function reply(context: Context, title: string, ...sections: unknown[]) {
  // This stops inline handlers too, so nothing on these pages can rely on `tell` or `onclick`.
  context.header('Content-Security-Policy', "script-src 'none'")
  const { origin } = new URL(context.req.url)
  // `page` inserts plain strings, so the title is escaped here, while the `html` templates escape
  // their own values. Replacing ORIGIN over the finished text also reaches pictures inside an
  // article's content.
  return context.html(page(escaped(title), style, sections.join('')).replaceAll(ORIGIN, origin))
}

/**
 * Falsy content drops the whole section, which lets callers write `condition && value`. An empty
 * array is truthy, so lists need a length check. A single space keeps the heading alone, as the
 * not-found replies do. Plain strings are escaped by the template; only `raw` values pass as
 * markup.
 */
const section = (heading: string, content: unknown) =>
  content
    ? html`<section>
        <h2>${heading}</h2>
        ${content}
      </section>`
    : ''

/** By the current names of the link's parameters, or by the older ones. */
const sharerIn = ({ req }: Context) => inviterOf(req.query('eid') ?? req.query('inviter'))

const cardLink = ({ uid, nickname, avatar, position }: Person) =>
  html`<a href="/pages/lcs/masterCard?uid=${uid}">
    <section class="person">
      <img src="${avatar}" alt="" />
      <div>
        <h2>${nickname}</h2>
        <small>${position}</small>
      </div>
    </section>
  </a>`

function articlePage(context: Context) {
  const article = articleOf(context.req.query('articleId') ?? '')
  // An unknown article gets an ordinary page with this heading, not an error status.
  if (!article) return reply(context, '文章', section('该文章不存在或已删除', ' '))
  // The sharer is optional: without one, the page has neither an opinion nor a card at the end.
  const sharer = sharerIn(context)
  // An empty `source` also gives way to the author's nickname, because `||` is used instead of a
  // default.
  const { articleId, title, content = '', authorInfo, source, releaseTime } = article
  return reply(
    context,
    title,
    html`<section>
      <h1>${title}</h1>
      <small>${source || authorInfo.nickname} · ${inChina(releaseTime).date}</small>
    </section>`,
    section('理财师观点', sharer && opinions(sharer).get(articleId)),
    html`<section>${raw(content)}</section>`,
    sharer ? cardLink(sharer) : '',
  )
}

function cardPage(context: Context) {
  const { uid, s2 } = context.req.query()
  // A person named by `uid` or `s2` wins; if none is found, the link's sharer is shown.
  const adviser = personOf(uid ?? s2) ?? sharerIn(context)
  if (!adviser) return reply(context, '名片', section('该名片不存在', ' '))

  const title = `${adviser.nickname}的名片`
  // Anyone without `isLCS` gets the card alone, and no adviser profile is looked up.
  if (!adviser.isLCS) return reply(context, title, cardLink(adviser))
  // With these defaults a missing list or card reads as empty, and its sections drop out.
  const { briefIntro, resume, bestField, pecList = [], cardInfo = {} } = adviserProfileOf(adviser)
  const { company, city, isShowMobile, businessMobile, isShowWxInfo, weChatId } = cardInfo
  // At most three articles are listed. The relative link resolves to `/pages/lcs/articleDetail`,
  // and its `eid` is the uid with a V in front. It has no `shareId`, so following it records no
  // visit.
  const written = articlesBy(adviser.uid)
    .slice(0, 3)
    .map(
      ({ articleId, title }) => html`<a href="articleDetail?articleId=${articleId}&eid=V${adviser.uid}">${title}</a>`,
    )
  // Phone and WeChat appear only if their flag has the exact value and there is something to show.
  // Filtering before the join avoids a stray dot when company or city is missing; without both,
  // the empty string removes the section.
  return reply(
    context,
    title,
    cardLink(adviser),
    section('个人简介', resume ? raw(resume) : briefIntro),
    section('擅长领域', bestField),
    section('所在机构', [company, city].filter(Boolean).join(' · ')),
    section('联系电话', isShowMobile === 'SHOW_MOBILE' && businessMobile),
    section('微信', isShowWxInfo === 'SHOW_WX_INFO' && weChatId),
    section(
      '专业证书',
      pecList.length > 0 &&
        html`<div class="certificates">
          ${pecList.map(({ iconLink, selectName }) => html`<img src="${iconLink}" alt="${selectName}" />`)}
        </div>`,
    ),
    section('TA的文章', written.length > 0 && written),
  )
}

/**
 * Both article paths give the same page, but only those under `/pages/lcs/` pass the handler that
 * counts visits.
 */
export const sharedPages = new Hono()
  .get('/pages/article/articleDetail', articlePage)
  .get('/pages/lcs/articleDetail', articlePage)
  .get('/pages/lcs/masterCard', cardPage)
