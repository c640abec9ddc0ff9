// A browser has no keyboard events. The stand-in phone has: `phone.emit('keyboard', 300)`, and 0 to hide it.
import { Keyboard, type ViewProps } from 'react-native'
import type * as Phone from './keyboard'
import { onPhoneEvent, tellPhone } from './phone.web'

export const onKeyboard: typeof Phone.onKeyboard = (event, listener) =>
  onPhoneEvent('keyboard', (height: number) => {
    if (event !== (height > 0 ? 'hide' : 'show')) listener(height)
  })

export const dismissKeyboard: typeof Phone.dismissKeyboard = () => {
  tellPhone('Keyboard.dismiss')
  Keyboard.dismiss()
}

export const keepsFocus: ViewProps & { onMouseDown(event: Event): void } = {
  onMouseDown: (event) => event.preventDefault(),
}
