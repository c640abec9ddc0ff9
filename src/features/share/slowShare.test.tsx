import { screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { hold } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { press, wait } from '@/testing/steps'

const openCard = () => NavigationService.navigate('MasterIndex', { uid: '10001' })
const openOtherCard = () => NavigationService.navigate('MasterIndex', { uid: '10003' })
const openShop = () => NavigationService.navigate('ShopDetail')
const openHelp = () => NavigationService.navigate('Help')

test.each([
  ['of the card opens its sheet', openCard, '分享名片', wait, 1],
  ['of the card opens nothing over the next screen', openCard, '分享名片', openHelp, 0],
  ['of the card opens nothing over the next card', openCard, '分享名片', openOtherCard, 0],
  ['of the shop opens nothing over the next screen', openShop, '分享获客', openHelp, 0],
])('a slow share %s', async (_, open, button, step, count) => {
  const { run } = await renderNavigator({ as: 'adviser' })
  const respond = hold('ifa/share')
  await run(() => NavigationService.reset('ImportHelp'), open, wait, press(button), step, respond)
  expect(screen.queryAllByText('微信好友')).toHaveLength(count)
})
