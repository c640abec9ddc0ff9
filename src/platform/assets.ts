import { Asset } from 'expo-asset'
import { File } from 'expo-file-system'

/** A bundled image as a data URI, for web pages, which cannot read the app's files. */
export async function readAsset(source: number) {
  // Android reports a bundled image as downloaded though it has no file. A new asset is copied out of the package.
  const { name, type, hash, uri } = Asset.fromModule(source)
  const { localUri } = await new Asset({ name, type, hash, uri }).downloadAsync()
  return `data:image/${type};base64,${await new File(localUri ?? uri).base64()}`
}
