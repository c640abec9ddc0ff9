// A page's share item is {platform, title, desc, link, imgUrl}, with the names of its handlers for the outcome.
import {
  SHARE_CHANNEL_COPY,
  SHARE_CHANNEL_TIMELINE,
  SHARE_CHANNEL_WX,
  type ShareChannel,
} from '@/features/share/channels'
import { cardOf } from '@/features/share/pageCard'
import type { ShareItem } from '@/features/share/ShareItem'
import { ShareService } from '@/features/share/ShareService'
import { isRecord } from '@/store/merge'
import type { CallData, CallPage } from './BridgeHandler'

const channels = new Map<unknown, ShareChannel>([
  ['wechat', SHARE_CHANNEL_WX],
  ['friends', SHARE_CHANNEL_TIMELINE],
  ['copy', SHARE_CHANNEL_COPY],
])

/** What this phone can share to, by the names that pages use. */
export async function getSharePlatforms() {
  const available = await ShareService.getAvailableChannels()
  return [...channels].filter(([, channel]) => available?.includes(channel)).map(([platform]) => platform)
}

function itemOf(item: CallData, callPage: CallPage): ShareItem | undefined {
  const channel = channels.get(item.platform)
  if (!channel) return
  return {
    ...cardOf(item),
    channel,
    onSuccess: () => callPage(item.onSuccess),
    onCancel: () => callPage(item.onCancel),
  }
}

export function showShare(list: unknown, callPage: CallPage) {
  const items = Array.isArray(list) ? list.filter(isRecord).flatMap((item) => itemOf(item, callPage) ?? []) : []
  if (items.length > 0) ShareService.showShareOverlay(items)
}

export function shareTo(pageItem: CallData, callPage: CallPage) {
  const item = itemOf(pageItem, callPage)
  if (item) ShareService.shareTo(item.channel, item)
}
