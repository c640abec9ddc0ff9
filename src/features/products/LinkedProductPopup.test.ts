/*
 * Runs the link panel inside the app against a fake back end and checks what `show` resolves to,
 * which requests are sent and where the user is led. `open` sets up the answers, shows the panel
 * and returns spies; a test that needs a different answer for the shop's types has to set it
 * before calling `open`.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { renderInApp, settle } from '@/testing/app'
import { answer, drop, refuse, sentTo } from '@/testing/backEnd'
import { LinkedProductPopup } from './LinkedProductPopup'
import { ELinkedArticleType, ELinkedProductResult } from './productLinks'

const product = (productId: number) => ({ productId, productName: `产品${productId}`, source: 'CUSTOM', typeId: 1 })

async function wait() {
  await settle()
  await act(() => jest.advanceTimersByTimeAsync(1000))
}

async function press(name: string, role = 'button') {
  fireEvent.press(screen.getByRole(role, { name }))
  await wait()
}

/** Opens the panel for a morning paper to which product 1 is linked. The first tab holds the products 1 and 2. */
async function open(total = 2) {
  await renderInApp(null, { as: 'adviser' })
  jest.useFakeTimers()
  answer('shop/product_list', { list: [product(1), product(2)], total })
  const navigate = jest.spyOn(NavigationService, 'navigate')
  const onResult = jest.fn()
  const focusListeners: (() => void)[] = []

  const request = {
    linkedArticleType: ELinkedArticleType.morningPaper,
    articleId: 7,
    linkedProductIds: [1],
    // Collects the panel's focus listeners in place of a real screen, so that `comeBack` can play
    // the return to it.
    addWillFocusListener: (listener: () => void) => focusListeners.push(listener),
  }
  act(() => void LinkedProductPopup.show(request).then(onResult))
  await wait()

  async function comeBack() {
    // `splice(0)` empties the list before the calls, so each listener runs once, and one added
    // meanwhile waits for the next return.
    act(() => focusListeners.splice(0).forEach((listener) => listener()))
    await wait()
  }
  return { navigate, onResult, comeBack }
}

test('a link ends the panel; a refused one leaves it open, and a linked product is not linked again', async () => {
  const { onResult } = await open()
  expect(sentTo('shop/product_list')).toEqual([{ typeId: 0, isRecommend: true, pageNo: 1 }])
  await press('已关联')
  refuse('article/recommend_product')
  await press('关联产品')
  expect(onResult).not.toHaveBeenCalled()

  await press('关联产品')
  const link = { articleType: 'R_MORNING_PAPER', articleId: 7, productId: 2 }
  // Two requests, both for product 2: the refused one and its repeat. Pressing the button of
  // product 1, already linked, sent nothing.
  expect(sentTo('article/recommend_product')).toEqual([link, link])
  // A single result: `show` may resolve again with `close` when the panel goes away, but a promise
  // keeps its first value.
  expect(onResult.mock.calls).toEqual([[ELinkedProductResult.linked]])
  expect(screen.queryByText('已关联')).toBeNull()
})

test('the cross gives "close"', async () => {
  const { onResult } = await open()
  await press('关闭')
  expect(onResult.mock.calls).toEqual([[ELinkedProductResult.close]])
})

test('without the types no panel opens', async () => {
  drop('shop/shop_type_list')
  const { onResult } = await open()
  // Null, not `close`: `show` returns before a panel exists.
  expect(onResult.mock.calls).toEqual([[null]])
  expect(screen.queryByText('关联产品')).toBeNull()
})

test('coming back to a tab loads its next page', async () => {
  await open(25)
  await press('保险', 'tab')
  await press('推荐', 'tab')
  // The request made on opening is skipped. With 25 products in total and two loaded, the first
  // tab still has more to fetch, so returning to it asks for page 2, not page 1 again.
  expect(sentTo('shop/product_list').slice(1)).toEqual([
    { typeId: 1, isRecommend: false, pageNo: 1 },
    { typeId: 0, isRecommend: true, pageNo: 2 },
  ])
})

test('an empty shop leads to adding products, and shows them on the way back', async () => {
  // Only the list of types is empty; the product list still answers with two products, which is
  // what appears after the return.
  answer('shop/shop_type_list', { list: [], isShowRecommend: true })
  const { navigate, comeBack } = await open()
  await press('添加产品')
  expect(navigate.mock.calls).toEqual([['ShopManage', { showAddPop: true }]])
  expect(screen.queryByText('店铺尚未添加产品')).toBeNull()

  await comeBack()
  expect(screen.getByText('产品2')).toBeOnTheScreen()
})
