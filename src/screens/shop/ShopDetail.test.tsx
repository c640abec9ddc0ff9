import { act, fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { Loading } from '@/overlays/Loading'
import { settle } from '@/testing/app'
import { answer, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { wait } from '@/testing/steps'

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
