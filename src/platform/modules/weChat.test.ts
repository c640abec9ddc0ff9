/*
 * Drives the WeChat module against a fake native half built on one event emitter. Each operation
 * records its request and reports the hand-off at once; the test then plays WeChat's answer with
 * `respond`, or a switch between apps with `changeAppState`, while fake timers control the
 * waiting. Requests and the sets of refused and broken operations are emptied before each test,
 * but the emitter is not, so a listener left behind would live on into the next test.
 */
import { EventEmitter as MockEmitter } from 'node:events'
import { AppState, Platform } from 'react-native'

type Request = { id: string } & Record<string, unknown>

/** The package's native half: it records each request, and reports the hand-off by an event. */
const mockSdk = {
  events: new MockEmitter(),
  requests: new Map<string, Request>(),
  refused: new Set<string>(),
  broken: new Set<string>(),
}

// Jest moves this call above the imports. That works because `mockSdk` is read only when an
// operation is called, by which time it exists.
jest.mock('expo', () => ({
  ...jest.requireActual('expo'),
  requireOptionalNativeModule: () =>
    new Proxy(
      {},
      {
        // Every name but `addListener` gives a working operation, so a new native call needs no
        // stub of its own.
        get: (_, operation: string) =>
          operation === 'addListener'
            ? (event: string, listener: () => void) => {
                mockSdk.events.on(event, listener)
                return { remove: () => mockSdk.events.off(event, listener) }
              }
            : async (request: Request) => {
                // A broken operation rejects and leaves no record. A refused one is recorded and
                // reports `success: false`.
                if (mockSdk.broken.has(operation)) throw new Error('broken')
                mockSdk.requests.set(operation, request)
                // Sent before the operation's own promise resolves, so the caller must be
                // listening before it makes the request.
                mockSdk.events.emit('ResponseData', { id: request.id, success: !mockSdk.refused.has(operation) })
              },
      },
    ),
}))

jest.mock('expo-file-system', () => ({
  Paths: {},
  File: class {
    contentUri = 'content://app/picture.jpg'
    static async downloadFileAsync(url: string) {
      // An address with "gone" in it plays a picture that can no longer be downloaded.
      if (url.includes('gone')) throw new Error('404')
      return { uri: 'file:///cache/download' }
    }
  },
}))

jest.mock('expo-image-manipulator', () => {
  // The file name tells how a picture was made: `thumbnail150` after a resize to width 150,
  // `picture` without one.
  const context = (name: string): object => ({
    resize: ({ width }: { width: number }) => context(`thumbnail${width}`),
    renderAsync: async () => ({ width: 800, height: 600, saveAsync: async () => ({ uri: `file:///${name}.jpg` }) }),
  })
  return { ImageManipulator: { manipulate: () => context('picture') }, SaveFormat: {} }
})

jest.mock('@/platform/assets', () => ({ readAsset: async () => 'data:image/png;base64,AAAA' }))

// Set before the modules below are required, so that they are there even for code that reads them
// while loading. The callback addresses in the last test are built from the same two values.
process.env.EXPO_PUBLIC_WECHAT_APP_ID = 'wx123'
process.env.EXPO_PUBLIC_WECHAT_UNIVERSAL_LINK = 'https://app.example/wechat/'
const { weChat } = jest.requireActual<typeof import('./weChat')>('./weChat')
const { isWeChatCallback } = jest.requireActual<typeof import('./weChatSdk')>('./weChatSdk')

/**
 * Having no `type`, this goes out through `shareWebpage`; the poster's `type: 'image'` leads to
 * `shareImage`.
 */
const card = { title: '早报', webpageUrl: 'https://h5.example/1', imageUrl: 'https://img.example/1.png' }
const order = { partnerId: '1', prepayId: 'p', nonceStr: 'n', timeStamp: '17', package: 'Sign=WXPay', sign: 's' }

/**
 * Lets pending promises run without moving the clock, so that the request is out and its hand-off
 * reported.
 */
const handOff = () => jest.advanceTimersByTimeAsync(0)

async function respond(type: string, errorCode: number, data = {}) {
  // An emitter keeps no events: an answer sent before the module listens would be lost.
  await handOff()
  mockSdk.events.emit('ResponseFromNotification', { type, errorCode, data })
}

async function changeAppState(state: string, thenWaitMs: number) {
  mockSdk.events.emit('appState', state)
  await jest.advanceTimersByTimeAsync(thenWaitMs)
}

beforeEach(() => {
  jest.useFakeTimers()
  mockSdk.requests.clear()
  mockSdk.refused.clear()
  mockSdk.broken.clear()
  // App state listeners go on the same emitter, so `changeAppState` reaches them and a test can
  // see whether any remain.
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    mockSdk.events.on('appState', listener)
    return { remove: () => void mockSdk.events.off('appState', listener) }
  })
})

// Comes first: the SDK starts only once.
test('a start that the native side rejects fails the call, and the next call starts again', async () => {
  mockSdk.broken.add('registerApp')
  // The install check itself is not broken. It fails because `registerApp` has to succeed first.
  await expect(weChat.isWXAppInstalled()).rejects.toThrow('broken')
  mockSdk.broken.clear()
  expect(await weChat.isWXAppInstalled()).toBe(true)
})

