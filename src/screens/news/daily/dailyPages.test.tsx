/*
 * Runs the daily pages and their share settings inside a real navigator, with scripted answers
 * from the back end. A test plays the part of the web page by posting messages through
 * `shownPage()`, then checks the open screens, the requests sent or the calls to a spied service.
 * Answers must be scripted before the step that sends the request, and a message counts only after
 * the page has loaded, which `open` takes care of.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { FreeAudioPlayerManager } from '@/features/audio/FreeAudioPlayerManager'
import { LinkedProductPopup } from '@/features/products/LinkedProductPopup'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import { settings } from '@/settings'
import { Actions } from '@/store/actions'
import { callsOf } from '@/testing/app'
import { answer, drop, hold, refuse, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { pages, shownPage } from '@/testing/page'
import { pressFirst, pressText, wait } from '@/testing/steps'
import { lessonDocument } from './lessonDocument'

/**
 * Borrowed from the helper's own signature, so the two cannot drift apart.
 */
type Start = Parameters<typeof renderNavigator>[0]

/**
 * `Help` becomes the root first, so the expected stacks below begin with it. The user is an
 * adviser unless a test says otherwise.
 */
async function open(name: string, params: object, start: Start = { as: 'adviser' }) {
  const app = await renderNavigator(start)
  await app.run(
    () => NavigationService.reset('Help'),
    () => NavigationService.navigateByName(name, params),
  )
  // The share settings are native and show no web page, so there is nothing to load for them.
  if (pages.size > 0) await shownPage().load()
  const press = (label: string | RegExp) => app.run(() => fireEvent.press(screen.getByRole('button', { name: label })))
  return { ...app, press }
}

/**
 * `openPaper({})` starts without a role, as a visitor, while `openPaper()` starts as an adviser.
 */
const openPaper = (start?: Start) => open('MorningPage', { morningPaperId: 6001 }, start)

/**
 * Plays the message with which the page reports its paper. `members` is spread last, so a test can
 * replace the title or the edition, even with undefined.
 */
const sendPaper = (members?: object) =>
  shownPage().post({
    type: 'saveResponseData',
    responseData: { realTitle: '头条', articleType: 'MORNING_PAPER', ...members },
  })

/**
 * Read anew at each call, since the address changes when the page loads again.
 */
const pageUrl = () => shownPage().props.source.uri ?? ''

