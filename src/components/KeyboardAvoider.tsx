import { useSyncExternalStore } from 'react'
import { View, type ViewProps } from 'react-native'
import { os } from '@/platform/device'
import { onKeyboard } from '@/platform/keyboard'
import { createListeners } from '@/platform/listeners'

let keyboardHeight = 0
const changes = createListeners()

function setKeyboardHeight(height: number) {
  keyboardHeight = height
  changes.emit()
}

// iOS emits "show" again whenever the keyboard changes its height.
onKeyboard('show', setKeyboardHeight)
onKeyboard('hide', () => setKeyboardHeight(0))

const subscribe = (listener: () => void) => changes.add(listener).remove

/** 0 while the keyboard is hidden. */
export const useKeyboardHeight = () => useSyncExternalStore(subscribe, () => keyboardHeight)

interface Props extends ViewProps {
  enabled?: boolean
  /** More room to leave above the keyboard, in device units. */
  offset?: number
}

/**
 * For a view that reaches down to the bottom of the screen: its content ends above the keyboard. On Android the
 * whole app does, so only the offset is left to add there.
 */
export function KeyboardAvoider({ enabled = true, offset = 0, style, ...props }: Props) {
  const height = useKeyboardHeight()
  const paddingBottom = Math.max(0, (os === 'ios' ? height : 0) + offset)
  return <View {...props} style={[style, enabled && height > 0 && { paddingBottom }]} />
}
