import type * as Phone from './clipboard'
import { askPhone } from './phone.web'
import { quietly } from './quietly'

export const readClipboard: typeof Phone.readClipboard = () => askPhone<string>('Clipboard.getString').catch(() => '')

export const writeClipboard: typeof Phone.writeClipboard = (text) =>
  quietly(() => askPhone('Clipboard.setString', text))
