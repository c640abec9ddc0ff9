// A shop and its products as clients see them, the preview of a template, and the editor's help.
import { Hono } from 'hono'
import { html, raw } from 'hono/html'
import type { ProductContent, ProductIndex } from '@/api/answers/shop'
import { inviterOf, personOf, samplePeople } from '../data/people'
import { templates } from '../data/productTemplates'
import { productFor, productsOf, shopOf } from '../data/shops'
import { ORIGIN } from '../samples'
import { callerOf } from '../sessions'
import { cardStyle, page, pagePicture, tellScript } from './page'

/**
 * An avatar in a `.row` also matches `.row > img`, but `.row > .avatar` is more specific, so it
 * gets 44px and not 64px whatever the order of the rules. `pre-wrap` shows the line breaks in a
 * product's texts, and would also show whitespace added around them inside the paragraph.
 */
const style = `${cardStyle} body { padding-bottom: 12px; } a { color: inherit; text-decoration: none; }
  .cover { aspect-ratio: 4 / 3; object-fit: cover; } h1 { margin: 0; font-size: 19px; line-height: 1.4; }
  small { color: #999; font-size: 12px; } b { color: #f2610a; font-size: 22px; } p { white-space: pre-wrap; }
  dl { display: grid; grid-template-columns: auto 1fr; gap: 6px 24px; margin: 8px 0 0; } dt { color: #999; } dd { margin: 0; }
  section > img { margin-top: 12px; border-radius: 6px; } .gone { margin-top: 40vh; text-align: center; }
  .row { display: flex; align-items: center; gap: 12px; } .row h2 { margin: 0; } .row b { font-size: 15px; }
  .row > img { flex: none; width: 64px; height: 64px; margin: 0; object-fit: cover; }
  .row > .avatar { width: 44px; height: 44px; border-radius: 50%; }`

/**
 * The form in which `productBody` draws both shop products and templates. The routes copy their
 * differing fields, such as `productName` or `templateName`, to these.
 */
interface Shown extends ProductContent {
  name: string
  indexes?: readonly ProductIndex[]
  images?: readonly string[]
}

interface Adviser {
  name?: string
  avatar?: string
}

const adviserCard = ({ name, avatar }: Adviser) =>
  html`<section class="row">
    <img class="avatar" src="${avatar}" alt="" />
    <div>
      <h2>${name}</h2>
      <small>为您精选，欢迎咨询</small>
    </div>
  </section>`

/**
 * With neither name nor value it gives an empty or undefined value, which `html` writes as
 * nothing. With just one of them it still writes both cells, because a missing cell would shift
 * the later pairs in the two-column grid.
 */
const figure = (name?: string, value?: string) =>
  (name || value) &&
  html`<dt>${name}</dt>
    <dd>${value}</dd>`

function productBody({ indexes = [], images = [], ...product }: Shown, adviser: Adviser) {
  // Pictures alone are enough for an introduction; its paragraph is then empty. `html` leaves out
  // `false`, so without text and pictures the whole section disappears.
  const hasIntroduction = Boolean(product.productDesc) || images.length > 0
  const pictures = images.map((image) => html`<img src="${image}" alt="" />`)
  return html`<img class="cover" src="${product.cover}" alt="" />
    <section>
      <h1>${product.name}</h1>
      <b>${product.mainIndexValue}</b> <small>${product.mainIndexName}</small>
      <dl>
        ${figure(product.secondaryIndexNameOne, product.secondaryIndexValueOne)}
        ${figure(product.secondaryIndexNameTwo, product.secondaryIndexValueTwo)}
        ${indexes.map(({ indexName, indexValue }) => figure(indexName, indexValue))}
      </dl>
    </section>
    ${
      product.recommendReason &&
      html`<section>
        <h2>推荐理由</h2>
        <p>${product.recommendReason}</p>
      </section>`
    }
    ${
      hasIntroduction &&
      html`<section>
        <h2>产品介绍</h2>
        <p>${product.productDesc}</p>
        ${pictures}
      </section>`
    }
    ${adviserCard(adviser)}`
}

/** Tells the app what the page shows, and how far it is scrolled. */
const reportScript = (record: object) =>
  raw(`${tellScript}<script>
    tell({ type: 'setDetailOption', option: ${JSON.stringify(record).replaceAll('<', '\\u003c')} })
    addEventListener('scroll', () => tell({ type: 'scroll', option: { scrollY } }))
  </script>`)

