/*
 * Shares an adviser's card through the channels that the phone offers. With WeChat among them the
 * content is a generated poster image, otherwise a text built from the card, and the same content
 * goes to each channel. A failure inside the `try` ends in a toast.
 */
import type { AdviserCard } from '@/api/answers/adviser'
import { whileLoading } from '@/api/feedback'
import { generateShareImg } from '@/features/posters/generateShareImg'
import { SHARE_CHANNEL_WX } from '@/features/share/channels'
import type { ShareContent } from '@/features/share/ShareItem'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import { settings } from '@/settings'

async function posterOf(
  uid: string,
  { name, briefIntro, bestField, intro, avatar }: AdviserCard,
): Promise<ShareContent> {
  const texts = { tag: '金牌理财师', name, briefIntro, bestField, intro: intro ?? '' }
  const qrCodeParams = { s: 'master', s2: uid }
  return { type: 'image', imageUrl: await generateShareImg({ ...texts, template: 'MASTER', avatar, qrCodeParams }) }
}

function linkOf({ name, briefIntro, bestField }: AdviserCard): ShareContent {
  // Absent facts leave no stray comma: name 甲 without `briefIntro` and with `bestField` 基金 gives
  // "甲，擅长领域：基金".
  const facts = [name, briefIntro, bestField && `擅长领域：${bestField}`].filter(Boolean).join('，')
  return {
    type: 'news',
    title: 'Varnolo，让投资变简单',
    description: `分享一个金牌理财师【${facts}】快来VarnoloAPP跟TA聊聊，下载`,
    webpageUrl: settings.mobileSiteUrl,
  }
}

/** Opens the share sheet: with a poster for WeChat, or with a text to copy on a phone without it. */
export async function shareResume(uid: string, card: AdviserCard) {
  // Taken before the first wait, so that the sheet does not open over another screen if the user
  // leaves while the poster is made.
  const isStillHere = NavigationService.rememberScreen()
  const channels = (await ShareService.getAvailableChannels()) ?? []
  try {
    const hasWeChat = channels.includes(SHARE_CHANNEL_WX)
    const content = hasWeChat ? await whileLoading(true, () => posterOf(uid, card)) : linkOf(card)
    if (!isStillHere()) return
    await ShareService.showShareOverlay(channels.map((channel) => ({ ...content, channel })))
  } catch {
    Toast.show({ message: '图片生成失败，请重试' })
  }
}
