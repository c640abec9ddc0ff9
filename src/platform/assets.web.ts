/*
 * Turns a bundled image into a data URI by fetching its address and encoding the bytes.
 */
import { Asset } from 'expo-asset'
import type * as Phone from './assets'

export const readAsset: typeof Phone.readAsset = async (source) => {
  const { uri, type } = Asset.fromModule(source)
  const bytes = new Uint8Array(await (await fetch(uri)).arrayBuffer())
  // `btoa` takes only characters up to code 255, so each byte becomes one character first.
  return `data:image/${type};base64,${btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''))}`
}
