import type { Ref } from 'react'
import { TouchableOpacity, type Insets, type TouchableOpacityProps, type View } from 'react-native'
import { HitArea } from '@/platform/HitArea'

export interface TouchableProps extends TouchableOpacityProps {
  /** How far presses count beyond the box, which must then not clip its content. */
  hitSlop?: Insets
  ref?: Ref<View>
}

/** Whatever can be pressed. It dims under the finger, or not at all with an `activeOpacity` of 1. */
export function Touchable({ role = 'button', activeOpacity = 0.6, children, ...props }: TouchableProps) {
  return (
    <TouchableOpacity role={role} activeOpacity={activeOpacity} {...props}>
      {props.hitSlop && <HitArea hitSlop={props.hitSlop} />}
      {children}
    </TouchableOpacity>
  )
}
