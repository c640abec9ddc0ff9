/*
 * Generates foreign homes for sale and the orders placed for them. `countries` gives the markets
 * and their cities ids, `estates` spreads the homes over them, and `estateOrders` takes price and
 * commission rate from those homes, so an order agrees with its listing.
 */
import type { Estate, EstateListItem, EstateOrder, Place } from '@/api/answers/estate'
import { showing } from '../drawing/motifs'
import { pictureUrl } from '../pictures'
import { pick, scatter, times } from '../samples'
import { clients } from './people'

/** Each country with its cities, and the price of a small flat there in ten thousands of yuan. */
const markets = [
  ['泰国', ['曼谷', '清迈'], 60],
  ['日本', ['东京', '大阪'], 130],
  ['英国', ['伦敦', '曼彻斯特'], 260],
  ['澳大利亚', ['墨尔本', '悉尼'], 240],
  ['希腊', ['雅典'], 190],
] as const

/**
 * A city's id is its country's id followed by one digit: the first country has cities 10 and 11,
 * the fifth has 50. An eleventh city would run into the next country's ids.
 */
export const countries = markets.map(([placeName, cities, price], index) => ({
  country: { id: index + 1, placeName },
  cities: cities.map((city, place): Place => ({ id: (index + 1) * 10 + place, placeName: city })),
  price,
}))

const names = ['河畔名邸', '中央公园', '学府里', '云顶公馆', '海湾花园', '橡树庄园', '都会之光']

export type SampleEstate = EstateListItem & { detail: Required<Estate> }

export const estates = times(23, (index): SampleEstate => {
  const { country, cities, price } = pick(countries, index)
  // The country changes with every home and the city only after a full round of countries: homes 0
  // and 10 are in the first city of country 1, home 5 in its second.
  const city = pick(cities, Math.floor(index / countries.length))
  const estateId = index + 1
  // Ten thousand yuan is 1,000,000 hundredths, hence the factor. A price of 60 becomes 60,000,000,
  // and the rent below comes to 240,000, or 2,400 yuan a month, rounded to whole hundreds of yuan.
  const minPriceE2 = scatter(estateId, price, price * 2) * 1_000_000
  return {
    detail: {
      estateId,
      estateName: `${city.placeName}·${pick(names, index)}`,
      developer: pick(['远澜置业', '柏悦发展', '环宇地产'], index),
      country,
      city,
      imageLink: pictureUrl('cover', showing('house', 8300 + index)),
      roomType: pick(['公寓', '公寓', '联排别墅', '独栋别墅'], index),
      minPriceE2,
      monthlyRentE2: Math.round(minPriceE2 / 2_500_000) * 10_000,
      downPaymentPercentageE2: pick([3000, 2000, 1000], index),
    },
    roomRange: pick(['1-2', '1-3', '2-4', '3-5'], index),
    areaRange: pick(['32-68', '45-110', '96-180', '160-320'], index),
    referralFeeE3: pick([2000, 2500, 3000], index),
    commissionDesc: '客户付清首付后 30 日内结算',
  }
})

export const estateOrders = () =>
  times(4, (index): EstateOrder => {
    const { detail, referralFeeE3 = 0 } = pick(estates, index * 3)
    // The rate is in thousandths of a percent, so the divisor is 100 × 1000. At 2000, which is 2%,
    // a price of 60,000,000 gives a commission of 1,200,000, or 12,000 yuan.
    return {
      orderId: `E${scatter(index, 10_000_000, 19_999_999)}`,
      customerName: pick(clients(), index + 6).nickname,
      estateName: detail.estateName,
      layout: pick(['一室一厅', '两室一厅', '三室两厅'], index),
      totalPriceE2: detail.minPriceE2,
      commissionRateE3: referralFeeE3,
      commissionE2: (detail.minPriceE2 * referralFeeE3) / 100_000,
      commissionState: index === 0 ? 'UNPAID' : 'PAID',
    }
  })
