import { LinearGradient } from 'expo-linear-gradient'
import { memo } from 'react'
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { StyleSheet, type Length } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { ButtonContent } from './ButtonContent'

const themes = {
  default: { colors: [Color.brand, Color.brand], title: '#453519', subText: '#C5E6FF' },
  green: { colors: ['#6ACD4A', '#6ACD4A'], title: Color._fff, subText: Color._fff },
  gray: { colors: [Color._fff, Color._fff], title: Color._000_45, subText: '#aaaaaa' },
  black: { colors: ['#494949', '#333333'], title: '#BFA66C', subText: '#BFA66C' },
  lightGray: { colors: [Color._eee, Color._eee], title: '#453519', subText: '#C5E6FF' },
} as const

const disabledDefault = [Color._000_25, Color._000_25] as const

interface Props {
  text: string
  subText?: string
  /** Called at most once a second. Return a promise to keep the button busy. */
  onPress?(): unknown
  disabled?: boolean
  icon?: IconName | ''
  iconFill?: string
  iconSize?: { width?: Length; height?: Length }
  iconStyle?: StyleProp<ViewStyle>
  /** "cross": a square bar that spans its container. */
  buttonType?: 'cross'
  buttonTheme?: keyof typeof themes
  buttonWrapStyle?: StyleProp<ViewStyle>
  buttonTxtStyle?: StyleProp<TextStyle>
  buttonSubTxtStyle?: StyleProp<TextStyle>
}

/** The main button of forms, sheets and dialogs. */
export const ThemeButton = memo(function ThemeButton({ buttonTheme = 'default', disabled = false, ...props }: Props) {
  const theme = themes[buttonTheme]

  return (
    <Touchable
      activeOpacity={1}
      disabled={disabled}
      throttleMs={1000}
      onPress={() => props.onPress?.()}
      style={[
        styles.box,
        props.buttonType === 'cross' && styles.cross,
        buttonTheme === 'gray' && styles.outlined,
        props.buttonWrapStyle,
        disabled && styles.disabled,
      ]}
    >
      <LinearGradient
        colors={disabled && buttonTheme === 'default' ? disabledDefault : theme.colors}
        start={[0, 0.5]}
        end={[1, 0.5]}
        style={StyleSheet.absoluteFill}
      />
      <ButtonContent spinnerColor={theme.title} style={styles.content}>
        <View style={styles.row}>
          <Icon
            name={props.icon}
            fill={props.iconFill ?? Color._000_85}
            size={{ width: '26px', height: '26px', ...props.iconSize }}
            style={[styles.icon, props.iconStyle]}
          />
          <Text
            numberOfLines={1}
            style={[styles.title, { color: theme.title }, props.buttonTxtStyle, disabled && styles.disabledTitle]}
          >
            {props.text}
          </Text>
        </View>
        {Boolean(props.subText) && (
          <Text numberOfLines={1} style={[styles.subText, { color: theme.subText }, props.buttonSubTxtStyle]}>
            {props.subText}
          </Text>
        )}
      </ButtonContent>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  box: {
    height: '88px',
    marginVertical: '60px',
    marginHorizontal: '80px',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '8px',
    overflow: 'hidden',
  },
  cross: { marginHorizontal: 0, borderRadius: 0 },
  outlined: { borderWidth: StyleSheet.hairlineWidth, borderColor: Color.divider },
  disabled: { backgroundColor: '#D8D8D8' },
  content: { flexDirection: 'column' },
  row: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: '12px' },
  title: { flexShrink: 1, fontSize: '30px', fontWeight: '600' },
  disabledTitle: { color: Color._fff },
  subText: { fontSize: '22px' },
})
