import { getStringAsync, setStringAsync } from 'expo-clipboard'
import { quietly } from './quietly'

export const readClipboardOrFail = () => getStringAsync()

/** The copied text; empty when there is none or the user denies access. */
export const readClipboard = () => readClipboardOrFail().catch(() => '')

export const writeClipboard = (text: string) => quietly(() => setStringAsync(text))
