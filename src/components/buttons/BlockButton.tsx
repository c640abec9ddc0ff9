import { LinearGradient } from 'expo-linear-gradient'
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import Icon, { type IconSize } from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { ButtonContent } from './ButtonContent'

interface Props {
  text: string
  /** Return a promise to keep the button busy. Without a handler the block is a label. */
  onPress?(): unknown
  disabled?: boolean
  activeOpacity?: number
  /** A gradient from left to right, in place of the flat fill. */
  gColors?: readonly [string, string, ...string[]]
  btnCellStyle?: StyleProp<ViewStyle>
  btnTextStyle?: StyleProp<TextStyle>
  iconName?: IconName
  iconSize?: IconSize
  iconStyle?: StyleProp<ViewStyle>
  tintColor?: string
  stroke?: string
}

/** The plain button of cards, bottom bars and dialogs. It has no throttle. */
export function BlockButton({ onPress, disabled = false, activeOpacity = 0.8, gColors, ...props }: Props) {
  const box = [styles.box, props.btnCellStyle, gColors && styles.clear, disabled && styles.disabled]
  const textStyle = [styles.text, props.btnTextStyle, disabled && styles.disabledText]
  const content = (
    <>
      {gColors && !disabled && (
        <LinearGradient colors={gColors} start={[0, 0.5]} end={[1, 0.5]} style={StyleSheet.absoluteFill} />
      )}
      <ButtonContent spinnerColor={StyleSheet.flatten(textStyle)?.color}>
        <Icon
          name={props.iconName}
          size={props.iconSize}
          fill={disabled ? Color._fff : props.tintColor}
          stroke={props.stroke}
          style={[styles.icon, props.iconStyle]}
        />
        <Text numberOfLines={1} style={textStyle}>
          {props.text}
        </Text>
      </ButtonContent>
    </>
  )

  // A label leaves the press to the card around it.
  if (!onPress) return <View style={box}>{content}</View>
  return (
    <Touchable activeOpacity={activeOpacity} disabled={disabled} style={box} onPress={() => onPress()}>
      {content}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  box: {
    height: '88px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '8px',
    backgroundColor: Color.brand,
    overflow: 'hidden',
  },
  clear: { backgroundColor: 'transparent' },
  disabled: { backgroundColor: Color._000_25 },
  icon: { marginRight: '10px' },
  text: { flexShrink: 1, fontSize: '32px', fontWeight: '500', color: Color._000_85 },
  disabledText: { color: Color._fff },
})
