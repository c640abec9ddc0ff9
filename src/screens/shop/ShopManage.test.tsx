/*
 * Drives the shop's management through the app's navigator against a simulated back end, and
 * checks both what is on the screen and which requests were sent. Most tests start with
 * `openManage`; a test then replaces single answers with `answer`, `drop` or `refuse` before it
 * presses anything.
 */
import { screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { answer, drop, refuse, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { pressFirst } from '@/testing/steps'

/**
 * The guide has to be hidden first, because it takes the place of the tabs and products that the
 * tests press.
 */
async function openManage(params = {}) {
  const app = await renderNavigator({ as: 'adviser' })
  await app.dispatch(Actions.app.setHideShopGuide({ hideShopGuide: true }))
  await app.run(
    () => NavigationService.reset('ShopManage', params),
    () => {},
  )
  return app
}

test('the guide waits until the shop has loaded', async () => {
  const app = await renderNavigator({ as: 'adviser' })
  // Without an answer there is no shop in the store, so the error state with its retry shows
  // instead of the guide.
  drop('shop/shop_homepage')
  await app.run(() => NavigationService.reset('ShopManage', {}))
  expect(screen.queryByText('知道了')).toBeNull()
  await app.run(pressFirst('重试'))
  expect(screen.getByText('知道了')).toBeOnTheScreen()
})

test('the count of recommendations is there on opening, and follows a removal', async () => {
  const { run } = await openManage()
  expect(screen.getByText('已推荐4/10 款')).toBeOnTheScreen()
  await run(pressFirst('更多操作'), pressFirst('移除产品', 'menuitem'), pressFirst('确认移除'))
  expect(screen.getByText('已推荐3/10 款')).toBeOnTheScreen()
})

test('removing the last recommended product reloads the shop, which loses its tab of them', async () => {
  const { run, dispatch } = await openManage()
  await run(pressFirst('基金', 'tab'))
  // The total of 1 makes the next removal the last one, although the list itself has no rows.
  answer('shop/product_list', { list: [], total: 1 })
  await dispatch(Actions.shop.fetchProductList({ typeId: 'recommend' }))
  // Opening the page has already asked for the shop, so just the difference counts.
  const before = sentTo('shop/shop_homepage').length
  await run(pressFirst('更多操作'), pressFirst('移除产品', 'menuitem'), pressFirst('确认移除'))
  expect(sentTo('shop/shop_homepage')).toHaveLength(before + 1)
})

test('an eleventh recommendation is not sent', async () => {
  const { run, dispatch, toasts } = await openManage()
  // Ten recommended products fill the limit, so the press has to end in a toast without a request.
  answer('shop/product_list', { list: Array(10).fill({ isRecommend: 'IS_RECOMMEND' }), total: 10 })
  await dispatch(Actions.shop.fetchProductList({ typeId: 'recommend' }))
  await run(pressFirst('加入推荐'))
  expect(toasts()).toEqual(['抱歉，推荐产品数量已达10个上限'])
  expect(sentTo('shop/product_operate')).toEqual([])
})

test('of a burst of tab changes, the first and the last load their lists', async () => {
  const { run } = await openManage()
  const before = sentTo('shop/product_list').length
  // The presses follow each other without a wait. The first tab (type 1) and the last (type 3)
  // send a request, the one between them does not.
  for (const tab of ['保险', '房产', '基金']) pressFirst(tab, 'tab')()
  await run(
    () => {},
    () => {},
  )
  expect(sentTo('shop/product_list').slice(before)).toMatchObject([{ typeId: 1 }, { typeId: 3 }])
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('基金')
})

// The page number is kept until the types are known, and is then cut down to the last tab.
test('an initial page past the last tab opens the last one', async () => {
  await openManage({ initialPage: '99' })
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('服务')
  expect(screen.getByText('家庭财务体检')).toBeOnTheScreen()
})

test('the picker sends a re-checked product once, and keeps its lists off the product tab', async () => {
  const { run, state } = await openManage({ showAddPop: true })
  // Three presses check, uncheck and check again, so the id must be in the request exactly once.
  // The kind without a choice is still sent, with an empty list.
  const toggle = pressFirst(/./, 'checkbox')
  await run(pressFirst('平台优选产品'), toggle, toggle, toggle, pressFirst('添加到店铺'))
  const list = [
    { productType: 'DOMESTIC_INSURE', outerIdList: [expect.any(Number)] },
    { productType: 'ESTATE', outerIdList: [] },
  ]
  expect(sentTo('shop/add_platform_product')).toEqual([{ list }])
  expect(state().product.domesticInsure).toEqual({})
  expect(state().estate.estateList.list).toEqual([])
})

// Each row gives the way of failing, the number of dialogs and the toasts: a refusal opens one
// dialog and no toast, a lost answer the reverse.
test.each([
  ['a refused restore names the limit', refuse, 1, []],
  ['a restore without an answer blames the network', drop, 0, ['网络不给力，请稍后再试']],
])('%s', async (_, fail, dialogs, messages) => {
  const { run, toasts } = await openManage()
  fail('shop/product_operate')
  await run(pressFirst('移除记录'), pressFirst('重新加入店铺'), pressFirst('加入店铺'))
  expect(screen.queryAllByText('抱歉，店铺中房产类型的自定义产品数量已达上限20个')).toHaveLength(dialogs)
  expect(toasts()).toEqual(messages)
})
