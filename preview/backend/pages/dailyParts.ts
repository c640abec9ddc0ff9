// What the three daily pages are made of. In the app their controls send it messages; a shared link only reads.
import { html, raw } from 'hono/html'
import { inviterOf, type Person } from '../data/people'
import { questionOf } from '../data/questions'
import { linkedProductsOf, type LinkedContent } from '../data/shops'
import { soundUrl } from '../media'
import { ORIGIN } from '../samples'
import { callerOf } from '../sessions'
import { cardStyle, page, tellScript } from './page'

/**
 * Who is looking at a daily page, and from where. It is worked out once per request by `visitOf`
 * and handed to each card, which decides by it what to show.
 */
export interface Visit {
  /**
   * As it stands in the query, and empty if it is missing. Code that looks something up converts
   * it to a number first.
   */
  readonly articleId: string
  /**
   * Decides whether controls that send messages are drawn at all, because only then does the page
   * get the script that sends them.
   */
  readonly isInApp: boolean
  /**
   * Only the signed-in person. For someone who follows a shared link without a session it is
   * undefined, though `owner` may be set.
   */
  readonly viewer?: Person
  /** The signed-in person, or whoever has shared the link. */
  readonly owner?: Person
  /** The room that the status bar takes. */
  readonly topInset: number
  /**
   * Takes the place of `ORIGIN` in the finished page.
   */
  readonly origin: string
}

/**
 * Needs an absolute URL, since `new URL` throws on a bare path.
 */
export function visitOf(url: string): Visit {
  const { origin, searchParams: query } = new URL(url)
  const viewer = callerOf(query.get('sid') ?? '', () => {}).viewer
  // The viewer goes before the inviter, so signed-in people see their own card and opinion even on
  // a link that somebody else has shared. The inset is 47 for client 1 and 24 for client 2. A
  // missing or different `clientId` finds no entry and gives 0.
  return {
    articleId: query.get('articleId') ?? '',
    isInApp: query.has('clientId'),
    viewer,
    owner: viewer ?? inviterOf(query.get('inviter') ?? undefined),
    topInset: { 1: 47, 2: 24 }[Number(query.get('clientId'))] ?? 0,
    origin,
  }
}

/** The attribute that makes a control send this message. */
export const sends = (type: string, data?: object) => html`data-message="${JSON.stringify({ type, ...data })}"`

/**
 * Lines within a box of 24 by 24. The style strokes them in the current colour and doesn't fill
 * them, so the same paths suit light and dark headers.
 */
const icons = {
  back: 'M15 4l-8 8 8 8',
  settings: 'M4 7h9m4 0h3M4 17h3m4 0h9M15 4v6M9 14v6',
  share: 'M12 15V3M8 7l4-4 4 4M5 12v8h14v-8',
}

/**
 * The drawing has no text, so the label is all that a screen reader gets.
 */
const iconButton = (icon: keyof typeof icons, label: string, type: string) =>
  html`<button aria-label="${label}" ${sends(type)}>
    <svg viewBox="0 0 24 24"><path d="${icons[icon]}" /></svg>
  </button>`

interface Head {
  /**
   * Also the name of the header's CSS class: a new theme needs its own rule in `style`.
   */
  theme: 'dawn' | 'sky' | 'dusk' | 'night'
  name: string
  note: string
  title: string
  /**
   * Changes only the icon and its label. Both kinds send the same `goShare`.
   */
  button: 'settings' | 'share'
}

/**
 * The padding keeps the buttons below the status bar. On a shared link the two buttons are
 * missing, but `nav` stays and keeps its 44px, so the title doesn't move up.
 */
export const head = ({ isInApp, topInset }: Visit, { theme, name, note, title, button }: Head) =>
  html`<header class="${theme}" style="padding-top: ${topInset}px">
    <nav>
      ${isInApp && iconButton('back', '返回', 'goBack')}
      ${isInApp && iconButton(button, button === 'share' ? '分享' : '分享设置', 'goShare')}
    </nav>
    <p><strong>${name}</strong>${note}</p>
    <h1>${title}</h1>
  </header>`

export function listenCard({ isInApp, articleId }: Visit, title: string) {
  // The last two digits of the id choose the tune, so 1234 gives 34; an id that isn't a number
  // gives 0 through `||`. The length of 150 seconds is the 02:30 printed on the button, so change
  // both together.
  const mediaUri = soundUrl(Number(articleId) % 100 || 0, 150)
  // A browser plays the sound itself, and loads none of it before it is asked to. In the app the
  // button only hands over the address, and the app does the playing.
  if (!isInApp) return html`<section><audio controls preload="none" src="${mediaUri}"></audio></section>`
  // `onPlayStatusChange` finds this button by its id and rewrites the first `small` in it, so the
  // status text must stay before the duration.
  return html`<section>
    <button id="listen" class="row" ${sends('audioPlay', { playData: { mediaUri, title } })}>
      <i></i><span class="grow"><b>听语音版</b><small>点击收听</small></span
      ><small>02:30</small>
    </button>
  </section>`
}

