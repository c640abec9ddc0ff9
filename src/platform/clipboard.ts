import { getStringAsync, setStringAsync } from 'expo-clipboard'
import { whenFocused } from './lifecycle'
import { quietly } from './quietly'

/** Android hands the text only to the app that has the focus. */
export const readClipboardOrFail = () => whenFocused().then(() => getStringAsync())

/** The copied text; empty when there is none or the user denies access. */
export const readClipboard = () => readClipboardOrFail().catch(() => '')

export const writeClipboard = (text: string) => quietly(() => setStringAsync(text))
