/*
 * Shows a box with an optional label, the whole row being one touch target. It keeps no state: a
 * press reports the opposite of `checked`, and the picture changes once the owner passes the new
 * value back.
 */
import type { ReactElement } from 'react'
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'
import Icon, { type IconSize } from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

interface Props {
  checked: boolean
  onChange(checked: boolean): void
  checkedIcon?: IconName
  uncheckedIcon?: IconName
  iconSize?: IconSize
  /**
   * A string is set in the row's own text style plus `labelStyle`. An element is shown as it is,
   * and `labelStyle` does not touch it.
   */
  label?: string | ReactElement
  labelStyle?: StyleProp<TextStyle>
  /** For a box without a label. */
  'aria-label'?: string
  style?: StyleProp<ViewStyle>
}

export function CheckBox({ checked, onChange, label, ...props }: Props) {
  // The default icons are registry names, so renaming either there has to be followed here.
  const { checkedIcon = 'checked', uncheckedIcon = 'unCheck', iconSize = styles.icon } = props

  return (
    <Touchable
      role="checkbox"
      aria-checked={checked}
      aria-label={props['aria-label']}
      hitSlop={slop(48)}
      style={[styles.row, props.style]}
      onPress={() => onChange(!checked)}
    >
      <Icon name={checked ? checkedIcon : uncheckedIcon} size={iconSize} />
      {typeof label === 'string' ? <Text style={[styles.label, props.labelStyle]}>{label}</Text> : label}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: '32px', height: '32px' },
  label: { marginLeft: '18px', fontSize: '24px', fontWeight: '300', color: '#4E525D' },
})
