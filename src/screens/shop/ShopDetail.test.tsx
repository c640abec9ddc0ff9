/*
 * Checks how the shop's screen starts and how its headers change places. The first two tests cover
 * the tab that opens and the sample for users who are not certified. The two about the overlay use
 * act and settle in place of run, because they look at the screen within its first second. The
 * last one renders the headers alone and moves their scroll value by hand.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Animated } from 'react-native'
import { px } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { NavigationService } from '@/navigation/NavigationService'
import { Loading } from '@/overlays/Loading'
import { Toast } from '@/overlays/Toast'
import { renderInApp, settle } from '@/testing/app'
import { answer, drop, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { wait } from '@/testing/steps'
import { ScrollingHeaders } from './ShopHead'

const open = () => NavigationService.reset('ShopDetail')

test('a shop without recommendations opens on its first type, and "推荐" leads to setting some', async () => {
  const { run, openScreens } = await renderNavigator({ as: 'adviser' })
  // The reply names one type and no recommendations, so the selection has to land on that type.
  answer('shop/shop_homepage', { shopId: 10001, typeList: [{ typeId: 3, typeName: '基金' }] })
  await run(open, wait)
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('基金')

  // Set before the tab is pressed, so that "推荐" finds an empty list and shows the button to the
  // management.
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
  // The empty list of requests shows that the choice of the sample does not wait for a shop.
  expect(sentTo('shop/shop_homepage')).toEqual([])
})

test('the overlay of the first second goes with the page', async () => {
  await renderNavigator({ as: 'adviser' })
  await act(async () => open())
  await settle()
  // Without this check the last one would also pass if the overlay had never been shown.
  expect(Loading.size).toBe(1)

  await act(async () => NavigationService.reset('Help'))
  // 700 ms is less than the overlay's first second, so its end must come from leaving the page and
  // not from its own time.
  await act(() => jest.advanceTimersByTimeAsync(700))
  expect(Loading.size).toBe(0)
})

test('the overlay of the first second makes way for the message of a failure', async () => {
  await renderNavigator({ as: 'adviser' })
  drop('shop/shop_homepage')
  await act(async () => open())
  await settle()
  // The overlay is gone and exactly one message is shown, so the two never cover each other here.
  expect([Loading.size, Toast.size]).toEqual([0, 1])
})

test('a page between its two headers keeps the way back and the share button, and then gets its tabs back', async () => {
  const scrollY = new Animated.Value(0)
  const headers = (
    <ScrollingHeaders scrollY={scrollY} onShare={() => {}}>
      <Text>推荐</Text>
    </ScrollingHeaders>
  )
  await renderInApp(headers, { as: 'adviser' })
  act(() => scrollY.setValue(px(170)))
  // Two headers can each hold a button of the same name, so a search for a single one could fail.
  // The first one found has to be visible.
  for (const name of ['返回', '分享']) expect(screen.getAllByRole('button', { name })[0]).toBeVisible()

  // Here the page's own tabs are under the header.
  act(() => scrollY.setValue(px(210)))
  expect(screen.getByText('推荐')).toBeVisible()
})
