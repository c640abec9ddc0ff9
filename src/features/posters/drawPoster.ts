import { whileLoading } from '@/api/feedback'
import { Toast } from '@/overlays/Toast'
import { generateShareImg } from './generateShareImg'
import { type PosterRequest } from './ShareCanvasConfig'

/** Draws a poster behind the loading overlay. After a failure it shows a toast and resolves to undefined. */
export async function drawPoster(request: PosterRequest) {
  const imageUrl = await whileLoading(true, () => generateShareImg(request)).catch(() => undefined)
  if (!imageUrl) Toast.show({ message: '图片生成失败，请稍后再试' })
  return imageUrl
}
