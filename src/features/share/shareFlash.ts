/*
 * Shares one news flash through the share overlay. The channels are settled first, because they
 * decide whether a poster is drawn at all; each channel then becomes one item of the overlay, an
 * image for the two WeChat channels and a text with a link for the others. A failed drawing
 * rejects before the overlay opens.
 */
import { explainFailure } from '@/api/endedSession'
import { truncateText } from '@/components/format/textCutting'
import { localTimeFormat, type Time } from '@/components/format/timeFormats'
import { generateShareImg } from '@/features/posters/generateShareImg'
import { NavigationService } from '@/navigation/NavigationService'
import { settings } from '@/settings'
import { getUid } from '@/store/session'
import { SHARE_CHANNEL_TIMELINE, SHARE_CHANNEL_WX, type ShareChannel } from './channels'
import type { LcsShareInfo } from './lcsShareInfo'
import { reportNewsShare, type NewsShareKind } from './shareConfig'
import { imageContent, type ShareItem } from './ShareItem'
import { ShareService } from './ShareService'

export interface Flash {
  data: { newsId: number; content: string; time: Time }
  /** With it the poster carries the sharer's avatar, and leads to their business card. */
  getLcsShareInfo?(): Promise<LcsShareInfo | null>
  needLogin?: boolean
}

/** A flash goes to WeChat as a poster, and without WeChat as a link to copy. It rejects when there is no poster. */
export async function shareFlash(flash: Flash, reportAs: NewsShareKind) {
  const { newsId, content } = flash.data
  // Taken before the first wait, because the user may leave while the channels or the poster load,
  // and the overlay would then cover another screen.
  const isStillHere = NavigationService.rememberScreen()
  const channels = await ShareService.getAvailableChannels({ needLogin: flash.needLogin })
  if (!channels) return
  const imageUrl = channels.includes(SHARE_CHANNEL_WX) ? await drawFlashPoster(flash) : undefined
  if (!isStillHere()) return

  // Only the WeChat items report the share, and only when they are pressed.
  const itemOf = (channel: ShareChannel): ShareItem =>
    channel === SHARE_CHANNEL_WX || channel === SHARE_CHANNEL_TIMELINE
      ? { channel, ...imageContent(imageUrl), onClick: () => reportNewsShare(newsId, reportAs) }
      : {
          channel,
          type: 'news',
          title: 'Varnolo，让投资变简单',
          description: `【${truncateText(content, 35)}】分享自Varnolo`,
          webpageUrl: `${settings.mobileSiteUrl} 。`,
        }
  await ShareService.showShareOverlay(channels.map(itemOf))
}

async function drawFlashPoster({ data, getLcsShareInfo }: Flash) {
  const texts = { tag: '快讯', title: data.content, time: localTimeFormat(data.time) }
  // Without a sharer the QR code carries the news id; with one it carries the user's id and the
  // `url` of the share info.
  if (!getLcsShareInfo)
    return generateShareImg({ template: 'NORMAL', ...texts, qrCodeParams: { s: 'news', s2: data.newsId } })

  const info = await getLcsShareInfo()
  // A null answer rejects the whole share, so no poster goes out without its sharer.
  if (!info) throw new Error('no card share info')
  const { url, ...sharer } = info
  return generateShareImg({ template: 'NEWSCRAD', ...texts, ...sharer, qrCodeParams: { s: 'news', s2: getUid(), url } })
}

export const apologise = () => explainFailure('Lumo开小差了，稍后回来')
