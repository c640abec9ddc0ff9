import { File, Paths } from 'expo-file-system'
import { Asset } from 'expo-media-library'

/** Moves a temporary picture into the caches folder under that name, and copies it from there to the photo album. */
export async function saveToAlbum(location: string, name: string) {
  // iOS names a temporary file by its bare path.
  const picture = new File(location.startsWith('/') ? `file://${location}` : location)
  const kept = new File(Paths.cache, name)
  await picture.move(kept)
  await Asset.create(kept.uri)
}
