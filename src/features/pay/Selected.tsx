import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import Icon from '@/components/icons/Icon'
import { Touchable } from '@/components/Touchable'

interface Props {
  selected: boolean
  disabled?: boolean
  /** Also called for a press on the option that is selected. */
  onSelect(): void
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** One option of a single choice in the pay sheet. */
export function Selected({ selected, onSelect, ...props }: Props) {
  return <Touchable {...props} role="radio" aria-checked={selected} activeOpacity={1} onPress={onSelect} />
}

export function SelectedMark({ selected }: { selected: boolean }) {
  return <Icon name={selected ? 'pay_selected' : 'pay_unselected'} size={{ width: '40px', height: '40px' }} />
}
