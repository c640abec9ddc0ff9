import { whileLoading } from '@/api/feedback'
import { PermissionCheck } from '@/overlays/PermissionCheck'
import { Toast } from '@/overlays/Toast'
import { saveToAlbum } from '@/platform/album'
import { captureView, type CaptureOptions, type CaptureTarget } from '@/platform/capture'
import { quietly } from '@/platform/quietly'

/** Captures the view, and returns the picture's location; null after a failure. */
export const getShotUri = (view: CaptureTarget, options?: CaptureOptions, showLoading = true) =>
  whileLoading(showLoading, () => captureView(view, options).catch(() => null))

interface SaveOptions extends CaptureOptions {
  /** The toast after a success. */
  showTips?: boolean
  showError?: boolean
  successCallback?(): unknown
}

/** Captures the view into the photo album, and tells the user how that went. Never fails. */
export function onSaveToCameraRoll(view: CaptureTarget, options: SaveOptions = {}) {
  const { showTips = true, showError = true, successCallback, ...capture } = options
  return whileLoading(true, async () => {
    try {
      if (!(await PermissionCheck.checkPhoto())) return
      // iOS may refuse a picture whose name and format differ.
      await saveToAlbum(await captureView(view, capture), `kez${Date.now()}.${capture.format ?? 'png'}`)
      if (showTips) Toast.show({ message: '已保存到系统相册' })
      quietly(() => successCallback?.())
    } catch (error) {
      if (showError) Toast.show({ message: (error instanceof Error && error.message) || '保存失败，请稍后再试' })
    }
  })
}
