import { whileLoading } from '@/api/feedback'
import { openPickerLoading, tellUnreadable } from '@/components/pictures/pickPictures'
import { CanvasFactory } from '@/features/posters/CanvasFactory'
import { decodeGreyPicture, recognizeBarcode } from '@/platform/barcode'
import type { PickedPicture } from '@/platform/imagePicker'
import { originOf } from '@/platform/webPage'
import { settings } from '@/settings'

/** Enough for the code in a screenshot, and quick to hand over from the canvas. */
const SCAN_SIDE = 1200

/** Whether a code's text is the link by which WeChat adds a person. */
export const isWeChatContact = (text: string) =>
  [`https://${settings.weChatContactHost}`, `http://${settings.weChatContactHost}`].includes(originOf(text))

/** For a build without the native recognizer: the canvas turns the file into pixels, and we decode those. */
function scanOnCanvas(picked: PickedPicture) {
  const scale = Math.min(1, SCAN_SIDE / Math.max(picked.width, picked.height))
  const size = { width: Math.round(picked.width * scale), height: Math.round(picked.height * scale) }

  return CanvasFactory.withCanvas(async (canvas) => {
    const picture = await canvas.load(`data:${picked.mimeType ?? 'image/jpeg'};base64,${picked.base64}`)
    return decodeGreyPicture({ ...size, data: await canvas.scan({ ...size, picture }) })
  }).catch(() => '')
}

/** The text of the code in a picture from the album: empty when there is no code, nothing when the user cancels. */
export async function pickQrCode() {
  const pictures = await openPickerLoading('album', { quality: 0.3, base64: true }).catch(tellUnreadable)
  const picked = pictures?.[0]
  if (!picked) return undefined
  return whileLoading(true, async () => (await recognizeBarcode(picked.base64 ?? '')) || scanOnCanvas(picked))
}
