import { File } from 'expo-file-system'
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'

export type ImageFormat = 'JPEG' | 'PNG'

/** A part of a picture, in its pixels. */
export interface ImageArea {
  originX: number
  originY: number
  width: number
  height: number
}

/** A copy of the picture, or of an area of it, in another size. `size` is in bytes. */
export async function scaleImage(
  source: string,
  to: { width: number; height: number },
  format: ImageFormat,
  { area, quality = 1 }: { area?: ImageArea; quality?: number } = {},
) {
  const whole = ImageManipulator.manipulate(source)
  const image = await (area ? whole.crop(area) : whole).resize(to).renderAsync()
  const { uri } = await image.saveAsync({ format: SaveFormat[format], compress: quality })
  return { uri, size: new File(uri).size }
}
