/*
 * Turns a topic into one share item per available channel and hands them to the share sheet. The
 * channels are asked for first, because they decide whether a poster has to be drawn. `itemFor`
 * then gives the two WeChat channels that poster and the others a news card whose title is cut to
 * 30.
 */
import { truncateText } from '@/components/format/textCutting'
import { drawPoster } from '@/features/posters/drawPoster'
import { SHARE_CHANNEL_TIMELINE, SHARE_CHANNEL_WX, type ShareChannel } from '@/features/share/channels'
import { imageContent, type ShareItem } from '@/features/share/ShareItem'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import { settings } from '@/settings'
import type { StoredTopic } from '@/slices/topic'

const drawTopicPoster = ({ topicId, title, desc, options, imageUrl }: StoredTopic) =>
  drawPoster({
    template: 'TOPIC',
    tag: '话题',
    title: `# ${title} #`,
    subTitle: desc,
    options,
    url: imageUrl,
    qrCodeParams: { s: 'topic', s2: topicId },
  })

/**
 * The poster is optional because it exists only when it was drawn. Double quotes are stripped from
 * it before it becomes image content.
 */
function itemFor(channel: ShareChannel, { title }: StoredTopic, poster?: string): ShareItem {
  if (channel === SHARE_CHANNEL_WX || channel === SHARE_CHANNEL_TIMELINE) {
    return { channel, ...imageContent(poster?.replaceAll('"', '')) }
  }
  return {
    channel,
    type: 'news',
    title: 'Varnolo，让投资变简单',
    description: `【热门话题：${truncateText(title, 30)}】来VarnoloAPP参与话题投票和讨论，下载`,
    webpageUrl: `${settings.mobileSiteUrl} 。`,
  }
}

/** Opens the share sheet: WeChat gets the topic's poster, any other channel a text with a link. */
export async function shareTopic(topic: StoredTopic) {
  // Taken before the first wait, so that it remembers the screen on which sharing began.
  const isStillHere = NavigationService.rememberScreen()
  const channels = (await ShareService.getAvailableChannels()) ?? []
  let poster: string | undefined
  if (channels.includes(SHARE_CHANNEL_WX)) {
    poster = await drawTopicPoster(topic)
    // Without a poster, no sheet opens, not even for the other channels. The same holds if the
    // user has moved to another screen while it was being drawn.
    if (!poster || !isStillHere()) return
  }
  await ShareService.showShareOverlay(channels.map((channel) => itemFor(channel, topic, poster)))
}
