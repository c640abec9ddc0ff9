import type { WeChatMessage, WeChatModule } from '@/platform/WeChatAPI'
import { appIconForWeChat, pictureForWeChat, thumbnailForWeChat } from './weChatPictures'
import { askSdk, visitWeChat } from './weChatSdk'

const Scene = { session: 0, timeline: 1 } as const
const RELEASED_MINI_PROGRAM = 0
const CANCELLED = -2

/** WeChat refuses a title over 512 bytes and a description over 1024. A character takes up to four. */
const cut = (text: string | undefined, maxBytes: number) => [...(text ?? '')].slice(0, maxBytes / 4).join('')

async function cardOf({ title, description, webpageUrl = '', imageUrl, thumbImageSize }: WeChatMessage) {
  const coverUrl = await thumbnailForWeChat(imageUrl, thumbImageSize)
  return { title: cut(title, 512), description: cut(description, 1024), webpageUrl, coverUrl }
}

async function share(operation: 'shareImage' | 'shareWebpage' | 'shareMiniProgram', request: object) {
  const response = await visitWeChat(operation, request, 'SendMessageToWXResp')
  // After sending, WeChat offers to stay there. Whoever does comes back without a response.
  return { errCode: response?.errorCode ?? 0 }
}

async function shareTo(scene: number, message: WeChatMessage) {
  if (message.type === 'image')
    return share('shareImage', { scene, src: await pictureForWeChat(message.imageUrl ?? '') })
  return share('shareWebpage', { scene, ...(await cardOf(message)) })
}

/** `WeChatAPI` on a real phone. It has no `jumpToWx`: the link "weixin://" does that. */
export const weChat: Omit<WeChatModule, 'jumpToWx'> = {
  isWXAppInstalled: () => askSdk('isWechatInstalled'),

  async sendAuthRequest() {
    const response = await visitWeChat('sendAuthRequest', { scope: 'snsapi_userinfo', state: 'signIn' }, 'SendAuthResp')
    if (!response) return { errCode: CANCELLED }
    return { code: response.data?.code, errCode: response.errorCode }
  },

  async openMiniProgram({ userName, path }) {
    const isOpened = await askSdk('launchMiniProgram', { userName, path, miniProgramType: RELEASED_MINI_PROGRAM })
    if (!isOpened) throw new Error('WeChat did not open the mini program')
  },

  shareToSession: (message) => shareTo(Scene.session, message),

  shareToTimeline: (message) => shareTo(Scene.timeline, message),

  async shareToWxMiniProgram(message) {
    const { userName = '', path = '', withShareTicket = false } = message
    const miniProgram = { userName, path, withShareTicket, miniProgramType: RELEASED_MINI_PROGRAM }
    const card = await cardOf(message)
    // Android's SDK refuses a mini program's card without a thumbnail.
    card.coverUrl ??= await appIconForWeChat()
    return share('shareMiniProgram', { scene: Scene.session, ...miniProgram, ...card })
  },

  /** Without a response the outcome is open, and the caller asks the back end. */
  async pay({ partnerId, prepayId, nonceStr, timeStamp, sign }) {
    const order = { partnerId: String(partnerId), prepayId, nonceStr, timeStamp: String(timeStamp), sign }
    const response = await visitWeChat('requestPayment', order, 'PayResp')
    return response && { errCode: response.errorCode }
  },
}
