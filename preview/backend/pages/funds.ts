// The fund platform, the partner's access pages that lead to it, and the partner's fund tools.
import { Hono, type Context } from 'hono'
import { privateFunds } from '../data/privateFunds'
import { publicFunds } from '../data/publicFunds'
import { pick, scatter, times } from '../samples'
import { pagePicture } from './page'
import { announce, facts, messageButton, productPage, riskNotice, section } from './productPage'

type Fund = (typeof publicFunds)[number]

/**
 * Ids are compared as text, so leading zeros count. A missing or unknown id falls back to a sample
 * fund instead of failing.
 */
const fundOf = (id?: string) => publicFunds.find(({ fundId }) => fundId === id) ?? pick(publicFunds, 0)
/**
 * Only a leading minus makes a loss; `0.00%` counts as a gain. The results are class names that
 * the product page's style colours.
 */
const trendOf = (rate: string) => (rate.startsWith('-') ? 'loss' : 'gain')

/**
 * This path and the next must match the routes registered at the end, or the links in the lists
 * lead elsewhere.
 */
const detailPath = (fundId: string) => `/pages/mutual/product/fundDetail?c=varno&fundId=${fundId}`
const diagnosisPath = (fundId: string) => `/ruvanAgent/fund/diagnose/${fundId}`

function chart(seed: number, change: number) {
  // SVG's y axis points down, so a gain is subtracted from the base line at 60. With a change of
  // 20, day 15 lies at 45 and day 30 at 30, each shifted by its scatter. Before scatter, changes
  // from -20 to 40 stay within the box's height of 90.
  const points = times(31, (day) => `${day * 10},${60 - change * 1.5 * (day / 30) + scatter(seed + day, -5, 5)}`)
  return `<svg viewBox="0 0 300 90" role="img" aria-label="净值走势">
    <path d="M0 15h300M0 45h300M0 75h300" stroke="#f0f0f0"/>
    <polyline points="${points.join(' ')}" fill="none" stroke="#1672fa" stroke-width="1.5" stroke-linejoin="round"/>
  </svg>`
}

function fundList(title: string, pathOf = detailPath) {
  // `sort` works in place, so it gets a copy; otherwise it would reorder the shared list that
  // `fundOf` falls back on. `parseFloat` stops at the per cent sign, so `12.5%` sorts as 12.5,
  // highest first.
  const rows = [...publicFunds]
    .sort((one, other) => parseFloat(other.rate) - parseFloat(one.rate))
    .map(
      ({ fundId, shortName, rate }) =>
        `<a class="row" href="${pathOf(fundId)}">${shortName}<b class="${trendOf(rate)}">${rate}</b></a>`,
    )
  return productPage(title, section(`${title} · 近一年涨跌幅`, rows.join('')) + riskNotice)
}

/**
 * The rate serves in three forms. `-3.2%` is shown as it is and picks the loss colour,
 * `parseFloat` makes it -3.2 for the chart, and the share message carries `-3.2` without the per
 * cent sign. The id also seeds the chart through `Number`, so it must consist of digits.
 */
const fundDetail = ({ fundId, shortName, rate, rateTxt, ...fund }: Fund) =>
  productPage(
    shortName,
    `<section>
      <h1>${shortName}</h1><p>${fundId} · ${fund.description}</p>
      <div class="figure ${trendOf(rate)}">${rate}</div><p>${rateTxt}</p>${chart(Number(fundId), parseFloat(rate))}
    </section>
    ${facts('基金档案', { 基金类型: fund.categoryL2, 风险等级: fund.fundRiskLevelTxt, 起购金额: `${fund.tminvalue}元` })}
    ${riskNotice}${announce({ type: 'onFundDetailShare', fundId, shortName, rrInSingleYear: rate.replace('%', '') })}`,
  )

function diagnosis({ fundId, shortName }: Fund, origin: string) {
  // Each score has its own offset from the fund's id. The total uses offset 0 and is not worked
  // out from the four partial scores.
  const score = (offset: number) => `${scatter(Number(fundId) + offset, 68, 95)}分`
  // Both path helpers give addresses without a host, so the origin is added for use outside the
  // page.
  const share = {
    type: 'onDiagnoseShare',
    title: `${shortName}诊断报告`,
    link: origin + diagnosisPath(fundId),
    imgUrl: origin + pagePicture('square', Number(fundId)),
  }
  return productPage(
    '基金诊断',
    `<section><h1>${shortName}</h1><div class="figure">${score(0)}</div><p>综合评分</p>${messageButton('分享诊断结果', share)}</section>
    ${facts('分项评分', { 盈利能力: score(1), 抗跌能力: score(2), 业绩稳定性: score(3), 基金经理: score(4) })}${riskNotice}`,
  )
}

