/*
 * Presses a share button while the answer of `ifa/share` is held back, takes one more step, and
 * only then lets the answer through. The sheet may open when the user has stayed, but not when the
 * step led to another screen, or to the same kind of screen with another id.
 */
import { screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { hold } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { pressFirst, wait } from '@/testing/steps'

const openCard = () => NavigationService.navigate('MasterIndex', { uid: '10002' })
const openOtherCard = () => NavigationService.navigate('MasterIndex', { uid: '10003' })
const openShop = () => NavigationService.navigate('ShopDetail')
const openHelp = () => NavigationService.navigate('Help')
const openArticle = (articleId: number) => () => NavigationService.navigate('ArticleDetail', { articleId })
const openImported = (articleId: number) => () => NavigationService.navigate('OnlyShareArticleDetail', { articleId })
const openInsurance = (insureId: number) => () => NavigationService.navigate('DomesticDetail', { insureId })

test.each([
  ['of the card opens its sheet', openCard, '分享名片', wait, 1],
  ['of the card opens nothing over the next screen', openCard, '分享名片', openHelp, 0],
  ['of the card opens nothing over the next card', openCard, '分享名片', openOtherCard, 0],
  ['of the shop opens nothing over the next screen', openShop, '分享获客', openHelp, 0],
  ['of an article opens nothing over the next article', openArticle(12), '分享获客', openArticle(13), 0],
  ['of an imported article opens nothing over the next one', openImported(900), '分享获客', openImported(901), 0],
  ['of an insurance product opens nothing over the next one', openInsurance(1101), '分享', openInsurance(1102), 0],
])('a slow share %s', async (_, open, button, step, count) => {
  const { run } = await renderNavigator({ as: 'promoter' })
  // The hold has to be in place before the button is pressed, or the answer could arrive before
  // the step.
  const respond = hold('ifa/share')
  // `respond` runs last, so `step` happens while the request is still pending.
  await run(() => NavigationService.reset('ImportHelp'), open, wait, pressFirst(button), step, respond)
  expect(screen.queryAllByText('微信好友')).toHaveLength(count)
})