test('the install check gives a plain yes or no', async () => {
  expect(await weChat.isWXAppInstalled()).toBe(true)
  // Here a refusal is an ordinary answer and gives false, whereas a refused share rejects.
  mockSdk.refused.add('isWechatInstalled')
  expect(await weChat.isWXAppInstalled()).toBe(false)
})

test.each([
  ['gives its code', 0, { code: 'abc' }, { code: 'abc', errCode: 0 }],
  ['that is cancelled gives -2', -2, {}, { errCode: -2 }],
])('a login %s', async (_, errorCode, data, outcome) => {
  // Not awaited yet: the login settles only after `respond` has played the answer.
  const login = weChat.sendAuthRequest()
  await respond('SendAuthResp', errorCode, data)
  expect(await login).toEqual(outcome)
})

test('a return without a response cancels the login, unless the app leaves again at once', async () => {
  const onSettled = jest.fn()
  weChat.sendAuthRequest().then(onSettled)
  // 500 ms in front are too short to cancel, and leaving stops the wait, or the following minute
  // would have settled the login. The 2000 ms further down are enough, so the limit lies between
  // the two.
  await changeAppState('active', 500)
  await changeAppState('background', 60_000)
  expect(onSettled).not.toHaveBeenCalled()

  await changeAppState('active', 2000)
  expect(onSettled).toHaveBeenCalledWith({ errCode: -2 })
  // No name is left once each listener has been removed, for WeChat's answers as well as for the
  // app state.
  expect(mockSdk.events.eventNames()).toEqual([])
})

test('a share settles with its own outcome, not at hand-off', async () => {
  const onSettled = jest.fn()
  weChat.shareToTimeline(card).then(onSettled)
  // An answer of another type must not settle the share, even with the code 0 for success.
  await respond('PayResp', 0)
  await handOff()
  expect(mockSdk.requests.get('shareWebpage')).toMatchObject({ scene: 1, coverUrl: 'file:///thumbnail150.jpg' })
  expect(onSettled).not.toHaveBeenCalled()

  await respond('SendMessageToWXResp', -2)
  await handOff()
  expect(onSettled).toHaveBeenCalledWith({ errCode: -2 })
})

test('a share that WeChat does not take fails', async () => {
  mockSdk.refused.add('shareWebpage')
  // No answer is played here: the refused hand-off alone must reject, or the call would wait on.
  await expect(weChat.shareToSession(card)).rejects.toThrow()
})

test('a card goes out although its picture is gone and its title too long', async () => {
  // The 300 characters are cut to 128, and the failed download leaves `coverUrl` undefined instead
  // of stopping the share.
  const share = weChat.shareToSession({ ...card, title: '长'.repeat(300), imageUrl: 'https://img.example/gone.png' })
  await respond('SendMessageToWXResp', 0)
  await share
  expect(mockSdk.requests.get('shareWebpage')).toMatchObject({ title: '长'.repeat(128), coverUrl: undefined })
})

test('a poster goes out as a file that WeChat may read', async () => {
  const share = weChat.shareToSession({ type: 'image', imageUrl: '/tmp/poster.png' })
  await respond('SendMessageToWXResp', 0)
  await share
  // Android gets the file's content address. Elsewhere the saved file goes out directly, named
  // `picture` because a poster is not resized.
  const src = Platform.OS === 'android' ? 'content://app/picture.jpg' : 'file:///picture.jpg'
  expect(mockSdk.requests.get('shareImage')).toMatchObject({ scene: 0, src })
})

test('a mini program card always carries withShareTicket, without which Android throws', async () => {
  const share = weChat.shareToWxMiniProgram({ ...card, userName: 'gh_1', path: '/p', thumbImageSize: 300 })
  await respond('SendMessageToWXResp', 0)
  await share
  // `toMatchObject` fails on a missing key, so `withShareTicket` must be sent as false and not
  // left out.
  const sent = { withShareTicket: false, miniProgramType: 0, coverUrl: 'file:///thumbnail300.jpg' }
  expect(mockSdk.requests.get('shareMiniProgram')).toMatchObject(sent)
})

test("a mini program card whose picture is gone shows the app's icon, without which Android refuses it", async () => {
  const share = weChat.shareToWxMiniProgram({ ...card, imageUrl: 'https://img.example/gone.png', thumbImageSize: 300 })
  await respond('SendMessageToWXResp', 0)
  await share
  // The card asks for 300, but the icon that takes the picture's place comes in width 150.
  expect(mockSdk.requests.get('shareMiniProgram')).toMatchObject({ coverUrl: 'file:///thumbnail150.jpg' })
})

test('a cancelled payment gives -2', async () => {
  const payment = weChat.pay(order)
  await respond('PayResp', -2)
  // A cancelled payment resolves with the code, as a cancelled login does, and does not reject.
  expect(await payment).toEqual({ errCode: -2 })
})

// WeChat returns either by the app id as a scheme or below the universal link. The app's own links
// must not match, or they would be dropped as callbacks.
test.each([
  ['wx123://oauth?code=abc', true],
  ['https://app.example/wechat/wx123/oauth?code=abc', true],
  ['tesk://ArticleDetail?articleId=12', false],
])('%s is a callback from WeChat: %s', (url, isCallback) => {
  expect(isWeChatCallback(url)).toBe(isCallback)
})
