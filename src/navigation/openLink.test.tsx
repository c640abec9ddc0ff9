/*
 * Checks what becomes of sheets, dialogs and panels when a link or a reset takes the user
 * elsewhere. The tests open them on a running navigator, leave, and look at how many are left and
 * at the answers that the waiting callers get.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { showActionSheet } from '@/components/popups/ActionSheet'
import { PopupPanel } from '@/components/popups/PopupPanel'
import { confirm } from '@/overlays/confirm'
import { Dialog } from '@/overlays/Dialog'
import { renderNavigator } from '@/testing/navigator'
import { NavigationService as go } from './NavigationService'
import { handleNotificationUri } from './openLink'

const link = (url: string) => () => handleNotificationUri(url)
/**
 * Takes the last match, as screens beneath may have a button of the same name.
 */
const press = (name: string | RegExp) => () => fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!)

test.each([
  ['a link', link('tesk://Setting')],
  ['a web address', link('https://example.com')],
  ['a reset', () => go.reset()],
])('%s cancels the sheets and dialogs of the screen that is left', async (_, leave) => {
  const app = await renderNavigator()
  const onAnswer = jest.fn()
  await app.run(go.reset, link('tesk://Help'), () => {
    showActionSheet({ options: ['相册'] }).then(onAnswer)
    confirm({ title: '删除吗？' }).then(onAnswer)
  })
  await app.run(leave)
  expect(screen.queryAllByText(/相册|删除吗/, { includeHiddenElements: true })).toEqual([])
  // Both promises settle, so no caller waits for ever: the sheet gives undefined, the dialog
  // false, once each.
  expect(onAnswer.mock.calls).toEqual([[undefined], [false]])
})

test.each([
  ['a dialog that must be answered outlasts a link', false, 'tesk://Setting'],
  ['a link that leads nowhere closes nothing', true, 'tesk://Nowhere'],
])('%s', async (_, cancelable, url) => {
  const app = await renderNavigator()
  await app.run(go.reset, () => Dialog.show({ title: '提示', cancelable }), link(url))
  expect(Dialog.size).toBe(1)
})

// Help opens over ShopManage, which stays in the stack with its panel. Home lies beneath, so going
// there removes ShopManage.
test.each([
  ['waits while its screen is open', link('tesk://Help'), 1],
  ['closes when a link removes its screen', link('tesk://Home'), 0],
  ['closes at a reset', () => go.reset(), 0],
])('a panel that is out of sight %s', async (_, leave, panelCount) => {
  const app = await renderNavigator({ as: 'adviser' })
  await app.run(go.reset, link('tesk://ShopManage'))
  await app.run(...['知道了', '添加产品', '自定义产品', '信托', /家族传承信托/].map(press))
  expect([app.currentRoute()?.name, PopupPanel.size]).toEqual(['TemplateDetail', 1])
  await app.run(leave)
  expect(PopupPanel.size).toBe(panelCount)
})
