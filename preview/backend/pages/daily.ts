// The morning papers, the market review and the lessons of the bedtime class.
import { Hono } from 'hono'
import { html, raw } from 'hono/html'
import { opinions } from '../data/articles'
import { bedtimeCategories, bedtimeLessons, termOf } from '../data/bedtimeClass'
import { chinaPaper, explanations, lessonAdvice, overseaPaper, review, type PaperTexts } from '../data/dailyTexts'
import { papers } from '../data/home'
import { showing } from '../drawing/motifs'
import { ORIGIN, pick } from '../samples'
import {
  action,
  adviserCard,
  dailyPage,
  head,
  heading,
  listenCard,
  productListOf,
  productsCard,
  questionCard,
  sends,
  visitOf,
  type Visit,
} from './dailyParts'
import { pagePicture } from './page'

/**
 * The time zone is fixed, so the date doesn't depend on where the server runs: 23:00 UTC is
 * already 7:00 on the next day here.
 */
const dateFormat = new Intl.DateTimeFormat('zh-CN', {
  month: 'long',
  day: 'numeric',
  weekday: 'long',
  timeZone: 'Asia/Shanghai',
})

/**
 * Takes seconds, while `format` wants milliseconds. Only the first 日 gets a space, so 星期日 stays
 * whole: 3月2日星期日 becomes 3月2日 星期日. A paper without a release time falls back to 0, the first day
 * of 1970.
 */
const dateOf = (seconds = 0) => dateFormat.format(seconds * 1000).replace('日', '日 ')

/** The owner's own opinion, or else the one that the editors suggest. */
function opinionOf({ owner, articleId }: Visit, texts: PaperTexts) {
  // Undefined without an owner and also when the owner has saved nothing for this article.
  const saved = owner && opinions(owner).get(Number(articleId))
  // `??` and not `||`: an opinion that the owner has saved as empty text counts as set, and the
  // editors' one doesn't come back in its place.
  return { txt: saved ?? texts.opinion, isSetOpinion: saved !== undefined }
}

/**
 * Extra buttons go before the edit button, which `action` leaves out of a shared link. An empty
 * opinion is shown as 暂无观点.
 */
const opinionCard = (visit: Visit, txt: string, ...buttons: unknown[]) =>
  html`<section>
    ${heading('理财师观点', ...buttons, action(visit, '编辑观点', 'goEditOpinion'))}
    <blockquote>${txt || '暂无观点'}</blockquote>
  </section>`

/**
 * A change of 0 counts as up in colour but gets no plus sign. A fall brings its own minus from
 * `toFixed`, so -0.5 is shown as -0.50%. Hono prints nothing for the `false` that the plus sign's
 * condition leaves.
 */
const marketsCard = ({ markets }: PaperTexts) =>
  html`<section class="markets">
    ${markets.map(
      ([name, level, change]) =>
        html`<div class="${change < 0 ? 'down' : 'up'}">
          <small>${name}</small><b>${level}</b>${change > 0 && '+'}${change.toFixed(2)}%
        </div>`,
    )}
  </section>`

/**
 * The `html` templates escape headline and text, so these are plain text, unlike the content of a
 * bedtime lesson.
 */
const storiesOf = ({ stories }: PaperTexts) =>
  stories.map(
    ([headline, text]) =>
      html`<h3>${headline}</h3>
        <p>${text}</p>`,
  )

/**
 * Serves both papers, which differ in their texts, theme, name and `articleType`. The headlines
 * are used three times: in the list, in the text to copy and in the report to the app.
 */
