import { Keyboard, Platform, type ViewProps } from 'react-native'
import { getDisplayScale } from './displaySize'
import type { Subscription } from './listeners'

/** Android reports the keyboard only after it has moved. */
const EKeyboardEventName = {
  show: Platform.OS === 'ios' ? 'keyboardWillShow' : 'keyboardDidShow',
  hide: Platform.OS === 'ios' ? 'keyboardWillHide' : 'keyboardDidHide',
  willChangeFrame: 'keyboardWillChangeFrame',
  didChangeFrame: 'keyboardDidChangeFrame',
} as const

/** The listener gets the keyboard's final height. Android reports a negative one for a keyboard that floats. */
export const onKeyboard = (event: keyof typeof EKeyboardEventName, listener: (height: number) => void): Subscription =>
  Keyboard.addListener(EKeyboardEventName[event], ({ endCoordinates }) =>
    listener(Math.max(0, endCoordinates.height) / getDisplayScale()),
  )

/** Blurs the focused field. */
export const dismissKeyboard = () => Keyboard.dismiss()

/** For a view that can be pressed while a field keeps the focus. On a phone, every view outside a scroll view can. */
export const keepsFocus: ViewProps = {}
