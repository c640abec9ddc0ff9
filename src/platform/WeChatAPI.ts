import { nativeModule } from './native'

export interface WeChatMessage {
  /** A web page's card, a picture, or a mini program's card. */
  type?: 'news' | 'image' | 'miniProgram'
  title?: string
  description?: string
  /** For a mini program: the fallback page for WeChat versions without mini programs. */
  webpageUrl?: string
  /** A card's thumbnail, or the picture itself: a link, a local file or a data URI. */
  imageUrl?: string
  /** The mini program's account id, and the page inside it. */
  userName?: string
  path?: string
  thumbImageSize?: number
  withShareTicket?: boolean
}

/** Settles when WeChat hands control back to the app. */
type Send = (message: WeChatMessage) => Promise<{ errCode?: number } | undefined>

/** A signed order of the back end. */
export interface WeChatPayRequest {
  partnerId: string
  prepayId: string
  nonceStr: string
  timeStamp: string
  package: string
  sign: string
}

export type WeChatShare = 'shareToSession' | 'shareToTimeline' | 'shareToWxMiniProgram'

export interface WeChatModule {
  isWXAppInstalled(): Promise<boolean>
  sendAuthRequest(): Promise<{ code?: string; errCode?: number }>
  /** May stay pending when the user leaves WeChat without finishing. */
  pay(request: WeChatPayRequest): Promise<{ errCode?: number } | undefined>
  jumpToWx(): Promise<void>
  openMiniProgram(target: { userName: string; path: string }): Promise<void>
  shareToSession: Send
  shareToTimeline: Send
  shareToWxMiniProgram: Send
}

export const WeChatAPI = nativeModule<WeChatModule>('WeChatAPI')

/** A failed check counts as "not installed". */
export async function isWeChatInstalled() {
  try {
    return Boolean(await WeChatAPI.isWXAppInstalled?.())
  } catch {
    return false
  }
}

const CANCELLED = -2

const isCancel = (outcome: unknown) =>
  typeof outcome === 'object' && outcome !== null && 'errCode' in outcome && outcome.errCode === CANCELLED

/** Sends the user to WeChat for a one-time login code. Null when they cancel there; any other failure is thrown. */
export async function getWeChatCode() {
  try {
    const answer = await WeChatAPI.sendAuthRequest?.()
    if (answer?.code) return answer.code
    throw Object.assign(new Error('WeChat gave no login code'), answer)
  } catch (error) {
    if (isCancel(error)) return null
    throw error
  }
}

/** Throws unless WeChat has sent the message: also when the user cancels there. */
export async function sendToWeChat(share: WeChatShare, { type = 'news', ...message }: WeChatMessage) {
  if (!WeChatAPI[share]) throw new Error(`This build has no ${share}`)
  const answer = await WeChatAPI[share]({ type, ...message })
  if (answer?.errCode) throw Object.assign(new Error('WeChat sent nothing'), answer)
}

/** What WeChat says of a payment. Only the back end knows for sure whether it was made. */
export async function requestWeChatPay(request: WeChatPayRequest): Promise<'paid' | 'cancelled' | 'failed'> {
  try {
    if (!WeChatAPI.pay) return 'failed'
    const answer = await WeChatAPI.pay(request)
    if (isCancel(answer)) return 'cancelled'
    return answer?.errCode ? 'failed' : 'paid'
  } catch (error) {
    return isCancel(error) ? 'cancelled' : 'failed'
  }
}
