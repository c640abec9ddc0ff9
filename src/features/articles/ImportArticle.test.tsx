/*
 * Plays an adviser's return to the app with different texts on the clipboard, and follows the link
 * from the offer to the event that the article's view receives. The clipboard and the server are
 * scripted, and the check is called directly instead of through a change of the app's state. The
 * helpers build on each other: comeBack runs the check, comeBackWith sets the text first, and
 * importArticle also presses the button.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Dialog } from '@/overlays/Dialog'
import { phone } from '@/platform/phone.web'
import { Actions } from '@/store/actions'
import { callsOf, renderInApp, settle } from '@/testing/app'
import { answer, drop, hold, refuse, sentTo } from '@/testing/backEnd'
import { checkClipboardArticle } from './ImportArticle'
import { addImportArticleListener } from './importArticleEvent'

const LINK = 'https://mp.weixin.qq.com/s/abc'
const PATH = 'article/article_import'

/**
 * The check waits briefly before it reads the clipboard, so act has to span the whole promise.
 */
const comeBack = () => act(checkClipboardArticle)
/**
 * A list instead of a single element, so that a test can tell one offer from two stacked ones.
 */
const offers = () => screen.queryAllByText('检测到微信文章链接')

async function comeBackWith(text: string) {
  phone.answers['Clipboard.getString'] = text
  await comeBack()
}

async function importArticle(link = LINK) {
  await comeBackWith(link)
  fireEvent.press(screen.getByText('导入文章'))
  await settle()
}

/** The events received by a view that subscribes now and stays subscribed until `meanwhile` ends. */
async function received(meanwhile: () => Promise<unknown> = settle) {
  // Flattening the calls gives one entry for each event, so a comparison with a list of one also
  // proves that nothing came twice.
  const listener = jest.fn()
  const { remove } = addImportArticleListener(listener)
  await meanwhile()
  remove()
  return listener.mock.calls.flat()
}

// The second address has the right host only as the beginning of a longer one. The third ends with
// the space that the app appends once an offer has been answered.
test.each([
  ['nothing', ''],
  ['a link of another site', 'https://mp.weixin.qq.com.example.com/s/abc'],
  ['a link that has been answered', `${LINK} `],
])('no offer for %s', async (_, text) => {
  await renderInApp(null, { as: 'adviser' })
  await comeBackWith(text)
  expect(offers()).toEqual([])
})

test('the offer shows once, and not again after it was closed', async () => {
  await renderInApp(null, { as: 'adviser' })
  await comeBackWith(LINK)
  await comeBack()
  expect(offers()).toHaveLength(1)
  // Closing writes the link back with a space at its end, and the next check skips it for that
  // reason.
  fireEvent.press(screen.getByLabelText('关闭'))
  await comeBack()
  expect(offers()).toEqual([])
})

test('a signed-out user is asked to sign in, once at a time, and keeps the link', async () => {
  await renderInApp()
  await comeBackWith(LINK)
  await comeBack()
  expect(screen.getByText('尚未登录')).toBeTruthy()
  // Nothing was written, so the link is still unmarked and can be offered after a sign-in.
  expect(callsOf('Clipboard.setString')).toEqual([])
})

test('a sign-in that succeeds while the question is open replaces it with the offer', async () => {
  const { dispatch } = await renderInApp()
  await comeBackWith(LINK)
  await dispatch(Actions.user.signIn({ user: { uid: '7' } }))
  expect(screen.queryByText('尚未登录')).toBeNull()
  expect(offers()).toHaveLength(1)
})

test('an import closes a dialog that would cover the article', async () => {
  await renderInApp(null, { as: 'adviser' })
  act(() => void Dialog.show({ title: '提示' }))
  await importArticle()
  expect(screen.queryByText('提示')).toBeNull()
})

// The view subscribes only after importArticle has settled, so the result must have been kept for
// it. No toast may appear, as telling of a failure is left to the view.
test.each([
  [
    'a success',
    () => answer(PATH, { articleId: 5, isDeleteRichMedia: true }),
    { type: 'success', articleId: 5, isDeleteRichMedia: true },
  ],
  ['a refusal', () => refuse(PATH, 9, '文章已删除'), { type: 'fail', message: '文章已删除' }],
  ['no answer', () => drop(PATH), { type: 'fail' }],
  ['a success without an article', () => answer(PATH, null), { type: 'fail' }],
])('%s reaches a view that opens after the response', async (_, script, event) => {
  const { toasts } = await renderInApp(null, { as: 'adviser' })
  script()
  await importArticle(`好文 ${LINK}`)
  // The copied text is sent whole, with the words before the link.
  expect(sentTo(PATH)).toEqual([{ url: `好文 ${LINK}` }])
  expect(await received()).toEqual([event])
  expect(toasts()).toEqual([])
})

test('the view of a second import never gets the result of the first', async () => {
  await renderInApp(null, { as: 'adviser' })
  const arrive = hold(PATH)
  refuse(PATH)
  await importArticle()
  await importArticle(`${LINK}2`)
  // The success has to be the only entry: a refusal left over from the other import would fail the
  // test.
  expect(await received(arrive)).toMatchObject([{ type: 'success' }])
})