/**
 * A button may be an empty string, which is what `action` returns on a shared link. The heading
 * then stands alone.
 */
export const heading = (text: string, ...buttons: unknown[]) =>
  html`<div class="row heading">
    <h2 class="grow">${text}</h2>
    ${buttons}
  </div>`

/**
 * The check for the app is made here, so callers can list their actions without a condition of
 * their own.
 */
export const action = ({ isInApp }: Visit, label: string, type: string, data?: object) =>
  isInApp ? html`<button class="pill" ${sends(type, data)}>${label}</button>` : ''

export function adviserCard(visit: Visit) {
  const { owner } = visit
  // A shared link without a known inviter gets no card. In the app the card remains even when
  // nobody is signed in, with a text that explains what it is for.
  if (!owner && !visit.isInApp) return ''
  // The nickname needs no `escaped`, as the `html` template escapes the strings put into it.
  return html`<section class="row">
    ${owner && html`<img class="avatar" src="${owner.avatar}" alt="" />`}
    <span class="grow">
      <b>${owner?.nickname ?? '你的名片'}</b><small>${owner?.position ?? '分享后，客户会在这里看到你'}</small>
    </span>
    ${action(visit, '查看名片', 'goMasterIndex')}
  </section>`
}

/**
 * The question can only be opened in the app, so a shared link leaves the card out.
 */
export function questionCard({ isInApp }: Visit, quotaId: number) {
  if (!isInApp) return ''
  return html`<section>
    ${heading('大家在问')}
    <button class="row link" ${sends('goToQaDetail', { quotaId })}>${questionOf(quotaId)?.title}</button>
  </section>`
}

/** In the form in which a page reports them to the app. */
export const productListOf = ({ owner }: Visit, content: LinkedContent) =>
  owner ? linkedProductsOf(owner, content).map(({ recommendId, ...product }) => ({ recommendId, product })) : []

/**
 * The limit only controls whether more can be linked. Products already there are all shown, even
 * if they are more than that.
 */
export function productsCard(visit: Visit, productList: ReturnType<typeof productListOf>, limit: number) {
  // With a limit of 3 the button is there at two products and gone at three. The value can also be
  // undefined or false, for which the template prints nothing.
  const canLink = visit.isInApp && visit.owner?.isLCS && productList.length < limit
  // Without products the card remains only for an owner who can add one, so readers never see an
  // empty recommendation.
  if (!canLink && productList.length === 0) return ''
  // Showing a product needs its `productId`, but removing it needs the `recommendId`, which stands
  // for the link and not the product.
  const rows = productList.map(
    ({ recommendId, product }) =>
      html`<div class="row product">
        <button class="row grow" ${sends('goProductDetail', { productId: product.productId })}>
          <img src="${product.cover}" alt="" />
          <span
            ><b>${product.productName}</b
            ><small>${product.mainIndexName} <em>${product.mainIndexValue}</em></small></span
          >
        </button>
        ${action(visit, '移除', 'unlinkProduct', { recommendId })}
      </div>`,
  )
  return html`<section>
    ${heading('为你推荐')} ${rows}
    ${canLink && html`<button class="add" ${sends('linkProduct')}>＋ 关联店铺产品（最多 ${limit} 个）</button>`}
  </section>`
}

/**
 * The header's bottom margin of -40px pulls what follows up over its background. Its padding of
 * 58px makes up for that, so 18px stay free below the title. The `.playing` rule turns the
 * triangle of the listen button into two bars, and is switched by the page's script.
 */
