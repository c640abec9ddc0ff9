// The stand-in phone's album and camera.
import { launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker'
import type { openPicker } from './imagePicker'
import { withExtension } from './images.web'

/**
 * Cancelling leaves `assets` null, which becomes an empty list. A limit of 3 allows several
 * pictures, but the number itself is not passed on.
 */
export const chooseFiles: typeof openPicker = async (source, { limit = 1, base64 }) => {
  const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync
  const { assets } = await launch({ base64, allowsMultipleSelection: source === 'album' && limit > 1 })
  return (assets ?? []).map((asset) => ({ ...asset, uri: withExtension(asset.uri, asset.mimeType) }))
}
