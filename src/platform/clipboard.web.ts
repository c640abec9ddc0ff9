/*
 * Reads and writes the clipboard through the phone, without a wait for the focus as on Android.
 */
import type * as Phone from './clipboard'
import { askPhone } from './phone.web'
import { quietly } from './quietly'

export const readClipboardOrFail: typeof Phone.readClipboardOrFail = () => askPhone('Clipboard.getString')

/**
 * A refused request gives an empty text here, while `readClipboardOrFail` passes the failure on.
 */
export const readClipboard: typeof Phone.readClipboard = () => readClipboardOrFail().catch(() => '')

export const writeClipboard: typeof Phone.writeClipboard = (text) =>
  quietly(() => askPhone('Clipboard.setString', text))