function morningPaper(visit: Visit) {
  const { morningPaper: china, morningPaperOversea: oversea } = papers()
  // An id that is not that of the overseas paper gives the Chinese one, and so does a missing id.
  // Without an overseas paper the comparison is with `undefined`, which no number equals.
  const isOversea = Number(visit.articleId) === oversea?.morningPaperId
  const texts = isOversea ? overseaPaper : chinaPaper
  const releaseTime = (isOversea ? oversea : china)?.releaseTime
  const name = isOversea ? '今日国际' : '今日早报'
  const { title, motto } = texts
  const overView = texts.stories.map(([headline]) => headline)
  // The text for the clipboard: a line with name and date, then the headlines numbered from 1. It
  // is joined with line breaks only where it is sent.
  const copied = [`【${name}】${dateOf(releaseTime)}`, ...overView.map((line, index) => `${index + 1}. ${line}`)]
  const opinion = opinionOf(visit, texts)
  // Used twice, for the card and for the report, so that the app hears of just the products that
  // the page shows.
  const productList = productListOf(visit, { articleType: 'R_MORNING_PAPER', articleId: visit.articleId })
  const articleType = isOversea ? 'MORNING_PAPER_OVERSEA' : 'MORNING_PAPER'
  // `ORIGIN` stands here only until `dailyPage` replaces it with the visitor's own origin.
  const furtherReading = sends('goWebview', { url: `${ORIGIN}/pages/article/planning` })

  // The order of the sections is the order on the page. Entries may be empty, as the cards return
  // an empty string when they have nothing to show this visitor. The reports reach the app only
  // when the page is opened there.
  return dailyPage(visit, {
    kind: 'morningPaper',
    title: name,
    motto,
    sections: [
      head(visit, { theme: isOversea ? 'sky' : 'dawn', name, note: dateOf(releaseTime), title, button: 'settings' }),
      listenCard(visit, title),
      html`<section>
        ${heading(
          '要闻速览',
          action(visit, '复制要闻', 'copyOverView', { txt: copied.join('\n') }),
          action(visit, '生成海报', 'goPosterShare'),
        )}
        <ol>
          ${overView.map((headline) => html`<li>${headline}</li>`)}
        </ol>
      </section>`,
      marketsCard(texts),
      opinionCard(visit, opinion.txt),
      html`<section>
        ${heading('要闻解读')} ${storiesOf(texts)}
        ${visit.isInApp && html`<button class="row link" ${furtherReading}><em>延伸阅读：先规划，再投资</em></button>`}
      </section>`,
      adviserCard(visit),
      productsCard(visit, productList, 3),
    ],
    reports: [
      { type: 'saveResponseData', responseData: { realTitle: title, articleType, releaseTime, productList } },
      { type: 'savePageData', pageData: { overView, releaseTime } },
      { type: 'saveUserOpinion', ...opinion },
    ],
  })
}

/**
 * There is one review, whatever the id: `articleId` only decides which saved opinion, linked
 * products and recording go with it.
 */
function marketReview(visit: Visit) {
  const { title, motto } = review
  const releaseTime = papers().marketReview?.releaseTime
  // The same text fills the card and the copy button, so what is copied is what is read, be it the
  // owner's words or the editors'.
  const opinion = opinionOf(visit, review)
  const productList = productListOf(visit, { articleType: 'R_MARKET_REVIEW', articleId: visit.articleId })

  return dailyPage(visit, {
    kind: 'marketReview',
    title: '今日收评',
    motto,
    sections: [
      head(visit, { theme: 'dusk', name: '今日收评', note: dateOf(releaseTime), title, button: 'settings' }),
      marketsCard(review),
      listenCard(visit, title),
      opinionCard(visit, opinion.txt, action(visit, '复制观点', 'copyOpinion', { txt: opinion.txt })),
      html`<section>${heading('今日复盘')} ${storiesOf(review)}</section>`,
      questionCard(visit, 1),
      adviserCard(visit),
      productsCard(visit, productList, 3),
    ],
    reports: [
      { type: 'saveResponseData', responseData: { title, releaseTime, productList } },
      { type: 'saveUserOpinion', ...opinion },
    ],
  })
}

/**
 * The lesson decides everything else here: its term gives the explanation, and its category the
 * advice and the lessons that follow.
 */
