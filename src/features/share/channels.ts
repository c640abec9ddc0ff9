/*
 * Names the share channels and gives each its icon and label for the sheet. ShareService picks the
 * way to send by the same constants.
 */
import type { IconName } from '@/components/icons/registry'

export type ShareChannel = 'wechat' | 'timeline' | 'invitationCard' | 'poster' | 'copy' | 'wxMiniProgram' | 'faceToFace'

export const SHARE_CHANNEL_WX = 'wechat'
export const SHARE_CHANNEL_TIMELINE = 'timeline'
export const SHARE_INVITATION_CARD = 'invitationCard'
export const SHARE_POSTER = 'poster'
export const SHARE_CHANNEL_COPY = 'copy'
export const SHARE_WX_MINIPROGRAM = 'wxMiniProgram'
export const SHARE_FACE_TO_FACE = 'faceToFace'

/**
 * A new member of ShareChannel does not compile until it has an entry here. It also needs a case
 * in ShareService's deliver, which throws for a channel it does not know.
 */
export const SHARE_CHANNEL_CONFIG: Readonly<Record<ShareChannel, { icon: IconName; text: string }>> = {
  [SHARE_CHANNEL_WX]: { icon: 'share_wx', text: '微信好友' },
  [SHARE_CHANNEL_TIMELINE]: { icon: 'share_timeline', text: '朋友圈' },
  [SHARE_INVITATION_CARD]: { icon: 'share_invitationCard', text: '邀请卡' },
  [SHARE_POSTER]: { icon: 'share_poster', text: '海报' },
  [SHARE_CHANNEL_COPY]: { icon: 'share_copy', text: '复制链接' },
  // Replaces the friends' channel: the two never show together.
  [SHARE_WX_MINIPROGRAM]: { icon: 'share_wx', text: '微信好友' },
  [SHARE_FACE_TO_FACE]: { icon: 'share_faceToFace', text: '当面扫码' },
}
