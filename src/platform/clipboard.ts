import { getStringAsync, setStringAsync } from 'expo-clipboard'
import { quietly } from './quietly'

/** The copied text; empty when there is none or the person does not allow the look. */
export const readClipboard = () => getStringAsync().catch(() => '')

export const writeClipboard = (text: string) => quietly(() => setStringAsync(text))
