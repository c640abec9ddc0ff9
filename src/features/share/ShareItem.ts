import type { ReactNode } from 'react'
import type { Id } from '@/api/answers/common'
import type { WeChatMessage } from '@/platform/WeChatAPI'
import type { ShareChannel } from './channels'

/** A poster of the caller's own, for the screen `PosterShare`. */
export interface OwnPoster {
  /** What the screen shows. */
  componentView?: ReactNode
  /** What is captured, at the screen's full width. A function gets a callback for when its pictures have loaded. */
  offScreenShotView?: ReactNode | ((onLoaded: () => void) => ReactNode)
  /** A card that lies over the poster, in place of the adviser's card beneath it. */
  cardView?: (isCaptured: boolean) => ReactNode
  /** All of `componentView` is shown, not only its beginning. */
  autoHeight?: boolean
  nameCardDisabled?: boolean
  reportDisable?: boolean
}

/** A course, for the screen `InvitationCard` and the sheet's income banner. */
export interface Invitation {
  courseId?: Id
  eCourseType?: string
  inviteImageList?: readonly string[]
  /** A purchase earns the sharer `distributionBackAmtE2`, in hundredths of a yuan. */
  isDistribution?: boolean
  distributionBackAmtE2?: number
}

export interface ShareContent extends WeChatMessage, OwnPoster, Invitation {
  /** The sharer's name, which the sheet puts in front of the title. */
  showName?: string
  needLogin?: boolean
  /** Just before the content goes to WeChat: the moment to report the share. */
  onClick?(): unknown
  onSuccess?(): unknown
  /** The channel has failed, or the user has cancelled. */
  onCancel?(): unknown
}

/** What goes to one channel. */
export interface ShareItem extends ShareContent {
  channel: ShareChannel
}

/** A picture as WeChat takes it. It shows neither of the two texts. */
export const imageContent = (imageUrl: string | undefined): ShareContent => ({
  type: 'image',
  imageUrl,
  title: '图片标题',
  description: '图片描述',
})