describe('the page', () => {
  // The patterns end in `$` and so fix the order of the last parameters, in which a lesson has
  // `uid` before `isAr` and the other two have it after. The market review counts as `lcs` here
  // because `isAr` is 1.
  test.each([
    ['MorningPage', 'morningPaperId', /morningPaper\?clientType=1&userType=lcs&.*&ts=\d+&isAr=1&uid=10003$/],
    ['MarketReview', 'marketReviewId', /marketReview\?clientType=1&userType=lcs&.*&ts=\d+&isAr=1&uid=10003$/],
    ['BedtimeClass', 'bedtimeClassId', /bedtimeClass\?clientType=\d&userType=lcs&.*&ts=\d+&uid=10003&isAr=1$/],
  ])('of %s gets the session key, and an id from a link only as a value', async (name, idName, address) => {
    // Unencoded, this id would add a second `sid` and cut the address off at `#`. It has to arrive
    // as the single value `7%26sid%3Dx%23`.
    await open(name, { [idName]: '7&sid=x#' }, { as: 'expert' })
    expect(pageUrl()).toMatch(address)
    expect(pageUrl()).toMatch(/&clientId=\d&articleId=7%26sid%3Dx%23&sid=preview-expert&udid=/)
  })

  // The id mixes quotes, a backslash and a statement, so it would break out of a script that was
  // put together by plain joining. The handler must get one JSON text with the id intact, and the
  // statement must not have run.
  test('hears the play status as a text, whatever the id holds', async () => {
    const id = `'"\\);window.stolen=1;//`
    await open('BedtimeClass', { bedtimeClassId: id })
    const received = jest.fn()
    shownPage().window.onPlayStatusChange = received
    await shownPage().post({ type: 'audioPlay', playData: { mediaUri: 'https://a.example/a.mp3' } })
    expect(received).toHaveBeenLastCalledWith(JSON.stringify({ pid: `bedtimeClass_${id}`, isPlaying: true }))
    expect(shownPage().window.stolen).toBeUndefined()
    // The player outlives the screen, so it is disposed of here, inside `act` because that may
    // update mounted components.
    await act(async () => FreeAudioPlayerManager.dispose())
  })

  // `goMasterIndex` would open a screen for this signed-in user, so the unchanged stack shows that
  // the origin check dropped it.
  test('of another host is not heard', async () => {
    const { openScreens } = await openPaper()
    await shownPage().load({ url: 'https://other.example/' })
    await shownPage().post({ type: 'goMasterIndex' })
    expect(openScreens()).toBe('Help MorningPage')
  })

  // The message type is not among those accepted from a covered page, so `NewsList` must stay on
  // top with nothing above it.
  test('opens nothing while another screen covers it', async () => {
    const { run, openScreens } = await openPaper()
    await run(() => NavigationService.navigate('NewsList'))
    await shownPage().post({ type: 'goMasterIndex' })
    expect(openScreens()).toBe('Help MorningPage NewsList')
  })

  // A screen of the same name already lies under the paper. The message must add a second one, as
  // in `Help WebView MorningPage WebView`, and not return to the first.
  test.each([
    ['WebView', { source: { uri: 'https://a.example/' } }, { type: 'goWebview', url: 'https://b.example/' }],
    ['AddOpinion', { articleId: 12 }, { type: 'goEditOpinion' }],
  ] as const)('opens one more %s over the one that the user came from', async (name, params, message) => {
    const { run, openScreens } = await renderNavigator({ as: 'adviser' })
    await run(
      () => NavigationService.reset('Help'),
      () => NavigationService.navigate(name, params),
      () => NavigationService.navigateByName('MorningPage', { morningPaperId: 6001 }),
    )
    await shownPage().load()
    await shownPage().post(message)
    expect(openScreens()).toBe(`Help ${name} MorningPage ${name}`)
  })

  // The second lesson must come on top of the list. If the open lesson were reused, the stack
  // would end at the first `BedtimeClass` and going back would skip the list.
  test('of a lesson leaves the list that opened it beneath, and the lesson before that', async () => {
    const { run, openScreens } = await open('BedtimeClass', { bedtimeClassId: 7001 })
    await shownPage().post({ type: 'goBedtimeListPage' })
    await run(wait, pressFirst(/一个小故事/))
    expect(openScreens()).toBe('Help BedtimeClass BedTimeList BedtimeClass')
  })

  // Three addresses are collected: at the first load, after the return and after the retry. A set
  // of size 3 proves that they all differ, which is what makes the web view load again.
  test('loads again when the user comes back, and after a failure', async () => {
    const { run, press } = await openPaper()
    const urls = [pageUrl()]
    await run(() => NavigationService.navigate('NewsList'), NavigationService.back)
    urls.push(pageUrl())
    await shownPage().fail()
    await press('重试')
    expect(new Set([...urls, pageUrl()]).size).toBe(3)
  })

  // The paper is reported first, so the sign-in is the one thing that can hold the sharing back.
  test('asks a visitor to sign in before sharing', async () => {
    const toSignIn = jest.spyOn(NavigationService, 'toSignIn').mockResolvedValue(undefined)
    const { openScreens } = await openPaper({})
    await sendPaper()
    await shownPage().post({ type: 'goShare' })
    expect(toSignIn).toHaveBeenCalledWith({ showDialog: true })
    expect(openScreens()).toBe('Help MorningPage')
  })

  // A morning paper takes at most 3 products: with 2 the panel opens, with 3 it does not. A client
  // gets no panel even with none linked.
  test.each([
    ['adviser', 2, 1],
    ['adviser', 3, 0],
    ['client', 0, 0],
  ] as const)('lets the %s with %i linked products open the panel %i times', async (as, count, times) => {
    const show = jest.spyOn(LinkedProductPopup, 'show').mockResolvedValue(null)
    await openPaper({ as })
    await sendPaper({ productList: Array.from({ length: count }, (_, productId) => ({ product: { productId } })) })
    await shownPage().post({ type: 'linkProduct' })
    expect(show).toHaveBeenCalledTimes(times)
  })

  // The second paper opens in the same screen under a new id, so state left from the first could
  // show up again. The product's name must be gone after the change.
  test('does not bring back the panel that links a product to the paper before', async () => {
    answer('shop/product_list', { list: [{ productId: 2, productName: '产品', source: 'CUSTOM' }] })
    const { run } = await openPaper()
    await sendPaper()
    await shownPage().post({ type: 'linkProduct' })
    await run(wait, pressText('产品'))
    await run(() => NavigationService.navigateByName('MorningPage', { morningPaperId: 6002 }))
    expect(screen.queryByText('产品')).toBeNull()
  })
})

