/*
 * Checks which actions the product screen offers and when, with shownPage in the role of the web
 * page. open brings the screen up over 'Help' and loads the page, and a test then posts the record
 * that the page would send. That order matters, because the action bar appears only after a record
 * has come.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { renderNavigator } from '@/testing/navigator'
import { shownPage } from '@/testing/page'
import { press, wait } from '@/testing/steps'

/**
 * The message by which the page names its product; only the state differs between the tests.
 */
const detail = (state: string) => ({ type: 'setDetailOption', option: { productId: 1, productName: '定投', state } })
const hasButton = (name: string) => screen.queryByRole('button', { name }) !== null

async function open(onLinkProduct?: () => Promise<boolean>) {
  const app = await renderNavigator({ as: 'adviser' })
  await app.run(
    () => NavigationService.reset('Help'),
    () => NavigationService.navigate('ProductDetail', { productId: 1, onLinkProduct }),
  )
  await shownPage().load()
  return app
}

test('a product that was taken down can only be edited', async () => {
  await open(async () => true)
  await shownPage().post(detail('OFFLINE'))
  // Keeps the names that are on the screen, so one line proves that editing is offered and that
  // sharing and linking are not, although a link callback was passed.
  expect(['编辑', '分享', '关联该产品'].filter(hasButton)).toEqual(['编辑'])
})

test('a foreign page cannot say which product is shown', async () => {
  await open()
  await shownPage().load({ url: 'https://other.example/' })
  // The record itself is a valid one, so it is the page's origin that keeps the button away.
  await shownPage().post(detail('ONLINE'))
  expect(hasButton('编辑')).toBe(false)
})

test('after an edit, the product can be edited again only once its page has reloaded', async () => {
  const { run } = await open()
  await shownPage().post(detail('ONLINE'))
  await run(press('编辑'), wait, press('下一步'), press('保存'))
  // The save has called the screen's reload, which drops the record and the bar with it until the
  // page reports again.
  expect(hasButton('编辑')).toBe(false)
  await shownPage().post(detail('ONLINE'))
  expect(hasButton('编辑')).toBe(true)
})

test.each([
  ['a link closes the page', true, 'Help'],
  ['a failed link leaves it open', false, 'Help ProductDetail'],
])('%s', async (_, isLinked, screens) => {
  const { run, openScreens } = await open(async () => isLinked)
  await shownPage().post(detail('ONLINE'))
  await run(() => fireEvent.press(screen.getByRole('button', { name: '关联该产品' })))
  expect(openScreens()).toBe(screens)
})
