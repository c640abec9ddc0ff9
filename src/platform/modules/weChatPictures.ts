import { randomUUID } from 'expo-crypto'
import { File, Paths } from 'expo-file-system'
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import appIcon from '@/assets/app/icon.png'
import { readAsset } from '@/platform/assets'
import { os } from '@/platform/device'
import { pictureLink } from '@/platform/pictureLink'
import { within } from '@/platform/timing'

const THUMBNAIL_TIMEOUT_MS = 8000

async function loadImage(source: string) {
  let uri = source
  if (/^https?:/i.test(source)) {
    uri = (await File.downloadFileAsync(pictureLink(source), new File(Paths.cache, randomUUID()))).uri
  }
  // iOS names a temporary file by its bare path.
  if (source.startsWith('/')) uri = `file://${source}`
  return ImageManipulator.manipulate(uri).renderAsync()
}

/** A picture to send, from a link, a local file or a data URI. On Android, WeChat may read only a content address. */
export async function pictureForWeChat(source: string) {
  const image = await loadImage(source)
  const { uri } = await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.92 })
  return os === 'android' ? new File(uri).contentUri : uri
}

async function saveThumbnail(source: string, size: number) {
  const image = await loadImage(source)
  const longSide = image.width >= image.height ? { width: size } : { height: size }
  const thumbnail = await ImageManipulator.manipulate(image).resize(longSide).renderAsync()
  return (await thumbnail.saveAsync({ format: SaveFormat.JPEG, compress: 0.8 })).uri
}

/** WeChat refuses a card whose thumbnail is large. There is none for a picture that is slow or broken. */
export async function thumbnailForWeChat(source: string | undefined, size = 150) {
  if (!source) return undefined
  return within(THUMBNAIL_TIMEOUT_MS, saveThumbnail(source, size)).catch(() => undefined)
}

/** A thumbnail for a card that must have one. */
export const appIconForWeChat = async () => thumbnailForWeChat(await readAsset(appIcon))
