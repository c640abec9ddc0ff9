// A browser tells nothing of its keyboard. The stand-in phone does: `phone.emit('keyboard', 300)`, and 0 to hide it.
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
