import {
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker'
import { requestInTurn } from './permissionQueue'

export type PictureSource = 'album' | 'camera'

export interface PickerOptions {
  /** How many pictures the album lets the user choose. Not every album keeps to it. */
  limit?: number
  /** Of a JPEG, from 0 to 1. */
  quality?: number
  base64?: boolean
}

export interface PickedPicture {
  /** A file on the phone. It ends in the file's extension. */
  readonly uri: string
  readonly width: number
  readonly height: number
  /** In bytes. */
  readonly fileSize?: number
  readonly mimeType?: string
  readonly base64?: string | null
}

/** Opens the album or the camera, and returns the pictures in the order of choice: none when the user cancels. */
export async function openPicker(
  source: PictureSource,
  { limit = 1, quality = 1, base64 = false }: PickerOptions,
): Promise<readonly PickedPicture[]> {
  const { assets } = await (source === 'camera'
    ? // On Android, it requests the camera permission once more.
      requestInTurn(() => launchCameraAsync({ quality, base64 }))
    : launchImageLibraryAsync({
        quality,
        base64,
        allowsMultipleSelection: limit > 1,
        selectionLimit: limit,
        orderedSelection: true,
        // An iPhone keeps its photos as HEIC, which most readers' phones cannot show.
        preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
      }))
  return assets ?? []
}