function bedtimeClass(visit: Visit) {
  const lesson = bedtimeLessons.find(({ bedtimeClassId }) => bedtimeClassId === Number(visit.articleId))
  // An unknown id falls back to the first lesson. From here on `articleId` is the id of the lesson
  // found, which may then differ from `visit.articleId`.
  const { bedtimeClassId: articleId, title, categoryName = '' } = lesson ?? pick(bedtimeLessons, 0)
  const term = termOf(articleId)
  const [meaning, example] = explanations[term] ?? []
  // Built as a plain string because it goes two ways: through `raw` onto the page and, as it is,
  // into the report. It isn't escaped, so the explanations and the advice have to be valid markup.
  const content = `<h3>${term}是什么？</h3><p>${meaning}</p><h3>举个例子</h3><p>${example}</p>
    <h3>今晚的小功课</h3><p>${lessonAdvice[categoryName]}</p>`
  const categoryId = bedtimeCategories.find(({ name }) => name === categoryName)?.categoryId
  // The lesson is among its own siblings, so for a lesson with a category `position` is its real
  // place in the list.
  const siblings = bedtimeLessons.filter((other) => other.categoryName === categoryName)
  const position = siblings.findIndex(({ bedtimeClassId }) => bedtimeClassId === articleId)
  // Starts one after the current lesson: from position 4 it asks for 5, 6 and 7. Near the end
  // these numbers exceed the list, and it is up to `pick` what they yield.
  const nextLessons = [1, 2, 3].map((step) => pick(siblings, position + step))
  // Goes by the id of the lesson that is shown, so products follow the fallback lesson as well.
  const productList = productListOf(visit, { articleType: 'R_BEDTIME_CLASS', articleId })

  // The question's number is kept from 1 to 24: lesson 30 gives 7, and lesson 24 gives 1. Only one
  // product can be linked here, against three in the papers. Each `nextLessons` button sends the
  // whole lesson, not just its id.
  return dailyPage(visit, {
    kind: 'bedtimeClass',
    title,
    motto: '每天三分钟，弄懂一个词。',
    sections: [
      head(visit, { theme: 'night', name: '今日小课堂', note: categoryName, title, button: 'share' }),
      listenCard(visit, title),
      html`<section>${heading('本课内容')} ${raw(content)}</section>`,
      visit.isInApp &&
        html`<section>
          ${heading('接着学', action(visit, '全部课程', 'goBedtimeListPage', { categoryId }))}
          ${nextLessons.map((next) => html`<button class="row link" ${sends('goBedtimeDetail', next)}>${next.title}</button>`)}
        </section>`,
      questionCard(visit, (articleId % 24) + 1),
      adviserCard(visit),
      productsCard(visit, productList, 1),
    ],
    reports: [{ type: 'savePageData', pageData: { articleId, title, categoryName, content, productList } }],
  })
}

/** The pictures that the app expects on the picture host. */
const hostedPictures = {
  '/common/app/morningPaperBg01.png': pagePicture('square', showing('summit', 3), '今日早报'),
  '/common/app/marketReviewBg01.png': pagePicture('square', showing('chart', 4), '今日收评'),
  '/common/app/bedTimeClassBg1.png': pagePicture('square', showing('book', 2), '今日小课堂'),
  '/2021_varnoShareIcon/chinaIcon.png': pagePicture('square', showing('summit', 3), '早报'),
  '/2021_varnoShareIcon/overseaIcon.png': pagePicture('square', showing('sailing', 0), '国际早报'),
  '/2021_varnoShareIcon/marketReviewIcon.png': pagePicture('square', showing('chart', 4), '收评'),
  '/2021_varnoShareIcon/classIcon.png': pagePicture('square', showing('book', 2), '小课堂'),
}

/**
 * The gradient ends in white, so the picture's lower edge blends into a white poster.
 */
const lessonPosterBackground = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 375 200">
  <linearGradient id="glow" x2="0" y2="1"><stop stop-color="#FFF1CC"/><stop offset="1" stop-color="#FFF"/></linearGradient>
  <rect width="375" height="200" fill="url(#glow)"/>
  <path d="M336 12a22 22 0 1 0 24 28 18 18 0 0 1-24-28z" fill="#FFC900" opacity=".45"/>
</svg>`

/**
 * `visitOf` reads each request anew, so the pages follow the visitor's session. The last route
 * takes a name of one path segment that begins with `bedtimeShareBg` and goes on for at least one
 * character, and answers each with the same drawing.
 */
export const dailyPages = new Hono()
  .get('/pages/article/morningPaper', (context) => context.html(morningPaper(visitOf(context.req.url))))
  .get('/pages/article/marketReview', (context) => context.html(marketReview(visitOf(context.req.url))))
  .get('/pages/article/bedtimeClass', (context) => context.html(bedtimeClass(visitOf(context.req.url))))
  .get('/:name{bedtimeShareBg.+}', (context) =>
    context.body(lessonPosterBackground, 200, { 'Content-Type': 'image/svg+xml' }),
  )

// The fixed paths only redirect, so the pictures themselves are drawn in one place. Like the
// routes above, these must be added while the module loads, before Hono matches a request.
for (const [path, picture] of Object.entries(hostedPictures))
  dailyPages.get(path, (context) => context.redirect(picture))
