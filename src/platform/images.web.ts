import type * as Phone from './images'

/** A native file's type is read from its extension. A blob URL can carry one only as its fragment. */
export const withExtension = (blobUrl: string, mimeType = '') =>
  `${blobUrl}#${mimeType.replace(/^image\/(\w+).*/, '.$1').replace('jpeg', 'jpg')}`

export const scaleImage: typeof Phone.scaleImage = async (source, to, format, { area, quality = 1 } = {}) => {
  const image = Object.assign(new Image(), { src: source })
  await image.decode()
  const { originX = 0, originY = 0, width = image.width, height = image.height } = area ?? {}
  const canvas = new OffscreenCanvas(to.width, to.height)
  canvas.getContext('2d')?.drawImage(image, originX, originY, width, height, 0, 0, to.width, to.height)
  const blob = await canvas.convertToBlob({ type: `image/${format.toLowerCase()}`, quality })
  return { uri: withExtension(URL.createObjectURL(blob), blob.type), size: blob.size }
}
