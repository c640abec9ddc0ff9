import { act, fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { Loading } from '@/overlays/Loading'
import { Toast } from '@/overlays/Toast'
import { settle } from '@/testing/app'
import { answer, drop, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { wait } from '@/testing/steps'

// The phone's own hook follows native events, of which a test has none.
jest.mock('@/platform/scrollOffset', () => jest.requireActual('@/platform/scrollOffset.web'))

const open = () => NavigationService.reset('ShopDetail')

test('a shop without recommendations opens on its first type, and "推荐" leads to setting some', async () => {
  const { run, openScreens } = await renderNavigator({ as: 'adviser' })
  answer('shop/shop_homepage', { shopId: 10001, typeList: [{ typeId: 3, typeName: '基金' }] })
  await run(open, wait)
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('基金')

  answer('shop/product_list', { list: [], total: 0 })
  await run(
    () => fireEvent.press(screen.getByRole('tab', { name: '推荐' })),
    () => fireEvent.press(screen.getByRole('button', { name: '去设置' })),
  )
  expect(openScreens()).toBe('ShopDetail ShopManage')
})

test('a user who is not certified sees the sample, and no shop is requested', async () => {
  const { run } = await renderNavigator({ as: 'client' })
  await run(open, wait)
  expect(screen.getByRole('button', { name: '去认证' })).toBeOnTheScreen()
  expect(sentTo('shop/shop_homepage')).toEqual([])
})

test('the overlay of the first second goes with the page', async () => {
  await renderNavigator({ as: 'adviser' })
  await act(async () => open())
  await settle()
  expect(Loading.size).toBe(1)

  await act(async () => NavigationService.reset('Help'))
  await act(() => jest.advanceTimersByTimeAsync(700))
  expect(Loading.size).toBe(0)
})

test('the overlay of the first second makes way for the message of a failure', async () => {
  await renderNavigator({ as: 'adviser' })
  drop('shop/shop_homepage')
  await act(async () => open())
  await settle()
  expect([Loading.size, Toast.size]).toEqual([0, 1])
})

test('between its two headers a scrolled shop keeps the way back and the share button', async () => {
  const { run } = await renderNavigator({ as: 'adviser' })
  await run(open, wait)
  const nativeEvent = { contentOffset: { y: 150 }, contentSize: { height: 990 }, layoutMeasurement: { height: 800 } }
  await run(() => fireEvent.scroll(screen.getByText(/^沪深300/), { nativeEvent }), wait)
  for (const name of ['返回', '分享']) expect(screen.getByRole('button', { name })).toBeVisible()
})
