/*
 * Builds the link and texts for sharing a card and opens the share sheet with one item per
 * available channel. The channels are asked for first, then linkTo registers the share and writes
 * the address; leaving the screen during either wait cancels the rest.
 */
import { Click, EEventId, stats } from '@/api/analytics'
import type { AdviserProfile } from '@/api/answers/adviser'
import { getH5Url } from '@/components/format/addresses'
import { EContentType, getShareParams } from '@/features/share/shareConfig'
import type { ShareContent } from '@/features/share/ShareItem'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import { settings } from '@/settings'
import type { UserState } from '@/slices/user'

interface Card {
  uid: string
  profile?: AdviserProfile
  /** Who shares it. */
  user: UserState
  isAr: boolean
}

/** Registers the share, so that visits can be traced to it. Without the server's answer the link still works. */
async function linkTo({ uid, profile, user, isAr }: Card) {
  const { inviter, sign } = user.invite ?? {}
  const shareId = (await getShareParams({ contentId: uid, contentType: EContentType.card }))?.shareId
  // The card owner's type comes first and the sharing user's is the fallback, in lower case:
  // MASTER becomes master.
  const userType = (profile?.masterType ?? user.userType)?.toLowerCase()
  const tracking = { shareId, userType, lcsShareId: shareId, eid: inviter, eidSign: sign, isAr: Number(isAr) }
  const query = { s: 'masterIndex', s2: uid, inviter, sign }
  // With a shareId the tracking fields are added and the adviser is named by s2 alone; without one
  // those fields are left out and uid is added beside s2.
  return getH5Url('/pages/lcs/masterCard', shareId ? { ...query, ...tracking } : { ...query, uid })
}

/** Opens the share sheet with a link to the card's web page. */
export async function shareCard(card: Card) {
  // The screen must be remembered before the first await, or a user who has already moved on would
  // be compared with the wrong screen.
  const isStillHere = NavigationService.rememberScreen()
  const channels = await ShareService.getAvailableChannels({ needLogin: true })
  if (!channels) return

  const content: ShareContent = {
    type: 'news',
    title: `我是${card.profile?.name || card.user.nickname || ''}，期待为您服务`,
    description: '为您提供专业服务，与您共享财富之美',
    webpageUrl: await linkTo(card),
    imageUrl: card.profile?.avatar || settings.defaultAvatarUrl,
  }
  // Checked after the last wait and before the count, so an abandoned share is neither counted nor
  // shown.
  if (!isStillHere()) return
  stats(EEventId.Businesscard, { [Click]: '理财师分享次数' })
  await ShareService.showShareOverlay(channels.map((channel) => ({ ...content, channel })))
}
