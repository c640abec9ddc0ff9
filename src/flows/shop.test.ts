/*
 * Runs the shop flows in a started store against a simulated back end, signed in as an adviser.
 * Most tests begin with `openShop`, which loads the homepage and the product lists that follow
 * from it, then dispatch more shop actions. They check the stored state, the recorded requests and
 * the moment at which callbacks run. Overlapping requests are made by holding a response back with
 * `hold` and releasing it later.
 */
import { execApi, mainApi } from '@/api/client'
import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import { answer, drop, hold, sentTo } from '@/testing/backEnd'

const { shop, search } = Actions
const shopId = 10001
const PRODUCTS = 'shop/product_list'

/**
 * The homepage has been fetched before this returns, so a test that needs a special answer must
 * arrange it first. `listOf` and `idsOf` read the state anew at each call and so also show the
 * result of later dispatches.
 */
async function openShop(typeId?: number | string) {
  const app = await startStore({ as: 'adviser' })
  await app.dispatch(shop.fetchShopHomepage({ typeId }))
  const listOf = (key: number | string) => app.state().shop.productList[key]
  return { ...app, listOf, idsOf: (key: number | string) => listOf(key)?.list?.map(({ productId }) => productId) }
}

// Each row gives the requested type, what the homepage answers and the product requests that must
// follow, in order. With type 3 there are two, for type 3 and then for all products. With no type
// and an empty homepage there is none.
test.each([
  ['all products alone', 'all', {}, [{ isAllType: true }]],
  ['a type, and then all products', 3, {}, [{ typeId: 3 }, { isAllType: true }]],
  ['the recommended products', undefined, { isShowRecommend: true }, [{ isRecommend: true }]],
  ['the first type', undefined, { typeList: [{ typeId: 2 }, { typeId: 1 }] }, [{ typeId: 2 }]],
  ['nothing for an empty shop', undefined, {}, []],
])('the homepage brings %s', async (_, typeId, homepage, lists) => {
  answer('shop/shop_homepage', { shopId, ...homepage })
  await openShop(typeId)

  // `toEqual` treats a key with the value undefined as absent, so the keyword that a plain list
  // request leaves undefined does not matter here.
  expect(sentTo(PRODUCTS)).toEqual(lists.map((list) => ({ ...list, shopId, pageNo: 1, excludeIds: [] })))
})

test('the products of two types are both loaded when their requests overlap', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  // Holding the homepage keeps the first request open while the second starts. If the second
  // cancelled the first, list 2 would never be fetched.
  const release = hold('shop/shop_homepage')
  await dispatch(shop.fetchShopHomepage({ typeId: 2 }), shop.fetchShopHomepage({ typeId: 3 }))
  await release()
  expect(state().shop.productList).toMatchObject({ 2: { isFetched: true }, 3: { isFetched: true } })
})

test('lists that are requested back to back are all stored, and a failed one can be retried', async () => {
  const { dispatch, listOf } = await openShop('all')
  // Only the refresh is lost; the two requests after it get their answers. The ten products
  // already loaded must survive, and `hasMore` must stay true so that paging can go on.
  drop(PRODUCTS)
  await dispatch(shop.fetchProductList({ typeId: 'all', refresh: true }))
  expect(listOf('all')).toMatchObject({ isFetching: false, refreshing: false, hasMore: true, list: { length: 10 } })

  // Both actions go out in one dispatch. If a later one cancelled an earlier one, page 2 would be
  // missing and the list would stay at 10 products.
  await dispatch(shop.fetchProductList({ typeId: 'all', pageNo: 2 }), shop.fetchProductList({ typeId: 'recommend' }))
  expect(listOf('all')).toMatchObject({ pageNo: 2, list: { length: 20 } })
  expect(listOf('recommend')).toMatchObject({ isFetching: false, hasMore: false, list: { length: 4 } })
})

test('a search is stored with the search results, unless its text has changed, and leaves the shop’s lists alone', async () => {
  const { dispatch, state } = await openShop('all')
  const before = state().shop
  // The text is set before the request goes out, because the flow compares the keyword with the
  // current text when the response arrives.
  const searchFor = (keyword: string) =>
    dispatch(search.setSearchInputValue(keyword), shop.fetchProductList({ typeId: 'all', keyword, reload: true }))
  // Both responses wait until the second text is entered. The one for 保险 is then out of date, and
  // only the one for 定投 may be stored.
  const release = hold(PRODUCTS)
  await searchFor('保险')
  await searchFor('定投')
  await release()

  expect(state().search.result.shop?.data).toMatchObject([{ productName: '沪深300指数定投组合' }])
  // `toBe` compares identity: a search must not even replace the shop state by an equal copy.
  expect(state().shop).toBe(before)
})

