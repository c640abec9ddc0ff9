// Talks to the native half of `expo-native-wechat` directly. The package's own functions settle a share at hand-off,
// hide a cancel in an error's text, and wait for ever when the hand-off fails.
import { requireOptionalNativeModule } from 'expo'
import { AppState } from 'react-native'
import type { Subscription } from '@/platform/listeners'
import { createSignal } from '@/platform/timing'

type Operation =
  | 'registerApp'
  | 'isWechatInstalled'
  | 'sendAuthRequest'
  | 'shareImage'
  | 'shareWebpage'
  | 'shareMiniProgram'
  | 'requestPayment'
  | 'launchMiniProgram'

/** Whether the SDK has taken the request with this id. */
interface HandOff {
  id?: string
  success?: boolean
}

/** What WeChat reports when it returns to the app. */
export interface WeChatResponse {
  type: 'SendAuthResp' | 'SendMessageToWXResp' | 'PayResp'
  errorCode: number
  data?: { code?: string }
}

/** Android carries a call out at once, and throws. iOS returns a promise, which may be rejected. */
type Call = (request: object) => void | Promise<void>

type Sdk = Record<Operation, Call> & {
  addListener(event: 'ResponseData', listener: (handOff: HandOff) => void): Subscription
  addListener(event: 'ResponseFromNotification', listener: (response: WeChatResponse) => void): Subscription
}

/** How long a response may trail the app's return to the foreground. */
const RESPONSE_DELAY_MS = 2000

const appId = process.env.EXPO_PUBLIC_WECHAT_APP_ID
const universalLink = process.env.EXPO_PUBLIC_WECHAT_UNIVERSAL_LINK ?? ''

/** On iOS, WeChat returns to the app by these links. The SDK reads them; they name no screen. */
export const isWeChatCallback = (url: string) =>
  Boolean((appId && url.startsWith(`${appId}://`)) || (universalLink && url.startsWith(universalLink)))

function getSdk() {
  const sdk = requireOptionalNativeModule<Sdk>('ExpoNativeWechat')
  if (!sdk || !appId) throw new Error('This build has no WeChat SDK, or no WeChat app id')
  return sdk
}

let lastId = 0

async function callSdk(operation: Operation, request: object) {
  const sdk = getSdk()
  const id = String(++lastId)
  const { promise, emit } = createSignal<boolean>()
  const subscription = sdk.addListener('ResponseData', (handOff) => {
    if (handOff.id === id) emit(Boolean(handOff.success))
  })
  try {
    await sdk[operation]({ ...request, id })
    return await promise
  } finally {
    subscription.remove()
  }
}

let registration: Promise<boolean> | undefined

/** The SDK starts with its first use, and so not before the user has accepted the privacy policy. */
export async function askSdk(operation: Operation, request: object = {}) {
  // Android answers false here while WeChat is missing, and works all the same once it is installed.
  registration ??= callSdk('registerApp', { appid: appId, universalLink })
  await registration.catch((error) => {
    registration = undefined
    throw error
  })
  return callSdk(operation, request)
}

/**
 * Sends the user to WeChat, and gives its response. There is none when the user comes back by the app switcher.
 * Throws when WeChat does not take the request.
 */
export async function visitWeChat(operation: Operation, request: object, responseType: WeChatResponse['type']) {
  const subscriptions: Subscription[] = []
  let timer: ReturnType<typeof setTimeout> | undefined

  const sdk = getSdk()
  const response = new Promise<WeChatResponse | undefined>((resolve) => {
    subscriptions.push(
      sdk.addListener('ResponseFromNotification', (received) => {
        if (received.type === responseType) resolve(received)
      }),
      // On first use iOS goes back and forth once more, to verify the universal link.
      AppState.addEventListener('change', (state) => {
        clearTimeout(timer)
        if (state === 'active') timer = setTimeout(() => resolve(undefined), RESPONSE_DELAY_MS)
      }),
    )
  })

  try {
    if (!(await askSdk(operation, request))) throw new Error(`WeChat did not take ${operation}`)
    return await response
  } finally {
    clearTimeout(timer)
    for (const subscription of subscriptions) subscription.remove()
  }
}
