/*
 * Tests what the screen for imported articles does when an import ends: with success, with
 * failure, or too late to matter. Each test mounts the screen in a small navigator, presses the
 * share button, emits one import event and then checks the requests, toasts or calls to go back.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { emitImportArticleEvent, type ImportArticleEvent } from '@/features/articles/importArticleEvent'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import { renderInApp, settle } from '@/testing/app'
import { sentTo } from '@/testing/backEnd'
import OnlyShareArticleDetail from './OnlyShareArticleDetail'

/**
 * A real navigator is needed because the screen answers a successful import with setParams, and
 * the new articleId has to come back to it through its route.
 */
const Stack = createStackNavigator<{ Imported: { articleId?: number } }>()

/**
 * With no params the screen starts out waiting for the import; with an articleId it shows that
 * article and should ignore the event.
 */
async function importEnds(event: ImportArticleEvent, params = {}) {
  const app = await renderInApp(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen name="Imported" initialParams={params}>
          {(props) => <OnlyShareArticleDetail {...props} />}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
    { as: 'adviser' },
  )
  fireEvent.press(screen.getByRole('button', { name: '分享' }))
  // The async act lets the promised event resolve and its state updates land before the test goes
  // on.
  await act(async () => void emitImportArticleEvent(Promise.resolve(event)))
  await settle()
  return app
}

test('an import that had to drop a video shows the article under a notice that can be closed', async () => {
  await importEnds({ type: 'success', articleId: 900, isDeleteRichMedia: true })
  expect(screen.getByText('原文由 每日财经观察 沈知行 发布')).toBeOnTheScreen()
  expect(screen.getByText(/^因微信技术规则限制/)).toBeOnTheScreen()
  fireEvent.press(screen.getByRole('button', { name: '关闭' }))
  expect(screen.queryByText(/^因微信技术规则限制/)).toBeNull()
  expect([sentTo('article/info'), sentTo('ifa/share')]).toEqual([[{ articleId: 900 }], []])
})

// The second row has no message: the screen must still go back once, but without a toast.
test.each([
  ['链接已失效', ['链接已失效']],
  [undefined, []],
])('a failed import with the message %j goes back', async (message, shown) => {
  jest.spyOn(Toast, 'show').mockImplementation()
  // Stubbed so that the call can be counted without leaving the screen under test.
  const back = jest.spyOn(NavigationService, 'back').mockImplementation(() => {})
  const { toasts } = await importEnds({ type: 'fail', message })
  expect([toasts(), back.mock.calls.length]).toEqual([shown, 1])
})

// The success carries 901 while 900 is open, so a screen that took the event would request a
// second article; the failure would show up as a call to go back.
test.each<ImportArticleEvent>([{ type: 'success', articleId: 901 }, { type: 'fail' }])(
  'an import that the user did not wait for leaves the open article alone: %j',
  async (event) => {
    const back = jest.spyOn(NavigationService, 'back').mockImplementation(() => {})
    await importEnds(event, { articleId: 900 })
    expect([sentTo('article/info'), back.mock.calls]).toEqual([[{ articleId: 900 }], []])
  },
)
