/*
 * Checks when leaving a changed form brings up the question, and where the user stands after each
 * answer. A test opens a form, types, and hands `app.run` its steps, which are functions, so that
 * what they look up exists by the time they run. The result is mostly compared as one pair: the
 * open screens from the bottom up, and the number of questions on show.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { alertSessionEnded } from '@/api/feedback'
import { settle } from '@/testing/app'
import { hold } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { press, wait } from '@/testing/steps'
import { NavigationService as go } from './NavigationService'

/**
 * Must equal the title in `confirmDiscard`: with another text, the checks for no question would
 * pass whatever happens.
 */
const QUESTION = '确定要放弃编辑吗？'
const FORM = 'Home Help AddOpinion'

const type = (text: string) => () => fireEvent.changeText(screen.getByPlaceholderText('请输入你的观点…'), text)
const to = (name: string) => () => go.navigateByName(name)
const questions = () => screen.queryAllByText(QUESTION, { includeHiddenElements: true }).length

/**
 * The form starts with "旧" and ends up with "新", so it has changes; typing "旧" again takes them
 * back.
 */
async function openChangedForm() {
  const app = await renderNavigator({ as: 'adviser' })
  await app.run(go.reset, to('Help'), () => go.navigate('AddOpinion', { articleId: 2, txt: '旧' }), type('新'))
  return app
}

// Each way of leaving runs twice, first refused and then agreed to, so a refusal must leave
// nothing behind that silences the next question.
test.each([
  ['going back', () => go.back(), 'Home Help'],
  ['two quick back presses', () => [go.back(), go.back()], 'Home Help'],
  ['a link to a screen beneath', to('Help'), 'Home Help'],
  ['a link to a tab', to('Product'), 'Product'],
  ['a replace', () => go.replace('Setting'), 'Home Help Setting'],
  ['a reset', () => go.reset('Main/Client'), 'Client'],
  ['a reset followed by a modal stack', () => go.goTargetRoute('Search'), 'Home Search'],
])('%s: asks once, stays on "取消" and goes on after "确认"', async (_, leave, after) => {
  const app = await openChangedForm()
  await app.run(leave)
  expect(questions()).toBe(1)
  await app.run(press('取消'))
  expect([app.openScreens(), questions()]).toEqual([FORM, 0])
  await app.run(leave, press('确认'))
  expect([app.openScreens(), questions()]).toEqual([after, 0])
})

// In the last row the save is still under way when Setting opens, so the form has to close beneath
// it.
test.each([
  ['a text that was changed back', [type('旧'), () => go.back()], 'Home Help'],
  ['a screen that opens over the form', [to('Setting')], `${FORM} Setting`],
  ['a successful save', [press('保存'), wait], 'Home Help'],
  ['a save right before another screen opens', [() => (press('保存')(), to('Setting')()), wait], 'Home Help Setting'],
])('%s asks nothing', async (_, steps, after) => {
  const app = await openChangedForm()
  await app.run(...steps)
  await settle()
  expect([app.openScreens(), questions()]).toEqual([after, 0])
})

// Going back is not repeated here, since the form has already gone: a second back would end at
// Home. The link is repeated.
test.each([
  ['closes the form', () => go.back(), 'Home Help'],
  ['also follows the link', to('Product'), 'Product'],
])('a save that succeeds during the question closes that too, and %s', async (_, leave, after) => {
  const app = await openChangedForm()
  const release = hold('article/save_user_opinion')
  await app.run(press('保存'), leave)
  expect(questions()).toBe(1)
  await app.run(release)
  expect([app.openScreens(), questions()]).toEqual([after, 0])
})

test('a save that asks first asks nothing when the user leaves before its question has come', async () => {
  const { run } = await renderNavigator({ as: 'expert' })
  const write = () => fireEvent.changeText(screen.getByPlaceholderText('输入服务进展情况……'), '新')
  await run(go.reset, () => go.navigateByName('MemoireTip', { orderId: 'C8200042' }), write)
  // Both come in one step, before `confirmSaving` has waited for the keyboard to close.
  await run(() => [press('保存')(), go.back()])
  expect(questions()).toBe(1)
  expect(screen.queryByText('确定要保存备注吗？', { includeHiddenElements: true })).toBeNull()
})

// The link waits in `runMove`; after a refusal it opens Setting over the form, which removes
// nothing and asks nothing.
test.each([
  ['确认', 'Home Help Setting'],
  ['取消', `${FORM} Setting`],
])('a link that arrives during the question is followed after "%s"', async (answer, after) => {
  const app = await openChangedForm()
  await app.run(() => go.back(), to('Setting'))
  expect(app.openScreens()).toBe(FORM)
  await app.run(press(answer))
  expect(app.openScreens()).toBe(after)
})

test('an ended session asks before it drops the text', async () => {
  const app = await openChangedForm()
  await app.run(() => alertSessionEnded('登录已失效'), press('知道了'), press('取消'))
  expect(app.openScreens()).toBe(FORM)
})

test('a link to the open form with another id asks, and then opens a fresh form', async () => {
  const app = await renderNavigator({ as: 'expert' })
  const openNote = (orderId: string) => () => go.navigateByName('MemoireTip', { orderId })
  const writeNote = () => fireEvent.changeText(screen.getByPlaceholderText('输入服务进展情况……'), '新')

  await app.run(go.reset, openNote('C8200042'), writeNote, openNote('C8200044'), press('取消'))
  expect(app.currentRoute()?.params).toEqual({ orderId: 'C8200042' })

  await app.run(openNote('C8200044'), press('确认'))
  expect([app.openScreens(), app.currentRoute()?.params]).toEqual(['Home MemoireTip', { orderId: 'C8200044' }])
  // The fresh form has no changes, although the one before it had.
  await app.run(() => go.back())
  expect(questions()).toBe(0)
})
