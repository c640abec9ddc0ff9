import type * as Phone from './images'

export const scaleImage: typeof Phone.scaleImage = async (source, { width, height }, format) => {
  const image = Object.assign(new Image(), { src: source })
  await image.decode()
  const canvas = new OffscreenCanvas(width, height)
  canvas.getContext('2d')?.drawImage(image, 0, 0, width, height)
  const blob = await canvas.convertToBlob({ type: `image/${format.toLowerCase()}`, quality: 1 })
  return { uri: URL.createObjectURL(blob), size: blob.size }
}
