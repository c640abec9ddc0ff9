import { whileLoading } from '@/api/feedback'
import { showActionSheet } from '@/components/popups/ActionSheet'
import { PermissionCheck } from '@/overlays/PermissionCheck'
import { Toast } from '@/overlays/Toast'
import { openPicker, type PickedPicture, type PickerOptions, type PictureSource } from '@/platform/imagePicker'
import { scaleImage, type ImageArea } from '@/platform/images'
import { showCropper, type Crop } from './ImageCropper'
import type { Size } from './pinch'

/** A picture that was cropped or shrunk is a new JPEG file, without `base64`. */
export interface PickOptions extends PickerOptions {
  crop?: Crop
  /** A picture with a longer side than this is shrunk to it. */
  maxSide?: number
  /** In place of the usual dialog about a permission that is refused. */
  onRefused?(): void
}

interface Sheet {
  cameraFirst?: boolean
  tintColor?: string
}

/**
 * Opens the album or the camera above a loading overlay. The phone closes them before it has prepared the pictures,
 * which takes seconds for several or from iCloud.
 */
export const openPickerLoading = (source: PictureSource, options: PickerOptions) =>
  whileLoading(true, () => openPicker(source, options))

export function tellUnreadable(): undefined {
  Toast.show({ message: '图片加载失败，请重新选择' })
}

async function transform({ uri }: PickedPicture, to: Size, options: { area?: ImageArea; quality?: number }) {
  const copy = await whileLoading(true, () => scaleImage(uri, to, 'JPEG', options))
  return { ...to, uri: copy.uri, fileSize: copy.size, mimeType: 'image/jpeg' }
}

/** The picture after cropping or resizing; undefined when the user cancels the cropper. */
async function shape(picture: PickedPicture, { crop, maxSide = Infinity, quality }: PickOptions) {
  if (crop) {
    const area = await showCropper(picture, crop)
    return area && transform(picture, { width: crop.width, height: crop.height }, { area, quality })
  }
  const scale = maxSide / Math.max(picture.width, picture.height)
  if (scale >= 1) return picture
  const to = { width: Math.round(picture.width * scale), height: Math.round(picture.height * scale) }
  return transform(picture, to, { quality })
}

/** Checks the permission, then opens the album or the camera. A refusal, a cancel and a failure all give no picture. */
export async function pickPictures(source: PictureSource, options: PickOptions = {}) {
  const { limit, quality, base64, crop, onRefused } = options
  const check = source === 'camera' ? PermissionCheck.checkCamera : PermissionCheck.checkPhoto
  if (!(await check(onRefused))) return []

  try {
    const pictures: PickedPicture[] = []
    // What is going to be cropped is compressed only then.
    for (const picked of await openPickerLoading(source, { limit, base64, quality: crop ? 1 : quality })) {
      // A file that is no picture has no size.
      const picture = picked.width > 0 ? await shape(picked, options) : tellUnreadable()
      if (picture) pictures.push(picture)
    }
    return pictures
  } catch {
    tellUnreadable()
    return []
  }
}

/** The action sheet "选择图片": album or camera? */
export async function askPictureSource({ cameraFirst, tintColor }: Sheet = {}): Promise<PictureSource | undefined> {
  const options = cameraFirst ? ['拍照', '相册'] : ['相册', '拍照']
  const choice = await showActionSheet({ title: '选择图片', options, tintColor })
  if (choice) return choice === '拍照' ? 'camera' : 'album'
}

/** Asks for the source, album or camera, and picks from it. */
export async function choosePictures(options: PickOptions & Sheet = {}) {
  const source = await askPictureSource(options)
  return source ? pickPictures(source, options) : []
}
