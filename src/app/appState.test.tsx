/*
 * Tests what leaving the app and coming back does to the open screens, the update check and the
 * clipboard offer. Each test starts with `openEditor`, which renders the navigator, starts the
 * watchers and opens an opinion form over the home tab. The steps given to `app.run` then emit
 * phone events or move the clock, and the outcome is read from the open screens or from the native
 * calls that `phone` has recorded.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { whilePaying } from '@/features/pay/runningPayments'
import { NavigationService as go } from '@/navigation/NavigationService'
import { removeAll } from '@/platform/listeners'
import { requestInTurn } from '@/platform/permissionQueue'
import { phone } from '@/platform/phone.web'
import { createSignal, timeout } from '@/platform/timing'
import { callsOf } from '@/testing/app'
import { renderNavigator } from '@/testing/navigator'
import { press } from '@/testing/steps'
import { watchAppState } from './appState'
import { watchLinks } from './links'

/**
 * Each `openEditor` replaces this, so that one test's watchers do not hear the phone events of the
 * next.
 */
let stopWatching = () => {}
afterEach(() => stopWatching())

async function openEditor() {
  const app = await renderNavigator({ as: 'adviser' })
  stopWatching = removeAll(watchAppState(), watchLinks())
  await app.run(go.reset, go.emitMainReady, () => go.navigate('AddOpinion', { articleId: 2 }))
  return app
}

/** Moves the clock without running timers, as in a suspended app. */
const wait = (minutes: number) => () => jest.setSystemTime(Date.now() + minutes * 60_000)
const inactive = () => phone.emit('appState', 'inactive')
const link = () => phone.openLink('tesk://Help')
/** The answer arrives after the app is active again. */
const permissionDialog = () => (background(), void requestInTurn(() => timeout(1500)))
/**
 * `permissionDialog` above reads `background` only when its step runs, and by then this line has
 * set it.
 */
const { background, foreground } = phone

// The time away counts from the first step out: 1 + 119 minutes since `inactive` reach the 120,
// while 119 alone do not. In the third case the 121 minutes pass in the foreground, where no
// departure is on record, so neither the link nor the next return resets. In the last one the link
// triggers the reset before it opens Help, and the return that follows finds nothing left to
// reset.
test.each([
  ['two hours away return to the tabs', [inactive, wait(1), background, wait(119), foreground], 'Home'],
  ['a shorter absence changes nothing', [background, wait(119), foreground], 'Home AddOpinion'],
  [
    'returning in between restarts the two hours',
    [background, foreground, wait(121), link, background, foreground],
    'Home AddOpinion Help',
  ],
  ['a link that brings the user back opens over the tabs', [background, wait(121), link, foreground], 'Home Help'],
])('%s', async (_, steps, open) => {
  const app = await openEditor()
  await app.run(...steps)
  expect(app.openScreens()).toBe(open)
})

test('with unsaved text there is no reset, no update and no clipboard offer', async () => {
  const app = await openEditor()
  fireEvent.changeText(screen.getByPlaceholderText('请输入你的观点…'), '写到一半')
  // Drops the calls recorded so far, so that the empty list below speaks of this return alone.
  phone.calls = []
  await app.run(background, wait(180), foreground)
  expect(app.openScreens()).toBe('Home AddOpinion')
  // The reset is skipped silently, and does not ask whether to give up the text.
  expect(screen.queryByText('确定要放弃编辑吗？')).toBeNull()
  expect([...callsOf('CUpdate.getResult'), ...callsOf('Clipboard.getString')]).toEqual([])
})

test('an update waits for a payment that is being confirmed', async () => {
  const app = await openEditor()
  const paid = createSignal()
  const payment = whilePaying(paid.promise)
  await app.run(background, wait(11), foreground)
  expect(callsOf('CUpdate.getResult')).toEqual([])
  paid.emit()
  await payment
  // Leaving again starts a new count, so these 11 minutes suffice by themselves for a check.
  await app.run(background, wait(11), foreground)
  expect(callsOf('CUpdate.getResult')).toHaveLength(1)
})

test('a required update waits for a text that was begun while the app was asking for it', async () => {
  const app = await openEditor()
  const check = createSignal<{ code: number }>()
  phone.answers['CUpdate.getResult'] = { code: 1 }
  // A function that gives a pending promise keeps the check open until `check.emit`, which leaves
  // time to type in between.
  phone.answers['CUpdate.checkUpdate'] = () => check.promise
  await app.run(background, wait(11), foreground)
  fireEvent.changeText(screen.getByPlaceholderText('请输入你的观点…'), '写到一半')
  await app.run(() => check.emit({ code: 500 }))
  // Shows that the check did run, so the text is what keeps the restart view away.
  expect(callsOf('CUpdate.checkUpdate')).toHaveLength(1)
  expect(callsOf('CUpdate.showRestartView')).toEqual([])
})

test('a clipboard offer that unsaved text has held back comes once the form is closed', async () => {
  const app = await openEditor()
  phone.answers['Clipboard.getString'] = 'https://mp.weixin.qq.com/s/abc'
  fireEvent.changeText(screen.getByPlaceholderText('请输入你的观点…'), '写到一半')
  // The return only notes that an offer is due. The back press then brings up the question about
  // the unsaved text, and the form stays open until that is confirmed.
  await app.run(background, foreground, press('返回'))
  expect(screen.queryByText('检测到微信文章链接')).toBeNull()

  await app.run(press('确认'))
  expect(app.openScreens()).toBe('Home')
  expect(screen.getByText('检测到微信文章链接')).toBeOnTheScreen()
})

// Only a return straight from `background` gets as far as the clipboard, and then only if no
// permission request is still running.
test.each([
  ['a return from the background reads the clipboard', background, 1],
  ['a system alert that closes does not', inactive, 0],
  ['a permission dialog, which sends an Android app to the background, does not', permissionDialog, 0],
])('%s', async (_, leave, reads) => {
  const app = await openEditor()
  phone.calls = []
  await app.run(leave, foreground)
  expect(callsOf('Clipboard.getString')).toHaveLength(reads)
})
