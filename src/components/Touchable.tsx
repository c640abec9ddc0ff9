import { createContext, type ReactNode, type Ref } from 'react'
import {
  Pressable,
  type GestureResponderEvent,
  type Insets,
  type PressableProps,
  type StyleProp,
  type ViewInstance,
  type ViewStyle,
} from 'react-native'
import { HitArea } from '@/platform/HitArea'
import { usePress } from './buttons/usePress'

export interface TouchableProps extends PressableProps {
  /** Return a promise, and the button is busy and ignores presses until it settles. */
  onPress?(event: GestureResponderEvent): unknown
  /** Ignores presses for this long after an accepted one. */
  throttleMs?: number
  /** The opacity while pressed or busy; 1 for no feedback. */
  activeOpacity?: number
  /** How far the touch area extends beyond the box. The box must then not clip its content. */
  hitSlop?: Insets
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  ref?: Ref<ViewInstance>
}

/** Whether the enclosing `Touchable` is busy. */
export const BusyContext = createContext(false)

/**
 * Anything that can be pressed. For a spinner while it is busy, wrap its label in `ButtonContent`.
 * (`TouchableOpacity` would hide its `role` from a phone's screen reader.)
 */
export function Touchable({
  role = 'button',
  activeOpacity = 0.6,
  onPress,
  throttleMs,
  style,
  children,
  ...props
}: TouchableProps) {
  const { press, startTouch, cancelTouch, isBusy } = usePress(onPress, throttleMs)

  // `onPressIn` would come too late: in the browser, not before a short tap has ended.
  function watchTouch() {
    startTouch()
    return false
  }

  return (
    <Pressable
      role={role}
      aria-busy={isBusy || undefined}
      onStartShouldSetResponderCapture={watchTouch}
      onTouchCancel={cancelTouch}
      {...props}
      style={({ pressed }) => [style, (pressed || isBusy) && activeOpacity < 1 && { opacity: activeOpacity }]}
      onPress={onPress && ((event) => void press(event))}
    >
      {props.hitSlop && <HitArea hitSlop={props.hitSlop} />}
      <BusyContext value={isBusy}>{children}</BusyContext>
    </Pressable>
  )
}
