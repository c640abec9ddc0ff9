import type { ReactNode, Ref } from 'react'
import { Pressable, type Insets, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native'
import { HitArea } from '@/platform/HitArea'

export interface TouchableProps extends PressableProps {
  /** The opacity under the finger; 1 for no feedback. */
  activeOpacity?: number
  /** How far presses count beyond the box, which must then not clip its content. */
  hitSlop?: Insets
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  ref?: Ref<View>
}

/** Whatever can be pressed. (`TouchableOpacity` would keep its `role` from a phone's screen reader.) */
export function Touchable({ role = 'button', activeOpacity = 0.6, style, children, ...props }: TouchableProps) {
  return (
    <Pressable
      role={role}
      {...props}
      style={({ pressed }) => [style, pressed && activeOpacity < 1 && { opacity: activeOpacity }]}
    >
      {props.hitSlop && <HitArea hitSlop={props.hitSlop} />}
      {children}
    </Pressable>
  )
}
