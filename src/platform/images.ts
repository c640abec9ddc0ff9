import { File } from 'expo-file-system'
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'

export type ImageFormat = 'JPEG' | 'PNG'

/** A copy of the picture in another size, at full quality. `size` is in bytes. */
export async function scaleImage(source: string, to: { width: number; height: number }, format: ImageFormat) {
  const image = await ImageManipulator.manipulate(source).resize(to).renderAsync()
  const { uri } = await image.saveAsync({ format: SaveFormat[format], compress: 1 })
  return { uri, size: new File(uri).size }
}