describe('sharing', () => {
  // The edition decides which settings are asked for. Neither the button nor the page's own
  // `goShare` may send a request before `saveResponseData` has come.
  test('a morning paper waits until its page has named the edition', async () => {
    const { press, openScreens } = await openPaper()
    await press('分享获客')
    await shownPage().post({ type: 'goShare' })
    expect([sentTo('article/get_share_config'), openScreens()]).toEqual([[], 'Help MorningPage'])
  })

  // The undefined title overrides the default 头条 of `sendPaper`.
  const oversea = { articleType: 'MORNING_PAPER_OVERSEA', realTitle: undefined }
  // A prefix joins only a title that the page has given: without one the edition's fallback stands
  // alone, 国际早报 and not 嘉树 | 国际早报. A null answer leaves the page's title bare and uses the
  // edition's icon.
  test.each([
    ['a prefix and the avatar', {}, { startTitle: '嘉树', iconType: 'USER_AVATAR' }, '嘉树 | 头条', /avatar/],
    ['no title of the page', oversea, { startTitle: '嘉树' }, '国际早报', /overseaIcon/],
    ['no settings', {}, null, '头条', /chinaIcon/],
  ])('the card of a morning paper with %s', async (_, members, config, title, picture) => {
    const showSheet = jest.spyOn(ShareService, 'showShareOverlay')
    const { press } = await openPaper()
    await sendPaper(members)
    answer('article/get_share_config', config)
    await press('分享获客')
    const [item] = showSheet.mock.lastCall?.[0] ?? []
    expect(item).toMatchObject({ title, imageUrl: expect.stringMatching(picture) })
    expect(item?.webpageUrl).toContain(`${settings.h5Host}/pages/article/morningPaper?articleId=6001&s=morningPaper&`)
    expect(item?.webpageUrl).not.toContain('sid=')
  })

  // No `txt` is posted, so the content is empty in both runs and the flag alone decides whether
  // the request clears a stored opinion.
  test.each([true, false])('an empty opinion counts as cleared only if it was set: %s', async (isSetOpinion) => {
    const { press } = await open('MarketReview', { marketReviewId: 6003 })
    await shownPage().post({ type: 'saveUserOpinion', isSetOpinion })
    await press('分享获客')
    expect(sentTo('ifa/share')).toMatchObject([{ content: '', setEmptyOpinion: isSetOpinion }])
  })

  // The page does not report the opinion again after the edit, so the share must take the text
  // from the editor. The empty case must also be sent as cleared, because an opinion was set
  // before.
  test.each(['新观点', ''])('an opinion that was changed to "%s" goes out at once', async (content) => {
    const { press, run } = await open('MarketReview', { marketReviewId: 6003 })
    await shownPage().post({ type: 'saveUserOpinion', txt: '旧观点', isSetOpinion: true })
    await shownPage().post({ type: 'goEditOpinion' })
    await run(() => fireEvent.changeText(screen.getByDisplayValue('旧观点'), content))
    await press('保存')
    await press('分享获客')
    expect(sentTo('ifa/share')).toMatchObject([{ content, setEmptyOpinion: content === '' }])
  })

  // The user changes while the page stays open. The share must then carry neither the old text nor
  // a request to clear one, though `isSetOpinion` was true for the user before.
  test("the last user's opinion does not go out under the next one's name", async () => {
    const { press, dispatch } = await open('MarketReview', { marketReviewId: 6003 })
    await shownPage().post({ type: 'saveUserOpinion', txt: '看好', isSetOpinion: true })
    await dispatch(
      Actions.user.clear(),
      Actions.app.skey('preview-expert'),
      Actions.user.set({ user: { uid: '10003' } }),
    )
    await press('分享获客')
    expect(sentTo('ifa/share')).toMatchObject([{ content: '', setEmptyOpinion: false }])
  })

  // The answer is released only after the move to paper 6002. A poster screen on the stack would
  // belong to paper 6001.
  test('a slow poster does not open over the next paper', async () => {
    const { run, openScreens } = await openPaper()
    const respond = hold('ifa/share')
    await shownPage().post({ type: 'goPosterShare' })
    await run(() => NavigationService.navigateByName('MorningPage', { morningPaperId: 6002 }), respond)
    expect(openScreens()).toBe('Help MorningPage')
  })

  // The share itself has already succeeded when this check is refused, so the refusal must pass in
  // silence. The count of 1 proves that the check did run.
  test("the check for the day's punch-in opens no sign-in over WeChat", async () => {
    const toSignIn = jest.spyOn(NavigationService, 'toSignIn').mockResolvedValue()
    const { press } = await openPaper()
    await sendPaper()
    refuse('act/lcs_punch_in', 1000002)
    await press('分享获客')
    await press('微信好友')
    expect(sentTo('act/lcs_punch_in')).toHaveLength(1)
    expect(toSignIn).not.toHaveBeenCalled()
  })

  // The page has reported no title, so the card's title is the fixed part without a separator.
  test('a lesson goes out without an opinion', async () => {
    const { press } = await open('BedtimeClass', { bedtimeClassId: 7001 })
    await press('分享获客')
    await press('微信好友')
    expect(callsOf('WeChatAPI.shareToSession')).toMatchObject([
      [{ title: '今日\u2F29课堂', webpageUrl: expect.not.stringContaining('opinionId') }],
    ])
  })

  // Both sides matter: the lesson's content stays HTML, while its title and category must come out
  // as plain text.
  test("a lesson's title and category are no markup on its poster", () => {
    const lesson = { articleId: 1, title: '<img src=x>', categoryName: '<i>', content: '<p>正文</p>', products: [] }
    expect(lessonDocument(lesson)).toContain('<p>正文</p>')
    expect(lessonDocument(lesson)).not.toMatch(/<img src=x>|<i>/)
  })
})

