import { whileLoading } from '@/api/feedback'
import { PermissionCheck } from '@/overlays/PermissionCheck'
import { Toast } from '@/overlays/Toast'
import { saveToAlbum } from '@/platform/album'
import { captureView, type CaptureOptions, type CaptureTarget } from '@/platform/capture'
import { quietly } from '@/platform/quietly'
import { within } from '@/platform/timing'

/** Captures the view, and returns the picture's location; null after a failure. */
export const getShotUri = (view: CaptureTarget, options?: CaptureOptions, showLoading = true) =>
  whileLoading(showLoading, () => captureView(view, options).catch(() => null))

interface SaveOptions extends CaptureOptions {
  /** The toast after a success. */
  showTips?: boolean
  showError?: boolean
  successCallback?(): unknown
}

async function save(view: CaptureTarget, options: SaveOptions) {
  const { showTips = true, showError = true, successCallback, ...capture } = options
  // Before the overlay opens, which would stay if the phone never answers.
  if (!(await PermissionCheck.checkPhoto())) return
  return whileLoading(true, async () => {
    try {
      // iOS may refuse a picture whose name and format differ.
      await saveToAlbum(await captureView(view, capture), `kez${Date.now()}.${capture.format ?? 'png'}`)
      if (showTips) Toast.show({ message: '已保存到系统相册' })
      quietly(() => successCallback?.())
    } catch (error) {
      if (showError) Toast.show({ message: (error instanceof Error && error.message) || '保存失败，请稍后再试' })
    }
  })
}

/**
 * Captures the view into the photo album, and tells the user how that went. Never fails. Some versions of iOS never
 * answer if the user swipes the choice of pictures away; the button can then be pressed again after 10 seconds.
 */
export const onSaveToCameraRoll = (view: CaptureTarget, options: SaveOptions = {}) =>
  within(10_000, save(view, options))