/**
 * Both private fund routes share this page; the flag adds the booking section. The chart's seed is
 * 7 for each fund, so its calls differ only in the profit estimate, which has to read as a number.
 */
function privateFundPage(id: string | undefined, isForAdviser: boolean) {
  const fund = privateFunds().find(({ productId }) => productId === id) ?? pick(privateFunds(), 0)
  // This is built for both kinds of reader but inserted only for advisers, so the `setTitle`
  // message inside it runs on their page alone.
  const adviserTools = `<section>
    <h2>预约与咨询</h2><p>本产品仅面向合格投资者。</p>
    <a class="main" href="/pages/toA/reserveNotes" onclick="tell({ type: 'goToNextPage' })">预约须知</a>
    ${messageButton('复制私人助理微信', { type: 'copy' })}
  </section>${announce({ type: 'setTitle', data: fund.productName })}`
  return productPage(
    fund.productName,
    `<section>
      <h1>${fund.reserveName}</h1><p>${fund.marketingCopy}</p>
      <div class="figure">${fund.annualProfitEst}%</div><p>${fund.stageProfitType}</p>${chart(7, Number(fund.annualProfitEst))}
    </section>
    ${facts('产品要素', { 投资策略: fund.productSecondTagName, 起投金额: `${fund.reserveMinAmount}万`, 累计净值: fund.accumulateNetValue })}
    ${isForAdviser ? adviserTools : ''}${riskNotice}`,
  )
}

/**
 * Nothing here depends on a request, so the page is built once, when the module loads.
 */
const reserveNotes = productPage(
  '预约须知',
  section(
    '预约须知',
    '<ol><li>完成合格投资者认定和风险测评</li><li>在预约期内提交意向金额</li><li>签署合同并打款，冷静期后确认份额</li></ol>',
  ),
)

/** The real page signs the person in first. This one leads on at once, and only to pages of the preview. */
function leadOn({ req, redirect, notFound }: Context, member: string) {
  // Resolving against the request's address turns a bare path such as `/pages/toA/reserveNotes`
  // into one on this host, while a full address keeps its own origin for the comparison below.
  const target = new URL(req.query(member) ?? '', req.url)
  // A missing parameter resolves to the current address, which would pass the origin test and
  // redirect to itself in a loop, so its presence is tested as well.
  return req.query(member) && target.origin === new URL(req.url).origin ? redirect(target.href) : notFound()
}

/**
 * The six list routes show the same funds in the same order under different titles. Only `home`
 * links its rows to the diagnosis; the others lead to the fund's detail page.
 */
export const fundPages = new Hono()
  .get('/pages/user/login', (context) => leadOn(context, 'from'))
  .get('/pages/user/accessMutual', (context) => leadOn(context, 'redirect_url'))
  .get('/pages/user/accessInsurance', (context) => leadOn(context, 'redirect_url'))

  .get('/pages/mutual/product/fundRanking', ({ html }) => html(fundList('基金排行')))
  .get('/pages/mutual/product/selection', ({ html }) => html(fundList('Tavik基金')))
  .get('/pages/mutual/product/fundDetail', ({ req, html }) => html(fundDetail(fundOf(req.query('fundId')))))
  .get('/pages/toA/smProduct', ({ req, html }) => html(privateFundPage(req.query('productId'), true)))
  .get('/pages/toA/reserveNotes', ({ html }) => html(reserveNotes))
  .get('/pages/privateFunds/detail', ({ req, html }) => html(privateFundPage(req.query('productId'), false)))

  .get('/ruvanAgent/fund/favor', ({ html }) => html(fundList('自选基金')))
  .get('/ruvanAgent/fund/filter', ({ html }) => html(fundList('指标选基')))
  .get('/ruvanAgent/fund/autoFilter', ({ html }) => html(fundList('一键选基')))
  .get('/ruvanAgent/fund/home', ({ html }) => html(fundList('热门诊断', diagnosisPath)))
  .get('/ruvanAgent/fund/diagnose/:id', ({ req, html }) =>
    html(diagnosis(fundOf(req.param('id')), new URL(req.url).origin)),
  )