// Product 1 is in list 3 and in the list of all products, and both are loaded. Removal from its
// type takes it out of both, which leaves 4 and 7 in list 3. Removal from all products leaves list
// 3 as it was. The ids are passed as strings although the lists hold numbers.
test.each([
  ['its type', '3', [4, 7]],
  ['all products', 'all', [1, 4, 7]],
])('a product that is removed from the list of %s counts once', async (_, typeId, funds) => {
  const { dispatch, listOf, idsOf } = await openShop(3)
  await dispatch(shop.removeProductListById({ typeId, productId: '1' }))

  // The total goes from 22 to 21 in both cases; counting the product once per list would give 20.
  expect(listOf('all')?.total).toBe(21)
  expect(idsOf('all')).not.toContain(1)
  expect([idsOf(3), listOf(3)?.total]).toEqual([funds, funds.length])
})

test('paging on after a removal skips no product and repeats none', async () => {
  const { dispatch, listOf, idsOf } = await openShop('all')
  const loadNextPage = () =>
    dispatch(shop.fetchProductList({ typeId: 'all', pageNo: (listOf('all')?.pageNo ?? 0) + 1 }))
  await loadNextPage()
  const productId = idsOf('all')?.[0] ?? 0
  // This call goes straight to the back end and leaves the store alone, so the product must also
  // be removed from the stored list below. Page borders on the back end can shift by one product
  // after the deletion.
  await execApi(mainApi.shop.product_operate, {
    params: { productId, state: 'DELETE', recommendType: 'RECOMMEND_DEFAULT' },
  })
  await dispatch(shop.removeProductListById({ typeId: 'all', productId }))
  while (listOf('all')?.hasMore) await loadNextPage()

  // 22 products less the deleted one make 21. The length shows that none was skipped, and the size
  // of the set that none came twice.
  expect(idsOf('all')).toHaveLength(21)
  expect(new Set(idsOf('all')).size).toBe(21)
})

test('a recommendation changes its own product only', async () => {
  const { dispatch, listOf } = await openShop(3)
  const [first, second] = listOf(3)?.list ?? []
  await dispatch(shop.updateProductListById({ typeId: 3, productId: 4, isRecommend: 'IS_RECOMMEND' }))

  // The first product must stay the same object, while the second, product 4, gets a new value in
  // one field.
  expect(listOf(3)?.list?.[0]).toBe(first)
  expect(listOf(3)?.list?.[1]).toEqual({ ...second, isRecommend: 'IS_RECOMMEND' })
})

test('an added product is in the lists before the callback runs', async () => {
  const { dispatch, state, listOf } = await openShop()
  const seen = jest.fn()
  // The state is read when the callback runs, so the recorded values show what was stored at that
  // moment: the product with outer id 9 at the front of list 2, and a total of 23 instead of 22.
  const successCallback = () => seen(listOf(2)?.list?.[0]?.outerId, listOf('all')?.total)
  await dispatch(
    shop.addPlatformProduct({ typeId: 2, list: [{ productType: 'ESTATE', outerIdList: [9] }], successCallback }),
  )

  expect(seen.mock.calls).toEqual([[9, 23]])
  expect(state().shop.homepage[shopId]?.exceptEstateIdList).toContain(9)
})

// The two endpoints name the recommended list differently: the move sends `isRecommend`, the
// reading of the new order `recommendOnly`. Moving product 1 down by 2 turns 1, 4, 7 into 4, 7, 1.
test.each([
  [3, { typeId: 3 }, { typeId: 3 }, [4, 7, 1]],
  ['recommend', { isRecommend: true }, { recommendOnly: true }, [7, 13, 1, 19]],
])('a product that is moved in the list %s has its new position in both views', async (typeId, moved, fetched, ids) => {
  const { dispatch, state, idsOf } = await openShop()
  const move = { shopId, productId: 1, dragType: 'DOWN', dragValue: 2 } as const
  await dispatch(shop.shopProductSort({ ...move, typeId }))

  expect(sentTo('shop/shop_product_sort')).toEqual([{ ...move, ...moved }])
  expect(sentTo('shop/product_sort_list')).toEqual([{ shopId, ...fetched }])
  expect(state().shop.productSortList?.[typeId]?.list?.map(({ productId }) => productId)).toEqual(ids)
  expect(idsOf(typeId)).toEqual(ids)
})

test('moving a type reloads the homepage, without products', async () => {
  const { dispatch, state } = await openShop()
  await dispatch(shop.shopTypeSort({ shopId, typeId: 3, dragType: 'UP', dragValue: 2 }))

  // Type 3 moves up by two places, from the third to the first.
  expect(state().shop.homepage[shopId]?.typeList?.map(({ typeId }) => typeId)).toEqual([3, 1, 2, 4, 5])
  // The one product request comes from `openShop`; the reload after the move adds none.
  expect(sentTo(PRODUCTS)).toHaveLength(1)
})

test('a sign-out clears the shop, and a late response is dropped', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  const before = state().shop
  // The homepage flow now waits for its products while the removed list arrives. The state has
  // therefore really changed before the sign-out, and one response is still to come.
  const release = hold(PRODUCTS)
  await dispatch(shop.fetchShopHomepage(), shop.fetchRemovedList({ shopId }))
  expect(state().shop.removedList).toMatchObject({ total: 3, hasMore: false })
  await dispatch(Actions.user.clear())
  await release()

  // The very same state object as before shows both that the shop was reset and that the released
  // response stored nothing.
  expect(state().shop).toBe(before)
})