const gone = html`<p class="gone">该产品不存在或已下架</p>`

/**
 * Joins the parts as finished markup, so each must have escaped its values already. The
 * placeholder is replaced last, over the whole page, which also covers the picture addresses and
 * the JSON in `reportScript`.
 */
const pageAt = (url: string, title: string, ...parts: unknown[]) =>
  page(title, style, parts.join('')).replaceAll(ORIGIN, new URL(url).origin)

/** In the app the owner is the one who is signed in; a shared link names them as the inviter. */
const ownerOf = ({ sid = '', inviter }: Record<string, string>) => callerOf(sid, () => {}).viewer ?? inviterOf(inviter)

const helpSteps = [
  ['填写基本信息', '选好产品类型，写下名称和客户最关心的指标。输入名称时，我们会帮你查找相似的产品模板。'],
  ['挑一张封面', '可以从相册上传，也可以在平台封面图库里挑选。点击顶部的“预览”，随时查看产品卡片的效果。'],
  ['补充详情并保存', '第二页的指标、介绍和图片只在产品详情页展示。保存后，产品就会出现在你的店铺里。'],
]

export const shopPages = new Hono()
  .get('/pages/shop/index', (context) => {
    const { url } = context.req
    const owner = personOf(context.req.query('shopId') ?? samplePeople.adviser)
    if (!owner) return context.html(pageAt(url, '产品店铺', gone))
    // The link is relative, so from `/pages/shop/index` it leads to `/pages/shop/detail`. It
    // carries no `sid`; for an owner with uid 12 it ends in `inviter=V12`, by which `ownerOf` can
    // find the same person.
    const cards = productsOf(owner).map(
      (product) =>
        html`<a href="detail?productId=${product.productId}&inviter=V${owner.uid}">
          <section class="row">
            <img src="${product.cover}" alt="" />
            <div>
              <h2>${product.productName}</h2>
              <small>${product.mainIndexName}</small> <b>${product.mainIndexValue}</b>
            </div>
          </section>
        </a>`,
    )
    return context.html(pageAt(url, '产品店铺', adviserCard({ name: owner.nickname, avatar: owner.avatar }), ...cards))
  })
  .get('/pages/shop/detail', (context) => {
    const query = context.req.query()
    const owner = ownerOf(query)
    // Searches this owner's shop alone. A missing or non-numeric `productId` becomes `NaN`, which
    // equals no id, so the visitor gets the `gone` page.
    const product = owner && shopOf(owner).products.find(({ productId }) => productId === Number(query.productId))
    if (!owner || !product) return context.html(pageAt(context.req.url, '产品详情', gone))
    const shown = {
      ...product,
      name: product.productName,
      indexes: product.otherIndexNameAndValue,
      images: product.imgUrls,
    }
    const body = productBody(shown, { name: owner.nickname, avatar: owner.avatar })
    // The page is drawn from `shown`, but the app is told what `productFor` makes of the product.
    return context.html(pageAt(context.req.url, '产品详情', body, reportScript(productFor(owner, product))))
  })
  .get('/pages/shop/templateDetail', (context) => {
    const { templateId, showName, avatar } = context.req.query()
    const template = templates.find((held) => held.templateId === Number(templateId))
    if (!template) return context.html(pageAt(context.req.url, '产品模板', gone))
    // The adviser's name and picture come from the query, whoever is signed in.
    const body = productBody(
      { ...template, name: template.templateName, indexes: template.baseIndex },
      { name: showName, avatar },
    )
    // Lays the product type's fields flat beside the template's own; where both have a field, the
    // type's value wins.
    return context.html(
      pageAt(context.req.url, '产品模板', body, reportScript({ ...template, ...template.productType })),
    )
  })
  .get('/act/cms/shop-help', (context) => {
    const picture = `<img src="${pagePicture('cover', 16, '三步创建产品\n把好产品放进你的店铺')}" alt="">`
    // The number follows from the position in `helpSteps`, so moving a step renumbers it. These
    // are plain strings, in which nothing is escaped: the texts count as markup.
    const steps = helpSteps.map(
      ([title, text], index) => `<section><h2>${index + 1}. ${title}</h2><p>${text}</p></section>`,
    )
    return context.html(pageAt(context.req.url, '使用帮助', picture, ...steps))
  })
