import { decodeQR, type Image } from 'qr/decode.js'
import { nativeModule } from './native'

const LocalBarcodeRecognizer = nativeModule<{
  decode(base64: string, options: { codeTypes: readonly string[] }): Promise<string | null | undefined>
}>('LocalBarcodeRecognizer')

/** The text of a picture's code, as the phone reads it. Empty when it finds none, or this build has no recognizer. */
export async function recognizeBarcode(base64: string) {
  try {
    const data = base64.replace(/^data:image\/jpeg;base64,/, '')
    return (await LocalBarcodeRecognizer.decode?.(data, { codeTypes: ['ean13', 'qr'] })) ?? ''
  } catch {
    return ''
  }
}

/** The text of the QR code in a picture of one byte a pixel. Empty when there is none. */
export function decodeGreyPicture(picture: Image) {
  try {
    // Of this format only the first plane is read, which is the brightness.
    return decodeQR(picture, { format: 'I444', effort: Infinity, timeLimit: 1000 })
  } catch {
    return ''
  }
}
