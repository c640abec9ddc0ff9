// The insurers' product pages, their plan generator, the private assistant, and the viewer of documents.
import { Hono } from 'hono'
import { domesticInsurance, type SampleDomestic } from '../data/domesticInsurance'
import { pick } from '../samples'
import { page, pagePicture } from './page'
import { facts, messageButton, productPage, section } from './productPage'

/**
 * Ids are compared as numbers, so text that is no number matches nothing and gives the fallback
 * product.
 */
const productOf = (id?: string) =>
  domesticInsurance.find(({ basic }) => basic.insureId === Number(id)) ?? pick(domesticInsurance, 0)

/**
 * Shared by the product page and the plan, so that both state the same terms. A value left
 * undefined shows as `--` through `facts`.
 */
const termsOf = (product: SampleDomestic) => ({
  承保公司: product.basic.companyName,
  基本保额: product.baseAmount,
  保障期间: product.guaranteedPeriod,
  缴费年期: product.paymentPeriod,
})

// The app hides `.fixedBtn`; a client who opens the shared link sees it.
const detail = (product: SampleDomestic) =>
  productPage(
    product.basic.insureName,
    `<img src="${pagePicture('cover', product.basic.insureId, `${product.basic.insureName}\n${product.basic.companyName}`)}" alt="">
    <section><h1>${product.basic.insureName}</h1><p>${product.desc}</p><div class="figure">${product.minPremiumE2 / 100}元起</div></section>
    ${facts('保障计划', { 投保年龄: product.basic.insureAge, ...termsOf(product) })}
    ${section('投保须知', '<a class="row" href="/pages/insure/terms">保险条款与理赔流程<span>›</span></a>')}
    <section class="fixedBtn"><button class="main">立即投保</button></section>`,
  )

/**
 * Built once at load and the same for each product, since its route reads no parameters.
 */
const terms = productPage(
  '保险条款',
  section(
    '保险责任',
    '<p>被保险人在等待期后首次确诊合同约定的疾病，或因意外导致身故、伤残，保险公司按基本保额给付保险金。</p>',
  ) +
    section(
      '理赔流程',
      '<ol><li>出险后十日内报案</li><li>在线上传病历和发票</li><li>审核通过后，理赔款三个工作日内到账</li></ol>',
    ),
)

/**
 * A form without a method submits by GET, so its fields arrive in the query that `planResult`
 * reads. The options have no `value`, so their text is sent, and the hidden field carries the
 * product over: `?age=30&insureId=…`.
 */
const planForm = ({ basic }: SampleDomestic) =>
  productPage(
    '制作计划书',
    `<form action="/pages/insure/planResult"><section>
      <h2>${basic.insureName}</h2>
      <label class="row">被保人年龄<select name="age"><option>25<option selected>30<option>35<option>40</select></label>
      <input type="hidden" name="insureId" value="${basic.insureId}"><button class="main">生成计划书</button>
    </section></form>`,
  )

/**
 * The lowest premium, in hundredths of a yuan, is taken as the price at age 25 and scaled in
 * proportion to the age, then rounded to whole yuan. With 30,000 stored, age 25 gives 300, age 30
 * gives 360 and age 40 gives 480.
 */
const plan = (product: SampleDomestic, age: number) =>
  productPage(
    '计划书',
    `<section>
      <h1>${product.basic.insureName}计划书</h1><p>为${age}岁的被保人量身定制</p>
      <div class="figure">${Math.round((product.minPremiumE2 / 100) * (age / 25))}元/年</div>
    </section>
    ${facts('方案详情', termsOf(product))}
    <section><p>想调整方案？私人助理可以帮你。</p>${messageButton('复制私人助理微信', { type: 'copy' })}</section>`,
  )

/**
 * The ids `plan` and `counsel` let a link's fragment open the page at that part, so renaming them
 * breaks such links. The copy message names no text, so a change to the contact in the heading
 * does not reach it.
 */
const assistant = (seed: number, subject: string) =>
  productPage(
    '私人助理',
    `<img src="${pagePicture('cover', seed, `私人助理\n${subject}，一对一支持`)}" alt="私人助理">
    <div id="plan">${section('定制计划书', '<p>告诉助理客户的年龄、预算和需求，一个工作日内就能收到可以直接转发的方案。</p>')}</div>
    <div id="counsel">${section('产品咨询', '<p>条款、核保、签约和售后的问题，都有专人解答。</p>')}</div>
    <section>
      <h2>添加微信 huxa-service</h2><p>工作日 9:00 至 21:00 在线</p>
      ${messageButton('复制微信号', { type: 'copy' })}
      <p style="margin-top: 12px; text-align: center"><button onclick="tell({ type: 'goBack' })">返回产品</button></p>
    </section>`,
  )

// The sample documents are pictures.
const viewer = page(
  '文件预览',
  'img { width: 100%; }',
  `<img alt="文件"><script>document.images[0].src = new URLSearchParams(location.search).get('file')</script>`,
)

/**
 * An age that is missing, zero or not a number becomes 30, the age the form preselects. The
 * viewer's HTML is the same for each request: its script reads `file` from the address in the
 * browser, so the server never looks at it.
 */
export const insurancePages = new Hono()
  .get('/pages/insure/detail', ({ req, html }) => html(detail(productOf(req.query('insureId')))))
  .get('/pages/insure/terms', ({ html }) => html(terms))
  .get('/pages/insure/plan', ({ req, html }) => html(planForm(productOf(req.query('insureId')))))
  .get('/pages/insure/planResult', ({ req, html }) =>
    html(plan(productOf(req.query('insureId')), Number(req.query('age')) || 30)),
  )
  .get('/act/cms/assistant-domestic', ({ html }) => html(assistant(71, '国内保险与海外房产')))
  .get('/act/cms/assistant-overseas', ({ html }) => html(assistant(72, '境外保险')))
  .get('/pdfviewer/viewer.html', ({ html }) => html(viewer))
