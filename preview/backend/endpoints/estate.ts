/*
 * Answers the search for estates abroad, the places to choose from and the estate orders, which
 * only a caller with `isLCS` gets to see.
 */
import type { EstatesRequest } from '@/slices/estate'
import { countries, estateOrders, estates } from '../data/estates'
import { isAmong, pageOf, type Endpoints } from '../endpoint'

export const estate: Endpoints = {
  'estate/list': (body: EstatesRequest) => {
    // A missing country, city or price sets no limit. The price range is held against the estate's
    // lowest price, both ends included: one starting at 150 matches 100 to 150, however high its
    // own prices go.
    const { countryId, cityId, minPriceE2 = 0, maxPriceE2 = Infinity, exceptIdList } = body
    const matches = estates.filter(
      ({ detail }) =>
        (!countryId || detail.country.id === countryId) &&
        (!cityId || detail.city.id === cityId) &&
        detail.minPriceE2 >= Number(minPriceE2) &&
        detail.minPriceE2 <= Number(maxPriceE2) &&
        !isAmong(exceptIdList, detail.estateId),
    )
    return pageOf(matches, body)
  },
  'estate/place_list': () => ({
    countryList: { list: countries.map(({ country }) => country) },
    cityList: Object.fromEntries(countries.map(({ country, cities }) => [country.id, { list: cities }])),
  }),
  'estate/estate_order_list': (_, { me }) => ({ list: me.isLCS ? estateOrders() : [] }),
  'estate/intention_report': () => ({}),
}
