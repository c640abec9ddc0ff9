// What goes to WeChat when an adviser shares an activity: a mini-program card, or a poster with the program's code.
import type { ShareIds } from '@/api/answers/ifa'
import type { Activity } from '@/api/answers/receive'
import type { Profile } from '@/api/answers/user'
import { EMiniAccountOriginId } from '@/api/weChatJump'
import { encodeParams, getCampaignUrl, getMiniUrl } from '@/components/format/addresses'
import { deviceWidth } from '@/components/screenMetrics'
import {
  SHARE_CHANNEL_TIMELINE,
  SHARE_CHANNEL_WX,
  SHARE_WX_MINIPROGRAM,
  type ShareChannel,
} from '@/features/share/channels'
import type { ShareContent } from '@/features/share/ShareItem'
import { settings } from '@/settings'
import { ActivityPoster } from './ActivityPoster'

/** The mini program's page that every shared activity opens first. */
export const ENTRY_PAGE = 'pages/getAuth/index'

/** What tells the mini program the activity and its sharer: the path of a card, and the scene of a code. */
export function miniProgramLinks(activity: Activity, { invite, isLCS, isMaster }: Profile, ids: ShareIds) {
  const { activityId, title, miniAppTitle, miniAppImg, miniAppPath, posterImg } = activity
  const query = {
    mainPath: ENTRY_PAGE,
    actPath: miniAppPath,
    activityId,
    s: 'activity',
    s2: activityId,
    eid: invite?.inviter,
    eidSign: invite?.sign,
    inviter: invite?.inviter,
    sign: invite?.sign,
    userType: isMaster && !isLCS ? 'master' : 'lcs',
    shareId: ids.shareId,
    lcsShareId: ids.lcsShareId,
    opinionId: ids.opinionId,
  }
  return {
    path: getMiniUrl(`/${ENTRY_PAGE}`, { title, miniAppTitle, imageUrl: miniAppImg, posterImg, ...query }),
    scene: encodeParams({ miniAppTitle, ...query }),
  }
}

export interface PreparedShare {
  activity: Activity
  path: string
  aCode: string
  /** The captured poster; null when the capture failed. */
  posterFile: string | null
}

export function contentFor(channel: ShareChannel, { activity, path, aCode, posterFile }: PreparedShare): ShareContent {
  const { title, miniAppTitle, miniAppImg, posterImg } = activity
  const webpageUrl = getCampaignUrl(settings.activityFallbackPageId)

  switch (channel) {
    case SHARE_WX_MINIPROGRAM:
      return {
        type: 'miniProgram',
        title: miniAppTitle,
        userName: EMiniAccountOriginId.act,
        path,
        imageUrl: miniAppImg,
        thumbImageSize: 300,
        withShareTicket: true,
        webpageUrl,
      }
    case SHARE_CHANNEL_WX:
    case SHARE_CHANNEL_TIMELINE:
      return { type: 'image', title: miniAppTitle, imageUrl: posterFile ?? posterImg, webpageUrl }
    default:
      return {
        type: 'image',
        title,
        webpageUrl,
        componentView: <ActivityPoster posterImg={posterImg} aCode={aCode} />,
        offScreenShotView: (onReady) => (
          <ActivityPoster posterImg={posterImg} aCode={aCode} width={deviceWidth} onReady={onReady} />
        ),
        nameCardDisabled: true,
        autoHeight: true,
        reportDisable: true,
      }
  }
}
