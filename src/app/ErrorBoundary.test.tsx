/*
 * Makes components throw by mocking the exports they are read from, and checks how the user gets
 * out of the error state. The tests start on working tabs and break something only then, so that
 * the exception comes from the step under test and not from start-up.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import * as screenLayout from '@/components/headers/ScreenLayout'
import { NavigationService as go } from '@/navigation/NavigationService'
import * as drawer from '@/screens/my/drawer/My'
import * as help from '@/screens/my/Help'
import * as roles from '@/slices/roles'
import { Actions } from '@/store/actions'
import { renderNavigator } from '@/testing/navigator'

const MESSAGE = '页面出了点问题，请重试'

const press = (role: string, name: string) => () => fireEvent.press(screen.getByRole(role, { name }))

function fail(): never {
  throw new Error('broken')
}

async function startOnTabs() {
  // React logs the exceptions that a boundary catches, which would fill the test output. The last
  // test reads this same spy.
  jest.spyOn(console, 'error').mockImplementation()
  const app = await renderNavigator({ as: 'adviser' })
  await app.run(go.reset, go.emitMainReady)
  return app
}

test.each([
  ['a screen', () => go.navigate('Help')],
  ['the drawer', go.openDrawer],
])('an exception in %s does not blame the network, and "返回" leaves it', async (_, open) => {
  const app = await startOnTabs()
  // Both are broken in both cases, but only the one that `open` brings up is rendered.
  jest.spyOn(help, 'default').mockImplementation(fail)
  jest.spyOn(drawer, 'default').mockImplementation(fail)
  await app.run(open)
  expect(screen.getByText(MESSAGE, { includeHiddenElements: true })).toBeTruthy()
  await app.run(() => fireEvent.press(screen.getByText('返回', { includeHiddenElements: true })))
  expect(app.openScreens()).toBe('Home')
})

test('after an exception in the tab bar, the other tabs can still be reached', async () => {
  const app = await startOnTabs()
  jest.spyOn(roles, 'getRole').mockImplementation(fail)
  // The change of roles makes the tab bar render again, now with a `getRole` that throws.
  await app.dispatch(Actions.user.setCheckIfaRole({ roleList: ['RM'] }))
  await app.run(press('tab', '学习'))
  expect(app.openScreens()).toBe('KezCollege')
})

test('after an exception that nothing else catches, "重试" returns to the tabs', async () => {
  const app = await startOnTabs()
  jest.spyOn(screenLayout, 'ScreenLayout').mockImplementation(fail)
  await app.run(() => go.navigate('Help'))
  // The layout has to work again before the retry, because the new navigator's first screen is
  // wrapped in it too.
  jest.mocked(screenLayout.ScreenLayout).mockRestore()
  await app.run(press('button', '重试'))
  expect(app.openScreens()).toBe('Home')
})

test('roles that are not a list cause no exception', async () => {
  const app = await startOnTabs()
  // `JSON.parse` returns `any`, which gets the wrong shape past the type checker.
  await app.dispatch(Actions.user.setCheckIfaRole(JSON.parse('{ "roleList": "RM" }')))
  // A boundary would hide an exception from the test, but React would still log it.
  expect(console.error).not.toHaveBeenCalled()
})
