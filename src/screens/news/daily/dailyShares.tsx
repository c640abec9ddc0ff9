/*
 * Turns a paper, review or lesson into the items of the share sheet. Both share functions ask for
 * the channels first, then for the ids that the link carries, and open the sheet last. Each of
 * these steps can end the sharing without a message from here. Since the user may move on during
 * the requests, the screen is remembered at the start and compared before anything opens.
 */
import type { Id } from '@/api/answers/common'
import { callApiBase, mainApi } from '@/api/client'
import { SHARE_CHANNEL_TIMELINE, SHARE_CHANNEL_WX, type ShareChannel } from '@/features/share/channels'
import { EContentType, getShareConfig, getShareParams } from '@/features/share/shareConfig'
import type { ShareItem } from '@/features/share/ShareItem'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import { confirm } from '@/overlays/confirm'
import { timeout } from '@/platform/timing'
import { getStore } from '@/store/store'
import { BedtimeShareCard } from './BedtimeShareCard'
import { dailyKinds, editions, hostedPicture, joinTitle, type DataSource } from './dailyKinds'
import { shareLinkOf } from './pageLinks'
import type { LessonData } from './pageRecords'
import type { Opinion } from './useOpinion'

/**
 * What a page must have reported before its paper or review can be shared.
 */
interface Edition {
  dataSource: DataSource
  contentId: Id
  /**
   * Undefined when the page gave none; the edition's fallback can then take its place.
   */
  pageTitle: string | undefined
  opinion: Opinion
  /** Runs when a WeChat channel is picked. */
  onClick?(): unknown
}

/** Title and thumbnail, as the adviser has set them for that edition. */
async function cardOf({ dataSource, pageTitle }: Edition) {
  const { configType, fallbackTitle, icon } = editions[dataSource]
  const config = await getShareConfig(configType)
  // Without settings there is neither prefix nor avatar choice, and the page's title is used as it
  // is.
  if (!config) return { title: pageTitle, imageUrl: hostedPicture(icon) }

  // The avatar is used only if it was chosen and exists; otherwise the edition's icon is shown.
  const avatar = getStore()?.getState().user.avatar
  return {
    title: pageTitle ? joinTitle(config.startTitle, pageTitle) : fallbackTitle,
    imageUrl: config.iconType === 'USER_AVATAR' && avatar ? avatar : hostedPicture(icon),
  }
}

/** Shares a morning paper or a market review. */
export async function shareEdition(edition: Edition) {
  // Must come before the first `await`, or it would remember a screen that the user has moved to
  // since.
  const isStillHere = NavigationService.rememberScreen()
  const { dataSource, contentId, opinion, onClick } = edition
  // Both paper editions, `china` and `oversea`, share one page and content type.
  const kind = dataSource === 'marketReview' ? 'marketReview' : 'morningPaper'
  const channels = await ShareService.getAvailableChannels({ needLogin: true })
  if (!channels) return

  const card = await cardOf(edition)
  // An empty opinion may mean cleared or never written. With `isSetOpinion` true it is sent as
  // cleared, with false as merely empty.
  const ids = await getShareParams({
    contentId,
    contentType: dailyKinds[kind].contentType,
    content: opinion.userOpinion,
    setEmptyOpinion: opinion.userOpinion === '' && opinion.isSetOpinion,
  })
  if (!ids || !isStillHere()) return

  const { description } = editions[dataSource]
  const webpageUrl = shareLinkOf(kind, contentId, ids)
  await ShareService.showShareOverlay(
    channels.map((channel) => ({ channel, type: 'news', ...card, description, webpageUrl, onClick })),
  )
}

/** The first morning paper that an adviser shares in a day earns a red packet. */
export async function checkPunchIn(source: string) {
  // The prompt comes at least a second after the request, so the screen is compared after the
  // wait. `confirm` does not open if the user has left.
  const isStillHere = NavigationService.rememberScreen()
  const { ok, data } = await callApiBase(mainApi.act.lcs_punch_in)
  if (!ok || data.code !== 0) return
  await timeout(1000)
  if (isStillHere() && (await confirm({ message: '今日已打卡，是否去领红包？' })))
    NavigationService.navigate('LcsActivityScreen', { source })
}

export async function shareLesson(contentId: Id, title: string | undefined, pageData: LessonData) {
  const isStillHere = NavigationService.rememberScreen()
  const channels = await ShareService.getAvailableChannels({ showPoster: true, needLogin: true })
  if (!channels) return
  const ids = await getShareParams({ contentId, contentType: EContentType.bedtimeClass })
  if (!ids || !isStillHere()) return

  const card = {
    type: 'news',
    title: joinTitle('今日\u2F29课堂', title),
    description: '邀请您\u2F00起来学习\uF90A融知识',
    webpageUrl: shareLinkOf('bedtimeClass', contentId, ids),
    imageUrl: hostedPicture('/2021_varnoShareIcon/classIcon.png'),
  } as const
  const poster = {
    componentView: <BedtimeShareCard pageData={pageData} />,
    // A second copy of the card for the capture, which reports through `onLoad` when it is ready.
    offScreenShotView: (onLoad: () => void) => <BedtimeShareCard isViewShot pageData={pageData} onLoad={onLoad} />,
    reportDisable: true,
  }
  // The two WeChat channels get the plain link card; the others also get the poster.
  const itemOf = (channel: ShareChannel): ShareItem =>
    channel === SHARE_CHANNEL_WX || channel === SHARE_CHANNEL_TIMELINE
      ? { channel, ...card }
      : { channel, ...card, ...poster }
  await ShareService.showShareOverlay(channels.map(itemOf), { showPoster: true })
}