describe('the share settings', () => {
  // The adviser's record before each change. Its icon differs from the one that the tests pick, so
  // a save shows which member changed.
  const stored = { iconType: 'USER_AVATAR', startTitle: '嘉树' }
  const openSettings = () => open('MorningPageShareSetting', { dataSource: 'oversea', title: '头条' })
  // The config type follows from the `oversea` edition that `openSettings` asks for.
  const savedWith = (startTitle: string) => [
    { config: { configType: 'SHARE_MORNING_PAPER_INTERNATIONAL', iconType: 'DEFAULT_PICTURE', startTitle } },
  ]

  // The tap must not be lost: the choices open by themselves once the answer is released. Opened
  // earlier, they would save an empty prefix over 嘉树.
  test('a tap during a slow load waits for the stored prefix, and keeps it', async () => {
    answer('article/get_share_config', stored)
    const respond = hold('article/get_share_config')
    const { press, run } = await openSettings()
    await press(/微信分享图标/)
    expect(screen.queryByText('默认图标')).toBeNull()
    await run(respond)
    await press('默认图标')
    expect(sentTo('article/set_share_config')).toEqual(savedWith('嘉树'))
  })

  // The two dropped answers are used up by the load on opening and by the first tap. The second
  // tap gets the record and passes it on to the editor.
  test('after a failed load each tap asks again, and nothing opens without an answer', async () => {
    drop('article/get_share_config')
    drop('article/get_share_config')
    answer('article/get_share_config', stored)
    const { press, currentRoute } = await openSettings()
    await press(/微信分享标题/)
    expect(currentRoute()?.name).toBe('MorningPageShareSetting')
    await press(/微信分享标题/)
    expect(currentRoute()).toMatchObject({ name: 'ShareInfoEdit', params: stored })
  })

  // A null answer is a valid one, unlike a failure, so the choices open and the prefix is saved as
  // an empty text.
  test('on first use there is no record, and a choice can be saved', async () => {
    answer('article/get_share_config', null)
    const { press } = await openSettings()
    await press(/微信分享图标/)
    await press('默认图标')
    expect(sentTo('article/set_share_config')).toEqual(savedWith(''))
  })
})