const style = `${cardStyle}
  body { display: flow-root; font-size: 15px; } p { line-height: 1.8; color: #555; } p + p { margin-top: 10px; }
  button { padding: 0; border-radius: 0; background: none; text-align: left; } audio { display: block; width: 100%; }
  b { display: block; line-height: 1.5; } small { display: block; color: #999; font-size: 12px; } em { color: #f2610a; font-style: normal; }
  header { margin-bottom: -40px; padding: 0 20px 58px; }
  header p { margin-top: 10px; color: inherit; font-size: 13px; } header strong { margin-right: 10px; font-size: 28px; letter-spacing: 2px; }
  h1 { margin: 4px 0 0; font-size: 18px; font-weight: 500; line-height: 1.5; } h2 { margin: 0; font-size: 17px; } h3 { margin: 16px 0 4px; font-size: 15px; }
  .dawn h1, .sky h1 { max-width: 240px; }
  .dawn { color: #453519; background: radial-gradient(circle at 84% 52%, #ffc900 38px, #ffc90040 39px 58px, #0000 59px), linear-gradient(#ffe28a, #fff3c9 70%, #f4f4f4); }
  .sky { color: #1b2c54; background: radial-gradient(circle at 84% 52%, #8fbdf8 38px, #8fbdf840 39px 58px, #0000 59px), linear-gradient(#bcd8fc, #e3effe 70%, #f4f4f4); }
  .dusk { color: #fff; background: radial-gradient(circle at 88% 92%, #ff9d2e66 70px, #ff9d2e22 71px 110px, #0000 111px), linear-gradient(160deg, #7a2438, #d9553a); }
  .night { color: #fff; background: radial-gradient(circle at 81% 102px, #24356a 19px, #0000 20px), radial-gradient(circle at 84% 108px, #ffe28a 22px, #0000 23px), #24356a; }
  nav { display: flex; justify-content: space-between; height: 44px; margin: 0 -17px; } nav button { width: 44px; padding: 11px; }
  svg { display: block; fill: none; stroke: currentColor; stroke-width: 2; stroke-linecap: round; stroke-linejoin: round; }
  .row { display: flex; align-items: center; gap: 12px; } button.row { width: 100%; } .grow { flex: 1; min-width: 0; } .heading { gap: 8px; margin-bottom: 8px; }
  .pill { flex: none; padding: 3px 12px; border-radius: 14px; background: #fff4c9; color: #7a5600; font-size: 12px; }
  .link { justify-content: space-between; padding: 8px 0; } .link::after { content: '›'; color: #bbb; font-size: 20px; }
  .avatar { width: 44px; height: 44px; border-radius: 50%; } .product { margin-top: 12px; } .product img { flex: none; width: 56px; height: 56px; border-radius: 6px; object-fit: cover; }
  .add { width: 100%; margin-top: 12px; padding: 12px; border: 1px dashed #ccc; border-radius: 8px; color: #999; font-size: 14px; text-align: center; }
  ol { padding-left: 22px; color: #333; } li { margin-top: 6px; } li::marker { color: #e0a000; font-weight: 700; }
  .markets { display: flex; text-align: center; } .markets > * { flex: 1; } .markets b { font-size: min(18px, 4.6vw); } .up { color: #e5432e; } .down { color: #2f9e44; }
  blockquote { margin: 0; padding: 10px 14px; border-radius: 8px; background: #fffbec; color: #555; white-space: pre-wrap; overflow-wrap: anywhere; }
  footer { padding: 12px 30px 28px; color: #aaa; font-size: 12px; text-align: center; } footer b { margin-bottom: 6px; color: #888; font-size: 14px; font-weight: 400; }
  #listen i { display: grid; place-items: center; width: 40px; height: 40px; border-radius: 50%; background: #ffc900; }
  #listen i::before { content: ''; width: 12px; height: 14px; margin-left: 3px; background: #333; clip-path: polygon(0 0, 100% 50%, 0 100%); }
  #listen.playing i::before { margin: 0; background: linear-gradient(90deg, #333 4px, #0000 0 8px, #333 0); clip-path: none; }`

const literal = (value: unknown) => JSON.stringify(value).replaceAll('<', '\\u003c')

/**
 * One listener serves all the controls. It uses `closest` because a press often lands on an icon
 * or text inside the button. The app calls `onPlayStatusChange` with JSON text about whatever is
 * playing, so `pid` is compared first: another article's sound leaves this button at 点击收听. The
 * reports are sent as the page opens, and `getPlayStatus` goes last, when the function that shows
 * its answer exists.
 */
const script = (pid: string, reports: readonly object[]) =>
  raw(`${tellScript}<script>
    addEventListener('click', ({ target }) => {
      const control = target.closest('[data-message]')
      if (control) tell(JSON.parse(control.dataset.message))
    })
    function onPlayStatusChange(text) {
      const { pid, isPlaying } = JSON.parse(text)
      const isMine = pid === ${literal(pid)}
      const button = document.getElementById('listen')
      button.classList.toggle('playing', isMine && isPlaying)
      button.querySelector('small').textContent = !isMine ? '点击收听' : isPlaying ? '正在播放' : '已暂停'
    }
    ${literal([...reports, { type: 'getPlayStatus' }])}.forEach(tell)
  </script>`)

interface Daily {
  /**
   * Forms the page's `pid` together with the article's id, as in `morningPaper_12`, so articles of
   * different kinds with equal ids aren't confused.
   */
  kind: 'morningPaper' | 'marketReview' | 'bedtimeClass'
  title: string
  /**
   * Templates, empty strings or `false`. The last two leave nothing on the page.
   */
  sections: readonly unknown[]
  /**
   * Closes the page, in the footer above the notice on risk.
   */
  motto: string
  /** The messages that the page sends as it opens. */
  reports: readonly object[]
}

/**
 * The last step for each daily page: it joins the sections, adds the footer and, in the app alone,
 * the script with its reports.
 */
export function dailyPage(visit: Visit, { kind, title, sections, motto, reports }: Daily) {
  const body = html`${sections}
    <footer><b>${motto}</b>以上内容仅供参考，不构成投资建议。<br />市场有风险，投资需谨慎。</footer>
    ${visit.isInApp && script(`${kind}_${visit.articleId}`, reports)}`
  // Done on the whole page at the end, so that it also reaches addresses within messages, reports
  // and product pictures, wherever they were built with `ORIGIN`.
  return page(title, style, String(body)).replaceAll(ORIGIN, visit.origin)
}
