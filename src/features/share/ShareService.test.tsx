/*
 * Drives ShareService against a simulated phone: phone.answers and phone.missing set what its
 * native calls do, and callsOf reads back what reached them. The tests follow a share from the
 * choice of channels, through the sheet or a direct call, to the message or copied text that
 * leaves the app. The sign-in guard, the callbacks and the removal of session keys from links are
 * covered on the way.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import { phone } from '@/platform/phone.web'
import { settings } from '@/settings'
import { callsOf, renderInApp, settle } from '@/testing/app'
import type { ShareChannel } from './channels'
import { QrPanel } from './FaceToFace'
import type { ShareContent, ShareItem } from './ShareItem'
import { ShareService, type ShareOptions } from './ShareService'

const LINK = 'https://h5.example.com/a?id=1'
const everything = { showCard: true, showPoster: true, showFaceToFace: true }

const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })))
const open = (content: ShareContent, options?: ShareOptions) =>
  act(async () => void (await ShareService.share(content, options)))
const sent = (share: string) => callsOf(`WeChatAPI.${share}`).map(([message]) => message)

beforeEach(() => jest.spyOn(Toast, 'show').mockReturnValue({ id: 0 }))

// The order matters, as share puts the buttons in the same order. Copying needs showCard when
// WeChat is there, but not without it; a failing check counts as no WeChat.
test.each<[string, unknown, ShareOptions, ShareChannel[]]>([
  ['with WeChat', true, {}, ['wechat', 'timeline']],
  ['with WeChat and all', true, everything, ['wechat', 'timeline', 'invitationCard', 'copy', 'poster', 'faceToFace']],
  ['with a mini program', true, { showWxMini: true }, ['wxMiniProgram', 'timeline']],
  ['without WeChat', false, everything, ['faceToFace', 'invitationCard', 'poster', 'copy']],
  ['when the check fails', new Error(), { showWxMini: true }, ['copy']],
])('the channels %s', async (_, installed, options, channels) => {
  phone.answers['WeChatAPI.isWXAppInstalled'] = installed
  expect(await ShareService.getAvailableChannels(options)).toEqual(channels)
})

test('a build that cannot share mini programs offers the friends instead', async () => {
  phone.missing.push('WeChatAPI.shareToWxMiniProgram')
  expect(await ShareService.getAvailableChannels({ showWxMini: true })).toEqual(['wechat', 'timeline'])
})

test('what needs a sign-in asks for one, and sends nothing', async () => {
  await renderInApp()
  const toSignIn = jest.spyOn(NavigationService, 'toSignIn').mockResolvedValue()
  expect(await ShareService.share({}, { needLogin: true })).toBeNull()
  // The guard in send answers before any promise exists, hence no await here.
  expect(ShareService.shareToWX({ needLogin: true })).toBeNull()
  expect(toSignIn.mock.calls).toEqual([[{ showDialog: true }], [{ showDialog: true }]])
  expect(sent('shareToSession')).toEqual([])
})

test.each([
  ['a success', { errCode: 0 }, 'onSuccess'],
  ['a cancel', { errCode: -2 }, 'onCancel'],
  ['a refusal', new Error(), 'onCancel'],
])('a direct share reports its press, and then %s', async (_, answer, outcome) => {
  phone.answers['WeChatAPI.shareToTimeline'] = answer
  // One list for all three callbacks, so that their order is checked and a second outcome would
  // show.
  const received: string[] = []
  const hear = (name: string) => () => received.push(name)
  const callbacks = { onClick: hear('onClick'), onSuccess: hear('onSuccess'), onCancel: hear('onCancel') }
  await ShareService.shareToTimeline({ webpageUrl: LINK, ...callbacks })
  expect(received).toEqual(['onClick', outcome])
  // The callbacks are stripped and the default picture is filled in. A direct share leaves the
  // link as it is, without the hideHeader that the sheet adds.
  expect(sent('shareToTimeline')).toEqual([
    { type: 'news', webpageUrl: LINK, imageUrl: expect.stringMatching(/\/rn\/shareIcon\.png$/) },
  ])
})

// The sheet adds hideHeader=0, since the name switch starts on, and puts it before a fragment. In
// the first case the text after the quoted link is dropped; in the second the description is
// nothing but the link, so the title stands in.
test.each<[string, ShareContent, string]>([
  ['holds a quoted link once', { description: `好文 ${LINK} 快看`, webpageUrl: LINK }, `好文 ${LINK}&hideHeader=0 `],
  ['falls back on the title', { title: '题', description: LINK, webpageUrl: LINK }, `题${LINK}&hideHeader=0 `],
  ['leaves a link without a query alone', { title: '题', webpageUrl: 'https://a.cn/b' }, '题https://a.cn/b '],
  ['keeps a fragment whole', { webpageUrl: `${LINK}#top` }, `${LINK}&hideHeader=0#top `],
  ['makes up no link', { title: '题' }, '题'],
])('a text copied from the sheet %s', async (_, content, text) => {
  phone.answers['WeChatAPI.isWXAppInstalled'] = false
  const { toasts } = await renderInApp()
  await open(content)
  await press('复制链接')
  expect(callsOf('Clipboard.setString')).toEqual([[text]])
  expect(toasts()).toEqual(['已复制到粘贴板'])
})

describe('a link with the session key', () => {
  const clean = `${settings.h5Host}/a?id=1`
  const link = `${clean}&sid=preview-adviser`

  test('goes to WeChat without it, also in the texts and in the path of a mini program', async () => {
    await renderInApp(null, { as: 'adviser' })
    const content = { title: link, description: `看 ${link}。`, webpageUrl: link, path: 'pages/a?udid=1&id=1' }
    // In the path udid=1 goes and id=1 moves up behind the question mark; in the description the
    // full stop after the link survives.
    await ShareService.shareToWxMiniProgram(content)
    expect(sent('shareToWxMiniProgram')).toMatchObject([
      { title: clean, description: `看 ${clean}。`, webpageUrl: clean, path: 'pages/a?id=1' },
    ])
  })

  test('is copied and shown as a QR code without it', async () => {
    phone.answers['WeChatAPI.isWXAppInstalled'] = false
    await renderInApp(null, { as: 'adviser' })
    await open({ description: `好文 ${link}`, webpageUrl: link }, { showFaceToFace: true })
    // With the name switch on, the panel gets the link without hideHeader; the copied text below
    // has it, because sending adds it.
    expect(screen.UNSAFE_getByType(QrPanel).props.link).toBe(clean)
    await press('复制链接')
    expect(callsOf('Clipboard.setString')).toEqual([[`好文 ${clean}&hideHeader=0 `]])
  })
})

test("the newest sheet offers what the phone can, sends with the first item's title and link, and closes", async () => {
  jest.useFakeTimers()
  await renderInApp()
  const items: ShareItem[] = [
    { channel: 'wechat', title: '一', webpageUrl: LINK },
    { channel: 'timeline', title: '二', description: '朋友圈的', webpageUrl: 'https://other.example.com' },
    { channel: 'copy' },
  ]
  // This first sheet offers copying and the QR code. The second call has no options, so neither
  // may remain: the old sheet is cleared and the copy item is filtered out.
  await open({}, everything)
  await act(() => ShareService.showShareOverlay(items))
  expect(screen.queryByText(/复制链接|当面扫码/)).toBeNull()

  await press('朋友圈')
  // Title and link come from the first item, the description from the one pressed.
  expect(sent('shareToTimeline')).toMatchObject([
    { title: '一', description: '朋友圈的', webpageUrl: `${LINK}&hideHeader=0` },
  ])
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(screen.queryByText('分享')).toBeNull()
})

// The banner needs a signed-in sharer, a distributed course and an amount other than zero. The
// amount is in hundredths, so 1250 shows as 12.5.
test.each([
  ['a course that pays', 'adviser', true, 1250, 1],
  ['a course that pays nothing', 'adviser', true, 0, 0],
  ['a course that is not distributed', 'adviser', false, 1250, 0],
  ['somebody who is not signed in', undefined, true, 1250, 0],
] as const)('the income banner for %s', async (_, as, isDistribution, distributionBackAmtE2, count) => {
  await renderInApp(null, { as })
  await open({ isDistribution, distributionBackAmtE2 })
  await settle()
  expect(screen.queryAllByText(/你可获得/)).toHaveLength(count)
  expect(screen.queryAllByText('12.5')).toHaveLength(count)
})
