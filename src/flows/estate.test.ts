/*
 * Checks the estate lists through a started store: paging of the estates, the choices of countries
 * and cities, and the clearing of orders at sign-out.
 */
import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import { sentTo } from '@/testing/backEnd'

const { fetchEstateList, fetchPlaceList, fetchEstateOrderList } = Actions.estate

test('only one page is requested at a time, until a short page ends the list', async () => {
  const { dispatch, state } = await startStore()
  const filter = { minPriceE2: '0', countryId: 0, cityId: 0 }
  // Page 2 is asked for while page 1 is still loading, and is ignored rather than queued: the
  // server sees one request.
  await dispatch(fetchEstateList({ ...filter, pageNo: 1, showLoading: true }), fetchEstateList({ pageNo: 2 }))
  expect(sentTo('estate/list')).toEqual([{ ...filter, pageNo: 1 }])
  expect(state().estate.estateList.hasMore).toBe(true)

  // Now each page is waited for, so both are sent. The third is short and brings the list to its
  // total of 23.
  for (const pageNo of [2, 3]) await dispatch(fetchEstateList({ pageNo }))
  expect(state().estate.estateList).toMatchObject({ list: { length: 23 }, total: 23, pageNo: 3, hasMore: false })
})

test('each list of places begins with "any"', async () => {
  const { dispatch, state } = await startStore()
  const any = { id: 0, placeName: '不限' }
  await dispatch(fetchPlaceList())
  expect(state().estate.countryList.slice(0, 2)).toEqual([any, { id: 1, placeName: '泰国' }])
  // Cities are keyed by the id of their country. Under 0, which stands for any country, there is
  // no choice at all, not even "any".
  expect(state().estate.cityList).toMatchObject({ 0: [], 5: [any, { placeName: '雅典' }] })
})

test('a sign-out clears the orders', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  await dispatch(fetchEstateOrderList())
  expect(state().estate.estateOrderList).toHaveLength(4)

  await dispatch(Actions.user.clear())
  expect(state().estate.estateOrderList).toEqual([])
})
