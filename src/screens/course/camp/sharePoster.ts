import { drawPoster } from '@/features/posters/drawPoster'
import type { PosterRequest } from '@/features/posters/ShareCanvasConfig'
import { SHARE_CHANNEL_WX } from '@/features/share/channels'
import { imageContent } from '@/features/share/ShareItem'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import { Dialog } from '@/overlays/Dialog'
import { Toast } from '@/overlays/Toast'

/** For an Android that is too old to draw posters. */
export function askForScreenshot(preface = '') {
  Dialog.show({ title: `${preface}因系统版本过低请截屏分享`, cancelable: false, buttons: [{ text: '知道了' }] })
}

/** Draws the poster and offers it to WeChat. `onClick` runs when the user picks a channel. */
export async function sharePoster(request: PosterRequest, onClick?: () => unknown) {
  const isStillHere = NavigationService.rememberScreen()
  const channels = (await ShareService.getAvailableChannels()) ?? []
  if (!channels.includes(SHARE_CHANNEL_WX)) return void Toast.show({ message: '请先安装微信APP' })

  const imageUrl = await drawPoster(request)
  if (!imageUrl || !isStillHere()) return

  const content = { ...imageContent(imageUrl), onClick }
  await ShareService.showShareOverlay(channels.map((channel) => ({ ...content, channel })))
}
