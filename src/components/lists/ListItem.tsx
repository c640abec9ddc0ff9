/*
 * Lays out one line with an optional icon, a label, a value, the caller's children and an arrow,
 * from left to right. The same row is returned bare or inside a touchable, depending on `onPress`.
 * It keeps no state, and `memo` skips a render while the props stay the same.
 */
import { memo, type ReactNode } from 'react'
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import Icon, { type IconSize } from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

interface Props {
  label?: string
  labelStyle?: StyleProp<TextStyle>
  /** The value, at the right. */
  text?: string
  textStyle?: StyleProp<TextStyle>
  /**
   * An empty string counts as no icon: the icon is then left out together with the wrapper that
   * carries `iconStyle`.
   */
  iconName?: IconName | ''
  iconSize?: IconSize
  iconStyle?: StyleProp<ViewStyle>
  /** Rendered between the value and the arrow. */
  children?: ReactNode
  noArrow?: boolean
  noBorder?: boolean
  itemStyle?: StyleProp<ViewStyle>
  onPress?(): unknown
}

/** One row of a menu or a form. */
export const ListItem = memo(function ListItem({ onPress, ...props }: Props) {
  // `borderless` comes after `itemStyle`, so `noBorder` also removes a border that the caller's
  // style has set.
  const row = (
    <View style={[styles.row, props.itemStyle, props.noBorder && styles.borderless]}>
      {Boolean(props.iconName) && (
        <View style={props.iconStyle}>
          <Icon name={props.iconName} size={props.iconSize ?? styles.icon} />
        </View>
      )}
      <Text numberOfLines={1} style={[styles.label, props.labelStyle]}>
        {props.label}
      </Text>
      <Text numberOfLines={2} style={[styles.text, props.textStyle]}>
        {props.text}
      </Text>
      {props.children}
      {!props.noArrow && (
        <View style={styles.arrow}>
          <Icon name="rightArrow" size="tiny" />
        </View>
      )}
    </View>
  )

  // The arrow depends on `noArrow` alone, so a row without `onPress` still shows one. The handler
  // is called without the press event.
  return onPress ? <Touchable onPress={() => onPress()}>{row}</Touchable> : row
})

/**
 * The value has `flex: 1` and takes the free width even when it is empty, which keeps the children
 * and the arrow at the right edge.
 */
const styles = StyleSheet.create({
  row: {
    height: '120px',
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: '30px',
    paddingRight: '30px',
    borderBottomWidth: 1,
    borderColor: Color.divider,
    backgroundColor: Color.card,
    overflow: 'hidden',
  },
  borderless: { borderWidth: 0, borderBottomWidth: 0 },
  icon: { width: '56px', height: '56px' },
  label: { flexShrink: 1, fontSize: '30px', color: Color.defaultTextColor },
  text: {
    flex: 1,
    paddingLeft: '20px',
    paddingRight: '10px',
    fontSize: '24px',
    textAlign: 'right',
    color: Color._000_45,
  },
  arrow: { width: '48px', height: '48px', alignItems: 'center', justifyContent: 'center' },
})
