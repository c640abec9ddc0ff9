// Every share goes through here, to WeChat or to another channel.
import { mustSignInAgain } from '@/api/endedSession'
import { askToSignIn } from '@/api/feedback'
import { NavigationService } from '@/navigation/NavigationService'
import type { LayerHandle } from '@/overlays/FixedComponent'
import { Toast } from '@/overlays/Toast'
import { writeClipboard } from '@/platform/clipboard'
import { quietly } from '@/platform/quietly'
import { isWeChatInstalled, sendToWeChat, WeChatAPI, type WeChatShare } from '@/platform/WeChatAPI'
import { settings } from '@/settings'
import { isLogin } from '@/store/session'
import {
  SHARE_CHANNEL_COPY,
  SHARE_CHANNEL_TIMELINE,
  SHARE_CHANNEL_WX,
  SHARE_FACE_TO_FACE,
  SHARE_INVITATION_CARD,
  SHARE_POSTER,
  SHARE_WX_MINIPROGRAM,
  type ShareChannel,
} from './channels'
import type { ShareContent, ShareItem } from './ShareItem'
import { ShareOverlay, type ShareHandler } from './ShareOverlay'
import { copyTextOf, withHideHeader } from './shareTexts'
import { withoutSession } from './withoutSession'

/** The channels to offer beside the usual ones. */
interface ChannelOptions {
  showCard?: boolean
  showPoster?: boolean
  showWxMini?: boolean
  showFaceToFace?: boolean
}

export interface ShareOptions extends ChannelOptions {
  needLogin?: boolean
}

function passesGuard(needLogin?: boolean) {
  if (!needLogin || isLogin()) return true
  askToSignIn()
  return false
}

const when = (isWanted: boolean | undefined, ...channels: ShareChannel[]) => (isWanted ? channels : [])

async function channelsFor({
  showCard,
  showPoster,
  showWxMini,
  showFaceToFace,
}: ChannelOptions): Promise<ShareChannel[]> {
  const poster = when(showPoster, SHARE_POSTER)
  const faceToFace = when(showFaceToFace, SHARE_FACE_TO_FACE)
  if (!(await isWeChatInstalled())) {
    return [...faceToFace, ...when(showCard, SHARE_INVITATION_CARD), ...poster, SHARE_CHANNEL_COPY]
  }
  const friends = showWxMini && WeChatAPI.shareToWxMiniProgram ? SHARE_WX_MINIPROGRAM : SHARE_CHANNEL_WX
  const card = when(showCard, SHARE_INVITATION_CARD, SHARE_CHANNEL_COPY)
  return [friends, SHARE_CHANNEL_TIMELINE, ...card, ...poster, ...faceToFace]
}

/** What this phone can offer. Null when `needLogin` has opened the sign-in instead. */
const getAvailableChannels = async (options: ShareOptions = {}) =>
  passesGuard(options.needLogin) ? channelsFor(options) : null

function toWeChat(share: WeChatShare, content: ShareContent) {
  // Functions and views cannot be handed to a native module.
  const { onClick, onSuccess, onCancel, componentView, offScreenShotView, cardView, ...message } = content
  quietly(() => onClick?.())
  return sendToWeChat(share, message)
}

async function deliver(channel: ShareChannel, original: ShareContent, quotedLink?: string) {
  const content = await withoutSession(original)
  switch (channel) {
    case SHARE_CHANNEL_WX:
      return toWeChat('shareToSession', content)
    case SHARE_CHANNEL_TIMELINE:
      return toWeChat('shareToTimeline', content)
    case SHARE_WX_MINIPROGRAM:
      return toWeChat('shareToWxMiniProgram', content)
    case SHARE_INVITATION_CARD:
      return NavigationService.navigate('InvitationCard', { data: content })
    case SHARE_POSTER:
      return NavigationService.navigate('PosterShare', content)
    case SHARE_CHANNEL_COPY:
      writeClipboard(copyTextOf(content, quotedLink))
      return void Toast.show({ message: '已复制到粘贴板' })
    case SHARE_FACE_TO_FACE:
      // The sheet shows the code itself.
      return
    default:
      throw new Error('unsupported channel')
  }
}

function send(channel: ShareChannel, content: ShareContent, quotedLink?: string) {
  if (!passesGuard(content.needLogin)) return null
  content.imageUrl ||= `${settings.imageHost}/rn/shareIcon.png`
  return deliver(channel, content, quotedLink).then(
    () => quietly(() => content.onSuccess?.()),
    () => quietly(() => content.onCancel?.()),
  )
}

/** Sends without the sheet, and ends after `onSuccess` or `onCancel`. Null when the sign-in has opened instead. */
const shareTo = (channel: ShareChannel, content: ShareContent) => send(channel, content)

function handlerOf(items: readonly ShareItem[]): ShareHandler {
  const byChannel = new Map(items.map((item) => [item.channel, item]))
  const [first] = byChannel.values()
  return {
    items: [...byChannel.values()],
    async shareTo(channel, showsName) {
      const item = byChannel.get(channel)
      if (!first || !item) throw new Error(`${channel} specific data need set`)
      // The first item's title and link count for every channel.
      const name = (showsName && first.showName) || ''
      const title = name + (first.title ?? item.title ?? '')
      const link = first.webpageUrl || item.webpageUrl
      const webpageUrl = link && withHideHeader(link, !showsName)
      await send(channel, { ...item, title, webpageUrl }, item.webpageUrl || link)
    },
  }
}

/** Opens the sheet, in place of any other, with those of the items whose channel this phone can offer. */
async function showShareOverlay(items: readonly ShareItem[], options: ChannelOptions = {}) {
  // Preparing the share may have found that the session has ended.
  if (mustSignInAgain()) {
    askToSignIn()
    return null
  }
  const available = await channelsFor(options)
  // The sheet itself shows a link, as a QR code.
  const shareHandler = handlerOf(await Promise.all(items.map(withoutSession)))
  const channels = shareHandler.items.map(({ channel }) => channel).filter((channel) => available.includes(channel))
  ShareOverlay.clear()
  return ShareOverlay.show({ channels, shareHandler })
}

/** The usual steps in one: opens the sheet with the content on every channel that there is. */
async function share(content: ShareContent | ((channel: ShareChannel) => ShareContent), options?: ShareOptions) {
  const channels = await getAvailableChannels(options)
  const itemOf = (channel: ShareChannel) => ({
    ...(typeof content === 'function' ? content(channel) : content),
    channel,
  })
  return channels && showShareOverlay(channels.map(itemOf), options)
}

const fixedTo = (channel: ShareChannel) => (content: ShareContent) => shareTo(channel, content)

export const ShareService = {
  getAvailableChannels,
  showShareOverlay,
  share,
  /** Removes the sheet at once, without its slide. */
  hide: (handle?: LayerHandle | null) => ShareOverlay.hide(handle),

  shareTo,
  shareToWX: fixedTo(SHARE_CHANNEL_WX),
  shareToTimeline: fixedTo(SHARE_CHANNEL_TIMELINE),
  shareToInvitationCard: fixedTo(SHARE_INVITATION_CARD),
  shareToPoster: fixedTo(SHARE_POSTER),
  shareToWxMiniProgram: fixedTo(SHARE_WX_MINIPROGRAM),
  shareToCopy: fixedTo(SHARE_CHANNEL_COPY),
  shareToFaceToFace: fixedTo(SHARE_FACE_TO_FACE),
}
