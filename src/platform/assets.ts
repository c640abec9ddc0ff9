import { Asset } from 'expo-asset'
import { File } from 'expo-file-system'

/** A picture that comes with the app as a data URI, for a page, which cannot reach the app's files. */
export async function readAsset(source: number) {
  // Android calls a packed picture downloaded though it has no file. An asset made anew is copied out of the package.
  const { name, type, hash, uri } = Asset.fromModule(source)
  const { localUri } = await new Asset({ name, type, hash, uri }).downloadAsync()
  return `data:image/${type};base64,${await new File(localUri ?? uri).base64()}`
}
