/*
 * Drives the shop's search results by pressing buttons on a rendered card, then checks what
 * reached the back end or the callbacks. `showFirst` fills the store through the app's own
 * actions, cuts the results to one product and returns its id with the mocked `fetchData`. `press`
 * finds an element by role and accessible name and waits for the app to settle. The cases cover
 * removal, recommendation with its limit, and linking.
 */
import { NavigationRouteContext } from '@react-navigation/native'
import { fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { renderInApp, settle } from '@/testing/app'
import { answer, refuse, sentTo } from '@/testing/backEnd'
import { SearchShopResultList } from './SearchShopResultList'
import type { ShopOptions } from './searchTabs'

/** Shows the first product of the adviser's shop that the keyword finds. */
async function showFirst(keyword: string, shop: ShopOptions) {
  const fetchData = jest.fn()
  const { dispatch, state } = await renderInApp(
    <NavigationRouteContext value={{ key: 'results', name: 'SearchResult' }}>
      <SearchShopResultList shop={shop} fetchData={fetchData} />
    </NavigationRouteContext>,
    { as: 'adviser' },
  )
  await dispatch(
    Actions.search.setSearchInputValue(keyword),
    Actions.shop.fetchProductList({ typeId: 'all', keyword, reload: true }),
  )
  // One product is enough, and it has to be just one: `getByRole` throws when several cards offer
  // a button of the same name.
  const data = state().search.result.shop?.data?.slice(0, 1)
  await dispatch(Actions.search.setSearchTabResult({ type: 'shop', curPage: 1, reload: true, data }))
  // Switched on after the loads above have been awaited, so those still run on real timers.
  jest.useFakeTimers()
  return { dispatch, fetchData, productId: data?.[0]?.productId }
}

async function press(name: string, role = 'button') {
  fireEvent.press(screen.getByRole(role, { name }))
  await settle()
}

test.each([
  ['a custom product is taken down', '定投', 'OFFLINE'],
  ['a platform product is deleted', '房产', 'DELETE'],
])('%s, once that is confirmed', async (_, keyword, state) => {
  const { productId, fetchData } = await showFirst(keyword, { shopOperateType: 'edit' })
  await press('更多操作')
  await press('移除产品', 'menuitem')
  // Choosing the menu item only asks for confirmation, so nothing may have been sent at this
  // point.
  expect(sentTo('shop/product_operate')).toEqual([])
  await press('确认移除')
  expect(sentTo('shop/product_operate')).toEqual([{ productId, state, recommendType: 'RECOMMEND_DEFAULT' }])
  expect(fetchData).toHaveBeenCalledTimes(1)
  expect(sentTo('shop/shop_homepage')).toHaveLength(1)
})

test('a refused recommendation leaves the card as the list has it', async () => {
  const { fetchData } = await showFirst('定投', { shopOperateType: 'edit' })
  refuse('shop/product_operate')
  await press('取消推荐')
  expect(fetchData).not.toHaveBeenCalled()
  // The button has kept its name because the refused request did not change the card. This press
  // succeeds and turns it into 加入推荐, which makes three requests in all, the refused one included.
  await press('取消推荐')
  await press('加入推荐')
  expect(sentTo('shop/product_operate')).toMatchObject(
    ['NOT_RECOMMEND', 'NOT_RECOMMEND', 'IS_RECOMMEND'].map((recommendType) => ({ state: 'ALL', recommendType })),
  )
})

test('an eleventh recommendation is not sent', async () => {
  const { dispatch } = await showFirst('定投', { shopOperateType: 'edit' })
  // The product starts out recommended, so it must first be taken off before the card offers 加入推荐.
  await press('取消推荐')
  // Ten recommended products reach the limit, so the next press would add the eleventh. The
  // cancellation above is therefore the one request expected.
  answer('shop/product_list', { list: Array(10).fill({ isRecommend: 'IS_RECOMMEND' }), total: 10 })
  await dispatch(Actions.shop.fetchProductList({ typeId: 'recommend' }))
  await press('加入推荐')
  expect(sentTo('shop/product_operate')).toMatchObject([{ recommendType: 'NOT_RECOMMEND' }])
})

// The last column lists the expected calls of `back`: one with the route key `results`, or none.
test.each([
  ['a link closes the results', true, [['results']]],
  ['a failed link leaves them open', false, []],
])('%s', async (_, isDone, backs) => {
  const back = jest.spyOn(NavigationService, 'back')
  const callLinkProduct = jest.fn(async () => isDone)
  const { productId } = await showFirst('定投', { shopOperateType: 'link', callLinkProduct })
  await press('关联产品')
  expect(callLinkProduct.mock.calls).toEqual([[productId]])
  expect(back.mock.calls).toEqual(backs)
})

test('a product that is linked already is not linked again', async () => {
  const callLinkProduct = jest.fn()
  // The linked id is a string here while the product's id is a number, so this also covers the
  // conversion in `LinkRow`.
  await showFirst('定投', { shopOperateType: 'link', callLinkProduct, linkedProductIds: ['1'] })
  await press('已关联')
  expect(callLinkProduct).not.toHaveBeenCalled()
})
