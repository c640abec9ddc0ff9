/*
 * Serves one property detail page as an HTML string. The route picks a sample estate by the
 * `estateId` of the query, and the builder turns it into a price, fact rows and pictures inside
 * the shared product layout. While it loads, the page posts its share data to the app; later it
 * reports scrolling and presses as further messages.
 */
import { Hono } from 'hono'
import { estates, type SampleEstate } from '../data/estates'
import { showing } from '../drawing/motifs'
import { ORIGIN, pick } from '../samples'
import { pagePicture } from './page'
import { announce, facts, messageButton, productPage, riskNotice, section } from './productPage'

function estatePage({ detail, roomRange, areaRange }: SampleEstate, origin: string) {
  const { estateId, estateName, country, city } = detail
  // The share message carries this address out of the page, so it stays absolute, on the host that
  // served the request.
  const cover = detail.imageLink.replace(ORIGIN, origin)
  // The price is in hundredths of a yuan and 1万 is 10,000 yuan, hence the divisor: 250,000,000
  // reads 250万元起.
  const price = `${detail.minPriceE2 / 1_000_000}万元起`
  const share = {
    estateName,
    shareTitle: estateName,
    shareSubTitle: `${country.placeName}优选房产，${price}`,
    shareImageUrl: cover,
  }
  // `pagePicture` strips ORIGIN, so the request's origin is put in front to give the app a full
  // address.
  const brochure = {
    name: '项目楼书',
    fixAndroidURL: origin + pagePicture('poster', estateId, `${estateName}\n项目楼书`),
  }

  return productPage(
    estateName,
    `<img src="${cover}" alt="${estateName}" style="height: 260px; object-fit: cover">
    <section><h1>${estateName}</h1><p>${country.placeName} · ${city.placeName}</p><div class="figure">${price}</div></section>
    ${facts('项目信息', {
      开发商: detail.developer,
      物业类型: detail.roomType,
      户型: `${roomRange}居`,
      面积: `${areaRange}㎡`,
      首付比例: `${detail.downPaymentPercentageE2 / 100}%`,
      参考月租: `${detail.monthlyRentE2 / 100}元`,
    })}
    ${section('项目亮点', `<p>步行可达地铁和商圈，周边有多所国际学校。永久产权，精装交付，可委托当地团队出租和管理。</p>${messageButton('查看楼书', { type: 'openPdf', option: brochure })}`)}
    ${section('样板间', `<p>轻触图片，切换沉浸浏览</p><img src="${pagePicture('cover', showing('house', 8400 + estateId))}" alt="样板间" onclick="tell({ type: 'hideView' })">`)}
    ${riskNotice}${announce({ type: 'setShare', option: share })}
    <script>onscroll = () => tell({ type: 'scroll', option: { scrollY } })</script>`,
  )
}

export const estatePages = new Hono().get('/pages/overseas/detail', ({ req, html }) => {
  // A missing id becomes NaN, which equals nothing, so it ends at the fallback just as an unknown
  // id does.
  const estate = estates.find(({ detail }) => detail.estateId === Number(req.query('estateId'))) ?? pick(estates, 0)
  return html(estatePage(estate, new URL(req.url).origin))
})
